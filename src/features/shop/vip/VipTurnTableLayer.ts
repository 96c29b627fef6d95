// A wheel with ten prizes for VIP players. Each spin costs gold, and there are only so many a day. The server decides where the
// wheel stops.

import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { stored } from '#core/base/stored';
import { countOf } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { PrizeWheel, SECTOR, SPINS } from '#core/popups/PrizeWheel';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { sineInOut } from '#engine/ease';
import { rotateTo } from '#engine/motion';
import type { Label } from '#engine/text/label';
import type { SpinQuestion } from './VipTurntableTip';

/** How often the wheel turns round before it stops. */
const TURNS = 12;

const { VipTurnTableTipNode } = ViewConstantVals;

export class VipTurnTableLayer extends PrizeWheel {
  readonly costLabel!: Label;
  readonly vipLv!: Label;
  readonly leftCount!: Label;
  /**
   * Changed only through showLeft(), which keeps it equal to the label. At 0, a tap brings a
   * message instead of a spin.
   */
  private TodayLeftCount = 0;
  private cost = 0;

  override onLoad() {
    super.onLoad();
    this.vipLv.text = PlayerData.getVipLevel();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.askForSpins()); // at midnight, there are new spins
  }

  private async askForSpins() {
    // Only the number of spins is renewed here; the prizes and the cost stay as start() set them.
    const wheel = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_SHOW, undefined, { quiet: true });
    if (wheel) this.showLeft(wheel.lotteryCount);
  }

  override async start() {
    const wheel = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_SHOW);
    if (!wheel) return;
    // The sign is turned round: a count of -500 becomes a cost of 500, for the label and for the
    // question alike.
    this.cost = -(wheel.runOnceCost?.count ?? 0);
    this.costLabel.text = getWan(this.cost);
    this.showLeft(wheel.lotteryCount);
    this.refreshTurnTableUI(wheel.awards, ({ id, count }) => countOf(id, count));
  }

  private showLeft(count: number) {
    this.TodayLeftCount = count;
    this.leftCount.text = count;
  }

  startTurnAroundClick() {
    if (this.turningAround) return;
    // An empty list of prizes means that no answer has filled it yet. This tap only loads them,
    // and the player has to tap again to spin.
    if (!this.awardInfo.length) return void this.start(); // they got lost on the way
    if (!this.TodayLeftCount) return void tellPlayer(Language.lang('vipturntable_notime'));
    // Kept by user id, so the choice of one player doesn't silence the question for another on the
    // same device.
    const isKnown = stored<Record<string, boolean>>(StorageKeys.VIPTURNTABLE_COST_TIP, {})[PlayerData.userId];
    const question: SpinQuestion = { cost: this.cost, spin: () => void this.spin() };
    if (isKnown) void this.spin();
    else PopLayerManager.popView(VipTurnTableTipNode, question);
  }

  private async spin() {
    // Checked again because the question can call this some time after startTurnAroundClick() made
    // its own check.
    if (this.turningAround) return;
    // Locked before the request, so the wait for the answer is covered as well as the turning.
    this.lock(true);
    // Takes the number of remaining spins from the answer. A late answer shows its prize in the
    // pop-up straight away, without the wheel.
    const done = ({ awardsID, remainCount }: Answer<ClientCmd.VIP_LUCKY_WHEEL_RECV>, isLate: boolean) => {
      if (this.isValid) this.showLeft(remainCount);
      if (isLate) popCongratulationsLayer([this.awardInfo[awardsID - 1]!]);
    };
    const won = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_RECV, undefined, { done });
    // The ids count from 1 and the list from 0, so awardsID 4 is awardInfo[3]. Without an answer
    // or a matching prize, the wheel is unlocked and doesn't turn.
    const prize = won && this.awardInfo[won.awardsID - 1];
    if (!prize) return this.lock(false);
    // An absolute angle: awardsID 4 gives three sectors less 4320 degrees. The twelve full turns
    // don't change where it stops.
    const way = rotateTo(SPINS, SECTOR * (won.awardsID - 1) - 360 * TURNS, sineInOut);
    await this.turnAroundAction(prize, way, AudioManager.TURNTABLE_SCROLLING7);
    // Drops the full turns: -4320 becomes 0. As rotateTo aims at an absolute angle, the next spin
    // would otherwise start near its goal and hardly turn.
    this.bgNode.angle %= 360;
    this.glowNode.node.opacity = 0;
    this.lock(false);
    popCongratulationsLayer([prize], () => {
      // After the last spin of the day, closing the pop-up closes the wheel too.
      if (!this.TodayLeftCount) super.closeBtnClick();
    });
  }

  override closeBtnClick() {
    if (!this.turningAround) super.closeBtnClick();
  }
}
