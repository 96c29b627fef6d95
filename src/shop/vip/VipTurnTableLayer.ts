// The wheel for nobles: so many spins a day, each for gold, and ten prizes. The server says where it stops.

import { getWan } from '../../base/amounts';
import { ConstantVals } from '../../base/ConstantVals';
import { Language } from '../../base/Language';
import { MyComponent } from '../../base/MyComponent';
import { stored } from '../../base/stored';
import type { Animation } from '../../engine/clips';
import { sineInOut } from '../../engine/ease';
import { DEGREE } from '../../engine/geometry';
import { call, rotateTo, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManager } from '../../items/PackManager';
import { countOf } from '../../player/fishTickets';
import { GameUtil } from '../../player/GameUtil';
import { type Hold, heldBack } from '../../player/heldBack';
import { PlayerData } from '../../player/PlayerData';
import { addTips } from '../../popups/hints';
import { tellPlayer } from '../../popups/messageBox';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { popCongratulationsLayer } from '../../popups/popRewards';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';
import { AudioManager } from '../../sound/AudioManager';
import type { CustomBtn } from '../../ui';
import type { SpinQuestion } from './VipTurntableTip';

/**
 * Degrees from one prize to the next; ten of them close the circle, so this and the number of
 * sprites change together.
 */
const SECTOR = 36;
/** From the middle of the disc: prizes, and their counts as a part of that. */
const [PRIZES, COUNTS] = [175, 0.7];
/** Seconds and whole turns of a spin. */
const [SPINS, TURNS] = [5.8, 12];

type Prize = Answer<ClientCmd.VIP_LUCKY_WHEEL_SHOW>['awards'][number];

const { VipTurnTableLayer: OWN, VipTurnTableTipNode } = ViewConstantVals;

export class VipTurnTableLayer extends MyComponent {
  /** The disc, with its prizes. */
  readonly bgNode!: Node;
  readonly AwardSprite!: readonly Sprite[];
  readonly AwardCount!: readonly Label[];
  readonly clickNode!: CustomBtn;
  readonly closeBtn!: CustomBtn;
  readonly costLabel!: Label;
  readonly vipLv!: Label;
  readonly leftCount!: Label;
  /** Lights up the field that has won. */
  readonly glowNode!: Animation;
  /**
   * In the order of the sectors, from the top clockwise. Empty until the server has answered, and
   * as long as it is, a click does nothing.
   */
  private awardInfo: readonly Prize[] = [];
  private TodayLeftCount = 0;
  private cost = 0;
  /** From the request to the end of the light. */
  private turningAround = false;
  /**
   * Set by each spin that wins. It is not cleared after the prize is shown, so onDestroy calls
   * release on the same hold again.
   */
  private prize?: Hold;

