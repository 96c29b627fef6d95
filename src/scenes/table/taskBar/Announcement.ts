// A short text about a bounty, at the upper edge of the sea: it begins, is over, is won or lost.

import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { frame, pause } from '#engine/frame';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { Standing } from '../effects/places';
import { SETTLES } from '../settling';

/** Seconds after which an announcement is too old to be shown: a prize game or a window may come first. */
const PATIENCE = 60;
/** Height of the board with one line, and with two. */
const HEIGHTS = [40, 60] as const;
/** How much wider the board is than its text. */
const AROUND = 36;
/** How high the title stands above a second line. */
const ABOVE = 12;

export class Announcement extends Component {
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;

  private readonly settledAt = frame.time + SETTLES;
  private end = () => {};

  override onLoad() {
    this.node.addComponent(new Standing());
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
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.y = subtitle ? ABOVE : 0;
    this.ground.height = HEIGHTS[subtitle ? 1 : 0];
    this.ground.width = Math.max(this.title.width, this.subtitle.width) + AROUND;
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
