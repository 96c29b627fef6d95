// A net of light in the colours of the cannon that has thrown it.

import { room } from '../../../core/player/room';
import { Component } from '../../../engine/component';
import type { Picture } from '../../../engine/picture';
import type { Sprite } from '../../../engine/sprite';
import type { CannonName } from '../../../ui/table';

/** In the energy room, nets are larger. */
const [SIZE, ENERGY_SIZE] = [112, 160];

export class FishNet extends Component {
  /** By cannon. */
  readonly faces!: Readonly<Record<CannonName, Picture>>;

  wear(look: CannonName) {
    const net = this.node as Sprite;
    const size = room.checkEnergyGame() ? ENERGY_SIZE : SIZE;
    net.picture = this.faces[look];
    net.setSize(size, size);
  }
}
