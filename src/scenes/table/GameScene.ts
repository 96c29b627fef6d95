// The root of the "Game" scene, the table. It prepares the table for the room, seats the player, and starts tides,
// matches and shakes. The rules of the game are elsewhere.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { errorNode } from '#core/line/errors';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState, RealNameNotice } from '#core/proto/enums';
import { ListenerGameScene } from '#core/rooms/ListenerGameScene';
import { gotoScene } from '#core/session/changeScene';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { fadeTo, moveBy } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { probed } from '#engine/probe';
import { resources } from '#engine/resources';
import type { Touch } from '#engine/touch';
import { jumpFromLock } from '#features/cannons/unlock/offers';
import type { Backgrounds } from './Backgrounds';
import { FrameComponent } from './FrameComponent';
import type { BtnPanel } from './panel/BtnPanel';
import type { FishLayer } from './sea/FishLayer';
import { type SeatLayer, valuesOf } from './seats/SeatLayer';
import type { BulletLayer } from './shots/BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    SHAKE_BG_ANIM: [clip: string];
    SNOW_MAN_SCREEN_SHAKE: [clip: string];
    SHAKE_BG: [];
    SNOW_MAN_SCREEN_SHAKE_DIE_STOP: [];
    ALL_FISH_LEAVE: [];
  }
}

/** Prefabs that are shown above the table until their clips are over. */
const COUNT_DOWN = 'game/countDown';
const ARENA_START = 'game/arena/arenaStart';
const EIGHT_RANK = 'game/eightArena/eightArenaRank';
/** Seconds into the count-down at which a player joins if the match has already begun. */
const JOINED_AT = 0.25;
/** Seconds from the start of the count-down until the match begins: its clip is as long, the server's `COUNTDOWN` longer. */
const MATCH_BEGINS = 2;
/** Seconds for which the table is dark then. */
const DARK = 2;

/** Clips by the strength of the shake. The strongest one is used if none is given. */
const SHAKES: Readonly<Record<number, string>> = { 1: 'screenshake_n1', 2: 'screenshake_n2', 3: 'screenshake' };
/** Seconds for which the sea rolls. */
const ROLLS = 4;

const ownChair = () => GameUtil.instance.myChairId;

export class GameScene extends MyComponent {
  readonly fishLayer!: FishLayer;
  readonly bulletLayer!: BulletLayer;
  readonly seatLayer!: SeatLayer;
  readonly effectLayer!: Node;
  readonly netLayer!: Node;
  readonly btnNode!: Node;
  readonly btnPanelPrefab!: Prefab<BtnPanel>;
  /** Darkens the whole table. */
  readonly maskNode!: Node;
  readonly countDownLayer!: Node;
  readonly waveNode!: Node;
  readonly backgrounds!: Backgrounds;
  /** Shake the background and the fish. */
  readonly seaShaker!: Animation;
  readonly fishShaker!: Animation;
  /** Hidden when an eight-player match is over. */
  readonly hideNodeList!: readonly Node[];
  private btnPanel?: BtnPanel;
  private firstInEight = true;
  private started = false;

  // ── loading ──

