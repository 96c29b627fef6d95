// A wheel that can be spun once a day. VIP players get the prize twice, and can go on to their own wheel.

import { StorageKeys } from '#core/base/StorageKeys';
import { fullCountOf } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { PrizeWheel, SECTOR, SPINS } from '#core/popups/PrizeWheel';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { sineInOut } from '#engine/ease';
import { rotateBy } from '#engine/motion';
import { platform } from '#engine/platform';

/** How often the wheel turns round before it stops. */
const TURNS = 7;

export class SignTurnTableLayer extends PrizeWheel {
  override start() {
    void this.loadPrizes();
  }

  private async loadPrizes() {
    const wheel = await this.ask(ClientCmd.USER_EVERY_SIGN);
    if (!wheel) return;
    this.refreshTurnTableUI(wheel.awards, ({ id, count }) => fullCountOf(id, count));
  }

  /** The wheel can't be spun before the server has told the prizes. */
  startTurnAroundClick() {
    if (this.turningAround) return;
    // Without prizes, the tap asks for them again, and the spin needs another tap.
    if (this.awardInfo.length) void this.spin();
    else void this.loadPrizes();
  }

  private async spin() {
    // Read once before the request, so the wheel and either pop-up use the same answer even if the
    // level changes meanwhile.
    const double = PlayerData.getVipLevel() > 0;
    // A late answer only shows its prize in the pop-up; nothing further opens after it.
    const done = ({ awardsID }: Answer<ClientCmd.USER_EVERY_SIGN_RECV>, isLate: boolean) =>
      isLate && popCongratulationsLayer([this.awardInfo[awardsID - 1]!], null, { double });
    this.lock(true);
    const won = await this.ask(ClientCmd.USER_EVERY_SIGN_RECV, undefined, { done });
    const prize = won && this.awardInfo[won.awardsID - 1];
    if (!prize) return this.lock(false);
    // Written once the prize is known and before the wheel turns, so it doesn't depend on the
    // animation reaching its end.
    platform.storage.setItem(StorageKeys.IS_TODAY_SIGNED, '1');
    // The doubled amount is for the wheel's own action: 500 becomes 1000 for a VIP player. The
    // pop-up below gets the single prize and the flag instead.
    const all = { id: prize.id, count: prize.count * (double ? 2 : 1) };
    // This turn is relative to the present angle: awardsID 3 gives two sectors less 2520 degrees.
    await this.turnAroundAction(
      all,
      rotateBy(SPINS, SECTOR * (won.awardsID - 1) - 360 * TURNS, sineInOut),
      AudioManager.TURNTABLE_SCROLLING6,
    );
    const leave = () => {
      // Goes past the check in closeBtnClick() below, since this method doesn't call lock(false)
      // after a win.
      super.closeBtnClick();
      // The level is read afresh here, so a player who became VIP in the meantime gets the other
      // wheel as well.
      if (PlayerData.getVipLevel() > 0) PopLayerManager.popView(ViewConstantVals.VipTurnTableLayer);
    };
    popCongratulationsLayer([prize], leave, { double });
  }

  override closeBtnClick() {
    if (!this.turningAround) super.closeBtnClick();
  }
}
