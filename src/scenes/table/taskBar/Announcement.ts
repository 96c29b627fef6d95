// A few words across the sea: a task begins or is done, a bounty is out, won or lost.

import { isBoss } from '../../../core/fish/species';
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

/** Its height with a second line, and without. */
const [HIGH, LOW] = [124, 84];
/** Seconds after which they are no news any more. */
const PATIENCE = 10;
/** Where they can stand, from the middle of the sea, the best place first. */
const PLACES = [
  [0, 0],
  [0, 175],
  [0, -105],
  [-250, 90],
  [250, 90],
] as const;
/** How far they reach to both sides, and how near a boss may come. */
const [HALF, CLEAR] = [170, 90];
/** The title makes room for the second line. */
const ABOVE = 14;

export class Announcement extends Component {
  /** All that is seen. */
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

  /** Between the badges of the seats, wherever the bar that it belongs to hangs. */
  override lateUpdate() {
    this.node.setPosition(this.place[0], this.place[1] - this.node.parent!.y);
  }

  /** Goes on when they have been read, or when there was no room for them in time: the bar at the top says the same. */
  show(title: string, subtitle = '') {
    // in the middle, an eel that has been caught gathers its lightning
    const isCrossed = () => BulletLayer.instance?.isElectricityCatching;
    const say = () => this.isValid && !isCrossed() && this.say(title, subtitle);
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
  const isTaken = (x: number, y: number) => !!sea?.isNear({ x: CENTRE.x + x, y: CENTRE.y + y }, CLEAR, isBoss);
  return PLACES.find(([x, y]) => ![-HALF, 0, HALF].some((side) => isTaken(x + side, y))) ?? PLACES[0];
}
