// When what comes to the sea of one table: bosses, special fish and tides, which wait for each other, so that one is looked at a time.
import { FishConfig } from '#core/fish/FishConfig';
import { BOSS_GAP, CELEBRATED, TIDE_EVERY } from './plan';

const SECOND = FishConfig.FramesPerSecond;
/** Seconds until a boss comes that the server was told to call (`--boss`): whoever wants to see one need not wait long. */
const CALLED_AFTER = 8;
/** Seconds until a boss is announced to a guest who has come for one. */
const SOON = 5;
/** Seconds for which all look at a boss or a special fish that has come into sight. */
const ENTRANCE = 4;
/** From the horn to the piranha. */
export const HORN = 5 * SECOND;

/** All times are frames of its sea. */
export class Calendar {
  nextTide = TIDE_EVERY * SECOND;
  /** When the piranha comes that somebody has called. */
  piranhaComes = Number.POSITIVE_INFINITY;
  /** Somebody has come for the next boss. */
  isExpected = false;
  private nextBoss: number;
  /** Until then, a boss is fought or celebrated: no tide, and nobody else who is announced. */
  private bossTime = 0;
  /** Until then a boss makes its entrance, and no golden fish sets out to swim across it. */
  private entranceEnds = 0;
  /**
   * Until then all look at a special fish that has just come: no other one comes, and no boss. In a new sea there is none yet, since
   * nobody would have seen it come.
   */
  private guestEnds: number;

  constructor(
    private readonly sea: { readonly frame: number },
    /** When the first player sees this sea. */
    opens: number,
    /** One boss comes again and again. */
    private readonly isCalled: boolean,
  ) {
    this.guestEnds = opens;
    this.nextBoss = opens + (isCalled ? CALLED_AFTER : BOSS_GAP) * SECOND;
  }

  // ── what has happened ──

  /** For so many seconds, no boss of the room comes. */
  holdBosses(seconds: number) {
    this.nextBoss = Math.max(this.nextBoss, this.sea.frame + seconds * SECOND);
  }

  /** Somebody whom all tables fight comes in so many seconds: until then, nobody else is announced who would still be there. */
  hostComes(seconds: number) {
    this.holdBosses(seconds);
    this.bossTime = Math.max(this.bossTime, this.sea.frame + seconds * SECOND);
  }

  /** A guest has come for a boss: if none is there who still stays for a while, the next one comes soon. */
  expectBoss(isThere: boolean) {
    this.isExpected = !isThere;
    if (isThere) return;
    this.nextBoss = Math.min(this.nextBoss, Math.max(this.sea.frame + SOON * SECOND, this.bossTime));
  }

  /** Told again and again while a boss is there. */
  bossIsHere() {
    const gap = this.isExpected ? SOON : BOSS_GAP;
    this.holdBosses(this.isCalled ? CALLED_AFTER : gap);
    this.bossTime = this.sea.frame + CELEBRATED * SECOND;
  }

  bossComes(seen: number) {
    this.isExpected = false;
    this.entranceEnds = seen + ENTRANCE * SECOND;
  }

  guestComes(seen: number) {
    this.guestEnds = seen + ENTRANCE * SECOND;
  }

  callPiranha() {
    this.piranhaComes = this.sea.frame + HORN;
  }

  /** With a tide, the frames begin again at 0: call this before they do. */
  tideComes() {
    this.piranhaComes -= this.sea.frame;
    this.nextBoss = Math.max(this.nextBoss - this.sea.frame, BOSS_GAP * SECOND);
    this.bossTime = 0;
    this.entranceEnds = 0;
    this.guestEnds = 0;
    this.nextTide = TIDE_EVERY * SECOND;
  }

  // ── what may come now ──

  /** The next boss is due, or will be in so many seconds. */
  isBossDue(ahead = 0) {
    return this.sea.frame + ahead * SECOND >= this.nextBoss;
  }

  get isTideDue() {
    return !this.isExpected && this.sea.frame >= Math.max(this.nextTide, this.bossTime);
  }

  /** Beside a boss, and before him, nobody else is announced. */
  get isBossTime() {
    return this.isCalled || this.isExpected || this.sea.frame < this.bossTime;
  }

  get isEntrance() {
    return this.sea.frame < this.entranceEnds;
  }

  get hasGuest() {
    return this.sea.frame < this.guestEnds;
  }

  /** Nobody is announced, fought as a boss or celebrated now, and for so many seconds no boss of the room comes. */
  isQuietFor(seconds: number) {
    const { frame } = this.sea;
    return frame >= Math.max(this.bossTime, this.guestEnds) && frame + seconds * SECOND <= this.nextBoss;
  }
}
