// The growth pack: each cannon that the player reaches brings a gift, and a greater one to those who have bought the pack.
import { RedPointID } from '#core/proto/RedPointID';
import type { Player } from '../../core/player';
import { itemList } from '../../tables/amounts';
import { type Activity, boughtAt, type Prize } from '../activities/activity';
import { GROWTH_STAGES, type GrowthStage } from './plans';

/**
 * Makes a free and a paid prize of each growth stage. The list of prizes and the page both build
 * them through sidesOf, so they agree on stage, items and whether it is reached.
 */
const PACK = 'CZ_01';
/** Stages that a pack leads to directly. */
const GREAT = '3';
const ORDINARY = '1';

const isBought = (player: Player) => !!boughtAt(player)[PACK];

function sidesOf(player: Player, { multiple, free, paid }: GrowthStage, i: number) {
  const isReached = player.saved.unlockedCannon >= multiple;
  // Counted from the place in the table, so a row put in between would renumber the stages after
  // it.
  const stage = i + 1;
  // Both share the stage number, and only the paid one carries `str`. At cannon 60 without the
  // pack, the free sides of stages 1 to 3 are reached and no paid one.
  return [
    { stage, items: free, isReached },
    { stage, str: PACK, items: paid, isReached: isReached && isBought(player) },
  ] as const satisfies readonly Prize[];
}

export const growthPack = {
  type: 301,
  place: 'valuePacks',
  mark: RedPointID.RP_SP_GROW_PACK,
  products: [PACK],
  prizes: (player) => GROWTH_STAGES.flatMap((stage, i) => sidesOf(player, stage, i)),
  page: (player, statusOf) => ({
    footer: PACK,
    ctivityBaseInfo: GROWTH_STAGES.map((stage, i) => {
      const [free, paid] = sidesOf(player, stage, i);
      const more = {
        payRewards: Object.fromEntries(paid.items),
        status: statusOf(paid),
        jfdStatus: isBought(player) ? 1 : 0,
        jump: stage.jump,
      };
      return {
        taskId: free.stage,
        type: stage.jump ? GREAT : ORDINARY,
        curVal: player.saved.unlockedCannon,
        totalVal: stage.multiple,
        status: statusOf(free),
        awards: itemList(free.items),
        text: JSON.stringify(more),
      };
    }),
  }),
} satisfies Activity;
