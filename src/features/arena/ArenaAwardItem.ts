// A contest's prize that the player has not claimed yet: for which day and rank it is, and the button that claims it.
import { dayName } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { tell } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { contestOf, RANKING } from './contestKinds';
import { prizeWords } from './prizeCount';

type Won = Answer<ClientCmd.GAME_ARENA_SELF_RANK_REWARD>['matchRewardRankInfos'][number];

/**
 * Both sets have the same keys, so the code picks a set once and then reads from it without asking
 * for the kind of contest again.
 */
const WORDS = {
  allPeople: {
    title: 'ArenaAwardItem_title',
    caption: 'ArenaAwardItem_get',
    rank: 'ArenaAwardItem_rank',
    claimed: 'ArenaAwardItem_sueecee',
  },
  bigAward: {
    title: 'ArenaAwardItem_bigAwardTitle',
    caption: 'ArenaAwardItem_bigAwardGet',
    rank: 'ArenaAwardItem_bigAwardRank',
    claimed: 'ArenaAwardItem_bigAwardSueecee',
  },
} as const;
const wordsFor = ({ type }: Won) => WORDS[contestOf(type).costsGold ? 'bigAward' : 'allPeople'];

export class ArenaAwardItem extends MyComponent implements ListItem<readonly Won[]> {
  readonly title!: Label;
  readonly caption!: Label;
  readonly rank!: Label;
  readonly count!: Label;
  readonly icon!: Sprite;
  itemID = 0;
  /**
   * The prize this row shows now, kept for the claim button. It is undefined while the row is
   * empty, and a click then does nothing.
   */
  private won?: Won;

  updateItem(_slot: number, row: number, prizes: readonly Won[]) {
    const won = prizes[row];
    // Stored before the early return, so that a row that becomes empty also forgets its former
    // prize.
    this.won = won;
    this.node.active = !!won;
    if (!won) return;
    const { title, caption, rank } = wordsFor(won);
    const date = dayName(won.rankTime);
    // A weekly ranking has one title for both kinds of contest; only the other rankings take
    // theirs from the word set.
    this.title.text = `${Language.lang(won.rankType === RANKING.week ? 'ArenaAwardItem_award' : title)} ${date}`;
    setWords(this.caption, caption);
    this.rank.text = Language.lang(rank) + won.rank;
    const [award] = won.award;
    this.count.text = award?.count ?? '';
    if (award) this.icon.picture = PackManager.loadPropSpriteFrame(award.id);
  }

  getAwardBtnListener() {
    // Held in a local because the row may be given another prize before the answer comes; the
    // celebration then still names the prize that was claimed.
    const { won } = this;
    if (won) void this.ask(ClientCmd.GAME_ARENA_TAKE_RANK_REWARD, { id: won.id }, { done: () => celebrate(won) });
  }
}

/**
 * The popup has no close button, so the way on is its confirm button, which leads to askAgain and
 * a fresh list. Only the first award is named.
 */
function celebrate(won: Won) {
  const [award] = won.award;
  if (!award) return;
  const source = prizeWords(wordsFor(won).claimed, PackManager.getItemName(award.id), award.count);
  PopLayerManager.popView(views.levelUpSource, { source, sureCallBack: () => askAgain(won.type), hideCloseBtn: true });
}

/** Asks the server for the list of prizes again; the contest's page opens it with what is left. */
function askAgain(type: number) {
  // Both windows are closed before the request goes out, so the new list does not open on top of
  // the old one.
  PopLayerManager.closeView(views.levelUpSource);
  PopLayerManager.closeView(views.ArenaGetAwardLayer, null, true);
  tell(ClientCmd.GAME_ARENA_SELF_RANK_REWARD, { type });
}
