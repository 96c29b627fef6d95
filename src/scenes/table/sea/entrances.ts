// How bosses and special fish show off that rush in from the side, each in its own way.

import { LOOKS } from '#core/fish/looks';
import { DEBUTS, RUSH, SHOW } from '#core/fish/rush';
import { backOut, quadOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { delay, leave, type Motion, moveBy, repeat, rotateBy, scaleTo, sequence } from '#engine/motion';
import { livingIn, toAndFro } from '#ui';
import { type BlastKind, strike } from '#ui/table';
import type { Fish } from './Fish';
import { burstOn, type Light, lightBehind, looksRight } from './fireworks';

/** Seconds until a boss that rushes in boasts. */
const BOASTS_AFTER = 1;
/** Seconds for which it has the stage. */
const ENTRANCE = RUSH + SHOW;

/** `side`: 1 for a boss that looks to the left, as pictures do, and -1 for one that looks to the right. */
interface Entrance {
  readonly light: Light;
  readonly blast: BlastKind;
  /** Turns and stretches the boss. */
  readonly turns?: (side: number) => Motion;
  /** Moves the boss beside its way; it has to come back. */
  readonly leaps?: (side: number) => Motion;
  /** The colour of the lightning that flashes around it. */
  readonly charge?: string;
}

/** Tag of what turns and stretches a fish for a moment: it ends when the fish is caught. */
export const SHAKEN = 45;

const hop = (height: number, seconds: number) =>
  sequence(moveBy(seconds * 0.45, 0, height, quadOut), moveBy(seconds * 0.55, 0, -height, sineIn));
const snap = (side: number) => sequence(moveBy(0.09, -64 * side, 0, quadOut), moveBy(0.2, 64 * side, 0, sineInOut));
/** It lands heavily. */
const slam = sequence(scaleTo(0.08, 1.2, 0.74, quadOut), scaleTo(0.4, 1, 1, backOut));

/** Trembles while lightning strikes around it. */
const storm = (light: Light, blast: BlastKind, charge: string): Entrance => ({
  light,
  blast,
  charge,
  turns: (side) => sequence(delay(0.5), slam, repeat(6, toAndFro(0.025, 3 * side))),
});

const ENTRANCES: Readonly<Record<string, Entrance>> = {
  /** Marches in with three leaps. */
  march: {
    light: 'red',
    blast: 'water',
    leaps: () => sequence(hop(80, 0.3), hop(64, 0.27), hop(46, 0.24)),
    turns: () => sequence(delay(0.81), slam),
  },
  /** Runs in sideways, leaps up, and lands with its whole weight. */
  stomp: {
    light: 'gold',
    blast: 'sand',
    leaps: () => sequence(delay(0.5), hop(100, 0.42)),
    turns: (side) => sequence(repeat(3, toAndFro(0.04, 9 * side)), delay(0.44), slam),
  },
  /** Shoots out of the deep, and snaps three times. */
  snap: {
    light: 'green',
    blast: 'water',
    turns: (side) => sequence(rotateBy(0.25, -16 * side, sineOut), delay(0.3), rotateBy(0.25, 16 * side, sineInOut)),
    leaps: (side) => sequence(delay(0.6), repeat(3, snap(side))),
  },
  storm: storm('violet', 'dark', '215,150,255'),
  /** The same in the colours of an eel. */
  surge: storm('green', 'water', '150,255,200'),
  /** Sweeps in and roars. */
  parade: { light: 'gold', blast: 'water' },
  /** Swings in like a bell, and comes to rest: its face is always upright. */
  swing: {
    light: 'gold',
    blast: 'water',
    turns: (side) => sequence(toAndFro(0.125, 20 * side), toAndFro(0.1, 11 * side), toAndFro(0.075, 5 * side)),
  },
  /** Rears up like a whale, and falls back into the water: between his name and his bar is no room for a leap. */
  breach: {
    light: 'ice',
    blast: 'water',
    turns: (side) =>
      sequence(rotateBy(0.35, -24 * side, sineOut), rotateBy(0.5, 44 * side, sineInOut), rotateBy(0.25, -20 * side)),
  },
};

/** The directions of the flashes around a charged boss. */
const FLASHES = [20, 65, 115, 160, 215, 325];
/** How far from his middle they strike, and how long they are, in parts of his size: they are his, and leave the sea alone. */
const FLASHES_AT = { x: 0.62, y: 0.42 };
const FLASH_SIZE = [0.45, 0.14] as const;
/** Seconds for which they are seen. */
const FLASHES_STAY = 0.9;

function flash(angle: number, size: number, colour: string) {
  const [x, y] = [Math.cos(angle * DEGREE) * FLASHES_AT.x * size, Math.sin(angle * DEGREE) * FLASHES_AT.y * size];
  const bolt = strike(colour).at(x, y, { angle, z: -1 });
  bolt.setSize(FLASH_SIZE[0] * size, FLASH_SIZE[1] * size);
  bolt.run(sequence(delay(FLASHES_STAY), leave()));
  return bolt;
}

/** Lets a boss that rushes in boast, and returns for how many seconds it has the stage. */
export function showOff(fish: Fish) {
  fish.scheduleOnce(() => fish.isDie || livingIn(fish.fishNode, (it) => it.triumph?.(SHOW - 0.5)), BOASTS_AFTER);
  return ENTRANCE;
}

/** The entrance of a boss that has one in its record; for others undefined. */
export function makeDebut(fish: Fish) {
  const { iFishType: type } = fish.fishData;
  const entrance = ENTRANCES[DEBUTS[type] ?? ''];
  if (!entrance) return undefined;
  const { light, blast, turns, leaps, charge } = entrance;
  const { node, fishNode } = fish;
  const side = looksRight(fish) ? -1 : 1;
  const { size } = LOOKS[type]!;
  lightBehind(fish, 1.35 * size, ENTRANCE, light);
  if (turns) node.run(turns(side), SHAKEN);
  if (leaps) fishNode.run(leaps(side));
  fish.scheduleOnce(() => {
    if (fish.isDie) return;
    burstOn(fish, { radius: 0.65 * size, kind: blast, isBehind: true });
    if (charge) for (const angle of FLASHES) node.put(flash(angle, size, charge));
  }, RUSH);
  return showOff(fish);
}
