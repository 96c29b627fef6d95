// Creatures of the sea that no picture shows: painted from those that there are. They look left, like all others.
import flag from '@lobehub/fluent-emoji-3d/assets/1f3f4-200d-2620-fe0f.webp';
import merman from '@lobehub/fluent-emoji-3d/assets/1f9dc-200d-2642-fe0f.webp';
import ship from '@lobehub/fluent-emoji-3d/assets/26f5.webp';
import { PICTURE_SIZE } from '../../../../ui';
import { type Source, type Stamping, stamp } from '../../../../ui/collage';
import {
  type Ctx,
  clippedToBox,
  type Draw,
  drawLine,
  fillCircle,
  fillPath,
  radialGradient,
  verticalGradient,
  wash,
} from '../../../../ui/paint';
import { eye, fan, laugh, openMouth, teeth } from '../../../../ui/sea/faces';

/**
 * Sources are stamped by their middle, so this centres them in the picture.
 */
const MIDDLE = PICTURE_SIZE / 2;

const body = (ctx: Ctx, source: Source, how?: Stamping) => stamp(ctx, source, MIDDLE, MIDDLE, PICTURE_SIZE, how);

/** Paints on what is there already, and not beside it. */
function upon(ctx: Ctx, draw: () => void) {
  // Source-atop keeps the alpha of what is there, so stripes may run past the outline without
  // showing outside it. The body must therefore be painted first. Restoring brings back the usual
  // mode, without which later eyes and crowns would be cut off at the body.
  ctx.save();
  ctx.globalCompositeOperation = 'source-atop';
  draw();
  ctx.restore();
}

/**
 * Fills the whole box, and is therefore called inside upon. Above from the first colour holds,
 * below to the last one.
 */
const dyedBelow = (ctx: Ctx, from: number, to: number, ...colours: string[]) =>
  wash(ctx, [0, 0, PICTURE_SIZE, PICTURE_SIZE], verticalGradient(ctx, from, to, ...colours));

/**
 * Each entry paints from back to front. The satisfies at the end types ctx and still keeps the
 * exact names as keys.
 */
