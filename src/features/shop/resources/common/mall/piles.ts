// The pictures of gold and diamonds in the mall: a larger heap for each step.
import { group, icon, rays, sparkle } from '#ui';
import { chest, coinHeap } from '#ui/table';

/**
 * The box that all heaps share; positions count from its middle, so heaps of different shape can
 * take the same place in a tile.
 */
const SIZE = [120, 96] as const;

/**
 * Functions rather than finished nodes, so that several goods can show the same heap. The order is
 * the order of the steps, and GoodNode takes index 3 from both lists, so they need at least four
 * entries.
 */
export const GOLD_PILES = [
  () => group(SIZE, coinHeap('few', 100)),
  () => group(SIZE, coinHeap('some', 100).at(0, 3)),
  () => group(SIZE, coinHeap('bag', 100).at(0, 3)),
  () => group(SIZE, chest(100, 'wood', 'full'), coinHeap('few', 34).at(-48, -26)),
  () => group(SIZE, chest(98, 'blue', 'full'), coinHeap('few', 38).at(-50, -26), coinHeap('few', 34).at(52, -28)),
  () =>
    group(
      SIZE,
      rays(62, 14),
      chest(102, 'violet', 'full'),
      icon('gem', 32).at(-20, 22, { angle: 12 }),
      icon('gem', 36).at(14, 26, { angle: -8 }),
      coinHeap('some', 42).at(54, -24),
      sparkle(13).at(34, 40),
    ),
];

/** The place, the size and the angle of each gem. */
type Gem = readonly [x: number, y: number, size: number, angle: number];
/**
 * Later gems are added over earlier ones, which is why the large middle gem of a heap comes after
 * those at its sides.
 */
const gems = (...all: readonly Gem[]) =>
  group(SIZE, ...all.map(([x, y, size, angle]) => icon('gem', size).at(x, y, { angle })));

/**
 * Six steps like the gold: one, two, three and five loose gems, then two open chests. The gems
 * come after the chest so that they lie in front of it.
 */
export const DIAMOND_PILES = [
  () => gems([0, 2, 72, 0]),
  () => gems([-22, 4, 58, 12], [24, -4, 64, -10]),
  () => gems([-34, -8, 50, 14], [34, -8, 50, -14], [0, 10, 68, 0]),
  () => gems([-24, 22, 46, 10], [24, 22, 46, -10], [-42, -14, 48, 14], [42, -14, 48, -14], [0, -6, 62, 0]),
  () =>
    group(
      SIZE,
      chest(92, 'blue', 'open'),
      gems([-19, 18, 33, 14], [19, 18, 33, -14], [0, 23, 38, 0], [46, -26, 32, -16]),
    ),
  () =>
    group(
      SIZE,
      rays(62, 14, '#ffffff #c8f4ff #6ac8f0'),
      chest(98, 'violet', 'open'),
      gems([-22, 18, 35, 14], [22, 18, 35, -14], [0, 24, 41, 0], [-48, -26, 32, 16], [50, -26, 34, -16]),
      sparkle(13).at(34, 44),
    ),
];
