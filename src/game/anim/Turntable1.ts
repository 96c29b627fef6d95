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

  setLabelContent(words: number | string, fishNamePath?: string | null) {
    this.label.text = words;
    this.cycleBg.active = !!fishNamePath;
    if (fishNamePath) this.fishName.picture = pictureAt(fishNamePath);
  }
}
