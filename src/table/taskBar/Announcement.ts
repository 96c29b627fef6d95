// A few words across the sea: a task begins or is done, a bounty is out, won or lost.

import type { Animation } from '../../engine/clips';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';
import { wordsOf } from '../../ui';
import { ownGames } from '../effects/ownGames';

/** Its height with a second line, and without. */
const [HIGH, LOW] = [124, 84];
/** The title makes room for the second line. */
const ABOVE = 14;

export class Announcement extends Component {
  /** All that is seen. */
  readonly banner!: Node;
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;

  /** A game for a prize stands at the same place: the bar at the top says the same. */
  override update() {
    this.banner.active = !ownGames.size;
  }

  /** Goes on when they have been read. The next ones take their place. */
  show(title: string, subtitle = '') {
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.y = subtitle ? ABOVE : 0;
    this.ground.height = subtitle ? HIGH : LOW;
    this.node.active = true;
    this.clip.play();
    return new Promise<void>((over) =>
      this.clip.once('finished', () => {
        this.node.active = false;
        over();
      }),
    );
  }
}
