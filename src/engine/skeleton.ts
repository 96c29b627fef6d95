// Skeletons: a figure of several nodes with the animations that it knows, exchangeable as a whole.
import { Animation, type Clip } from './clips';
import { frame } from './frame';
import { Node } from './node';
import { resources } from './resources';

export interface SkeletonData {
  /** Builds the figure; its nodes' names are what the animations go by. */
  readonly build: () => Node;
  readonly animations: { readonly [name: string]: Clip };
}

export class Skeleton extends Node {
  /** Told when an animation ends, or a round of a looping one, with its name. */
  onComplete?: (animation: string) => void;
  /** Told on the way, with the name of the event. */
  onEvent?: (name: string) => void;
  private figure?: Node;
  private player?: Animation;
  private speed = 1;
  private halted = false;
  private loading = 0;
  /** What it was asked for last. */
  private asked = { name: '', loop: false };

  constructor(data?: SkeletonData) {
    super();
    this.name = 'skeleton';
    if (data) this.data = data;
  }

  /** Another figure goes on with the animation of the former. */
  set data(data: SkeletonData) {
    this.figure?.destroy();
    this.figure = this.put(data.build());
    const player = new Animation();
    player.clips = data.animations;
    player.speed = this.speed;
    player.on('finished', (name: string) => this.onComplete?.(name));
    player.on('looped', (name: string) => this.onComplete?.(name));
    player.on('event', (name: string) => this.onEvent?.(name));
    this.player = this.figure.addComponent(player);
    const { asked, halted } = this;
    if (asked.name) this.setAnimation(asked.name, asked.loop);
    this.paused = halted;
  }

  /** Takes its figure from a path; it stays as it is when there is none. */
  async load(path: string) {
    this.loading++;
    const data = await resources.load<SkeletonData>(path);
    this.loading--;
    if (!this.isValid) return false;
    if (data) this.data = data;
    else if (!this.player && this.asked.name) this.setAnimation(this.asked.name);
    return !!data;
  }

  /** An animation that the figure lacks completes on the next frame, as does any when there is no figure. */
  setAnimation(name: string, loop = false) {
    this.asked = { name, loop };
    const { player } = this;
    if (player) {
      this.halted = false;
      const clip = player.clips[name];
      if (clip) player.clips = { ...player.clips, [name]: { ...clip, loop } };
      player.play(name);
    } else if (!this.loading) {
      frame.after(0, () => this.onComplete?.(name), this);
    }
  }

  /** Seconds of an animation; 0 when the figure lacks it. */
  lengthOf(name: string) {
    return this.player?.clips[name]?.length ?? 0;
  }

  /** Name of the animation that is playing. */
  get animation() {
    return this.player?.current ?? '';
  }

  /** How fast it acts; 0 holds it still, as ice does. */
  get pace() {
    return this.speed;
  }
  set pace(speed: number) {
    this.speed = speed;
    if (this.player) this.player.speed = speed;
  }

  set paused(paused: boolean) {
    this.halted = paused;
    if (this.player) this.player.paused = paused;
  }
}
