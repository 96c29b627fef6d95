// Shows the progress panel when a contest begins at a table, and the result when it is over. It exists in every room,
// and does nothing in rooms without a contest.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { delay, fadeTo, moveBy, sequence } from '#engine/motion';
import type { ContestKind } from '#features/arena/contestKinds';
import { CONTEST_RESULTS } from '#features/arena/enterContestRoom';
import { playedContest } from '#features/arena/playedContest';
import { prizeRoad } from '../effects/prizeRoad';
import { BtnPanel } from '../panel/BtnPanel';
import { RageSkill } from '../skills/RageSkill';
import type { ArenaShowProgress } from './ArenaShowProgress';

const PROGRESS = 'game/arena/arenaShowProgress';
const END = 'game/arena/challenge_end';
/** Where the panel begins to slide in, from the middle of the field: at the right edge. */
const PLACE = { x: 568, y: 83 };
/** Seconds at the table before it comes. */
const COMES_AFTER = 2;
/** Seconds of its slide. */
const SLIDES_IN = 0.5;
/** How far it slides: to the left. */
const SLIDES_BY = -40;

export class ArenaManager extends MyComponent {
  private hasBegun = false;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_ARENA_INTEGRAL_AWARD, (message) => void this.recvAward(message));
    this.regCmd(ClientCmd.GAME_ARENA_QMS_RESULT, (result) => void this.recvAllPeopleResult(result));
    this.regCmd(ClientCmd.GAME_ARENA_DJS_RESULT, (result) => void this.recvBigAwardResult(result));
  }

  /** The contest may have ended while this table was loading. */
  override start() {
    if (!room.checkArena()) return;
    const forAll = PlayerData.getDataByCmd(ClientCmd.GAME_ARENA_QMS_RESULT);
    const forGold = PlayerData.getDataByCmd(ClientCmd.GAME_ARENA_DJS_RESULT);
    if (forAll) void this.recvAllPeopleResult(forAll);
    else if (forGold) void this.recvBigAwardResult(forGold);
  }

  /** The server sends this when the player sits down, and again when he reconnects. */
  private async recvAward(message: Answer<ClientCmd.GAME_ARENA_INTEGRAL_AWARD>) {
    const panel = this.node.find('btnNode')?.getBelow(BtnPanel);
    if (this.hasBegun || !panel) return;
    this.hasBegun = true;
    panel.crazyNode.get(RageSkill)?.setFree(message.freeCount);
    const prepare = (it: ArenaShowProgress) => it.begin(message);
    const look = { at: PLACE, name: 'arenaShowProgress', opacity: 0, prepare };
    const progress = await bring<ArenaShowProgress>(PROGRESS, panel.node, look);
    progress?.node.run(sequence(delay(COMES_AFTER), fadeTo(0, 255), moveBy(SLIDES_IN, SLIDES_BY, 0)));
  }

  private async recvAllPeopleResult(result: Answer<ClientCmd.GAME_ARENA_QMS_RESULT>) {
    await this.end(playedContest(false));
    PopLayerManager.popView(views.ArenaResultLayer, result);
  }

  private async recvBigAwardResult(result: Answer<ClientCmd.GAME_ARENA_DJS_RESULT>) {
    room.isExchangingScene = true; // no more banners of tasks
    await this.end(playedContest(true));
    PopLayerManager.popView(views.ArenaBigResultLayer, result);
  }

  /**
   * Ends the match: shows the end animation, while nothing can be touched. The stored results are cleared, so that the
   * next table does not show them again.
   */
  private async end({ page }: ContestKind) {
    for (const cmd of CONTEST_RESULTS) PlayerData.registerData(cmd, true);
    fireStops.hold(this); // a finger may still be down
    prizeRoad.stop();
    for (const view of [page, views.LevelExpLayer]) PopLayerManager.closeView(view);
    AudioManager.instance.playEffect(AudioManager.ARENA_ENDMUSIC);
    if (GameUtil.instance.isInAutoFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    await turns.now(async () => {
      const celebration = await this.alive(bring(END, this.node));
      const animation = celebration?.node.getBelow(Animation);
      if (animation) await this.alive(animation.over());
      celebration?.node.destroy();
    });
  }
}
