// What only the player's own seat has: its menu, the tip that shows where he sits, the mark of skills that are used
// automatically, and the notice that he can't pay for a throw.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { toMall } from '#core/popups/ways';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { delay, fadeOut, hide, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { openFromTable } from '../panel/panelButtons';
import type { SeatCannon } from './SeatCannon';

declare module '#engine/events' {
  interface Payloads {
    [seat: `HIDE_MINE_FUNCTIONBTNS${number}`]: [];
  }
}

/** Places of the buttons, for one, two and three of them. */
const PLACES = [
  [[0, 175]],
  [
    [-80, 100],
    [80, 100],
  ],
  [
    [-80, 100],
    [0, 175],
    [80, 100],
  ],
] as const;
/** Seconds for which a tip is shown. */
const TIP = 3;
/** Seconds in which the buttons pop up. */
const OPENS = 0.15;

export class SeatMenu extends MyComponent {
  readonly functionBtns!: Node;
  /** Buttons that open the skins, the player's card and the chat. */
  readonly changeBtn!: Node;
  readonly personalNode!: Node;
  readonly chatNode!: Node;
  readonly positionTips!: Node;
  readonly noMoneyTipNode!: Node;
  readonly autoUseSkillNode!: Node;
  /** Ids of the skills that are used automatically. */
  private readonly _openUseMap = new Set<string>();
  private cannon!: SeatCannon;

  /** Called once, when the player's own cannon has been placed. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    this.changeBtn.active = !room.checkEnergyGame();
    this.chatNode.active = PlayerData.checkChatOpen();
    const buttons = [this.changeBtn, this.personalNode, this.chatNode].filter(({ active }) => active);
    buttons.forEach((button, i) => {
      const [x, y] = PLACES[buttons.length - 1]![i]!;
      button.setPosition(x, y);
    });
    this.regEvent(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${cannon.chairId}`, this.close);
    this.regEvent(ConstantVals.NO_MONEY_MAGIC, this.noMoneyTip);
    this.regEvent(ConstantVals.AUTO_USE_SKILL, this.autoUseSkill);
    this.showPosAct();
  }

  open() {
    this.functionBtns.active = true;
    for (const button of this.functionBtns.children) {
      button.stop();
      button.scale = 0.4;
      button.run(scaleTo(OPENS, 1, 1, backOut));
    }
  }

  private close() {
    this.functionBtns.active = false;
  }

  // ── buttons ──

  personalInfoClick() {
    this.close();
    this.cannon.card.showPlayerInfoNode();
  }

  chatBtnClick() {
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${this.cannon.chairId}`);
    openFromTable('chatBtnClick');
  }

  showSkins() {
    this.cannon.showSkins();
  }

  // ── tips and marks ──

  /** Shows the player where he sits, for a moment or until he touches the sea. */
  private showPosAct() {
    this.close();
    this.positionTips.active = true;
    this.scheduleOnce(this.hidePosTips, TIP);
    this.regEventOnce(ConstantVals.CLOSE_PLAYERINFO_NODE, this.hidePosTips);
  }

  private hidePosTips() {
    this.positionTips.active = false;
  }

  /** Says that a throw costs too much, and opens the shop. */
  private noMoneyTip() {
    const { noMoneyTipNode: tip } = this;
    tip.stop();
    tip.place({ active: true, opacity: 255 });
    tip.run(sequence(delay(TIP), fadeOut(1), hide()));
    toMall();
  }

  private autoUseSkill(skill: string, on: boolean) {
    if (on) this._openUseMap.add(skill);
    else this._openUseMap.delete(skill);
    this.autoUseSkillNode.active = this._openUseMap.size > 0;
  }
}
