// Counts down to the arrival of a world boss, by the server's clock: a notice says who comes, then a small clock at the rim goes
// on. Who has a free gun sees only that. It disappears when the boss comes, and the alarm sounds.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { minutesAndSeconds, secondsLeft } from '#core/player/countDown';
import { turns } from '#core/popups/turns';
import { backOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { lerp } from '#engine/geometry';
import { call, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { fishFace } from '../resources/game/table/fishArt';
import { fishName } from '../sea/fishName';
import { BulletLayer } from '../shots/BulletLayer';
import { belowBars } from './BossCountDownBar';
import { isBehindStanding } from './places';

declare module '#engine/events' {
  interface Payloads {
    [fish: `REMOVE_BOSS_COUNTDOWN${string}`]: [];
  }
}

export interface Arrival {
  /** Each boss has three numbers in a row: the first stands for "arrives", the others for "is on its way". */
  readonly index: number;
  readonly seconds: number;
  /** Server time of the warning in milliseconds. */
  readonly bornTime: number;
  /** Seconds from the warning to the arrival. */
  readonly lifeTime: number;
  readonly fishType: number;
  /**
   * An older name: this is the last warning. Its alarm sounds shortly before the boss comes; the alarm of earlier warnings
   * sounds at the end.
   */
  readonly isFirst: boolean;
}

/** Seconds between the alarm and the arrival: it is read, and then he comes out of the same dusk. */
const ALARM = 4;
/** Seconds for which the notice is seen. */
const READ = 3;
/** Seconds in which it then shrinks into the clock. */
const SHRINKS = 0.35;
/** The boss on the clock. */
const FACE = { size: 50, x: -50 };

export class BossCountDown extends MyComponent {
  /** The notice. */
  readonly board!: Node;
  readonly wordSprite!: Label;
  readonly countDownLabel!: Label;
  readonly clock!: Node;
  readonly clockLabel!: Label;
  private arrival!: Arrival;
  /** Height of the notice when no bar is above it. */
  private high = 0;
  private read = 0;
  private isSounded = false;

  setContent(arrival: Arrival) {
    this.arrival = arrival;
    const { index, seconds, fishType } = arrival;
    this.wordSprite.text = wordsOf(index % 3 ? 'boss_soon' : 'boss_arrive', [fishName(fishType)]);
    this.clock.put(fishFace(fishType, FACE.size).at(FACE.x, 0));
    this.high = this.board.y;
    if (turns.isGunUp || (arrival.isFirst && turns.isTaken)) this.becomeClock(); // a board says already that he is near
    this.show(seconds);
    const leave = () => this.node.destroy();
    this.regEvent(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${fishType}`, leave);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, leave);
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, () => this.show(this.left));
    this.schedule(this.tick, 1);
  }

  override lateUpdate() {
    const { board, clock, high } = this;
    board.y = lerp(high - belowBars(), clock.y, (board.x / clock.x) ** 3); // on its way to the clock, it passes a bounty above it
    // hidden while an eel is at work, a boss of this table has the stage or swims there, or the neighbour speaks there
    const isInTheWay = turns.isInTheWay(clock.active ? clock : board) || (clock.active && isBehindStanding(clock));
    const isTold = board.active && turns.isTaken; // it is read after what else is said
    const isTaken = BulletLayer.instance?.isElectricityCatching || turns.isStaged() || isInTheWay || isTold;
    this.node.opacity = isTaken ? 0 : 255;
  }

  private get left() {
    return secondsLeft(this.arrival.bornTime, this.arrival.lifeTime);
  }

  private shrink() {
    const { board, clock } = this;
    this.read = READ;
    const goes = parallel(moveTo(SHRINKS, clock.x, clock.y, sineIn), scaleTo(SHRINKS, 0.25));
    board.run(sequence(goes, call(this.becomeClock)));
  }

  private readonly becomeClock = () => {
    this.read = READ;
    this.board.active = false;
    this.clock.place({ active: true, scale: 0.6 }).run(scaleTo(0.2, 1, 1, backOut));
  };

  private readonly tick = () => {
    if (this.read < READ && (turns.isGunUp || (this.node.opacity && ++this.read === READ))) this.shrink();
    const { left } = this;
    const { fishType, isFirst, bornTime, lifeTime } = this.arrival;
    if (left <= 0) this.node.destroy();
    if (!this.isSounded && left <= (isFirst ? ALARM : 0)) {
      this.isSounded = true; // two ticks may see the same second, or miss one
      bus.emit(ConstantVals.PLAY_BOSS_WARNING, fishType, bornTime + lifeTime * 1000);
    }
    if (left > 0) this.show(left - 1);
  };

  private show(seconds: number) {
    this.countDownLabel.text = minutesAndSeconds(seconds, wordsOf('boss_colon'));
    this.clockLabel.text = minutesAndSeconds(seconds); // no room for the wide colon of Chinese
  }
}
