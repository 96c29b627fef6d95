// The sea behind the table: one of the room's own, another after every tide, and that of a boss for as long as it stays.

import { ConstantVals } from '../../core/base/ConstantVals';
import { FishConfig } from '../../core/fish/FishConfig';
import { backgroundsOf, moodOf, seaOfBoss } from '../../core/fish/roomSeas';
import { room } from '../../core/player/room';
import { anyBackground, openingBackground } from '../../core/rooms/openingSea';
import { AudioManager } from '../../core/sound/AudioManager';
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import { fadeOut, leave, sequence } from '../../engine/motion';
import { Node } from '../../engine/node';
import { HEIGHT, stage } from '../../engine/stage';
import { distantSchools, sea } from '../../ui';
import { REACH } from './Shaker';
import { FishLayer } from './sea/FishLayer';

declare module '../../engine/events' {
  interface Payloads {
    /** Below 0, the boss of that code leaves. */
    CHANGE_GAME_BG: [code: number, fishId?: string | null, sweeps?: boolean];
  }
}

const { normalBg, egyptQueen } = FishConfig.changeGameBg;
const { seaGodLeave, dragonKingLeave, egyptQueenLeave } = FishConfig.changeGameBg;

const ofRoom = () => anyBackground(room.gameTypeId);

/** A boss is greeted by its sea so many seconds after the wave has set out. */
const CHANGE_AFTER = 1.5;
/** One sea melts into another where no wave hides the change. */
const FADE = 0.6;

/** Lives on the node that shows the sea. */
export class Backgrounds extends Component {
  /** The code of the boss whose background is shown, or 0. */
  private bgIndex: number = normalBg;
  private shown = '';
  private sea?: Node;

  override onLoad() {
    bus.on(ConstantVals.CHANGE_GAME_BG, this.change, this);
    this.set(openingBackground(room.gameTypeId));
    this.node.put(distantSchools().place({ z: 2 }));
  }

  /** A tide washes the old sea away. */
  next() {
    this.sweep(true, () => this.nextOfRoom());
  }

  private nextOfRoom() {
    const wished = ofRoom();
    const another = backgroundsOf(room.gameTypeId).find((name) => name !== this.shown);
    this.set(wished === this.shown ? (another ?? wished) : wished);
  }

  private change(code: number, fishId?: string | null, sweeps = true) {
    const { bgIndex } = this;
    const leaves = code < 0;
    const boss = seaOfBoss(Math.abs(code), room.gameTypeId);
    if (boss?.isSwept) return this.sweep(false, () => (leaves ? this.nextOfRoom() : this.set(boss.background)));
    if (code === bgIndex || (leaves && code !== -bgIndex)) return; // it is here already, or another one has come since
    if (code === seaGodLeave || code === dragonKingLeave) playWave();
    if (code === egyptQueenLeave && sweeps) return this.sweep(undefined, () => this.set(ofRoom()));
    if (code !== egyptQueen && code !== egyptQueenLeave) bus.emit(ConstantVals.FISHGROUP_COMING);
    this.bgIndex = leaves ? normalBg : code;
    this.scheduleOnce(() => this.arrive(code, fishId), CHANGE_AFTER);
  }

  /** The wave has covered everything: what was announced is there now, unless its boss has gone already. */
  private arrive(code: number, fishId?: string | null) {
    const boss = seaOfBoss(code, room.gameTypeId);
    const isHere = !boss || boss.isTimed || FishLayer.instance.fishById.has(fishId ?? '');
    if (isHere) this.set(boss?.background ?? ofRoom());
  }

  /** A wave crosses the screen, and what lies behind it is the new sea. Without a wave, it is there at once. */
  private sweep(isTide: boolean | undefined, renew: () => void) {
    this.bgIndex = normalBg;
    let swept = false;
    const wipe = (wave: Node) => {
      if (swept || !this.isValid) return;
      swept = true;
      this.wipe(wave, renew);
    };
    bus.emit(ConstantVals.FISHGROUP_COMING, isTide, null, wipe);
    this.scheduleOnce(() => {
      if (!swept) renew();
      swept = true;
    }, CHANGE_AFTER);
  }

  /** The old sea stays visible left of the wave's front, which runs from right to left. */
  private wipe(wave: Node, renew: () => void) {
    const old = this.sea;
    this.sea = undefined;
    renew();
    if (!old) return;
    const half = stage.visibleWidth / 2;
    const rest = new Node().at(-half, 0, { z: 1 });
    rest.setAnchor(0, 0.5);
    rest.setSize(half * 2, Math.max(HEIGHT, stage.visibleHeight) * 1.2);
    rest.clips = true;
    rest.put(old.at(half, 0));
    this.node.put(rest);
    const follow = () => {
      const front = wave.isValid && wave.children[0] ? this.node.toLocal(wave.children[0].toWorld(0, 0)).x : -half;
      if (front > -half) return void (rest.width = Math.min(half * 2, front + half));
      this.unschedule(follow);
      rest.destroy();
    };
    this.schedule(follow);
  }

  private set(name: string) {
    if (name === this.shown && this.sea) return;
    this.shown = name;
    this.sea?.place({ z: 1 }).run(sequence(fadeOut(FADE), leave()));
    this.sea = this.node.put(sea(moodOf(name), REACH, true));
  }
}

const playWave = () => AudioManager.instance.playEffect(AudioManager.FISH_GROUP_COMING);
