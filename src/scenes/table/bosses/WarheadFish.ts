// How the bosses of the warhead room appear and die. They pay more than any others.

import { LOOKS } from '#core/fish/looks';
import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import { sineIn } from '#engine/ease';
import { delay, fadeOut, parallel, repeat, scaleTo } from '#engine/motion';
import { toAndFro } from '#ui';
import { isSerpent } from '#ui/table';
import { end } from '../sea/deaths';
import { showOff } from '../sea/entrances';
import { Fish } from '../sea/Fish';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { FADES } from './falling';
import { nameBeside } from './nameBeside';

/** Seconds from the catch until its sum is there. */
export const DIES = 2.5;
/** Seconds from the catch until it bursts. */
const BURSTS_AFTER = DIES - FADES;
/** Seconds before that in which it swells. */
const SWELLS = 0.5;
/** Its scale then, as a part of its own. */
const SWELLS_TO = 1.25;
/** Seconds in which it is gone after that. */
const BANG = 0.1;
/** Seconds for which its winner still sees it, if his sum needs time to be built: that takes the boss in, and the stage is never empty. */
const WAITS = 1.2;
/** How often it tosses to both sides before it swells, and how far: degrees. */
const TOSSES = 3;
const TOSSED = 15;
/** How many explosions hit it meanwhile. */
const BURSTS = 5;

export class WarheadFish extends Fish {
  /** Colour of the light behind the boss. */
  protected readonly light: Light = 'violet';

  override comeIn() {
    const seconds = showOff(this);
    lightBehind(this, 360, seconds, this.light);
    nameBeside(this);
    return seconds;
  }

  /** `die` shows explosions of its own. */
  override playFishExplode() {}

  override die(_state?: FishStateItem, chairId = -1) {
    lightBehind(this, 400, DIES, this.light);
    const all = this.circles(); // from its head to its tail
    const isCurled = isSerpent(LOOKS[this.fishData.iFishType]!.skin); // its tail has gone from where it was
    const places = isCurled ? all.slice(0, Math.ceil(all.length / 2)) : all;
    for (let i = 0; i < BURSTS; i++) {
      const later = BURSTS - 1 - i; // so many follow, and the last one is at its head
      const { x, y } = places[Math.floor((later * places.length) / BURSTS)]!;
      this.scheduleOnce(() => this.burst(x, y, 110 + 18 * i), ((i + 1) * BURSTS_AFTER) / BURSTS);
    }
    const toss = toAndFro((BURSTS_AFTER - SWELLS) / TOSSES / 4, TOSSED);
    const { scaleX, scaleY } = this.node;
    const to = (seconds: number, size: number) => scaleTo(seconds, scaleX * size, scaleY * size, sineIn);
    const gone = parallel(to(BANG, 0.3), fadeOut(BANG));
    const waits = isOwn(chairId) ? WAITS : 0;
    end(this, repeat(TOSSES, toss), to(SWELLS, SWELLS_TO), delay(waits), gone, delay(FADES - BANG));
  }

  private burst(x: number, y: number, radius: number) {
    const { scaleX, scaleY } = this.fishNode;
    burstOn(this, { x: x * scaleX, y: y * scaleY, radius, isBehind: true });
  }
}
