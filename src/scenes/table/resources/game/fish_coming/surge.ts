// The front of a great wave that runs to the left: curls of foam, and behind them the water that they drag along.
import { type Ctx, fillCircle, horizontalGradient, once, painted, seededRandom } from '../../../../../ui/paint';

/** Wide enough to hide what changes behind it, high enough for tall windows. */
const WIDTH = 460;
const HEIGHT = 900;
/** Water is soft. */
const SHARPNESS = 1;
/** So far the curls reach in front of the solid foam. */
const CURL = 70;

/** The outline of the curls, from top to bottom; each is told to `curl`. */
function traceCurls(ctx: Ctx, random: () => number, curl: (x: number, y: number, radius: number) => void) {
  ctx.moveTo(WIDTH, -40);
  ctx.lineTo(CURL, -40);
  for (let y = -40; y < HEIGHT + 40; ) {
    const radius = 22 + random() * 34;
    const x = CURL - random() * 18 + 14 * Math.sin(y / 90);
    ctx.arc(x, y + radius, radius, -Math.PI / 2, Math.PI / 2, true);
    curl(x, y + radius, radius);
    y += radius * 2;
  }
  ctx.lineTo(WIDTH, HEIGHT + 40);
  ctx.closePath();
}

export const surgeFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const random = seededRandom(11);
      const curls: [number, number, number][] = [];
      ctx.beginPath();
      traceCurls(ctx, random, (...curl) => curls.push(curl));
      const water = {
        0: '#fff',
        0.2: '#f2fdff',
        0.34: '#a4e6ff',
        0.6: 'rgba(70,180,245,.55)',
        1: 'rgba(40,140,230,0)',
      };
      ctx.fillStyle = horizontalGradient(ctx, 0, WIDTH, water);
      ctx.fill();
      // each curl is a ball of foam, lit from above
      for (const [x, y, radius] of curls) {
        fillCircle(ctx, x + 6, y + radius * 0.2, radius * 0.82, 'rgba(120,205,250,.55)');
        fillCircle(ctx, x + 2, y - radius * 0.08, radius * 0.78, '#fff');
      }
      for (let i = 0; i < 420; i++) {
        const back = random() ** 1.7;
        const size = 3 + (1 - back) * 15 * random();
        fillCircle(ctx, CURL + 10 + back * 330, random() * HEIGHT, size, `rgba(255,255,255,${0.75 * (1 - back)})`);
      }
      // what the wave has torn along
      ctx.lineCap = 'round';
      for (let i = 0; i < 46; i++) {
        const [x, y] = [CURL + 40 + random() * 120, random() * HEIGHT];
        const length = 80 + random() * 170;
        const [from, to] = ['rgba(255,255,255,.6)', 'rgba(255,255,255,0)'];
        ctx.strokeStyle = horizontalGradient(ctx, x, x + length, { 0: from, 1: to });
        ctx.lineWidth = 2 + random() * 5;
        ctx.beginPath();
        ctx.moveTo(x, y);
        ctx.quadraticCurveTo(x + length / 2, y - 16 + random() * 12, x + length, y + 10 - random() * 24);
        ctx.stroke();
      }
    },
    SHARPNESS,
  ),
);

/** From its left edge to the middle of the foam. */
export const FOAM = CURL + 26;
