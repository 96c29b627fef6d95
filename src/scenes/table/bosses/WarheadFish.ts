// How the bosses of the warhead room appear and die. They pay more than any others.

import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import type { Track } from '#engine/clips';
import { sineIn, sineOut } from '#engine/ease';
import { delay, fadeOut, parallel, repeat, scaleTo } from '#engine/motion';
import { toAndFro } from '#ui';
import { end } from '../sea/deaths';
import { showOff } from '../sea/entrances';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import { perform } from '../sea/finales';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { mostToGrow } from '../sea/Spotlight';
import { FADES, SWELLS_TO } from './falling';
import { nameBeside } from './nameBeside';

/** Seconds from the catch until its sum is there. */
export const DIES = 2.5;
/** Seconds from the catch until it bursts. */
const BURSTS_AFTER = DIES - FADES;
/** Seconds before that in which it swells. */
const SWELLS = 0.5;
/** It grows at least by this part then: who has no room for that draws together before, as it is caught. */
const SWELLS_BY = 1.15;
/** Seconds in which it does. */
const DRAWS_TOGETHER = 0.5;
/** Seconds in which it is gone after that. */
const BANG = 0.1;
/** Seconds for which its winner still sees it, if his sum needs time to be built: that takes the boss in, and the stage is never empty. */
const WAITS = 1.2;
/** How often it tosses to both sides before it swells, and how far: degrees. */
const TOSSES = 3;
const TOSSED = 15;
/** How many explosions hit it meanwhile. */
const BURSTS = 5;

/** When its time is over, it rises and dives away. */
const DIVING: Track = {
  y: [
    [0, 0],
    [0.55, 90, sineOut],
    [1.6, -620, sineIn],
  ],
  opacity: [
    [1.2, 1],
    [1.6, 0],
  ],
};

export class WarheadFish extends Fish {
  /** Colour of the light behind the boss. */
  protected readonly light: Light = 'violet';

  override comeIn() {
    const seconds = showOff(this);
    lightBehind(this, 360, seconds, this.light);
    nameBeside(this);
    return seconds;
  }

  override growsTo() {
    return Math.min(SWELLS_TO, mostToGrow(this.fishData.iFishType));
  }

  override leave() {
    this.node.get(FishTrack)?.pause();
    perform(this, { body: DIVING });
  }

  /** `die` shows explosions of its own. */
  override playFishExplode() {}

  override die(_state?: FishStateItem, chairId = -1) {
    lightBehind(this, 400, DIES, this.light);
    for (let i = 0; i < BURSTS; i++) this.scheduleOnce(() => this.burst(i), ((i + 1) * BURSTS_AFTER) / BURSTS);
    const toss = toAndFro((BURSTS_AFTER - SWELLS) / TOSSES / 4, TOSSED);
    const { scaleX, scaleY } = this.node;
    const to = (seconds: number, size: number) => scaleTo(seconds, scaleX * size, scaleY * size, sineIn);
    const growsTo = this.growsTo();
    const first = Math.min(1, growsTo / SWELLS_BY);
    if (first < 1) this.node.run(to(DRAWS_TOGETHER, first));
    const gone = parallel(to(BANG, 0.3), fadeOut(BANG));
    const waits = isOwn(chairId) ? WAITS : 0;
    end(this, repeat(TOSSES, toss), to(SWELLS, growsTo), delay(waits), gone, delay(FADES - BANG));
  }

  /** They come out of its body, wherever that is now: from its tail on, closer and closer to its heart. */
  private burst(i: number) {
    const all = this.circles(); // from its head to its tail
    const away = 1 - (i + 1) / BURSTS;
    const { x, y } = all[Math.floor(away * all.length)]!;
    const { scaleX, scaleY } = this.fishNode;
    burstOn(this, { x: x * scaleX * away, y: y * scaleY * away, radius: 110 + 18 * i, isBehind: true });
  }
}
