// Congratulates a player who has reached a new VIP level. The pop-up closes by itself.
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { type Cannon, medal } from '#ui/table';
import type { SuccessData } from '../RechargeSuccess';
import { cannonsOf } from './vipCannons';

/**
 * The size passed to medal() for the shield.
 */
const MEDAL = 150;

export class VipLevelLayer extends MyComponent {
  readonly levelLabel!: Label;
  /** The place for the shield of the level. */
  readonly medalNode!: Node;
  readonly cannon!: Cannon;
  readonly animNode!: Animation;

  override start() {
    const level = PlayerData.getVipLevel();
    AudioManager.instance.playEffect('sound/guide/vip_level');
    this.levelLabel.text = wordsOf('vip_levelUp', [level]);
    this.medalNode.put(medal(level, MEDAL));
    // Not awaited, so the sound, the text and the clip don't wait for the table of skins.
    void this.showCannon(level);
    // Registered before play(), so the end of the clip can't be missed. It is what closes the
    // pop-up.
    this.animNode.on('finished', () => this.leave(), this);
    this.animNode.play();
  }

  private async showCannon(level: number) {
    // Of several skins for this level, the last in the table's order is shown. With none, at(-1)
    // gives undefined and the cannon stays hidden.
    const skin = (await this.alive(cannonsOf(level))).at(-1);
    this.cannon.active = !!skin;
    if (skin) this.cannon.skin = skin;
  }

  private leave() {
    // Read while the window is still open; the callback runs only after closing has begun.
    const [, then] = dataOf<SuccessData>(this);
    this.closeBtnClick();
    then();
  }
}
