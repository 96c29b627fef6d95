// What bombs have hit. A warhead flies to its one fish, a nuclear bomb hits them all and pays as a whole.
import type { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { resources } from '../../../engine/resources';
import { AudioManager } from '../../../manager/AudioManager';
import { PlayerData } from '../../../player/PlayerData';
import { ClientCmd } from '../../../proto/ClientCmd';
import type { Answer } from '../../../proto/messages';
import { ConstantVals } from '../../../util/ConstantVals';
import { MyCommonpent } from '../../../util/MyCommonpent';
import { CENTRE } from '../effectLayer/levels';
import { JDCConfig } from '../JDCConfig';
import { type CatchReplies, keepBalances, showBalances } from './CatchReplies';
import { fishIdOf, holdCoins, isOwn } from './caught';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { showEffect } from './seaEffects';

type BombReply = Answer<ClientCmd.GAMESERVER_BOMB_FISH>;
type NuclearReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;

/** Flies to a fish, or to where it was last, and then calls back with that place. */
type Missile = Component & { init(target: Node, arrived: (place: Point) => void, reply: BombReply): void };
const MISSILE = 'game/jdc/normalBullet';

/** Seconds from the last explosion to the sum. */
const SUM_AFTER = 1;

export class BombResults extends MyCommonpent {
  constructor(
    private readonly sea: FishLayer,
    private readonly catches: CatchReplies,
  ) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.FINISH_NORMAL_BOMB, this.boomFish);
    this.regEvent(ConstantVals.FINISH_NORMAL_BOMB_OTHER, this.boomFish);
    this.regEvent(ConstantVals.BOMB_END, this.bigBoomFish);
    this.regCmd(ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD, (award) => {
      AudioManager.instance.playEffect(AudioManager.warning_notice_boss);
      showEffect(this.sea.effectLayer, 'collectBullet', award);
    });
  }

  // ── the warhead ──

  private async boomFish(reply: BombReply) {
    const { chairId, gameServerFishFishState: state } = reply;
    if (isOwn(chairId)) bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
    const { mainId = 0, subId = 0 } = state?.catchFishItem ?? {};
    const target = this.sea.getFishByMainID(mainId, subId);
    const create = target && resources.has(MISSILE) && (await this.alive(resources.load<Prefab<Missile>>(MISSILE)));
    if (!create || !target.isValid) return this.boomFishAct(reply);
    const missile = create();
    const { x, y } = JDCConfig.BULLETS_POS[FishUtil.getReleativeChairId(chairId)]!;
    this.sea.effectLayer.put(missile.at(x, y));
    missile.init(target, (place) => this.isValid && this.boomFishAct(reply, place), reply);
  }

  /** It goes off where it has arrived, or where the fish has been seen last: the catch is paid in any case. */
  private boomFishAct(reply: BombReply, arrived?: Point) {
    const { chairId, fishscore: gold, gameServerFishFishState: state } = reply;
    if (state) {
      const { mainId = 0, subId = 0 } = state.catchFishItem ?? {};
      const fish = this.sea.getFishByMainID(mainId, subId);
      const place = fish
        ? { x: fish.x, y: fish.y }
        : (arrived ?? this.sea.fishPosMap.get(fishIdOf(state))?.p ?? CENTRE);
      AudioManager.instance.playEffect(AudioManager.NORMAL_BOOM);
      bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n3');
      this.catches.handleCatchFish([state], chairId, { from: place });
    }
    bus.emit(ConstantVals.REFRESH_PLAYER_TREASURE + chairId, { gold });
    if (isOwn(chairId)) PlayerData.decode({ score: gold, isSelf: 1, toolsChange: [] });
  }

  // ── the nuclear bomb ──

  private bigBoomFish(reply: NuclearReply) {
    const { chairId, nuclearScore, bombx: x, bomby: y, speFishState: first, catchFishItems: others } = reply;
    const hold = isOwn(chairId) ? holdCoins(chairId, nuclearScore) : undefined;
    const fly = () =>
      bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x, y }, chairId, nuclearScore, { multiple: nuclearScore, hold });
    if (hold) {
      this.scheduleOnce(() => {
        if (!showEffect(this.sea.effectLayer, 'playExcellent', nuclearScore, fly)) fly();
      }, SUM_AFTER);
    } else if (nuclearScore) {
      fly();
    }
    const isListed = first && others.some((state) => fishIdOf(state) === fishIdOf(first));
    this.catches.handleCatchFish(first && !isListed ? [first, ...others] : others, chairId, { isBomb: true });
    showBalances(reply);
    keepBalances(reply);
    AudioManager.instance.playEffect(AudioManager.BOOM_FINISH);
  }
}
