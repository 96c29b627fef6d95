// The drill that a seat has won: until it has exploded, a cannon with the drill stands in the place of the cannon.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import type { Component } from '../../../engine/component';
import type { Prefab } from '../../../engine/prefab';
import type { SeatCannon } from './SeatCannon';

declare module '../../../engine/events' {
  interface Payloads {
    PREFAB_BULLETFISH_BATTERY: [drill: Drill];
    /** The seat has its cannon back. */
    BOMB_BULLET_FIRE: [chairId: number];
  }
}

/** The cannon with the drill. It learns whose it is, and where it looks. */
type OneWithDrill = Component & { init(chairId: number, degrees: number): void };

interface Drill {
  readonly chairId: number;
  readonly cannonPrefab: Prefab<OneWithDrill>;
}

export class DrillMark extends MyComponent {
  /** Stays for the next drill. */
  drillCannon?: OneWithDrill;
  private cannon!: SeatCannon;

  init(cannon: SeatCannon) {
    this.cannon = cannon;
    this.regEvent(ConstantVals.PREFAB_BULLETFISH_BATTERY, this.showDrillCannon);
    this.regEvent(ConstantVals.BOMB_BULLET_FIRE, this.bombBulletFire);
  }

  override onDestroy() {
    this.drillCannon?.node.destroy();
    super.onDestroy();
  }

  private showDrillCannon({ chairId, cannonPrefab }: Drill) {
    if (chairId !== this.cannon.chairId) return;
    const { node } = this.cannon;
    this.drillCannon ??= node.parent!.put(cannonPrefab());
    this.drillCannon.node.at(node.x, node.y, { scale: node.scale, active: true });
    this.drillCannon.init(chairId, 0);
    node.active = false;
  }

  private bombBulletFire(chairId: number) {
    if (chairId !== this.cannon.chairId || !this.drillCannon) return;
    this.drillCannon.node.active = false;
    this.cannon.node.active = true;
  }
}
