// The piranhas of the abyss: small ones sit at the seats, bite, and take gold along. Whoever catches the big one sends all of
// it back.

import { ConstantVals } from '../../base/ConstantVals';
import { MyCommonpent } from '../../base/MyCommonpent';
import { bus } from '../../engine/events';
import { FishConfig, isSmallPiranha } from '../../fish/FishConfig';
import { JDCConfig } from '../../fish/JDCConfig';
import { tell } from '../../net/requests';
import { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';
import { type CaughtFish, isOwn } from './caught';
import { Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { PILE_GOES } from './piranhas';
import { showEffect } from './seaEffects';

const { piranha } = FishConfig.fishType;
const { FISH_ATTACK_PLAYER, GOLDPIRANHA_RETURN_SCORE } = ClientCmd;

const [CHAIRS, SLOTS] = [
  [0, 1, 2, 3],
  [0, 1, 2],
];
/** Gold comes back from the owner's own piles only; otherwise from everywhere. */
const FROM_OWN_PILES = 1;
/** Seconds until the warheads that have fallen are collected. */
const COLLECT_AFTER = 2;

export class PiranhaEvent extends MyCommonpent {
  constructor(private readonly sea: FishLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regCmd(FISH_ATTACK_PLAYER, (bite) => this.fishAttackFish(bite));
    this.regCmd(GOLDPIRANHA_RETURN_SCORE, (gold) => this.goldPirnahaReturnScore(gold));
  }

  // ── catches ──

  /** The small ones that follow the big one die on a line from where it was. */
  linkSmallPiranha(caught: readonly CaughtFish[]) {
    const { sea } = this;
    const big = caught.find(({ fishType }) => fishType === piranha);
    if (big) {
      sea.bigPirnahaPos = big.fishPos;
      this.bigOneDies();
    }
    const { isBigPirnahaDie, bigPirnahaPos: from } = sea;
    const follow = caught.length > 0 && caught.every(({ fishType }) => isSmallPiranha(fishType));
    if (!isBigPirnahaDie || !from || !follow) return;
    for (const { node, fishPos } of caught) {
      if (node) showEffect(sea.effectLayer, 'addLighting', from, fishPos, true);
    }
    if (!isOwn(caught[0]!.chairId)) return;
    const sum = caught.reduce((all, { fishScore }) => all + fishScore, 0);
    showEffect(sea.effectLayer, 'playZhongJiangLe', sum, collectWarheads);
  }

  /** Cannons are free again. Bullets pass the small ones from now on, and no new ones come. */
  private bigOneDies() {
    bus.emit(ConstantVals.FIRE_FORBID, false);
    this.sea.isBigPirnahaDie = true;
    for (const fish of this.smallOnes()) fish.isBigPiranhaDie = true;
  }

  private smallOnes() {
    return this.sea.fishArray.map((node) => node.get(Fish)!).filter((fish) => isSmallPiranha(fish.fishData.iFishType));
  }

  bigPiranhaCaught({ chairId }: CaughtFish) {
    for (const place of JDCConfig.TURNTABLE1_POS) bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
    this.askForGold();
    if (!isOwn(chairId) || !this.smallOnes().length) this.scheduleOnce(collectWarheads, COLLECT_AFTER);
  }

  /** The server gives back what the small ones have taken. */
  askForGold() {
    tell(GOLDPIRANHA_RETURN_SCORE);
  }

  /** Its pile goes to whoever has caught it. */
  yellowPiranhaCaught({ fishPosition, chairId }: CaughtFish) {
    bus.emit(PILE_GOES + fishPosition, chairId);
  }

  // ── gold that is taken, and gold that comes back ──

  private fishAttackFish({ miss, chairId, eatScore, treasure }: Answer<typeof FISH_ATTACK_PLAYER>) {
    const { effectLayer } = this.sea;
    const place = JDCConfig.BULLETS_POS[FishUtil.getReleativeChairId(chairId)]!;
    if (miss) {
      if (isOwn(chairId)) showEffect(effectLayer, 'showPiranhaMiss', place);
      return;
    }
    showEffect(effectLayer, 'showPiranhaLostGold', place, eatScore, FishUtil.isAcross(chairId));
    if (!isOwn(chairId)) bus.emit(ConstantVals.REFRESH_PLAYER_TREASURE + chairId, { gold: treasure?.score });
  }

  private goldPirnahaReturnScore({ retType, ownerid, retScore }: Answer<typeof GOLDPIRANHA_RETURN_SCORE>) {
    const own = isOwn(ownerid);
    const fromOwnPiles = retType === FROM_OWN_PILES;
    if (own) {
      const place = JDCConfig.PLAYERS_GOLD_POS[FishUtil.getReleativeChairId(ownerid)];
      bus.emit(ConstantVals.SHOW_GOLD_NUMS, place, retScore, fromOwnPiles);
    }
    const piles = (fromOwnPiles ? [ownerid] : CHAIRS).flatMap((chair) => SLOTS.map((slot) => chair * 10 + slot));
    piles.forEach((pile, i) => bus.emit(PILE_GOES + pile, ownerid, own && i === 0, retScore)); // said once
  }
}

const collectWarheads = () => bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);
