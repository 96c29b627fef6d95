// A needle of stone that sank aslant.
import { line } from '../shapes.mjs';

export const size = [150, 400];
export const quality = 64;
export const mist = ['#7cccc0', '#2c7c8c', 0.24, 0.6];
/** The middle of its foot. */
const X = 72;
/** How far its top leans to the right. */
const LEAN = 22;
const at = (t, u) => [X + LEAN * t + u * 30 * (1 - t * 0.3), 420 - 400 * t];
const lumps = [
  { area: [at(0, -1), at(0.86, -1), at(0.86, 0.3), at(0, 0.3)], sharp: true, z: 10, round: 3, colour: '#b8946c', tip: '#e0c08c', gloss: 0.2 },
  { area: [at(0, 0.3), at(0.86, 0.3), at(0.87, 1), at(0, 1)], sharp: true, z: 10, round: 3, colour: '#74625c', tip: '#94806c', gloss: 0.2 },
  { area: [at(0.86, -1), at(1, -0.05), at(0.86, 0.3)], sharp: true, z: 11, round: 2, colour: '#f4d88c', gloss: 0.4, glow: 0.3 },
  { area: [at(0.86, 0.3), at(1, -0.05), at(0.87, 1)], sharp: true, z: 11, round: 2, colour: '#b08c5c', gloss: 0.3, glow: 0.2 },
];
const ink = '#84644c';
for (let i = 0; i < 11; i++) {
  const t = 0.8 - i * 0.066;
  const [x, y] = at(t, -0.35);
  const kind = i % 5;
  const s = 7;
  const more = { soft: 1 };
  if (kind === 0) lumps.push({ way: [[x, y, 0, s * 0.75]], paint: true, soft: 1, colour: ink });
  if (kind === 1) for (const d of [-4, 2]) lumps.push(line([[x - s * 1.3, y + d], [x - s * 0.5, y + d - 4], [x + s * 0.3, y + d], [x + s * 1.2, y + d - 4]], ink, 1.5, more));
  if (kind === 2) lumps.push(line([[x, y - s], [x, y + s]], ink, 1.7, more), line([[x - s, y - 1], [x + s, y - 1]], ink, 1.7, more));
  if (kind === 3) lumps.push(line([[x - s, y + s * 0.7], [x - s, y - s * 0.7], [x + s, y - s * 0.7], [x + s, y + s * 0.7]], ink, 1.6, more));
  if (kind === 4) lumps.push(line([[x - s, y + s * 0.7], [x, y - s], [x + s, y + s * 0.7], [x - s, y + s * 0.7]], ink, 1.5, more));
}

export { lumps };
