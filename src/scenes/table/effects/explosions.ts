// Explosions of dying fish and of bombs.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { curveTo, leave, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { HEIGHT } from '#engine/stage';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndex2Level3, zIndexLevel4 } from './heights';

declare module '#engine/events' {
  interface Payloads {
    PLAY_EXPLODE_ANIM: [place: Point, clip: string];
    BOMB_FISH: [place: Point];
    BOOM_BOMB: [place: Point, reply: BombReply];
    BOMB_END: [reply: BombReply];
    SCREEN_SHAKE: [level?: number];
    /** A warhead is being aimed: the fish that it can hit show a mark. */
    NORMAL_LOCK: [isOn: boolean];
  }
}

/** Seconds between two explosions, however many fish die at once. */
const TICK = 0.05;
/** A nuclear bomb hits all fish, but so many explosions at once are enough: more would turn the screen white. */
const MOST_HITS = 5;

/** How hard an explosion shakes the screen, by a part of its name. */
const SHAKES: readonly (readonly [name: string, level: number])[] = [
  ['boom_n1', 1],
  ['boom_n2', 2],
  ['boom_n3', 3],
  ['boom_phoneBill', 3],
];

/** Starts the explosions one after the other. */
export class Explosions extends MyComponent {
  private readonly _boomQueue: { readonly pos: Point; readonly animName: string }[] = [];
  private readonly _clearBoomQueue: Point[] = [];

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent(ConstantVals.PLAY_EXPLODE_ANIM, (pos: Point, animName: string) => {
      this._boomQueue.push({ pos, animName });
    });
    this.regEvent(ConstantVals.BOMB_FISH, (pos: Point) => {
      if (this._clearBoomQueue.length < MOST_HITS) this._clearBoomQueue.push(pos);
    });
    this.schedule(this.work, TICK);
  }

  private readonly work = () => {
    const { hub } = this;
    const explosion = this._boomQueue.shift();
    if (explosion) {
      const { pos, animName } = explosion;
      AudioManager.instance.playEffect(AudioManager.LOTTERY_FISH_EXPLODE);
      const level = SHAKES.find(([name]) => animName.includes(name))?.[1];
      if (level) bus.emit(ConstantVals.SCREEN_SHAKE, level);
      void hub.show(`game/boom/${animName}`, pos, { into: hub.effectNode2, z: zIndex2Level3 });
    }
    const hit = this._clearBoomQueue.shift();
    if (hit) void hub.show(poolManager.ENUM_RES.BOMB_EFFECT, hit, { z: zIndexLevel4 });
  };
}

/** A second, slow explosion of a dying fish. */
export function boomSlowEffect(this: EffectLayer, animName: string, pos: Point) {
  void this.show(`game/boom/${animName}`, pos);
}

type BombReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;

/** A search light that crosses the sea before a bomb. */
const SCAN = 'game/n_bomb_aim/scan';
/** Seconds for which it searches. */
const SCANS = 1;

/** A nuclear bomb in flight: it rises from its seat and falls in a high arc. */
const BOMB = 'game/boom/falling';
/** Seconds of its flight. */
const FALLS = 0.7;
/** How far above its seat and its aim the arc reaches. */
const ARC = 260;

/** Seconds from the flash of a nuclear bomb until the fish die. */
const STRIKES = 0.25;

/**
 * Shows a nuclear bomb. The player who dropped it first sees a search light. BOMB_END comes even if pictures are
 * missing.
 */
export async function boomBomb(this: EffectLayer, pos: Point, reply: BombReply) {
  const { bulletId, chairId } = reply;
  if (bulletId > 0) return;
  if (isOwn(chairId)) {
    void this.show(SCAN, CENTRE);
    await this.pause(SCANS);
  }
  bus.emit(ConstantVals.BOOM_BOMB, pos, reply);
  void fall(this, TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!, pos);
  await this.pause(FALLS);
  bus.emit(ConstantVals.SCREEN_SHAKE, 3);
  void this.show('game/boom/bomb', pos);
  await this.pause(STRIKES);
  bus.emit(ConstantVals.BOMB_END, reply);
}

async function fall(hub: EffectLayer, from: Point, to: Point) {
  const bomb = await bring(BOMB, hub.node, { at: from, scale: 0.5 });
  const top = [(from.x + to.x) / 2, Math.min(HEIGHT, Math.max(from.y, to.y) + ARC)] as const;
  bomb?.node.run(
    sequence(parallel(curveTo(FALLS, [top, [to.x, to.y]]), rotateBy(FALLS, -400), scaleTo(FALLS, 1)), leave()),
  );
}

/** The player has a warhead ready: all fish that it can hit are marked. */
export function normalBomb(this: EffectLayer, _skill: { readonly id: string }, chairId: number) {
  if (!isOwn(chairId)) return;
  const { instance } = GameUtil;
  const prepare = () => {
    if (!instance.isNormalTime) return;
    bus.emit(ConstantVals.NORMAL_LOCK, true);
    instance.isNormalAct = true;
  };
  void this.show(SCAN, CENTRE, { prepare });
}
