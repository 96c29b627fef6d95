// The background of the table. It changes with every tide, and some bosses bring their own.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { backgroundsOf, moodOf, seaOfBoss } from '#core/fish/roomSeas';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { anyBackground, openingBackground } from '#core/rooms/openingSea';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { fadeOut, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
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

const { normalBg, egyptQueen } = FishConfig.changeGameBg;
const { seaGodLeave, dragonKingLeave } = FishConfig.changeGameBg;

const ofRoom = () => anyBackground(room.gameTypeId);

/** Seconds after which a background changes that no wave brings, or whose wave can't be shown. */
const CHANGE_AFTER = 1.5;
/** Seconds in which one background fades into another if no wave hides the change. */
const FADE = 0.6;
/** Seconds for which the background of a boss outlasts him, at least: by then, whatever tells of his end has taken its turn. */
const STAYS = 8;
/** Longer than any frame. */
const MOMENT = 0.2;

/** Belongs on the node that shows the background. */
export class Backgrounds extends Component {
  /** Code of the boss whose background is shown, or 0. */
  private bgIndex: number = normalBg;
  private shown = '';
  private sea?: Sea;
  /** The former one, while it leaves. */
  private leaving?: Sea;
  private changesUntil = 0;
  /** The boss whose background is shown has gone. */
  private isDeserted = false;

  override onLoad() {
    bus.on(ConstantVals.CHANGE_GAME_BG, this.change, this);
    this.set(openingBackground(room.gameTypeId));
    this.node.put(distantSchools().place({ z: 2 }));
  }

  /** Whether a wave brings another sea. */
  get isChanging() {
    return frame.time < this.changesUntil;
  }

  private changeFor(seconds: number) {
    this.changesUntil = Math.max(this.changesUntil, frame.time + seconds);
  }

  /**
   * What lies behind the table, without what moves there: to draw it once more, or to bring that up to date. It stays what it was
   * while the sea changes, or the new one would be seen before the wave.
   */
  water(former?: Sprite) {
    if (former && this.isChanging) return former;
    const { painting, scale } = this.sea!;
    const water = former ?? new Sprite();
    water.picture = painting;
    return water.place({ scale });
  }

  /** Makes the sea so much brighter that it looks the same through a layer of water of that opacity, from 0 to 1. */
  shineThrough(water: number) {
    for (const sea of [this.sea, this.leaving]) if (sea?.isValid) sea.brightness = 1 / (1 - water);
  }

  /** A tide brings another background of the room. */
  next() {
    this.bgIndex = normalBg;
    this.isDeserted = false;
    this.sweep(true, () => this.nextOfRoom());
  }

  private nextOfRoom() {
    const wished = ofRoom();
    const another = backgroundsOf(room.gameTypeId).find((name) => name !== this.shown) ?? wished;
    this.set(wished === this.shown ? another : wished);
  }

  /** The desert queen comes with a storm in place of a wave. */
  private change(code: number, fishId?: string | null, sweeps = code !== egyptQueen) {
    const leaves = code < 0;
    const isReplaced = leaves && code !== -this.bgIndex; // by the background of another boss
    if (isReplaced) return;
    this.isDeserted = leaves;
    if (code === this.bgIndex) return;
    if (leaves && sweeps) this.scheduleOnce(this.vanish, STAYS);
    else this.renew(code, fishId, sweeps);
  }

  /** What the boss has brought is read first. */
  private readonly vanish = () =>
    void turns.take(() => this.isDeserted && this.renew(-this.bgIndex), { waitsFor: 'calm' });

  private renew(code: number, fishId?: string | null, sweeps = true) {
    this.isDeserted = false;
    if (code === seaGodLeave || code === dragonKingLeave) playWave();
    this.bgIndex = code < 0 ? normalBg : code;
    const arrive = () => this.arrive(code, fishId);
    if (sweeps) return this.sweep(false, arrive);
    this.changeFor(CHANGE_AFTER + FADE);
    this.scheduleOnce(arrive, CHANGE_AFTER);
  }

  /** Shows the new background, unless its boss has gone already. */
  private arrive(code: number, fishId?: string | null) {
    const boss = seaOfBoss(code, room.gameTypeId);
    const isHere = !boss || boss.isTimed || FishLayer.instance.fishById.has(fishId ?? '');
    if (!isHere && this.bgIndex === code) this.bgIndex = normalBg; // no second wave has to take it away
    this.set(isHere ? (boss?.background ?? ofRoom()) : this.shown);
  }

  /**
   * A wave crosses the screen and leaves the new background behind it. If the wave can't be shown, the background just
   * changes.
   */
  private sweep(isTide: boolean, renew: () => void) {
    this.changeFor(CHANGE_AFTER);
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
    this.leaving = old;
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
      this.changeFor(MOMENT);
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
    this.leaving = this.sea ?? this.leaving;
    this.sea?.place({ z: 1 }).run(sequence(fadeOut(FADE), leave()));
    this.sea = this.node.put(sea(moodOf(name), REACH, true));
  }
}

const playWave = () => AudioManager.instance.playEffect(AudioManager.FISH_GROUP_COMING);
