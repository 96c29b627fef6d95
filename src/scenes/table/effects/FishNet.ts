// A thin net in the colour of its cannon. It opens where a bullet has hit, and disappears.

import { poolManager } from '#core/base/poolManager';
import { room } from '#core/player/room';
import { Component } from '#engine/component';
import { quadOut } from '#engine/ease';
import { clamp } from '#engine/geometry';
import type { Sprite } from '#engine/sprite';
import { type CannonName, netDye } from '#ui/table';

/** Width of a net. */
const SIZE = 104;
/** The same in the energy room. */
const ENERGY_SIZE = 160;

/** Seconds from the throw until the net is open, begins to fade, and is gone. */
const AFTER = { open: 0.11, fades: 0.31, gone: 0.43 };

/** How much of the time between two moments has passed, from 0 to 1. */
const passed = (age: number, from: number, to: number) => clamp((age - from) / (to - from), 0, 1);

export class FishNet extends Component {
  private age = 0;

  /** Throws the net where its node is now. */
  fly(look: CannonName) {
    this.age = 0;
    this.node.tint = netDye(look);
    this.update(0);
  }

  override update(dt: number) {
    this.age += dt;
    const { age } = this;
    if (age >= AFTER.gone) return poolManager.remove(this.node);
    const net = this.node as Sprite;
    const gone = passed(age, AFTER.fades, AFTER.gone);
    const size = room.checkEnergyGame() ? ENERGY_SIZE : SIZE;
    const wide = size * (0.3 + 0.7 * quadOut(passed(age, 0, AFTER.open))) * (1 - 0.3 * gone);
    net.setSize(wide, wide);
    net.opacity = 255 * (1 - gone);
  }
}
