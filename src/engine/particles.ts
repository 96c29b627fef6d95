// Particles: many small pictures that rise, fall or fly apart, and are used again and again.
import { Container, Sprite as PixiSprite } from 'pixi.js';
import { Component } from './component';
import { DEGREE, lerp } from './geometry';
import { Node } from './node';
import type { Picture } from './picture';
import { platform } from './platform';

/** From the lowest to the highest value. */
type Range = readonly [low: number, high: number];

export interface Emission {
  readonly pictures: readonly Picture[];
  /** A second. */
  readonly rate: number;
  /** Seconds. */
  readonly life: Range;
  /** Where they begin, around the node. */
  readonly x?: Range;
  readonly y?: Range;
  /** A second; y up. */
  readonly speedX?: Range;
  readonly speedY?: Range;
  readonly scale?: Range;
  /** Degrees a second. */
  readonly spin?: Range;
  /** Swings sideways by that much. */
  readonly sway?: number;
  readonly opacity?: number;
}

interface Particle {
  sprite: PixiSprite;
  age: number;
  life: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  spin: number;
  phase: number;
}

export class Particles extends Component {
  /** Switched off, those on their way end their flight. */
  emitting = true;
  private readonly cloud = new Container();
  private readonly flying: Particle[] = [];
  private readonly spare: PixiSprite[] = [];
  private due = 0;

  constructor(readonly emission: Emission) {
    super();
  }

  override onLoad() {
    this.node.put(new Node(this.cloud).place({ name: 'particles' }));
  }

  /** Lets time pass, so that a sea is full of bubbles from its first picture on. */
  warm(seconds: number) {
    for (let time = 0; time < seconds; time += 0.1) this.update(0.1);
  }

  override update(passed: number) {
    const { emission } = this;
    const dt = Math.min(passed, 0.25); // nothing is made up for after a pause
    if (this.emitting) {
      this.due += emission.rate * dt;
      for (; this.due >= 1; this.due--) this.emit();
    }
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const one = this.flying[i]!;
      one.age += dt;
      if (one.age >= one.life) {
        one.sprite.visible = false;
        this.spare.push(one.sprite);
        this.flying[i] = this.flying[this.flying.length - 1]!;
        this.flying.pop();
        continue;
      }
      one.x += one.vx * dt;
      one.y += one.vy * dt;
      const part = one.age / one.life;
      one.sprite.position.set(one.x + Math.sin(one.age * 2 + one.phase) * (emission.sway ?? 0), -one.y);
      one.sprite.rotation += one.spin * dt;
      one.sprite.alpha = (emission.opacity ?? 1) * Math.min(1, part * 8, (1 - part) * 4);
    }
  }

  private emit() {
    const { pictures, life, x, y, speedX, speedY, scale, spin } = this.emission;
    const between = (range: Range | undefined, rest = 0) =>
      range ? lerp(range[0], range[1], platform.random()) : rest;
    const picture = pictures[Math.floor(platform.random() * pictures.length)];
    if (!picture) return;
    const sprite = this.spare.pop() ?? this.cloud.addChild(new PixiSprite({ anchor: 0.5 }));
    sprite.texture = picture.texture;
    sprite.visible = true;
    sprite.alpha = 0;
    sprite.scale.set(between(scale, 1));
    const particle = { sprite, age: 0, life: between(life, 1), x: between(x), y: between(y) };
    const flight = { vx: between(speedX), vy: between(speedY), spin: -between(spin) * DEGREE };
    this.flying.push({ ...particle, ...flight, phase: platform.random() * 6 });
  }
}
