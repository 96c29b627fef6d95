// The animals on the first screen. Each stays near its own place, so that the middle is free for the buttons.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { RESIZE, stage } from '#engine/stage';
import { fish, glow, icon, type PictureName, sparkle } from '#ui';
import { chest } from '#ui/prizes/chests';
import { coin } from '#ui/prizes/coins';

/** Lets an animal swim around its place, so far to both sides, and up and down. */
class Roaming extends Component {
  private time = platform.random() * 20;
  private readonly home: readonly [number, number];
  private readonly pace = 0.35 + platform.random() * 0.2;

  constructor(
    x: number,
    y: number,
    private readonly reach: number,
  ) {
    super();
    this.home = [x, y];
  }

  override update(dt: number) {
    this.time += dt * this.pace;
    const [x, y] = this.home;
    this.node.setPosition(x + Math.sin(this.time) * this.reach, y + Math.sin(this.time * 1.7) * this.reach * 0.45);
  }
}

const roaming = <T extends Node>(node: T, x: number, y: number, reach = 14) => {
  node.at(x, y).addComponent(new Roaming(x, y, reach));
  return node;
};

/** It looks to the left (1) or to the right (-1). */
type Swimmer = readonly [picture: PictureName, size: number, x: number, y: number, facing?: 1 | -1];

const SWIMMERS: readonly Swimmer[] = [
  ['turtle', 108, -476, 106, -1],
  ['dolphin', 112, -436, -10, -1],
  ['tropicalFish', 64, -514, 214, -1],
  ['tropicalFish', 46, -456, 172, -1],
  ['jellyfish', 88, 498, -2],
  ['blowfish', 84, 484, 106],
];

/** Animals at the ground, in the middle of the screen. */
const LOW: readonly Swimmer[] = [
  ['tropicalFish', 40, -138, -216, -1],
  ['tropicalFish', 28, -176, -230, -1],
  ['shrimp', 46, 156, -228],
];

const ON_THE_SAND: readonly (readonly [picture: PictureName, size: number, x: number, y: number, angle: number])[] = [
  ['crab', 74, -238, -272, 6],
  ['shell', 44, 238, -284, -10],
  ['star', 30, 144, -300, -18],
  ['lobster', 70, 432, -274, -12],
  ['star', 26, -138, -302, 14],
];

/** A distant school of fish, small and pale. */
function school(count: number, columns: number, facing: 1 | -1) {
  const node = new Node();
  for (let i = 0; i < count; i++) {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    const one = fish('fish', 25, { shadow: 0.12, pace: 0.7 + platform.random() * 0.5 });
    one.tint = 0xa8dcf6;
    const [aside, below] = [platform.random() * 12 - row * 16 * facing, platform.random() * 8];
    node.put(one).at(column * 29 + aside, -row * 22 - below, { scale: [facing, 1], opacity: 215 });
  }
  return node;
}

/** A chest half buried in the sand, with gold around it. */
function treasure() {
  const node = new Node();
  const light = glow(150, '255,206,70', 0.9);
  return node.add(
    light.at(0, 20),
    chest(112, 'wood', 'full').at(0, 0, { angle: 3 }),
    coin(24, 0).at(-70, -34, { angle: -60 }),
    coin(26, 0).at(-50, -44),
    coin(28, 0).at(60, -38),
    coin(22, 0).at(84, -28, { angle: 70 }),
    coin(22, 0).at(38, -48, { angle: 20 }),
    sparkle(13).at(-38, 34),
    sparkle(17).at(38, 40),
  );
}

/** What is nearer to the middle than this stays there in a wide window. All else belongs to a side. */
const MIDDLE = 300;

/** Moves the animals at the sides outwards when the window is wide. */
class Sides extends Component {
  constructor(private readonly sides: readonly [left: Node, right: Node]) {
    super();
  }
  override onLoad() {
    bus.on(RESIZE, this.spread, this);
    this.spread();
  }
  private spread() {
    const [left, right] = this.sides;
    left.x = -stage.sideMargin * 0.7;
    right.x = stage.sideMargin * 0.7;
  }
}

export function reefLife() {
  const [left, right, middle] = [new Node(), new Node(), new Node()];
  const placeFor = (x: number) => {
    if (Math.abs(x) < MIDDLE) return middle;
    return x < 0 ? left : right;
  };
  middle.add(roaming(school(16, 6, -1), -330, 4, 22), roaming(school(12, 5, 1), 330, 22, 22));
  for (const [name, size, x, y, angle] of ON_THE_SAND) placeFor(x).add(icon(name, size).at(x, y, { angle }));
  for (const [name, size, x, y, facing = 1] of [...SWIMMERS, ...LOW]) {
    placeFor(x).add(roaming(fish(name, size), x, y).place({ scale: [facing, 1] }));
  }
  middle.add(treasure().at(0, -262));
  const node = new Node().add(middle, left, right);
  node.addComponent(new Sides([left, right]));
  return node;
}
