// Fish with a prize of their own, what the pay table shows, and the pictures behind the sea.
import { isKnown } from './looks';
import type { ByRoom } from './spread';

const NAMES = 'game/turntable_inside_game/img/fishname/fn_';
const TALLY = 'game/table/fishlist/';

/** Rooms that have the table of another one. */
const shared = <T>(table: ByRoom<T>, others: ByRoom<number>): ByRoom<T> => ({
  ...table,
  ...Object.fromEntries(Object.entries(others).map(([room, like]) => [room, table[like]!])),
});

/** "19r3" is the third picture of type 19; the first one needs no number. */
function pictured(fish: string) {
  const [type, variant = '1'] = fish.split('r');
  return { type: Number(type), name: `${type}_r${variant}` };
}

/** Fish that win a turn of the prize wheel, with the picture of their name. */
const WHEEL_FISH = shared<string>(
  {
    1: '16 19 23 27 29r2 31 32 48 51 52 66 200 201 202 203',
    2: '19 23 27 29r2 30r2 31 32 40r2 48 51 52 58r2 66 200 201 202 203',
    3: '19r3 23r3 27r3 29r2 31r3 32r3 39r3 42r3 43r3 48r3 51r3 52r3 66r3',
    4: '23 27 29r2 31r4 32 39r4 41r4 42r4 43r4 48 51 52 66 77r4 200 201r4 202 203r4',
    9: '23 27 31 32 39r4 48 51 52 66',
    11: '23 27 39r4 48 51 52 66',
    12: '19 23 27 31 32 48 51 52 66',
    13: '16 19 23 27 29r2 31 32 48 51 52 58 66 200 201 202 203',
    14: '19 23 27 29r2 31 32 48 51 52 58 66 200 201 202 203',
  },
  { 10: 9, 15: 14 },
);

export const lotteryFishes: ByRoom<Record<number, string>> = Object.fromEntries(
  Object.entries(WHEEL_FISH).map(([room, fish]) => {
    const all = fish.split(' ').map(pictured);
    return [room, Object.fromEntries(all.map(({ type, name }) => [type, `${NAMES}${name}`]))];
  }),
);

/** These have a small wheel in every room. */
export const turntableFishesSmall = new Set([5, 7, 15, 18, 33]);

/** What a warhead can be aimed at. */
export const lockFishes = shared<readonly number[]>(
  {
    1: [7, 18, 19, 23, 27, 29, 31, 32, 48, 51, 52, 66, 200, 201, 202, 203],
    3: [7, 18, 19, 23, 27, 29, 31, 32, 39, 48, 51, 52, 66],
    4: [7, 18, 23, 27, 29, 31, 32, 39, 43, 48, 51, 52, 66, 200, 201, 202, 203],
    9: [23, 27, 31, 32, 39, 48, 51, 52, 66],
    11: [23, 27, 39, 48, 51, 52, 66],
    12: [19, 23, 27, 29, 31, 32, 48, 51, 52, 66, 200, 201, 202, 203],
  },
  { 2: 1, 10: 9, 13: 1, 14: 1, 15: 1 },
);

// ── the pay table ──

/** Picture, kind of the cell and what it says: for kind 3, a special fish, the number of its title; "-1" leaves a gap. */
type PayRow = readonly [picture: string, kind: string, label: string];

