// The drill that a seat has won: until it has exploded, its turret stands in the place of the cannon.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import type { Component } from '../../../engine/component';
import type { Prefab } from '../../../engine/prefab';
import type { Battery } from './Battery';

declare module '../../../engine/events' {
  interface Payloads {
    PREFAB_BULLETFISH_BATTERY: [drill: Drill];
    /** The seat has its cannon back. */
    BOMB_BULLET_FIRE: [chairId: number];
  }
}

/** Learns whose it is, and where it looks. */
type Turret = Component & { init(chairId: number, degrees: number): void };

interface Drill {
  readonly chairId: number;
  readonly batteryPrefab: Prefab<Turret>;
}

export class DrillMark extends MyComponent {
  /** Stays for the next drill. */
  bulletBatteryNode?: Turret;
  private battery!: Battery;

  init(battery: Battery) {
    this.battery = battery;
    this.regEvent(ConstantVals.PREFAB_BULLETFISH_BATTERY, this.showBulletFishBattery);
    this.regEvent(ConstantVals.BOMB_BULLET_FIRE, this.bombBulletFire);
  }

  override onDestroy() {
    this.bulletBatteryNode?.node.destroy();
    super.onDestroy();
  }

  private showBulletFishBattery({ chairId, batteryPrefab }: Drill) {
    const { node: cannon } = this.battery;
    if (chairId !== this.battery.chairId) return;
    this.bulletBatteryNode ??= cannon.parent!.put(batteryPrefab());
    const { node } = this.bulletBatteryNode;
    node.at(cannon.x, cannon.y, { scale: cannon.scale, active: true });
    this.bulletBatteryNode.init(chairId, 0);
    cannon.active = false;
  }

  private bombBulletFire(chairId: number) {
    if (chairId !== this.battery.chairId || !this.bulletBatteryNode) return;
    this.bulletBatteryNode.node.active = false;
    this.battery.node.active = true;
  }
}
