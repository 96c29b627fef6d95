// Gives a boss the stage: it swims in front of a dark layer that covers all other fish, nets and shots. That lasts from
// its first appearance until it can be hit, and again from its catch until its prize game or its sum is on the screen.
// Other shows that can wait are put off until then, never dropped.

import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { RUSH } from '#core/fish/rush';
import { BARREL_LENGTH, BULLETS_POS as PIVOTS } from '#core/fish/seats';
import { isBoss, SCRIPTED, speciesWith } from '#core/fish/species';
import { turns } from '#core/popups/turns';
import { sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { guarded } from '#engine/frame';
import { clamp, distance, type Point } from '#engine/geometry';
import { call, fadeOut, fadeTo, leave, moveBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { coilOf, isSerpent } from '#ui/table';
import { isTold, WORDS_END } from '../bosses/caughtTitle';
import { nightfall } from '../bosses/curtain';
import { letGo } from '../letGo';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import { FishTrack } from './FishTrack';

declare module '#engine/events' {
  interface Payloads {
    /** Somebody enters the stage: what lies there, or on his way, goes. */
    stageTaken: [];
  }
}

/** Opacity of the dark layer: while the game goes on, all see what they fire at. */
const DIM = 0.45;
/** The same when the player's own catch dies there. */
const DARK = 0.84;
/** The same behind a weapon of the player's, whose prey is still seen. */
const BEHIND_WEAPON = 0.5;
/** Seconds in which it becomes darker. */
const DARKENS = 0.3;
/** Seconds in which the light returns. */
const DAWN = 0.5;
/**
 * A frame counts for so many seconds at most. While a prize game is being built, one may take longer than the dark that bridges that
 * time, and light would flash up.
 */
const LONGEST_FRAME = 0.25;
/** Seconds after which a boss loses the stage in any case. */
const LONGEST = 9;
/** Seconds in which the gold of a boss, or of any announced fish, flies to the seat and is counted. */
export const GOLD_COUNTED = 4.5;
/** Seconds in which a boss who has just come is looked at, before a board beside him tells what has waited. */
const MET = 2;
/** Seconds between two shows that were put off. */
const APART = 0.25;

/** What is this close to a boss on the stage would cover him; an explosion there is his. */
const AROUND = 240;
/** Seconds before a boss is seen in which the sea turns dark, and his way is cleared. */
export const DUSK = 0.5;
/** How many frames ahead the way of one who rushes in is looked at, also before he is seen. */
const RUSHES = Array.from({ length: 7 }, (_, i) =>
  Math.round(((i + 1) / 7) * (DUSK + RUSH) * FishConfig.FramesPerSecond),
);

/** The sea that nothing covers: between the buttons at both sides, above the open tray of skills, below the upper bars. */
export const FREE = { left: 70, right: WIDTH - 70, bottom: 142, top: HEIGHT - 64 };

/** The nearest place there for what reaches so far aside, down and up. */
export const insideFree = ({ x, y }: Readonly<Point>, aside: number, low: number, high = low): Point => ({
  x: clamp(x, FREE.left + aside, FREE.right - aside),
  y: clamp(y, FREE.bottom + low, FREE.top - high),
});

/** The lowest y of the upper cannons, however they aim; who is too large to die below them does so between them. */
export const CANNONS = PIVOTS[2]!.y - BARREL_LENGTH;
/** Half of the width that a cannon takes there. */
const CANNON = 60;
const BETWEEN = { left: PIVOTS[2]!.x + CANNON, right: PIVOTS[3]!.x - CANNON };
/** So much of a dying boss has to be there on each side of his middle, in parts of his size; serpents coil up. */
const HALF = [0.55, 0.55, 0.55] as const;
/** Seconds in which he moves there. */
const EMERGES = 0.3;

/** These bosses sit before a seat, several at once, and get no stage. */
export const AT_SEATS = speciesWith('isAtSeat');

/** Whether a fish of that type gets the stage when it comes and when it dies. */
export const isStar = (type: number) => isBoss(type) && !AT_SEATS[type];

const scripted = new Set(SCRIPTED.map(({ type }) => type));
const FINALES = speciesWith('finale');
/**
 * Whether it gets the stage when it dies: of what the player himself has caught, bosses, and fish with a power, a prize game or a
 * death of their own. What a neighbour catches, a boss too, darkens nobody else's sea: the badge at his seat tells it.
 */
export const diesOnStage = (type: number, isMine: boolean) =>
  isMine && !AT_SEATS[type] && (isBoss(type) || scripted.has(type) || !!FINALES[type]);

/** How far a boss reaches aside, down and up while he dies, if he grows to so many times his size. */
function reachOf(type: number, growsTo = 1) {
  const { skin = '', size = 0 } = LOOKS[type] ?? {};
  const [aside, low, high] = isSerpent(skin) ? coilOf(skin) : HALF;
  return { aside: aside * size * growsTo, low: low * size * growsTo, high: high * size * growsTo };
}

/** To so many times his size a boss can grow below the upper cannons, wherever he dies. */
export function mostToGrow(type: number) {
  const { low, high } = reachOf(type);
  return (CANNONS - FREE.bottom) / (low + high);
}

/**
 * Where a boss dies on the stage: there, no cannon, no button, no bar and none of the words about him covers him. `reaches`: so many times as
 * far as usual he reaches aside meanwhile; `growsTo`: the same to all sides.
 */
export function placeToDie({ x, y }: Readonly<Point>, type: number, reaches = 1, growsTo = 1): Point {
  const { size = 0 } = LOOKS[type] ?? {};
  const { low, high, ...reach } = reachOf(type, growsTo);
  const aside = reach.aside * reaches;
  const bottom = isTold(type) ? WORDS_END : FREE.bottom;
  const isBelowCannons = bottom + low + high <= CANNONS + 0.1;
  const { left, right } = isBelowCannons ? FREE : BETWEEN;
  const top = isBelowCannons ? CANNONS : FREE.top;
  const lacks = Math.max(0, low + high - (top - bottom)) / 2; // who is too large reaches as far beyond both
  const [back, front] = edgesOfFigure(type);
  const length = size * growsTo * Math.max(-back, front); // a crocodile is much longer than high: his tail would lie among the buttons
  return {
    x: clamp(x, Math.max(left + aside, FREE.left + length), Math.min(right - aside, FREE.right - length)),
    y: clamp(y, bottom + low - lacks, top - high + lacks),
  };
}

/** A fish that has the stage, or waits for it, and when it leaves at the latest. */
interface Star {
  readonly until: number;
  readonly isDying: boolean;
  /** A special fish that shows off: it makes room for any boss. */
  readonly isGuest: boolean;
}

export class Spotlight extends MyComponent {
  /** The stage of the open table. */
  static instance?: Spotlight;

  /** In the order in which they have come. */
  private readonly stars = new Map<Node, Star>();
  /** The layers that fish on the stage came from. */
  private readonly homes = new Map<Node, Node>();
  private readonly later: (() => void)[] = [];
  private dusk?: Node;
  /** Its opacity, or 0 without it. */
  private strength = 0;
  private darkUntil = 0;
  /** Who rushes in as soon as it is dark. */
  private expected?: Node;
  /** What dims the sea behind weapons. */
  private readonly veils = new Set<Node>();
  private isClosed = false;
  /** Seconds as the stage counts them. */
  time = 0;

  override onLoad() {
    super.onLoad();
    Spotlight.instance = this;
    turns.isStaged = () => this.isValid && this.isOn;
    this.regEvent('fishGone', (fish: Node) => {
      this.homes.delete(fish);
      this.leave(fish);
    });
    this.schedule(this.showNext, APART);
  }

  override onDestroy() {
    turns.isStaged = () => false;
    letGo(Spotlight as { instance: Spotlight }, this);
    super.onDestroy();
  }

  /** Whether a boss has the stage, or is about to. */
  get isOn() {
    return this.stars.size > 0 || this.time < this.darkUntil;
  }

  /** Whether a boss has the stage: another one that swims in has to wait. */
  get isTaken() {
    return [...this.stars.values()].some(({ isGuest }) => !isGuest);
  }

  /** Whether a boss has it, or is about to: panels make room for him before he is there. Special fish show off among them. */
  get isForBoss() {
    return this.isTaken || this.time < this.darkUntil;
  }

  /** Whether a boss dies on the stage: then its sum follows. */
  get isFarewell() {
    return [...this.stars.values()].some(({ isDying }) => isDying);
  }

  /** Who stands in front of the dark layer: those that are dying, or else the boss that came first. */
  private get front(): readonly Node[] {
    const all = [...this.stars];
    const dying = all.filter(([, { isDying }]) => isDying);
    if (dying.length) return dying.map(([fish]) => fish);
    const first = all.find(([, { isGuest }]) => !isGuest) ?? all[0];
    return first ? [first[0]] : [];
  }

  /** Whether this fish is on the stage. */
  has(fish: Node) {
    return this.front.includes(fish);
  }

  /** Whether a boss makes his entrance there, or is about to. */
  isArriving(fish: Node) {
    const star = this.stars.get(fish);
    return !!star && !star.isDying && !star.isGuest;
  }

  /** Whether a boss has the stage at that point. */
  isAt(point: Readonly<Point>) {
    return this.front.some((fish) => distance(fish, point) < AROUND);
  }

  /** Whether somebody who makes his entrance rushes past that point, or is about to. */
  isRushedAt(point: Readonly<Point>) {
    const { expected } = this;
    const rushing = this.isFarewell ? [] : [...this.front];
    if (expected?.isValid && this.time < this.darkUntil) rushing.push(expected);
    return rushing.some((fish) => {
      const track = fish.get(FishTrack);
      return RUSHES.some((frames) => {
        const at = track?.getPosByFrame(frames);
        return !!at && distance({ x: at.x, y: track!.lifted(at.y) }, point) < AROUND;
      });
    });
  }

  /** Where something is shown that happens behind the boss at that point; undefined when none has the stage there. */
  behind(point: Readonly<Point>) {
    return this.isAt(point) ? this.node : undefined;
  }

  /** A boss is about to rush in: it turns dark, and whatever is read on his way makes room before he is there. */
  expect(fish: Node) {
    this.expected = fish;
    this.darken(DUSK + 0.1);
  }

  /** Moves a fish in front of the dark layer, or as soon as it is its turn. */
  enter(fish: Node, { isDying = false, isGuest = false } = {}) {
    if (fish === this.expected) this.expected = undefined;
    const star = this.stars.get(fish);
    if (star && (star.isDying || !isDying)) return;
    const home = this.homes.get(fish) ?? fish.parent;
    if (home) this.homes.set(fish, home);
    this.stars.set(fish, { until: this.time + LONGEST, isDying, isGuest });
    this.place();
    this.light();
    bus.emit('stageTaken');
  }

  /** The fish can be hit from now on, or has gone. The last one stays in front until the light has returned. */
  leave(fish: Node) {
    const star = this.stars.get(fish);
    if (!star) return;
    this.stars.delete(fish);
    if (!star.isDying) turns.keepCalm(MET);
    if (this.stars.size) this.place();
    this.light();
  }

  /** A neighbour has caught the fish: it stays in front, where no wave rolls over it, but in the light. */
  release(fish: Node) {
    this.homes.delete(fish);
    this.leave(fish);
  }

  private place() {
    const { front } = this;
    for (const [fish, home] of this.homes) {
      const place = front.includes(fish) ? this.node : home;
      if (fish.isValid && place.isValid && fish.parent !== place) place.adopt(fish);
    }
  }

  /** Moves a dying boss to his place there. */
  showDying(fish: Node, type: number, reaches?: number, growsTo?: number) {
    const { x, y } = placeToDie(fish, type, reaches, growsTo);
    if (x !== fish.x || y !== fish.y) fish.run(moveBy(EMERGES, x - fish.x, y - fish.y, sineOut));
    this.enter(fish, { isDying: true });
  }

  /** Keeps the stage dark for so many seconds, while a boss is announced or its prize game is about to begin. */
  darken(seconds: number) {
    this.darkUntil = Math.max(this.darkUntil, this.time + seconds);
    this.light();
  }

  /** The match is over: behind its result, nothing turns dark for whoever comes. */
  close() {
    this.isClosed = true;
    this.light();
  }

  /** Dims the sea behind a weapon of the player's. Call the result when the weapon has gone. */
  dimForWeapon() {
    const veil = this.node.put(nightfall('violet', BEHIND_WEAPON).at(WIDTH / 2, HEIGHT / 2, { z: -2 }));
    this.veils.add(veil);
    return () => {
      this.veils.delete(veil);
      veil.stop();
      veil.run(sequence(fadeOut(DAWN), leave()));
    };
  }

  /** Whether a weapon of the player's works in half darkness. */
  get isDimForWeapon() {
    return this.veils.size > 0;
  }

  /** Shows something that can wait: at once, or as soon as no boss has the stage. */
  afterwards(show: () => void) {
    if (this.isOn || this.later.length) this.later.push(show);
    else show();
  }

  override update(dt: number) {
    this.time += Math.min(dt, LONGEST_FRAME);
    if (this.isFarewell) turns.countGold(GOLD_COUNTED);
    for (const [fish, { until }] of this.stars) if (!fish.isValid || until < this.time) this.leave(fish);
    this.light();
  }

  /** Whether it is dark for the player's own great catch: that lasts until the light returns. */
  get isPlayers() {
    return this.strength === DARK;
  }

  /** How dark it has to be. */
  private get gloom() {
    if (!this.isOn || this.isClosed) return 0;
    return this.isFarewell || this.isPlayers ? DARK : DIM;
  }

  /** Fades the dark layer in or out. */
  private light() {
    const { gloom, dusk } = this;
    if (gloom === this.strength) return;
    this.strength = gloom;
    if (!gloom) {
      this.dusk = undefined;
      dusk?.stop();
      dusk?.run(sequence(fadeOut(DAWN), call(this.sendHome), leave()));
    } else if (dusk) dusk.run(fadeTo(DARKENS, 255 * gloom));
    else {
      turns.clearStage();
      this.dusk = this.node.put(nightfall('violet', gloom).at(WIDTH / 2, HEIGHT / 2, { z: -1 }));
    }
  }

  private readonly sendHome = () => {
    for (const [fish, home] of this.homes) {
      if (this.stars.has(fish)) continue;
      this.homes.delete(fish);
      if (fish.isValid && fish.parent === this.node && home.isValid) home.adopt(fish);
    }
  };

  private readonly showNext = () => {
    const next = this.isOn ? undefined : this.later.shift();
    if (next) guarded(next);
  };
}

/** Shows something that can wait, as soon as no boss has the stage. */
export function afterStage(show: () => void) {
  const { instance } = Spotlight;
  if (instance?.isValid) instance.afterwards(show);
  else show();
}
