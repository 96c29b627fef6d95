// The bar between the lower seats: automatic fire, skills and warheads, in two rows. The upper row can be folded away. On the
// rim of the table, all stand in one row.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { SkillInfo } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { RESIZE } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { countUp, swell } from '#ui';
import { letGo } from '../letGo';
import { isConsole } from '../rim';
import { priceIn } from '../skills/paying';
import { isAllowedHere, tellRooms } from '../skills/where';
import { WARHEADS } from './BulletItem';
import { APART, type BarSkill, LEFT_SEAT, skillOrder, slotPlace } from './skillOrder';

declare module '#engine/events' {
  interface Payloads {
    CHANGE_GATLING_SCORE_PANEL_Y: [isUnfolded: boolean];
  }
}

/** So many buttons are in each of the two rows. */
const IN_A_ROW = 4;
/** Seconds for which both rows are shown to somebody who doesn't shoot. */
const SHOWN = 8;
/** The bar with two rows. */
const UNFOLDED = { height: 153, foldButtonY: 148 };
/** The bar with one row. */
const FOLDED = { height: 82, foldButtonY: 77 };
/** Seconds in which won warheads are counted, and for which their button then stays. */
const WON = { counts: 0.5, stays: 2 };
/** x of the fold button, on the side away from the player's cannon. */
const FOLD_BUTTON_X = 172;

export class SkillBar extends MyComponent {
  /** That of the open table. */
  static instance?: SkillBar;

  readonly autoFireNode!: Node;
  /** Buttons of the skills. */
  readonly skills!: Readonly<Record<BarSkill, Node>>;
  /** The button of the warheads, always the last one. */
  readonly freeBottomNode!: Node;
  /** How many the player has, shown while he gets more; and what it stands on. */
  readonly warheadCount!: Label;
  readonly warheadPlate!: Node;
  /** Its picture: that of the warheads that came last. */
  readonly warheadIcon!: Sprite;
  /** Covers that button in rooms without warheads. */
  readonly warheadMask!: Node;
  /** Keeps touches between the buttons from firing. */
  readonly bottomNode!: Node;
  readonly bottomBackBtn!: Sprite;
  /** Pictures of the fold button, with two rows and with one. */
  readonly bottomBackList!: readonly [Picture, Picture];
  private warhead?: SkillInfo;
  private btnArr: readonly Node[] = [];
  private folded = false;
  /** The player has not used the fold button yet. */
  private untouched = true;
  /** It is unfolded for warheads that have been won, and folds again. */
  private opensFor = false;
  /** How many the player has seen. */
  private warheads = 0;

  override onLoad() {
    super.onLoad();
    SkillBar.instance = this;
  }

  override onDestroy() {
    letGo(SkillBar as { instance: SkillBar }, this);
    super.onDestroy();
  }

  override start() {
    this.bottomBackBtn.x = GameUtil.instance.myRelativeChairId === LEFT_SEAT ? FOLD_BUTTON_X : -FOLD_BUTTON_X;
    this.btnArr = [this.autoFireNode, ...Object.values(this.skills), this.freeBottomNode];
    this.layOut();
    this.regEvent(RESIZE, this.layOut);
    const { skillData } = room;
    if (skillData) this.recvSkillList(skillData);
    else this.regCmd(ClientCmd.SKILL_STATUS_LIST, this.recvSkillList);
    for (const begins of [ConstantVals.HIDE_BATTERY_PANEL, ConstantVals.AUTO_FIRE])
      this.regEvent(begins, this.foldItself);
    this.scheduleOnce(() => turns.isTeaching() || this.foldItself(), SHOWN);
  }

  /** A boss is named where the upper row would be. */
  override update() {
    if (turns.isStaged() && !turns.isTeaching()) this.foldItself();
  }

  /** The upper row shows itself until the player shoots, and does not stay in the way of the fish if he only watches. */
  private foldItself() {
    if (this.untouched && !this.folded && !this.opensFor) this.bottomBackBtnListener();
  }

