// The web of lightning that the eel spans from edge to edge: it leaps from bend to bend, is charged, surges, and flows back. A
// neighbour's is only seen while it grows and goes.
import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { expoOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { distance, lerp } from '#engine/geometry';
import { call, delay, fadeTo, leave, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { CENTRE } from '../../effects/heights';
import { shareOf } from '../../rank';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { isPrey } from '../journeys';

/** Number of bends of the lightning. */
const BENDS = 10;
/** Speed at which it grows, in units a second. */
const LIGHTNING_SPEED = 9000;
/** Seconds of rest at each bend. */
const RESTS_AT_BEND = 0.06;
/** Seconds until the whole lightning is charged. */
const CHARGES = 0.5;
/** Once a piece stands, only so much of its light is left for its winner, and none for the others: the sea belongs to the fish. */
const TRACE = 0.16;
/** Seconds in which it fades to that, and in which it lights up again. */
const FADES = 0.4;
/** With each surge, light runs from the eel through all pieces: seconds from one to the next, and from the flash until it has gone. */
const SURGE = { step: 0.025, fades: 0.4 };

/** The bends of lightning whose first piece leaves the middle at that angle, each with the angle of the piece that begins there. */
export const bendsFrom = (angle: number) => FishUtil.generatePosForMagnetism({ ...CENTRE, angle }, BENDS);

interface Strands {
  /** Creates a piece of lightning of that length, which points to the right. */
  readonly lighting: (length: number) => Node;
  /** Creates the light on a charged piece. */
  readonly charge: (length: number) => Node;
}

export class LightningWeb extends Component {
  private readonly lines: Node[] = [];
  /** How much is left of its size and its sound. */
  private readonly share: number;

  constructor(
    private readonly points: ReturnType<typeof bendsFrom>,
    private readonly strands: Strands,
    private readonly isMine: boolean,
  ) {
    super();
    this.share = shareOf(isMine);
  }

  /** The pieces leap from bend to bend. `meets` is called with the number of each that has reached its next one. */
  async grow(meets: (k: number) => void) {
    let begins = 0;
    for (const [k, from] of this.points.slice(0, -1).entries()) {
      const length = this.lengthOf(k);
      const seconds = length / LIGHTNING_SPEED;
      const line = new Node()
        .add(this.strands.lighting(length))
        .at(from.x, from.y, { angle: from.angle, scale: [0, this.share] });
      this.lines.push(this.node.put(line));
      const arrives = call(() => {
        AudioManager.instance.playEffect(AudioManager.ELECTRICITY_SHOOT, this.share);
        meets(k);
        this.fade(line);
        if (this.isMine) bus.emit(ConstantVals.SNOW_MAN_SCREEN_SHAKE, 'screen_shake_up');
      });
      line.run(sequence(delay(begins), scaleTo(seconds, 1, this.share, expoOut), arrives));
      begins += seconds + RESTS_AT_BEND;
    }
    await pause(begins, this);
  }

  async charge() {
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_CHARGE, this.share);
    const charges = this.lines.map((line, k) => line.put(this.strands.charge(this.lengthOf(k))));
    for (const line of this.lines) this.fade(line, 1);
    await pause(CHARGES, this);
    for (const charge of charges) charge.destroy();
    for (const line of this.lines) this.fade(line);
    if (this.isMine) bus.emit(ConstantVals.SCREEN_SHAKE, 3);
  }

  /** Light runs through all pieces, with a power of up to 1. */
  surge(power: number) {
    for (const [k, line] of this.lines.entries()) {
      const flash = fadeTo(0.05, 255 * lerp(TRACE, 1, power));
      line.run(sequence(delay(k * SURGE.step), flash, fadeTo(SURGE.fades, 255 * TRACE)));
    }
  }

  /** The fish that the lightning touches, or only some of its pieces, each with the angle of the piece. */
  touched(first = 0, end = this.lines.length) {
    const prey = new Map<Node, number>();
    for (let k = first; k < end; k++) {
      const from = this.points[k]!;
      for (const node of FishLayer.instance.getFishByLine([from, this.points[k + 1]!]).fishes)
        if (!prey.has(node) && isPrey(node)) prey.set(node, from.angle);
    }
    return prey;
  }

  /** Takes the pieces back, the last one first. */
  async flowBack() {
    let begins = 0;
    for (const [k, line] of [...this.lines.entries()].reverse()) {
      const seconds = this.lengthOf(k) / LIGHTNING_SPEED / 2;
      this.fade(line, 1);
      line.run(sequence(delay(begins), scaleTo(seconds, 0, this.share), leave()));
      begins += seconds;
    }
    await pause(begins, this);
  }

  private lengthOf(k: number) {
    return distance(this.points[k]!, this.points[k + 1]!);
  }

  private fade(line: Node, light = this.isMine ? TRACE : 0) {
    line.run(fadeTo(FADES, 255 * light));
  }
}
