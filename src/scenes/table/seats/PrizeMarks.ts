// What a seat shows about its player's prizes: his place in the bounty, whether he has won it, and what he draws from
// the prize pool.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AtPool } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { delay, fadeTo, hide, leave, moveTo, parallel, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { isOwn } from '../sea/caught';
import type { LotteryCard } from './LotteryCard';
import type { SeatCannon } from './SeatCannon';

/** Seconds for which the winner of a bounty is marked. */
const WINNER_STAYS = 3;

/** The mark of a player who draws a prize. */
const DRAW_MARK = 'game/table/LotteryOther';
/** What he has drawn. */
const CARD = 'game/table/LotteryCard';
/** Heights above the foot of the cannon. */
const HEIGHTS = { drawMark: 150, card: 300, cardGoesTo: 50 };
/** Seconds for which the card is shown. */
const CARD_STAYS = 1;
/** Seconds in which it flies to the seat. */
const CARD_FLIES = 0.5;

export class PrizeMarks extends MyComponent {
  /** The player's place in the bounty, with the pirate's flag. */
  readonly rankNode!: Node;
  readonly rankLabel!: Label;
  readonly goldOwnerNode!: Node;
  /** The latest places in the bounty. */
  rankData: Answer<ClientCmd.GAME_OFFER_TASK_RANK> | null = null;
  /** Mark above the seat while its player draws a prize. */
  private drawWaitNode?: Node;
  private isDrawing = false;
  private cannon!: SeatCannon;

  /** Called once, when the cannon has been placed at its seat. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    this.regCmd(ClientCmd.GAME_OFFER_TASK_RANK, (ranks) => this.recvRank(ranks));
    this.regCmd(ClientCmd.GAME_OFFER_TASK_RECEIVE, ({ chairId }) => this.recvTask(chairId));
    this.regEvent(ConstantVals.STOP_GOLD_TASK, this.stopRank);
    this.regCmd(ClientCmd.DRAWRAFFLE_ACTION, ({ chairId, action }) => {
      if (chairId === cannon.chairId && !isOwn(chairId)) void this.showDraw(action);
    });
    this.regCmd(ClientCmd.DRAW_RAFFLEING, (prize) => prize.chairId === cannon.chairId && this.refreshDraw(prize));
  }

  /** Scale at which a badge stands upright, although cannons of the upper seats are turned round. */
  private get upright() {
    return this.cannon.node.scale;
  }

  // ── the bounty ──

  private recvRank(ranks: Answer<ClientCmd.GAME_OFFER_TASK_RANK>) {
    this.rankData = ranks;
    const place = ranks.offerTaskRankItems.find(({ chairId }) => chairId === this.cannon.chairId);
    this.rankNode.stop();
    this.rankNode.place({ active: !!place, opacity: 255, scale: this.upright });
    if (place) this.rankLabel.text = Language.lang('goldTask_rank', '第{0}名', [place.rank]);
  }

  private stopRank() {
    this.rankNode.run(sequence(fadeTo(0.2, 0), hide()));
  }

  private recvTask(winner: number) {
    const { goldOwnerNode: badge } = this;
    badge.stop();
    badge.active = winner === this.cannon.chairId;
    if (!badge.active) return;
    badge.place({ opacity: 0, scale: this.upright });
    badge.run(sequence(fadeTo(0.05, 255), delay(WINNER_STAYS), hide()));
  }

  // ── the prize pool ──

  /** The player may have finished before the mark has loaded. */
  private async showDraw(action: number) {
    if (action === AtPool.isDone) {
      this.isDrawing = false;
      this.drawWaitNode?.destroy();
      this.drawWaitNode = undefined;
    }
    if (action !== AtPool.draws || this.isDrawing) return;
    this.isDrawing = true;
    const isWanted = () => this.isDrawing && !this.drawWaitNode;
    const prepare = ({ node }: Component) => void (this.drawWaitNode = node);
    await bring(DRAW_MARK, this.node, { at: { x: 0, y: HEIGHTS.drawMark }, scale: this.upright, isWanted, prepare });
  }

  private refreshDraw({ chairId, winId, winNum, tr }: Answer<ClientCmd.DRAW_RAFFLEING>) {
    void this.showAward(winId, winNum);
    if (tr) bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { gold: tr.score });
  }

  private async showAward(item: number, count: number) {
    const { upright } = this;
    const card = await bring<LotteryCard>(CARD, this.node, { at: { x: 0, y: HEIGHTS.card }, scale: upright });
    if (!card) return;
    card.icon.picture = PackManager.loadPropSpriteFrame(item);
    card.num.text = count;
    card.itemName.text = PackManager.getItemName(item);
    const home = parallel(
      moveTo(CARD_FLIES, 0, HEIGHTS.cardGoesTo),
      rotateTo(CARD_FLIES, 90),
      scaleTo(CARD_FLIES, upright / 2, upright / 2),
    );
    card.node.run(sequence(delay(CARD_STAYS), home, leave()));
  }
}
