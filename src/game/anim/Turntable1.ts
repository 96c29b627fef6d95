// The badge above a seat: what was won, and from which fish.
import type { Node } from '../../engine/node';
import { pictureAt } from '../../engine/picture';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { MyCommonpent } from '../../util/MyCommonpent';

export class Turntable1 extends MyCommonpent {
  readonly label!: Label;
  /** The picture of the fish's name, on a ground of its own. */
  readonly fishName!: Sprite;
  readonly cycleBg!: Node;

  /** Without a name, there is only the amount, unless the medallion is to be seen all the same. */
  setLabelContent(words: number | string, fishNamePath?: string | null, isMedallion = !!fishNamePath) {
    this.label.text = words;
    this.cycleBg.active = isMedallion;
    this.fishName.active = !!fishNamePath;
    if (fishNamePath) this.fishName.picture = pictureAt(fishNamePath);
  }
}
