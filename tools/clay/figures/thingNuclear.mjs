// The great bomb: bright, with a core that glows.
import { ball, moved, oval, ring, tube, turned } from '../shapes.mjs';

const SHINE = { gloss: 1.7, glow: 0.3 }, RED = ['#e8202c', '#ff4a3c', SHINE];
/** The middle of the sign on its belly. */
const X = 128;
const Y = 158;
const arc = (a, r, turns) => turns.map((t) => [X + Math.cos(a + t) * r, Y + Math.sin(a + t) * r]);
const blade = (a) => ({ area: [...arc(a, 20, [0.5, 0, -0.5]), ...arc(a, 62, [-0.54, -0.27, 0, 0.27, 0.54])], z: 88, round: 5, sharp: true, colour: '#4a1a78', gloss: 0.5 });
const fin = (side) => ({ area: [[24, 84], [24, 84], [84, 34], [84, 34], [84, -34], [84, -34], [24, -6], [24, -6]].map(([x, y]) => [X + side * x, y]), z: -4, round: 14, colour: RED[0], tip: RED[1], ...SHINE });
export const layers = { body: moved(turned([
  fin(-1), fin(1),
  tube([[X, Y + 18, 0, 93], [X, Y - 4, 0, 93], [X, 70, 0, 58], [X, 10, 0, 30], [X, -6, 0, 28]], '#ffd020', '#ffc814', SHINE),
  tube([[X, 62, 50, 8], [X, 30, 40, 14], [X, -26, 28, 14]], ...RED),
  { area: oval(X, Y, 72, 72), z: 78, round: 8, colour: '#a4ff2a', glow: 1, gloss: 0.6 }, ball(X, Y, 0, 58, '#fbffc8', { paint: true, soft: 34, glow: 1 }),
  tube(ring(X, Y, 84, 72, 9), '#ffffff', '#ffffff', SHINE),
  ...[-Math.PI / 2, Math.PI / 6, (Math.PI * 5) / 6].map(blade), ball(X, Y, 90, 12, '#4a1a78', { flat: 0.6 }),
], 128, 128, 36, 0.79), -13, 17) };