  override onLoad() {
    super.onLoad();
    this.AwardSprite.forEach((sprite, t) => {
      // Sine for x and cosine for y put prize 0 at the top and count clockwise: prize 1 stands at
      // about (103, 142), its count at (72, 99), both tilted by -36 so that their heads point
      // outwards.
      const [x, y] = [Math.sin(SECTOR * t * DEGREE) * PRIZES, Math.cos(SECTOR * t * DEGREE) * PRIZES];
      sprite.at(x, y, { angle: -SECTOR * t });
      this.AwardCount[t]!.at(x * COUNTS, y * COUNTS, { angle: -SECTOR * t });
    });
    this.glowNode.node.opacity = 0;
    this.vipLv.text = PlayerData.getVipLevel();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.askForSpins()); // another day may have begun
  }

  /**
   * Renews only the number of spins; prizes and cost stay as start() got them. Without an answer
   * the old number remains.
   */
  private async askForSpins() {
    const wheel = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_SHOW, undefined, { quiet: true });
    if (wheel) this.showLeft(wheel.lotteryCount);
  }

  override async start() {
    const wheel = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_SHOW);
    if (!wheel) return;
    this.awardInfo = wheel.awards;
    // The cost arrives as a negative count: -5000 becomes 5000. A missing one counts as zero.
    this.cost = -(wheel.runOnceCost?.count ?? 0);
    this.costLabel.text = getWan(this.cost);
    this.showLeft(wheel.lotteryCount);
    wheel.awards.forEach(({ id, count }, t) => {
      // Award t belongs to sprite t, so the server may send no more awards than there are sprites.
      const sprite = this.AwardSprite[t]!;
      sprite.picture = PackManager.loadPropSpriteFrame(id);
      addTips(sprite, id);
      this.AwardCount[t]!.text = countOf(id, count);
    });
  }

  /** However the wheel goes, what has been won is shown. */
  override onDestroy() {
    this.prize?.release();
    super.onDestroy();
  }

  private showLeft(count: number) {
    this.TodayLeftCount = count;
    this.leftCount.text = count;
  }

  startTurnAroundClick() {
    if (this.turningAround || !this.awardInfo.length) return;
    if (!this.TodayLeftCount) return void tellPlayer(Language.lang('vipturntable_notime'));
    // Kept per player, so one who no longer wants the question does not silence it for others on
    // this device.
    const isKnown = stored<Record<string, boolean>>(ConstantVals.VIPTURNTABLE_COST_TIP, {})[PlayerData.userId];
    const question: SpinQuestion = { cost: this.cost, spin: () => void this.spin() };
    if (isKnown) void this.spin();
    else PopLayerManager.popView(VipTurnTableTipNode, question);
  }

  private async spin() {
    // Checked again, because the popup keeps this callback and may call it when another spin is
    // already under way.
    if (this.turningAround) return;
    // Locked before the request, so that a second click cannot send another while the answer is
    // awaited.
    this.lock(true);
    const won = await this.ask(ClientCmd.VIP_LUCKY_WHEEL_RECV);
    // The server counts prizes from 1, the list from 0. No answer and an unknown number end alike:
    // the wheel is unlocked and does not turn.
    const prize = won && this.awardInfo[won.awardsID - 1];
    if (!prize) return this.lock(false);
    // Held before the wheel starts, so that the player's amounts do not give away the prize while
    // it still turns.
    this.prize = heldBack.hold(GameUtil.instance.myChairId, { [prize.id]: prize.count });
    this.showLeft(won.remainCount);
    this.turnAroundAction(won.awardsID - 1, prize);
  }

  /**
   * Every way out of a spin has to come back here with false, or the window can be neither used
   * nor closed by its buttons.
   */
  private lock(isTurning: boolean) {
    this.turningAround = isTurning;
    this.clickNode.interactable = this.closeBtn.interactable = !isTurning;
  }

  private turnAroundAction(sector: number, prize: Prize) {
    AudioManager.instance.playEffect(AudioManager.TURNTABLE_ROLL);
    const stopped = () => {
      AudioManager.instance.playEffect(AudioManager.TURNTABLE_SCROLLING7);
      // Same direction, small number: sector 3 stops at -4212, which becomes -252. The next target
      // is absolute again, so without this a second win on sector 3 would not move the disc at
      // all.
      this.bgNode.angle %= 360;
      this.glowNode.node.opacity = 255;
      this.glowNode.once('finished', () => this.showPrize(prize), this);
      this.glowNode.play();
    };
    // Prize 3 hangs at -108 degrees, so turning by 108 lifts it to the top; the 12 whole turns
    // taken off make that -4212 and give the spin its length.
    this.bgNode.run(sequence(rotateTo(SPINS, SECTOR * sector - 360 * TURNS, sineInOut), call(stopped)));
  }

  private showPrize(prize: Prize) {
    this.glowNode.node.opacity = 0;
    this.lock(false);
    this.prize?.release(); // from here on, the reward holds it back
    popCongratulationsLayer([prize], () => {
      // The number already excludes this spin, since spin() took it from the answer. After the
      // last one the wheel closes along with the reward.
      if (!this.TodayLeftCount) PopLayerManager.closeView(OWN);
    });
  }

  closeBtnClick() {
    if (!this.turningAround) PopLayerManager.closeView(OWN);
  }
}
