// The clock of the sea: twenty logic frames a second, the same count as the server's. Every fish goes by it, so whatever
// happens to it, two seats that read the same frame see the same sea.

import { ConstantVals } from '../../core/base/ConstantVals';
import { FishConfig } from '../../core/fish/FishConfig';
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import { frame } from '../../engine/frame';
import { clamp } from '../../engine/geometry';
import { platform } from '../../engine/platform';
import { APP_HIDE, APP_SHOW } from '../../engine/stage';

declare module '../../engine/events' {
  interface Payloads {
    framesRestarted: [gone: number];
  }
}

const { FrameInterval, MinSyncFrameGap } = FishConfig;

/** Told on the bus when the count has begun anew, with the frames that are gone: a tide does that. */
export const FRAMES_RESTARTED = 'framesRestarted';

/** A clock that is a little wrong runs faster or slower by this part until it is right. */
const MAKE_UP = 0.25;
/** The server's answers that must agree before the clock is held back: one of them may just have been late. */
const WITNESSES = 3;
/** Sums of parts of a second come out a hair too low. */
const HAIR = 1e-9;

export class FrameComponent extends Component {
  private static current = new FrameComponent();

  /** The clock of the table that is open. */
  static getInstance() {
    return FrameComponent.current;
  }

  private frame = 0;
  /** Seconds since that frame began. */
  private due = 0;
  /** Seconds that the clock is behind the server; below 0 it is ahead. */
  private owed = 0;
  /** Frames by which it was ahead at the server's last answers. */
  private leads: number[] = [];
  /** The page is hidden: frames stop, the time does not. What is not yet counted began then. */
  private isHidden = false;
  private hiddenAt?: number;

  override onLoad() {
    FrameComponent.current = this;
    bus.on(APP_HIDE, this.hide, this);
    bus.on(APP_SHOW, () => (this.isHidden = false), this);
    bus.on(ConstantVals.SYNC_SERVER_FRAME, this.follow, this);
  }

  /** Whoever ends together with the table may still look at its clock; after that, nothing of the table is kept. */
  override onDestroy() {
    frame.after(0, () => {
      if (FrameComponent.current === this) FrameComponent.current = new FrameComponent();
    });
  }

  private hide() {
    this.isHidden = true;
    this.hiddenAt ??= platform.ticks();
  }

  /** The server's logic frame, as well as it is known. */
  getClientFrame() {
    return this.frame + Math.floor((this.due + this.unseen()) / FrameInterval + HAIR);
  }

  /** How much of the current frame has passed, from 0 to 1. */
  get part() {
    return this.due / FrameInterval;
  }

  /** Puts the clock on that frame. */
  setServerFrame(frame: number) {
    const gone = this.getClientFrame() - frame;
    this.frame = frame;
    this.due = 0;
    this.owed = 0;
    this.leads = [];
    if (this.hiddenAt !== undefined) this.hiddenAt = platform.ticks();
    if (gone > 0) bus.emit(FRAMES_RESTARTED, gone);
  }

  /** The server has told its frame: a large gap is jumped, a small one made up for. No fish ever swims back. */
  private follow(serverFrame: number) {
    const gap = serverFrame - this.getClientFrame();
    if (gap >= MinSyncFrameGap) {
      this.frame += gap;
      this.owed = 0;
    } else if (gap > 0) {
      this.owed = gap * FrameInterval;
    }
    this.leads = [...this.leads, -gap].slice(-WITNESSES);
    const lead = Math.min(...this.leads);
    if (this.leads.length < WITNESSES || lead <= 0) return;
    if (lead >= MinSyncFrameGap) return this.setServerFrame(serverFrame);
    this.owed = -lead * FrameInterval;
    this.leads = [];
  }

  override update(dt: number) {
    const passed = this.hiddenAt === undefined ? dt : this.unseen();
    this.hiddenAt = this.isHidden ? platform.ticks() : undefined; // a last frame may still have been on its way
    const made = clamp(this.owed, -passed * MAKE_UP, passed * MAKE_UP);
    this.owed -= made;
    this.due += passed + made;
    const frames = Math.floor(this.due / FrameInterval + HAIR);
    this.frame += frames;
    this.due = Math.max(0, this.due - frames * FrameInterval);
  }

  /** Seconds for which the page has been hidden. */
  private unseen() {
    return this.hiddenAt === undefined ? 0 : (platform.ticks() - this.hiddenAt) / 1000;
  }
}
