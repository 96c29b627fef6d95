// The sea of a table: it makes fish from the server's messages, finds them for others, keeps them on the server's
// clock, and removes them.

import { ConstantVals } from '#core/base/ConstantVals';
import { SECOND } from '#core/base/days';
import { Language } from '#core/base/Language';
import { FishConfig, survivesTides } from '#core/fish/FishConfig';
import { type ClientFish, FishDataTransfer, fishIdOf } from '#core/fish/FishDataTransfer';
import { TableConfig } from '#core/fish/TableConfig';
import { SpecialTrackEnum, standing } from '#core/fish/TrackGenerator';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { FishItemProto, FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { soundsAhead } from '#core/sound/FishSound';
import { type Args, bus, type EventName } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { GOLDEN, showGolden } from '#features/guide/GameSceneGuide';
import { FRAMES_RESTARTED, FrameComponent } from '../FrameComponent';
import { forgetLayer } from '../forgetLayer';
import { arrive } from './arrivals';
import { Fish } from './Fish';
import { FishBuilder } from './FishBuilder';
import { type FishPauseStatus, FishTrack } from './FishTrack';
import { fetchFiguresOf } from './figuresAhead';
import { SeaMusic } from './SeaMusic';

declare module '#engine/events' {
  interface Payloads {
    SYNC_SERVER_FRAME: [frame: number];
    CLEAR_ALL_FISH: [before?: number];
    CLEAR_FISH: Parameters<FishLayer['dieAndRemoveFish']>;
  }
}

const { FramesPerSecond, MinSyncFrameGap } = FishConfig;
const { GAMESERVER_OUT_FISH, GAMESERVER_SYNCFISH, GAMESERVER_SYNC, GAMESERVER_CALL_SD_FISH } = ClientCmd;

/** What a synchronisation adds to a fish: its current freeze, and which members of a group are dead (one bit each). */
interface SyncNote {
  fishPauseStatus: FishPauseStatus;
  status: number;
}

type Summons = Answer<ClientCmd.GAMESERVER_CALL_SD_FISH>;

/** Seconds until the sea asks for all fish that are there already, and until it asks again. */
const FIRST_SYNC = 1;
/** Seconds between two questions for the server's frame. */
const SYNC_EVERY = 10;
/** Seconds for which the sea remembers where a fish died, since its drops are told later. */
const DEATH_REMEMBERED = 3;
/**
 * Milliseconds after the page was hidden in which fish disappear without a farewell: their time ended while nobody
 * looked.
 */
const JUST_BACK = 500;
/** The place on the track of a fish that stands in the middle of the sea. */
const MIDDLE = [WIDTH / 2, HEIGHT / 2, 0] as const;
/** Tracks whose fish stand there. */
const IN_THE_MIDDLE: readonly number[] = [SpecialTrackEnum.CycleType.StopToDeath, FishConfig.EmptyForLaterUseTrackId];

const fishOf = (node: Node) => node.get(Fish)!;
const trackOf = (node: Node) => node.get(FishTrack)!;

export class FishLayer extends SeaMusic {
  /** The sea of the table that is open. */
  static instance: FishLayer;

  readonly smallNode!: Node;
  readonly bigNode!: Node;
  readonly room1Node!: Node;
  readonly hideLabel!: Label;
  /** Set by the scene. */
  effectLayer!: Node;
  seatLayer!: Node;
  guideNode!: Node;

  /**
   * All fish that are known, by id, including those that still wait to be built. An id in this map is never built
   * again.
   */
  fishById = new Map<string, ClientFish>();
  /** The fish that can be seen and hit, the topmost first. */
  fishArray: Node[] = [];
  /** Where fish have just died, and when. */
  fishPosMap = new Map<string, { p: Point; t: number }>();
  /** The player sits on chair 2 or 3, so the sea is turned round. */
  isNeedReverse = false;

  private readonly builder = new FishBuilder(this);
  /** The server has told which fish are there. Until then it need not tell of new ones: its answer has them all. */
  private isSynced = false;
  private returnedAt = Number.NEGATIVE_INFINITY;

  override onLoad() {
    super.onLoad();
    FishLayer.instance = this;
  }

  override onDestroy() {
    forgetLayer(FishLayer, this);
    super.onDestroy();
  }

  override start() {
    this.listenToServer();
    this.listenToTable();
    this.listenToMusic();
    this.scheduleOnce(() => void this.syncServerFish(), FIRST_SYNC);
    this.schedule(this.syncServerFrame, SYNC_EVERY);
    this.schedule((elapsed) => this.builder.work(elapsed));
    this.schedule(() => this.forgetPlaces(), 1);
    void fetchFiguresOf(room.gameTypeId, this);
    AudioManager.instance.prepare(soundsAhead(room.gameTypeId));
  }

  private listenToServer() {
    this.regCmd(GAMESERVER_OUT_FISH, ({ fishItemProtos }) => this.gameServerOutFish(fishItemProtos));
    this.regCmd(GAMESERVER_CALL_SD_FISH, (message) => this.getLampFish(message));
    this.regCmd(GAMESERVER_SYNC, ({ serverFrame }) => bus.emit(ConstantVals.SYNC_SERVER_FRAME, serverFrame));
  }

  private listenToTable() {
    const each = <Name extends EventName>(name: Name, tell: (node: Node, ...data: Args<Name>) => void) =>
      this.regEvent(name, (...data) => this.fishArray.forEach((node) => tell(node, ...data)));
    each(ConstantVals.PAUSE_FISH, (node, seconds) => trackOf(node).pauseEvent(seconds));
    this.regEvent(ConstantVals.PAUSE_FISH, (seconds?: number) => seconds && this.builder.freeze(seconds));
    each(ConstantVals.RESUME_FISH, (node) => trackOf(node).resumeEvent());
    each(ConstantVals.NORMAL_LOCK, (node, isOn) => fishOf(node).normalLock(isOn));
    each(ConstantVals.SHOW_FISH_LOCK_CIRCLE, (node, id) =>
      fishOf(node).showLockCircle(id === fishOf(node).getFishId()),
    );

    this.regEvent(ConstantVals.LAMP_FISH, this.outLampFish);
    this.regEvent(ConstantVals.FISH_PATH_END, (node: Node) => this.fishEnd(node));
    this.regEvent(ConstantVals.BOSS_FISH_DISAPPEAR, this.endById);
    this.regEvent(ConstantVals.CLEAR_FISH, this.dieAndRemoveFish); // Spare: nobody asks for it
    this.regEvent(ConstantVals.ALL_FISH_LEAVE, this.allFishLeave);
    this.regEvent(ConstantVals.CLEAR_ALL_FISH, this.clearFish);

    this.regEvent(FRAMES_RESTARTED, this.restartFrames);
    this.regEvent(ConstantVals.SIT_DOWN_SYNC_FRAME, this.syncServerFrame);
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, () => {
      this.returnedAt = platform.ticks();
      this.syncServerFrame();
    });
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.unschedule(this.syncServerFrame));

    this.regEvent('playFishMusic', (id: string) => this.speak(this.findById(id)?.get(Fish)));
    this.regEvent('showFishPosition', this.showFishPosition);
  }

  // ── fish come ──

  private gameServerOutFish(records: readonly FishItemProto[]) {
    if (this.isSynced) for (const record of records) this.handleFish(record);
  }

  /** Adds one fish, or all fish of a group. */
  handleFish(record: FishItemProto, note?: SyncNote) {
    const all = FishDataTransfer.transformServerDataToCreateFishData(record);
    const isHaveBoss = all.some(({ iFishType }) => TableConfig.allBossFish.has(iFishType));
    for (const [i, fish] of all.entries()) {
      const isDead = Math.floor((note?.status ?? 0) / 2 ** i) % 2 === 1;
      const id = fishIdOf(fish);
      if (isDead || this.fishById.has(id)) continue;
      fish.isHaveBoss = isHaveBoss;
      this.correctionFishActFrame(fish);
      this.fishById.set(id, fish);
      if (IN_THE_MIDDLE.includes(fish.iTrackOrScriptID)) fish.track = standing(MIDDLE);
      if (arrive(this, fish)) this.builder.add(fish, note?.fishPauseStatus);
      else this.fishById.delete(id);
    }
  }

  /**
   * A fish that survives a tide may come with frames from before the clock restarted. Its time of birth is always
   * right.
   */
  private correctionFishActFrame(fish: ClientFish) {
    if (!survivesTides(fish.iFishType, true) || !fish.bornTime) return;
    const lived = Math.floor(((PlayerData.getServerTime() - fish.bornTime) * FramesPerSecond) / 1000);
    const actFrame = FrameComponent.getInstance().getClientFrame() - lived;
    if (lived > 0 && Math.abs(actFrame - fish.iActFrame) > MinSyncFrameGap) fish.iActFrame = actFrame;
  }

  /** The lamp first flies to where the fish will appear. */
  private getLampFish(message: Summons) {
    const [record] = message.fishItemProtos;
    const [fish] = record ? FishDataTransfer.transformServerDataToCreateFishData(record) : [];
    if (!fish) return;
    const [x, y] = fish.track.at(0)!;
    if (!bus.offer('lamp', { x, y }, message.charId, message)) this.outLampFish(message);
  }

  private outLampFish({ charId, fishItemProtos }: Summons) {
    for (const record of fishItemProtos) this.handleFish(record);
    if (charId === GameUtil.instance.myChairId && PlayerData.checkGuideById(GOLDEN)) showGolden();
  }

  // ── the server's frame ──

  /**
   * Asks for all fish in the sea, and repeats the question until the answer comes: without it the sea would stay empty.
   */
  private async syncServerFish(): Promise<void> {
    if (LoginManager.isReconnecting) return; // the seat is lost
    // while the player waits for a match, he has no seat yet
    const answer = GameUtil.instance.myChairInfo && (await this.ask(GAMESERVER_SYNCFISH, null, { quiet: true }));
    if (!answer) return this.scheduleOnce(() => void this.syncServerFish(), FIRST_SYNC);
    const { nowFrame, syncFisItemProtos } = answer;
    FrameComponent.getInstance().setServerFrame(nowFrame);
    this.isSynced = true;
    for (const { fishItemProto, pushFrame, pushEndFrame, status } of syncFisItemProtos) {
      if (!fishItemProto) continue;
      const fishPauseStatus = { pauseStartFrame: pushFrame, pauseEndFrame: pushEndFrame };
      this.handleFish(fishItemProto, { fishPauseStatus, status });
    }
  }

  private syncServerFrame() {
    if (room.checkEightArena() || LoginManager.isReconnecting) return;
    tell(GAMESERVER_SYNC, { userFrame: FrameComponent.getInstance().getClientFrame() });
  }

  /** A tide has set the clock back to 0, and all remaining fish with it, including those that are just leaving. */
  private restartFrames(gone: number) {
    for (const fish of this.fishById.values()) fish.iActFrame -= gone;
    this.node.walk((node) => node.get(FishTrack)?.restart(gone));
  }

  // ── finding fish ──

  getFishByMainID(mainId: number, subId: number): Node | null {
    return this.fishArray.find((node) => fishOf(node).isThisFish(mainId, subId)) ?? null;
  }

  findById(id: string) {
    const [mainId, subId] = id.split('_').map(Number);
    return this.getFishByMainID(mainId!, subId!);
  }

  // ── fish go ──

  /** Its time is over. While the page is hidden, and right after that, nobody sees it leave. */
  fishEnd(node: Node | null, isSeen = !LoginManager.isBackground && platform.ticks() - this.returnedAt >= JUST_BACK) {
    const fish = node?.isValid ? fishOf(node) : undefined;
    if (!fish || fish.isDie) return;
    fish.isDie = true;
    this.lose(fish);
    if (isSeen) fish.leave();
    else fish.backGroundLeave();
  }

  /** The same for a fish that may not have been built yet. */
  endById(id: string) {
    this.fishEnd(this.findById(id));
    this.fishById.delete(id);
  }

  backgroundEnd(node: Node) {
    this.fishEnd(node, false);
  }

  /** It has been caught. */
  dieAndRemoveFish(node: Node | null, chairId: number, state?: FishStateItem, noExplosion = false) {
    if (!node?.isValid) return;
    const fish = fishOf(node);
    fish.isDie = true;
    this.lose(fish);
    this.fishPosMap.set(fish.getFishId(), { p: { x: node.x, y: node.y }, t: platform.ticks() });
    fish.deadAnimation(chairId, state, noExplosion);
  }

  /** A tide or a boss drives off all fish with an id below `before`, except those that mind neither. */
  clearFish(before = Number.POSITIVE_INFINITY) {
    const now = PlayerData.getServerTime();
    const goes = ({ iFishType, iMainID, bornTime }: ClientFish) =>
      iMainID < before && !survivesTides(iFishType, bornTime <= now);
    for (const [id, fish] of this.fishById) if (goes(fish)) this.fishById.delete(id);
    this.builder.drop(goes);
    for (const node of this.fishArray) {
      const fish = fishOf(node);
      if (goes(fish.fishData)) this.lose(fish);
      if (fish.fishData.iMainID < before) trackOf(node).allFishLeave();
    }
  }

  allFishLeave() {
    this.clearFish();
  }

  /** From now on nobody finds, hits or marks the fish, though it can still be seen. */
  private lose(fish: Fish) {
    this.fishById.delete(fish.getFishId());
    this.fishArray = this.fishArray.filter((node) => node !== fish.node);
    fish.showLockCircle(false);
    fish.normalLock(false);
  }

  private forgetPlaces() {
    const before = platform.ticks() - DEATH_REMEMBERED * SECOND;
    for (const [id, { t }] of this.fishPosMap) if (t < before) this.fishPosMap.delete(id);
  }

  // ── for developers ──

  private showFishPosition(id: string) {
    const node = this.findById(id);
    this.hideLabel.text = node ? `${Math.round(node.x)},${Math.round(node.y)}` : Language.lang('game_fishGone');
    this.hideLabel.active = true;
    this.scheduleOnce(this.hidePosition, 5);
  }

  private hidePosition() {
    this.hideLabel.active = false;
  }
}
