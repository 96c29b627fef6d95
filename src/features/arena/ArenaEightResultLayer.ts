// The result of a match of eight: points and prizes of all players. The first three take their prizes along to the hall.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { gotoScene } from '#core/session/changeScene';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, styled, type WordButton } from '#ui';
import { STEP, stepsIn } from './countingSteps';
import { eightPrize } from './eightPrizes';
import { prizeCount } from './prizeCount';
import { hasMedal, type RankPoster, type RankSign, type Rejoicing } from './RankPoster';

declare module '#engine/events' {
  interface Payloads {
    END_EIGHT_MATCH: [];
  }
}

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

/** Letters of a rank that wins nothing. */
const PLAIN_RANK = 120;
const CHEERS_AFTER = 2;
/** Seconds after which the points of the next row begin to count up. */
const ROW_AFTER = 0.5;
/** In which points count up. */
const STEPS = 60;

export class ArenaEightResultLayer extends MyComponent {
  readonly title!: Label;
  readonly rankLabel!: Label;
  /** What his rank wins. */
  readonly prizeIcon!: Sprite;
  readonly prizeLabel!: Label;
  readonly rows!: readonly ResultRow[];
  readonly quitBtn!: WordButton;
  readonly poster!: RankPoster;
  readonly cheers!: Rejoicing;
  readonly sign!: RankSign;
  private myData?: Place;

  override start() {
    AudioManager.instance.playBg(AudioManager.ARENA_RESULT);
    AudioManager.instance.playEffect(AudioManager.ARENA_SCROLL);
    this.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.ARENA_CHEER), CHEERS_AFTER);
    bus.emit(ConstantVals.END_EIGHT_MATCH);
    const places = dataOf<Result | undefined>(this)?.pKMatchIntegralRankItems ?? [];
    this.myData = places.find(({ uid }) => uid === GameUtil.instance.userInfo.userId);
    this.rows.forEach((row, i) => {
      row.node.active = !!places[i];
      if (places[i]) this.showRow(row, places[i], i);
    });
    this.rankLabel.text = this.myData?.rank ?? '--';
    setWords(this.title, this.hasWon ? 'arenaEight_won' : 'arena_resultTitle');
    setWords(this.quitBtn.label, this.hasWon ? 'common_claim' : 'arena_backHall');
    const rank = this.myData?.rank;
    this.poster.show(rank);
    this.cheers.show(rank);
    this.sign.show(rank);
    if (!this.hasWon) this.rankLabel.style = styled('white', PLAIN_RANK);
    this.quitBtn.color = this.hasWon ? 'green' : 'blue';
    showPrize(this, rank);
  }

  private get hasWon() {
    return hasMedal(this.myData?.rank);
  }

  private showRow({ ownGround, name, score, ...parts }: ResultRow, place: Place, index: number) {
    ownGround.active = place === this.myData;
    name.text = place.nickName;
    showPrize(parts, index + 1);
    score.text = '0';
    this.scheduleOnce(() => this.countUp(score, place.integral), ROW_AFTER * index);
  }

  private countUp(label: Label, points: number) {
    let shown = 0;
    const step = (elapsed: number) => {
      shown = Math.min(points, shown + Math.ceil(points / STEPS) * stepsIn(elapsed));
      label.text = shown;
      if (shown >= points) this.unschedule(step);
    };
    this.schedule(step, STEP);
  }

  /** Leaves without claiming: the server then sends the prize by mail, as soon as the seat is empty. */
  async quitBtnListener() {
    this.quitBtn.interactable = false;
    if (!this.hasWon) {
      GameUtil.instance.jumpArena = true;
      return toHall();
    }
    const matchId = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_ENTER_INFO)?.matchId ?? 0;
    if (await this.ask(ClientCmd.GAME_MATCH_TAKE_AWARD, { matchId })) this.recvEnd();
    else tellPlayer(Language.lang('arenaEight_byMail'), toHall);
  }

  private recvEnd() {
    const prize = prizeOf(this.myData!.rank);
    GameUtil.instance.jumpArenaData = prize ? { id: prize.id, count: prize.count } : null;
    GameUtil.instance.jumpArena = false;
    toHall();
  }
}

const prizeOf = (rank: number) => eightPrize(PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO), rank);

function showPrize({ prizeIcon, prizeLabel }: Pick<ResultRow, 'prizeIcon' | 'prizeLabel'>, rank = 0) {
  const prize = prizeOf(rank);
  prizeIcon.active = prizeLabel.active = !!prize;
  if (!prize) return;
  prizeLabel.text = prizeCount(prize.count);
  prizeIcon.picture = PackManager.loadPropSpriteFrame(prize.id);
}

function toHall() {
  tell(ClientCmd.GAME_LEAVE_ROOM);
  void gotoScene(ConstantVals.HALLSCENENAME);
}
