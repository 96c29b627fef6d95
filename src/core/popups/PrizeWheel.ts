// A window with a wheel of prizes, of which the server picks one: what all of its kinds share.

import type { Animation } from '#engine/clips';
import { type Motion, played } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { CustomBtn } from '#ui';
import { MyComponent } from '../base/MyComponent';
import { PackManager } from '../items/PackManager';
import { GameUtil } from '../player/GameUtil';
import { type Hold, heldBack } from '../player/heldBack';
import { AudioManager } from '../sound/AudioManager';
import { addTips } from './hints';

export interface WheelPrize {
  readonly id: number;
  readonly count: number;
}

/** Degrees from one prize to the next. */
export const SECTOR = 36;
/** Seconds of a spin. */
export const SPINS = 5.8;

export abstract class PrizeWheel extends MyComponent {
  /** The disc, with its prizes. */
  readonly bgNode!: Node;
  readonly AwardSprite!: readonly Sprite[];
  readonly AwardCount!: readonly Label[];
  /** Lights up the field that has won. */
  readonly glowNode!: Animation;
  /** In the middle: it sends the wheel off. */
  readonly clickNode!: CustomBtn;
  readonly closeBtn!: CustomBtn;
  protected awardInfo: readonly WheelPrize[] = [];
  /** From the request on; a refused spin can be tried again. */
  protected turningAround = false;
  private prize?: Hold;

  override onLoad() {
    super.onLoad();
    this.glowNode.node.opacity = 0;
  }

  /** However the wheel goes, what has been won is shown. */
  override onDestroy() {
    this.prize?.release();
    super.onDestroy();
  }

  protected refreshTurnTableUI(prizes: readonly WheelPrize[], write: (prize: WheelPrize) => string | number) {
    this.awardInfo = prizes;
    prizes.forEach((prize, i) => {
      const sprite = this.AwardSprite[i];
      if (!sprite) return;
      sprite.picture = PackManager.loadPropSpriteFrame(prize.id);
      addTips(sprite, prize.id);
      this.AwardCount[i]!.text = write(prize);
    });
  }

  protected lock(isTurning: boolean) {
    this.turningAround = isTurning;
    this.clickNode.interactable = this.closeBtn.interactable = !isTurning;
  }

  /** Turns the disc, and goes on when the player has seen where it stands. Until then, so much is held back. */
  protected async turnAroundAction({ id, count }: WheelPrize, way: Motion, stopSound: string) {
    const { instance: sounds } = AudioManager;
    this.prize = heldBack.hold(GameUtil.instance.myChairId, { [id]: count });
    sounds.playEffect(AudioManager.TURNTABLE_ROLL);
    await played(this.bgNode, way);
    sounds.playEffect(stopSound);
    this.glowNode.node.opacity = 255;
    this.glowNode.play();
    await this.alive(this.glowNode.over());
    this.prize.release(); // from here on, the reward holds it back
  }
}
