// Shows a drill that a player has won: a cannon with the drill replaces his own cannon until the drill has exploded.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import type { Component } from '#engine/component';
import type { Prefab } from '#engine/prefab';
import type { SeatCannon } from './SeatCannon';

declare module '#engine/events' {
  interface Payloads {
    PREFAB_BULLETFISH_BATTERY: [drill: Drill];
    /** The drill is over: the seat gets its cannon back. */
    BOMB_BULLET_FIRE: [chairId: number];
  }
}

/** The cannon with the drill. `init` tells it whose it is, and where it points. */
type DrillCannon = Component & { init(chairId: number, degrees: number): void };

interface Drill {
  readonly chairId: number;
  readonly cannonPrefab: Prefab<DrillCannon>;
}

export class DrillMark extends MyComponent {
  /** Used again for the next drill. */
  drillCannon?: DrillCannon;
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
