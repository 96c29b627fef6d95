// The great beasts and persons of the game: pictures with painted faces, all of one family.

import villain from '@lobehub/fluent-emoji-3d/assets/1f9b9.webp';
import beard from '@lobehub/fluent-emoji-3d/assets/1f9d4.webp';
import cook from '@lobehub/fluent-emoji-3d/assets/1f468-200d-1f373.webp';
import princess from '@lobehub/fluent-emoji-3d/assets/1f478.webp';
import ogre from '@lobehub/fluent-emoji-3d/assets/1f479.webp';
import urn from '@lobehub/fluent-emoji-3d/assets/26b1-fe0f.webp';
import { face } from '../basics';
import { collage, type Source, type Stamping, stamp } from '../collage';
import {
  BRONZE,
  type Ctx,
  type Draw,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  GOLD,
  mirrored,
  once,
  radialGradient,
  verticalGradient,
  wash,
} from '../paint';
import { PICTURE_SIZE } from '../pictures';
import { brows, cheeks, eye, fan, laugh, openMouth, paintGatling, paintHeaddress, spark, teeth } from './faces';

/** The whole picture that a character begins with. */
const body = (ctx: Ctx, source: Source, how?: Stamping) => stamp(ctx, source, 128, 128, PICTURE_SIZE, how);

/**
 * Each entry paints in the coordinates of the picture, with x 128 as its middle, and the order of
 * its calls is the order of the layers: what stands behind comes before `body`, the face and what
 * is worn after it. Coordinates may be negative, since crowns and whiskers reach out of the
 * picture. The keys are the names of the characters, so a new entry is at once a new
 * `CharacterName` and a member of `CHARACTERS`.
 */
