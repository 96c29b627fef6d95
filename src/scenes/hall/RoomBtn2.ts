// The list of the classic rooms: one card stands in the centre, its neighbours are small and grey beside it. A swipe or a tap
// on a neighbour turns the list; a tap on the centre leads to a table.

import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { enterRoom } from '#core/rooms/entering';
import { checkHideRoom, Sight } from '#core/rooms/rooms';
import { AudioManager } from '#core/sound/AudioManager';
import { type Ease, sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, delay, fadeIn, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { type Touch, touches } from '#engine/touch';
import type { OneRoomBtn } from './OneRoomBtn';
import type { PropLayout } from './PropLayout';
import { countTap } from './roomCounters';

/**
 * The place, the size, the z-order and the colour of the cards in the three places, and where on them stands what the room
 * asks for: a small card has no room for it, so there it stands below.
 */
const STANDS = {
  centre: { x: 5, y: -14, scale: 0.95, z: 5, tint: 0xffffff, needs: -158 },
  left: { x: -330, y: -14, scale: 0.6, z: 4, tint: 0xb6b6b6, needs: -228 },
  right: { x: 340, y: -14, scale: 0.6, z: 4, tint: 0xb6b6b6, needs: -228 },
} as const;

type Side = keyof typeof STANDS;

/** Where cards appear from behind the neighbours. */
const FAR = { left: { x: -380, y: 24 }, right: { x: 390, y: 24 } } as const;
/** Their size there. */
const TINY = 0.01;

/** The scale at which the gold and the cannon on a small card are as large as in the centre. */
const legibleAt = (scale: number) => STANDS.centre.scale / scale;

/** Seconds in which the list turns by one card. */
const TURN_SECONDS = 0.3;
/** Tag of the motion that waits for its end. */
const TURN = 32;
/** A finger that moves faster turns the list. */
const SWIPE = 10;

export class RoomBtn2 extends MyComponent {
  /** The cards of all classic rooms. */
  readonly btnArr!: readonly OneRoomBtn[];
  readonly propLayout!: PropLayout;
  /** True while the list turns. */
  isMoving = false;
  /** The rooms that are open to the player, and the index of the one in the centre. */
  private shown: OneRoomBtn[] = [];
  private currentIdx = 0;
  private builds = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_ROOM_TYPE_LIST, this.initParams);
    this.regCmd(ClientCmd.GAME_ROOM_INFO, this.initParams);
    const { node } = this;
    node.on('guardstart', () => !this.isMoving);
    for (const move of ['touchmove', 'watchmove'] as const) node.on(move, this.swipe, this);
    for (const button of this.btnArr) {
      button.card.onClick = () => this.tap(button);
      button.selectBtn!.onClick = () => PopLayerManager.popView(ViewConstantVals.ChooseSeatLayer, button.roomId);
    }
  }

  override onEnable() {
    this.node.stop(TURN);
    this.isMoving = false;
    this.open();
    void this.initParams();
  }

  /** Puts the room into the centre that fits the player's gold and cannon best. */
  private open() {
    const own = this.shown.findIndex(({ roomId }) => roomId === GameUtil.instance.room2DefaultIndex);
    this.currentIdx = Math.max(0, own);
    this.layOut();
    this.playRoomMusic();
  }

  /** Reads which rooms are open. The server may send its lists late, or again, and an answer may have got lost. */
  async initParams() {
    const build = ++this.builds;
    const types = room.roomListResp?.loginServerGameTypeItems ?? [];
    const shown: OneRoomBtn[] = [];
    for (const button of this.btnArr) {
      const type = types.find(({ typeid }) => typeid === button.roomId);
      if (!type || (await this.alive(checkHideRoom(button.roomId))) !== Sight.shown) continue;
      shown.push(button);
      button.selectBtn!.node.active = type.selectSit === 1;
    }
    if (build !== this.builds) return;
    const isSame = shown.length > 0 && String(shown.map(idOf)) === String(this.shown.map(idOf));
    this.shown = shown;
    // if the server has only repeated its lists after a lost connection, the player's choice stays
    if (!isSame) this.open();
  }

  /** Where the card of a room stands, if it is visible. With three or more rooms, the first one follows the last. */
  private sideOf(index: number, current = this.currentIdx): Side | undefined {
    const count = this.shown.length;
    const ahead = count > 2 ? (index - current + count) % count : index - current;
    if (ahead === 0) return 'centre';
    if (ahead === 1) return 'right';
    return ahead === count - 1 || ahead === -1 ? 'left' : undefined;
  }

  private layOut() {
    for (const button of this.btnArr) {
      const index = this.shown.indexOf(button);
      const side = index < 0 ? undefined : this.sideOf(index);
      button.node.stop();
      button.needs.stop();
      button.node.active = !!side;
      if (!side) continue;
      const { x, y, scale, needs } = STANDS[side];
      button.node.at(x, y, { scale });
      button.needs.at(0, needs, { scale: legibleAt(scale) });
      this.dress(button, side);
    }
    this.showRewards();
  }

  private showRewards() {
    const { propLayout, shown, currentIdx } = this;
    propLayout.showRoom(shown[currentIdx]?.roomId ?? 0);
    propLayout.node.stop();
    propLayout.node.place({ scale: 0.9, opacity: 0 });
    propLayout.node.run(sequence(delay(0.05), parallel(scaleTo(0.1, 1), fadeIn(0.1))));
  }

  /** Only the card in the centre is in full colour, and has a button for the list of tables. */
  private dress({ node, selectBtn, needs }: OneRoomBtn, side: Side) {
    const { z, tint } = STANDS[side];
    node.zIndex = z;
    node.walk((part) => {
      part.tint = tint;
    });
    // on a small card, the two requirements stand one below the other
    needs.columns = side === 'centre' ? Number.POSITIVE_INFINITY : 1;
    selectBtn!.interactable = side === 'centre';
  }

  /** Turns the list by one card: 1 brings the right neighbour to the centre, -1 the left one. */
  private turn(step: 1 | -1) {
    const { shown, currentIdx } = this;
    const next = shown.length > 2 ? (currentIdx + step + shown.length) % shown.length : currentIdx + step;
    if (this.isMoving || !shown[next]) return;
    this.isMoving = true;
    this.currentIdx = next;
    shown.forEach((button, i) => this.travel(button, this.sideOf(i, currentIdx), this.sideOf(i), step));
    this.playRoomMusic();
    const arrive = () => {
      this.isMoving = false;
      this.layOut();
    };
    this.node.run(sequence(delay(TURN_SECONDS), call(arrive)), TURN);
  }

  private travel(button: OneRoomBtn, from: Side | undefined, to: Side | undefined, step: 1 | -1) {
    const { node } = button;
    const ease = step > 0 ? sineInOut : undefined;
    const [ahead, behind] = step > 0 ? (['right', 'left'] as const) : (['left', 'right'] as const);
    if (!to) {
      if (from) go(node.place({ z: 3 }), { x: node.x - step * 50, y: node.y + 10 }, TINY, ease);
      return;
    }
    // with exactly three rooms, one card leaves at one side and comes back at the other
    if (!from || (from === behind && to === ahead)) node.at(FAR[ahead].x, FAR[ahead].y, { scale: TINY, active: true });
    this.dress(button, to);
    const { scale, needs } = STANDS[to];
    go(node, STANDS[to], scale, ease);
    go(button.needs, { x: 0, y: needs }, legibleAt(scale), ease);
  }

  private swipe(touch: Touch) {
    const { x } = touch.delta;
    if (Math.abs(x) <= SWIPE || touch.dragging) return;
    touches.take(touch, this.node); // the swipe isn't a tap on the card below the finger
    this.turn(x < 0 ? 1 : -1);
  }

  private tap(button: OneRoomBtn) {
    const side = this.sideOf(this.shown.indexOf(button));
    if (side === 'left') return this.turn(-1);
    if (side === 'right') return this.turn(1);
    if (this.shown.length > 2) countTap(button.roomId); // one or two are hardly a choice to count
    void enterRoom(button.roomId);
  }

  private playRoomMusic() {
    const roomId = this.shown[this.currentIdx]?.roomId;
    if (roomId && this.node.live) AudioManager.instance.playEffect(AudioManager[`CROOM${roomId}` as 'CROOM1']);
  }
}

const idOf = ({ roomId }: OneRoomBtn) => roomId;

const go = (node: Node, { x, y }: Point, scale: number, ease?: Ease) =>
  node.run(parallel(moveTo(TURN_SECONDS, x, y, ease), scaleTo(TURN_SECONDS, scale, scale, ease)));
