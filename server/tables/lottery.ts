// The prize pool: whoever has caught enough bonus fish draws from the best stage that his pool has reached. A stage's six
// prizes are worth about its cost on average, so that the pool is the player's own gold, returned with a thrill.
import { lotteryFishes, turntableFishesSmall } from '#core/fish/prizeFish';
import { ITEM } from '#core/items/ids';
import { draw, type Weighted } from './draw';
import { keyed } from './keyed';

export interface DrawRow extends Weighted {
  id: number;
  /** 1 plain, 2 bronze, 3 silver, 4 gold, 5 platinum, 6 supreme. */
  stage: number;
  awardId: number;
  awardCount: number;
  /** The pool from which the stage is open. */
  cost: number;
}

/** Bonus fish needed for a draw. */
export const BONUS_FISH = 5;
/** The same for the first one, to which the tour leads. */
export const FIRST_DRAW = 1;
/** The part of their prize that goes into the pool. */
export const POOL_SHARE = 0.1;

/** Those that win a small badge, or one with their name. Bosses have other badges. */
export const isBonusFish = (room: number, type: number) =>
  turntableFishesSmall.has(type) || !!lotteryFishes[room]?.[type];

type Award = readonly [item: number, count: number, weight: number];

// The first stage is open from the first coin on: a draw is never refused for an empty pool. It takes nothing from it, and so gives
// next to nothing: the pool grows on to the next stage.
const STAGES: readonly (readonly [cost: number, awards: readonly Award[]])[] = [
  [
    0,
    [
      [ITEM.gold, 20, 500],
      [ITEM.gold, 30, 300],
      [ITEM.gold, 50, 150],
      [ITEM.gold, 100, 40],
      [ITEM.lock, 1, 5],
      [ITEM.diamond, 1, 5],
    ],
  ],
  [
    5000,
    [
      [ITEM.gold, 3000, 40],
      [ITEM.lock, 2, 20],
      [ITEM.gold, 6000, 20],
      [ITEM.diamond, 8, 12],
      [ITEM.lamp, 1, 6],
      [ITEM.ticket, 20, 2],
    ],
  ],
  [
    20_000,
    [
      [ITEM.gold, 12_000, 40],
      [ITEM.bronzeWarhead, 2, 20],
      [ITEM.gold, 25_000, 20],
      [ITEM.diamond, 30, 12],
      [ITEM.lamp, 3, 6],
      [ITEM.ticket, 50, 2],
    ],
  ],
  [
    100_000,
    [
      [ITEM.gold, 60_000, 40],
      [ITEM.goldWarhead, 2, 20],
      [ITEM.gold, 120_000, 20],
      [ITEM.diamond, 150, 12],
      [ITEM.platinumWarhead, 2, 6],
      [ITEM.ticket, 300, 2],
    ],
  ],
  [
    500_000,
    [
      [ITEM.gold, 300_000, 40],
      [ITEM.diamondWarhead, 2, 20],
      [ITEM.gold, 600_000, 20],
      [ITEM.diamond, 800, 12],
      [ITEM.supremeWarhead, 2, 6],
      [ITEM.ticket, 1500, 2],
    ],
  ],
  [
    2_000_000,
    [
      [ITEM.gold, 1_200_000, 40],
      [ITEM.supremeWarhead, 4, 20],
      [ITEM.gold, 2_500_000, 20],
      [ITEM.diamond, 3000, 12],
      [ITEM.nuke, 4, 6],
      [ITEM.ticket, 6000, 2],
    ],
  ],
];

const ROWS: readonly DrawRow[] = STAGES.flatMap(([cost, awards], i) =>
  awards.map(([awardId, awardCount, weight]) => ({ stage: i + 1, awardId, awardCount, cost, weight })),
).map((row, i) => ({ id: i + 1, ...row }));

/** `draw` */
export const DRAW_TABLE = keyed(ROWS, 'id');

/** The six prizes of a stage, in the order of its cards. */
export const stageRows = (stage: number) => ROWS.filter((row) => row.stage === stage);

/** The best stage that a pool has reached. */
export const stageOf = (pool: number) => STAGES.findLastIndex(([cost]) => pool >= cost) + 1;

/** Which of a stage's prizes is won, from 0. */
export const drawPrize = (stage: number, chance: number) => {
  const rows = stageRows(stage);
  return rows.indexOf(draw(rows, chance));
};
