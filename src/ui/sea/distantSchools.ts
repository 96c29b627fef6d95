// Schools in the distance: slow and small, they give the sea its depth. They are slender shadows of one colour, like nobody who can be
// caught. Each is one picture that a wave runs through.
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { HEIGHT, stage } from '#engine/stage';
import { type Ctx, once, painted } from '../paint';
import { fish } from './swimming';

/** Size of the picture of a school. */
const WIDE = 150;
const HIGH = 72;
/** Length of one fish in it. */
const FISH = 21;
/** Of deep water. */
const COLOUR = '#0d4a86';

/** Its head is on the left. */
function outline(ctx: Ctx, x: number, y: number, long: number) {
  const [head, tail, thick] = [x - long / 2, x + long / 2, long * 0.15];
  ctx.beginPath();
  ctx.moveTo(head, y);
  ctx.quadraticCurveTo(x - long * 0.15, y - thick * 2, tail - long * 0.2, y);
  ctx.lineTo(tail, y - thick);
  ctx.lineTo(tail - long * 0.09, y);
  ctx.lineTo(tail, y + thick);
  ctx.lineTo(tail - long * 0.2, y);
  ctx.quadraticCurveTo(x - long * 0.15, y + thick * 2, head, y);
  ctx.fill();
}

/** Thirteen fish in three rows. */
const schoolFace = once(() =>
  painted(WIDE, HIGH, 4, (ctx) => {
    ctx.fillStyle = COLOUR;
    for (let i = 0; i < 13; i++) {
      const [column, row] = [Math.floor(i / 3), i % 3];
      const x = 16 + column * 27 + row * 9;
      const y = 18 + row * 21 - Math.sin(column * 0.9) * 6;
      outline(ctx, x, y, FISH * (0.9 + ((i * 7) % 5) * 0.05));
    }
  }),
);

/** How far down the sea, as a part of it; size; units a second, to the left; opacity. */
const SCHOOLS = [
  [0.6, 1, 9, 90],
  [0.8, 0.86, -7, 75],
  [0.44, 0.7, -5, 60],
] as const;

class Drift extends Component {
  private time = platform.random() * 60;

  constructor(
    private readonly speed: number,
    private readonly level: number,
  ) {
    super();
  }

  override update(dt: number) {
    this.time += dt;
    const { node } = this;
    const edge = stage.visibleWidth / 2 + WIDE;
    node.x -= this.speed * dt;
    if (Math.abs(node.x) > edge) node.x = Math.sign(this.speed) * edge;
    node.y = this.level + Math.sin(this.time * 0.2) * 16;
  }
}

/** For the middle of a sea, above its ground. */
export function distantSchools() {
  const node = new Node();
  SCHOOLS.forEach(([down, scale, speed, opacity], i) => {
    const school = fish(schoolFace(), WIDE, { shadow: 0, pace: 0.3 });
    school.addComponent(new Drift(speed, HEIGHT * (0.5 - down)));
    const x = (platform.random() - 0.5) * 300 + (i - 1) * 380;
    node.put(school.at(x, 0, { scale: [Math.sign(speed) * scale, scale], opacity }));
  });
  return node;
}
