// A short text over the sea, about a task or a bounty: it begins, is over, is won or lost.
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { CENTRE } from '../effects/heights';

/** Height of the board with one line. */
const ONE_LINE = 70;
/** Height of the board with two. */
const TWO_LINES = 106;
/** How much wider the board is than its text. */
const AROUND = 60;
/** How much higher the title stands if there is a second line. */
const ABOVE = 18;

export class Announcement extends Component {
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;
  /** How far below the middle of the sea it stands. */
  below = 0;

  /** Keeps the board at its place, wherever the bar stands that it belongs to. */
  override lateUpdate() {
    this.node.y += CENTRE.y - this.below - this.node.toWorld(0, 0).y;
  }

  /** Resolves when the text has been shown. */
  show(title: string, subtitle = '') {
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.y = subtitle ? ABOVE : 0;
    this.ground.height = subtitle ? TWO_LINES : ONE_LINE;
    this.ground.width = Math.max(this.title.width, this.subtitle.width) + AROUND;
    this.node.active = true;
    this.clip.play();
    return new Promise<void>((over) => {
      this.clip.once('finished', () => {
        this.node.active = false;
        over();
      });
    });
  }
}