const CAST = {
  octopusKing(ctx) {
    body(ctx, 'octopus');
    cheeks(ctx, [84, 172], 128, 22);
    laugh(ctx, 128, 114, 68, 52);
    // The small spot lies to the lower right of the large one on both sides, not mirrored, as if
    // one light fell on both.
    for (const x of [47, 200]) {
      fillCircle(ctx, x, 100, 5, '#fff');
      fillCircle(ctx, x + 7, 110, 2.4, '#fff');
    }
    stamp(ctx, 'crown', 131, 13, 112, { turn: 4 });
  },

  shark(ctx) {
    body(ctx, 'shark');
    ctx.save();
    ctx.globalCompositeOperation = 'source-atop'; // tints the shark, not the air around it
    wash(ctx, [0, 0, PICTURE_SIZE, PICTURE_SIZE], 'rgba(40,120,240,.24)');
    // The tint is done before the face is painted, which keeps its own colours. Without this
    // restore, every later part would show only where the shark already has pixels.
    ctx.restore();
    // Tongue and teeth are handed over as the inside of the mouth, not painted after it: the
    // tongue's ellipse reaches down to y 148, while the mouth's path ends at 134.
    openMouth(ctx, 'M30 112 Q60 117 100 104 Q98 134 66 134 Q42 132 30 112 Z', '#7a1030', () => {
      fillEllipse(ctx, 68, 136, 24, 12, '#ff6f90');
      teeth(ctx, [34, 109], 3, 10);
      // Goes on where the first row ends: 34 + 3 × 10 = 64.
      teeth(ctx, [64, 109], 4, 10, 1.6);
    });
    eye(ctx, 88, 86, 13, -3);
    drawLine(ctx, 'M73 75 L103 70', ['#4d5058', 7]);
  },

  crab(ctx) {
    body(ctx, 'crab');
    for (const x of [104, 152]) eye(ctx, x, 123, 15, -1);
    laugh(ctx, 128, 151, 56, 27);
  },

  jungleKing(ctx) {
    // The fan comes before the body, which covers its foot. The angles go in pairs from the
    // outermost inwards, with the middle one last.
    fan(ctx, [128, 64], 84, [-74, 74, -50, 50, -25, 25, 0], () => ['#0b4a24', '#d6ff6a', '#5fd04a', '#1f8f3a']);
    body(ctx, 'orangutan');
    stamp(ctx, 'hibiscus', 128, 34, 52);
    eye(ctx, 112, 73, 13, 2);
    eye(ctx, 144, 73, 13, -2);
    laugh(ctx, 128, 105, 44, 22, '#5c0a1c');
  },

  whale(ctx) {
    // One path in two widths gives an outlined line: 17 of dark under 11 of light leaves 3 of dark
    // at either side. The spout precedes the body, so that its foot vanishes behind the back.
    drawLine(ctx, 'M78 84 Q78 44 50 34 M78 84 Q80 36 108 30 M78 84 L78 22', ['#2a8ad8', 17], ['#c4f2ff', 11]);
    for (const [x, y] of [
      [42, 46],
      [118, 44],
      [78, 8],
    ] as const)
      fillCircle(ctx, x, y, 8, '#c4f2ff');
    body(ctx, 'whale');
    eye(ctx, 121, 106, 17, -4);
    drawLine(ctx, 'M103 84 L134 80', ['#1a62b8', 7]);
    openMouth(ctx, 'M34 136 Q70 156 112 138 Q108 182 72 182 Q42 178 34 136 Z', '#7a1030', () => {
      fillEllipse(ctx, 72, 184, 30, 18, '#ff6f90');
      // Seven teeth, 9.5 wide at steps of 11, hang along the sagging upper lip: their tops go from
      // 134 down to about 142 at the fourth and back to about 135 at the last.
      for (let i = 0; i < 7; i++) fillBox(ctx, [37 + i * 11, 134 + Math.sin(i / 2) * 8, 9.5, 13], 4, '#fff');
    });
  },

  dragonKing(ctx) {
    body(ctx, 'dragonHead');
    fillEllipse(ctx, 70, 178, 34, 10, '#ff5f86');
    teeth(ctx, [36, 174], 5, 15, 0, -14);
    eye(ctx, 120, 116, 20, -6, '#ff9d1c');
    drawLine(ctx, 'M94 100 Q114 84 146 92', [BRONZE, 13], ['#ffc23d', 8]);
    // This whisker ends at x -4, outside the picture's left edge, so the picture needs room around
    // it.
    drawLine(ctx, 'M24 132 Q-14 150 6 186 Q16 204 -4 214', [BRONZE, 9], ['#ffd764', 5]);
    drawLine(ctx, 'M44 194 Q40 232 64 244', [BRONZE, 9], ['#ffd764', 5]);
    stamp(ctx, 'crown', 148, 40, 96, { turn: 6 });
  },

  mermaid(ctx) {
    // Before the body, so that the corals stand behind her.
    for (const [x, y, size] of [
      [210, 190, 64],
      [26, 196, 44],
    ] as const)
      stamp(ctx, 'coral', x, y, size, { hue: 330 });
    body(ctx, 'mermaid');
    stamp(ctx, 'crown', 136, 14, 56, { turn: 2 });
    cheeks(ctx, [124, 156], 66, 8);
    for (const x of [127, 150]) eye(ctx, x, 56, 6.4, 0, '#2a7ad8');
    fillCircle(ctx, 44, 112, 19, 'rgba(255,255,255,.4)');
    // The gradient's centre lies up and to the left of the pearl's, which gives the pearl its
    // shine. The larger, half transparent circle below it remains as a halo 5 wide.
    fillCircle(ctx, 44, 112, 14, radialGradient(ctx, 40, 106, 0, 16, '#fff', '#ffe4f4', '#e0a8e0'));
    // Nine scales in three rows of three. The last row, from i = 6, moves 12 to the right to
    // follow the bend of the tail: i = 4 lies at 136, 171, but i = 7 at 148, 188.
    for (let i = 0; i < 9; i++) {
      const [x, y] = [118 + (i % 3) * 18 + (i > 5 ? 12 : 0), 154 + Math.floor(i / 3) * 17];
      drawLine(ctx, `M${x - 7} ${y} Q${x} ${y + 11} ${x + 7} ${y}`, ['rgba(220,255,190,.7)', 2.6]);
    }
  },

  unicorn(ctx) {
    body(ctx, 'unicorn');
    eye(ctx, 92, 108, 18, -4, '#7a3ad8');
    drawLine(ctx, 'M74 96 Q92 80 112 98 M75 97 L66 90 M82 89 L76 80', ['#4a2060', 5]);
    // The head is seen from the side, so the list holds a single cheek, and there is just one eye.
    cheeks(ctx, [98], 142, 20);
    drawLine(ctx, 'M42 168 Q58 178 72 164', ['#6a2050', 5]);
    for (const [x, y, size] of [
      [150, 62, 44],
      [196, 116, 34],
      [214, 176, 28],
    ] as const)
      stamp(ctx, 'star', x, y, size);
    stamp(ctx, 'hibiscus', 124, 36, 50);
  },

  thunderBear(ctx) {
    // These sparks go behind the bear; the one at the end of the entry lies on its forehead.
    mirrored(ctx, 128, () => spark(ctx, 110, 62, 104, -6));
    body(ctx, 'bear', { hue: 200, saturation: 1.9, brightness: 1.15 });
    eye(ctx, 94, 124, 19, 4, '#ffb01c');
    eye(ctx, 162, 124, 19, -4, '#ffb01c');
    brows(ctx, [128, 98], 78, 16, '#122a5c', 12);
    // The pale muzzle has to precede nose, laugh and fangs, which all lie on it.
    fillEllipse(ctx, 128, 178, 42, 36, '#e4f2ff');
    fillEllipse(ctx, 128, 156, 15, 10, '#122a5c');
    laugh(ctx, 128, 172, 56, 34);
    teeth(ctx, [109, 174], 2, 38, 0, 14);
    spark(ctx, 128, 64, 62);
  },

  snowMan(ctx) {
    fan(ctx, [128, 170], 150, [-62, 62, -40, 40], () => ['#3a84c8', '#ffffff', '#bfeeff', '#6ab4e8']);
    body(ctx, 'snowman');
    eye(ctx, 112, 72, 12, 2, '#2a8ad8');
    eye(ctx, 143, 72, 12, -2, '#2a8ad8');
    brows(ctx, [128, 54], 34, 7, '#24406c', 6);
    laugh(ctx, 122, 98, 42, 18);
    for (const y of [176, 204]) fillCircle(ctx, 116, y, 7, '#24406c');
    stamp(ctx, 'snowflake', 206, 92, 60);
  },

  goblin(ctx) {
    // Ears and rings come before the body, so that the head covers their roots. The second path is
    // the first drawn a little smaller, which leaves a dark rim.
    mirrored(ctx, 128, () => {
      fillPath(ctx, 'M70 128 Q110 84 150 78 Q142 140 80 164 Z', '#1f5a1c');
      fillPath(ctx, 'M72 128 Q110 92 143 86 Q134 134 80 156 Z', '#6ac43a');
      fillCircle(ctx, 128, 124, 9, '#ffd23d');
    });
    // `body` takes an imported picture as well as the name of one. The new hue turns this one
    // green, and the face is painted after it so that its colours stay as written.
    body(ctx, ogre, { hue: 118, saturation: 0.95, brightness: 1.35 });
    eye(ctx, 87, 127, 23, 5, '#ff9d1c');
    eye(ctx, 171, 127, 23, -5, '#ff9d1c');
    brows(ctx, [129, 96], 82, 18, '#123c18', 11);
    stamp(ctx, 'coin', 128, 66, 50);
  },

  snakeKing(ctx) {
    // The disc lies behind the snake; its bronze ellipse is 4 larger each way than the one above
    // it and remains as a rim.
    fillEllipse(ctx, 206, 62, 46, 56, BRONZE);
    fillEllipse(ctx, 206, 62, 42, 52, radialGradient(ctx, 206, 50, 4, 56, '#ffe27a', '#f08a2a', '#8a2a4a'));
    body(ctx, 'snake');
    eye(ctx, 180, 38, 14, -4, '#ffb01c');
    drawLine(ctx, 'M162 24 L194 20', ['#0b5a3c', 7]);
    teeth(ctx, [148, 58], 2, 14, 0, 13);
    stamp(ctx, 'crown', 186, -4, 70, { turn: 4 });
    for (const [x, y] of [
      [213, 150],
      [126, 122],
    ] as const)
      fillEllipse(ctx, x, y, 20, 7, '#ffd23d', x > 200 ? 0 : 1.2);
  },

  gunTurtle(ctx) {
    paintGatling(ctx);
    body(ctx, 'turtle');
    eye(ctx, 36, 176, 11, -2);
    drawLine(ctx, 'M20 166 L46 160', ['#2a5a1c', 6]);
    // The cap comes after eye and brow and overlaps the brow; the lighter shape within the dark
    // one leaves an outline. The star has to follow both.
    fillPath(ctx, 'M8 164 Q12 130 44 134 Q64 138 62 162 Z', '#24401c');
    fillPath(ctx, 'M12 160 Q16 135 43 138 Q59 141 58 159 Z', verticalGradient(ctx, 134, 162, '#9ac06a', '#4a7a34'));
    stamp(ctx, 'star', 36, 150, 20);
    drawLine(ctx, 'M18 196 Q30 204 42 196', ['#2a5a1c', 4.5]);
  },

  furnace(ctx) {
    for (const [x, size] of [
      [84, 84],
      [172, 84],
      [128, 120],
    ] as const)
      stamp(ctx, 'fire', x, 26, size);
    body(ctx, urn, { hue: 8, saturation: 1.5, brightness: 1.12 });
    fillBox(ctx, [60, 44, 136, 24], 12, BRONZE);
    fillBox(ctx, [63, 47, 130, 18], 9, verticalGradient(ctx, 46, 66, ...GOLD));
    for (const side of [-1, 1]) {
      // The sign mirrors the handle about x 128: the right one runs from 220, 92 to 224, 144 and
      // the left one from 36, 92 to 32, 144, both bulging outwards.
      drawLine(ctx, `M${128 + side * 92} 92 q${side * 34} 6 ${side * 4} 52`, [BRONZE, 17], ['#ffc23d', 10]);
    }
    eye(ctx, 98, 104, 17, 3, '#ff6a1c');
    eye(ctx, 158, 104, 17, -3, '#ff6a1c');
    brows(ctx, [128, 82], 62, 12, BRONZE, 10);
    openMouth(ctx, 'M74 140 Q128 126 182 140 Q190 204 128 208 Q66 204 74 140 Z', '#4a0a08', () => {
      // The glow is brightest at the bottom of the mouth and ends in the mouth's own colour. It
      // has to precede the coins, of which the two upper ones come last and overlap the lower
      // three.
      wash(ctx, [60, 120, 140, 100], radialGradient(ctx, 128, 206, 0, 84, '#fff2a0', '#ff9a1c', '#c8280c', '#4a0a08'));
      for (const [x, y] of [
        [92, 196],
        [164, 196],
        [128, 200],
        [110, 182],
        [146, 182],
      ] as const)
        stamp(ctx, 'coin', x, y, 42);
    });
  },

  totem(ctx) {
    // `i` is the place in the list of angles. As these alternate between left and right, the even
    // ones, all to the left, become gold and the odd ones red.
    fan(ctx, [138, 40], 78, [-64, 64, -38, 38, -12, 14], (i) =>
      i % 2 ? ['#5a0c0c', '#ffb08a', '#e0402c', '#8a1414'] : [BRONZE, '#fff3b0', '#ffc23d', '#c9760f'],
    );
    body(ctx, 'stoneHead', { saturation: 1.2, brightness: 1.06 });
    // The glow is painted before the eye and fades to nothing at 40, the ellipse's half width, so
    // it has no hard end at the sides.
    fillEllipse(
      ctx,
      118,
      73,
      40,
      26,
      radialGradient(ctx, 118, 73, 0, 40, 'rgba(120,255,230,.9)', 'rgba(60,220,230,0)'),
    );
    fillEllipse(ctx, 112, 73, 17, 11, '#eafffb');
    fillCircle(ctx, 108, 73, 7, '#0b6a70');
    drawLine(ctx, 'M70 52 L166 58', ['#5a6070', 11]);
    for (const [y, colour] of [
      [122, '#ff6a3c'],
      [140, '#2fc8c0'],
    ] as const) {
      // A zigzag of six strokes, each 14 wide and 9 high: it starts at x 112 and ends at 196, at
      // the height where it began.
      drawLine(ctx, `M112 ${y} l14 -9 l14 9 l14 -9 l14 9 l14 -9 l14 9`, [colour, 7]);
    }
    teeth(ctx, [44, 184], 5, 16, 0, 12);
    for (const [x, y, size] of [
      [176, 214, 22],
      [190, 196, 15],
      [40, 226, 16],
    ] as const)
      fillEllipse(ctx, x, y, size, size * 0.5, '#5fae4a');
  },

  thief(ctx) {
    body(ctx, villain);
    for (const [x, look] of [
      [109, 3],
      [147, -3],
    ] as const)
      eye(ctx, x, 74, 10, look);
    laugh(ctx, 128, 98, 38, 20);
    // The bag covers part of the body, and the coins come after it so that they lie in front.
    stamp(ctx, 'moneyBag', 196, 186, 122, { turn: 8 });
    for (const [x, y, size] of [
      [132, 224, 42],
      [232, 122, 32],
    ] as const)
      stamp(ctx, 'coin', x, y, size);
  },

  queen(ctx) {
    // Only what lies below y 68 of this picture is kept; the headdress takes the place of the
    // rest. The clip has to be undone before `paintHeaddress`, or everything above 68 would be cut
    // from that too.
    ctx.save();
    ctx.beginPath();
    ctx.rect(0, 68, PICTURE_SIZE, PICTURE_SIZE);
    ctx.clip();
    body(ctx, princess);
    ctx.restore();
    paintHeaddress(ctx);
    for (const [x, look] of [
      [110, 1],
      [146, -1],
    ] as const) {
      drawLine(ctx, `M${x - 13} 108 Q${x} 96 ${x + 13} 108`, ['#122a5c', 5]);
      // The lash points away from the middle of the face: at x 110 it goes from 99 to 88, at 146
      // from 157 to 168. Lid and lash precede the eye, which covers what overlaps.
      drawLine(ctx, `M${x + (x < 128 ? -11 : 11)} 110 l${x < 128 ? -11 : 11} 3`, ['#122a5c', 5]);
      eye(ctx, x, 110, 9.5, look, '#0d8f9a');
    }
    cheeks(ctx, [100, 156], 130, 10);
    drawLine(ctx, 'M114 141 Q128 151 142 141', ['#b01838', 6]);
  },

  eel(ctx) {
    // The same picture as for `snakeKing`, but with another hue and darker, so places on the head
    // nearly agree between the two.
    body(ctx, 'snake', { hue: 100, saturation: 1.8, brightness: 0.8 });
    drawLine(ctx, 'M212 76 l-10 18 l16 8 l-12 18 l12 14 l-20 16', ['#fff3a0', 6]);
    drawLine(ctx, 'M24 128 l14 12 l-8 18 l20 8 l2 20 l22 2', ['#fff3a0', 6]);
    eye(ctx, 182, 36, 15, -4, '#ffb01c');
    openMouth(ctx, 'M138 44 Q160 54 190 56 Q172 74 142 62 Z', '#3a0a50', () => teeth(ctx, [146, 45], 5, 9, -1, 8));
    spark(ctx, 96, 118, 76, 10);
    spark(ctx, 232, 22, 46, 30);
    spark(ctx, 150, 236, 44, 80);
  },

  chief(ctx) {
    // Two neighbours in the list are one pair of feathers, left and right, and `i % 4 < 2` gives
    // both the same colours: the pairs at 84 and 42 are red, those at 63 and 21 blue, and the
    // single one in the middle, i = 8, is red again.
    fan(ctx, [128, 96], 128, [-84, 84, -63, 63, -42, 42, -21, 21, 0], (i) =>
      i % 4 < 2 ? ['#5a0c0c', '#ffe0c0', '#f0503c', '#a01818'] : ['#0b3f7c', '#e4fbff', '#3fb0f0', '#1467b8'],
    );
    // Not through `body`: the head is placed lower, at y 152, and has a size of its own, which
    // leaves room for the feathers above it.
    stamp(ctx, beard, 128, 152, 204);
    drawLine(ctx, 'M46 112 Q128 82 210 112', [BRONZE, 27], ['#ffc23d', 20]);
    for (let i = 0; i < 7; i++) {
      const x = 62 + i * 22;
      // The beads follow the curve of the headband: the middle one lies at y 97, just where the
      // band is highest, and the outer ones at about 103. Even ones are blue, odd ones red.
      fillCircle(ctx, x, 105 - Math.sin(((i + 0.5) / 7) * Math.PI) * 8, 5.5, i % 2 ? '#e0402c' : '#1e86e0');
    }
    eye(ctx, 100, 158, 16, 3);
    eye(ctx, 155, 158, 16, -3);
    for (const side of [-1, 1]) {
      for (const [y, colour] of [
        [178, '#e0301c'],
        [190, '#ffffff'],
      ] as const) {
        // Stripes on both cheeks, mirrored by the sign: each is 18 long sideways and rises by 4
        // towards the ear.
        drawLine(ctx, `M${128 + side * 48} ${y} L${128 + side * 66} ${y - 4}`, [colour, 7]);
      }
    }
    laugh(ctx, 128, 198, 50, 25);
  },

  chef(ctx) {
    body(ctx, cook);
    eye(ctx, 109, 83, 10, 2);
    eye(ctx, 145, 83, 10, -2);
    drawLine(ctx, 'M126 104 Q108 96 96 110 Q112 116 126 107 Q142 116 160 110 Q146 96 130 104', ['#5a2410', 7]);
    laugh(ctx, 128, 112, 30, 15);
    // The plate is a bronze ellipse with a paler, slightly smaller one 3 higher, so that more of
    // the rim shows below. The lobster comes last and stands on it.
    fillEllipse(ctx, 202, 112, 50, 17, BRONZE);
    fillEllipse(ctx, 202, 109, 48, 15, verticalGradient(ctx, 94, 124, '#ffffff', '#c4d6ea'));
    stamp(ctx, 'lobster', 202, 78, 74);
  },
} satisfies Record<string, Draw>;

/**
 * Taken from the keys, which `satisfies` leaves exact while it checks that every entry is a
 * `Draw`; a declared `Record<string, Draw>` would make this plain string.
 */
export type CharacterName = keyof typeof CAST;

/**
 * In the order in which they stand in `CAST`. `Object.keys` is typed as returning plain strings,
 * hence the cast.
 */
export const CHARACTERS = Object.keys(CAST) as CharacterName[];

/** The picture of a character: for `face`, or as the skin of a `fish`. */
export const characterOf = once((name: CharacterName) => collage(PICTURE_SIZE, PICTURE_SIZE, 48, CAST[name], 1.5));

/** A character as wide as `size`; crowns and feathers reach beyond it. */
export const character = (name: CharacterName, size: number) => face(characterOf(name), [size, size]);