export const CREATURES = {
  clownfish(ctx) {
    body(ctx, 'fish', { gold: true });
    upon(ctx, () => {
      dyedBelow(ctx, 40, 240, 'rgba(255,120,0,.55)', 'rgba(255,60,10,.62)');
      // White of 22 over brown of 30 leaves a dark edge of 4 on both sides of a stripe.
      for (const path of ['M92 70 Q122 152 90 232', 'M162 66 Q184 152 160 232', 'M214 80 L214 230']) {
        drawLine(ctx, path, ['#5a1a08', 30], ['#fff', 22]);
      }
    });
    eye(ctx, 60, 138, 13, -2);
  },

  angelfish(ctx) {
    const colours = ['#fff0c0', '#ffc23d', '#f08a1c'];
    // The fins come before the body, which hides their roots. They rise to -30, above the box, so
    // the canvas needs room beyond it.
    for (const fin of ['M84 84 Q126 -34 226 -30 Q176 24 190 96 Z', 'M84 212 Q126 292 226 290 Q176 262 190 200 Z']) {
      // Only the upper fin has -30 in its path. Its gradient runs from -34 down to 148, the
      // other's from 292 up to 148, so both are palest at the tip.
      fillPath(ctx, fin, verticalGradient(ctx, fin.includes('-30') ? -34 : 292, 148, ...colours));
    }
    body(ctx, 'tropicalFish', { gold: true });
    upon(ctx, () => {
      // The fins are already painted, so these stripes cross them as well as the body; hence the
      // long way from -40 to 300.
      for (const x of [92, 140, 186]) drawLine(ctx, `M${x} -40 Q${x + 16} 148 ${x} 300`, ['rgba(30,50,120,.82)', 15]);
    });
    eye(ctx, 58, 132, 14, -2);
  },

  lionfish(ctx) {
    // Spread out before the body, which then covers the point where the spines meet. Odd and even
    // spines take different colours.
    fan(ctx, [132, 150], 150, [-58, 66, -36, 44, -14, 23, 4], (i) =>
      i % 2 ? ['#e0563a', '#fff0e2', '#ffb08a', '#e0502f'] : ['#f07a50', '#ffffff', '#ffd6b8', '#f07048'],
    );
    body(ctx, 'fish', { gold: true });
    upon(ctx, () => {
      dyedBelow(ctx, 90, 240, 'rgba(226,40,20,.6)', 'rgba(180,20,40,.72)');
      for (const x of [96, 122, 148, 174, 208, 226]) {
        drawLine(ctx, `M${x} 76 Q${x + 14} 152 ${x - 2} 236`, ['rgba(255,240,224,.92)', 8]);
      }
    });
    eye(ctx, 60, 138, 14, -2);
  },

  lanternfish(ctx) {
    // The stalk goes behind the body, but the lamp at its end is painted after it.
    drawLine(ctx, 'M104 92 Q86 6 26 34', ['#1c1450', 12], ['#7a78e8', 5]);
    body(ctx, 'fish', { hue: 34, saturation: 1.1, brightness: 0.66 });
    // The wide glow fades to nothing at its rim; the lamp of 17 then goes on top, with its
    // highlight shifted to the upper left.
    fillCircle(ctx, 22, 46, 46, radialGradient(ctx, 22, 46, 4, 46, 'rgba(255,244,150,.95)', 'rgba(255,220,90,0)'));
    fillCircle(ctx, 22, 46, 17, radialGradient(ctx, 17, 40, 1, 19, '#fff', '#fff3a0', '#ffc23d'));
    // The upper teeth start at 164 and point down, the lower ones start at 210 and have a negative
    // length, so they point up.
    openMouth(ctx, 'M20 160 Q62 176 108 156 Q106 208 62 210 Q28 204 20 160 Z', '#3a0a40', () => {
      teeth(ctx, [30, 164], 6, 14, 0, 16);
      teeth(ctx, [38, 210], 5, 14, 0, -18);
    });
    eye(ctx, 74, 128, 19, -3, '#2ac8b0');
  },

  piranha(ctx) {
    body(ctx, 'fish', { hue: 300, saturation: 1.1, brightness: 0.86 });
    // The red starts with no opacity at 140, so the back keeps its colour and there is no visible
    // seam.
    upon(ctx, () => dyedBelow(ctx, 140, 216, 'rgba(236,50,30,0)', 'rgba(236,50,30,.92)'));
    openMouth(ctx, 'M12 148 Q58 170 116 142 Q120 204 64 208 Q22 202 12 148 Z', '#5a0a20', () => {
      teeth(ctx, [24, 155], 7, 14, 0, 19);
      teeth(ctx, [36, 209], 5, 15, 0, -20);
    });
    eye(ctx, 78, 118, 19, -4, '#ffb01c');
    // The brow comes after the eye, so that it cuts across the top and makes the look angry.
    drawLine(ctx, 'M48 96 L102 104', ['#0d4a40', 11]);
  },

  /** The old chancellor of the sea. */
  lordTurtle(ctx) {
    body(ctx, 'turtle');
    eye(ctx, 38, 174, 12, -2);
    drawLine(ctx, 'M18 160 L52 158', ['#fff', 8]);
    // Three hairs in one path; the wider grey beneath gives the white an edge.
    drawLine(ctx, 'M20 196 Q12 214 20 230 M30 198 Q24 222 34 242 M40 197 Q38 214 46 226', ['#b8cce4', 8], ['#fff', 5]);
    stamp(ctx, 'crown', 42, 138, 62, { turn: 4 });
    stamp(ctx, 'gem', 132, 128, 54);
  },

  /** In the dragon king's service. */
  marshalPrawn(ctx) {
    body(ctx, 'shrimp');
    // The feelers swing past the left edge of the box, to -6.
    drawLine(ctx, 'M20 124 Q-18 150 -6 190 M36 128 Q14 166 30 204', ['#7a2a00', 8], ['#ffd764', 4]);
    eye(ctx, 68, 92, 19, -4);
    drawLine(ctx, 'M46 66 L92 74', ['#7a1410', 10]);
    stamp(ctx, 'crown', 116, 26, 88, { turn: 8 });
    stamp(ctx, 'star', 176, 150, 46);
  },

  crocodileKing(ctx) {
    body(ctx, 'crocodile', { hue: 10, saturation: 1.2 });
    for (const x of [112, 150]) eye(ctx, x, 196, 14, 0, '#ffb01c');
    teeth(ctx, [74, 236], 6, 12, 0, 14);
    stamp(ctx, 'crown', 138, 166, 70);
  },

  /** Never empty, and proud of it. */
  treasureBowl(ctx) {
    // Listed from back to front: the coin in the middle comes last and covers its neighbours. The
    // bowl follows and hides the lower parts of all.
    for (const [what, x, y, size, turn] of [
      ['coin', 74, 92, 70, -20],
      ['coin', 186, 90, 70, 18],
      ['gem', 166, 56, 62, 16],
      ['coin', 100, 56, 74, -8],
      ['coin', 138, 82, 84, 6],
    ] as const) {
      stamp(ctx, what, x, y, size, { turn });
    }
    const bowl = 'M22 112 Q26 206 84 226 L172 226 Q230 206 234 112 Z';
    fillPath(ctx, bowl, verticalGradient(ctx, 112, 226, '#ffe27a', '#f7a823', '#a34c00'));
    drawLine(ctx, 'M74 234 L182 234', ['#5a2a00', 22], ['#f2b53b', 13]);
    drawLine(ctx, bowl, ['#5a2a00', 5]);
    // Three strokes on one line, each narrower, make a rounded rim: 26 under 18 leaves 4 of brown
    // on both sides.
    drawLine(ctx, 'M20 112 L236 112', ['#5a2a00', 26], ['#ffd764', 18], ['#fff3b0', 6]);
    for (const x of [92, 164]) eye(ctx, x, 152, 15, -1);
    laugh(ctx, 128, 172, 58, 30);
  },

  /** A ring of gold and light that carries a small fish. */
  fishCircle(ctx) {
    // Nearly clear in the middle and denser outwards, so that a fish inside stays visible.
    const colours = ['rgba(150,240,255,.12)', 'rgba(90,210,255,.3)', 'rgba(40,140,255,.62)'];
    fillCircle(ctx, MIDDLE, MIDDLE, 112, radialGradient(ctx, MIDDLE, MIDDLE, 20, 112, ...colours));
    // All three strokes share the radius 112, so the widest must come first or it would cover the
    // others.
    for (const [colour, width] of [
      ['#5a2a00', 22],
      ['#ffc23d', 15],
      ['#fff3b0', 5],
    ] as const) {
      ctx.strokeStyle = colour;
      ctx.lineWidth = width;
      ctx.beginPath();
      ctx.arc(MIDDLE, MIDDLE, 112, 0, Math.PI * 2);
      ctx.stroke();
    }
    // One star every 60 degrees on the ring; for i = 1 the offset is about (56, 97).
    for (let i = 0; i < 6; i++) {
      const [x, y] = [Math.cos((i / 6) * Math.PI * 2) * 112, Math.sin((i / 6) * Math.PI * 2) * 112];
      stamp(ctx, 'star', MIDDLE + x, MIDDLE + y, 44);
    }
  },

  seaGod(ctx) {
    body(ctx, merman, { hue: 20, saturation: 1.2 });
    stamp(ctx, 'crown', 126, 6, 74, { turn: 3 });
    for (const [x, y, size] of [
      [30, 214, 60],
      [222, 226, 50],
    ] as const)
      stamp(ctx, 'coral', x, y, size, { hue: 200 });
  },

  pirateShip(ctx) {
    const keel = PICTURE_SIZE * 0.752; // below it, the picture has a piece of sea
    // Only the ship is clipped; the flags are stamped outside the callback.
    clippedToBox(ctx, [0, 0, PICTURE_SIZE, keel], 0, () =>
      body(ctx, ship, { hue: 330, saturation: 0.9, brightness: 0.72 }),
    );
    stamp(ctx, flag, 152, 104, 84, { turn: -4 });
    stamp(ctx, flag, 96, 20, 52, { turn: 5 });
  },

  twoDragons(ctx) {
    // The right head is mirrored to face away from the other. With middles 118 apart and a size of
    // 176 the two boxes overlap by 58, where the left head lies in front.
    stamp(ctx, 'dragonHead', 190, 132, 176, { hue: 70, saturation: 1.2, facing: -1 });
    stamp(ctx, 'dragonHead', 72, 124, 176, { hue: 215, saturation: 1.2 });
    stamp(ctx, 'crown', 130, 44, 64);
  },
} satisfies Record<string, Draw>;
