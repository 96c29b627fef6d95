// The drawer with the player's prize pool. A touch opens the window for the draw. Between two messages of the server,
// the client adds the player's catches to the pool itself.

import { ConstantVals } from '#core/base/ConstantVals';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { RESIZE, stage } from '#engine/stage';
import { guideReached } from '#features/guide/guideReached';
import { LINES } from '#ui/drawers';
import { getStages } from '../prizePool/stages';
import { isOwn } from '../sea/caught';
import { Drawer } from './Drawer';

/** The step of the tour for the first draw. */
export const DRAW_STEP = 14;

/** Where a ready draw is told, if its stage stands beside that. */
export const READY_X = LINES.x + 44;
/** Whether it does: not before the tour has explained the draw, and not in every room. */
export const showsStage = () =>
  guideReached(DRAW_STEP + 1) &&
  !(room.checkTribalWarGame() || room.checkOriginalGlacierGame() || room.checkArena() || room.checkEnergyGame());

interface Caught {
  readonly addToDrawPool: number;
}

/** The prize pool, as the server describes it. */
export type Pool = Answer<ClientCmd.DRAW_INFO>;

/**
 * The filling of the drawer. `show` returns true if the drawer should slide out. With `atOnce` the number does not
 * count up.
 */
type PoolWidget = Component & { show(pool: Pool, atOnce?: boolean): boolean };

export class LotteryDrawer extends Drawer {
  protected readonly places = { closed: 461, open: 240 };
  /** Contains everything. In windows that are wider than the field, it moves out to the edge. */
  readonly dock!: Node;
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
      this.enoughLottery = enough;
      this.refresh();
    });
    this.regCmd(ClientCmd.DRAW_INFO, (info) => this.take(info, true));
    this.regCmd(ClientCmd.DRAW_RAFFLE, ({ info }) => info && this.take(info));
    this.guest.onFilled = () => this.refreshData && this.take(this.refreshData, true);
    this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH, (caught) => this.count(caught.gameServerFishFishState));
    this.regEvent(ConstantVals.SPECIAL_SERVER_MSG, ({ chairId, catchFishItems }) => {
      if (isOwn(chairId)) this.count(catchFishItems);
    });
    // no event follows the catch of a nuclear bomb
    this.regCmd(ClientCmd.GAMESERVER_CATCH_SPE_FISH, ({ bulletId, catchFishItems }) => {
      if (bulletId < 0) this.count(catchFishItems);
    });
    this.regEvent(ConstantVals.BOMB_SERVER_MSG, ({ chairId, gameServerFishFishState: fish }) => {
      if (fish && isOwn(chairId)) this.count([fish]);
    });
    this.regEvent(ConstantVals.PLAYER_SIT_DOWN, () => tell(ClientCmd.DRAW_INFO));
    if (!room.checkEightArena()) tell(ClientCmd.DRAW_INFO);
  }

  private take(pool: Pool, atOnce = false) {
    if (!this.refreshData) void getStages(); // the window would open empty without them
    this.refreshData = pool;
    const isNews = (this.guest.it as PoolWidget | undefined)?.show(pool, atOnce);
    this.lotteryLabel.x = showsStage() ? READY_X : LINES.x;
    if (isNews && this.isClosed() && this.node.active) this.slide();
  }

  /** Adds the player's catches to the pool. */
  private count(caught: readonly Caught[]) {
    const { refreshData } = this;
    const bonus = caught.filter(({ addToDrawPool }) => addToDrawPool);
    if (!refreshData || !bonus.length) return;
    if (this.checkAddFish()) refreshData.killBonusFish += bonus.length;
    for (const { addToDrawPool } of bonus) refreshData.value += addToDrawPool;
    this.take(refreshData);
  }

  /** Whether bonus fish count for a draw. Otherwise they only fill the pool. */
  private checkAddFish() {
    return !PlayerData.getGuideData() || guideReached(DRAW_STEP);
  }

  protected override refresh() {
    super.refresh();
    this.lotteryLabel.active = this.enoughLottery && this.isOpen();
  }

  protected stays() {
    return PlayerData.getGuideId() === DRAW_STEP;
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