  override onLoad() {
    super.onLoad();
    void bring('game/wave/wave', this.waveNode);
    GameUtil.instance.isInAutoFire = false;
    this.btnPanel = this.btnNode.put(this.btnPanelPrefab());
    this.btnPanel.node.active = false;
    if (room.checkEightArena()) this.bulletLayer.node.active = false;
    this.regEvent(ConstantVals.EIGHT_MATCH_START, this.eightMatchStart);
    this.regEvent(ConstantVals.END_EIGHT_MATCH, () => {
      for (const node of this.hideNodeList) node.active = false;
      heldBack.releaseAll(); // what still flies there will not land any more
    });
    this.regEvent(ConstantVals.EIGHT_LEFT_TIME_OUT, this.timeOver);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.btnPanel?.node.destroy());
    this.regEvent(ConstantVals.SHAKE_BG, this.swaySea);
    this.regEvent(ConstantVals.SHAKE_BG_ANIM, (clip: string) => this.shake(clip));
    this.guardTouches();
    probed.chair = ownChair;
  }

  /** While a finger is firing, other fingers can't press anything. */
  private guardTouches() {
    const isFree = (touch: Touch) => !this.bulletLayer._checkTouchFire() || touch.id === this.bulletLayer._touchId();
    this.node.on('guardstart', () => !this.bulletLayer._checkTouchFire(), this);
    this.node.on('guardend', isFree, this);
  }

  // ── the start ──

  override start() {
    room.isExchangingScene = false;
    umCounter('A_GetInGame', '新进入游戏');
    this.maskNode.active = false;
    const match = this.matchState;
    // the news of the match may still be on its way: who has no seat waits for the others
    const waits = match ? match !== EightState.plays : !GameUtil.instance.myChairInfo;
    if (room.checkEightArena() && waits) {
      PopLayerManager.popView(ViewConstantVals.ArenaEightWaitLayer);
    } else {
      this.begin();
    }
    this.tellAboutRealName();
    const { instance } = GameUtil;
    if (instance.cannon === -1) return;
    jumpFromLock(instance.cannon);
    instance.cannon = -1;
  }

  /** One of `EightState`; undefined in other rooms. */
  private get matchState() {
    return room.checkEightArena() ? PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO)?.type : undefined;
  }

  private tellAboutRealName() {
    const { realNameAuthData: notice } = LoginManager;
    if (!notice) return;
    LoginManager.realNameAuthData = null;
    const { AntiAddictionTips1, RealNameTips1 } = ViewConstantVals;
    if (notice.code === RealNameNotice.night)
      PopLayerManager.popView(AntiAddictionTips1, [notice.msg, notice.countdown]);
    else PopLayerManager.popView(RealNameTips1, [notice.msg, notice.countdown, true]);
  }

  /** Seats the player and starts the table. It runs again when an eight-player match begins. */
  private begin() {
    const { instance } = GameUtil;
    const seat = instance.myChairInfo;
    if (!seat) return;
    instance.isGameEntered = true;
    this.listen();
    if (this.matchState === EightState.plays) this.joinMatch();
    this.seatLayer.sitDownResp(seat);
    this.fishLayer.playGameBgm();
    const values = valuesOf(seat);
    this.bulletLayer.recvMyData(values);
    PlayerData.setUserInfoByChairId(seat.chairId, values);
  }

  private listen() {
    if (this.started) return;
    this.started = true;
    this.regEvent(ConstantVals.PLAYER_SIT_DOWN, this.layOut);
    this.regEvent(ConstantVals.SCREEN_SHAKE, (level = 3) => this.shake(SHAKES[level]));
    this.regEvent(ConstantVals.SNOW_MAN_SCREEN_SHAKE, (clip: string) => this.seaShaker.play(clip));
    this.regEvent(ConstantVals.SNOW_MAN_SCREEN_SHAKE_DIE_STOP, () => this.seaShaker.reset());
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM, ({ kickout }) => kickout && this.kickedOut());
    this.regCmd(ClientCmd.GAMESERVER_FISHARRAY_COMING, () => this.tide());
    if (room.checkFirstMatch()) this.node.addComponent(new ListenerGameScene());
  }

  /** Shows the buttons, in contests after a greeting. */
  private async layOut() {
    if (room.checkEightArena()) return this.showRank();
    if (room.checkArena()) {
      AudioManager.instance.playEffect(AudioManager.ARENA_START_ONE);
      this.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.ARENA_START_TWO), 0.2);
      await this.play(ARENA_START);
    }
    this.showPanel();
  }

  private showPanel() {
    if (!this.btnPanel?.isValid) return;
    this.btnPanel.node.active = true;
    this.btnPanel.initRight();
    this.btnPanel.playEnterAnim();
  }

  /** Shows a prefab above the table until its clip is over. Resolves at once if there is no such prefab. */
  private async play(path: string, from = 0) {
    const shown = resources.has(path) && (await this.alive(bring(path, this.countDownLayer)));
    if (!shown) return;
    const { node } = shown;
    const animation = node.get(Animation)!;
    animation.play(undefined, from);
    await this.alive(animation.over());
    node.destroy();
  }

  // ── the eight-player match ──

  private eightMatchStart() {
    if (this.firstInEight) {
      this.firstInEight = false;
      PopLayerManager.closeView(ViewConstantVals.ArenaEightWaitLayer);
      this.fishLayer.node.opacity = 0;
      AudioManager.instance.playEffect(AudioManager.ARENA_START_ONE);
      void this.play(COUNT_DOWN).then(() => this.fishLayer.node.place({ opacity: 255 }));
    }
    this.begin();
  }

  /** The match has already begun: the table appears when the count-down is over. */
  private joinMatch() {
    const layers = [this.fishLayer.node, this.bulletLayer.node, this.effectLayer, this.netLayer];
    for (const layer of layers) layer.opacity = 0;
    void this.play(COUNT_DOWN, JOINED_AT);
    this.scheduleOnce(() => {
      for (const layer of layers) layer.opacity = 255;
    }, MATCH_BEGINS);
  }

  /**
   * After the count-down, or at once if the match has already begun, the player can fire. The table is dark for a moment,
   * and then the ranking is shown.
   */
  private showRank() {
    const begins = this.matchState === EightState.plays ? 0 : MATCH_BEGINS;
    this.scheduleOnce(() => {
      this.bulletLayer.node.active = true;
      this.showPanel();
      this.maskNode.active = true;
    }, begins);
    this.scheduleOnce(() => {
      this.maskNode.active = false;
      void this.addRank();
    }, begins + DARK);
  }

  private async addRank() {
    const panel = this.btnPanel?.node;
    if (!panel || !resources.has(EIGHT_RANK)) return;
    const name = 'eightArenaRank';
    const rank = await bring(EIGHT_RANK, panel, { at: { x: 496, y: 0 }, name, isWanted: () => !panel.find(name) });
    rank?.node.run(moveBy(0.5, -100, 0));
  }

  private timeOver() {
    if (this.maskNode.active) return;
    this.maskNode.place({ active: true, opacity: 0 });
    this.maskNode.run(fadeTo(2, 200));
    AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
  }

  // ── during the game ──

  /** A tide: all ordinary fish leave, the clock restarts, and a wave brings another background. */
  private tide() {
    bus.emit(ConstantVals.ALL_FISH_LEAVE);
    FrameComponent.getInstance().setServerFrame(0);
    AudioManager.instance.playEffect(AudioManager.FISH_GROUP_COMING);
    this.backgrounds.next();
  }

  private shake(clip?: string) {
    for (const shaker of [this.seaShaker, this.fishShaker]) {
      shaker.reset();
      if (clip) shaker.play(clip);
    }
  }

  private swaySea() {
    this.seaShaker.play('bg');
    this.scheduleOnce(() => this.seaShaker.reset(), ROLLS);
  }

  /** The player has not fired for ten minutes, and loses his seat. */
  private kickedOut() {
    const { realAuthLayer, realAuthLayer2 } = ViewConstantVals;
    const verifies = [realAuthLayer, realAuthLayer2].some((view) => PopLayerManager.getPopView(view));
    const next = verifies ? ConstantVals.LOGINSCENENAME : ConstantVals.HALLSCENENAME;
    GameUtil.instance.netClose = true;
    this.bulletLayer.input.stop();
    tellPlayer(Language.lang('kickOut'), () => void gotoScene(next), errorNode());
  }

  // ── the end ──

  override onDestroy() {
    AudioManager.stopBg();
    room.isCmdComplete = false;
    heldBack.releaseAll();
    super.onDestroy();
  }
}
