// A short text across the sea, about a task or a bounty: it begins, is over, is won or lost.

import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { frame, pause } from '#engine/frame';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { boardPlace } from '../effects/boardPlaces';
import { CENTRE } from '../effects/heights';
import { Standing } from '../effects/places';
import { SETTLES } from '../settling';

/** Height of the board with one line. */
const ONE_LINE = 70;
/** Height of the board with two. */
const TWO_LINES = 106;
/** Seconds after which an announcement is too old to be shown: a prize game or a window may come first. */
const PATIENCE = 60;
/** How much faster the clip runs with one line only: others are waiting. */
const HURRIES = 1.5;

/** How much wider the board is than its text. */
const AROUND = 60;
/** How much higher the title stands if there is a second line. */
const ABOVE = 18;
/** y of the second line. */
const BELOW = -26;
/** While a boss is in sight, the board comes as small as its words can still be read. */
const SMALL = { title: 0.66, subtitle: 0.84, height: 0.62 };
const USUAL = { title: 1, subtitle: 1, height: 1 };

export class Announcement extends Component {
  /** Everything that is visible. */
  readonly banner!: Node;
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;

  private readonly settledAt = frame.time + SETTLES;
  private end = () => {};
  private endedAt = Number.NEGATIVE_INFINITY;
  private place: Point = CENTRE;

  override onLoad() {
    this.node.addComponent(new Standing());
  }

  /** Whether it can be read, or has just gone: its turn ends a moment later. */
  isShown() {
    return this.node.active || frame.time === this.endedAt;
  }

  /** Keeps the board at its place, even if the bar that it belongs to moves down. */
  override lateUpdate() {
    this.node.setPosition(this.place.x - CENTRE.x, this.place.y - CENTRE.y - this.node.parent!.y);
  }

  /**
   * Resolves when the text has been shown, or has waited too long. When its turn comes, it may not be wanted any more. With
   * `begins`, it also waits for a boss that is about to come, and for prize games; in a match of eight there is no time for that.
   */
  async show(
    title: string,
    subtitle = '',
    { patience = PATIENCE, isWanted = (): boolean => true, begins = false } = {},
  ) {
    const settles = this.settledAt - frame.time;
    if (settles > 0) await pause(settles, this); // others may come meanwhile
    const say = () => this.isValid && isWanted() && this.say(title, subtitle);
    const needsCalm = begins && settles <= 0 && !room.checkEightArena();
    return turns.take(say, { patience, waitsFor: needsCalm ? 'calm' : 'gold', giveWay: () => this.end() });
  }

  private say(title: string, subtitle: string) {
    const size = turns.isLed() ? SMALL : USUAL;
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.at(0, subtitle ? ABOVE * size.height : 0, { scale: size.title });
    this.subtitle.at(0, BELOW * size.height, { scale: size.subtitle });
    this.ground.height = (subtitle ? TWO_LINES : ONE_LINE) * size.height;
    const words = Math.max(this.title.width * size.title, this.subtitle.width * size.subtitle);
    this.ground.width = words + AROUND * size.height;
    this.place = boardPlace(this.ground);
    this.node.active = true;
    this.clip.speed = subtitle ? 1 : HURRIES;
    this.clip.play();
    return new Promise<void>((over) => {
      this.end = () => {
        this.node.active = false;
        this.endedAt = frame.time;
        over();
      };
      this.clip.once('finished', this.end);
    });
  }
}
