// The nuclear bomb that stands in the place of a barrel: it turns to where it is going to fall.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { TableConfig } from '../../../core/fish/TableConfig';
import type { Point } from '../../../engine/geometry';
import { rotateTo } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import { FishUtil } from '../sea/FishUtil';

const TURNS = 0.3;

export class NuclearMark extends MyComponent {
  readonly bomb!: Node;

  /** Called once, for the seat that it stands at. */
  init(chairId: number) {
    this.regEvent(ConstantVals.FINISH_BOMB, (point: Point, drop: { readonly chairId: number }) => {
      if (drop.chairId === chairId) this.aim(point, chairId);
    });
  }

  /** The next one looks up again. */
  override onEnable() {
    this.bomb.angle = 0;
  }

  private aim(point: Point, chairId: number) {
    const from = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
    const ahead = FishUtil.isAcross(chairId) ? -90 : 90;
    this.bomb.run(rotateTo(TURNS, FishUtil.getFireDegree(point, from) - ahead));
  }
}
