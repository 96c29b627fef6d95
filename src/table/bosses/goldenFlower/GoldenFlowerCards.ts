// Shows the cards of every golden flower that is caught, and remembers the best hand of the player.

import { ConstantVals } from '../../../base/ConstantVals';
import { MyComponent } from '../../../base/MyComponent';
import { bring } from '../../../engine/bring';
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import { TableConfig } from '../../../fish/TableConfig';
import { turns } from '../../../popups/turns';
import type { FishStateItem } from '../../../proto/schema';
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

declare module '../../../engine/events' {
  interface Payloads {
    GOLDEN_FLOWER_DEAD: [chairId: number, state: FishStateItem, from: Point, cardId: number, isSmall: boolean];
  }
}

class GoldenFlowerCards extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent(ConstantVals.GOLDEN_FLOWER_DEAD, this.recvGoldenFlowerFishDead);
  }

  private recvGoldenFlowerFishDead(
    chairId: number,
    state: FishStateItem,
    from: Point,
    cardId: number,
    isSmall: boolean,
  ) {
    void this.showCards(chairId, state, from, isSmall, this.deal(chairId, state, cardId));
  }

  /** What the fish has carried; the player's best one is kept, whether or not it is shown. */
  private async deal(chairId: number, { addIntegral, catchFishItem }: FishStateItem, cardId: number) {
    const hand = await handOf(cardId);
    if (!hand) return undefined;
    const cards = dealCards(hand, catchFishItem?.mainId ?? 0);
    if (isOwn(chairId)) recordCardColorAndType({ typeID: cardId, Integral: addIntegral, Colors: cards });
    return { hand, cards };
  }

  private async showCards(
    chairId: number,
    state: FishStateItem,
    from: Point,
    isSmall: boolean,
    dealt: ReturnType<GoldenFlowerCards['deal']>,
  ) {
    const prepare = (it: BombardGoldenFlower) => it.init(state, isSmall);
    const look = { at: from, z: zIndexLevel3, prepare };
    const display = await bring('game/bombardgoldenflower/BombardGoldenFlower', this.hub.node, look);
    if (!display) return;
    const shown = display.play(TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!);
    if (isOwn(chairId)) void shown.finally(turns.takeShot());
    const known = await dealt;
    if (known && display.isValid) display.setHand(known.hand, known.cards);
  }
}

function caught({ chairId, fishStateItem, fishPos, fishType, node }: CaughtFish) {
  const cardId = node?.get(Fish)?.fishData.cardId;
  if (!cardId) return; // it has swum away with its cards
  const isSmall = fishType === small.type;
  bus.emit(ConstantVals.GOLDEN_FLOWER_DEAD, chairId, fishStateItem, fishPos, cardId, isSmall);
}

/** The same for both kinds. */
export const goldenFlower = { Part: GoldenFlowerCards, caught } satisfies Partial<Boss>;
