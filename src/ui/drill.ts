// The drill: a cone of steel whose thread runs upwards for as long as it turns.
import { call, delay, forever, sequence } from '../engine/motion';
import { Node } from '../engine/node';
import { face } from './basics';
import { glow } from './marks';
import { BRASS, drawLine, fillBox, fillPath, once, painted, tubeGradient, verticalGradient } from './paint';

const INK = '#161e3a';
const CONE = 'M36 2 Q50 38 62 78 L10 78 Q22 38 36 2 Z';
const FLAME = 'M20 112 Q14 140 36 172 Q58 140 52 112 Z';
/** From one winding of the thread to the next. */
const WINDING = 18;
const PHASES = 4;
const STEEL = ['#ffffff', '#a9bcd8', '#3c4c72'] as const;
const HOT = ['#fff3c0', '#ff8a3a', '#a01810'] as const;
const HULL = ['#a8f0ff', '#1e86e0', '#0b2f6c'] as const;

const drillFace = once((phase: number, isHot: boolean) =>
  painted(72, 172, 10, (ctx) => {
    fillPath(ctx, FLAME, verticalGradient(ctx, 108, 170, '#fffbe0', 'rgba(255,180,50,.9)', 'rgba(255,70,20,0)'));
    drawLine(ctx, CONE, [INK, 8]);
    fillPath(ctx, CONE, tubeGradient(ctx, 10, 62, isHot ? HOT : STEEL));
    ctx.save();
    ctx.clip(new Path2D(CONE));
    for (let i = 0; i < 7; i++) {
      const y = (i - phase / PHASES) * WINDING;
      drawLine(ctx, `M2 ${y + 8} Q36 ${y + 18} 72 ${y - 10}`, [isHot ? '#7a1408' : '#25335c', 6]);
      drawLine(ctx, `M2 ${y + 12} Q36 ${y + 22} 72 ${y - 6}`, ['rgba(255,255,255,.85)', 2]);
    }
    ctx.restore();
    fillBox(ctx, [3, 75, 66, 15], 7, INK);
    fillBox(ctx, [6, 78, 60, 9], 4, tubeGradient(ctx, 6, 66, BRASS));
    fillBox(ctx, [11, 88, 50, 30], 10, INK);
    fillBox(ctx, [14, 90, 44, 25], 8, tubeGradient(ctx, 14, 58, isHot ? HOT : HULL));
  }),
);

/** One that turns and looks up; its place is its middle. A hot one is about to burst. */
export function drill(size: number, isHot = false) {
  const body = face(drillFace(0, isHot), [size * 0.42, size]);
  let phase = 0;
  const turn = call(() => {
    phase = (phase + 1) % PHASES;
    body.picture = drillFace(phase, isHot);
  });
  body.run(forever(sequence(turn, delay(0.05))));
  return new Node().add(glow(size * 0.42, isHot ? '255,90,40' : '120,220,255', 0.8), body);
}
