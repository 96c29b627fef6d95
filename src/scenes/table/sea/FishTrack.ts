// Moves a fish along its track: it waits for its first frame, appears, swims, and fades at the end. Its place depends
// only on the frame of the sea's clock, so all seats see it at the same place.

import { ConstantVals } from '#core/base/ConstantVals';
import { type StateHandlers, StateMachine } from '#core/base/StateMachine';
import { entranceOf, FishConfig, StaticFishType } from '#core/fish/FishConfig';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { speciesWith } from '#core/fish/species';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { getAngleChange, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { FrameComponent } from '../FrameComponent';
import { Bearing } from './Bearing';
import { NEXT, STANDING, State } from './trackStates';

declare module '#engine/events' {
  interface Payloads {
    FISH_PATH_END: [fish: Node];
  }
}

const { AppearConfig, DoNotClearWhenFishArrayComing, DoNotPause, FramesPerSecond, LeaveConfig, showTimeConfig } =
  FishConfig;

const { BEFORESHOW, SHOW, SPECIALSHOW, NORMAL, LEAVE, RECYCLE, TEMPLEAVE, TEMPAPPEAR, IDLE, SLOW } = State;

/** A freeze that was going on when the server announced the fish. */
export interface FishPauseStatus {
  pauseStartFrame: number;
  pauseEndFrame: number;
}

const NEVER = Number.NEGATIVE_INFINITY;
const ONE_SIDED = speciesWith('looksOneWay');

export class FishTrack extends Component {
  private fish!: ClientFish;
  private bearing!: Bearing;
  private isReverse = false;
  private actFrame = 0;
  /** The clock's frame that the fish has reached. */
  private total = 0;
  /** In how many of these frames it did not move along its track. */
  private still = 0;
  /** Until this frame the fish stands still. */
  private resumeFrame = NEVER;
  /** Frames that a stun has cost the fish, and that it still has to catch up. */
  private owed = 0;
  /** How many frames of its entrance have passed. */
  private appeared = 0;
  /** How many frames its entrance has. */
  private entrance = 0;
  /** Until this frame it swims at half its speed. */
  private slowUntil = NEVER;
  /** The frame at which a fish that hides from a tide comes back. */
  private backAt = Number.POSITIVE_INFINITY;
  /** The fish's place in the last frame. */
  private x = 0;
  private y = 0;
  private angle = 0;
  /** The step from there to the next frame. */
  private stepX = 0;
  private stepY = 0;
  private turn = 0;
  /** The side that the fish swims to: 1 is right, -1 is left. */
  private side = 1;
  private readonly states = new StateMachine<FishTrack, State>(this, IDLE);

  /** Called once, before the fish is shown. */
  init(fish: ClientFish, now: number, isReverse: boolean, isVertical: boolean, freeze?: FishPauseStatus | null) {
    this.fish = fish;
    this.isReverse = isReverse;
    this.bearing = new Bearing(this.node.find('fish') ?? this.node, isVertical, ONE_SIDED[fish.iFishType]);
    this.actFrame = fish.iActFrame;
    this.total = now;
    this.entrance = entranceOf(fish.iFishType);
    this.states.setStateTree(NEXT);
    for (const [state, handlers] of FishTrack.HANDLERS) this.states.registerState(state, handlers);
    if (freeze) {
      this.still = Math.min(now, freeze.pauseEndFrame) - freeze.pauseStartFrame;
      if (now < freeze.pauseEndFrame) {
        this.resumeFrame = freeze.pauseEndFrame;
        this.bearing.freeze();
      }
    }
    this.begin();
    this.bearing.turnRound(this.side);
    return this;
  }

  /** Puts the fish where it would be had it been shown from its beginning. */
  private begin() {
    const lived = this.index;
    if (lived <= 0) {
      this.stand(0);
      return this.states.changeState(BEFORESHOW);
    }
    this.appeared = Math.min(lived, this.entrance);
    this.still += this.appeared;
    this.stand(this.index);
    if (lived < this.entrance) return this.states.changeState(this.entranceState);
    return this.states.changeState(this.fish.track.at(this.index) ? NORMAL : RECYCLE);
  }

  /** Which entrance the fish makes: a show of its own, or growing out of the haze. */
  private get entranceState() {
    return this.fish.iFishType in showTimeConfig ? SPECIALSHOW : SHOW;
  }

  /** The frame of the track that the fish has reached. */
  private get index() {
    return this.total - this.still - this.actFrame;
  }

  // ── frames ──

  override update() {
    const clock = FrameComponent.getInstance();
    this.setServerFrame(clock.getClientFrame());
    if (this.isPaused()) return; // whatever has stopped the fish may move it
    this.bearing.thaw();
    this.draw(clock.part);
    this.bearing.turnRound(this.side);
  }

  /** Runs all frames up to that one; never backwards. */
  setServerFrame(serverFrame: number) {
    while (this.total < serverFrame && this.states.getCurrentState() !== RECYCLE) {
      this.total++;
      if (this.total <= this.resumeFrame) {
        this.still++;
        continue;
      }
      if (this.owed) {
        this.owed--;
        this.still--;
      }
      this.states.update(0);
    }
  }

  /** The clock has started again from 0: the fish keeps its place and counts from there. */
  restart(frames: number) {
    this.total -= frames;
    this.actFrame -= frames;
    this.resumeFrame -= frames;
    this.slowUntil -= frames;
    this.backAt -= frames;
  }

  private static readonly HANDLERS: readonly [State, StateHandlers<FishTrack, State>][] = [
    [
      BEFORESHOW,
      {
        onEnter() {
          this.node.opacity = 0;
        },
        update() {
          if (this.index >= 0) this.states.changeState(this.entranceState);
        },
      },
    ],
    [
      SHOW,
      {
        update() {
          if (this.fish.track.length < 2) this.states.changeState(LEAVE);
          else this.appear();
        },
      },
    ],
    [
      SPECIALSHOW,
      {
        onEnter() {
          this.node.opacity = 255;
        },
        update() {
          this.appear();
        },
      },
    ],
    [
      NORMAL,
      {
        onEnter(from) {
          if (from === TEMPLEAVE) this.backAt = this.total + FishConfig.TempLeaveTime * FramesPerSecond;
          else this.node.place({ opacity: 255, scale: 1 });
          this.aim(this.index);
        },
        update() {
          this.swim();
          if (this.total < this.backAt) return;
          this.backAt = Number.POSITIVE_INFINITY;
          this.states.changeState(TEMPAPPEAR);
        },
      },
    ],
    [
      SLOW,
      {
        onEnter() {
          this.node.place({ opacity: 255, scale: 1 });
        },
        update() {
          if (this.total >= this.slowUntil) this.states.changeState(NORMAL);
          else if (this.total % 2) this.still++;
          else this.swim();
        },
      },
    ],
    [
      LEAVE,
      {
        onEnter() {
          this.stepX *= LeaveConfig.SpeedRate;
          this.stepY *= LeaveConfig.SpeedRate;
          this.turn = 0;
        },
        update() {
          this.x += this.stepX;
          this.y += this.stepY;
          this.fade(-1, RECYCLE);
        },
      },
    ],
    [
      TEMPLEAVE,
      {
        update() {
          if (this.swim()) this.fade(-1, NORMAL);
        },
      },
    ],
    [
      TEMPAPPEAR,
      {
        update() {
          if (this.swim()) this.fade(1, NORMAL);
        },
      },
    ],
    [
      RECYCLE,
      {
        onEnter() {
          // not within this step: handlers of the event remove the fish
          frame.beforeDraw(() => this.isValid && bus.emit(ConstantVals.FISH_PATH_END, this.node));
        },
      },
    ],
  ];

  private appear() {
    this.still++;
    if (++this.appeared >= this.entrance) this.states.changeState(NORMAL);
  }

  private fade(way: 1 | -1, next: State) {
    const opacity = this.node.opacity + way * LeaveConfig.OpacityChangeRate;
    this.node.opacity = Math.min(255, Math.max(0, opacity));
    if (opacity <= 0 || opacity >= 255) this.states.changeState(next);
  }

  /** Moves the fish by one frame along its track; false at the end. */
  private swim() {
    if (this.aim(this.index)) return true;
    this.x += this.stepX;
    this.y += this.stepY;
    this.states.changeState(LEAVE);
    return false;
  }

  /** Takes the place for a frame of the track, and the direction to the next frame. */
  private aim(index: number) {
    const { track } = this.fish;
    const here = track.at(index);
    if (!here) return false;
    const next = track.at(index + 1);
    const way = this.isReverse ? -1 : 1;
    this.x = this.sideways(here[0] + this.fish.iX, WIDTH);
    this.y = this.sideways(here[1] + this.fish.iY, HEIGHT);
    if (here[2] !== undefined) this.angle = this.turnedRound(here[2]);
    if (!next) return true;
    this.stepX = (next[0] - here[0]) * way;
    this.stepY = (next[1] - here[1]) * way;
    this.turn = next[2] === undefined ? 0 : getAngleChange(this.angle, this.turnedRound(next[2]));
    if (Math.abs(this.stepX) >= 1) this.side = Math.sign(this.stepX);
    return true;
  }

  /** Puts the fish on a frame of the track, or on the nearer end. */
  private stand(index: number) {
    const { track } = this.fish;
    let last = Math.max(0, Math.min(index, track.length - 1));
    this.aim(last);
    while (last > 0 && track.at(last)![2] === undefined) last--; // points without an angle keep the last one
    this.angle = this.turnedRound(track.at(last)?.[2] ?? 0);
    this.draw(0);
  }

  // the upper seats see the sea turned round

  private sideways(place: number, size: number) {
    return this.isReverse ? size - place : place;
  }

  private turnedRound(angle: number) {
    return this.isReverse ? angle + 180 : angle;
  }

  // ── on the screen ──

  /** `part`: how much of the current frame has passed, from 0 to 1. */
  private draw(part: number) {
    const state = this.states.getCurrentState();
    const { node } = this;
    if (state === SHOW) {
      const grown = this.appeared + part;
      const { ScaleChangeRate, StartScale, OpacityChangeRate, StartOpacity } = AppearConfig;
      node.scale = StartScale + ScaleChangeRate * grown;
      node.opacity = StartOpacity + OpacityChangeRate * grown;
    }
    const made = this.madeOfStep(state, part);
    node.setPosition(this.x + this.stepX * made, this.y + this.stepY * made);
    this.bearing.follow(this.angle + this.turn * made, this.side, node);
  }

  /** How much of the step to the next frame the fish has made. Each step of a slow fish takes two frames. */
  private madeOfStep(state: State, part: number) {
    if (state === SLOW) return ((this.total % 2) + part) / 2;
    return STANDING.has(state) ? 0 : part;
  }

  // ── used by others ──

  /** The fish's first frame has come. From then on it can be hit, even while it still appears. */
  get isAct() {
    const state = this.states.getCurrentState();
    return state !== BEFORESHOW && state !== IDLE;
  }

  /** Where the fish will be after so many frames. */
  getPosByFrame(frames: number): Point | null {
    const there = this.fish.track.at(this.index + frames);
    if (!there) return null;
    return { x: this.sideways(there[0] + this.fish.iX, WIDTH), y: this.sideways(there[1] + this.fish.iY, HEIGHT) };
  }

  /** Stops the fish for so many frames, and one more. */
  pause(frames = Number.POSITIVE_INFINITY) {
    this.bearing.thaw();
    this.resumeFrame = this.total + frames + 1;
    return this;
  }

  /**
   * Stops the fish for so many frames. Then it swims faster, until it has caught up with its place at all other seats.
   */
  stun(frames: number) {
    if (this.isPaused() || this.owed) return;
    this.owed = frames + 1;
    this.pause(frames);
  }

  resume() {
    this.resumeFrame = NEVER;
    return this;
  }

  isPaused() {
    return this.total < this.resumeFrame;
  }

  /** The fish is neither appearing nor leaving. */
  get isSwimming() {
    const state = this.states.getCurrentState();
    return state === NORMAL || state === SLOW;
  }

  /** For so many seconds the fish swims at half its speed. */
  slow(seconds: number) {
    this.slowUntil = this.total + seconds * FramesPerSecond;
    if (this.states.getCurrentState() !== SLOW) this.states.changeState(SLOW);
  }

  /**
   * A freeze; some fish are immune to it. With `seconds` it lasts equally long at all seats; without, until
   * `resumeEvent`.
   */
  pauseEvent(seconds?: number) {
    if (DoNotPause.has(this.fish.iFishType)) return;
    // after the page was hidden, the fish is behind the clock
    this.setServerFrame(FrameComponent.getInstance().getClientFrame());
    this.pause(seconds && Math.round(seconds * FramesPerSecond));
    this.bearing.freeze();
  }

  resumeEvent() {
    if (this.resumeFrame === Number.POSITIVE_INFINITY && !DoNotPause.has(this.fish.iFishType)) this.resume();
  }

  /** A tide or a boss drives the fish away, even if it is frozen. */
  allFishLeave() {
    const state = this.states.getCurrentState();
    const kind = DoNotClearWhenFishArrayComing[this.fish.iFishType];
    if (kind === StaticFishType.Unstoppable || state === LEAVE || state === RECYCLE) return;
    if (state === BEFORESHOW) this.states.changeState(RECYCLE);
    else if (kind !== StaticFishType.TempLeaveAndAppear) this.resume().states.changeState(LEAVE);
    else if (state !== TEMPLEAVE) this.states.changeState(TEMPLEAVE);
  }
}
