// Skeletons: a figure of several nodes with the animations that it knows.
import { Animation, type Clip } from './clips';
import { Node } from './node';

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
  private readonly player = new Animation();

  constructor({ build, animations }: SkeletonData) {
    super();
    this.name = 'skeleton';
    const { player } = this;
    player.clips = animations;
    player.on('finished', (name: string) => this.onComplete?.(name));
    player.on('looped', (name: string) => this.onComplete?.(name));
    player.on('event', (name: string) => this.onEvent?.(name));
    this.put(build()).addComponent(player);
  }

  /** An animation that the figure lacks completes on the next frame. */
  setAnimation(name: string, loop = false) {
    const { player } = this;
    const clip = player.clips[name];
    if (clip) player.clips = { ...player.clips, [name]: { ...clip, loop } };
    player.play(name);
  }

  /** Seconds of an animation; 0 when the figure lacks it. */
  lengthOf(name: string) {
    return this.player.clips[name]?.length ?? 0;
  }

  /** Name of the animation that is playing. */
  get animation() {
    return this.player.current;
  }

  /** How fast it acts; 0 holds it still, as ice does. */
  get pace() {
    return this.player.speed;
  }
  set pace(speed: number) {
    this.player.speed = speed;
  }
}
