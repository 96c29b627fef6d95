// Tells the winner whom he has caught, and what comes next, while the boss dies.

import { PopLayerManager } from '#core/popups/PopLayerManager';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { column, moving, popIn, text, wordsOf } from '#ui';
import { darkness } from '#ui/table';
import type { EffectLayer } from '../effects/EffectLayer';
import { zIndexLevel0 } from '../effects/heights';
import type { CaughtFish } from '../sea/caught';
import { fishName } from '../sea/fishName';
import { bossOf } from './bosses';

const MAX_WIDTH = 760;
/** Width of the buttons at each side of the sea, with a little room. */
const BUTTONS = 92;
/** Height of the words: where he was announced, and where his sum will stand. */
const WORDS_Y = 194;
/** Over two rows of skills they stand higher, and are so much smaller: he still dies above them. */
const OVER_ROWS = { up: 24, scale: 0.9 };
/** The sea below this belongs to the words: he dies above it. */
export const WORDS_END = 258;
/** They are read if there are so many seconds until his game; a sum says whose it is. */
const READABLE = 1.2;
/** Seconds for which they can be read at most. */
const READ = 5;
/** Seconds in which they fade at the end. */
const FADES = 0.3;
/** How dark it is behind another prize game when nothing is left of the words: they are never read through its own. */
const HIDDEN = 0.25;

/** Hides the words behind a window or another prize game, and takes them away in time. */
class Told extends Component {
  constructor(
    private readonly games: Node,
    private left: number,
  ) {
    super();
  }

  override onLoad() {
    bus.emit('titleComes', this.node);
  }

  /** After the game has moved on, so that both change in the same frame. */
  override lateUpdate(dt: number) {
    this.left -= dt;
    const shown = PopLayerManager.isAnyOpen() ? 0 : 1 - darkness(this.games) / HIDDEN;
    this.node.opacity = 255 * Math.max(0, shown) * Math.min(1, this.left / FADES);
    if (this.left <= 0) this.node.destroy();
  }
}

/** Whom the player has caught, and what follows, if anything does. `seconds`: how long he reads it, if not until his game comes. */
export type CaughtWords = readonly [headline: string, next?: string, seconds?: number];

export const caughtWords = (type: number, next = 'boss_prizeNext'): readonly [string, string] => [
  wordsOf('boss_caught', [fishName(type)]),
  next,
];

/** Whether the winner reads something while a fish of that type dies. */
export function isTold(type: number) {
  const boss = bossOf(type);
  const game = boss?.prize?.[0];
  if (!game?.play) return !!boss?.tellsWinner;
  return !!game.answers || (!game.othersDontWait && game.after >= READABLE);
}

/** What he reads. */
export function wordsFor(fish: CaughtFish) {
  const { fishType: type } = fish;
  const game = bossOf(type)?.prize?.[0];
  if (!game || !isTold(type)) return undefined;
  const { answers } = game;
  return answers ? answers(fish) : caughtWords(type);
}

/** `games`: what contains the prize games. `seconds`: how long the words stay. `x`: where he dies; they stand below him. */
export function caughtTitle(games: Node, [headline, next, reads]: CaughtWords, seconds = READ, x = WIDTH / 2) {
  const name = text(headline, 56, { style: 'banner', maxWidth: MAX_WIDTH });
  const title = column(10, next ? [name, text(next, 34, { style: 'sum', maxWidth: MAX_WIDTH })] : [name]);
  const node = new Node().add(moving(title, popIn(), { loop: false }));
  node.addComponent(new Told(games, reads ?? seconds));
  const aside = BUTTONS + title.width / 2;
  return node.at(clamp(x, aside, WIDTH - aside), WORDS_Y);
}

/** The same at the table, where it keeps clear of the player's skills. */
export function titleAtTable(
  { prizeNode, isFunctionAreaUp }: EffectLayer,
  words: CaughtWords,
  seconds?: number,
  x?: number,
) {
  const title = caughtTitle(prizeNode, words, seconds, x);
  return isFunctionAreaUp ? title.at(title.x, WORDS_Y + OVER_ROWS.up, { scale: OVER_ROWS.scale }) : title;
}

/** The same over the sea, for a catch that works for its winner. */
export const titleOverSea = (hub: EffectLayer, words: CaughtWords, seconds?: number) =>
  hub.node.put(titleAtTable(hub, words, seconds).place({ z: zIndexLevel0 }));
