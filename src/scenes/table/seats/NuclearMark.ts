// The nuclear bomb that replaces a cannon. It turns towards the place where it will fall.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import type { Point } from '#engine/geometry';
import { rotateTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { FishUtil } from '../sea/FishUtil';

/** Seconds in which the bomb turns to its place. */
const TURNS = 0.3;

export class NuclearMark extends MyComponent {
  readonly bomb!: Node;

  /** Called once, with the seat of the bomb. */
  init(chairId: number) {
    this.regEvent(ConstantVals.FINISH_BOMB, (point: Point, drop: { readonly chairId: number }) => {
      if (drop.chairId === chairId) this.aim(point, chairId);
    });
  }

  /** The next bomb points up again. */
  override onEnable() {
    this.bomb.angle = 0;
  }

  private aim(point: Point, chairId: number) {
    const from = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
    const ahead = FishUtil.isAcross(chairId) ? -90 : 90;
    this.bomb.run(rotateTo(TURNS, FishUtil.getFireDegree(point, from) - ahead));
  }
}
