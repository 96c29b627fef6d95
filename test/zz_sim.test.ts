import { test } from 'vitest';
import { strike } from '/work/main/server/sea/catching';
import { BOARD } from '/work/main/server/sea/standin';
import { worthOf } from '/work/main/server/sea/loot';
test('x', () => {
  let seed = 1;
  const chance = () => { seed = (seed + 0x6d2b79f5) | 0; let m = Math.imul(seed ^ (seed >>> 15), 1 | seed); m = (m + Math.imul(m ^ (m >>> 7), 61 | m)) ^ m; return ((m ^ (m >>> 14)) >>> 0) / 4294967296; };
  const t0 = performance.now();
  for (const room of [1, 3, 13, 14, 15]) {
    const out: string[] = [];
    for (const type of Object.keys(BOARD[room]!).map(Number)) {
      let won = 0, n = 100000;
      for (let i = 0; i < n; i++) for (const { state, items } of strike(room, [{ mainId: 1, subId: 0, fishType: type, cardId: type === 207 ? 3 : type === 208 ? 25 : 0 }], 100, chance, 1)) won += state.fishScore + Object.entries(items).reduce((s, [id, c]) => s + c * worthOf(Number(id)), 0);
      out.push(`${type}:${(won / n / 100).toFixed(1)}`);
    }
    console.log(room, out.join(' '));
  }
  console.log(performance.now() - t0);
});
