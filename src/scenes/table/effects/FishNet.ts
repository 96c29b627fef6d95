// A thin net in the colour of its cannon. It opens and closes around the fish that was hit. Who is caught is tied in; from all
// others it slips off. It can't hold a large fish.

import { poolManager } from '#core/base/poolManager';
import { Component } from '#engine/component';
import { quadOut } from '#engine/ease';
import { clamp, type Point } from '#engine/geometry';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { type CannonName, netDye } from '#ui/table';
import type { Fish } from '../sea/Fish';

/** Width of a net that holds no fish. On a boss, a larger one would cover his face. */
const SIZE = 80;
/** Width of the largest fish that a net holds. */
const WIDEST_FISH = 200;
/** How many times as wide as its fish a net is. */
const ROOMY = 1.3;
/** Least width of a net with a fish. */
const LEAST = 62;
/** How much paler a net is that is at least twice as wide as the least: one sees the fish, not the cord. */
const PALER = 0.5;

/** Seconds from the throw until the net is open, closed, tied or loose again, begins to fade, and is gone. */
const AFTER = { open: 0.11, closed: 0.17, tied: 0.23, fades: 0.31, gone: 0.43 };
/** A net without a fish disappears this many seconds earlier. */
const SLIPS = 0.12;

/** How much of the time between two moments has passed, from 0 to 1. */
const passed = (age: number, from: number, to: number) => clamp((age - from) / (to - from), 0, 1);

/** Index of the picture that shows the net around a fish. */
function stageAt(age: number, isCaught: boolean) {
  if (age < AFTER.open) return 0;
  if (age < AFTER.closed) return 1;
  if (age < AFTER.tied) return 2;
  if (isCaught) return 3;
  return age < AFTER.fades ? 1 : 0;
}

/** Whether a net closes around that fish: on a larger one, it opens where he was hit. */
export const holds = ({ node }: Fish) => node.width <= WIDEST_FISH;

export class FishNet extends Component {
  /** Pictures from open to tied. */
  readonly stages!: readonly Picture[];
  private age = 0;
  private from: Point = { x: 0, y: 0 };
  private leans = 0;
  private size = SIZE;
  private strength = 255;
  private fish?: Fish;
  /** Where the layer of the fish begins, as the layer of the nets counts. */
  private sea: Point = { x: 0, y: 0 };
  /** The record of the fish when it was hit. If the node has another record later, it is another fish. */
  private data?: Fish['fishData'];

  /** Throws the net from where its node is now. `strength` is its opacity at most. */
  fly(look: CannonName, strength: number, fish?: Fish) {
    this.strength = strength;
    const { node } = this;
    this.fish = fish?.node.parent && holds(fish) ? fish : undefined;
    this.data = this.fish?.fishData;
    if (this.fish) this.sea = node.parent!.toLocal(this.fish.node.parent!.toWorld(0, 0));
    this.size = this.fish ? Math.max(LEAST, this.fish.node.width * ROOMY) : SIZE;
    this.from = { x: node.x, y: node.y };
    this.leans = node.angle;
    this.age = 0;
    node.tint = netDye(look);
    this.update(0);
  }

  override update(dt: number) {
    this.age += dt;
    const { age, size, leans, fish } = this;
    const sooner = fish ? 0 : SLIPS;
    if (age >= AFTER.gone - sooner) return poolManager.remove(this.node);
    const net = this.node as Sprite;
    const isCaught = !!fish?.isDie;
    net.picture = this.stages[fish ? stageAt(age, isCaught) : 0]!;
    const opened = quadOut(passed(age, 0, AFTER.open));
    const loose = isCaught ? 0 : passed(age, AFTER.tied, AFTER.gone);
    const closed = fish ? passed(age, AFTER.open, AFTER.tied) - loose : 0;
    const gone = passed(age + sooner, AFTER.fades, AFTER.gone);
    // the net jerks a little once it is tied
    const tug = isCaught ? 0.07 * Math.sin(passed(age, AFTER.tied, AFTER.fades) * Math.PI * 2) : 0;
    const wide = size * (0.3 + 0.85 * opened - 0.15 * closed) * (1 - 0.3 * gone);
    net.setSize(wide * (1 + tug), wide * (1 - tug));
    net.angle = leans * (1 - closed);
    const paler = PALER * clamp(size / LEAST - 1, 0, 1);
    net.opacity = this.strength * (1 - gone) * (1 - paler);
    this.keepTo(opened);
  }

  /** The net moves from the place of the hit to the middle of the fish, and stays there. */
  private keepTo(part: number) {
    const { fish, from, node, sea } = this;
    if (!fish || fish.fishData !== this.data || !fish.node.parent) return;
    const [x, y] = [fish.middleX() + sea.x, fish.middleY() + sea.y];
    node.setPosition(from.x + (x - from.x) * part, from.y + (y - from.y) * part);
  }
}
