// Everything about piranhas that concerns the whole table: small piranhas sit before the seats, bite, and take gold.
// When the big piranha is caught, all of that gold comes back.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { LOOKS } from '#core/fish/looks';
import { TableConfig } from '#core/fish/TableConfig';
import { tell } from '#core/net/requests';
import { GameUtil, isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { moveBy } from '#engine/motion';
import type { Node } from '#engine/node';
import { wordsOf } from '#ui';
import { bossBadgeOn } from '../../effects/badges';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE } from '../../effects/heights';
import { DUSK_FALLS, flyCoins } from '../../effects/prizeRoad';
import { shareOf } from '../../rank';
import { FISH_CAUGHT, FISH_PAID } from '../../sea/CatchReplies';
import { type CaughtFish, isKilled } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { Spotlight } from '../../sea/Spotlight';
import { playerAt } from '../../seats/playerAt';
import { makeRoom, showBossBadge } from '../bossBadge';
import { caughtWords, titleOverSea, WORDS_END } from '../caughtTitle';
import { sendHome } from '../winWithWarheads';
import { forgetLoss, tellWhoGot } from './LossNote';
import { showPiranhaGold } from './PiranhaGold';
import {
  forgetLosses,
  playPiranhaBossArrival,
  showPiranhaLostGold,
  showPiranhaMiss,
  showPiranhaTaskFail,
  tellOwnLoss,
  withStolen,
} from './piranhaShows';
import { bigOne, chairAndSlot, isSmallPiranha, otherPiranhaLeave, PILE_GOES, smallPiranhaLeave } from './seats';
import { goldenPiranha, piranha, smallPiranha } from './species';

const { FISH_ATTACK_PLAYER, GOLDPIRANHA_RETURN_SCORE } = ClientCmd;

const CHAIRS = [0, 1, 2, 3];
/** Places for small piranhas before each seat. */
const SLOTS = [0, 1, 2];
/** Value of `retType`: gold comes back from the owner's own piles only; otherwise it comes from all piles. */
const FROM_OWN_PILES = 1;
/** Seconds from the news of the stolen gold until a badge tells a neighbour's whole win: the big piranha has made room for it then. */
const TOLD_AFTER = 0.4;
/** Seconds from his catch until the badge tells it even without that news: the piranha is still there. */
const TOLD_AT_LATEST = 0.7;
/** Seconds from a neighbour's catch until what lies in the sea for him flies to his seat; the player's own follows his sum. */
const COLLECT_AFTER = 2;
/** Seconds in which the big piranha swims out of sight when its time is over. Meanwhile, the players can't fire. */
const SWIMS_OFF = 1.2;
/** So far from the middle of a neighbour's badge he rolls over: more than its half width. */
const ROLLS = 180;
/** Seconds in which the small ones make room for the words about his catch. */
const RISES = 0.4;
/** Seconds in which the big piranha dies. */
const BIG_ONE_DIES = 1.9;
/** Seconds after which lightning has struck a small one: it bursts while the bolt still ends there. */
const STRUCK = 0.4;
/** Seconds in which the small ones then die. The sum of all follows. */
const SMALL_ONES_DIE = 1.2;
/** Seconds from the catch until the sum is shown even if the server has not told of the small ones. */
const SUM_AT_LATEST = 5;

declare module '#engine/events' {
  interface Payloads {
    COLLECT_BULLET_BATTERY: [];
    showPiranhaGold: [from: Point, position: number];
  }
}

