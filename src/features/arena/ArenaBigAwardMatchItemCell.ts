// The card for a band of ranks, such as "4 to 10": who holds it or which score it takes, and the prize.
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { prizeCount } from './prizeCount';

export type RankBand = NonNullable<Answer<ClientCmd.QUERY_MATCH_INFO>['matchRank']>['userRankItems'][number];

const MEDALS = 3;

export class ArenaBigAwardMatchItemCell extends Component {
  readonly ground!: Sprite;
  readonly medal!: Sprite;
  /** The grounds of the cards: one for each of the first ranks, and the last one for all that follow. */
  readonly grounds!: readonly Picture[];
  readonly medals!: readonly Picture[];
  readonly nickName!: Label;
  readonly score!: Label;
  readonly rank!: Label;
  readonly prizeIcon!: Sprite;
  readonly prizeCount!: Label;

  refresh(index: number, { name, integral, rankItem }: RankBand) {
    const { minRank = 0, maxRank = 0, award } = rankItem ?? {};
    this.ground.picture = this.grounds[index] ?? this.grounds.at(-1)!;
    this.medal.picture = this.medals[index] ?? this.medals.at(-1)!;
    this.nickName.text = name || Language.lang('arrnaBigAwardMatchItemCell_des', '', [maxRank]);
    this.score.text = integral || '';
    this.medal.active = index < MEDALS;
    this.rank.active = index >= MEDALS;
    this.rank.text = `${minRank}-${maxRank}`;
    this.prizeIcon.active = !!award;
    this.prizeCount.text = award ? prizeCount(award.count) : '';
    if (!award) return;
    this.prizeIcon.picture = PackManager.loadPropSpriteFrame(award.id);
    addTips(this.prizeIcon, award.id);
  }
}
