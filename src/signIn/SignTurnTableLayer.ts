// The wheel of the day: one spin, whose prize counts twice for nobles, and leads those on to their own wheel.

import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import type { Animation } from '../engine/clips';
import { sineInOut } from '../engine/ease';
import { DEGREE } from '../engine/geometry';
import { call, rotateBy, sequence } from '../engine/motion';
import type { Node } from '../engine/node';
import { platform } from '../engine/platform';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { PackManager } from '../items/PackManager';
import { getFishTickNum } from '../player/fishTickets';
import { GameUtil } from '../player/GameUtil';
import { type Hold, heldBack } from '../player/heldBack';
import { PlayerData } from '../player/PlayerData';
import { addTips } from '../popups/hints';
import { PopLayerManager } from '../popups/PopLayerManager';
import { popCongratulationsLayer } from '../popups/popRewards';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { AudioManager } from '../sound/AudioManager';
import type { CustomBtn } from '../ui';

const SECTOR = 36;
/** From the middle of the disc: prizes, and their counts as a part of that. */
const [PRIZES, COUNTS] = [175, 0.67];
const SPINS = 5.8;
/** Where the first sector comes to rest, after nearly seven whole turns: the pointer stands there. */
const REST = -702 - 1800;

type Prize = Answer<ClientCmd.USER_EVERY_SIGN>['awards'][number];

export class SignTurnTableLayer extends MyComponent {
  /** The disc, with its prizes. */
  readonly bgNode!: Node;
  readonly AwardSprite!: readonly Sprite[];
  readonly AwardCount!: readonly Label[];
  /** Lights up the sector that has won. */
  readonly glowNode!: Animation;
  readonly centerBtn!: CustomBtn;
  readonly closeBtn!: CustomBtn;
  private awardInfo: readonly Prize[] = [];
  /** From the request until the window closes; a refused spin can be tried again. */
  private turningAround = false;
  private prize?: Hold;

  override onLoad() {
    super.onLoad();
    this.AwardSprite.forEach((sprite, k) => {
      const [x, y] = [Math.sin(SECTOR * k * DEGREE) * PRIZES, Math.cos(SECTOR * k * DEGREE) * PRIZES];
      sprite.at(x, y, { angle: -SECTOR * k });
      this.AwardCount[k]!.at(x * COUNTS, y * COUNTS, { angle: -SECTOR * k });
    });
    this.glowNode.node.opacity = 0;
  }

  override start() {
    void this.loadPrizes();
  }

  /** However the wheel goes, what has been won is shown. */
  override onDestroy() {
    this.prize?.release();
    super.onDestroy();
  }

  private async loadPrizes() {
    const wheel = await this.ask(ClientCmd.USER_EVERY_SIGN);
    if (wheel) this.refreshTurnTableUI(wheel.awards);
  }

  private refreshTurnTableUI(awards: readonly Prize[]) {
    this.awardInfo = awards;
    awards.forEach(({ id, count }, k) => {
      const sprite = this.AwardSprite[k];
      if (!sprite) return;
      sprite.picture = PackManager.loadPropSpriteFrame(id);
      addTips(sprite, id);
      this.AwardCount[k]!.text = PlayerData.checkFishScore(id) ? getFishTickNum(count) : count;
    });
  }

  /** Nothing is spun for before the prizes are known. */
  startTurnAroundClick() {
    if (this.turningAround) return;
    if (this.awardInfo.length) void this.spin();
    else void this.loadPrizes();
  }

  private async spin() {
    this.lock(true);
    const won = await this.ask(ClientCmd.USER_EVERY_SIGN_RECV);
    const prize = won && this.awardInfo[won.awardsID - 1];
    if (!prize) return this.lock(false);
    platform.storage.setItem(ConstantVals.IS_TODAY_SIGNED, '1');
    const double = PlayerData.getVipLevel() > 0;
    this.prize = heldBack.hold(GameUtil.instance.myChairId, { [prize.id]: prize.count * (double ? 2 : 1) });
    this.turnAroundAction(won.awardsID - 1, () => this.showPrize(prize, double));
  }

  private lock(isTurning: boolean) {
    this.turningAround = isTurning;
    this.centerBtn.interactable = this.closeBtn.interactable = !isTurning;
  }

  private turnAroundAction(sector: number, then: () => void) {
    AudioManager.instance.playEffect(AudioManager.TURNTABLE_ROLL);
    const stopped = () => {
      AudioManager.instance.playEffect(AudioManager.TURNTABLE_SCROLLING6);
      this.glowNode.node.opacity = 255;
      this.glowNode.once('finished', then, this);
      this.glowNode.play();
    };
    this.bgNode.run(sequence(rotateBy(SPINS, SECTOR * sector + REST, sineInOut), call(stopped)));
  }

  private showPrize(prize: Prize, double: boolean) {
    this.prize?.release(); // from here on, the reward holds it back
    const leave = () => {
      PopLayerManager.closeView(ViewConstantVals.SignTurnTableLayer);
      if (PlayerData.getVipLevel() > 0) PopLayerManager.popView(ViewConstantVals.VipTurnTableLayer);
    };
    popCongratulationsLayer([prize], leave, { double });
  }

  closeBtnClick() {
    if (!this.turningAround) PopLayerManager.closeView(ViewConstantVals.SignTurnTableLayer);
  }
}
