// The rim of the table above and below the sea. On tablets it is high enough to hold purses, skills and tasks, as the console of an
// arcade cabinet does: then they leave the water to the fish. On all other screens they stand in the water, at its edges.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { HEIGHT, RESIZE, stage, WIDTH } from '#engine/stage';

/** Thickness of the golden bar between sea and rim. */
export const BAR = 14;
/** The least height of a rim that holds anything. */
const LEAST = 70;
/** As much of it is used at most: in an upright window, the rest stays empty. */
const MOST = 104;
/** Height in the water of what becomes as high as the rim. */
const ROW = 72;

/** Height of the rim above the sea, and of the one below. */
export const rimHeight = () => Math.max(0, (stage.visibleHeight - HEIGHT) / 2);

export const isConsole = () => rimHeight() >= LEAST;

/** Moves a node from its place in the water to the middle of the rim, if that is a console, and back. */
class OnRim extends Component {
  private home!: Point;
  /** The same place in the coordinates of the field. */
  private inField!: Point;

  constructor(private readonly x?: number) {
    super();
  }

  override onLoad() {
    const { node } = this;
    this.home = { x: node.x, y: node.y };
    this.inField = node.toWorld(0, 0);
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const { node, home, inField } = this;
    if (!isConsole()) return void node.at(home.x, home.y, { scale: 1 });
    const height = Math.min(MOST, rimHeight());
    const scale = (height - BAR) / Math.max(ROW, node.height);
    const middle = (height + BAR) / 2;
    const y = inField.y < HEIGHT / 2 ? -middle : HEIGHT + middle;
    const { x = inField.x } = this;
    // what stands at a side keeps its distance from it
    const inwards = (Math.sign(WIDTH / 2 - x) * node.width * (scale - 1)) / 2;
    node.at(home.x + x - inField.x + inwards, home.y + y - inField.y, { scale });
  }
}

/** `x` is its place on the rim, if that is not straight above or below its place in the water. */
export function onRim<T extends Node>(node: T, x?: number) {
  node.addComponent(new OnRim(x));
  return node;
}
