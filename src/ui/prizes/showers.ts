// Coins, magic stones and confetti in the air: a rain from above, or a fountain that throws them out.
import { Container, Sprite as PixiSprite, type Texture } from 'pixi.js';
import { Component } from '#engine/component';
import { DEGREE, lerp } from '#engine/geometry';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { type Draw, fillCircle, once, painted, wash } from '../paint';
import { pictureOf } from '../pictures';
import { coinTurn } from './coins';

const PAPER = [0xff4f6d, 0xffd23d, 0x37d67a, 0x3fb8ff, 0xb06bff, 0xff8a2a, 0xffffff, 0xff7ad0];

/** White, so that one picture serves all colours. */
const paperFaces = once(() => {
  const paper = (draw: Draw) =>
    painted(26, 14, 1, (ctx) => {
      ctx.fillStyle = ctx.strokeStyle = '#fff';
      draw(ctx);
    }).texture;
  return [
    paper((ctx) => {
      wash(ctx, [6, 3, 14, 9], '#d8dce4');
      wash(ctx, [6, 3, 14, 4], '#fff');
    }),
    paper((ctx) => fillCircle(ctx, 13, 7, 5, '#fff')),
    paper((ctx) => {
      ctx.lineWidth = 3.2;
      ctx.lineCap = 'round';
      ctx.beginPath();
      for (let i = 0; i <= 16; i++) ctx.lineTo(2 + i * 1.4, 7 + Math.sin(i * 0.85) * 3.6);
      ctx.stroke();
    }),
  ];
});

/** Width of one at size 1. */
const WIDE = 64;

/** Their pictures, in the order of a turn. */
const TURNS = { coins: coinTurn, stones: () => [pictureOf('stoneViolet')] };

export interface ShowerLook {
  readonly what: keyof typeof TURNS | 'confetti';
  /** A second. */
  readonly rate: number;
  /** Thrown out from the node's place instead of falling from above. */
  readonly fountain?: boolean;
  /** Width of the rain. */
  readonly width?: number;
  readonly size?: readonly [least: number, most: number];
}

interface Flake {
  readonly sprite: PixiSprite;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  turn: number;
  turning: number;
  spin: number;
  size: number;
}

/** Below this, nothing is seen any more. */
const FLOOR = -460;

/** Units a second by which they fall faster every second. */
const GRAVITY = { coins: 620, stones: 620, confetti: 240 };
/** Paper sails: every second, the air takes this part of its speed aside. */
const AIR = 1.4;
/** Units a second that the smallest pieces of paper fall; larger ones are slower. */
const SAILING = 230;

export class Shower extends Component {
  /** Switched off, what is in the air still falls. */
  emitting = true;
  private readonly air = new Container();
  private readonly flying: Flake[] = [];
  private readonly spare: PixiSprite[] = [];
  private due = 0;

  constructor(private readonly look: ShowerLook) {
    super();
  }

  override onLoad() {
    this.node.put(new Node(this.air));
  }

  /** Throws many at once. */
  burst(count: number) {
    for (let i = 0; i < count; i++) this.emit();
  }

  override update(passed: number) {
    const dt = Math.min(passed, 0.25); // nothing is made up for after a pause
    if (this.emitting) this.due += this.look.rate * dt;
    for (; this.due >= 1; this.due--) this.emit();
    const { what } = this.look;
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const one = this.flying[i]!;
      one.speedY -= GRAVITY[what] * dt;
      if (what === 'confetti') {
        one.speedX -= one.speedX * AIR * dt;
        one.speedY = Math.max(one.speedY, one.size * 40 - SAILING);
        one.x += Math.sin(one.turn * 5) * 40 * dt;
      }
      one.x += one.speedX * dt;
      one.y += one.speedY * dt;
      one.turn += one.turning * dt;
      if (one.y < FLOOR) this.land(i);
      else this.place(one);
    }
  }

  private place({ sprite, x, y, turn, size, spin }: Flake) {
    sprite.position.set(x, -y);
    const { what } = this.look;
    if (what === 'confetti') {
      sprite.rotation = spin + turn * 1.3;
      sprite.scale.set(size, size * Math.cos(turn * 6));
      return;
    }
    const turns = TURNS[what]();
    const { texture, width } = turns[Math.floor(turn * turns.length) % turns.length]!;
    sprite.texture = texture;
    sprite.rotation = spin + turn * 0.5;
    sprite.scale.set((size * WIDE) / width);
  }

  private land(i: number) {
    const { sprite } = this.flying[i]!;
    sprite.visible = false;
    this.spare.push(sprite);
    this.flying[i] = this.flying[this.flying.length - 1]!;
    this.flying.pop();
  }

  private emit() {
    const { what, fountain, width = 1300, size = what === 'confetti' ? [0.7, 1.3] : [0.35, 0.85] } = this.look;
    const any = (from: number, to: number) => lerp(from, to, platform.random());
    const sprite = this.spare.pop() ?? this.air.addChild(new PixiSprite({ anchor: 0.5 }));
    if (what === 'confetti') {
      sprite.texture = pick<Texture>(paperFaces());
      sprite.tint = pick(PAPER);
    }
    sprite.visible = true;
    const direction = any(30, 150) * DEGREE;
    const force = any(380, 900);
    const flake: Flake = {
      sprite,
      x: fountain ? any(-20, 20) : any(-width / 2, width / 2),
      y: fountain ? 0 : any(350, 420),
      speedX: fountain ? Math.cos(direction) * force : any(-30, 30),
      speedY: fountain ? Math.sin(direction) * force : any(-260, -60),
      turn: platform.random(),
      turning: any(0.7, 1.8),
      spin: any(0, 6),
      size: any(...size),
    };
    this.place(flake);
    this.flying.push(flake);
  }
}

const pick = <T>(from: readonly T[]) => from[Math.floor(platform.random() * from.length)]!;

/** `shower({ what: 'coins', rate: 30 })` rains as long as it is there; what must stay readable lies above it. */
export const shower = (look: ShowerLook) => new Node().addComponent(new Shower(look));
