// A short text across the sea, about a task or a bounty: it begins, is over, is won or lost.

import { turns } from '../../../core/popups/turns';
import type { Animation } from '../../../engine/clips';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { wordsOf } from '../../../ui';
import { CENTRE } from '../effects/heights';
import { Standing } from '../effects/places';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';

/** Height of the board with a second line, and without. */
const [HIGH, LOW] = [124, 84];
/** Seconds after which an announcement is too old to be shown. */
const PATIENCE = 10;
/** Places for the board, counted from the middle of the sea, the best one first. */
const PLACES = [
  [0, 0],
  [0, 175],
  [0, -105],
  [-260, 100],
  [260, 100],
  [-260, -60],
  [260, -60],
] as const;
/** Half the width of the board. */
const HALF = 190;
/** How much higher the title stands if there is a second line. */
const ABOVE = 14;

export class Announcement extends Component {
  /** Everything that is visible. */
  readonly banner!: Node;
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;

  private end = () => {};
  private place: readonly [x: number, y: number] = PLACES[0];

  override onLoad() {
    this.node.addComponent(new Standing());
  }

  /** Keeps the board at its place, even if the bar that it belongs to moves down. */
  override lateUpdate() {
    this.node.setPosition(this.place[0], this.place[1] - this.node.parent!.y);
  }

  /**
   * Resolves when the text has been shown, or has waited too long. That does no harm, since the bar at the top says the
   * same.
   */
  show(title: string, subtitle = '') {
    // the player aims the lightning of an eel there
    const isAiming = () => BulletLayer.instance?.isElectricityCatching;
    const say = () => this.isValid && !isAiming() && this.say(title, subtitle);
    return turns.take(say, { patience: PATIENCE, giveWay: () => this.end() });
  }

  private say(title: string, subtitle: string) {
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.y = subtitle ? ABOVE : 0;
    this.ground.height = subtitle ? HIGH : LOW;
    this.place = freePlace();
    this.node.active = true;
    this.clip.play();
    return new Promise<void>((over) => {
      this.end = () => {
        this.node.active = false;
        over();
      };
      this.clip.once('finished', this.end);
    });
  }
}

/** Not over a boss who swims there. */
function freePlace() {
  const sea = FishLayer.instance as FishLayer | undefined;
  const board = { width: 2 * HALF, height: HIGH };
  const isFree = ([x, y]: readonly [number, number]) =>
    !sea?.isBossIn({ ...board, x: CENTRE.x + x - HALF, y: CENTRE.y + y - HIGH / 2 });
  return PLACES.find(isFree) ?? PLACES[0];
}
