// One busy table, built twice from the same pictures: with the game's own pieces, and with nothing but PixiJS.
import { BitmapText, Container, Mesh, MeshGeometry, Sprite as PixiSprite } from 'pixi.js';
import { frame } from '../../src/engine/frame';
import { Node } from '../../src/engine/node';
import type { Picture } from '../../src/engine/picture';
import type { Sprite } from '../../src/engine/sprite';
import { stage } from '../../src/engine/stage';
import { amount, bullet, cannon, Flyers, fish, net, type PictureName, pictureOf } from '../../src/ui';
import { coinTurn } from '../../src/ui/riches';
import { shadeOf } from '../../src/ui/shades';
import type { Contestant } from './race';

const [WIDTH, HEIGHT] = [1136, 640];
export const COUNTS = { fish: 150, bullets: 60, nets: 40, coins: 120, seats: 4 };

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

/** What the game draws it with. */
export function ours(): Contestant {
  const field = new Node();
  const groups = [
    { nodes: Array.from({ length: COUNTS.fish }, (_, i) => fish(SWIMMERS[i % 8]!, 40 + (i % 5) * 12)), speed: 40 },
    { nodes: Array.from({ length: COUNTS.nets }, () => net('gold', 46)), speed: 5 },
    { nodes: Array.from({ length: COUNTS.bullets }, () => bullet('gold')), speed: 1000 },
  ].map(({ nodes, speed }) => ({ nodes: nodes as Node[], all: movers(nodes.length, speed) }));
  for (const { nodes } of groups) field.add(...nodes);
  const coins = movers(COUNTS.coins, 300);
  const air = Object.assign(new Flyers(), { turn: coinTurn(), size: 34 });
  field.add(new Node().place({ name: 'coins' }));
  field.find('coins')!.addComponent(air);
  const seats = movers(COUNTS.seats, 0).map(({ x, y }, i) => {
    const score = amount(0, 20).at(x, y - 40);
    field.add(cannon('blue').at(x, y), score);
    return { score, i };
  });
  stage.world.put(field);
  for (const one of coins) {
    air.throw(0, Number.POSITIVE_INFINITY, (_, place) => {
      place.x = one.x;
      place.y = one.y;
    });
  }
  let time = 0;
  return {
    view: field.view,
    step(dt) {
      drift(coins, dt, () => {});
      for (const { nodes, all } of groups) drift(all, dt, (x, y, i) => nodes[i]!.setPosition(x, y));
      time += dt;
      for (const { score, i } of seats) score.text = Math.floor(time * 10) * 100 + i;
      frame.step(dt);
    },
  };
}

/** The least that PixiJS needs for the same picture. */
export function bare(): Contestant {
  const field = new Container();
  const sprites = (count: number, { texture }: Picture, scale: number) =>
    Array.from({ length: count }, () => field.addChild(new PixiSprite({ texture, anchor: 0.5, scale })));
  const swimmers = Array.from({ length: COUNTS.fish }, (_, i) => swimmer(field, SWIMMERS[i % 8]!, 40 + (i % 5) * 12));
  const face = (node: Sprite) => {
    const { picture } = node;
    node.destroy();
    return picture;
  };
  const coins = sprites(COUNTS.coins, coinTurn()[0]!, 34 / coinTurn()[0]!.width);
  const groups = [
    { nodes: swimmers.map(({ node }) => node), all: movers(COUNTS.fish, 40) },
    { nodes: sprites(COUNTS.nets, face(net('gold', 46)), 0.72), all: movers(COUNTS.nets, 5) },
    { nodes: sprites(COUNTS.bullets, face(bullet('gold')), 1), all: movers(COUNTS.bullets, 1000) },
    { nodes: coins, all: movers(COUNTS.coins, 300) },
  ];
  const gun = cannon('blue');
  const scores = movers(COUNTS.seats, 0).map(({ x, y }) => {
    for (const part of [gun.barrel.children[0], gun.base]) {
      field.addChild(new PixiSprite({ texture: (part as Sprite).picture.texture, anchor: 0.5, x, y }));
    }
    return field.addChild(new BitmapText({ text: '0', x, y: y + 40, style: { fontFamily: 'gold', fontSize: 20 } }));
  });
  stage.world.view.addChild(field);
  let time = 0;
  return {
    view: field,
    step(dt) {
      time += dt;
      for (const { nodes, all } of groups) drift(all, dt, (x, y, i) => nodes[i]!.position.set(x, -y));
      for (const one of swimmers) one.bend(time);
      coins.forEach((one, i) => {
        one.texture = coinTurn()[Math.floor((time * 1.4 + i / 9) * coinTurn().length) % coinTurn().length]!.texture;
      });
      scores.forEach((score, i) => {
        score.text = String(Math.floor(time * 10) * 100 + i);
      });
    },
  };
}

/** Two meshes over one grid: the body and its shadow, bent by the same wave. */
function swimmer(parent: Container, name: PictureName, size: number) {
  const [columns, rows, side] = [9, 3, pictureOf(name).width];
  const uvs = new Float32Array(columns * rows * 2);
  const indices: number[] = [];
  for (let point = 0; point < columns * rows; point++) {
    const [column, row] = [point % columns, Math.floor(point / columns)];
    uvs.set([column / (columns - 1), row / (rows - 1)], point * 2);
    if (row && column) {
      const above = point - columns;
      indices.push(above - 1, above, point, above - 1, point, point - 1);
    }
  }
  const geometry = new MeshGeometry({ positions: uvs.slice(), uvs, indices: new Uint32Array(indices) });
  const node = parent.addChild(new Container({ scale: size / side }));
  const shade = node.addChild(new Mesh({ geometry, texture: shadeOf(name), alpha: 0.28 }));
  shade.position.set(side * 0.1, side * 0.2);
  node.addChild(new Mesh({ geometry, texture: pictureOf(name).texture }));
  const bend = (time: number) => {
    const { positions } = geometry;
    for (let point = 0; point < columns * rows; point++) {
      const x = uvs[point * 2]!;
      const wave = Math.sin(x * 5 - time * 6) * 0.07 * (0.15 + x * x);
      positions[point * 2] = (x - 0.5) * side;
      positions[point * 2 + 1] = (uvs[point * 2 + 1]! - 0.5 + wave) * side;
    }
    geometry.getBuffer('aPosition').update();
  };
  return { node, bend };
}