const PAY_TABLES = shared<string>(
  {
    1: '16:4/300 203:2/250 32:2/200 31:2/180 19:2/100-250 52:2/150 27:2/120 23:2/100 202:2/80 51:2/60 200:2/50 201:2/40 18:1/35 7:1/30 5:1/25 33:1/9-45 15:1/20 61:1/18 22:1/12 2:1/10 12:1/9 28:1/8 4:1/7 64:1/6 82:1/5 86:1/4 85:1/3 84:1/2 87:1/2 -1 -1 -1 1:3/4 70:3/2 53:3/3 26:3/12 25:3/11',
    2: '29:2/5000 40:4/600 30:4/600 58:4/400 203:2/250 32:2/200 31:2/180 19:2/100-250 52:2/150 27:2/120 23:2/100 202:2/80 51:2/60 200:2/50 201:2/40 18:1/35 7:1/30 5:1/25 33:1/9-45 15:1/20 61:1/18 22:1/12 2:1/10 12:1/9 28:1/8 4:1/7 64:1/6 82:1/5 86:1/4 85:1/3 84:1/2 87:1/2 1:3/4 70:3/2 53:3/3 44:3/9 14:3/7 65:3/8 26:3/12 25:3/11',
    3: '29:2/5000 43r3:4/800 42r3:4/600 32r3:2/250 31r3:2/200 39r3:2/175 19r3:2/175 52r3:2/160 27r3:2/150 51r3:2/120 23r3:2/100 66r3:2/80 48r3:2/50 18r3:1/45 7r3:1/40 5r3:1/30 33r3:1/27 15r3:1/20 57r3:1/20 56r3:1/18 61r3:1/18 22:1/12 2r3:1/10 12r3:1/9 28r3:1/8 4:1/7 64:1/6 82:1/5 86:1/4 85:1/3 87:1/2 84:1/2 17r3:3/10 44:3/9 14:3/7 65:3/8',
    4: '43r4:4/800 41:4/600 42:4/600 77:4/500 203:2/250 32:2/200 31:2/180 39r4:2/100-250 52:2/150 27:2/120 23:2/100 202:2/80 51:2/60 200:2/50 201:2/40 18:1/35 7:1/30 6r4:1/25 101r4:1/45 5:1/30 33:1/9-45 15:1/20 61:1/18 22:1/12 2:1/10 12:1/9 28:1/8 4:1/7 64:1/6 82:1/5 86:1/4 85:1/3 84:1/2 87:1/2 -6 3r4:3/15 1:3/4 70:3/2 53:3/3 44:3/9 14:3/7 65:3/8',
    9: '87:1/2 84:1/2 85:1/3 86:1/4 82:1/5 64:1/6 4:1/7 28:1/8 12:1/9 2:1/10 22:1/12 61:1/18 56:1/18 57:1/20 15:1/20 33:1/9-45 5:1/30 7:1/40 18:1/45 48:2/50 66:2/80 23:2/100 51:2/120 27:2/150 52:2/160 39r4:2/100-250 31:2/200 32:2/250 41:4/600 43r4:4/800 -1 -1 1:3/4 70:3/2',
    11: '87:1/2 84:1/2 85:1/3 86:1/4 82:1/5 64:1/6 4:1/7 28:1/8 12:1/9 2:1/10 22:1/12 61:1/18 56:1/18 57:1/20 15:1/20 33:1/9-45 5:1/30 7:1/40 18:1/45 48:2/50 66:2/80 23:2/100 51:2/120 27:2/150 52:2/160 39r4:2/100-250 -6 1:3/4 70:3/2 53:3/3 44:3/9 14:3/7 65:3/8',
    12: '203:2/250 32:2/200 31:2/180 19:2/100-250 52:2/150 27:2/120 23:2/100 202:2/80 51:2/60 200:2/50 201:2/40 18:1/35 7:1/30 5:1/25 33:1/9-45 15:1/20 61:1/18 22:1/12 2:1/10 12:1/9 28:1/8 4:1/7 64:1/6 82:1/5 86:1/4 85:1/3 84:1/2 87:1/2 -4 801r12:3/13 802r12:3/14 70:3/2 53:3/3 1:3/4',
  },
  { 10: 9, 13: 1 },
);

const GAP: PayRow = [`${TALLY}-1`, '-1', '-1'];

function payRows(cell: string): PayRow[] {
  if (cell.startsWith('-')) return Array<PayRow>(-Number(cell)).fill(GAP);
  const [fish, kind, label] = cell.split(/[:/]/) as [string, string, string];
  const { type, name } = pictured(fish);
  return isKnown(type) ? [[`${TALLY}tally_${name}`, kind, label]] : [];
}

export const fishLists: ByRoom<readonly PayRow[]> = Object.fromEntries(
  Object.entries(PAY_TABLES).map(([room, cells]) => [room, cells.split(' ').flatMap(payRows)]),
);

// ── behind the sea ──

const BACKGROUNDS: ByRoom<string> = {
  1: 'bg13 bg18',
  2: 'bg10 bg6 bg21',
  3: 'bg12 bg23 bg7',
  4: 'bg3 bg5 bg9',
  5: 'bg18',
  6: 'bg18',
  7: 'bg18',
  8: 'bg19',
  9: 'bg22',
  10: 'bg22',
  11: 'bg22',
  12: 'bg17',
  13: 'bg1',
  14: 'bg20',
  15: 'bg80',
};

export const MATCH_BGMAP: ByRoom<readonly { res: string }[]> = Object.fromEntries(
  Object.entries(BACKGROUNDS).map(([room, names]) => [
    room,
    names.split(' ').map((name) => ({ res: `/game/bg/${name}` })),
  ]),
);
