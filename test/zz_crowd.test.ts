import { test } from 'vitest';
import { Sea } from '/work/main/server/sea/sea';
import { PLANS } from '/work/main/server/sea/plan';
import { LOOKS } from '/work/main/src/game/jdc/config/looks';
import { openWorld } from '/work/main/test/gameServer';
test('crowd', () => {
  const { world } = openWorld();
  for (const room of [1, 4, 13]) {
    const t = performance.now(); const sea = new Sea(room, world);
    let n = 0, cov = 0, over = 0, hid = 0; const sizes = [0, 0, 0, 0]; const counts: number[] = []; const areas: number[] = [];
    for (let s = 0; s < 3600; s++) { sea.step(20); if (s % 4) continue;
      const seen = sea.swimmers.map((f) => [f, sea.whereabouts(f)] as const).filter(([, p]) => p).map(([f, p]) => ({ x: p!.x, y: p!.y, r: LOOKS[f.fishType]!.size / 2, id: f.mainId }));
      n++; counts.push(seen.length);
      let area = 0; for (const f of seen) { sizes[f.r < 36 ? 0 : f.r < 60 ? 1 : f.r < 90 ? 2 : 3]++; area += f.r * f.r * 3.14 * .7; }
      areas.push(area / 1136 / 640); cov += area / 1136 / 640;
      for (const a of seen) { // hidden: centre within another's body
        if (seen.some((b) => b !== a && b.r >= a.r && Math.hypot(a.x - b.x, a.y - b.y) < b.r * .75)) hid++; }
    }
    counts.sort((a, b) => a - b); areas.sort((a, b) => a - b);
    console.log(room, 'median', counts[n >> 1], 'p95', counts[Math.floor(n * .95)], 'area', (cov / n).toFixed(2), areas[Math.floor(n*.95)]!.toFixed(2), 'hidden/frame', (hid / n).toFixed(1), 'by size', sizes.map((c) => (c / n).toFixed(1)).join(' '), 'ms', Math.round(performance.now() - t));
  }
}, 120000);
