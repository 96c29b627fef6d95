// For panels and buttons that stand over the sea: they become see-through while a fish worth hunting is behind them. Who is firing
// then hits that fish, and no button.
import { Component } from '#engine/component';
import { fadeTo } from '#engine/motion';
import { CustomBtn } from '#ui';
import { isGreat } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';
import { boxOf } from './places';

/** Seconds between two looks for one, and of the change. */
const CLEARS = 0.25;

export class SeeThrough extends Component {
  private isClear = false;

  /** `clear`: its opacity then. `isMeant` tells for which types of fish. */
  constructor(
    private readonly clear: number,
    private readonly isMeant: (type: number) => boolean = isGreat,
  ) {
    super();
  }

  override start() {
    this.schedule(this.look, CLEARS);
    const button = this.node.get(CustomBtn);
    if (button) button.takes = () => !this.isClear || !BulletLayer.instance.input.claimsTap();
  }

  private readonly look = () => {
    const { node, clear, isMeant } = this;
    const isClear = !!FishLayer.instance?.isCoveredBy(boxOf(node) ?? node.worldBox, isMeant);
    if (isClear === this.isClear) return;
    this.isClear = isClear;
    node.stop();
    node.run(fadeTo(CLEARS, isClear ? clear : 255));
  };
}
