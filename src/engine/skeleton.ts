// Skeletons: a figure of several nodes with the animations that it knows, exchangeable as a whole.
import { Animation, type Clip } from './clips';
import { Node } from './node';
import { resources } from './resources';

export interface SkeletonData {
  /** Builds the figure; its nodes' names are what the animations and `bone` go by. */
  readonly build: () => Node;
  readonly animations: { readonly [name: string]: Clip };
}

/** Told when an animation ends, or a round of a looping one, with its name. */
type Completion = (animation: string) => void;

export class Skeleton extends Node {
  onComplete?: Completion;
  private figure?: Node;
  private player?: Animation;
  private speed = 1;
  private last = { name: '', loop: false };

  constructor(data?: SkeletonData) {
    super();
    this.name = 'skeleton';
    if (data) this.data = data;
  }

  set data(data: SkeletonData) {
    this.figure?.destroy();
    this.figure = this.put(data.build());
    this.player = this.figure.addComponent(new Animation(data.animations));
    this.player.speed = this.speed;
    for (const end of ['finished', 'looped'] as const) {
      this.player.on(end, (name: string) => this.onComplete?.(name));
    }
    if (this.last.name) this.setAnimation(this.last.name, this.last.loop);
  }

  /** Takes its figure from a path; it stays as it is when there is none. */
  async load(path: string) {
    const data = await resources.load<SkeletonData>(path);
    if (data && this.isValid) this.data = data;
    return !!data;
  }

  /** An animation that the figure lacks completes on the next frame. */
  setAnimation(name: string, loop = false) {
    this.last = { name, loop };
    const { player } = this;
    if (!player) return;
    const clip = player.clips[name];
    if (clip) player.clips = { ...player.clips, [name]: { ...clip, loop } };
    player.play(name);
  }

  get animation() {
    return this.player?.current ?? '';
  }

  set timeScale(speed: number) {
    this.speed = speed;
    if (this.player) this.player.speed = speed;
  }
  set paused(paused: boolean) {
    if (this.player) this.player.paused = paused;
  }

  /** A node of the figure, to hang something on. */
  bone(path: string) {
    return this.figure?.find(path);
  }
}
