// A chest with gifts that drops into the hall for a newcomer, and bursts open when he touches it.

import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { LoginManager } from '#core/player/LoginManager';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Shower } from '#ui/table';
import { guideEventClose } from '../guide/guideEvents';
import { showFirstStep } from './firstSteps';

const TOUCH_THE_CHEST = 1;

export class StartGiftLayer extends MyComponent {
  /** The chest, with its three clips: it drops in, waits, and bursts open. */
  readonly spineNode!: Animation;
  readonly chestSprite!: Sprite;
  readonly openChest!: Picture;
  /** The finger that points at the chest as soon as it can be opened. */
  readonly handNode!: Node;
  readonly coins!: Shower;
  private isOpened = false;

  override onLoad() {
    super.onLoad();
    this.handNode.active = false;
    this.spineNode.on('finished', this.animationCallBack, this);
  }

  override start() {
    AudioManager.instance.playEffect(AudioManager.BOX_DROP);
    umCounter('A_SailGiftLayer', '新弹出起航礼包');
  }

  private animationCallBack(clip: string) {
    if (clip === 'open') return this.closeBtnClick();
    this.spineNode.play('loop');
    this.handNode.active = true;
    this.node.on('touchend', () => this.open(), this);
    const { node: highlightNode } = this.spineNode;
    showFirstStep({ id: TOUCH_THE_CHEST, goFunc: () => this.open(), parentNode: this.node, highlightNode });
  }

  private open() {
    if (this.isOpened) return;
    this.isOpened = true;
    this.handNode.active = false;
    AudioManager.instance.playEffect(AudioManager.WELCOME);
    this.spineNode.play('open');
    guideEventClose(TOUCH_THE_CHEST);
  }

  // ── on the way, called by the clip ──

  burst() {
    this.chestSprite.picture = this.openChest;
    this.coins.burst(60);
  }

  /** Shows what is in the chest. Other greetings wait until the player has come back from his first table. */
  showAward() {
    LoginManager.isFirstLogin = false;
    room.startGiftToGame = true;
    PopLayerManager.popView(views.StartAwardLayer);
  }
}
