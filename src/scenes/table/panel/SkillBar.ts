// The bar between the lower seats: automatic fire, skills and warheads, in two rows. The upper row can be folded away.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { GameUtil } from '../../../core/player/GameUtil';
import { room } from '../../../core/player/room';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { bus } from '../../../engine/events';
import type { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/picture';
import type { Sprite } from '../../../engine/sprite';
import { type BarSkill, IN_A_ROW, LEFT_SEAT, skillOrder, slotPlace } from './skillOrder';

declare module '../../../engine/events' {
  interface Payloads {
    CHANGE_GATLING_SCORE_PANEL_Y: [isUnfolded: boolean];
  }
}

/** Height of the bar and y of its fold button, with two rows and with one. */
const UNFOLDED = [153, 148] as const;
const FOLDED = [82, 77] as const;
/** x of the fold button, on the side away from the player's cannon. */
const ASIDE = 172;

export class SkillBar extends MyComponent {
  readonly autoFireNode!: Node;
  /** Buttons of the skills. */
  readonly skills!: Readonly<Record<BarSkill, Node>>;
  /** The button of the warheads, always the last one. */
  readonly freeBottomNode!: Node;
  /** Keeps touches between the buttons from firing. */
  readonly bottomNode!: Node;
  readonly bottomBackBtn!: Sprite;
  /** Pictures of the fold button, with two rows and with one. */
  readonly bottomBackList!: readonly [Picture, Picture];
  private btnArr: readonly Node[] = [];
  private folded = false;
  /** The player has not used the fold button yet. */
  private untouched = true;

  override start() {
    this.bottomBackBtn.x = GameUtil.instance.myRelativeChairId === LEFT_SEAT ? ASIDE : -ASIDE;
    const { skillData } = room;
    if (skillData) this.recvSkillList(skillData);
    else this.regCmd(ClientCmd.SKILL_STATUS_LIST, this.recvSkillList);
    this.regEvent(ConstantVals.HIDE_BATTERY_PANEL, () => this.untouched && this.bottomBackBtnListener());
  }

  private recvSkillList({ items }: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    this.showUpperRow(true);
    const skills = skillOrder(items, room.gameTypeId).map((id) => this.skills[id]);
    this.btnArr = [this.autoFireNode, ...skills, this.freeBottomNode];
    const { myRelativeChairId: seat } = GameUtil.instance;
    this.btnArr.forEach((node, slot) => {
      const { x, y } = slotPlace(slot, seat);
      // names are above their tiles, so those of the lower row have to be drawn over the upper row
      node.at(x, y, { z: slot < IN_A_ROW ? 1 : 0 });
    });
    this.showUpperRow(!this.folded);
  }

  private showUpperRow(shown: boolean) {
    for (const node of this.btnArr.slice(IN_A_ROW)) node.active = shown;
  }

  /** Folds or unfolds the upper row. */
  bottomBackBtnListener() {
    this.untouched = false;
    this.folded = !this.folded;
    const { folded, bottomBackBtn } = this;
    const [height, y] = folded ? FOLDED : UNFOLDED;
    this.showUpperRow(!folded);
    this.bottomNode.height = height;
    bottomBackBtn.y = y;
    bottomBackBtn.picture = this.bottomBackList[folded ? 1 : 0];
    bus.emit(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, !folded);
  }

  /** For the tour; the player's next shot folds it again. */
  unfold() {
    if (this.folded) this.bottomBackBtnListener();
    this.untouched = true;
  }
}
