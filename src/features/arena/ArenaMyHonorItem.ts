// Three days on which the player has won a prize.

import { dayName } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { PageItem } from '#ui/lists/PageView';
import { prizeCount } from './prizeCount';

/**
 * Draws one page of honours. `refreshItem` gets the page's index and the full list of days, and
 * gives each slot the day at its position. Of a day it shows the first rank entry, and of that
 * entry the first award.
 */
export type RankDay = Answer<ClientCmd.GAME_ARENA_MY_HONOR>['dayRank'][number];

export interface HonourSlot {
  readonly node: Node;
  readonly date: Label;
  readonly score: Label;
  readonly icon: Sprite;
  readonly count: Label;
}

export class ArenaMyHonorItem extends Component implements PageItem<readonly RankDay[]> {
  readonly slots!: readonly HonourSlot[];

  refreshItem(page: number, days: readonly RankDay[]) {
    this.slots.forEach(({ node, date, score, icon, count }, slot) => {
      // Pages count from 0: with three slots, slot 1 of page 2 takes `days[7]`. Past the end of
      // the list this is undefined, and the slot is hidden.
      const day = days[page * this.slots.length + slot];
      node.active = !!day;
      if (!day) return;
      const [entry] = day.dayRankInfo;
      // Both the entry and its award may be missing; the score and the count are then blank and
      // the icon is hidden, while the date still shows.
      const [award] = entry?.award ?? [];
      date.text = dayName(day.date);
      score.text = entry?.integral ?? '';
      icon.active = !!award;
      count.text = award ? prizeCount(award.count) : '';
      if (award) icon.picture = PackManager.loadPropSpriteFrame(award.id);
    });
  }
}
