// How the bosses of the warhead room appear and die. They pay more than any others.
import { RUSH } from '#core/fish/rush';
import { sineIn } from '#engine/ease';
import { delay, fadeOut, leave, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { end, toAndFro } from '../sea/deaths';
import { showOff } from '../sea/entrances';
import { Fish } from '../sea/Fish';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { Spotlight } from '../sea/Spotlight';
import { titleBeside } from './entranceTitle';
import { FADES } from './falling';

/** Seconds from the catch until the boss has sunk. It sinks in the last SINKS of them. */
export const DIES = 2.5;
const SINKS = 0.9;
/** It sinks away from the player, and not behind the buttons below. */
const DEEP = 60;
const FAR = 0.3;
/** Seconds for which its name is shown, as soon as it has rushed in. */
const NAMED = 1.7;
const TOSSES = 4;
const BURSTS = 5;

export class WarheadFish extends Fish {
  /** Colour of the light behind the boss. */
  protected readonly light: Light = 'violet';

  private name?: Node;

  override comeIn() {
    const seconds = showOff(this);
    lightBehind(this, 360, seconds, this.light);
    this.scheduleOnce(() => this.isDie || this.tellName(), RUSH);
    return seconds;
  }

  private tellName() {
    this.name = new Node().add(titleBeside(this.fishData.iFishType, this.node));
    this.name.run(sequence(delay(NAMED), fadeOut(FADES), leave()));
    Spotlight.instance?.node.put(this.name.place({ z: 1 }));
  }

  /** `die` shows explosions of its own. */
  override playFishExplode() {}

  override die() {
    this.name?.destroy();
    lightBehind(this, 400, DIES, this.light);
    const writhes = DIES - SINKS;
    const places = this.circles();
    for (let i = 0; i < BURSTS; i++) {
      const { x, y } = places[Math.floor(((BURSTS - 1 - i) * places.length) / BURSTS)]!; // the last one at its head
      this.scheduleOnce(() => this.burst(x, y, 110 + 18 * i), ((i + 1) * writhes) / BURSTS);
    }
    const swing = writhes / TOSSES / 4;
    const toss = toAndFro(swing, 5);
    const { scaleX, scaleY } = this.node;
    const sinks = parallel(moveBy(SINKS, 0, -DEEP, sineIn), scaleTo(SINKS, scaleX * FAR, scaleY * FAR, sineIn));
    end(this, repeat(TOSSES, toss), parallel(sinks, sequence(delay(SINKS - FADES), fadeOut(FADES))));
  }

  private burst(x: number, y: number, radius: number) {
    const { scaleX, scaleY } = this.fishNode;
    burstOn(this, { x: x * scaleX, y: y * scaleY, radius, isBehind: true });
  }
}
