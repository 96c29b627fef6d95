// Shows the cards of caught golden flowers, and stores the player's best hand.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel3 } from '../../effects/heights';
import { recordCardColorAndType } from '../../hands/bestHand';
import { dealCards, handOf } from '../../hands/hand';
import { type CaughtFish, isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss } from '../Boss';
import type { BombardGoldenFlower } from './BombardGoldenFlower';
import { small } from './species';

declare module '#engine/events' {
  interface Payloads {
    /** A golden flower was caught that carried this hand. */
    GOLDEN_FLOWER_DEAD: [fish: CaughtFish, cardId: number];
  }
}

class GoldenFlowerCards extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent(ConstantVals.GOLDEN_FLOWER_DEAD, this.recvGoldenFlowerFishDead);
  }

  private async recvGoldenFlowerFishDead(fish: CaughtFish, cardId: number) {
    const display = this.showCards(fish);
    const hand = await handOf(cardId);
    if (!hand) return;
    const { chairId, fishStateItem } = fish;
    const cards = dealCards(hand, fishStateItem.catchFishItem?.mainId ?? 0);
    const { addIntegral: Integral } = fishStateItem;
    if (isOwn(chairId)) recordCardColorAndType({ typeID: cardId, Integral, Colors: cards });
    (await display)?.setHand(hand, cards);
  }

  private async showCards({ chairId, fishStateItem, fishPos: at, fishType }: CaughtFish) {
    const prepare = (it: BombardGoldenFlower) => it.init(fishStateItem, fishType === small.type);
    const look = { at, z: zIndexLevel3, prepare };
    const display = await bring('game/bombardgoldenflower/BombardGoldenFlower', this.hub.node, look);
    display?.play(TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!);
    return display;
  }
}

/** If the fish has left this screen, its cards are unknown. */
function caught(fish: CaughtFish) {
  const cardId = fish.node?.get(Fish)?.fishData.cardId;
  if (cardId) bus.emit(ConstantVals.GOLDEN_FLOWER_DEAD, fish, cardId);
}

/** The part of the record that both golden flowers share. */
export const goldenFlower = { Part: GoldenFlowerCards, caught } satisfies Partial<Boss>;
