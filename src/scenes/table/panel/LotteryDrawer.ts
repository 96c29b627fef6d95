// The drawer with the player's prize pool. It opens by itself once a draw is ready; a touch opens the window for the draw.
// Between two messages of the server, the client adds the player's catches to the pool itself.

import { ConstantVals } from '#core/base/ConstantVals';
import { LOOKS } from '#core/fish/looks';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { isOwn } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Component } from '#engine/component';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { call, delay, leave, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { RESIZE, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { guideReached } from '#features/guide/guideReached';
import { flyHome, swell } from '#ui';
import { DRAWER, DRAWER_READY } from '#ui/drawers';
import { EffectLayer } from '../effects/EffectLayer';
import { zIndex2Level2 } from '../effects/heights';
import { getStages } from '../prizePool/stages';
import { faceOnDisc } from '../resources/game/table/fishArt';
import { FISH_CAUGHT } from '../sea/CatchReplies';
import type { CaughtFish } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { insideFree } from '../sea/Spotlight';
import { Drawer } from './Drawer';

/** The step of the tour for the first draw. */
export const DRAW_STEP = 14;
/** The step that explains bonus fish. Before it, they don't count for a draw. */
const BONUS_STEP = 13;

/**
 * The face of a bonus fish flies to the button, on a disc, or it would pass for a fish. Its size, and the seconds in which it appears,
 * is seen, and flies.
 */
const FACE = { size: 52, appears: 0.2, rests: 0.1, flies: 0.7 };
/** Seconds until it is there, and counted. */
const ARRIVES = FACE.appears + FACE.rests + FACE.flies;

/** Its startled look is seen, too. */
const aboveFish = (type: number, { x, y }: Readonly<Point>) => ({ x, y: y + (LOOKS[type]!.size + FACE.size) / 2 });

interface Caught {
  readonly addToDrawPool: number;
}

/** The prize pool, as the server describes it. */
export type Pool = Answer<ClientCmd.DRAW_INFO>;

/** The filling of the drawer. With `atOnce` the number does not count up. */
type PoolWidget = Component & { show(pool: Pool, atOnce?: boolean): void };

export class LotteryDrawer extends Drawer {
  protected readonly places = { closed: 461, open: 240 };
  protected readonly step = DRAW_STEP;
  /** Contains everything. In windows that are wider than the field, it moves out to the edge. */
  readonly dock!: Node;
  /** On the drawer's button: how many bonus fish the player has for the next draw. */
  readonly progressLabel!: Label;
  /** Says that a draw is ready. */
  readonly lotteryLabel!: Node;
  private enoughLottery = false;
  private refreshData?: Pool;

  override onLoad() {
    super.onLoad();
    this.regEvent(RESIZE, this.fit);
    this.fit();
  }

  private fit() {
    this.dock.x = stage.sideMargin - stage.notch;
  }

  override start() {
    this.regEvent(ConstantVals.ENOUGH_LOTTERY, (enough: boolean) => {
      if (enough && !this.enoughLottery) this.tell();
      this.enoughLottery = enough;
      this.refresh();
    });
    this.regCmd(ClientCmd.DRAW_INFO, (info) => this.take(info, true));
    this.regCmd(ClientCmd.DRAW_RAFFLE, ({ info }) => info && this.take(info));
    this.guest.onFilled = () => this.refreshData && this.take(this.refreshData, true);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH, (caught) => this.count(caught.gameServerFishFishState));
    this.regCmd(ClientCmd.GAMESERVER_CATCH_SPE_FISH, (caught) => this.count(caught.catchFishItems));
    this.regCmd(ClientCmd.GAMESERVER_BOMB_FISH, ({ chairId, gameServerFishFishState: fish }) => {
      if (fish && isOwn(chairId)) this.count([fish]);
    });
    this.regEvent(FISH_CAUGHT, this.flyBonus);
    this.regEvent(ConstantVals.PLAYER_SIT_DOWN, () => tell(ClientCmd.DRAW_INFO));
    if (!room.checkEightArena()) tell(ClientCmd.DRAW_INFO);
  }

  private take(pool: Pool, atOnce = false) {
    if (!this.refreshData) void getStages(); // the window would open empty without them
    this.refreshData = pool;
    this.progressLabel.text = `${Math.min(pool.killBonusFish, pool.fishCount)}/${pool.fishCount}`;
    (this.guest.it as PoolWidget | undefined)?.show(pool, atOnce);
  }

  /** Shows what counts for a draw: the face of each kind flies to the button, by the shortest way. Those of a whole shoal would be a heap. */
  private flyBonus(caught: readonly CaughtFish[]) {
    const button = this.progressLabel.parent!;
    if (!button.live || this.enoughLottery || !this.checkAddFish()) return;
    const bonus = caught.filter(({ chairId, fishStateItem }) => isOwn(chairId) && fishStateItem.addToDrawPool);
    const nearestLast = bonus.sort((one, other) => one.fishPos.x - other.fishPos.x); // the button is at the right edge
    for (const [fishType, fishPos] of new Map(nearestLast.map((fish) => [fish.fishType, fish.fishPos]))) {
      const { x, y } = insideFree(aboveFish(fishType, fishPos), FACE.size, FACE.size);
      const arrive = call(() => button.run(swell(1.5)));
      const face = faceOnDisc(fishType, FACE.size).at(x, y, { scale: 0, z: zIndex2Level2 });
      FishLayer.instance.effectLayer.get(EffectLayer)!.effectNode2.put(face); // behind the numbers
      face.run(sequence(scaleTo(FACE.appears, 1), delay(FACE.rests), flyHome(button, FACE.flies), arrive, leave()));
    }
  }

  /** Adds the player's catches to the pool. */
  private count(caught: readonly Caught[]) {
    const { refreshData } = this;
    const bonus = caught.filter(({ addToDrawPool }) => addToDrawPool);
    if (!refreshData || !bonus.length) return;
    if (this.checkAddFish()) refreshData.killBonusFish += bonus.length;
    for (const { addToDrawPool } of bonus) refreshData.value += addToDrawPool;
    frame.after(ARRIVES, () => this.refreshData && this.take(this.refreshData), this);
  }

  /** Whether bonus fish count for a draw. Otherwise they only fill the pool. */
  private checkAddFish() {
    return !PlayerData.getGuideData() || guideReached(BONUS_STEP);
  }

  protected override refresh() {
    super.refresh();
    this.resize(this.enoughLottery ? DRAWER_READY : DRAWER);
    this.lotteryLabel.active = this.enoughLottery;
  }

  protected stays() {
    return PlayerData.getGuideId() === this.step;
  }

  touchStart() {
    umCounter('A_GameLotteryBtnClick', '新福卡抽奖点击');
    const { refreshData } = this;
    if (!refreshData) tell(ClientCmd.DRAW_INFO);
    else if (isMade(ViewConstantVals.LotteryLayer))
      PopLayerManager.popView(ViewConstantVals.LotteryLayer, { refreshData });
    this.slide();
  }
}
