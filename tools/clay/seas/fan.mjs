// A sea fan: sways. Its veins grow towards the nearest of many places that they want to reach.

import { dice } from '../shapes/landscapes.mjs';
import { mix } from '../shapes.mjs';
export const size = [360, 320];
export const foot = [180, 300];
const next = dice(77);
const goals = [];
while (goals.length < 1300) {
  const [a, far] = [(next() - 0.5) * 2.7, Math.sqrt(0.06 + next() * 0.94)];
  const rim = 196 + Math.sin(a * 5) * 10 + Math.sin(a * 9 + 2) * 6;
  goals.push([180 + Math.sin(a) * far * rim * 0.86, 262 - Math.cos(a) * far * rim * 1.1 + 10 * far]);
}
const nodes = [[180, 300, -1], [180, 290, 0]];
for (let round = 0; round < 90 && goals.length; round++) {
  const pulls = new Map();
  for (const [x, y] of goals) {
    let [best, least] = [-1, 90];
    nodes.forEach(([a, b], i) => { const d = Math.hypot(a - x, b - y); if (d < least) [best, least] = [i, d]; });
    if (best < 0) continue;
    const pull = pulls.get(best) ?? [0, 0];
    pulls.set(best, [pull[0] + (x - nodes[best][0]) / least, pull[1] + (y - nodes[best][1]) / least]);
  }
  for (const [i, [dx, dy]] of pulls) {
    const long = Math.hypot(dx, dy) || 1;
    nodes.push([nodes[i][0] + (dx / long) * 7 + (next() - 0.5) * 2, nodes[i][1] + (dy / long) * 7 + (next() - 0.5) * 2, i]);
  }
  for (let k = goals.length - 1; k >= 0; k--) if (nodes.some(([a, b]) => Math.hypot(a - goals[k][0], b - goals[k][1]) < 6.5)) goals.splice(k, 1);
}
const load = nodes.map(() => 0);
for (let i = nodes.length - 1; i > 0; i--) load[nodes[i][2]] += load[i] = Math.max(1, load[i]);
const thick = (i) => Math.min(9, 1.75 * load[i] ** 0.32);
const shade = ([x, y]) => mix('#b4a6ba', '#fbf0f8', Math.min(1, Math.hypot(x - 180, y - 300) / 250));
export const lumps = nodes.slice(1).map(([x, y, from], i) => ({ way: [[nodes[from][0], nodes[from][1], 0, Math.min(thick(from), thick(i + 1) * 1.3)], [x, y, 0, thick(i + 1)]], colour: shade(nodes[from]), tip: shade([x, y]), blend: 1.5 }));
export const scale = 0.7;
