// The piranhas of the abyss: small ones sit at the seats, bite, and take gold along. Whoever catches the big one sends all of
// it back.
import { Animation } from '../../../engine/clips';
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import type { Prefab } from '../../../engine/prefab';
import { resources } from '../../../engine/resources';
import { tell } from '../../../net/requests';
import { ClientCmd } from '../../../proto/ClientCmd';
import type { Answer } from '../../../proto/messages';
import { ConstantVals } from '../../../util/ConstantVals';
import { GameUtil } from '../../../util/GameUtil';
import { MyCommonpent } from '../../../util/MyCommonpent';
import { JDCConfig } from '../JDCConfig';
import { type CaughtFish, isOwn } from './caught';
import { Fish } from './Fish';
import { FishConfig } from './FishConfig';
import { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { showEffect } from './seaEffects';

const { piranha, smallPiranha, yellowPiranha } = FishConfig.fishType;
const SMALL: readonly number[] = [smallPiranha, yellowPiranha];
const { FISH_ATTACK_PLAYER, GOLDPIRANHA_RETURN_SCORE } = ClientCmd;

/** The pile of gold below a piranha goes: the event is followed by its place, chair * 10 + slot. */
const PILE_GOES = 'removePiranhaCoin';
const [CHAIRS, SLOTS] = [
  [0, 1, 2, 3],
  [0, 1, 2],
];
/** Gold comes back from the owner's own piles only; otherwise from everywhere. */
const FROM_OWN_PILES = 1;
/** Seconds until the warheads that have fallen are collected. */
const COLLECT_AFTER = 2;

const seatOf = (chairId: number) => FishUtil.getReleativeChairId(chairId)!;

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
    const follow = caught.length > 0 && caught.every(({ fishType }) => SMALL.includes(fishType));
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
    return this.sea.fishArray.map((node) => node.get(Fish)!).filter((fish) => SMALL.includes(fish.fishData.iFishType));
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
    const place = JDCConfig.BULLETS_POS[seatOf(chairId)]!;
    if (miss) {
      if (isOwn(chairId)) showEffect(effectLayer, 'showPiranhaMiss', place);
      return;
    }
    const isAcross = chairId >> 1 !== GameUtil.instance.myChairId >> 1;
    showEffect(effectLayer, 'showPiranhaLostGold', place, eatScore, isAcross);
    if (!isOwn(chairId)) bus.emit(ConstantVals.REFRESH_PLAYER_TREASURE + chairId, { gold: treasure?.score });
  }

  private goldPirnahaReturnScore({ retType, ownerid, retScore }: Answer<typeof GOLDPIRANHA_RETURN_SCORE>) {
    const own = isOwn(ownerid);
    const fromOwnPiles = retType === FROM_OWN_PILES;
    if (own) {
      const place = JDCConfig.PLAYERS_GOLD_POS[seatOf(ownerid)];
      bus.emit(ConstantVals.SHOW_GOLD_NUMS, place, retScore, fromOwnPiles);
    }
    const piles = (fromOwnPiles ? [ownerid] : CHAIRS).flatMap((chair) => SLOTS.map((slot) => chair * 10 + slot));
    piles.forEach((pile, i) => bus.emit(PILE_GOES + pile, ownerid, own && i === 0, retScore)); // said once
  }
}

const collectWarheads = () => bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);

const GREEN = 'game/jdc/room4/fish_shirenyu_appear';

/** The splash in which a piranha comes or goes. Goes on as soon as it is there; without it, too. */
export async function showShiRenYuGreen({ x, y }: Readonly<Point>, scale = 1) {
  const { instance: sea } = FishLayer;
  const create = await sea.alive(resources.load<Prefab>(GREEN));
  if (!create) return;
  const { node } = create();
  sea.node.put(node.at(x, y, { scale }));
  node.get(Animation)?.once('finished', () => node.destroy());
}
