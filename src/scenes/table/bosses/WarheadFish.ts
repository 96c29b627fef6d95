// How the bosses of the warhead room appear and die. They pay more than any others.
import { RUSH } from '#core/fish/rush';
import { turns } from '#core/popups/turns';
import { sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { delay, fadeOut, leave, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { end, toAndFro } from '../sea/deaths';
import { showOff } from '../sea/entrances';
import { Fish } from '../sea/Fish';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { Spotlight } from '../sea/Spotlight';
import { titleBeside } from './entranceTitle';
import { FADES } from './falling';

/** Seconds for which the boss's name is shown, as soon as it has rushed in. */
const NAME_STAYS = 1.7;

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

  private name?: Node;

  override comeIn() {
    const seconds = showOff(this);
    lightBehind(this, 360, seconds, this.light);
    this.scheduleOnce(() => this.isDie || this.tellName(), RUSH);
    return seconds;
  }

  private tellName() {
    if (turns.isCovered) return void bus.emit('bannerMissed', this.getFishId());
    this.name = new Node().add(titleBeside(this.fishData.iFishType, this.node));
    this.name.run(sequence(delay(NAME_STAYS), fadeOut(FADES), leave()));
    Spotlight.instance?.node.put(this.name.place({ z: 1 }));
  }

  /** `die` shows explosions of its own. */
  override playFishExplode() {}

  override die() {
    this.name?.destroy();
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
