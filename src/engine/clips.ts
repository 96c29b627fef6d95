// Clips: movements as data. They fit any node, because all they say is relative to how the node stands at rest.
import { Component } from './component';
import { type Ease, linear } from './ease';
import { Events, type Handler } from './events';
import { frame } from './frame';
import { clamp, lerp } from './geometry';
import type { Node } from './node';

/** x, y and angle are added to the rest; scales and opacity multiply it; `on` shows (1) or hides (0). */
export type Channel = 'x' | 'y' | 'angle' | 'scale' | 'scaleX' | 'scaleY' | 'opacity' | 'on';

/** The easing leads to this key from the one before. */
export type Key = readonly [time: number, value: number, ease?: Ease];

export type Track = { readonly [channel in Channel]?: readonly Key[] };

export interface Clip<Event extends string = string> {
  /** Seconds. */
  readonly length: number;
  readonly loop?: boolean;
  /** By the path of the node below the clip's own; '' is the node itself. */
  readonly tracks?: { readonly [path: string]: Track };
  /** Methods that are called on the way. */
  readonly events?: readonly (readonly [time: number, method: Event])[];
}

type Methods<C> = { [K in keyof C]: C[K] extends (...args: never[]) => unknown ? K : never }[keyof C] & string;

/** Clips whose events are methods of that component; a wrong name does not compile. */
export type ClipsFor<C> = { readonly [name: string]: Clip<Methods<C>> };

interface Rest {
  node: Node;
  track: Track;
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
}

export class Animation extends Component {
  /** Plays the first clip, or the one of this name, whenever the node appears. */
  autoplay: boolean | string = false;
  speed = 1;
  paused = false;
  /** Name of the clip that is playing. */
  current = '';
  private time = 0;
  /** Nothing of this round has been played yet, so that an event at its very start is still due. */
  private fresh = true;
  private rests: Rest[] = [];
  private readonly notices = new Events();
  private run = 0;

  /** The events of the clips are called on `target`. */
  constructor(
    public clips: { readonly [name: string]: Clip } = {},
    private readonly target?: object,
  ) {
    super();
  }

  /** `finished` comes at each natural end, with the clip's name; a looping clip tells `looped` instead. */
  on(name: 'finished' | 'looped', fn: Handler, target?: unknown) {
    this.notices.on(name, fn, target);
  }
  once(name: 'finished' | 'looped', fn: Handler, target?: unknown) {
    this.notices.once(name, fn, target);
  }
  off(name: 'finished' | 'looped', fn?: Handler, target?: unknown) {
    this.notices.off(name, fn, target);
  }

  override onEnable() {
    if (this.autoplay) this.play(typeof this.autoplay === 'string' ? this.autoplay : undefined);
  }

  /** Starts a clip over; from a time, events before it are skipped. A clip that is missing ends on the next frame. */
  play(name = Object.keys(this.clips)[0] ?? '', from = 0) {
    this.reset();
    this.run++;
    this.current = name;
    this.time = from;
    this.fresh = true;
    this.paused = false;
    const clip = this.clips[name];
    if (!clip) {
      console.warn(`${this.node.name || 'A node'} has no clip "${name}"`);
      const { run } = this;
      frame.after(0, () => run === this.run && this.finish(name), this);
      return;
    }
    this.rests = Object.entries(clip.tracks ?? {}).flatMap(([path, track]) => {
      const node = path ? this.node.find(path) : this.node;
      if (!node) return [];
      const { x, y, angle, scaleX, scaleY, opacity } = node;
      return [{ node, track, x, y, angle, scaleX, scaleY, opacity }];
    });
    this.pose(from);
  }

  playing(name = this.current) {
    return !!this.current && this.current === name;
  }

  /** Leaves everything as it stands now. */
  stop() {
    this.run++;
    this.current = '';
  }

  /** Stops and puts everything back to rest. */
  reset() {
    this.stop();
    for (const rest of this.rests) {
      if (!rest.node.isValid) continue;
      rest.node.setPosition(rest.x, rest.y);
      rest.node.setScale(rest.scaleX, rest.scaleY);
      rest.node.angle = rest.angle;
      rest.node.opacity = rest.opacity;
    }
    this.rests = [];
  }

  override update(dt: number) {
    const clip = this.clips[this.current];
    if (!clip || this.paused) return;
    const { run, current } = this;
    const loops = clip.loop && clip.length > 0;
    let [from, left] = [this.time, dt * this.speed];
    this.time = loops ? (from + left) % clip.length : Math.min(from + left, clip.length);
    this.pose(this.time);
    while (true) {
      const to = Math.min(from + left, clip.length);
      for (const [time, method] of clip.events ?? []) {
        if (time > to || (this.fresh ? time < from : time <= from)) continue;
        this.call(method);
        if (run !== this.run) return; // it stopped or replayed the clip, which ends this step
      }
      this.fresh = false;
      if (to < clip.length) return;
      if (!loops) break;
      left -= to - from;
      from = 0;
      this.fresh = true;
      this.notices.emit('looped', current);
      if (run !== this.run || left <= 0) return;
    }
    this.finish(current);
  }

  private finish(name: string) {
    this.current = '';
    this.notices.emit('finished', name);
  }

  private call(method: string) {
    const target = this.target as Record<string, () => void> | undefined;
    target?.[method]?.call(target);
  }

  private pose(time: number) {
    for (const rest of this.rests) {
      const { node, track } = rest;
      if (!node.isValid) continue;
      if (track.x || track.y) node.setPosition(rest.x + at(track.x, time, 0), rest.y + at(track.y, time, 0));
      if (track.angle) node.angle = rest.angle + at(track.angle, time, 0);
      if (track.scale || track.scaleX || track.scaleY) {
        const both = at(track.scale, time, 1);
        node.setScale(rest.scaleX * both * at(track.scaleX, time, 1), rest.scaleY * both * at(track.scaleY, time, 1));
      }
      if (track.opacity) node.opacity = rest.opacity * at(track.opacity, time, 1);
      if (track.on) node.active = at(track.on, time, 1) >= 1;
    }
  }
}

/** The value of a channel at a time; before its first key it already has that key's value. */
function at(keys: readonly Key[] | undefined, time: number, rest: number) {
  if (!keys?.length) return rest;
  let [fromTime, from] = keys[0]!;
  for (const [toTime, to, ease = linear] of keys) {
    if (time < toTime) return lerp(from, to, ease(clamp((time - fromTime) / (toTime - fromTime || 1), 0, 1)));
    [fromTime, from] = [toTime, to];
  }
  return from;
}
