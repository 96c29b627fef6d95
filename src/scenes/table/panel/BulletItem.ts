// The panel of warheads, above the skills: how many of each the player has, and their use. All warheads share one
// cool-down.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { SkillInfo } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { BulletLayer } from '../shots/BulletLayer';
import type { BulletProgress } from '../skills/BulletProgress';
import { notice, owns, payFor, priceIn, type SecondPrice, showSecondPrice } from '../skills/paying';

/** `skillGroup` of the warheads. The medicine is in this panel whatever its group is. */
export const WARHEADS = 2;
const { MEDICINE_SKILL } = GameUtil;

/** The button of a warhead. */
export interface WarheadSlot extends SecondPrice {
  readonly node: Node;
  readonly itemIcon: Sprite;
  readonly coolDown: BulletProgress;
}

export class BulletItem extends MyComponent {
  readonly bulletList!: readonly WarheadSlot[];
  private skillList: readonly SkillInfo[] = [];
  /** The skills in the slots, in order. */
  private jsonData: readonly SkillInfo[] = [];
  private isPiranhaComing = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SKILL_LIST_MESSAGE, this.refresh);
    this.regEvent(ConstantVals.USE_SKILL, this.refreshCD);
    this.regEvent(ConstantVals.PIRANHA_COMING, (isComing: boolean) => (this.isPiranhaComing = isComing));
    if (room.skillData) this.refresh(room.skillData);
  }

  private refresh({ items }: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    this.skillList = items;
    const warheads = items.filter(({ skillGroup }) => skillGroup === WARHEADS);
    const medicine = items.find(({ id, skillGroup }) => id === MEDICINE_SKILL && skillGroup !== WARHEADS);
    if (medicine) warheads.splice(Math.max(0, warheads.length - 1), 0, medicine); // before the last warhead
    this.jsonData = warheads;
    this.refreshProperty();
  }

  override refreshProperty() {
    this.bulletList.forEach((slot, i) => {
      const skill = this.jsonData[i];
      slot.node.active = !!skill;
      if (skill) show(slot, skill);
    });
  }

  /** A warhead was used: starts the cool-down of its whole group. */
  private refreshCD({ id }: { readonly id: string }) {
    const used = this.skillList.find((skill) => skill.id === id);
    if (!used?.skillGroup) return;
    this.jsonData.forEach((skill, i) => {
      if (skill.skillGroup !== used.skillGroup) return;
      this.bulletList[i]?.coolDown.init(skill.id === id ? Math.max(used.gcd, skill.cd) : used.gcd);
    });
  }

  // ── a use ──

  bulletListener(slot: number) {
    const { myChairId, isNormalTime } = GameUtil.instance;
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${myChairId}`);
    bus.emit(ConstantVals.HIDE_BATTERY_PANEL);
    if (this.isPiranhaComing) return notice('piranha_popUp8');
    if (this.bulletList[slot]!.coolDown.checkCD()) return bus.emit(ConstantVals.SKILL_CD, myChairId);
    if (isNormalTime || BulletLayer.instance.bombs.checkBomb) return notice('bulletItem_use');
    const skill = this.jsonData[slot];
    // when the bomb is ready, `SkillMessageManager` tells so by an event
    if (skill) payFor(skill, () => void this.ask(ClientCmd.SKILL_USE, { id: skill.id }, { patience: false }));
  }
}

/** Shows how many the player has or, if there are none left, what is paid instead. */
function show(slot: WarheadSlot, { itemCosts, itemSecondCost }: SkillInfo) {
  const price = priceIn(itemCosts);
  if (!price) return;
  slot.itemIcon.picture = PackManager.loadPropSpriteFrame(price.item);
  slot.itemNum.text = PlayerData.getItemByKey(price.item);
  showSecondPrice(slot, owns(price) ? undefined : priceIn(itemSecondCost));
}
