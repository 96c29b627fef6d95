// Forges the second cannon: the player puts in up to three spirits, and each adds to the chance.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { MALL, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { delay, fadeOut, hide, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { Cannon } from '#ui/table';
import { moduleEventClose, moduleEventTrigger } from '../../guide/guideEvents';
import { lookOf } from '../skins/skins';
import type { SecondaryCannonRow } from './forgeState';
import { forge, leaveForge, show } from './forging';
import type { Stage } from './stages';

/** The server begins no forging for a player who has fewer diamonds. */
const LEAST_DIAMONDS = 20;
/** The step of the guide that explains the spirits. */
const SPIRITS_GUIDE = 10016;
/** The seconds after which the rules close by themselves. */
const READING = 2;

interface ForgedRow extends SecondaryCannonRow {
  readonly diamondCost: number;
  /** What each spirit adds to the chance, in percent. */
  readonly showProb: number;
}

export class BuildViceLayer extends MyComponent {
  readonly cannonNode!: Cannon;
  /** The name of the next cannon, or of the highest one. */
  readonly cannonMultiple!: Label;
  readonly successRate!: Label;
  readonly costDiamondCount!: Label;
  readonly magicStoneCount!: Label;
  readonly diamondCount!: Label;
  /** The spirits in the three slots, in the order in which they are filled. */
  readonly leftSprite!: Node;
  readonly topSprite!: Node;
  readonly rightSprite!: Node;
  readonly putAllBtn!: WordButton;
  readonly buildBtn!: WordButton;
  readonly tipsNode!: Node;
  readonly successAnimNode!: Stage;
  readonly failedAnimNode!: Stage;
  /** The next cannon; undefined if the player has the highest one, null until the table has loaded. */
  private next: ForgedRow | null | undefined = null;
  /** True until the server has answered. */
  private isForging = false;

  private get slots() {
    return [this.leftSprite, this.topSprite, this.rightSprite];
  }

  private get inputCount() {
    return this.slots.filter(({ active }) => active).length;
  }

  private get isMaxCannon() {
    return this.next === undefined;
  }

  override start() {
    this.showCounts();
    this.setSuccessRate();
    void this.showCannon();
    if (PlayerData.checkModuleGuideById(SPIRITS_GUIDE)) {
      const goFunc = () => moduleEventClose(SPIRITS_GUIDE);
      moduleEventTrigger({ id: SPIRITS_GUIDE, goFunc });
    }
  }

  // ── what is to be forged, and what there is for it ──

  private async showCannon() {
    const [current, next] = await this.alive(
      Promise.all([
        PlayerData.getCurLockedSecondaryCannonJson<ForgedRow>(),
        PlayerData.getNextLockedSecondaryCannonJson<ForgedRow>(),
      ]),
    );
    this.next = next;
    const shown = next ?? current; // whoever has the highest cannon sees that one
    if (shown?.picIcon && shown.shell) {
      this.cannonNode.skin = lookOf(shown.picIcon);
      this.cannonMultiple.text = `${shown.shell}b`;
    }
    if (next) this.costDiamondCount.text = next.diamondCost;
    this.putAllBtn.node.active = this.buildBtn.node.active = !this.isMaxCannon;
    this.setSuccessRate();
  }

  private showCounts() {
    const spirits = PlayerData.getItemByKey(ITEM.spirit);
    this.magicStoneCount.text = spirits;
    this.diamondCount.text = PlayerData.getDiamond();
    this.putAllBtn.interactable = spirits > 0;
  }

  private setSuccessRate() {
    const { inputCount, next } = this;
    this.buildBtn.interactable = inputCount > 0 && !this.isForging;
    this.successRate.text = `${Math.min(100, (next?.showProb ?? 0) * inputCount)}%`;
  }

  // ── the slots ──

  /** A tap on a slot puts a spirit in, or takes it out again. */
  slotClick(slot: Node) {
    if (!slot.active) {
      if (this.isMaxCannon) return tellPlayer(Language.lang('Build_Max_Cannon'));
      if (PlayerData.getItemByKey(ITEM.spirit) <= this.inputCount)
        return tellPlayer(Language.lang('Build_Item_Insufficient'));
    }
    slot.active = !slot.active;
    this.setSuccessRate();
  }

  putAllMagicStoneBtnClick() {
    const empty = this.slots.filter(({ active }) => !active);
    const left = Math.max(0, PlayerData.getItemByKey(ITEM.spirit) - this.inputCount);
    for (const slot of empty.slice(0, left)) slot.active = true;
    this.setSuccessRate();
  }

  // ── the forging ──

  async buildViceCannonBtnClick() {
    const { next, inputCount, buildBtn } = this;
    if (!buildBtn.interactable) return;
    if (!next?.shell) return this.showCannon();
    if (PlayerData.getDiamond() < LEAST_DIAMONDS) return tellPlayer(Language.lang('Build_Diamond_Insufficient'));
    this.isForging = true;
    this.setSuccessRate();
    const needItem = `${ITEM.spirit},${inputCount}`;
    const fields = { secondaryCannon: next.shell, needItem };
    const forging = forge(ClientCmd.GAMESERVER_SECONDARY_CANNON, fields, 'unlockedSecondaryCannon', next.shell);
    const isBetter = await this.alive(forging);
    this.isForging = false;
    if (isBetter === null) return this.setSuccessRate();
    for (const slot of this.slots) slot.active = false;
    this.showCounts();
    const look = this.cannonNode.skin;
    void this.showCannon();
    const stages = [this.successAnimNode, this.failedAnimNode] as const;
    await show(this, stages, isBetter, look, `${PlayerData.getUnLockedSecondaryCannon()}b`);
  }

  // ── around it ──

  clickTipsBtn() {
    const { tipsNode } = this;
    tipsNode.stop();
    tipsNode.place({ active: true, opacity: 255 });
    tipsNode.run(sequence(delay(READING), fadeOut(1), hide()));
  }

  jumpToBuyDiamond() {
    super.closeBtnClick();
    toMall(MALL.diamonds);
  }

  override closeBtnClick() {
    leaveForge(this);
  }
}