export class PiranhaEvent extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  private get sea() {
    return FishLayer.instance;
  }

  override onLoad() {
    super.onLoad();
    Object.assign(bigOne, {
      isAnnounced: false,
      caught: null,
      prey: [],
      stolen: 0,
      things: [],
      held: [0, 0, 0, 0],
    });
    this.regCmd(FISH_ATTACK_PLAYER, (bite) => this.fishAttackFish(bite));
    this.regCmd(GOLDPIRANHA_RETURN_SCORE, (gold) => this.goldPiranhaReturnScore(gold));
    this.regCmd(ClientCmd.BOSSFISH_OUT_PREWARN, ({ fishType }) => {
      if (fishType === piranha.type) this.regEventOnce(ConstantVals.AFTER_PIRANHA_HORN, () => void this.announce());
    });
    this.regEvent(ConstantVals.SHOW_PIRANHA_TASKFAIL, () => showPiranhaTaskFail(this.hub));
    this.regEvent('showPiranhaGold', (...way) => showPiranhaGold(this.hub, ...way));
    this.regEvent('seatLeft', (chair) => {
      bigOne.held[chair] = 0; // whoever leaves has his own back
      void otherPiranhaLeave(this.sea, chair);
    });
    this.regEvent(ConstantVals.PIRANHA_DISAPPEAR, (id: string) => {
      if (!this.sea.fishById.has(id)) return;
      fireStops.hold(id, { isPlain: true });
      this.scheduleOnce(() => fireStops.release(id), SWIMS_OFF);
      void smallPiranhaLeave(this.sea);
    });
    this.regEvent(FISH_CAUGHT, this.linkSmallPiranha);
    this.regEvent(FISH_PAID, this.paid);
  }

  private async announce() {
    bigOne.isAnnounced = await this.alive(playPiranhaBossArrival(this.hub));
  }

  // ── catches ──

  /** The small piranhas die after the big one: lightning runs to them from where it is now. */
  linkSmallPiranha(caught: readonly CaughtFish[]) {
    const big = caught.find(({ fishType }) => fishType === piranha.type);
    if (big) this.bigOneDies(big);
    const areSmall = caught.length > 0 && caught.every(({ fishType }) => isSmallPiranha(fishType));
    if (!bigOne.caught || !areSmall) return;
    const from = this.whereIs(bigOne.caught);
    const isMine = isOwn(caught[0]!.chairId);
    for (const { node, fishPos } of caught) {
      if (!node) continue;
      if (isMine) Spotlight.instance?.enter(node, { isDying: true });
      node.get(Fish)!.struckIn = STRUCK;
      bus.emit('addLighting', from, fishPos, true, false, shareOf(isMine));
    }
    if (!isMine) return this.addToWin(caught);
    if (!bigOne.prey.length) return;
    bigOne.prey.push(...caught);
    this.celebrateIn(SMALL_ONES_DIE);
  }

  private whereIs({ node, fishPos }: CaughtFish) {
    return node?.live ? this.sea.node.toLocal(node.get(Fish)!.fishNode.toWorld(0, 0)) : fishPos;
  }

  /** From now on, bullets pass through the small piranhas, and those that would still come are dropped. */
  private bigOneDies(big: CaughtFish) {
    Object.assign(bigOne, { caught: big, stolen: 0 });
    tell(GOLDPIRANHA_RETURN_SCORE); // asks for the gold that the small piranhas have taken
    forgetLosses(this.hub);
    const small = this.smallOnes();
    for (const fish of small) fish.isBigPiranhaDie = true;
    if (!isOwn(big.chairId)) return this.tellNeighbours(big, small);
    bigOne.prey = [big];
    const [headline] = caughtWords(piranha.type);
    titleOverSea(this.hub, [headline]); // no game follows, but his sum
    for (const { node } of small) riseAboveWords(node);
    frame.after(BIG_ONE_DIES + SMALL_ONES_DIE, turns.takeScreen());
    this.celebrateIn(small.length ? SUM_AT_LATEST : BIG_ONE_DIES);
  }

  /** All that would lie below the neighbour's badge makes room for it, the small ones at his seat, too. */
  private tellNeighbours(big: CaughtFish, small: readonly Fish[]) {
    const { chairId } = big;
    makeRoom(big, ROLLS);
    for (const { node, fishData } of small) {
      const [seat] = chairAndSlot(fishData.position);
      if (seat !== chairId) continue;
      node.get(FishTrack)!.pause(); // it would be drawn back to its place
      makeRoom({ node, fishType: fishData.iFishType, chairId });
    }
    this.scheduleOnce(this.tellWin, TOLD_AT_LATEST);
  }

  /** What a neighbour has won: all at once, as it was promised. */
  private readonly tellWin = () => {
    const { caught, stolen } = bigOne;
    if (!caught || !playerAt(caught.chairId)) return; // he may have left
    void showBossBadge({ ...caught, node: null }, caught.fishScore + stolen, withStolen(stolen));
  };

  /** The neighbour's sum grows by what he gets for the small ones. */
  private addToWin(small: readonly CaughtFish[]) {
    const { caught, stolen } = bigOne;
    const sum = small.reduce((all, { fishScore }) => all + fishScore, caught!.fishScore + stolen);
    bossBadgeOn(this.hub, caught!.chairId)?.countOn(sum);
  }

  /** The sea stays dark until the sum covers it. */
  private celebrateIn(seconds: number) {
    Spotlight.instance?.darken(seconds + DUSK_FALLS);
    this.scheduleOnce(this.celebrate, seconds);
  }

  /** Tells the sum of all, and what has come with it. Then all of that flies to the player. */
  private readonly celebrate = () => {
    const { prey, things } = bigOne;
    const { chairId, node: payer } = prey[0]!;
    const fishScore = prey.reduce((all, fish) => all + fish.fishScore, bigOne.stolen);
    const won = things.map(({ itmeId: id, count }) => ({ id, count }));
    const release = () => {
      for (const { hold } of prey) hold?.release();
      for (const { id, count } of won) bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [id]: count });
    };
    const below = partsOf(prey, bigOne.stolen);
    Object.assign(bigOne, { prey: [], stolen: 0, things: [] });
    const pay = () => {
      flyCoins({ ...prey[0]!, fishScore }, CENTRE, { release });
      sendHome(this.hub, won, chairId);
      collectItems();
    };
    bus.emit('playPrizeWon', fishScore, pay, { below, payer, warheads: won });
  };

  private paid(caught: readonly CaughtFish[]) {
    for (const fish of caught) {
      if (!isKilled(fish.fishStateItem)) continue;
      hold(fish.fishPosition, -fish.fishStateItem.stolen);
      if (fish.fishType === piranha.type) this.bigPiranhaCaught(fish);
      if (fish.fishType === goldenPiranha.type) this.yellowPiranhaCaught(fish);
    }
  }

  private smallOnes() {
    return this.sea.fishArray.map((node) => node.get(Fish)!).filter((fish) => isSmallPiranha(fish.fishData.iFishType));
  }

  bigPiranhaCaught({ chairId }: CaughtFish) {
    const share = shareOf(isOwn(chairId));
    for (const place of TableConfig.BADGES_POS) bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2', share);
    if (!isOwn(chairId)) this.scheduleOnce(collectItems, COLLECT_AFTER);
  }

  /** The gold that a golden piranha holds flies to the player who has caught it. */
  yellowPiranhaCaught({ fishPosition, chairId, fishStateItem: { stolen } }: CaughtFish) {
    bus.emit(`${PILE_GOES}${fishPosition}`, chairId);
    const [loser] = chairAndSlot(fishPosition);
    if (isOwn(loser)) this.tellLoser(chairId, stolen);
  }

  /** The player's gold has been won by somebody, or won back. */
  private tellLoser(winner: number, gold: number) {
    if (isOwn(winner)) forgetLoss(this.hub);
    else if (gold) tellWhoGot(this.hub, winner, gold);
  }

  // ── gold that is taken, and gold that comes back ──

  private fishAttackFish({ miss, chairId, eatScore, treasure }: Answer<typeof FISH_ATTACK_PLAYER>) {
    if (miss) {
      if (isOwn(chairId)) showPiranhaMiss(this.hub);
      return;
    }
    hold(chairId * 10, eatScore);
    if (isOwn(chairId)) return tellOwnLoss(this.hub, eatScore);
    showPiranhaLostGold(this.hub, chairId, eatScore);
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { gold: treasure?.score });
  }

  private goldPiranhaReturnScore({ retType, ownerid, retScore }: Answer<typeof GOLDPIRANHA_RETURN_SCORE>) {
    const piles = (retType === FROM_OWN_PILES ? [ownerid] : CHAIRS).flatMap((chair) =>
      SLOTS.map((slot) => chair * 10 + slot),
    );
    // it is told only once: with the sum of the big one, if that is still to come
    const isWithBig = retType !== FROM_OWN_PILES && bigOne.caught?.chairId === ownerid;
    if (isWithBig) bigOne.stolen = retScore;
    if (isWithBig && !isOwn(ownerid)) {
      this.unschedule(this.tellWin);
      this.scheduleOnce(this.tellWin, TOLD_AFTER);
    }
    if (retType !== FROM_OWN_PILES) this.tellLoser(ownerid, bigOne.held[GameUtil.instance.myChairId]!);
    const isTold = isOwn(ownerid) && !(isWithBig && bigOne.prey.length);
    piles.forEach((pile, i) => bus.emit(`${PILE_GOES}${pile}`, ownerid, isTold && i === 0, retScore));
  }
}

/** The small ones of the seat with that place have got so much more. */
function hold(position: number, gold: number) {
  const [chair] = chairAndSlot(position);
  if (gold) bigOne.held[chair]! += gold;
}

/** Nobody dies behind what the winner reads. */
function riseAboveWords(node: Node) {
  const up = WORDS_END + LOOKS[smallPiranha.type]!.size / 2 - node.y;
  if (up <= 0) return;
  node.get(FishTrack)!.pause(); // it would be drawn back to its place
  node.run(moveBy(RISES, 0, up, sineOut));
}

/** What the sum is made of: the big one, the small ones that have died with it, and the gold that they had taken. */
function partsOf([big, ...small]: readonly CaughtFish[], stolen: number) {
  const ofSmall = small.reduce((all, fish) => all + fish.fishScore, 0);
  const parts = [wordsOf('piranha_sumBig', [formatNum(big!.fishScore)])];
  if (ofSmall) parts.push(wordsOf('piranha_sumSmall', [formatNum(ofSmall)]));
  if (stolen) parts.push(wordsOf('piranha_sumStolen', [formatNum(stolen)]));
  return parts.join(' + ');
}

/** Spare: only the gallery listens, since the things fly by themselves. */
const collectItems = () => bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);
