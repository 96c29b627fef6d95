// The clock of the sea. It counts twenty logic frames a second, in step with the server. The place of every fish
// depends only on this clock, so all players see the same sea.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { clamp } from '#engine/geometry';
import { platform } from '#engine/platform';
import { APP_HIDE, APP_SHOW } from '#engine/stage';

declare module '#engine/events' {
  interface Payloads {
    framesRestarted: [gone: number];
  }
}

const { FrameInterval, MinSyncFrameGap } = FishConfig;

/** Event that the clock has restarted, as with every tide. It brings the number of frames that the clock went back. */
export const FRAMES_RESTARTED = 'framesRestarted';

/** To correct a small error, the clock runs faster or slower by up to this part. */
const MAKE_UP = 0.25;
/**
 * How many answers of the server in a row must show that the clock is fast before it is slowed down. A single answer
 * may just have been late.
 */
const WITNESSES = 3;
/** Makes up for rounding errors in sums of fractions. */
const HAIR = 1e-9;

export class FrameComponent extends Component {
  private static current = new FrameComponent();

  /** The clock of the open table. */
  static getInstance() {
    return FrameComponent.current;
  }

  private frame = 0;
  /** Seconds since the current frame began. */
  private sinceFrame = 0;
  /** Seconds that the clock is behind the server; below 0 it is ahead. */
  private owed = 0;
  /** How many frames the clock was ahead at the last answers of the server. */
  private leads: number[] = [];
  /** While the page is hidden, no frames are drawn, but time goes on. `hiddenAt` is when the uncounted time began. */
  private isHidden = false;
  private hiddenAt?: number;

  override onLoad() {
    FrameComponent.current = this;
    bus.on(APP_HIDE, this.hide, this);
    bus.on(APP_SHOW, () => (this.isHidden = false), this);
    bus.on(ConstantVals.SYNC_SERVER_FRAME, this.follow, this);
  }

  /** The clock stays for one more frame, for components that end together with the table and still read it. */
  override onDestroy() {
    frame.after(0, () => {
      if (FrameComponent.current === this) FrameComponent.current = new FrameComponent();
    });
  }

  private hide() {
    this.isHidden = true;
    this.hiddenAt ??= platform.ticks();
  }

  /** The current logic frame of the server, as far as known. */
  getClientFrame() {
    return this.frame + Math.floor((this.sinceFrame + this.unseen()) / FrameInterval + HAIR);
  }

  /** How much of the current frame has passed, from 0 to 1. */
  get part() {
    return this.sinceFrame / FrameInterval;
  }

  /** Sets the clock to that frame. */
  setServerFrame(frame: number) {
    const gone = this.getClientFrame() - frame;
    this.frame = frame;
    this.sinceFrame = 0;
    this.owed = 0;
    this.leads = [];
    if (this.hiddenAt !== undefined) this.hiddenAt = platform.ticks();
    if (gone > 0) bus.emit(FRAMES_RESTARTED, gone);
  }

  /**
   * The server has sent its frame. A large difference is corrected at once, a small one little by little, so that no
   * fish swims backwards.
   */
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
    // one more frame may be drawn after the page was hidden
    this.hiddenAt = this.isHidden ? platform.ticks() : undefined;
    const correction = clamp(this.owed, -passed * MAKE_UP, passed * MAKE_UP);
    this.owed -= correction;
    this.sinceFrame += passed + correction;
    const frames = Math.floor(this.sinceFrame / FrameInterval + HAIR);
    this.frame += frames;
    this.sinceFrame = Math.max(0, this.sinceFrame - frames * FrameInterval);
  }

  /** Seconds since the page was hidden that have not been counted yet. */
  private unseen() {
    return this.hiddenAt === undefined ? 0 : (platform.ticks() - this.hiddenAt) / 1000;
  }
}
