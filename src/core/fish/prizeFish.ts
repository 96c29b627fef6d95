// Tables for prizes: badges with names, targets of warheads and the pay table. Also the backgrounds of the rooms.
import { roomBosses } from './endsOfFish';
import { fishWith, zIndexes } from './fishOfRooms';
import { SCRIPTED, SPECIAL, typesOf } from './species';
import type { ByRoom } from './spread';

const NAMES = 'game/turntable_inside_game/img/fishname/fn_';
const TALLY = 'game/table/fishlist/tally_';

const pictureOf = (folder: string, type: number) => `${folder}${type}_r1`;

/** Fish whose badge shows their name, with the picture of the name. */
export const lotteryFishes: ByRoom<Readonly<Record<number, string>>> = Object.fromEntries(
  Object.entries(fishWith(({ hasName }) => hasName)).map(([room, types]) => [
    room,
    Object.fromEntries(types.map((type) => [type, pictureOf(NAMES, type)])),
  ]),
);

/** Fish with a small badge, in every room. */
export const turntableFishesSmall = new Set(typesOf(({ hasSmallBadge }) => hasSmallBadge));

/** Fish that a warhead can hit, by room. */
export const lockFishes = fishWith(({ isTarget }) => isTarget);

// ── the pay table ──

/** The kinds of fish in the pay table, each in a cell of another look. */
const KINDS = { plain: '1', golden: '2', special: '3', boss: '4' } as const;

/** A cell of the pay table. Its label is the multiple; a special fish has its type there, and its name is shown. */
type PayRow = readonly [picture: string, kind: string, label: string];

const special = new Set([...SCRIPTED.map(({ type }) => type), ...SPECIAL]);
const golden = new Set(typesOf(({ isGolden }) => isGolden));

function kindOf(type: number) {
  if (special.has(type)) return KINDS.special;
  if (roomBosses.has(type)) return KINDS.boss;
  return golden.has(type) ? KINDS.golden : KINDS.plain;
}

function payRow(type: number, multiple: string): PayRow {
  const kind = kindOf(type);
  return [pictureOf(TALLY, type), kind, kind === KINDS.special ? String(type) : multiple];
}

/** By room, the dearest fish first. Special fish come last. */
export const fishLists: ByRoom<readonly PayRow[]> = Object.fromEntries(
  Object.entries(zIndexes).map(([room, board]) => {
    const worth = ([, kind, label]: PayRow) => (kind === KINDS.special ? 0 : Number.parseInt(label, 10));
    const rows = Object.entries(board).map(([type, [multiple]]) => payRow(Number(type), multiple));
    return [room, rows.sort((one, other) => worth(other) - worth(one))];
  }),
);

// ── backgrounds ──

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
