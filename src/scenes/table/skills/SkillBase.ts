// The button of a skill: it shows what a use costs, checks whether the skill may be used, and shows its cool-down. Each
// skill adds its own refusals, and what happens at its start and end.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { shownCount } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { SkillInfo } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { BulletProgress } from './BulletProgress';
import { lacksVip, notice, payFor, priceIn, type SecondPrice, showSecondPrice } from './paying';
import { isAllowedHere, tellRooms } from './where';

declare module '#engine/events' {
  interface Payloads {
    AUTO_USE_SKILL: [skill: string, on: boolean];
    SKILL_CD: [chairId: number];
    STOP_AUTO_SKILL: [];
  }
}

const { FROZEN_SKILL, CRAZY_SKILL, LAMP_SKILL, FISH_SKILL } = GameUtil;

/** Skills that can't be used while the piranha is being called. */
const WAIT_FOR_PIRANHA: readonly string[] = [FISH_SKILL, FROZEN_SKILL, LAMP_SKILL];

/** Whether the player has anything to pay shots with. Magic stones pay for them in one room, and most contests bring bullets. */
function hasCoins() {
  if (room.checkEnergyGame()) return PlayerData.getItemByKey(ITEM.magicStone) > 0;
  return PlayerData.getGold() > 0 || (room.checkArena() && !room.checkBigAwardArena());
}

export abstract class SkillBase extends MyComponent implements SecondPrice {
  /** How many of the skill's own item the player has. */
  readonly itemNum!: Label;
  readonly secondIcon!: Sprite;
  readonly secondNum!: Label;
  readonly tooDear!: Node;
  /** Covers the button in rooms without this skill. */
  readonly mask!: Node;
  /** Shown if the player's VIP level is too low. */
  readonly lockedIcon!: Node;
  /** Shown while the skill repeats itself. */
  readonly autoUseNode!: Node;
  readonly coolDown!: BulletProgress;
  abstract skillId: string;
  protected isPiranhaComing = false;
  private skillList: readonly SkillInfo[] = [];
  private _autoUse = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.USE_SKILL, this.refreshCD);
    this.regEvent(ConstantVals.SKILL_LIST_MESSAGE, this.recvSkillList);
    this.regEvent(ConstantVals.PIRANHA_COMING, this.recvPiranhaComing);
    this.regEvent(ConstantVals.RESERVE_ITEM_ADD, this.refresh);
    this.regEvent(ConstantVals.RESERVE_ITEM_SUB, this.refresh);
    this.regEvent(ConstantVals.STOP_AUTO_SKILL, this.stopAutoSkill);
  }

  override start() {
    if (room.skillData) this.recvSkillList(room.skillData);
  }

  protected recvSkillList({ items }: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    this.skillList = items;
    this.refresh();
  }

  protected recvPiranhaComing(isComing: boolean) {
    this.isPiranhaComing = isComing;
  }

  /** The server's row about this skill. */
  protected get row() {
    return this.skillList.find(({ id }) => id === this.skillId);
  }

  // ── repeating itself ──

  get autoUse() {
    return this._autoUse;
  }
  set autoUse(on: boolean) {
    this._autoUse = on;
    this.autoUseNode.active = on;
    bus.emit(ConstantVals.AUTO_USE_SKILL, this.skillId, on);
  }

  stopAutoSkill() {
    this.autoUse = false;
  }

  // ── the look ──

  override refreshProperty() {
    this.refresh();
    if (!hasCoins()) this.autoUse = false;
  }

  refresh() {
    const { row } = this;
    if (!row) return;
    const isAllowed = isAllowedHere(row);
    this.mask.active = !isAllowed;
    this.lockedIcon.active = isAllowed && PlayerData.getVipLevel() < row.vip;
    const price = priceIn(row.itemCosts);
    if (!price) return;
    const left = shownCount(price.item);
    this.itemNum.text = left;
    showSecondPrice(this, isAllowed && left < price.count ? priceIn(row.itemSecondCost) : undefined);
  }

  // ── a use ──

  btnClickListener() {
    const { row } = this;
    if (!row) return;
    if (!isAllowedHere(row)) return this.refuse(() => void tellRooms(row));
    bus.emit(ConstantVals.HIDE_BATTERY_PANEL);
    if (this.isPiranhaComing && WAIT_FOR_PIRANHA.includes(this.skillId)) {
      return this.refuse(() => notice('piranha_popUp8'));
    }
    if (this.coolDown.checkCD()) {
      return this.refuse(() => bus.emit(ConstantVals.SKILL_CD, GameUtil.instance.myChairId));
    }
    if (PlayerData.getVipLevel() < row.vip) return this.refuse(() => lacksVip(row.vip));
    payFor(row, () => this.use(), this.refuse);
  }

  /** The skill is not used, and stops repeating itself. */
  protected readonly refuse = (tellWhy: () => unknown) => {
    this.autoUse = false;
    tellWhy();
  };

  /** Asks the server. When the skill begins, `SkillMessageManager` tells so by an event. */
  protected use() {
    void this.ask(ClientCmd.SKILL_USE, { id: this.skillId }, { patience: false });
  }

  // ── cool-down ──

  /** A skill has begun. With `byOther`, another skill has begun that keeps this one busy, too. */
  private refreshCD({ id }: { readonly id: string }, byOther = 0) {
    const { row } = this;
    if (id === this.skillId && row) this.rest(Math.max(row.gcd, byOther ? this.runTimeOf(CRAZY_SKILL) : row.cd));
  }

  private runTimeOf(id: string) {
    return this.skillList.find((skill) => skill.id === id)?.cd ?? 0;
  }

  protected rest(seconds: number) {
    this.coolDown.init(seconds, () => this.finishCD());
  }

  /** The cool-down is over, and with it the effect of the skill. */
  protected finishCD() {
    if (this.autoUse) this.btnClickListener();
  }
}
