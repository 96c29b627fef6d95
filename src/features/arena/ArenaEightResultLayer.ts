// The result of a match of eight: points and prizes of all players. The first three take their prizes along to the hall.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { loginOut } from '#core/session/changeScene';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import { STEP, stepsIn } from './countingSteps';
import { eightPrize } from './eightPrizes';

declare module '#engine/events' {
  interface Payloads {
    END_EIGHT_MATCH: [];
  }
}

/**
 * The places are used in the order in which they arrive: the first goes to the first row, and so
 * on.
 */
type Result = Answer<ClientCmd.GAME_MATCH_RESULT>;
type Place = Result['pKMatchIntegralRankItems'][number];

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaEightResultLayer: Result;
  }
}

export interface ResultRow {
  readonly node: Node;
  /** The ground that marks the player's own row. */
  readonly ownGround: Node;
  readonly name: Label;
  readonly score: Label;
  readonly prizeIcon: Sprite;
  readonly prizeLabel: Label;
}

/**
 * The last rank that counts as a win. It decides the title, the confetti, the button and whether
 * leaving first claims a prize.
 */
const WINNERS = 3;
const CHEERS_AFTER = 2;
/** The points of each row begin to count up half a second after those of the row before, in 60 steps. */
const [ROW_AFTER, STEPS] = [0.5, 60];

export class ArenaEightResultLayer extends MyComponent {
  readonly title!: Label;
  readonly rankLabel!: Label;
  readonly rows!: readonly ResultRow[];
  readonly quitBtn!: WordButton;
  /** The confetti, if the player is among the winners. */
  readonly cheers!: Node;
  /**
   * Stays undefined when the player is not in the result; he then counts as not having won, and
   * his rank reads "--".
   */
  private myData?: Place;

  override start() {
    AudioManager.instance.playBg(AudioManager.ARENA_RESULT);
    AudioManager.instance.playEffect(AudioManager.ARENA_SCROLL);
    this.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.ARENA_CHEER), CHEERS_AFTER);
    bus.emit(ConstantVals.END_EIGHT_MATCH);
    const places = dataOf<Result | undefined>(this)?.pKMatchIntegralRankItems ?? [];
    // Has to come before the rows are filled: showRow recognises the player's row by comparing
    // with this very object.
    this.myData = places.find(({ uid }) => uid === PlayerData.userId);
    this.rows.forEach((row, i) => {
      row.node.active = !!places[i];
      if (places[i]) this.showRow(row, places[i], i);
    });
    this.rankLabel.text = this.myData?.rank ?? '--';
    setWords(this.title, this.hasWon ? 'arenaEight_won' : 'arena_resultTitle');
    setWords(this.quitBtn.label, this.hasWon ? 'common_claim' : 'arena_backHall');
    this.cheers.active = this.hasWon;
    this.quitBtn.color = this.hasWon ? 'green' : 'blue';
  }

  private get hasWon() {
    return !!this.myData && this.myData.rank <= WINNERS;
  }

  private showRow({ ownGround, name, score, prizeIcon, prizeLabel }: ResultRow, place: Place, index: number) {
    // The prize follows from the row's position, not from place.rank, so the list has to arrive in
    // order of rank. It is looked up in the stored match info, since the result itself is not
    // asked for prizes.
    const prize = eightPrize(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO), index + 1);
    ownGround.active = place === this.myData;
    name.text = place.nickName;
    prizeIcon.active = prizeLabel.active = !!prize;
    if (prize) {
      prizeLabel.text = `x${prize.count}`;
      prizeIcon.picture = PackManager.loadPropSpriteFrame(prize.id);
    }
    score.text = '0';
    // The score stays at 0 until the row's turn comes: the first row starts without delay, the
    // fourth after 1.5 seconds.
    this.scheduleOnce(() => this.countUp(score, place.integral), ROW_AFTER * index);
  }

  /**
   * Rounding up keeps the numbers whole and the count within 60 steps. For 1000 points a step adds
   * ceil(1000 / 60) = 17, and the 59th would reach 1003 but is cut to 1000. With 0 points the
   * first call already ends it.
   */
  private countUp(label: Label, points: number) {
    let shown = 0;
    // Kept in a constant because unschedule needs the same function that was scheduled.
    const step = (elapsed: number) => {
      shown = Math.min(points, shown + Math.ceil(points / STEPS) * stepsIn(elapsed));
      label.text = shown;
      if (shown >= points) this.unschedule(step);
    };
    this.schedule(step, STEP);
  }

  /** Leaves without claiming: the server then sends the prize by mail, as soon as the seat is empty. */
  async quitBtnListener() {
    // Prevents a second claim while the first is under way. It is not switched on again, since
    // every path from here leads to loginOut.
    this.quitBtn.interactable = false;
    if (!this.hasWon) {
      // Without a win there is nothing to claim, so the player leaves at once. The flag is true
      // here, while recvEnd sets it to false and hands over a prize instead.
      GameUtil.instance.jumpArena = true;
      return loginOut();
    }
    const matchId = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_ENTER_INFO)?.matchId ?? 0;
    const prize = eightPrize(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO), this.myData!.rank);
    // Shows the prize in a popup only when the callback is told that the answer is late. An answer
    // in time goes through recvEnd instead, so the prize is not shown twice.
    const done = (_: unknown, isLate: boolean) => isLate && prize && popCongratulationsLayer([prize]);
    // When the claim fails, the player first reads that the prize comes by mail, and loginOut is
    // passed along as the message's callback.
    if (await this.ask(ClientCmd.GAME_MATCH_TAKE_AWARD, { matchId }, { done })) this.recvEnd(prize);
    else tellPlayer(Language.lang('arenaEight_byMail'), loginOut);
  }

  private recvEnd(prize: ReturnType<typeof eightPrize>) {
    // Both fields are set before loginOut, so that they are in place when the scene changes.
    // Without a prize the data is null, which also clears what an earlier match left there.
    GameUtil.instance.jumpArenaData = prize ? { id: prize.id, count: prize.count } : null;
    GameUtil.instance.jumpArena = false;
    loginOut();
  }
}
