// For panels and buttons that stand over the sea: they become see-through while a fish that is worth its shot is behind them. Who is
// firing then hits that fish, and no button.
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import type { Box } from '#engine/geometry';
import { fadeTo } from '#engine/motion';
import { CustomBtn } from '#ui';
import { isWorthIt } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';
import { boxOf } from './places';

/** Opacity of a button while such a fish is behind it. */
const CLEAR = 120;
/** Seconds between two looks for one, and of the change. */
const LOOKS_EVERY = 0.1;
const CLEARS = 0.15;
/** It begins so many seconds before a face is there: bosses rush in. */
const AHEAD = 0.35;
/** It comes back when nobody has been there for so many seconds: between two fish of a school it would flicker. */
const COMES_BACK = 0.5;

/** Sides of the parts in which a panel is looked at: as one, it would make way for who is only near it. */
const TILE = 70;

export class SeeThrough extends Component {
  private isClear = false;
  private clearUntil = Number.NEGATIVE_INFINITY;

  /** `clear`: its opacity then. `isMeant` tells for which types of fish: what has to be read makes way for fewer. */
  constructor(
    private readonly clear = CLEAR,
    private readonly isMeant: (type: number) => boolean = isWorthIt,
  ) {
    super();
  }

  override start() {
    this.schedule(this.look, LOOKS_EVERY);
    const button = this.node.get(CustomBtn);
    if (button) button.takes = () => !this.isClear || !BulletLayer.instance.input.claimsTap();
  }

  private readonly look = () => {
    const { node, clear, isMeant } = this;
    const { instance: sea } = FishLayer;
    const box = boxOf(node) ?? node.worldBox;
    const isCovered = () => tilesOf(box).some((tile) => sea.isCoveredBy(tile, isMeant));
    if (sea && (isCovered() || sea.isCrossed(box, AHEAD, isMeant))) this.clearUntil = frame.time + COMES_BACK;
    const isClear = frame.time < this.clearUntil;
    if (isClear === this.isClear) return;
    this.isClear = isClear;
    node.stop();
    node.run(fadeTo(CLEARS, isClear ? clear : 255));
  };
}

function tilesOf({ x, y, width, height }: Box): Box[] {
  const [columns, rows] = [Math.ceil(width / TILE), Math.ceil(height / TILE)];
  const tile = { width: width / columns, height: height / rows };
  return Array.from({ length: columns * rows }, (_, i) => ({
    ...tile,
    x: x + (i % columns) * tile.width,
    y: y + Math.floor(i / columns) * tile.height,
  }));
}
