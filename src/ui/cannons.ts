// Cannons: each skin is a weapon of its own, whose layers hang on a barrel that turns. It lives a little, and recoils.
import { Container } from 'pixi.js';
import { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { DEGREE } from '#engine/geometry';
import { delay, hide, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { expect } from '#engine/picture';
import { inBrowser, platform } from '#engine/platform';
import type { Sprite } from '#engine/sprite';
import { type BarrelMove, MOVES } from './barrelMoves';
import { face } from './basics';
import { Limbs } from './figures/Limbs';
import { type Sheet, Sheets } from './figures/sheets';
import { glow, sparkle } from './marks';
import { icon } from './pictures';
import { glowFace } from './surfaces';

interface Weapon extends Sheet {
  /** From the point it turns around to its mouth, in units. */
  readonly reach: number;
  /** The colour of its nets, written "red,green,blue". */
  readonly net: string;
  /** Pixels for a unit. */
  readonly sharp: number;
}

const weapons = new Sheets<Weapon>(
  import.meta.glob('./cast/cannons/*.json', { eager: true, import: 'default' }),
  import.meta.glob('./cast/cannons/*.webp', { eager: true, import: 'default', query: '?url' }),
);

/** All skins. */
export const CANNONS = [
  'starter',
  'wave',
  'blossom',
  'jade',
  'phantom',
  'blaze',
  'ice',
  'sea',
  'thunder',
  'emperor',
  'crystal',
  'gatling',
] as const;

export type CannonName = (typeof CANNONS)[number];

export const weaponOf = (name: CannonName) => weapons.tables[name]!;

/** Fetches a weapon that is needed in the middle of a game. */
export const fetchCannon = (name: CannonName) => void (inBrowser && weapons.piecesOf(name));

/** Seconds of a recoil. */
const RECOIL = 0.3;
/** Seconds of these until the barrel is furthest back. */
const BACK = 0.05;
/** Seconds in which a weapon breathes in and out. */
const BREATH = 2.6;

/** How far back it is: a little too far forward at the end. */
function recoil(time: number) {
  if (time >= RECOIL) return 0;
  if (time < BACK) return time / BACK;
  const part = (time - BACK) / (RECOIL - BACK);
  return (1 - part) * Math.cos(part * 4.2);
}

/** The layers of a weapon: those that turn, and what they stand on. */
class Layers extends Component {
  readonly turning = new Container();
  readonly standing = new Container();
  private limbs?: Limbs;
  private time = platform.random() * 5;
  private since = RECOIL;
  private readonly stance = { fire: 0, shots: 0 };
  private wanted?: CannonName;

  /** Takes another look. The former one stays until the pictures of the new one are there. */
  wear(name: CannonName) {
    this.wanted = name;
    const atHand = weapons.atHand(name);
    if (atHand || !inBrowser) return this.build(name);
    expect(weapons.piecesOf(name).then(() => this.wanted === name && this.build(name)));
  }

  private build(name: CannonName) {
    if (this.turning.destroyed) return; // its page has closed meanwhile
    for (const part of this.limbs?.parts ?? []) part.destroy();
    const { sharp } = weaponOf(name);
    this.limbs = new Limbs(weaponOf(name), 'idle');
    this.limbs.addTo(this.turning, (layer) => layer !== 'base');
    this.limbs.addTo(this.standing, (layer) => layer === 'base');
    for (const art of [this.turning, this.standing]) art.scale.set(1 / sharp);
    const pieces = weapons.atHand(name);
    if (pieces) this.limbs.dress(pieces);
    this.update(0);
  }

  shoot() {
    this.since = 0;
    this.stance.shots++;
  }

  override update(dt: number) {
    this.time += dt;
    this.since += dt;
    this.stance.fire = recoil(this.since);
    this.limbs?.take((this.time * Math.PI * 2) / BREATH, 1, this.time, this.stance);
  }
}

/** A cannon that looks up. Its place is the point around which `barrel` turns. */
export class Cannon extends Node {
  /** Turn this one, so that the base stands still. */
  readonly barrel = new Node();
  private readonly layers = this.addComponent(new Layers());
  private readonly power: Sprite;
  private readonly flash: Node;
  private readonly burst: Sprite;
  private readonly animation = this.addComponent(new Animation(MOVES));
  /** The light of a strong cannon. */
  private readonly halo: Sprite;
  /** One for each rank. */
  private readonly gems = new Node();
  private strength = 0;

  constructor(private worn: CannonName = 'starter') {
    super();
    this.setSize(72, 72);
    const light = glowFace(this.light, 1);
    this.power = face(light, [110, 190]);
    this.power.glowing = true;
    this.burst = glow(44, this.light, 1);
    this.flash = new Node().add(this.burst, sparkle(26)).place({ name: 'flash', active: false });
    this.barrel.add(this.power.place({ name: 'power', active: false }), new Node(this.layers.turning), this.flash);
    this.halo = face(light, [150, 150]).place({ active: false });
    this.add(this.halo, new Node(this.layers.standing), this.barrel.place({ name: 'barrel' }), this.gems);
    this.skin = worn;
    this.animation.on('finished', (move: BarrelMove) => {
      // a barrel with power keeps its light from shot to shot
      if (move !== 'fire-power' || this.worn === 'gatling') this.play('standby');
    });
  }

  private get light() {
    return weaponOf(this.worn).net;
  }

  private get reach() {
    return weaponOf(this.worn).reach;
  }

  get skin() {
    return this.worn;
  }
  set skin(name: CannonName) {
    this.worn = name;
    this.layers.wear(name);
    this.burst.picture = this.power.picture = this.halo.picture = glowFace(this.light, 1);
    this.power.y = this.reach / 2;
    this.flash.y = this.reach;
    this.play('standby');
  }

  /** From 0 to 5: a strong cannon is larger, shines, and carries gems. */
  get rank() {
    return this.strength;
  }
  set rank(rank: number) {
    if (rank === this.strength) return;
    this.strength = rank;
    this.barrel.scale = 1 + rank * 0.03;
    this.halo.place({ active: rank > 1, opacity: rank * 30 });
    this.gems.clear();
    for (let i = 0; i < rank; i++) {
      const angle = (i - (rank - 1) / 2) * 0.42;
      this.gems
        .put(icon('gem', 15))
        .at(Math.sin(angle) * 33, -Math.cos(angle) * 33, { angle: (angle * 180) / Math.PI });
    }
  }

  /** Degrees, 0 is up. */
  get aim() {
    return this.barrel.angle;
  }
  set aim(angle: number) {
    this.barrel.angle = angle;
  }

  /** The mouth of the barrel, in the space of the cannon's parent. Spare: nothing uses it at present. */
  get muzzle() {
    const [sin, cos] = [Math.sin(this.aim * DEGREE), Math.cos(this.aim * DEGREE)];
    return { x: this.x - sin * this.reach * this.scaleX, y: this.y + cos * this.reach * this.scaleY };
  }

  play(move: BarrelMove) {
    this.animation.play(move);
  }

  /** The barrel jumps back, and light bursts from its mouth. */
  fire(hasPower = false) {
    this.layers.shoot();
    this.play(hasPower ? 'fire-power' : 'fire');
    this.flash.stop();
    this.flash.place({ scale: 0.55, angle: this.flash.angle + 40, active: true });
    this.flash.run(sequence(scaleTo(0.07, 1.1), delay(0.02), hide()));
  }
}

export const cannon = (name: CannonName = 'starter', size = 1) => new Cannon(name).place({ scale: size });
