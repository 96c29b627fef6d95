// The bar between the lower seats: automatic fire, the skills and the warheads, in two rows. The upper one folds away.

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

/** Height of the bar, and from where its fold button hangs down beside the upper row. */
const UNFOLDED = [153, 148] as const;
const FOLDED = [82, 77] as const;
/** It stands away from the own cannon. */
const ASIDE = 172;

export class SkillBar extends MyComponent {
  readonly autoFireNode!: Node;
  /** Their buttons. */
  readonly skills!: Readonly<Record<BarSkill, Node>>;
  /** Always stands last. */
  readonly freeBottomNode!: Node;
  /** Keeps touches from the sea. */
  readonly bottomNode!: Node;
  readonly bottomBackBtn!: Sprite;
  /** Its looks, while the bar is unfolded and while it is folded. */
  readonly bottomBackList!: readonly [Picture, Picture];
  private btnArr: readonly Node[] = [];
  private folded = false;
  /** The player has not used it yet. */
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
      // names stand above their tiles: those of the lower row over the upper one
      node.at(x, y, { z: slot < IN_A_ROW ? 1 : 0 });
    });
    this.showUpperRow(!this.folded);
  }

  private showUpperRow(shown: boolean) {
    for (const node of this.btnArr.slice(IN_A_ROW)) node.active = shown;
  }

  /** Folds it, or unfolds it again. */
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

  unfold() {
    if (this.folded) this.bottomBackBtnListener();
  }
}
