// The ranking of the tribal war: today's leaders and prizes, the player's own rank, and his best hand of cards.

import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { BulletPause } from '#core/popups/BulletPause';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { call, delay, fadeOut, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import { bestHand, recordCardColorAndType } from '../hands/bestHand';
import type { CardNode } from '../hands/card';
import { type Card, dealCards, handOf } from '../hands/hand';
import type { TribalWarRow } from './TribalWarRow';

type Ranking = Answer<ClientCmd.GAME_TRIBAL_WAR_RANK>;

/** Seconds for which a hint can be read. */
const READ = 3;
/** Seconds in which it then fades. */
const FADES = 1;

export class PlayRulesIntroduce extends BulletPause {
  readonly todayLabel!: Label;
  readonly ownRank!: Label;
  readonly ownName!: Label;
  readonly ownPoints!: Label;
  readonly rows!: ListViewCtrl<TribalWarRow>;
  readonly handNode!: Node;
  readonly noHandNode!: Node;
  readonly cards!: readonly CardNode[];
  readonly handPoints!: Label;
  /** Texts that the two small buttons show. */
  readonly hints!: readonly Node[];
  /** Covers the window while a hint is shown, so that a tap closes the hint. */
  readonly maskLayer!: Node;
  private shown?: Ranking;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TRIBAL_WAR_RANK, (ranking) => this.refresh(ranking));
  }

  override start() {
    tell(ClientCmd.GAME_TRIBAL_WAR_RANK);
  }

  private refresh(ranking: Ranking) {
    this.shown = ranking;
    const { integral, isNameList, rank, cardType, matchRank } = ranking;
    for (const label of [this.todayLabel, this.ownPoints, this.handPoints]) label.text = integral;
    if (isNameList) this.ownRank.text = rank;
    else setWords(this.ownRank, 'PlayRulesIntroduce_not_in_rank');
    this.ownName.text = GameUtil.instance.mUserInfo.nickName;
    const places = matchRank?.userRankItems ?? [];
    this.rows.reloadData({ totalCount: places.length, refreshData: places });
    this.handNode.active = !!cardType;
    this.noHandNode.active = !cardType;
    if (cardType) void this.showHand(ranking);
  }

  /**
   * Shows the best hand as it was when it was caught, if this device has stored it. Otherwise its suits are made up,
   * but the same each time.
   */
  private async showHand(ranking: Ranking) {
    const typeID = Number(ranking.cardType);
    const best = bestHand();
    if (best?.typeID === typeID) return this.show(best.Colors);
    const hand = await this.alive(handOf(typeID));
    if (!hand || this.shown !== ranking) return;
    const cards = dealCards(hand, typeID);
    this.show(cards);
    const { integral: Integral } = ranking;
    if (!best || best.Integral < Integral) recordCardColorAndType({ typeID, Integral, Colors: cards });
  }

  private show(cards: readonly Card[]) {
    for (const card of cards) this.cards[card.site]?.show(card);
  }

  // ── hints ──

  questionBtnClick() {
    this.explain(0);
  }

  exclamationBtnClick() {
    this.explain(1);
  }

  private explain(index: number) {
    this.maskLayerClick();
    this.maskLayer.active = true;
    const away = call(() => (this.maskLayer.active = false));
    this.hints[index]!.place({ opacity: 255 }).run(sequence(delay(READ), fadeOut(FADES), away));
  }

  maskLayerClick() {
    this.maskLayer.active = false;
    for (const hint of this.hints) {
      hint.stop();
      hint.opacity = 0;
    }
  }
}
