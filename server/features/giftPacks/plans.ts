// Packs that pay out step by step: the growth pack with the cannon, the investments day by day. Bought at once, their gold
// and diamonds would cost five to ten times as much.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';

const gold = (count: number): Items => [[ITEM.gold, count]];
const diamonds = (count: number): Items => [[ITEM.diamond, count]];

export interface GrowthStage {
  /** The cannon that opens it. */
  readonly multiple: number;
  readonly free: Items;
  /** For those who have bought the pack. */
  readonly paid: Items;
  /** The pack that leads there directly, on the great stages. */
  readonly jump?: string;
}

/** The growth pack, `CZ_01`. */
export const GROWTH_STAGES: readonly GrowthStage[] = [
  { multiple: 10, free: gold(5000), paid: diamonds(30) },
  { multiple: 30, free: gold(10_000), paid: diamonds(50) },
  { multiple: 50, free: gold(15_000), paid: gold(100_000) },
  { multiple: 100, free: gold(20_000), paid: diamonds(100) },
  { multiple: 200, free: gold(30_000), paid: gold(200_000) },
  { multiple: 300, free: diamonds(20), paid: diamonds(200) },
  { multiple: 500, free: gold(50_000), paid: gold(500_000), jump: 'ZP_01' },
  { multiple: 800, free: diamonds(30), paid: diamonds(300) },
  { multiple: 1000, free: gold(100_000), paid: gold(1_000_000), jump: 'ZP_02' },
  { multiple: 2000, free: gold(150_000), paid: diamonds(500) },
  { multiple: 3000, free: diamonds(50), paid: diamonds(800) },
  { multiple: 5000, free: diamonds(100), paid: gold(3_000_000), jump: 'ZP_03' },
];

/** The two investments: what the six days after the day of the purchase give; the first day comes with the purchase. */
export const INVESTMENTS: readonly { readonly id: string; readonly days: readonly Items[] }[] = [
  { id: 'CZ_02', days: [diamonds(60), gold(300_000), diamonds(80), gold(400_000), diamonds(100), gold(600_000)] },
  {
    id: 'CZ_03',
    days: [diamonds(200), gold(1_000_000), diamonds(250), gold(1_300_000), diamonds(300), gold(2_000_000)],
  },
];
