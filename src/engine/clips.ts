// Clips: movements as data. They fit any node, because all they say is relative to how the node stands at rest.
import { Component } from './component';
import { type Ease, linear } from './ease';
import { Events, type Handler } from './events';
import { frame, guarded } from './frame';
import { clamp, lerp } from './geometry';
import type { Node } from './node';
import { warnOnce } from './picture';

/** x, y and angle are added to the rest; scales and opacity multiply it; `on` shows (1) or hides (0). */
export type Channel = 'x' | 'y' | 'angle' | 'scale' | 'scaleX' | 'scaleY' | 'opacity' | 'on';

/** The easing leads to this key from the one before. */
export type Key = readonly [time: number, value: number, ease?: Ease];

export type Track = { readonly [channel in Channel]?: readonly Key[] };

export interface Clip<Event extends string = string> {
  /** Seconds. */
  readonly length: number;
  readonly loop?: boolean;
  /** 2 plays it twice as fast. */
  readonly speed?: number;
  /** By the path of the node below the clip's own; '' is the node itself. */
  readonly tracks?: { readonly [path: string]: Track };
  /** Methods that are called on the way. */
  readonly events?: readonly (readonly [time: number, method: Event])[];
}

type Methods<C> = { [K in keyof C]: C[K] extends (...args: never[]) => unknown ? K : never }[keyof C] & string;

/** Clips whose events are methods of that component; a wrong name does not compile. */
export type ClipsFor<C> = { readonly [name: string]: Clip<Methods<C>> };

/** A value of a node that a clip moves. */
interface Moved {
  readonly node: Node;
  readonly channel: 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY' | 'opacity' | 'active';
  /** As it is without the clip. */
  readonly rest: unknown;
  /** As the clip has set it last. */
  set: unknown;
  /** As the clip wants it at a time. */
  readonly at: (time: number) => unknown;
}

type Notice = 'finished' | 'looped' | 'event';

/** Given a component, it calls the events of its clips there, and the compiler knows their names. */
export class Animation<C extends object = object> extends Component {
  clips: { readonly [name: string]: Clip };
  /** Plays the first clip, or the one of this name, whenever the node appears. */
  autoplay: boolean | string = false;
  speed = 1;
  paused = false;
  /** Name of the clip that is playing. */
  current = '';
  /** Seconds of it that have been played. */
  time = 0;
  /** Nothing of this round has been played yet, so that an event at its very start is still due. */
  private fresh = true;
  private moved: Moved[] = [];
  private readonly notices = new Events();
  /** Counts what has been started and stopped, so that a step notices when one of its events did so. */
  private run = 0;

  constructor(
    clips: ClipsFor<NoInfer<C>> = {},
    private readonly target?: C,
  ) {
    super();
    this.clips = clips;
  }

  /**
   * `finished` comes at each natural end, with the clip's name; a looping clip tells `looped` instead. `event` comes with
   * the name of each event.
   */
  on(name: Notice, fn: Handler, target?: unknown) {
    this.notices.on(name, fn, target);
  }
  once(name: Notice, fn: Handler, target?: unknown) {
    this.notices.once(name, fn, target);
  }

  override onEnable() {
    if (this.autoplay) this.play(typeof this.autoplay === 'string' ? this.autoplay : undefined);
  }

  override onDestroy() {
    this.stop();
  }

  /** Starts a clip over; from a time, events before it are skipped. A clip that is missing ends on the next frame. */
  play(name = Object.keys(this.clips)[0] ?? '', from = 0) {
    this.reset();
    this.current = name;
    this.time = from;
    this.fresh = true;
    this.paused = false;
    const clip = this.clips[name];
    if (clip) {
      this.moved = movedBy(clip, this.node);
      this.pose(from);
      return;
    }
    warnOnce(`${this.node.name || 'A node'} has no clip "${name}"`);
    const { run } = this;
    frame.after(0, () => run === this.run && this.finish(name), this);
  }

  /** Settles when the clip that is playing, or is about to, comes to its natural end: `await this.alive(animation.over())`. */
  over() {
    return new Promise<void>((over) => this.once('finished', () => over()));
  }

  playing() {
    return !!this.current;
  }

