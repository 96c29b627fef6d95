// In a window that is taller than the sea, the rim of the table fills the space above and below, so that the cannons still stand at
// an edge.
import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { HEIGHT, RESIZE, stage, WIDTH } from '#engine/stage';
import { face } from '#ui';
import { fillCircle, GOLD, once, painted, radialGradient, verticalGradient, wash, withShadow } from '#ui/paint';
import { thingFace } from '#ui/sea/things';

/** Thickness of the golden bar between sea and rim. */
const BAR = 14;
/** Height of the rim above the sea, and of the one below. */
const rimHeight = () => Math.max(0, (stage.visibleHeight - HEIGHT) / 2);

/** The rim is laid from pieces that fit together. This is the width of one; it is painted a little wider than its place. */
const PIECE = 142;
/** Height of a piece. */
const DEEP = 260;
/** Beyond the pieces it is dark, as far as any window reaches. */
const FAR = 2000;
const DARK = '#06214a';
/** Half the width of a scale. */
const SCALE = PIECE / 4;
/** Where the bars are set with pearls. */
const STUDS = [-PIECE * 3, -PIECE * 1.5, PIECE * 1.5, PIECE * 3];
/** The golden bar, from its upper edge down. */
const TUBE = ['#b8650a', ...GOLD, '#a85c08', '#5a2a00'];
/** A scale, from its light to its shade. */
const CLAY = ['#3f94e4', '#2272c8', '#14509a', '#0c3a78'];

const pieceFace = once((isLower: boolean) =>
  painted(PIECE + 1, DEEP, 0, (ctx) => {
    /** So far from the sea. */
    const away = (distance: number) => (isLower ? distance : DEEP - distance);
    const outwards = (from: number, to: number, ...colours: string[]) => {
      const area = [0, Math.min(away(from), away(to)), PIECE + 1, to - from] as const;
      wash(ctx, area, verticalGradient(ctx, away(from), away(to), ...colours));
    };
    for (let row = Math.ceil((DEEP / SCALE) * 2); row >= 0; row--) {
      for (let x = (row % 2) * SCALE; x <= PIECE + SCALE; x += SCALE * 2) {
        const y = away(BAR + (row * SCALE) / 2);
        fillCircle(ctx, x, y, SCALE, '#0a2f66');
        const clay = radialGradient(ctx, x, y - SCALE * 0.5, 0, SCALE * 1.5, ...CLAY);
        fillCircle(ctx, x, y, SCALE - 1, clay);
      }
    }
    outwards(0, DEEP, `${DARK}30`, `${DARK}90`, DARK, DARK);
    outwards(BAR, BAR + 18, '#00102ed0', '#00102e50', '#00102e00');
    const top = Math.min(away(0), away(BAR));
    wash(ctx, [0, top, PIECE + 1, BAR], verticalGradient(ctx, top, top + BAR, ...TUBE));
  }),
);

/** A pearl in a golden setting, where two pieces of a bar meet. */
const STUD = 23;
const studFace = once(() =>
  painted(STUD, STUD, 6, (ctx) => {
    const middle = STUD / 2;
    const round = (radius: number, ...colours: string[]) =>
      fillCircle(
        ctx,
        middle,
        middle,
        radius,
        radialGradient(ctx, middle, middle - radius / 2, 0, radius * 1.5, ...colours),
      );
    withShadow(ctx, '#00102ea0', 5, 3, () => fillCircle(ctx, middle, middle, middle, '#5a2a00'));
    round(middle - 1, ...GOLD, '#a85c08');
    round(middle - 4.5, '#7a3c06', '#5a2a00');
    round(middle - 5.5, '#ffffff', '#f4ecff', '#b9a8dc');
  }),
);

/** They stand on the upper bar, beside the place of the tasks. */
const SHELLS = [-268, 268];
const SHELL_SIZE = [112, 85] as const;
const shell = (x: number) => {
  const picture = new Sprite(thingFace('clam'), SHELL_SIZE);
  picture.setAnchor(0.5, 0);
  picture.tint = 0xffc848;
  return picture.at(x, HEIGHT / 2 + BAR / 2, { z: 1 });
};

class Rails extends Component {
  private shells?: readonly Node[];

  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const height = rimHeight();
    if (height < 1) return; // they lie outside the window
    this.shells ??= this.build();
    for (const one of this.shells) one.scale = Math.min(1, height / 100);
  }

  private build() {
    for (const side of [1, -1]) {
      for (let x = (PIECE - WIDTH) / 2; x < WIDTH / 2; x += PIECE) {
        this.node.put(face(pieceFace(side < 0)).at(x + 0.5, (side * (HEIGHT + DEEP)) / 2));
      }
      const beyond = side > 0 ? HEIGHT / 2 + DEEP : -HEIGHT / 2 - DEEP - FAR;
      this.node.put(new Drawing().rect(-WIDTH / 2, beyond, WIDTH, FAR).fill(DARK));
      for (const x of STUDS) this.node.put(face(studFace()).at(x, (side * (HEIGHT + BAR)) / 2, { z: 1 }));
    }
    return SHELLS.map((x) => this.node.put(shell(x)));
  }
}

export const rails = () => {
  const node = new Node().place({ name: 'rails' });
  node.addComponent(new Rails());
  return node;
};
