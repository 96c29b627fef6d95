// The scene of the hall. It has three views: the kinds of rooms, and two lists of rooms that open from there.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { freeWork } from '#core/base/preloading';
import { StorageKeys } from '#core/base/StorageKeys';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { GameTypeId, room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { cancelMatchOfEight } from '#core/rooms/changeRoom';
import { defaultRoom } from '#core/rooms/defaultRoom';
import { ConnectionManager } from '#core/session/ConnectionManager';
import { AudioManager } from '#core/sound/AudioManager';
import { frame } from '#engine/frame';
import { delay, hide, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { gGoogleGoods, noticeUserId } from '#features/shop/purchase';
import type { Btns } from './Btns';
import { offerKeptSeat } from './keptSeat';
import type { Late } from './Late';
import { RoomBtn2 } from './RoomBtn2';
import type { Sliding } from './Sliding';

declare module '#engine/events' {
  interface Payloads {
    SHOW_ALL_HALL: [shown: boolean];
    openBagLayer: [];
    closeBagLayer: [];
    OPEN_SIGN_LAYER: [];
  }
}

/** The rooms of the crazy tribe. */
const TRIBE: readonly number[] = [GameTypeId.glacier, GameTypeId.tribalWar];

/** The parts that each view shows. All others slide out of the screen. */
const VIEWS = {
  main: ['upNodes', 'upBtns', 'menuBtn', 'leftBtns', 'rightNodes', 'roomBtns', 'bottomNodes'],
  classic: ['upNodes', 'roomListExitBtn', 'carousel'],
  tribe: ['upNodes', 'roomListExitBtn', 'bombNode'],
  /** nothing: the bag takes the whole screen */
  bag: [],
} as const;

type View = keyof typeof VIEWS;
type Group = (typeof VIEWS)[View][number];

const BESIDE_MENU = ['upNodes', 'upBtns', 'leftBtns', 'roomBtns', 'bottomNodes'] as const satisfies readonly Group[];

/** Seconds after which the hall has settled, and has time to build the lists. */
const AT_REST = 2.5;

/** Seconds until the tribe's background covers the usual one, which is hidden then. */
const COVERS = 0.5;

export class HallScene extends MyComponent {
  readonly hallBg!: Node;
  /** The background of the tribe's rooms. */
  readonly bombBg!: Sliding;
  /** The parts that slide in and out, by name. */
  readonly groups!: Readonly<Record<Group, Sliding>>;
  /** The two lists of rooms, which are built late. */
  readonly lists!: readonly Late[];
  /** The strip through which the news run. */
  readonly systemMsgNode!: Node;
  readonly btns!: Btns;
  /** True if the player comes from a room that isn't in a list; then he may see the QR code for phones. */
  energyToHallShowQR = false;
  private view: View = 'main';
  private hidden: Node[] = [];

  override onLoad() {
    super.onLoad();
    if (!GameUtil.instance.isFirstEnter) this.enterFirst(); // true from then on
    GameUtil.instance.cannon = -1;
    this.foldMenuBeside();
    this.comeFromRoom();
    ConnectionManager.instance.isConnectingGame = ConnectionManager.instance.isConnectingLogin = false;
    LoginManager.haveEnteredHall = true;
    void gGoogleGoods();
    noticeUserId();
    this.regEvent(ConstantVals.ENTER_ROOM_LIST, () => this.show('classic'));
    this.regEvent(ConstantVals.ENTER_BOMB_LIST, () => this.show('tribe'));
    this.regEvent('openBagLayer', () => this.show('bag')); // Spare: nobody asks for it
    this.regEvent('closeBagLayer', () => this.show('main')); // Spare: nobody asks for it
    // Spare: nobody asks for it
    this.regEvent(ConstantVals.OPEN_SIGN_LAYER, () => PopLayerManager.popView(ViewConstantVals.SignTurnTableLayer));
    this.regEvent(ConstantVals.SHOW_ALL_HALL, this.showAll); // Spare: nobody asks for it
    // the connection is back, and the server may have kept the player's seat; or it keeps it no longer
    this.regCmd(ClientCmd.GAME_ROOM_INFO, () => {
      void this.refreshProperty();
      offerKeptSeat();
    });
    // at midnight, the monthly card has a day less
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => tell(ClientCmd.USER_PROFILE_DISPLAY));
    void this.refreshProperty();
  }

  override start() {
    umCounter('A_HallScene', '新进入大厅界面');
    room.gameTypeId = GameTypeId.none;
    // the former scene may have ended while the player entered a room, or while a message about the connection was open
    room.isLoggingInToGame = false;
    LoginManager.isReconnecting = false;
    room.isExchangingScene = false;
    LoginManager.isConnectTimeOut = false;
    cancelMatchOfEight();
    tell(ClientCmd.USER_PROFILE_DISPLAY);
    AudioManager.instance.playHallBg();
    this.show(this.view, false);
    offerKeptSeat();
    frame.after(AT_REST, this.buildAhead, this);
  }

  /** Builds the lists of rooms and the window of tasks ahead, unless the player is on his way to a table. */
  private readonly buildAhead = () => {
    if (room.isLoggingInToGame) return;
    for (const list of this.lists) list.build();
    const { path: tasks } = ViewConstantVals.newTaskLayer;
    if (resources.has(tasks)) freeWork(tasks);
  };

  override onDestroy() {
    AudioManager.instance.stopBg();
    heldBack.releaseAll();
    super.onDestroy();
  }

  /** A touch beside the open menu folds it, and still reaches what it has hit. */
  private foldMenuBeside() {
    const fold = () => this.btns.unfoldMenu(false);
    for (const name of BESIDE_MENU) this.groups[name].node.on('watchstart', fold, this);
    const [painting] = this.hallBg.children; // it covers the window, however wide that is
    painting!.on('touchstart', fold, this);
  }

  /** Once for each login, tells the server the player's language. */
  private enterFirst() {
    GameUtil.instance.isFirstEnter = true;
    if (platform.storage.getItem(StorageKeys.SET_LANGUAGE)) LoginManager.sendLang(i18nMgr.getLanguage());
  }

  /** Opens the list with the room that the player comes from. */
  private comeFromRoom() {
    if (!room.isGameToHall) return;
    room.isGameToHall = false;
    const { gameTypeId } = room;
    if (TRIBE.includes(gameTypeId)) this.view = 'tribe';
    else if (gameTypeId >= GameTypeId.novice && gameTypeId <= GameTypeId.abyss) this.view = 'classic';
    else this.energyToHallShowQR = true;
  }

  override async refreshProperty() {
    const roomType = await this.alive(defaultRoom());
    if (roomType) GameUtil.instance.room2DefaultIndex = roomType;
  }

  // ── views ──

  /** The back button, which both lists share. */
  roomListBack() {
    if (this.node.getBelow(RoomBtn2)?.isMoving) return;
    if (this.view === 'tribe') umCounter('A_CrazyTribalBack', '新疯狂部落点击返回大厅');
    this.show('main');
  }

  /**
   * Shows a view. With `careful`, its parts can't be touched before they stand still: a second tap may still be meant for the
   * former view.
   */
  private show(view: View, careful = true) {
    this.view = view;
    const shown: readonly string[] = VIEWS[view];
    for (const [name, group] of Object.entries(this.groups)) group.show(shown.includes(name), careful);
    this.systemMsgNode.active = view === 'main';
    this.bombBg.show(view === 'tribe');
    this.hallBg.stop();
    this.hallBg.active = true;
    if (view === 'tribe') this.hallBg.run(sequence(delay(COVERS), hide()));
    if (view !== 'main') this.btns.unfoldMenu(false);
  }

  /** Hides everything in the hall, for a window that needs the whole screen; or shows it again. */
  private showAll(shown: boolean) {
    for (const node of this.hidden.splice(0)) node.active = true;
    if (shown) return;
    this.hidden = this.node.children.filter((node) => node.active && node !== this.hallBg && node.name !== 'content');
    for (const node of this.hidden) node.active = false;
  }
}
