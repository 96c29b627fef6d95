// One busy table with a boss and a prize game, built twice from the same pictures: with the game's own pieces, and with nothing but PixiJS.
import {
  BitmapText,
  Container,
  Mesh,
  type MeshGeometry,
  Particle,
  ParticleContainer,
  Sprite as PixiSprite,
} from 'pixi.js';
import { frame } from '#engine/frame';
import { forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import { amount, fish, icon, type PictureName, pictureOf, rays } from '#ui';
import { gridOver, Skin } from '#ui/bending';
import { coinTurn } from '#ui/prizes/coins';
import { shadeOf } from '#ui/sea/shades';
import { bullet, cannon, Flyers, net, type Serpent, serpent, wheel } from '#ui/table';
import type { Contestant } from './race';

const WIDTH = 1136;
const HEIGHT = 640;
export const COUNTS = { fish: 150, bullets: 60, nets: 40, coins: 120, seats: 4 };

/** Seconds: all four cannons fire without a pause. */
const BETWEEN_SHOTS = 0.18;
/** How far a barrel jumps back. */
const RECOIL = 11;
/** The part of the time between two shots in which it returns. */
const RETURNS = 0.7;
/** The part of that time in which the light of a shot is seen. */
const SHINES = 0.5;

const SWIMMERS: PictureName[] = ['fish', 'tropicalFish', 'blowfish', 'turtle', 'shark', 'squid', 'jellyfish', 'crab'];

/** Everything drifts across the table and comes in again on the other side. */
interface Mover {
  x: number;
  y: number;
  vx: number;
  vy: number;
}

const wrap = (value: number, size: number) => ((value % size) + size) % size;

function movers(count: number, speed: number): Mover[] {
  return Array.from({ length: count }, (_, i) => ({
    x: (i * 193) % WIDTH,
    y: (i * 331) % HEIGHT,
    vx: speed * Math.cos(i),
    vy: speed * Math.sin(i),
  }));
}

function drift(all: readonly Mover[], dt: number, put: (x: number, y: number, i: number) => void) {
  all.forEach((one, i) => {
    one.x = wrap(one.x + one.vx * dt, WIDTH);
    one.y = wrap(one.y + one.vy * dt, HEIGHT);
    put(one.x, one.y, i);
  });
}

/** Degrees a second at which the light behind a boss turns. */
const LIGHT_TURNS = 18;
/** Degrees a second at which a wheel turns that has been spun. */
const WHEEL_TURNS = 400;

/** The dearest boss with its light, and the wheel that another has left behind. */
function boss() {
  const light = rays(300);
  const prize = wheel(180, [MULTIPLES, FACTORS]);
  const node = new Node().add(light.at(-260, 0), prize.at(230, 0));
  const dragon = serpent('twoHeadedDragon', 360).at(-260, 0);
  return { node: node.at(WIDTH / 2, HEIGHT / 2), light, prize, dragon };
}
const MULTIPLES = ['50', '100', '150', '200', '250', '300', '400', '500'];
const FACTORS = ['1', '1.2', '1.5', '2', '3', '5'];

/** What the game draws it with. */
export function ours(): Contestant {
  const field = new Node();
  const { node: guest, light, prize, dragon } = boss();
  guest.add(dragon);
  light.run(forever(rotateBy(360 / LIGHT_TURNS, 360)));
  for (const ring of prize.rings) ring.run(forever(rotateBy(360 / WHEEL_TURNS, -360)));
  field.add(guest);
  const groups = [
    { nodes: Array.from({ length: COUNTS.fish }, (_, i) => fish(SWIMMERS[i % 8]!, 40 + (i % 5) * 12)), speed: 40 },
    { nodes: Array.from({ length: COUNTS.nets }, () => net('starter', 46)), speed: 5 },
    { nodes: Array.from({ length: COUNTS.bullets }, () => bullet('starter')), speed: 1000 },
  ].map(({ nodes, speed }) => ({ nodes: nodes as Node[], all: movers(nodes.length, speed) }));
  for (const { nodes } of groups) field.add(...nodes);
  const coins = movers(COUNTS.coins, 300);
  const air = Object.assign(new Flyers(), { turn: coinTurn(), size: 34 });
  field.add(new Node().place({ name: 'coins' }));
  field.find('coins')!.addComponent(air);
  const seats = movers(COUNTS.seats, 0).map(({ x, y }, i) => {
    const score = amount(0, 20).at(x, y - 40);
    const gun = cannon('wave').at(x, y);
    field.add(gun, score);
    return { score, gun, i };
  });
  stage.world.put(field);
  for (const one of coins) {
    air.throw(0, Number.POSITIVE_INFINITY, (_, place) => {
      place.x = one.x;
      place.y = one.y;
    });
  }
  let time = 0;
  let shots = 0;
  return {
    view: field.view,
    step(dt) {
      drift(coins, dt, () => {});
      for (const { nodes, all } of groups) drift(all, dt, (x, y, i) => nodes[i]!.setPosition(x, y));
      time += dt;
      dragon.steer(10 * Math.sin(time), 1, time * 60, 300);
      for (const { score, i } of seats) score.text = Math.floor(time * 10) * 100 + i;
      if (time > shots * BETWEEN_SHOTS) {
        shots++;
        for (const { gun } of seats) gun.fire();
      }
      frame.step(dt);
    },
  };
}

/** The least that PixiJS needs for the same picture. */
export function bare(): Contestant {
  const field = new Container();
  const { node, light, prize, dragon } = boss();
  const copies = new Map<Container, Container>();
  const guest = field.addChild(copyOf(node.view, copies));
  const sprites = (count: number, node: Sprite) =>
    Array.from({ length: count }, () => field.addChild(spriteLike(node)));
  const swimmers = Array.from({ length: COUNTS.fish }, (_, i) => swimmer(field, SWIMMERS[i % 8]!, 40 + (i % 5) * 12));
  const wind = winding(guest, dragon);
  const groups = [
    { nodes: swimmers.map(({ node }) => node), all: movers(COUNTS.fish, 40) },
    { nodes: sprites(COUNTS.nets, net('starter', 46)), all: movers(COUNTS.nets, 5) },
    { nodes: sprites(COUNTS.bullets, bullet('starter')), all: movers(COUNTS.bullets, 1000) },
  ];
  const coins = movers(COUNTS.coins, 300);
  const turn = coinTurn();
  const rain = particles(field, COUNTS.coins, turn[0]!, 34 / turn[0]!.width);
  const gun = cannon('wave');
  const seats = movers(COUNTS.seats, 0).map(({ x, y }) => {
    const flash = gun.barrel.find('flash')!;
    const parts = [icon('cannonWave', 120), ...flash.children].map((part) =>
      field.addChild(spriteLike(part as Sprite)),
    );
    for (const part of parts) part.position.set(x, -y);
    const lights = parts.slice(1);
    for (const light of lights) light.y -= flash.y;
    const style = { fontFamily: 'starter', fontSize: 20 };
    const score = field.addChild(new BitmapText({ text: '0', anchor: 0.5, x, y: 40 - y, style }));
    return { score, barrel: parts[0]!, lights, y };
  });
  stage.world.view.addChild(field);
  let time = 0;
  return {
    view: field,
    step(dt) {
      time += dt;
      copies.get(light.view)!.angle = -LIGHT_TURNS * time;
      for (const ring of prize.rings) copies.get(ring.view)!.angle = WHEEL_TURNS * time;
      for (const { nodes, all } of groups) drift(all, dt, (x, y, i) => nodes[i]!.position.set(x, -y));
      for (const one of swimmers) one.bend(time);
      wind(time);
      drift(coins, dt, (x, y, i) => {
        const coin = rain[i]!;
        coin.x = x;
        coin.y = -y;
        coin.texture = turn[Math.floor((time * 1.4 + i * 0.13) * turn.length) % turn.length]!.texture;
      });
      const since = (time % BETWEEN_SHOTS) / BETWEEN_SHOTS;
      seats.forEach(({ score, barrel, lights, y }, i) => {
        score.text = String(Math.floor(time * 10) * 100 + i);
        barrel.y = RECOIL * Math.max(0, 1 - since / RETURNS) - y;
        for (const light of lights) light.visible = since < SHINES;
      });
    },
  };
}

/** The sprites that a screen consists of, in containers where something turns. */
function copyOf(view: Container, copies: Map<Container, Container>): Container {
  const copy =
    view instanceof PixiSprite
      ? new PixiSprite({ texture: view.texture, anchor: view.anchor, blendMode: view.blendMode })
      : new Container({ visible: view.visible });
  copies.set(view, copy);
  copy.position.copyFrom(view.position);
  copy.scale.copyFrom(view.scale);
  copy.rotation = view.rotation;
  if (view.children.length) copy.addChild(...view.children.map((child) => copyOf(child, copies)));
  return copy;
}

/** Nothing but the sprite that one of our nodes shows. */
function spriteLike({ view }: Sprite) {
  const { texture, anchor, scale, blendMode } = view as PixiSprite;
  return new PixiSprite({ texture, anchor, scale, blendMode });
}

/** What PixiJS has for many small things that only move and turn. */
function particles(parent: Container, count: number, { texture }: Picture, scale: number) {
  const dynamicProperties = { position: true, uvs: true, vertex: false, rotation: false, color: false };
  const air = parent.addChild(new ParticleContainer({ texture, dynamicProperties }));
  return Array.from({ length: count }, () =>
    air.addParticle(new Particle({ texture, anchorX: 0.5, anchorY: 0.5, scaleX: scale, scaleY: scale })),
  );
}

/** Two meshes over one grid: the body and its shadow, bent by the same wave, by the shortest way that PixiJS has. */
function swimmer(parent: Container, name: PictureName, size: number) {
  const [columns, rows, side] = [9, 3, pictureOf(name).width];
  const geometry = gridOver(columns, rows);
  const node = parent.addChild(new Container({ scale: size / side }));
  const shade = node.addChild(new Skin({ geometry, texture: shadeOf(name), alpha: 0.28 }));
  shade.position.set(side * 0.1, side * 0.2);
  const body = node.addChild(new Skin({ geometry, texture: pictureOf(name).texture }));
  const { positions } = geometry;
  const bend = (time: number) => {
    for (let column = 0; column < columns; column++) {
      const x = column / (columns - 1);
      const wave = Math.sin(x * 5 - time * 6) * 0.07 * (0.15 + x * x);
      for (let row = 0; row < rows; row++) {
        const at = (row * columns + column) * 2;
        positions[at] = (x - 0.5) * side;
        positions[at + 1] = (row / (rows - 1) - 0.5 + wave) * side;
      }
    }
    body.moved();
    shade.moved();
  };
  return { node, bend };
}

/** What the game's dragon consists of, without its life: one wave carries all its points, and whatever hangs on them. */
function winding(parent: Container, dragon: Serpent) {
  dragon.wake(); // it asks for its pictures
  const parts = partsOf(parent.addChild(dragon.view));
  const meshes = parts
    .filter((it) => it instanceof Mesh)
    .map((mesh) => ({ mesh, rest: mesh.geometry.positions.slice() }));
  const sprites = parts.filter((it) => it instanceof PixiSprite).map((sprite) => ({ sprite, rest: sprite.y }));
  return (time: number) => {
    for (const { sprite, rest } of sprites) sprite.y = rest + 20 * Math.sin(sprite.x * 0.02 - time * 3);
    for (const { mesh, rest } of meshes) {
      const { positions } = mesh.geometry;
      for (let i = 0; i < rest.length; i += 2) {
        positions[i + 1] = rest[i + 1]! + 20 * Math.sin(rest[i]! * 0.02 - time * 3);
      }
      if (mesh instanceof Skin) mesh.moved();
      else for (const name of ['aPosition', 'aSide']) mesh.geometry.getBuffer(name).update(); // the light falls anew
    }
  };
}

const partsOf = (view: Container): (PixiSprite | Mesh<MeshGeometry>)[] =>
  view.children.flatMap((it) => (it instanceof Mesh || it instanceof PixiSprite ? [it] : partsOf(it)));
