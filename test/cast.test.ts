// The pictures of all figures, as they are stored: they fit their tables, and the great figures can move.
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { platform } from '#engine/platform';
import { PUPPETS, type Puppet, puppet } from '#ui/figures/puppets';
import { isPuppet, isSerpent, lidOf, serpent } from '#ui/table';

const CAST = new URL('../src/ui/cast/', import.meta.url);

/** The width and height of a picture, read from the beginning of its WebP file. */
function sizeOf(file: string) {
  const bytes = readFileSync(new URL(file, CAST));
  expect(bytes.toString('latin1', 12, 16)).toBe('VP8X');
  return [bytes.readUIntLE(24, 3) + 1, bytes.readUIntLE(27, 3) + 1] as const;
}

/** The boxes on a sheet of pictures: the corner, the width and the height of each. */
function framesOf(table: object): number[][] {
  if (Array.isArray(table)) return table.flatMap((it) => (typeof it === 'object' ? framesOf(it) : []));
  if ('frame' in table) return [table.frame as number[]];
  return Object.values(table).flatMap((it) => (it && typeof it === 'object' ? framesOf(it) : []));
}

// neither file can be merged by git, so a conflict could leave the picture of one version with the table of another
test.each(['puppets', 'cannons', 'serpents', 'lids'])(
  'every piece of the %s lies on its sheet, which holds nothing else',
  (kind) => {
    const tables = readdirSync(new URL(kind, CAST)).filter((file) => file.endsWith('.json'));
    expect(tables).not.toEqual([]);
    for (const file of tables) {
      const table = JSON.parse(readFileSync(new URL(`${kind}/${file}`, CAST), 'utf8'));
      const frames = kind === 'lids' ? Object.values<number[]>(table) : framesOf(table);
      const [wide, high] = sizeOf(`${kind}/${file.replace('.json', '.webp')}`);
      const [right, lower] = [0, 1].map((k) => Math.max(...frames.map((frame) => frame[k]! + frame[k + 2]!)));
      expect([file, wide >= right!, high - lower!]).toEqual([file, true, 2]);
    }
  },
);

test('every ordinary fish has a face for when it is hit', () => {
  const skins = Object.values(LOOKS).map(({ skin }) => skin);
  expect(skins.filter((skin) => !isPuppet(skin) && !isSerpent(skin) && !lidOf(skin, 50))).toEqual([]);
});

test.each(PUPPETS)('%s shows what happens to it, and stands still in ice', (name) => {
  vi.spyOn(platform, 'random').mockReturnValue(0.5);
  const after = (seconds: number, happens: (it: Puppet) => void = () => {}) => {
    const it = puppet(name, 200);
    happens(it);
    for (let left = seconds; left > 0.01; left -= 0.05) it.swim(0.05);
    return JSON.stringify(
      it.whole.children.map(({ x, y, rotation }) => [x, y, rotation].map((value) => Math.round(value * 100))),
    );
  };
  const flinches = (it: Puppet) => it.flinch();
  const boasts = (it: Puppet) => it.triumph();
  const dies = (it: Puppet) => it.writhe();
  expect(new Set([undefined, flinches, boasts, dies].map((happens) => after(0.15, happens))).size).toBe(4);
  expect(after(0, boasts)).not.toBe(after(0)); // who appears as a winner is glad from his first frame
  expect(after(3, flinches)).toBe(after(3)); // it has come to rest again
  expect(after(3, dies)).not.toBe(after(3));
  expect(after(3, (it) => void (it.pace = 0))).toBe(after(0));
});

test('whoever hunts the eel has an opponent: its face changes every other second, and at a hit, until it is caught', () => {
  const eel = serpent('eel', 190);
  const head = eel.whole.children.find(({ children }) => children.length)!;
  const facesIn = (seconds: number) => {
    const faces: string[] = [];
    for (let left = seconds; left > 0.01; left -= 0.05) {
      eel.swim(0.05);
      faces.push(head.children[0]!.children.map(({ alpha }) => alpha).join());
    }
    return new Set(faces);
  };
  for (let i = 0; i < 10; i++) expect(facesIn(2).size, `${i}`).toBeGreaterThan(1);
  eel.triumph(0.1); // it begins anew after that
  facesIn(0.15);
  const [calm] = facesIn(0.05);
  eel.flinch();
  expect(facesIn(0.05)).not.toContain(calm);
  eel.writhe();
  facesIn(0.05);
  expect(facesIn(10).size).toBe(1);
});
