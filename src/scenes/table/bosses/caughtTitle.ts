// Tells the winner whom he has caught, and what comes next, while the boss dies.

import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { column, moving, popIn, text, wordsOf } from '#ui';
import { darkness } from '#ui/table';
import { fishName } from '../sea/fishName';

const MAX_WIDTH = 760;
/** Heights of the words: between the cannons, while he dies in the other half of the sea. */
const [HIGH, LOW] = [470, 186];
/** Seconds for which they can be read at most. */
const READ = 5;
/** Seconds in which they fade at the end. */
const FADES = 0.3;
/** How dark it is behind another prize game when nothing is left of the words: they are never read through its own. */
const HIDDEN = 0.25;

/** Hides the words behind another prize game, and takes them away in time. */
class Told extends Component {
  constructor(
    private readonly games: Node,
    private left: number,
  ) {
    super();
  }

  /** After the game has moved on, so that both change in the same frame. */
  override lateUpdate(dt: number) {
    this.left -= dt;
    this.node.opacity = 255 * Math.max(0, 1 - darkness(this.games) / HIDDEN) * Math.min(1, this.left / FADES);
    if (this.left <= 0) this.node.destroy();
  }
}

export const caughtWords = (type: number) => wordsOf('boss_caught', [fishName(type)]);

/** `games`: what contains the prize games. `seconds`: how long he dies, and the words stay. */
export function caughtTitle(games: Node, headline: string, diesAt: number, next: string, seconds = READ) {
  const name = text(headline, 56, { style: 'banner', maxWidth: MAX_WIDTH });
  const title = column(10, [name, text(next, 34, { style: 'gold', maxWidth: MAX_WIDTH })]);
  const node = new Node().add(moving(title, popIn(), { loop: false }));
  node.addComponent(new Told(games, seconds));
  return node.at(WIDTH / 2, diesAt > HEIGHT / 2 ? LOW : HIGH);
}
