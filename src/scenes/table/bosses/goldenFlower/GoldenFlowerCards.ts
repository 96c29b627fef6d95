// What a golden flower pays: the player turns over its cards, and his best hand is stored. A neighbour's cards are seen on his badge.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { isOwn } from '#core/player/GameUtil';
import { BulletPause } from '#core/popups/BulletPause';
import { turns } from '#core/popups/turns';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { resources } from '#engine/resources';
import { clearBadge, putOwnBadge } from '../../effects/badges';
import type { EffectLayer } from '../../effects/EffectLayer';
import { tellBesideBalance } from '../../effects/GainNumbers';
import { CENTRE, zIndexLevel3 } from '../../effects/heights';
import { stageLayer } from '../../effects/Prize';
import { prizeRoad } from '../../effects/prizeRoad';
import { recordCardColorAndType } from '../../hands/bestHand';
import { dealCards, type HandRow, handOf, kindsOfHands } from '../../hands/hand';
import { flyGold } from '../../sea/CatchReplies';
import type { CaughtFish } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { afterStage, GOLD_COUNTED, placeToDie, Spotlight } from '../../sea/Spotlight';
import { playerAt } from '../../seats/playerAt';
import type { Boss } from '../Boss';
import { makeRoom, showBossBadge } from '../bossBadge';
import { greatWinAlone, sumWith } from '../GreatWin';
import type { BombardGoldenFlower } from './BombardGoldenFlower';
import { GoldenFlowerFish, REACHES } from './GoldenFlowerFish';
import { HAND_STAYS, HandBadge, NAMED } from './HandBadge';
import { big, small } from './species';

declare module '#engine/events' {
  interface Payloads {
    /** A golden flower was caught that carried this hand. */
    GOLDEN_FLOWER_DEAD: [fish: CaughtFish, cardId: number];
    /** The player has seen the cards of one that he has caught. */
    OWN_HAND_SEEN: [];
  }
}

/** What shows a neighbour's cards, and half of its width. */
const HAND = 'game/bombardgoldenflower/HandBadge';
const HAND_WIDE = 170;
/** The cards are still there when the sum opens above them. */
const BELOW_SUM = -1;
/** Seconds after which the player's next cards are shown in any case. */
const NEXT_CARDS_AFTER = 14;

class GoldenFlowerCards extends MyComponent {
  /**
   * The player's own cards take the whole stage: those of his next fish wait for them. They don't take turns with
   * announcements, since the first card has to rise where the fish has just died.
   */
  private own: Promise<unknown> = Promise.resolve();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.GOLDEN_FLOWER_DEAD, this.recvGoldenFlowerFishDead);
  }

  /** If the player is playing a boss's prize game, his cards come after that. */
  private recvGoldenFlowerFishDead(fish: CaughtFish, cardId: number) {
    if (!isOwn(fish.chairId)) return void this.watch(fish, cardId);
    const dealt = this.deal(fish, cardId);
    const show = () => this.showCards(fish, dealt);
    prizeRoad.afterGames(fish.chairId, () => {
      const next = () => Promise.race([show(), this.hub.pause(NEXT_CARDS_AFTER)]);
      this.own = this.own.then(next, next).finally(() => bus.emit('OWN_HAND_SEEN'));
    });
  }

  /** The gold follows when the cards have been turned over. */
  private async watch(fish: CaughtFish, cardId: number) {
    const { chairId } = fish;
    const winner = playerAt(chairId);
    await this.hub.pause(makeRoom(fish, HAND_WIDE)); // she would be in the way of his badge
    const hand = await handOf(cardId);
    await new Promise<void>(afterStage);
    if (!winner || playerAt(chairId)?.userId !== winner.userId) return;
    clearBadge(this.hub, chairId);
    const badge = hand && (await putOwnBadge(this.hub, HAND, HandBadge, chairId));
    if (!badge) return tellAtOnce(fish);
    badge.play(winner.nickName, fish, hand, cardsOf(fish, hand));
    turns.keepCalm(HAND_STAYS);
    await this.hub.pause(NAMED);
    flyGold({ ...fish, fishPos: { x: badge.node.x, y: badge.node.y }, node: null }, true);
  }

  /** Deals the fish's hand, and stores it if it is the player's best one, even if the cards can't be shown. */
  private async deal(fish: CaughtFish, cardId: number) {
    const hand = await handOf(cardId);
    if (!hand) return undefined;
    const cards = cardsOf(fish, hand);
    recordCardColorAndType({ typeID: cardId, Integral: fish.fishStateItem.addIntegral, Colors: cards });
    const kinds = await kindsOfHands(fish.fishType === small.type ? small.hands : big.hands);
    return { hand, cards, kinds };
  }

  /** Shows the cards. When they have been read, a great hand is celebrated, and the gold flies from their place. */
  private async showCards(fish: CaughtFish, dealt: ReturnType<GoldenFlowerCards['deal']>) {
    const { chairId, fishPos, fishType } = fish;
    const prepare = (it: BombardGoldenFlower) => it.init(fish, placeToDie(fishPos, fishType, REACHES));
    const look = { at: CENTRE, z: zIndexLevel3, prepare };
    const display = await bring('game/bombardgoldenflower/BombardGoldenFlower', stageLayer(this.hub, chairId), look);
    if (!display) return flyGold(fish);
    giveStage(display);
    if (display.isGreat) void resources.load(sumWith(fish.fishType)); // the stage is never empty before the sum
    let paid: unknown;
    const pay = async (from: Readonly<Point>) => {
      const story = { below: display.rankingWords(), payer: display.dealerNode };
      display.node.place({ z: BELOW_SUM });
      if (display.isGreat) await greatWinAlone(this.hub, sumWith(fish.fishType), fish.fishScore, story);
      turns.countGold(GOLD_COUNTED);
      tellBesideBalance(fish.fishScore, fish.fishType);
      flyGold({ ...fish, fishPos: from, node: null }, true);
    };
    const shown = display.play((from) => (paid = pay(from))).then(() => paid);
    void shown.finally(turns.takeScreen(0));
    const known = await dealt;
    if (known && display.isValid) display.setHand(known.hand, known.cards, known.kinds);
    await shown;
  }
}

/** While the player watches his cards, nothing else is caught: its sum would pass for theirs. */
function giveStage(cards: BombardGoldenFlower) {
  Spotlight.instance?.darken(cards.lasts());
  cards.node.addComponent(new BulletPause());
}

/** All players see the same cards. */
const cardsOf = ({ fishStateItem }: CaughtFish, hand: HandRow) =>
  dealCards(hand, fishStateItem.catchFishItem?.mainId ?? 0);

/** Nobody knows the cards. */
function tellAtOnce(fish: CaughtFish) {
  const isMine = isOwn(fish.chairId);
  if (!isMine) void showBossBadge(fish);
  flyGold(fish, !isMine);
}

function caught(fish: CaughtFish) {
  const cardId = fish.node?.get(Fish)?.fishData.cardId;
  if (cardId) bus.emit(ConstantVals.GOLDEN_FLOWER_DEAD, fish, cardId);
  else tellAtOnce(fish); // the fish has left this screen
}

/** The part of the record that both golden flowers share. */
export const goldenFlower = {
  Fish: GoldenFlowerFish,
  Part: GoldenFlowerCards,
  caught,
  tellsWinner: true,
  isSummed: ({ chairId }) => !isOwn(chairId),
  paysItself: () => true,
} satisfies Partial<Boss>;
