// Shows the cards of caught golden flowers, and stores the player's best hand.

import { TableConfig } from '#core/fish/TableConfig';
import { bring } from '#engine/bring';
import { zIndexLevel3 } from '../../effects/heights';
import { recordCardColorAndType } from '../../hands/bestHand';
import { dealCards, handOf } from '../../hands/hand';
import { type CaughtFish, isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss } from '../Boss';
import type { BombardGoldenFlower } from './BombardGoldenFlower';
import { small } from './species';

/** If the fish has left this screen, its cards are unknown. */
async function showCards(fish: CaughtFish) {
  const cardId = fish.node?.get(Fish)?.fishData.cardId;
  if (!cardId) return;
  const display = open(fish);
  const hand = await handOf(cardId);
  if (!hand) return;
  const { chairId, fishStateItem } = fish;
  const cards = dealCards(hand, fishStateItem.catchFishItem?.mainId ?? 0);
  const { addIntegral: Integral } = fishStateItem;
  if (isOwn(chairId)) recordCardColorAndType({ typeID: cardId, Integral, Colors: cards });
  (await display)?.setHand(hand, cards);
}

async function open({ chairId, fishStateItem, fishPos: at, fishType }: CaughtFish) {
  const prepare = (it: BombardGoldenFlower) => it.init(fishStateItem, fishType === small.type);
  const look = { at, z: zIndexLevel3, prepare };
  const display = await bring('game/bombardgoldenflower/BombardGoldenFlower', FishLayer.instance.effectLayer, look);
  display?.play(TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!);
  return display;
}

/** The part of the record that both golden flowers share. */
export const goldenFlower = { caught: (fish) => void showCards(fish) } satisfies Partial<Boss>;
