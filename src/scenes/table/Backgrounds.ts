// The background of the table. It changes with every tide, and some bosses bring their own.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { backgroundsOf, moodOf, seaOfBoss } from '#core/fish/roomSeas';
import { room } from '#core/player/room';
import { anyBackground, openingBackground } from '#core/rooms/openingSea';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { fadeOut, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { HEIGHT, stage } from '#engine/stage';
import { distantSchools, type Sea, sea } from '#ui';
import { REACH } from './Shaker';
import { FishLayer } from './sea/FishLayer';

declare module '#engine/events' {
  interface Payloads {
    /** `code` is the boss whose background comes, or, below 0, the boss that leaves. */
    CHANGE_GAME_BG: [code: number, fishId?: string | null, sweeps?: boolean];
  }
}

const { normalBg } = FishConfig.changeGameBg;

const ofRoom = () => anyBackground(room.gameTypeId);

/** Seconds after the start of a wave at which the background changes. */
const CHANGE_AFTER = 1.5;
/** Seconds in which one background fades into another if no wave hides the change. */
const FADE = 0.6;

/** Belongs on the node that shows the background. */
export class Backgrounds extends Component {
  /** Code of the boss whose background is shown, or 0. */
  private bgIndex: number = normalBg;
  private shown = '';
  private sea?: Sea;

  override onLoad() {
    bus.on(ConstantVals.CHANGE_GAME_BG, this.change, this);
    this.set(openingBackground(room.gameTypeId));
    this.node.put(distantSchools().place({ z: 2 }));
  }

  /** A tide brings another background of the room. */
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
    const boss = seaOfBoss(Math.abs(code));
    if (boss?.isSwept) return this.sweep(false, () => (leaves ? this.nextOfRoom() : this.set(boss.background)));
    // shown already, or another boss has changed the background since
    if (code === bgIndex || (leaves && code !== -bgIndex)) return;
    if (leaves && boss?.isVeiled && sweeps) return this.sweep(false, () => this.set(ofRoom()));
    if (leaves && boss?.isHeard) AudioManager.instance.playEffect(AudioManager.FISH_GROUP_COMING);
    if (!boss?.isVeiled) bus.emit(ConstantVals.FISHGROUP_COMING);
    this.bgIndex = leaves ? normalBg : code;
    this.scheduleOnce(() => this.arrive(code, fishId), CHANGE_AFTER);
  }

  /** The wave covers the screen: shows the new background, unless its boss has gone already. */
  private arrive(code: number, fishId?: string | null) {
    const boss = seaOfBoss(code);
    const isHere = !boss || boss.isTimed || FishLayer.instance.fishById.has(fishId ?? '');
    if (isHere) this.set(boss?.background ?? ofRoom());
  }

  /**
   * A wave crosses the screen and leaves the new background behind it. If the wave can't be shown, the background just
   * changes.
   */
  private sweep(isTide: boolean, renew: () => void) {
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

  /** Shows the old background on the left of the wave, which runs from right to left. */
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
      if (front > -half) {
        rest.width = Math.min(half * 2, front + half);
        return;
      }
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
