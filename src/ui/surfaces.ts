// The surfaces that everything lies on: painted once, stretched to any size.
import {
  type Ctx,
  clippedToBox,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  inner,
  once,
  painted,
  radialGradient,
  stretchable,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from './paint';

/** Light top, dark foot, edge below and stroke around the letters. */
export const BUTTON_COLOURS = {
  yellow: ['#ffe36b', '#ff9d1c', '#a34c00'],
  green: ['#a6f06a', '#2fae3a', '#14581c'],
  blue: ['#7fd8ff', '#1e86e0', '#0b3f7c'],
  red: ['#ff9a8a', '#e03a3a', '#7a1414'],
  grey: ['#8fa3b8', '#586d84', '#2a3c50'],
} as const;

export type ButtonColour = keyof typeof BUTTON_COLOURS;

export const SHADOW = 'rgba(2,16,44,.5)';
const GOLD_LINE = '#ffd764';
export const CREAM = '#fff3cf';

/** For what is only made longer: both sides keep their shape, and from top to bottom nothing is stretched but a thin line. */
const lengthwise = (side: number, height: number) => [side, height / 2, side, height / 2 - 1] as const;

/** How far a button stands out; a press takes it away. */
export const edgeOf = (height: number) => Math.max(4, height * 0.1);

/** The face of a button, which moves down when it is pressed. */
export const buttonFace = once((colour: ButtonColour, height: number) => {
  const [light, dark] = BUTTON_COLOURS[colour];
  const corner = height / 2.4;
  const width = Math.ceil(corner * 2 + 24);
  const border = 3;
  return stretchable(lengthwise(corner + 6, height), width, height, 2, (ctx) => {
    fillBox(ctx, [0, 0, width, height], corner, CREAM);
    clippedToBox(ctx, inner(width, height, border), corner - border, () => {
      wash(ctx, [0, 0, width, height], verticalGradient(ctx, 0, height, light, dark));
      ctx.globalCompositeOperation = 'overlay'; // light that comes back from below
      const back = verticalGradient(ctx, height * 0.45, height, 'rgba(255,255,255,0)', 'rgba(255,255,255,.38)');
      wash(ctx, [0, height * 0.3, width, height], back);
    });
    const shine = verticalGradient(ctx, 0, height * 0.5, 'rgba(255,255,255,.5)', 'rgba(255,255,255,.05)');
    fillBox(ctx, [border + 5, border + 3, width - border * 2 - 10, height * 0.34], corner * 0.62, shine);
  });
});

/** What a button stands on: its dark edge and its shadow. */
export const buttonEdge = once((colour: ButtonColour, height: number) => {
  const corner = height / 2.4;
  const width = Math.ceil(corner * 2 + 24);
  const edge = edgeOf(height);
  return stretchable(lengthwise(corner + 6, height), width, height, 24, (ctx) =>
    withShadow(ctx, SHADOW, 10, 5, () => fillBox(ctx, [0, edge, width, height], corner, BUTTON_COLOURS[colour][2])),
  );
});

/** The round red button on the corner of a window. */
export const closeFace = once((radius: number) => {
  const arm = radius * 0.27;
  return painted(radius * 2, radius * 2, 14, (ctx) => {
    withShadow(ctx, SHADOW, 8, 3, () => fillCircle(ctx, radius, radius, radius, GOLD_LINE));
    fillCircle(ctx, radius, radius, radius - 3.5, verticalGradient(ctx, 0, radius * 2, '#ff8f80', '#dc3434'));
    fillEllipse(ctx, radius, radius * 0.62, radius * 0.6, radius * 0.32, 'rgba(255,255,255,.32)');
    const [low, high] = [radius - arm, radius + arm];
    drawLine(ctx, `M${low} ${low} L${high} ${high} M${high} ${low} L${low} ${high}`, ['#7a1414', 8.5], ['#fff', 4.5]);
  });
});

export const tabFace = once((chosen: boolean) => {
  const [width, height] = [126, 58];
  const corner = 18;
  return stretchable([30, 28, 30, 28], width, height, 20, (ctx) => {
    if (chosen) {
      withShadow(ctx, 'rgba(255,200,80,.7)', 10, 0, () => fillBox(ctx, [0, 0, width, height], corner, CREAM));
    }
    fillBox(ctx, [0, 0, width, height], corner, chosen ? CREAM : '#6db9f2');
    const [light, dark] = chosen ? ['#ffe36b', '#ff9d1c'] : ['#3f8fd8', '#1a5aa6'];
    fillBox(ctx, inner(width, height, 3), corner - 3, verticalGradient(ctx, 0, height, light!, dark!));
    fillBox(ctx, [8, 6, width - 16, 18], 10, `rgba(255,255,255,${chosen ? 0.4 : 0.16})`);
  });
});

/** The round ground of a button with a picture. */
export const plateFace = once((size: number, rim = '#e9fbff') =>
  painted(size, size, 12, (ctx) => {
    const middle = size / 2;
    withShadow(ctx, SHADOW, 8, 4, () => fillCircle(ctx, middle, middle, middle, rim));
    fillCircle(ctx, middle, middle, middle - 2.5, verticalGradient(ctx, 0, size, '#6fd0ff', '#1f7fe0', '#0f58b4'));
    fillEllipse(ctx, middle, size * 0.26, size * 0.32, size * 0.16, 'rgba(255,255,255,.3)');
  }),
);

// ── windows ──

/** The body of a window. Its gradient is painted for that height. */
export const panelFace = once((height: number) => {
  const width = 280;
  const bubbles = [
    [34, 30, 16],
    [62, 20, 6],
    [width - 92, 26, 9],
    [width - 116, 18, 4],
  ] as const;
  return stretchable([100, 60, 124, 60], width, height, 44, (ctx) => {
    withShadow(ctx, 'rgba(0,8,30,.65)', 26, 10, () => fillBox(ctx, [0, 0, width, height], 30, '#c98a1e'));
    fillBox(ctx, [0, 0, width, height], 30, verticalGradient(ctx, 0, height, '#ffe58a', '#f2b53b'));
    fillBox(ctx, inner(width, height, 5), 25, verticalGradient(ctx, 0, height, '#2f8fe0', '#1459a8', '#0e3f82'));
    ctx.strokeStyle = 'rgba(255,255,255,.2)';
    ctx.lineWidth = 1.2;
    for (const [x, y, radius] of bubbles) {
      fillCircle(ctx, x, y, radius, 'rgba(255,255,255,.1)');
      ctx.stroke();
    }
    const rim = verticalGradient(ctx, 0, height * 0.5, 'rgba(190,235,255,.75)', 'rgba(190,235,255,0)');
    strokeBox(ctx, inner(width, height, 6.5), 24, rim, 2);
  });
});

/** The sunken field inside a window. */
export const wellFace = once(() => {
  const corner = 22;
  const side = corner * 2 + 40;
  return stretchable(corner + 16, side, side, 2, (ctx) => {
    clippedToBox(ctx, [0, 0, side, side], corner, () => {
      wash(ctx, [0, 0, side, side], 'rgba(7,42,94,.55)');
      // a frame just outside throws its shadow inwards
      withShadow(ctx, 'rgba(0,12,40,.7)', 12, 4, () =>
        strokeBox(ctx, [-5, -5, side + 10, side + 14], corner + 4, '#062552', 8),
      );
    });
    strokeBox(ctx, inner(side, side, 1), corner - 1, '#4aa6ee', 2);
  });
});

export const ribbonFace = once((height: number) => {
  const width = height * 2;
  return stretchable(lengthwise(height / 2 + 8, height), width, height, 20, (ctx) => {
    withShadow(ctx, SHADOW, 8, 4, () => fillBox(ctx, [0, 0, width, height], height / 2, GOLD_LINE));
    fillBox(ctx, inner(width, height, 4), height / 2 - 4, verticalGradient(ctx, 4, height - 4, '#ff8a5c', '#e0402c'));
    const shine = verticalGradient(ctx, 6, height * 0.48, 'rgba(255,255,255,.42)', 'rgba(255,255,255,.06)');
    fillBox(ctx, [14, 8, width - 28, height * 0.34], height * 0.17, shine);
  });
});

/** Light top, dark foot, border, ground of the picture, letters. */
export const ROW_COLOURS = {
  open: ['#e9f7ff', '#a9d6f5', '#fff', '#fbe7a5', '#0a2c5c'],
  ready: ['#fffdf0', '#ffe9a0', '#ffe27a', '#ffd35c', '#0a2c5c'],
  done: ['#a8c3da', '#7fa1c0', '#a9c4dc', '#93b2cd', '#34587c'],
} as const;

export type RowState = keyof typeof ROW_COLOURS;

/** The ground of a row or of a cell: waiting, ready to be claimed, or done. */
export const rowFace = once((state: RowState, height: number) => {
  const width = 64; // hardly more than its corners: squeezed for a narrow cell, the middle would blur
  const [light, dark, border] = ROW_COLOURS[state];
  return stretchable(lengthwise(30, height), width, height, 34, (ctx) => {
    const frame = () => fillBox(ctx, [0, 0, width, height], 20, border);
    const glowing = () => withShadow(ctx, 'rgb(255,214,90)', 16, 0, frame);
    if (state === 'ready') {
      glowing(); // two layers glow twice as much
      glowing();
    } else {
      frame();
    }
    fillBox(ctx, inner(width, height, 3), 17, verticalGradient(ctx, 0, height, light, dark));
  });
});

/** A dark field for numbers and short texts. */
export const pillFace = once(
  (height: number, fill = 'rgba(6,33,74,.72)', line = '#3f8fd6', lineWidth = 2, radius = height / 2) => {
    const width = radius * 2 + 12;
    const side = radius + 4;
    const slices = [side, Math.min(side, height / 2), side, Math.min(side, height / 2) - 0.5] as const;
    return stretchable(slices, width, height, 4, (ctx) => {
      fillBox(ctx, [0, 0, width, height], radius, fill);
      strokeBox(ctx, inner(width, height, lineWidth / 2), radius - lineWidth / 2, line, lineWidth);
    });
  },
);

export const SPEECH_LINE = '#f2b53b';
/** The cream ground of what the mermaid says. */
export const speechFace = (height: number) => pillFace(height, 'rgba(255,248,222,.98)', SPEECH_LINE, 4, 24);

// ── marks ──

export const redTagFace = once((height: number) => {
  const width = height * 1.6;
  return stretchable(lengthwise(height / 2, height), width, height, 8, (ctx) => {
    withShadow(ctx, 'rgba(60,0,0,.5)', 4, 2, () => fillBox(ctx, [0, 0, width, height], height / 2, '#fff'));
    fillBox(ctx, inner(width, height, 2), height / 2 - 2, verticalGradient(ctx, 0, height, '#ff6a55', '#dc2626'));
  });
});

/** The green tick, round, or square as in a check box; without the tick it is an empty box. */
export const tickFace = once((size: number, square = false, ticked = true) => {
  const side = 26;
  return painted(size, size, 2, (ctx) => {
    ctx.scale(size / side, size / side);
    const shape = (inset: number, fill: string | CanvasGradient) =>
      square
        ? fillBox(ctx, inner(side, side, inset), 7.5 - inset, fill)
        : fillCircle(ctx, side / 2, side / 2, side / 2 - inset, fill);
    shape(0, '#fff');
    shape(2, ticked ? verticalGradient(ctx, 0, side, '#a6f06a', '#2fae3a') : '#0f3f82');
    if (!ticked) shape(4.5, '#fff'); // seen on light and on dark grounds
    if (ticked) drawLine(ctx, 'M7.6 13.4 L11.6 17 L18.4 9.4', ['#14581c', 7], ['#fff', 4]);
  });
});

export const barGround = once((height: number) => {
  const width = height * 2;
  const half = height / 2;
  return stretchable(lengthwise(half + 1, height), width, height, 2, (ctx) => {
    fillBox(ctx, [0, 0, width, height], half, '#0b3a74');
    fillBox(ctx, inner(width, height, 2), half - 2, verticalGradient(ctx, 0, height, '#06214a', '#0f4a8c'));
  });
});

export const BAR_COLOURS = {
  green: ['#c8ff7a', '#3fc23f', '#1f8f38'],
  gold: ['#fff3a0', '#ffb92e', '#f07a10'],
  red: ['#ffb0a0', '#f0503c', '#a81c1c'],
  blue: ['#b6f0ff', '#3fb0f0', '#1467b8'],
} as const;

export const barFilling = once((colour: keyof typeof BAR_COLOURS, height: number) => {
  const width = height * 2;
  const half = height / 2;
  return stretchable(lengthwise(half, height), width, height, 0, (ctx) => {
    fillBox(ctx, [0, 0, width, height], half, verticalGradient(ctx, 0, height, ...BAR_COLOURS[colour]));
    fillBox(ctx, [4, 1.6, width - 8, height * 0.26], height * 0.13, 'rgba(255,255,255,.5)');
  });
});

// ── light ──

/** A soft round light, which needs no more than one pixel for each unit; the colour is written "red,green,blue". */
export const glowFace = once((colour = '255,236,160', strength = 0.9) => {
  const radius = 100;
  const paint = (ctx: Ctx) => {
    const fading = [1, 0.42, 0.12, 0].map((part) => `rgba(${colour},${strength * part})`);
    wash(ctx, [0, 0, radius * 2, radius * 2], radialGradient(ctx, radius, radius, 0, radius, ...fading));
  };
  return painted(radius * 2, radius * 2, 0, paint, 1);
});

/** What shines out from behind something upright: white, to be tinted. */
export const auraFace = once((width: number, height: number, reach: number) =>
  painted(width, height, reach * 1.5, (ctx) => {
    const shine = () => fillBox(ctx, [0, 0, width, height], width / 2, '#fff');
    for (const part of [1, 1, 0.7, 0.7, 0.4]) withShadow(ctx, '#fff', reach * part, 0, shine);
  }),
);

/** A star of light with four points. */
export const sparkleFace = once((colour = '#fff') => {
  const radius = 24;
  return painted(radius * 2, radius * 2, 0, (ctx) => {
    ctx.translate(radius, radius);
    const haze = radialGradient(ctx, 0, 0, 0, radius * 0.55, 'rgba(255,244,190,.75)', 'rgba(255,244,190,0)');
    fillCircle(ctx, 0, 0, radius, haze);
    ctx.fillStyle = colour;
    ctx.beginPath();
    for (let i = 0; i < 4; i++) {
      const [from, to] = [(i * Math.PI) / 2, ((i + 1) * Math.PI) / 2];
      ctx.lineTo(Math.cos(from) * radius, Math.sin(from) * radius);
      ctx.quadraticCurveTo(0, 0, Math.cos(to) * radius, Math.sin(to) * radius);
    }
    ctx.fill();
  });
});
