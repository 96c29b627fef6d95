// Moves a fish along its track, in step with the clock of the sea: it waits for its frame, grows out of the haze or makes its
// entrance, swims, and fades at the end. Where it is follows from the frame alone, so all seats see it at the same place.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { type StateHandlers, StateMachine } from '../../../core/base/StateMachine';
import { entranceOf, FishConfig, StaticFishType } from '../../../core/fish/FishConfig';
import type { ClientFish } from '../../../core/fish/FishDataTransfer';
import { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { clamp, getAngleChange, type Point } from '../../../engine/geometry';
import type { Node } from '../../../engine/node';
import { HEIGHT, WIDTH } from '../../../engine/stage';
import { type Living, livingIn } from '../../../ui';
import { FrameComponent } from '../FrameComponent';
import { NEXT, STANDING, State } from './trackStates';

declare module '../../../engine/events' {
  interface Payloads {
    FISH_PATH_END: [fish: Node];
  }
}

const { AppearConfig, DoNotClearWhenFishArrayComing, DoNotPause, FramesPerSecond, LeaveConfig, showTimeConfig } =
  FishConfig;

const { BEFORESHOW, SHOW, SPECIALSHOW, NORMAL, LEAVE, RECYCLE, TEMPLEAVE, TEMPAPPEAR, IDLE, SLOW } = State;

/** A freeze that was going on when the server told of the fish. */
export interface FishPauseStatus {
  pauseStartFrame: number;
  pauseEndFrame: number;
}

/** A fish turns round in a quarter of a second. Its picture never gets thinner than this, since no body is a sheet of paper. */
const [TURNS, THICK] = [8, 0.6];
const widthAt = (turned: number) => (turned < 0 ? -1 : 1) * Math.hypot(turned, THICK * Math.sqrt(1 - turned * turned));

const NEVER = Number.NEGATIVE_INFINITY;

export class FishTrack extends Component {
  isVertical = false;
  private fish!: ClientFish;
  private body!: Node;
  /** Figures that turn by themselves, once they are told their way. */
  private steered: Living[] = [];
  /** Figures that show by themselves how they turn round. */
  private turning: Living[] = [];
  /** From -1 to 1: how far it has turned round. */
  private turned = 0;
  /** Figures that ice holds, and how fast they were. */
  private readonly frozen = new Map<Living, number>();
  private isReverse = false;
  private actFrame = 0;
  /** The frame that the track has reached, and those of them in which the fish did not move on. */
  private total = 0;
  private still = 0;
  private resumeFrame = NEVER;
  /** Frames that a shock has cost it, and that it still has to make up for. */
  private owed = 0;
  /** Frames of its entrance: so many have passed of so many. */
  private appeared = 0;
  private entrance = 0;
  private slowUntil = NEVER;
  /** When a fish that hides from the tide comes back. */
  private backAt = Number.POSITIVE_INFINITY;
  /** The place of the last frame, and the way from there to the next. */
  private x = 0;
  private y = 0;
  private angle = 0;
  private stepX = 0;
  private stepY = 0;
  private turn = 0;
  /** The side that it swims to: 1 is right. */
  private side = 1;
  private readonly states = new StateMachine<FishTrack, State>(this, IDLE);

  /** Called once, before the fish is shown. */
  init(fish: ClientFish, now: number, isReverse: boolean, isVertical: boolean, freeze?: FishPauseStatus | null) {
    this.fish = fish;
    this.isReverse = isReverse;
    this.isVertical = isVertical;
    this.body = this.node.find('fish') ?? this.node;
    livingIn(this.body, (it) => {
      if (it.steer) this.steered.push(it);
      if (it.turnsItself && isVertical) this.turning.push(it);
    });
    if (!isVertical && !this.steered.length) this.body.scaleX = -1;
    this.actFrame = fish.iActFrame;
    this.total = now;
    this.entrance = entranceOf(fish.iFishType);
    this.states.setStateTree(NEXT);
    for (const [state, handlers] of FishTrack.HANDLERS) this.states.registerState(state, handlers);
    if (freeze) {
      this.still = Math.min(now, freeze.pauseEndFrame) - freeze.pauseStartFrame;
      if (now < freeze.pauseEndFrame) {
        this.resumeFrame = freeze.pauseEndFrame;
        this.freeze();
      }
    }
    this.begin();
    this.turnRound(TURNS);
    return this;
  }

  /** It takes its place as if it had been there all the time. */
  private begin() {
    const lived = this.index;
    if (lived <= 0) {
      this.stand(0);
      return this.states.changeState(BEFORESHOW);
    }
    this.appeared = Math.min(lived, this.entrance);
    this.still += this.appeared;
    this.stand(this.index);
    if (lived < this.entrance) return this.states.changeState(this.coming);
    return this.states.changeState(this.fish.track.at(this.index) ? NORMAL : RECYCLE);
  }

  /** How it makes its entrance. */
  private get coming() {
    return this.fish.iFishType in showTimeConfig ? SPECIALSHOW : SHOW;
  }

  /** The frame of the track that the fish is in. */
  private get index() {
    return this.total - this.still - this.actFrame;
  }

  // ── frames ──

  override update(dt: number) {
    const clock = FrameComponent.getInstance();
    this.setServerFrame(clock.getClientFrame());
    if (this.isPaused()) return; // whoever holds it may move it
    if (this.frozen.size) this.thaw();
    this.draw(clock.part);
    this.turnRound(dt);
  }

  /** Runs all frames up to that one; it never goes back. */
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

  /** The clock has begun anew: the fish keeps its place, and counts along. */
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
          if (this.index >= 0) this.states.changeState(this.coming);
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
          // not from within its own step: whoever hears it removes the fish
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

  /** One frame along the track; false at its end. */
  private swim() {
    if (this.aim(this.index)) return true;
    this.x += this.stepX;
    this.y += this.stepY;
    this.states.changeState(LEAVE);
    return false;
  }

  /** Takes the place of a frame of the track, and the direction to the next. */
  private aim(index: number) {
    const { track } = this.fish;
    const here = track.at(index);
    if (!here) return false;
    const next = track.at(index + 1);
    const side = this.isReverse ? -1 : 1;
    this.x = this.sideways(here[0] + this.fish.iX, WIDTH);
    this.y = this.sideways(here[1] + this.fish.iY, HEIGHT);
    if (here[2] !== undefined) this.angle = here[2] + (this.isReverse ? 180 : 0);
    if (!next) return true;
    this.stepX = (next[0] - here[0]) * side;
    this.stepY = (next[1] - here[1]) * side;
    this.turn = next[2] === undefined ? 0 : getAngleChange(this.angle, next[2] + (this.isReverse ? 180 : 0));
    if (Math.abs(this.stepX) >= 0.5) this.side = Math.sign(this.stepX);
    return true;
  }

  /** Stands still on a frame of the track, or at the nearer of its ends. */
  private stand(index: number) {
    const { track } = this.fish;
    let last = Math.max(0, Math.min(index, track.length - 1));
    this.aim(last);
    while (last > 0 && track.at(last)![2] === undefined) last--; // it looks as it did when it turned last
    this.angle = (track.at(last)?.[2] ?? 0) + (this.isReverse ? 180 : 0);
    this.draw(0);
  }

  private sideways(place: number, size: number) {
    return this.isReverse ? size - place : place;
  }

  // ── on the screen ──

  /** `part`: how much of the frame has passed. */
  private draw(part: number) {
    const state = this.states.getCurrentState();
    const { body, node } = this;
    if (state === SHOW) {
      const grown = this.appeared + part;
      const { ScaleChangeRate, StartScale, OpacityChangeRate, StartOpacity } = AppearConfig;
      node.scale = StartScale + ScaleChangeRate * grown;
      node.opacity = StartOpacity + OpacityChangeRate * grown;
    }
    // each step of a slow fish takes two frames
    const moves = state === SLOW ? ((this.total % 2) + part) / 2 : STANDING.has(state) ? 0 : part;
    node.setPosition(this.x + this.stepX * moves, this.y + this.stepY * moves);
    const angle = this.angle + this.turn * moves;
    for (const it of this.steered) it.steer!(angle, this.side, node.x, node.y);
    if (!this.isVertical && !this.steered.length) body.angle = angle;
  }

  /** Pictures look left. An upright fish turns round; any other is turned by its angle, and must not lie on its back. */
  private turnRound(seconds: number) {
    if (this.steered.length) return;
    const { body, isVertical, turned, turning } = this;
    const wanted = isVertical ? -this.side : this.side;
    if (turned === wanted) return;
    const most = turning.length ? 2 : seconds * TURNS;
    this.turned = clamp(wanted, turned - most, turned + most);
    body[isVertical ? 'scaleX' : 'scaleY'] = widthAt(this.turned);
    if (turned) for (const it of turning) it.turnRound!();
  }

  // ── what others ask of it ──

  /** It has begun, and can be hit. */
  get isAct() {
    const state = this.states.getCurrentState();
    return state !== BEFORESHOW && state !== IDLE;
  }

  /** Where it will be so many frames from now. */
  getPosByFrame(frames: number): Point | null {
    const there = this.fish.track.at(this.index + frames);
    if (!there) return null;
    return { x: this.sideways(there[0] + this.fish.iX, WIDTH), y: this.sideways(there[1] + this.fish.iY, HEIGHT) };
  }

  /** Holds it for that many frames. */
  pause(frames = Number.POSITIVE_INFINITY) {
    this.thaw();
    this.resumeFrame = this.total + frames;
    return this;
  }

  /** Holds it for so many frames; then it hurries, until it is again where all seats see it. */
  stun(frames: number) {
    if (this.isPaused() || this.owed) return;
    this.owed = frames;
    this.pause(frames);
  }

  resume() {
    this.resumeFrame = NEVER;
    return this;
  }

  isPaused() {
    return this.total < this.resumeFrame;
  }

  /** Neither coming nor going. */
  get isSwimming() {
    const state = this.states.getCurrentState();
    return state === NORMAL || state === SLOW;
  }

  /** For that long it swims half as fast. */
  slow(seconds: number) {
    this.slowUntil = this.total + seconds * FramesPerSecond;
    if (this.states.getCurrentState() !== SLOW) this.states.changeState(SLOW);
  }

  /** Ice, which some fish break. One whose end is known lasts as long for all seats; the others end with `resumeEvent`. */
  pauseEvent(seconds?: number) {
    if (DoNotPause.has(this.fish.iFishType)) return;
    this.setServerFrame(FrameComponent.getInstance().getClientFrame()); // on a hidden page it is behind
    this.pause(seconds && Math.round(seconds * FramesPerSecond));
    this.freeze();
  }

  private freeze() {
    livingIn(this.body, (it) => {
      this.frozen.set(it, it.pace);
      it.pace = 0;
    });
  }

  private thaw() {
    for (const [it, pace] of this.frozen) it.pace = pace;
    this.frozen.clear();
  }

  resumeEvent() {
    if (this.resumeFrame === Number.POSITIVE_INFINITY && !DoNotPause.has(this.fish.iFishType)) this.resume();
  }

  /** A tide, or a boss that wants the sea for itself. Ice does not hold anybody back. */
  allFishLeave() {
    const state = this.states.getCurrentState();
    const kind = DoNotClearWhenFishArrayComing[this.fish.iFishType];
    if (kind === StaticFishType.Unstoppable || state === LEAVE || state === RECYCLE) return;
    if (state === BEFORESHOW) this.states.changeState(RECYCLE);
    else if (kind !== StaticFishType.TempLeaveAndAppear) this.resume().states.changeState(LEAVE);
    else if (state !== TEMPLEAVE) this.states.changeState(TEMPLEAVE);
  }
}
