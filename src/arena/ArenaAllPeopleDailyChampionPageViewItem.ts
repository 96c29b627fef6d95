// Three former champions, with their scores and days.
import { maskName } from '../account/maskName';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import type { PageItem } from '../ui/lists/PageView';
import { monthAndDay } from './prizeCount';

/**
 * The parts of one champion's place on the page; `node` holds the place as a whole, so that it can
 * be hidden.
 */
export interface ChampionSlot {
  readonly node: Node;
  readonly championName: Label;
  readonly score: Label;
  readonly date: Label;
}

const DAY = 86400_000;
/**
 * Six days and not seven, since it is added to the first day and both ends are shown: a week from
 * the 1st ends on the 7th.
 */
const WEEK = 6 * DAY;

/**
 * Fills its slots from the full list by page number, and hides those for which there is no
 * champion.
 */
export class ArenaAllPeopleDailyChampionPageViewItem
  extends Component
  implements PageItem<Answer<ClientCmd.GAME_ARENA_CHAMPION_RANK>>
{
  readonly slots!: readonly ChampionSlot[];

  refreshItem(page: number, { dayKemp }: Answer<ClientCmd.GAME_ARENA_CHAMPION_RANK>) {
    // The data does not say which contest it is from. An open big-award page means weekly
    // champions, so this depends on that page staying open underneath.
    const isWeekly = !!PopLayerManager.getPopView(views.ArenaBigAwardMatchLayer);
    this.slots.forEach(({ node, championName, score, date }, slot) => {
      // Pages count from 0: with three slots, slot 2 of page 1 shows entry 5, the sixth champion.
      // Past the end this is undefined.
      const champion = dayKemp[page * this.slots.length + slot];
      // Set in both directions, so a slot hidden for one page comes back when the item is filled
      // for another.
      node.active = !!champion;
      if (!champion) return;
      score.text = champion.integral;
      // Dates are in milliseconds, like `DAY`. A weekly champion gets the first and last day, a
      // daily one a single date without a dash.
      const days = isWeekly ? [champion.date, champion.date + WEEK] : [champion.date];
      date.text = days.map((time) => monthAndDay(time).join('.')).join(' - ');
      championName.text = maskName(champion.name);
    });
  }
}
