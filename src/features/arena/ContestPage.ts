// The page of a contest: the player's rank and score, the prizes, and the button that begins a match. Others lead to goals,
// rules and champions.

import { hoursOf, opensAt } from '#core/base/hours';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { addTips } from '#core/popups/hints';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ContestEntry } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import type { PageView } from '#ui/lists/PageView';
import { maskName } from '../account/maskName';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';
import type { ArenaBigAwardMatchItem } from './ArenaBigAwardMatchItem';
import type { ContestKind } from './contestKinds';
import { askToJoin, enterContestRoom } from './enterContestRoom';
import { nextMatch } from './nextMatch';
import { openContests } from './openContests';
import { contestHere, noteSignUp } from './playedContest';

/**
 * Shows where the player stands in one contest and signs him up for it. `onLoad` registers
 * handlers for the side lists and gives a copy of the popup data to `refresh`, which fills the
 * page, keeps the copy in `info` and starts a tick that redraws the challenge button every second.
 * `info.type` is the state behind that button: `refresh` and a successful sign-up change it,
 * `showChallenge` reads it. Opened without data, the page stays unfilled and no tick runs.
 */
export type ContestInfo = Answer<ClientCmd.QUERY_MATCH_INFO>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaBigAwardMatchLayer: ContestInfo;
    ArenaAllPeopleMatchLayer: ContestInfo;
  }
}

/** The words on the challenge button. */
const CHALLENGES: Readonly<Record<number, string>> = {
  [ContestEntry.free]: 'arena_challengeFree',
  [ContestEntry.goesOn]: 'arena_continue',
  [ContestEntry.forFee]: 'arena_challengeAgain',
  [ContestEntry.plays]: 'arena_giveUp',
};
/** A player with more bullets than this is told to go on, when he wants to end his match. */
const TOO_MANY = 1000;
/** How many prizes each page of their list shows. */
const BANDS = 4;
/** The guide's step that explains contests. */
const LESSON = 10_007;

export class ContestPage extends MyComponent {
  /**
   * Signing up sends its `type`, while the requests for prizes, tasks and champions send its
   * `listType`; the two are not interchangeable.
   */
  readonly contest!: ContestKind;
  readonly rankLabel!: Label;
  readonly scoreLabel!: Label;
  readonly timeLabel!: Label;
  readonly headline!: Label;
  readonly championName!: Label;
  readonly championScore!: Label;
  readonly championPrize!: Label;
  readonly championIcon!: Sprite;
  readonly pageView!: PageView<ArenaBigAwardMatchItem>;
  readonly challengeBtn!: WordButton;
  readonly priceLabel!: Label;
  readonly priceIcon!: Sprite;

  /**
   * Unset until `refresh` has run, which is why the tick and the sign-up check it first.
   */
  private info?: ContestInfo;
  /** False while the server has not answered yet. */
  private _bSend = true;

  /** Whether the player sits at a table of this contest. */
  private isPlaying() {
    // Compares the objects themselves, so `contest` has to be the very one that `contestHere`
    // returns, not a copy of it.
    return contestHere() === this.contest;
  }

  /**
   * Taps are counted only for the contest that costs gold; for others the call does nothing.
   */
  private count(event: string, label: string) {
    if (this.contest.costsGold) umCounter(event, label);
  }

  override onLoad() {
    super.onLoad();
    const { listType: type } = this.contest;
    // This and the two handlers below open the popups for the requests further down, which ignore
    // what `ask` returns. The contest's `listType` is added to each answer so that the popup knows
    // which contest it shows.
    this.regCmd(ClientCmd.GAME_ARENA_SELF_RANK_REWARD, (resp) =>
      PopLayerManager.popView(views.ArenaGetAwardLayer, { resp, type }),
    );
    this.regCmd(ClientCmd.GAME_ARENA_TASK, (data) =>
      PopLayerManager.popView(views.ArenaAllPeopleDailyTask, { data, type }),
    );
    this.regCmd(ClientCmd.GAME_ARENA_CHAMPION_RANK, (data) =>
      PopLayerManager.popView(views.ArenaAllPeopleDailyChampion, { data, type }),
    );
    const info = dataOf<ContestInfo | undefined>(this);
    // A copy, since `type` is overwritten later and the popup's own data should keep what the
    // server sent.
    if (info) this.refresh({ ...info });
  }

  private refresh(info: ContestInfo) {
    PlayerData.setMatchData(info);
    const { rank, integral, tip, matchRank } = info;
    // A rank of -1 means that there is none.
    this.rankLabel.text = rank === -1 ? '--' : rank;
    this.scoreLabel.text = integral;
    const now = PlayerData.getServerTime();
    this.timeLabel.text = hoursOf(info, now);
    const today = new Date(now);
    // Months count from 0 in a `Date`, hence the 1: on 3 May the words get 5 and 3. Month and day
    // follow the device's time zone, although the moment is the server's.
    this.headline.text = Language.lang('AllPeopleMatch_des', '', [today.getMonth() + 1, today.getDate()]) + tip;
    this.showChampion(info);
    const bands = matchRank?.userRankItems ?? [];
    // The view gets all bands and the number of pages: 10 bands with 4 to a page make 3.
    this.pageView.refreshPage({ count: Math.ceil(bands.length / BANDS), data: bands });
    // Has to come before the button is drawn: at a table of this contest the player's own state
    // outweighs the one in the answer, and the button offers to give up.
    if (this.isPlaying()) info.type = ContestEntry.plays;
    this.info = info;
    this.showChallenge(info);
    // Keeps a single tick if `refresh` runs again. This works because `keepTime` is a field and
    // thus the same function each time.
    this.unschedule(this.keepTime);
    this.schedule(this.keepTime, 1);
    if (PlayerData.checkModuleGuideById(LESSON)) {
      moduleEventTrigger({ id: LESSON, goFunc: () => moduleEventClose(LESSON) });
    }
  }