  /** Leaves everything as it stands now. */
  stop() {
    this.run++;
    this.current = '';
  }

  /** Stops and puts back to rest whatever nobody else has moved since. */
  reset() {
    this.stop();
    for (const { node, channel, rest, set } of this.moved) {
      if (node[channel] === set) put(node, channel, rest);
    }
    this.moved = [];
  }

  override update(dt: number) {
    const clip = this.clips[this.current];
    if (!clip || this.paused) return;
    const { run, current } = this;
    const loops = clip.loop && clip.length > 0;
    let from = this.time;
    let left = dt * this.speed * (clip.speed ?? 1);
    this.time = loops ? (from + left) % clip.length : Math.min(from + left, clip.length);
    this.pose(this.time);
    while (true) {
      const to = Math.min(from + left, clip.length);
      this.callBetween(clip, from, to);
      if (run !== this.run || to < clip.length) return;
      if (!loops) break;
      left -= to - from;
      from = 0;
      this.fresh = true;
      guarded(() => this.notices.emit('looped', current));
      if (run !== this.run || left <= 0) return;
    }
    this.finish(current);
  }

  /** Calls the events between two times. One that stops or replays the clip ends this step. */
  private callBetween({ events = [] }: Clip, from: number, to: number) {
    const { run, fresh } = this;
    this.fresh = false;
    for (const [time, method] of events) {
      const isPast = fresh ? time < from : time <= from;
      if (!isPast && time <= to) this.call(method);
      if (run !== this.run) return;
    }
  }

  private finish(name: string) {
    this.current = '';
    guarded(() => this.notices.emit('finished', name));
  }

  private call(method: string) {
    guarded(() => (this.target as Record<string, () => void> | undefined)?.[method]?.());
    guarded(() => this.notices.emit('event', method));
  }

  private pose(time: number) {
    for (const one of this.moved) {
      one.set = one.at(time);
      put(one.node, one.channel, one.set);
    }
  }
}

const put = (node: Node, channel: Moved['channel'], value: unknown) => {
  (node as unknown as Record<string, unknown>)[channel] = value;
};

const movedBy = (clip: Clip, root: Node) =>
  Object.entries(clip.tracks ?? {}).flatMap(([path, track]) => {
    const node = path ? root.find(path) : root;
    return node ? movedIn(node, track, node === root) : [];
  });

function movedIn(node: Node, track: Track, isRoot: boolean) {
  const all: Moved[] = [];
  const move = (channel: Moved['channel'], at: Moved['at']) =>
    all.push({ node, channel, rest: node[channel], set: node[channel], at });

  for (const channel of ['x', 'y', 'angle'] as const) {
    const keys = track[channel];
    const rest = node[channel];
    if (keys) move(channel, (time) => rest + valueAt(keys, time, 0));
  }
  for (const channel of ['scaleX', 'scaleY'] as const) {
    const keys = track[channel];
    const rest = node[channel];
    if (keys || track.scale) move(channel, (time) => rest * valueAt(track.scale, time, 1) * valueAt(keys, time, 1));
  }
  const isOn = (time: number) => valueAt(track.on, time, 1) >= 1;
  const rest = node.opacity || 255; // who rests unseen is there for the clip alone
  const opacity = (time: number) => rest * valueAt(track.opacity, time, 1);
  if (isRoot) {
    // hidden for good, the clip's own node would never come to the end of the clip: it only becomes invisible
    if (track.opacity || track.on) move('opacity', (time) => (isOn(time) ? opacity(time) : 0));
  } else {
    if (track.opacity) move('opacity', opacity);
    if (track.on) move('active', isOn);
  }
  return all;
}

/** The value of a channel at a time; before its first key it already has that key's value. */
function valueAt(keys: readonly Key[] | undefined, time: number, rest: number) {
  if (!keys?.length) return rest;
  let [fromTime, from] = keys[0]!;
  for (const [toTime, to, ease = linear] of keys) {
    if (time < toTime) return lerp(from, to, ease(clamp((time - fromTime) / (toTime - fromTime || 1), 0, 1)));
    [fromTime, from] = [toTime, to];
  }
  return from;
}
