// How the bosses of the warhead room appear and die. They pay more than any others.
import { sineIn } from '#engine/ease';
import { delay, fadeOut, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import { end, toAndFro } from '../sea/deaths';
import { showOff } from '../sea/entrances';
import { Fish } from '../sea/Fish';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { FADES } from './falling';
import { nameBeside } from './nameBeside';

/** Seconds from the catch until the boss has sunk. */
export const DIES = 2.5;
/** Seconds at the end of them in which it sinks. */
const SINKS = 0.9;
/** How far it sinks: it stays above the buttons. */
const DEPTH = 60;
/** Its scale at the end, as a part of its own, since it sinks away from the player. */
const SHRINKS_TO = 0.3;
/** How often it tosses to both sides before it sinks. */
const TOSSES = 4;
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

  override die() {
    lightBehind(this, 400, DIES, this.light);
    const writhes = DIES - SINKS;
    const places = this.circles(); // from its head to its tail
    for (let i = 0; i < BURSTS; i++) {
      const later = BURSTS - 1 - i; // so many follow, and the last one is at its head
      const { x, y } = places[Math.floor((later * places.length) / BURSTS)]!;
      this.scheduleOnce(() => this.burst(x, y, 110 + 18 * i), ((i + 1) * writhes) / BURSTS);
    }
    const swing = writhes / TOSSES / 4;
    const toss = toAndFro(swing, 5);
    const { scaleX, scaleY } = this.node;
    const sinks = parallel(
      moveBy(SINKS, 0, -DEPTH, sineIn),
      scaleTo(SINKS, scaleX * SHRINKS_TO, scaleY * SHRINKS_TO, sineIn),
    );
    end(this, repeat(TOSSES, toss), parallel(sinks, sequence(delay(SINKS - FADES), fadeOut(FADES))));
  }

  private burst(x: number, y: number, radius: number) {
    const { scaleX, scaleY } = this.fishNode;
    burstOn(this, { x: x * scaleX, y: y * scaleY, radius, isBehind: true });
  }
}