  private recvSkillList({ items }: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    this.warhead = items.find(({ skillGroup }) => skillGroup === WARHEADS);
    this.warheadMask.active = !!this.warhead && !isAllowedHere(this.warhead);
    for (const node of this.btnArr.slice(IN_A_ROW)) node.active = true;
    const skills = skillOrder(items, room.gameTypeId).map((id) => this.skills[id]);
    this.btnArr = [this.autoFireNode, ...skills, this.freeBottomNode];
    this.layOut();
    const usable = items.filter(isAllowedHere).length + 1; // and automatic fire
    if (usable <= IN_A_ROW) this.foldItself(); // the upper row has only what this room forbids
  }

  private layOut() {
    const { btnArr, bottomNode, bottomBackBtn } = this;
    const isOneRow = isConsole();
    const inRow = isOneRow ? btnArr.length : IN_A_ROW;
    const isLow = isOneRow || this.folded;
    btnArr.forEach((node, slot) => {
      const { x, y } = slotPlace(slot, GameUtil.instance.myRelativeChairId, inRow);
      // names are above their tiles, so those of the lower row have to be drawn over the upper row
      node.at(x, y, { z: slot < inRow ? 1 : 0 });
      if (slot >= IN_A_ROW) node.active = isOneRow || !this.folded;
    });
    const { height, foldButtonY } = isLow ? FOLDED : UNFOLDED;
    bottomNode.setSize(inRow * APART, height);
    bottomBackBtn.place({ active: !isOneRow }).y = foldButtonY;
    bottomBackBtn.picture = this.bottomBackList[isLow ? 1 : 0];
    bus.emit(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, !isLow);
  }

  /** Whether this room has no warheads; then the player reads where they can be used. */
  refusesWarheads() {
    if (!this.warheadMask.active) return false;
    void tellRooms(this.warhead!);
    return true;
  }

  /** So many warheads are on their way to the player, who owns them already: their button shows itself. Where it is, if he can see it. */
  awaitWarheads(coming: number) {
    if (this.folded) {
      this.folded = false;
      this.opensFor = true;
      this.layOut();
    }
    this.warheads = this.ownWarheads() - coming;
    this.warheadCount.text = this.warheads;
    this.warheadPlate.active = true;
    return this.freeBottomNode.live ? this.freeBottomNode.toWorld(0, 0) : undefined;
  }

  /** So many of them have landed. */
  takeWarheads({ id, count }: { readonly id: number; readonly count: number }) {
    this.warheadIcon.picture = PackManager.loadPropSpriteFrame(id);
    this.warheads += count;
    this.warheadCount.run(countUp(this.warheads, WON.counts));
    this.freeBottomNode.run(swell(1.2));
    this.unschedule(this.endWarheads);
    this.scheduleOnce(this.endWarheads, WON.stays);
  }

  private readonly endWarheads = () => {
    this.warheadPlate.active = false;
    if (!this.opensFor) return;
    this.opensFor = false;
    this.folded = true;
    this.layOut();
  };

  /** Whether such an item is fired from here. */
  isWarhead(item: number) {
    return this.warheadItems().includes(item);
  }

  private ownWarheads() {
    return this.warheadItems().reduce((sum, item) => sum + PlayerData.getItemByKey(item), 0);
  }

  private warheadItems() {
    const items = room.skillData?.items.filter(({ skillGroup }) => skillGroup === WARHEADS) ?? [];
    return items.map(({ itemCosts }) => priceIn(itemCosts)?.item ?? 0);
  }

  /** Folds or unfolds the upper row. */
  bottomBackBtnListener() {
    this.untouched = this.opensFor = false;
    this.folded = !this.folded;
    this.layOut();
  }

  /** For the tour; the player's next shot folds it again. */
  unfold() {
    if (this.folded) this.bottomBackBtnListener();
    this.untouched = true;
  }
}
