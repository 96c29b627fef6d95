// Cannons: their barrels, what these do, and the flash at the muzzle.
import { Animation } from '../engine/clips';
import { DEGREE } from '../engine/geometry';
import { delay, hide, scaleTo, sequence } from '../engine/motion';
import { Node } from '../engine/node';
import type { Sprite } from '../engine/sprite';
import { type BarrelMove, MOVES } from './barrelMoves';
import { face } from './basics';
import { collage, stamp } from './collage';
import { gatlingFace, TURNS } from './gatlingGun';
import { glow, sparkle } from './marks';
import {
  BRASS,
  type Ctx,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  horizontalGradient,
  mirrored,
  once,
  painted,
  radialGradient,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from './paint';
import { icon, type PictureName } from './pictures';
import { glowFace, SHADOW } from './surfaces';

interface CannonLook {
  /** Light side, dark side, outline. */
  readonly colours: readonly [light: string, dark: string, ink: string];
  /** The light of its shots, written "red,green,blue". */
  readonly light: string;
  /** Metal of rings and rim: light, middle, dark. */
  readonly metal?: readonly [string, string, string];
  /** What it wears besides. */
  readonly decor?: 'wings' | 'fins' | 'spikes' | 'crystals';
  /** A sign in the middle of its base. */
  readonly badge?: PictureName;
  /** Six of them turn. */
  readonly barrels?: 1 | 2 | 6;
}

/** A new skin is a new row. */
export const CANNONS = {
  gold: { colours: ['#ffd764', '#e88a10', '#5a2a00'], light: '255,205,70' },
  blue: { colours: ['#7fd8ff', '#1673c8', '#0a2c5c'], light: '90,190,255' },
  pink: { colours: ['#ffa3d4', '#d2347f', '#5c0a35'], light: '255,120,200' },
  green: { colours: ['#b4f07c', '#3a9e2a', '#12421a'], light: '150,240,100' },
  violet: { colours: ['#d8a8ff', '#7a34d8', '#2c0a68'], light: '190,120,255', decor: 'wings' },
  red: { colours: ['#ffb08a', '#d8301c', '#5a0c0c'], light: '255,130,70', decor: 'spikes', badge: 'fire' },
  ice: {
    colours: ['#f0feff', '#6ac0f0', '#174a80'],
    light: '170,240,255',
    metal: ['#ffffff', '#b8d8f0', '#5a88b4'],
    decor: 'crystals',
    badge: 'snowflake',
  },
  sea: { colours: ['#8af4dc', '#0d9a94', '#053c48'], light: '90,250,210', decor: 'fins', badge: 'shell' },
  thunder: {
    colours: ['#fff07a', '#5a3ad8', '#1c0f5c'],
    light: '200,170,255',
    metal: ['#ffffff', '#b0a4f0', '#5a48a8'],
    decor: 'spikes',
    badge: 'shiningStar',
  },
  royal: {
    colours: ['#ff8a9a', '#b8143c', '#4a0418'],
    light: '255,215,90',
    decor: 'wings',
    badge: 'crown',
    barrels: 2,
  },
  /** That of the energy room, shot with crystals. */
  energy: {
    colours: ['#ffa8f4', '#b428cc', '#3a0650'],
    light: '255,140,235',
    decor: 'wings',
    badge: 'gem',
  },
  /** The free gun. */
  gatling: {
    colours: ['#ffb08a', '#d8301c', '#2a0c14'],
    light: '255,190,70',
    badge: 'star',
    barrels: 6,
  },
} as const satisfies Record<string, CannonLook>;

export type CannonName = keyof typeof CANNONS;

export const lookOf = (name: CannonName): CannonLook => CANNONS[name];

// ── the cannon ──

const TUBE = 'M17 16 L43 16 L48 100 L12 100 Z';

function paintTube(ctx: Ctx, { colours: [light, dark, ink], metal = BRASS }: CannonLook) {
  const enamel = horizontalGradient(ctx, 10, 50, { 0: dark, 0.3: light, 0.45: '#fff', 0.62: light, 1: dark });
  drawLine(ctx, TUBE, [ink, 7]);
  fillPath(ctx, TUBE, enamel);
  const brass = horizontalGradient(ctx, 10, 50, { 0: metal[1], 0.4: metal[0], 1: metal[2] });
  for (const y of [44, 70]) {
    const taper = (100 - y) * 0.05; // the tube is narrower further up
    wash(ctx, [11 + taper, y - 1.5, 38 - taper * 2, 10], ink);
    wash(ctx, [12 + taper, y, 36 - taper * 2, 7], brass);
  }
  const rim = horizontalGradient(ctx, 8, 52, { 0: metal[2], 0.38: metal[0], 0.6: metal[1], 1: metal[2] });
  strokeBox(ctx, [8, 4, 44, 18], 8, ink, 7);
  fillBox(ctx, [8, 4, 44, 18], 8, rim);
  fillEllipse(ctx, 30, 8.5, 14, 3.2, 'rgba(60,20,0,.85)');
}

/** Shapes on the right side of the barrel; the left one is their mirror image. */
const DECOR = {
  wings: ['M18 62 Q44 44 60 14 Q62 40 54 52 Q58 54 50 66 Q50 70 40 78 Q30 84 18 84 Z'],
  fins: ['M16 30 Q36 34 42 62 Q30 58 17 60 Z', 'M19 64 Q40 66 46 94 Q32 86 20 90 Z'],
  spikes: ['M15 30 L36 22 L18 46 Z', 'M17 52 L42 44 L20 70 Z', 'M19 76 L46 70 L21 94 Z'],
  crystals: ['M16 40 L34 16 L38 34 L19 60 Z', 'M19 62 L46 36 L48 58 L21 86 Z'],
} as const;

function paintDecor(ctx: Ctx, { decor, colours: [light, dark, ink], metal = BRASS }: CannonLook) {
  if (!decor) return;
  const tones = decor === 'wings' || decor === 'spikes' ? metal : ['#fff', light, dark];
  mirrored(ctx, 30, () => {
    for (const shape of DECOR[decor]) {
      drawLine(ctx, shape, [ink, 6]);
      fillPath(ctx, shape, verticalGradient(ctx, 10, 96, ...tones));
    }
  });
}

const barrelFace = once((name: CannonName) => {
  const look = lookOf(name);
  if (look.barrels === 6) return gatlingFace(0);
  return painted(60, 104, 36, (ctx) => {
    paintDecor(ctx, look);
    if (look.barrels !== 2) return paintTube(ctx, look);
    for (const x of [-2, 26]) {
      ctx.save();
      ctx.translate(x, 0);
      ctx.scale(0.6, 1);
      paintTube(ctx, look);
      ctx.restore();
    }
  });
});

const baseFace = once((name: CannonName) => {
  const { colours, metal = BRASS, badge } = lookOf(name);
  const [light, dark, ink] = colours;
  return collage(72, 72, 12, (ctx) => {
    withShadow(ctx, SHADOW, 8, 4, () => fillCircle(ctx, 36, 36, 35, ink));
    fillCircle(ctx, 36, 36, 32, verticalGradient(ctx, 0, 72, ...metal));
    fillCircle(ctx, 36, 36, 25.5, ink);
    fillCircle(ctx, 36, 36, 23.5, radialGradient(ctx, 30, 26, 2, 30, '#fff', light, dark));
    for (let rivet = 0; rivet < 8; rivet++) {
      const direction = rivet * 45 * DEGREE + 0.4;
      fillCircle(ctx, 36 + Math.cos(direction) * 28.8, 36 + Math.sin(direction) * 28.8, 1.8, 'rgba(40,20,10,.6)');
    }
    if (badge) stamp(ctx, badge, 36, 36, 34);
    else fillEllipse(ctx, 30, 26, 9, 5.5, 'rgba(255,255,255,.65)', -0.6);
  });
});

/** Paints what a cannon will need that changes in the middle of a game. */
export function paintCannon(name: CannonName) {
  barrelFace(name);
  baseFace(name);
  if (lookOf(name).barrels === 6) for (let turn = 1; turn < TURNS; turn++) gatlingFace(turn);
}

/** How far the barrel reaches, from the point it turns around. */
const REACH = 104;
/** From the middle to the mouth of either of two barrels. */
const TWIN = 14;

/** A cannon that looks up. Its place is the middle of the base, around which `barrel` turns. */
export class Cannon extends Node {
  /** Turn this one, so that the base stands still. */
  readonly barrel = new Node();
  readonly base: Sprite;
  private readonly tube: Sprite;
  private readonly power: Sprite;
  private readonly flash: Node;
  private readonly burst: Sprite;
  private readonly animation = this.addComponent(new Animation(MOVES));
  private phase = 0;
  /** Light and gems that come with strength. */
  private readonly halo: Sprite;
  private readonly gems = new Node();
  private strength = 0;

  constructor(private worn: CannonName = 'gold') {
    super();
    this.setSize(72, 72);
    this.tube = face(barrelFace(worn)).place({ name: 'tube' });
    this.tube.setAnchor(0.5, -0.02);
    this.power = face(glowFace(lookOf(worn).light, 1), [110, 190]);
    this.power.glowing = true;
    this.burst = glow(44, lookOf(worn).light, 1);
    this.flash = new Node().add(this.burst, sparkle(26)).at(0, REACH - 8, { name: 'flash', active: false });
    this.base = face(baseFace(worn));
    this.barrel.add(this.power.at(0, REACH / 2, { name: 'power', active: false }), this.tube, this.flash);
    this.halo = face(glowFace(lookOf(worn).light, 1), [150, 150]).place({ active: false });
    this.add(this.halo, this.barrel.place({ name: 'barrel' }), this.base.place({ name: 'base' }), this.gems);
    this.animation.on('finished', (move: BarrelMove) => {
      // a barrel with power keeps its light from shot to shot
      if (move !== 'fire-power' || this.isGatling) this.play('standby');
    });
  }

  get skin() {
    return this.worn;
  }
  set skin(name: CannonName) {
    this.worn = name;
    this.tube.picture = barrelFace(name);
    this.base.picture = baseFace(name);
    this.burst.picture = this.power.picture = this.halo.picture = glowFace(lookOf(name).light, 1);
    this.play('standby');
  }

  /** From 0 to 5: a strong cannon is larger, shines, and carries gems. */
  get rank() {
    return this.strength;
  }
  set rank(rank: number) {
    if (rank === this.strength) return;
    this.strength = rank;
    this.barrel.scale = 1 + rank * 0.045;
    this.halo.place({ active: rank > 1, opacity: rank * 30 });
    this.gems.clear();
    for (let i = 0; i < rank; i++) {
      const angle = (i - (rank - 1) / 2) * 0.42;
      this.gems
        .put(icon('gem', 15))
        .at(Math.sin(angle) * 33, -Math.cos(angle) * 33, { angle: (angle * 180) / Math.PI });
    }
  }

  private get isGatling() {
    return lookOf(this.worn).barrels === 6;
  }

  /** Degrees, 0 is up. */
  get aim() {
    return this.barrel.angle;
  }
  set aim(angle: number) {
    this.barrel.angle = angle;
  }

  /** The mouth of the barrel, in the space of the cannon's parent. */
  get muzzle() {
    const [sin, cos] = [Math.sin(this.aim * DEGREE), Math.cos(this.aim * DEGREE)];
    return { x: this.x - sin * REACH * this.scaleX, y: this.y + cos * REACH * this.scaleY };
  }

  play(move: BarrelMove) {
    this.animation.play(move);
  }

  /** The barrel jumps back, light bursts from its mouth; that of the free gun turns instead. */
  fire(hasPower = false) {
    this.play(hasPower ? 'fire-power' : 'fire');
    if (this.isGatling) {
      this.phase = (this.phase + 1) % TURNS;
      this.tube.picture = gatlingFace(this.phase);
      return;
    }
    this.flash.stop();
    this.flash.x = this.nextMouth();
    this.flash.place({ scale: 0.55, angle: this.flash.angle + 40, active: true });
    this.flash.run(sequence(scaleTo(0.07, 1.1), delay(0.02), hide()));
  }

  /** Two barrels take turns. */
  private nextMouth() {
    if (lookOf(this.worn).barrels !== 2) return 0;
    return this.flash.x > 0 ? -TWIN : TWIN;
  }
}

export const cannon = (name: CannonName = 'gold', size = 1) => new Cannon(name).place({ scale: size });
