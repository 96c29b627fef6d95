// The bar between the lower seats: automatic fire, skills and warheads, in two rows. The upper row can be folded away.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { SkillInfo } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { isAllowedHere, tellRooms } from '../skills/where';
import { WARHEADS } from './BulletItem';
import { APART, type BarSkill, IN_A_ROW, LEFT_SEAT, skillOrder, slotPlace } from './skillOrder';

declare module '#engine/events' {
  interface Payloads {
    CHANGE_GATLING_SCORE_PANEL_Y: [isUnfolded: boolean];
  }
}

/** The bar with two rows. */
const UNFOLDED = { height: 153, foldButtonY: 148 };
/** The bar with one row. */
const FOLDED = { height: 82, foldButtonY: 77 };
/** x of the fold button, on the side away from the player's cannon. */
const FOLD_BUTTON_X = 172;

export class SkillBar extends MyComponent {
  readonly autoFireNode!: Node;
  /** Buttons of the skills. */
  readonly skills!: Readonly<Record<BarSkill, Node>>;
  /** The button of the warheads, always the last one. */
  readonly freeBottomNode!: Node;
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

  override start() {
    this.bottomBackBtn.x = GameUtil.instance.myRelativeChairId === LEFT_SEAT ? FOLD_BUTTON_X : -FOLD_BUTTON_X;
    this.btnArr = [this.autoFireNode, ...Object.values(this.skills), this.freeBottomNode];
    this.layOut();
    const { skillData } = room;
    if (skillData) this.recvSkillList(skillData);
    else this.regCmd(ClientCmd.SKILL_STATUS_LIST, this.recvSkillList);
    this.regEvent(ConstantVals.HIDE_BATTERY_PANEL, () => this.untouched && this.bottomBackBtnListener());
  }

  private recvSkillList({ items }: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    this.warhead = items.find(({ skillGroup }) => skillGroup === WARHEADS);
    this.warheadMask.active = !!this.warhead && !isAllowedHere(this.warhead);
    for (const node of this.btnArr.slice(IN_A_ROW)) node.active = true;
    const skills = skillOrder(items, room.gameTypeId).map((id) => this.skills[id]);
    this.btnArr = [this.autoFireNode, ...skills, this.freeBottomNode];
    this.layOut();
  }

  private layOut() {
    const { btnArr, bottomNode, bottomBackBtn, folded } = this;
    btnArr.forEach((node, slot) => {
      const { x, y } = slotPlace(slot, GameUtil.instance.myRelativeChairId);
      // names are above their tiles, so those of the lower row have to be drawn over the upper row
      node.at(x, y, { z: slot < IN_A_ROW ? 1 : 0 });
      if (slot >= IN_A_ROW) node.active = !folded;
    });
    const { height, foldButtonY } = folded ? FOLDED : UNFOLDED;
    bottomNode.setSize(IN_A_ROW * APART, height);
    bottomBackBtn.y = foldButtonY;
    bottomBackBtn.picture = this.bottomBackList[folded ? 1 : 0];
    bus.emit(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, !folded);
  }

  /** Whether this room has no warheads; then the player reads where they can be used. */
  refusesWarheads() {
    if (!this.warheadMask.active) return false;
    void tellRooms(this.warhead!);
    return true;
  }

  /** Folds or unfolds the upper row. */
  bottomBackBtnListener() {
    this.untouched = false;
    this.folded = !this.folded;
    this.layOut();
  }

  /** For the tour. */
  unfold() {
    if (this.folded) this.bottomBackBtnListener();
  }
}
