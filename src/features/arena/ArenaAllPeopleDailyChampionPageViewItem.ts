// Three former champions, with their scores and days.

import { dayName } from '#core/base/amounts';
import { DAY } from '#core/base/days';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { PageItem } from '#ui/lists/PageView';
import { maskName } from '../account/maskName';
import type { Champions } from './ArenaAllPeopleDailyChampion';
import { contestOf } from './contestKinds';

export interface ChampionSlot {
  readonly node: Node;
  readonly championName: Label;
  readonly score: Label;
  readonly date: Label;
}

/** From the first day of a week to its last. */
const WEEK = 6 * DAY;

export class ArenaAllPeopleDailyChampionPageViewItem extends Component implements PageItem<Champions> {
  readonly slots!: readonly ChampionSlot[];

  refreshItem(page: number, { data: { dayKemp }, type }: Champions) {
    const isWeekly = contestOf(type).costsGold;
    this.slots.forEach(({ node, championName, score, date }, slot) => {
      // With three slots, page 2 and slot 1 give champion 2 * 3 + 1 = 7. Past the end of the list
      // this is undefined, and the slot is hidden.
      const champion = dayKemp[page * this.slots.length + slot];
      node.active = !!champion;
      if (!champion) return;
      score.text = champion.integral;
      // Contests that cost gold are shown by the week: the date counts as the first day and a
      // second one six days later is added, so the 3rd becomes "3rd - 9th". The others show a
      // single day.
      const days = isWeekly ? [champion.date, champion.date + WEEK] : [champion.date];
      date.text = days.map((time) => dayName(time)).join(' - ');
      // The name is masked for every champion, even when it is the player's own.
      championName.text = maskName(champion.name);
    });
  }
}
