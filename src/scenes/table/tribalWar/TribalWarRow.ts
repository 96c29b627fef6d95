// A row in the ranking of the tribal war: one of the first three players, or a group of ranks with the same prize.

import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { maskName } from '#features/account/maskName';
import type { ListItem } from '#ui/lists/ListView';

type Place = NonNullable<Answer<ClientCmd.GAME_TRIBAL_WAR_RANK>['matchRank']>['userRankItems'][number];

export class TribalWarRow extends Component implements ListItem<readonly Place[]> {
  readonly medal!: Sprite;
  readonly medals!: readonly Picture[];
  readonly rank!: Label;
  readonly nickName!: Label;
  readonly points!: Label;
  readonly prizes!: readonly { readonly node: Node; readonly icon: Sprite; readonly count: Label }[];
  itemID = 0;

  updateItem(_slot: number, index: number, places: readonly Place[]) {
    const place = places[index];
    this.node.active = !!place;
    if (place) this.setRankPrefabUI(place);
  }

  setRankPrefabUI({ name, integral, rankItem }: Place) {
    const { minRank = 0, maxRank = 0, ToolItem: won = [] } = rankItem ?? {};
    const medal = minRank === maxRank ? this.medals[maxRank - 1] : undefined;
    this.medal.active = this.nickName.active = !!medal;
    this.rank.text = medal ? '' : maxRank;
    if (medal) this.medal.picture = medal;
    this.nickName.text = name ? maskName(name) : Language.lang('arena_vacant');
    this.points.text = integral;
    this.prizes.forEach(({ node, icon, count }, i) => {
      const prize = won[i];
      node.active = !!prize;
      if (!prize) return;
      icon.picture = PackManager.loadPropSpriteFrame(prize.id);
      count.text = `x${getWan(prize.count)}`;
    });
  }
}
