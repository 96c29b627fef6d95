// One row of a ranking: medal or rank, name, score and prize.

import { getWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ListItem } from '#ui/lists/ListView';
import { maskName } from '../account/maskName';

type Row = Answer<ClientCmd.GAME_ARENA_DAY_MATCH_RANK>['dayRank'][number]['dayRankInfo'][number];
/**
 * Drops the keys that begin with "$", so that a plain object literal, such as the made-up row for
 * an unranked player, fits the type.
 */
export type RankRow = Omit<Row, `$${string}`>;

export class ArenaAllPeopleDailyRankItem extends Component implements ListItem<readonly RankRow[]> {
  readonly ground!: Sprite;
  /** The grounds of a row: for other players, and for the player himself. */
  readonly grounds!: readonly [Picture, Picture];
  readonly medal!: Sprite;
  readonly medals!: readonly Picture[];
  readonly rank!: Label;
  readonly nickName!: Label;
  readonly vip!: Label;
  readonly score!: Label;
  readonly prizeIcon!: Sprite;
  readonly prizeCount!: Label;
  itemID = 0;

  /**
   * Looks the entry up by its index in the data; the slot does not matter. An index without data
   * hides the row.
   */
  updateItem(_slot: number, index: number, rows: readonly RankRow[]) {
    const row = rows[index];
    this.node.active = !!row;
    if (row) this.refresh(row);
  }

  /**
   * Also called directly, without updateItem, for the player's own row above the list. It can run
   * again on the same row with other data, so medal and prize icon are switched both on and off.
   * Only the first award is shown.
   */
  refresh({ uid, name, integral, rank, vip, award: [award] }: RankRow) {
    const isOwn = uid === PlayerData.userId;
    // Rank 1 takes medals[0]. Rank 0 asks for medals[-1], which is undefined, so an unranked
    // player gets no medal.
    const medal = this.medals[rank - 1];
    this.ground.picture = this.grounds[isOwn ? 1 : 0];
    this.medal.active = !!medal;
    if (medal) this.medal.picture = medal;
    // With three medals, rank 2 shows no text, rank 12 shows 12, and rank 0 shows "--".
    this.rank.text = medal ? '' : rank || '--';
    this.nickName.text = isOwn ? name : maskName(name);
    this.vip.text = `VIP ${vip}`;
    this.score.text = integral;
    this.prizeIcon.active = !!award;
    this.prizeCount.text = award ? getWan(award.count) : '--';
    if (award) this.prizeIcon.picture = PackManager.loadPropSpriteFrame(award.id);
  }
}
