// Everything about piranhas that concerns the whole table: small piranhas sit before the seats, bite, and take gold.
// When the big piranha is caught, all of that gold comes back.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { tell } from '#core/net/requests';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { EffectLayer } from '../../effects/EffectLayer';
import { FISH_CAUGHT, FISH_PAID, showWinnersBadge } from '../../sea/CatchReplies';
import { type CaughtFish, isKilled, isOwn } from '../../sea/caught';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { showPiranhaGold } from './PiranhaGold';
import { playPiranhaBossArrival, showPiranhaLostGold, showPiranhaMiss, showPiranhaTaskFail } from './piranhaShows';
import { bigOne, isSmallPiranha, otherPiranhaLeave, PILE_GOES, smallOnes, smallPiranhaLeave } from './seats';
import { goldenPiranha, piranha } from './species';

const { FISH_ATTACK_PLAYER, GOLDPIRANHA_RETURN_SCORE } = ClientCmd;

const CHAIRS = [0, 1, 2, 3];
/** Places for small piranhas before each seat. */
const SLOTS = [0, 1, 2];
/** Value of `retType`: gold comes back from the owner's own piles only; otherwise it comes from all piles. */
const FROM_OWN_PILES = 1;
/** Seconds from the catch of the big piranha until its warheads fly, if no small ones follow it. */
const COLLECT_AFTER = 2.7;

declare module '#engine/events' {
  interface Payloads {
    showPiranhaGold: [from: Point, to: Point, position: number];
    COLLECT_BULLET_BATTERY: [];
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
    Object.assign(bigOne, { isBigPiranhaDying: false, bigPiranhaPos: null });
    this.regCmd(FISH_ATTACK_PLAYER, (bite) => this.fishAttackFish(bite));
    this.regCmd(GOLDPIRANHA_RETURN_SCORE, (gold) => this.goldPiranhaReturnScore(gold));
    this.regCmd(ClientCmd.BOSSFISH_OUT_PREWARN, ({ fishType }) => {
      if (fishType === piranha.type)
        this.regEventOnce(ConstantVals.AFTER_PIRANHA_HORN, () => playPiranhaBossArrival(this.hub));
    });
    this.regEvent(ConstantVals.SHOW_PIRANHA_TASKFAIL, () => showPiranhaTaskFail(this.hub));
    this.regEvent('showPiranhaGold', (...way) => showPiranhaGold(this.hub, ...way));
    this.regEvent('seatLeft', (chair) => void otherPiranhaLeave(this.sea, chair));
    this.regEvent(ConstantVals.PIRANHA_DISAPPEAR, (id: string) => {
      if (!this.sea.fishById.has(id)) return;
      fireStops.hold(id); // until the piranha has gone
      void smallPiranhaLeave(this.sea);
    });
    this.regEvent(FISH_CAUGHT, this.linkSmallPiranha);
    this.regEvent(FISH_PAID, this.paid);
  }

  // ── catches ──

  /** The small piranhas die after the big one: lightning runs to them from where it was. */
  linkSmallPiranha(caught: readonly CaughtFish[]) {
    const big = caught.find(({ fishType }) => fishType === piranha.type);
    if (big) this.bigOneDies(big);
    const { isBigPiranhaDying, bigPiranhaPos: from } = bigOne;
    const areSmall = caught.length > 0 && caught.every(({ fishType }) => isSmallPiranha(fishType));
    if (!isBigPiranhaDying || !from || !areSmall) return;
    for (const { node, fishPos } of caught) if (node) bus.emit('addLighting', from, fishPos, true);
    const sum = caught.reduce((all, { fishScore }) => all + fishScore, 0);
    if (isOwn(caught[0]!.chairId)) bus.emit('playPrizeWon', sum, collectWarheads);
  }

  /** From now on, bullets pass through the small piranhas, and those that have not been built yet never are. */
  private bigOneDies(big: CaughtFish) {
    Object.assign(bigOne, { isBigPiranhaDying: true, bigPiranhaPos: big.fishPos });
    const { fishById } = this.sea;
    const small = smallOnes(this.sea);
    for (const [id] of small) fishById.delete(id);
    if (!small.length || !isOwn(big.chairId)) this.scheduleOnce(collectWarheads, COLLECT_AFTER);
  }

  private paid(caught: readonly CaughtFish[]) {
    for (const fish of caught) {
      if (!isKilled(fish.fishStateItem)) continue;
      if (fish.fishType === piranha.type) this.bigPiranhaCaught();
      if (fish.fishType !== goldenPiranha.type) continue;
      if (!bigOne.isBigPiranhaDying) showWinnersBadge(fish, null);
      this.yellowPiranhaCaught(fish);
    }
  }

  bigPiranhaCaught() {
    for (const place of TableConfig.BADGES_POS) bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
    tell(GOLDPIRANHA_RETURN_SCORE); // asks for the gold that the small piranhas have taken
  }

  /** The gold below a golden piranha flies to the player who has caught it. */
  yellowPiranhaCaught({ fishPosition, chairId }: CaughtFish) {
    bus.emit(`${PILE_GOES}${fishPosition}`, chairId);
  }

  // ── gold that is taken, and gold that comes back ──

  private fishAttackFish({ miss, chairId, eatScore, treasure }: Answer<typeof FISH_ATTACK_PLAYER>) {
    const place = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
    if (miss) {
      if (isOwn(chairId)) showPiranhaMiss(this.hub, place);
      return;
    }
    showPiranhaLostGold(this.hub, place, eatScore, FishUtil.isAcross(chairId));
    if (!isOwn(chairId)) bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { gold: treasure?.score });
  }

  private goldPiranhaReturnScore({ retType, ownerid, retScore }: Answer<typeof GOLDPIRANHA_RETURN_SCORE>) {
    const own = isOwn(ownerid);
    const fromOwnPiles = retType === FROM_OWN_PILES;
    if (own) {
      const place = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(ownerid)]!;
      bus.emit(ConstantVals.SHOW_GOLD_NUMS, place, retScore, fromOwnPiles);
    }
    const piles = (fromOwnPiles ? [ownerid] : CHAIRS).flatMap((chair) => SLOTS.map((slot) => chair * 10 + slot));
    // the number is shown only once
    piles.forEach((pile, i) => bus.emit(`${PILE_GOES}${pile}`, ownerid, own && i === 0, retScore));
  }
}

const collectWarheads = () => bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);
