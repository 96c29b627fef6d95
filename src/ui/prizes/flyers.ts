// Many small things of one kind in the air: coins above all. They are particles, so that a rain of them costs next to nothing.
import { Particle, ParticleContainer } from 'pixi.js';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';

/** Where a thing is; y runs up. */
export interface Place {
  x: number;
  y: number;
  scale: number;
}

/** Brings a thing to its place, so many seconds after it has been thrown. */
export type Way = (time: number, place: Place) => void;

interface Thing {
  readonly particle: Particle;
  readonly way: Way;
  /** Seconds; below 0, it has still to wait. */
  time: number;
  readonly end: number;
  /** Where in its turn it begins. */
  readonly phase: number;
}

/** Turns a second. */
const SPEED = 1.4;

export class Flyers extends Component {
  /** Pictures of a thing as it turns, all from one sheet. */
  readonly turn!: readonly Picture[];
  readonly size!: number;
  private air!: ParticleContainer;
  private readonly flying: Thing[] = [];
  private readonly spare: Particle[] = [];
  private readonly place: Place = { x: 0, y: 0, scale: 1 };

  override onLoad() {
    const { texture } = this.turn[0]!;
    const dynamicProperties = { position: true, vertex: true, uvs: true, rotation: false, color: false };
    this.air = new ParticleContainer({ texture, dynamicProperties });
    this.node.put(new Node(this.air));
  }

  /** Sends one on its way after so many seconds; its way takes `seconds`. */
  throw(wait: number, seconds: number, way: Way) {
    const particle = this.spare.pop() ?? new Particle({ texture: this.turn[0]!.texture, anchorX: 0.5, anchorY: 0.5 });
    particle.scaleX = particle.scaleY = 0;
    this.air.particleChildren.push(particle);
    this.air.update();
    this.flying.push({ particle, way, time: -wait, end: seconds, phase: this.flying.length * 0.13 });
  }

  override update(dt: number) {
    const { flying, place, turn } = this;
    const natural = this.size / turn[0]!.width;
    for (let i = flying.length - 1; i >= 0; i--) {
      const thing = flying[i]!;
      thing.time += dt;
      if (thing.time < 0) continue;
      if (thing.time >= thing.end) {
        this.land(i);
        continue;
      }
      thing.way(thing.time, place);
      const { particle, time, phase } = thing;
      particle.x = place.x;
      particle.y = -place.y;
      particle.scaleX = particle.scaleY = place.scale * natural;
      particle.texture = turn[Math.floor((time * SPEED + phase) * turn.length) % turn.length]!.texture;
    }
  }

  private land(i: number) {
    const { air, flying } = this;
    this.spare.push(flying[i]!.particle);
    // both lists keep the same order, so that the last one takes the free place in both
    for (const list of [flying, air.particleChildren] as unknown[][]) {
      list[i] = list[list.length - 1];
      list.pop();
    }
    air.update();
  }
}
