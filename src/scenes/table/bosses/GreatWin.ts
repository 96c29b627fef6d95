// What a boss has paid, or a weapon has won: the sum covers the table and counts up below the figure. Meanwhile, the player
// can't fire.

import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { fadeOut, leave, sequence } from '#engine/motion';
import { type Item, type Node, nodeOf } from '#engine/node';
import { wordsOf } from '#ui';
import type { BigWin } from '#ui/table';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { greatSum } from '../effects/winnings';
import { rankOf, timesNow } from '../rank';
import { carryOnSign } from '../resources/game/table/fishArt';
import { madeOf, shotOf, sumOf } from '../sea/caught';
import { comeFrom } from './comeFrom';
import { USUAL } from './greatFigure';
import { type Won, warheadsBelow } from './warheadShow';

/** Seconds in which the sum counts up. Its sound ends with a chord at the same time. */
export const COUNTS = 2.1;
/** The least rank of a win that a boss's own words may praise. */
const PRAISED = 2;
/** Seconds for which the sum is shown, counting included, by its rank. */
const STAYS = [2.9, 2.9, 3.4, 4.3, 5] as const;
/** The least of them if warheads follow the sum: they are read, too. */
const STAYS_FOR_MORE = COUNTS + 2.5;
/** Seconds in which it makes room for the table again. */
const DAWN = 0.3;

const staysFor = (times: number, { warheads }: Story = {}) =>
  Math.max(STAYS[rankOf(times)], warheads?.length ? STAYS_FOR_MORE : 0);

/** What is told of a sum. */
export interface Story {
  /** How the sum came about, or what it counts beside. */
  readonly below?: string;
  /** The small fish that the figure carries. */
  readonly inside?: number;
  /** What of it he has paid before: the sum counts up from that. */
  readonly from?: number;
  /** The player has seen the sum grow above his cannon. */
  readonly isCounted?: boolean;
  /** Warheads that he wins beside the gold. */
  readonly warheads?: readonly Won[];
  /** Who has paid it, while he still dies in the sea, or stands in his game. */
  readonly payer?: Node | null;
}

export class GreatWin extends BulletPause {
  /** The boss, above the sum. */
  readonly above!: () => Item;
  /** What is said in place of the word for the rank of the win, if it is large enough for that. */
  title?: string;
  protected sum?: BigWin;

  /** `times`: how many times the shot it is. */
  count(sum: number, times: number, { below, from, inside, isCounted, warheads, payer }: Story = {}) {
    this.hear(isCounted);
    const figure = this.above();
    carryOnSign(nodeOf(figure), inside);
    const follows = warheads?.length ? () => warheadsBelow(warheads) : undefined;
    const title = rankOf(times) < PRAISED ? undefined : this.title;
    const seconds = isCounted ? 0 : COUNTS; // he has seen it grow
    this.sum = this.node.put(greatSum(sum, { seconds, from, figure, title, below, follows }, times));
    if (payer?.isValid) comeFrom(payer, nodeOf(figure), USUAL * this.sum.told.scaleY);
  }

  protected hear(isCounted = false) {
    const { BOSS_BIGWIN, EXCELLENT_NUM_SCROLL } = AudioManager;
    AudioManager.instance.playEffect(isCounted ? BOSS_BIGWIN : EXCELLENT_NUM_SCROLL);
  }
}

/** Path of the sum with the figure of that boss. */
export const sumWith = (type: number) => `game/great_win/${type}`;

/** What a sum is for that many fish have paid. */
export const preyWords = (prey: number) => wordsOf('weapon_prey', [prey]);

const partsOf = ({ fish }: Prize) => (fish.chain ? preyWords(fish.chain.length) : madeOf(fish));

/** What differs from the sum that the boss himself stands for. */
interface Told extends Story {
  /** Path of the picture in which it is told. */
  readonly path?: string;
  readonly sum?: number;
}

/** Shows what a prize game has brought. Resolves when the player has seen it. */
export async function greatWin(prize: Prize, told: Told = {}) {
  const { path = sumWith(prize.fish.fishType), sum = sumOf(prize.fish), below = partsOf(prize), ...story } = told;
  const win = await prize.open(path, GreatWin);
  const times = sum / (shotOf(prize.fish) || 1);
  win?.count(sum, times, { below, inside: prize.fish.inside, payer: prize.host ?? prize.fish.node, ...story });
  if (win) await prize.hub.pause(staysFor(times, story));
}

/** The same for gold that is no prize of a game. Resolves when the sum has gone: what comes next finds its place free. */
export async function greatWinAlone(hub: EffectLayer, path: string, sum: number, story?: Story) {
  const win = await bring<GreatWin>(path, hub.prizeNode, { at: CENTRE, name: 'excellentNode' });
  const times = timesNow(sum);
  win?.count(sum, times, story);
  if (!win) return;
  await hub.pause(staysFor(times, story));
  win.node.run(sequence(fadeOut(DAWN), leave()));
  await hub.pause(DAWN);
}
