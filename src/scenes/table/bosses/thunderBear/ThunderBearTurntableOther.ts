// What the other players see above the winner's seat while he plays for the thunder bear's prize: first for gold, then
// for points.
import { Component } from '../../../../engine/component';
import type { Node } from '../../../../engine/node';

export enum Stake {
  gold,
  points,
}

export class ThunderBearTurntableOther extends Component {
  /** One node for each stake. */
  readonly stakes!: readonly Node[];

  init(stake: Stake) {
    this.stakes.forEach((node, i) => void (node.active = i === stake));
  }
}