  /** Draws the challenge button again: while the page is shown, the contest may open or close, and the player sign up. */
  private readonly keepTime = () => this.info && this.showChallenge(this.info);

  private showChallenge(info: ContestInfo) {
    // The `award` list counts as a fee only in the state `forFee`; in others an empty list is
    // passed.
    const next = nextMatch(info, info.type === ContestEntry.forFee ? info.award : []);
    // Whoever is playing needs neither an opening hour nor a price. With both left undefined, the
    // code below reaches the red button even if the contest has closed meanwhile.
    const { opens, price } = info.type === ContestEntry.plays ? {} : next;
    this.priceLabel.text = price?.count ?? '';
    this.priceIcon.active = !!price;
    if (price) this.priceIcon.picture = PackManager.loadPropSpriteFrame(price.id);
    // Before the contest opens, the grey button shows the hour instead of an action, so the
    // colours and words below are skipped.
    if (opens) {
      this.challengeBtn.color = 'grey';
      this.challengeBtn.label.text = opensAt(opens);
      return;
    }
    const begin = price ? 'yellow' : 'green';
    // Red to give up, yellow if the match has a price, green otherwise.
    this.challengeBtn.color = info.type === ContestEntry.plays ? 'red' : begin;
    // A state without an entry in `CHALLENGES` gets the words for a free match.
    setWords(this.challengeBtn.label, CHALLENGES[info.type] ?? 'arena_challengeFree');
  }

  private showChampion({ weekRankItem: champion }: ContestInfo) {
    // The prize decides whether a champion is shown at all: without one, name, score and prize are
    // blank, even if a name came. With a prize but no name, the place is called vacant.
    const prize = champion?.rankItem?.award;
    const name = champion?.name ? maskName(champion.name) : Language.lang('arena_vacant');
    this.championName.text = prize ? name : '';
    // A score of 0 is left blank just like a missing one.
    this.championScore.text = (prize && champion?.integral) || '';
    this.championPrize.text = prize ? `x${prize.count}` : '';
    this.championIcon.active = !!prize;
    if (!prize) return;
    this.championIcon.picture = PackManager.loadPropSpriteFrame(prize.id);
    addTips(this.championIcon, prize.id, this.node);
  }

  // ── the way in ──

  sendJoinMatch() {
    // Counted before the cases part, so a tap that gives up the match is counted too.
    this.count('A_BigAwardStart', '新大奖赛点击免费挑战');
    // The order matters: a player at a table of this contest is also in a game, and would
    // otherwise be asked to join instead of giving up. In any other game he is asked first;
    // outside one, the sign-up starts at once.
    if (this.isPlaying()) this.giveUp();
    else if (room.checkInGame()) askToJoin(() => void this.sendServer());
    else void this.sendServer();
  }

  private giveUp() {
    // If the player's data is missing he counts as having no bullets, and giving up goes through.
    const { bulletCount = 0 } = PlayerData.getUserInfoByChairId(GameUtil.instance.myChairId) ?? {};
    // With exactly 1000 bullets he may still give up; with 1001 he gets the popup, and nothing is
    // sent.
    if (bulletCount > TOO_MANY) {
      PopLayerManager.popView(views.levelUpSource, { source: Language.lang('ArenaAllPeople_enoughBullet') });
    } else {
      tell(ClientCmd.GAME_ARENA_TAKE_GIVE_UP);
    }
  }

  /** Signs the player up, and ignores further taps until the server has answered: signing up may cost something. */
  private async sendServer() {
    if (!this._bSend) return;
    // Set before the first `await`, so a second tap finds it false and returns.
    this._bSend = false;
    // Once `type` is `goesOn`, the next tick draws the button with an empty list of fees and the
    // words for going on.
    const done = () => {
      noteSignUp(this.contest);
      if (this.info) this.info.type = ContestEntry.goesOn; // not sold again, even if he doesn't reach its table
    };
    const place = await this.ask(ClientCmd.GAME_SING_UP, { matchType: this.contest.type }, { done });
    const hasEntered = place && (await this.alive(enterContestRoom(place.serverId)));
    // Further taps count again only if the sign-up or the way to the table has failed. After
    // entering, the flag stays false for as long as this page exists.
    if (!hasEntered) this._bSend = true;
  }

  // ── where else the buttons lead ──

  showGetAwardListener() {
    this.count('A_BigAwardGetAward', '新大奖赛点击我要领奖');
    void this.ask(ClientCmd.GAME_ARENA_SELF_RANK_REWARD, { type: this.contest.listType });
  }

  showTask() {
    this.count('A_BigAwardTask', '新大奖赛点击竞技任务');
    void this.ask(ClientCmd.GAME_ARENA_TASK, { matchType: this.contest.listType });
  }

  everyDailyRank() {
    this.count('A_BigAwardRank', '新大奖赛点击名人堂');
    void this.ask(ClientCmd.GAME_ARENA_CHAMPION_RANK, { matchType: this.contest.listType });
  }

  showRule() {
    this.count('A_BigAwardRule', '新大奖赛点击竞技规则');
    // Needs no request: the rules view gets the contest itself.
    PopLayerManager.popView(views.ArenaAllPeopleDailyRule, this.contest);
  }

  showAll() {
    // Closes by `closeBtnClick`, not by `closeBtnListener`, whose override below counts a tap on
    // the close button.
    this.closeBtnClick();
    openContests();
  }

  override closeBtnListener() {
    this.count('A_BigAwardClose,', '新大奖赛关闭按钮');
    super.closeBtnListener();
  }
}
