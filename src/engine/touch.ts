// Touches: which node a finger means, and who may take it over.
//
//   touchstart touchmove touchend touchcancel   the node that keeps the touch: the topmost that listens to any of these
//                                               and does not return false at the start. An end outside is a cancel.
//   guardstart guardend                         it and the nodes around it are asked first; one that returns false keeps
//                                               the start from everybody, or makes a cancel of the end
//   watchstart watchmove                        then the nodes around it may look on, and `take` the touch
//
// What is smaller than a finger is touched beside it, too: nobody who makes a button has to think of that.
import { type Box, distance, type Point } from './geometry';
import type { Node, NodeEvent } from './node';

/** One finger, from its landing to its leaving. */
export class Touch {
  /** Where it is now, in the world. */
  point: Point;
  /** How far it has come since the last move. */
  delta: Point = { x: 0, y: 0 };
  readonly start: Point;
  /** The node that keeps it. */
  owner?: Node;
  /** Its owner drags something with it: nobody takes it over any more. */
  dragging = false;

  constructor(
    readonly id: number,
    point: Point,
  ) {
    this.point = point;
    this.start = point;
  }

  /** The finger has not left yet. */
  get isDown() {
    return touches.fingers.get(this.id) === this;
  }
}

class Touches {
  /** The top of everything that can be touched. */
  root?: Node;
  readonly fingers = new Map<number, Touch>();
  /** How wide a finger is, in the world; the stage knows how large that is on the screen. */
  finger = 0;

  down(id: number, point: Point) {
    this.up(id, undefined, true); // its end may have been lost
    const touch = new Touch(id, point);
    this.fingers.set(id, touch);
    if (!this.root) return;
    for (const node of this.meant(point)) {
      if (!node.live) continue; // a handler above has hidden or destroyed it
      if (around(node, 'guardstart', node).some((guard) => !guard.offer('guardstart', touch))) return;
      if (node.hears('touchstart') && !node.offer('touchstart', touch)) continue;
      touch.owner = node;
      for (const watcher of around(node, 'watchstart')) watcher.emit('watchstart', touch);
      return;
    }
  }

  move(id: number, point: Point) {
    const touch = this.fingers.get(id);
    if (!touch) return;
    touch.delta = { x: point.x - touch.point.x, y: point.y - touch.point.y };
    touch.point = point;
    const { owner } = touch;
    if (!owner) return;
    for (const watcher of around(owner, 'watchmove')) {
      watcher.emit('watchmove', touch);
      if (touch.owner !== owner) return;
    }
    owner.emit('touchmove', touch);
  }

  /** Ends the touch; `cancelled` when the finger was taken away by the system. */
  up(id: number, point?: Point, cancelled = false) {
    const touch = this.fingers.get(id);
    if (!touch) return;
    if (point) touch.point = point;
    this.fingers.delete(id);
    const { owner } = touch;
    if (!owner) return;
    const refused = around(owner, 'guardend', owner).some((guard) => !guard.offer('guardend', touch));
    const ends = !cancelled && !refused && owner.live && this.isOn(owner, touch.point);
    owner.emit(ends ? 'touchend' : 'touchcancel', touch);
  }

  /** Another node drags with the touch from now on, as a scroll view does; the former owner is told. */
  take(touch: Touch, node: Node) {
    const { owner } = touch;
    touch.dragging = true;
    if (owner === node) return;
    touch.owner = node;
    owner?.emit('touchcancel', touch);
  }

  /** A mouse wheel turns over whatever scrolls there. */
  wheel(point: Point, x: number, y: number) {
    if (!this.root) return;
    const [node] = under(this.root, point);
    const scrolling = node && [node, ...around(node, 'wheel')].find((one) => one.hears('wheel'));
    scrolling?.emit('wheel', x, y);
  }

  /**
   * Who may have the touch at a point, the likeliest first: what lies there, from the top down. But where that is only the ground
   * on which something small stands within reach of the finger, that comes before it.
   */
  *meant(point: Point): Generator<Node> {
    if (!this.root) return;
    const [top] = under(this.root, point);
    const small = top && this.isSmall(top) ? undefined : this.smallNear(point, top);
    if (small) yield small;
    for (const node of under(this.root, point)) if (node !== small) yield node;
  }

  /** All that listens for touches at a point, the topmost first. */
  at(point: Point) {
    return this.root ? under(this.root, point) : [];
  }

  /** Whether a finger there is on the node, or as good as on it. */
  isOn(node: Node, point: Point) {
    return node.contains(point) || (this.isSmall(node) && isWithin(this.fieldOf(node), point));
  }

  /** Whether a finger on its middle would touch it, and nothing that lies over it. */
  reaches(node: Node) {
    return !!this.root && under(this.root, middleOf(node.worldBox)).next().value === node;
  }

  isSmall(node: Node) {
    const { width, height } = node.worldBox;
    return Math.min(width, height) < this.finger;
  }

  /** Where a finger touches the node: at least as wide and as high as the finger. */
  private fieldOf(node: Node): Box {
    const { x, y, width, height } = node.worldBox;
    const [across, down] = [Math.max(0, this.finger - width) / 2, Math.max(0, this.finger - height) / 2];
    return { x: x - across, y: y - down, width: width + 2 * across, height: height + 2 * down };
  }

  /** The nearest small node that a finger there touches, if it can be seen and stands on that ground. */
  private smallNear(point: Point, ground?: Node) {
    let nearest: Node | undefined;
    let least = Number.POSITIVE_INFINITY;
    for (const node of listening(this.root!)) {
      if (!this.isSmall(node) || !isWithin(this.fieldOf(node), point)) continue;
      const middle = middleOf(node.worldBox);
      const away = distance(middle, point);
      if (away >= least || (ground && !ground.contains(middle)) || !this.reaches(node)) continue;
      nearest = node;
      least = away;
    }
    return nearest;
  }

  cancelAll() {
    for (const id of [...this.fingers.keys()]) this.up(id, undefined, true);
  }
}

const TOUCHES = ['touchstart', 'touchend', 'touchmove', 'touchcancel'] as const;

/** Whether it can be touched at all. */
export const listens = (node: Node) => TOUCHES.some((name) => node.hears(name));

/** The nodes at a point that listen for touches, the topmost first. */
function* under(node: Node, point: Point): Generator<Node> {
  if (!node.active || (node.clips && !node.contains(point))) return;
  for (const child of [...node.children].reverse()) yield* under(child, point);
  if (listens(node) && node.contains(point)) yield node;
}

/** All nodes that listen for touches. */
function* listening(node: Node): Generator<Node> {
  if (!node.active) return;
  if (listens(node)) yield node;
  for (const child of node.children) yield* listening(child);
}

const middleOf = ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 });

const isWithin = (box: Box, { x, y }: Point) =>
  x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height;

/** The nodes around one that listen to an event, from the inside out. */
function around(node: Node, name: NodeEvent, from = node.parent) {
  const found: Node[] = [];
  for (let up = from; up; up = up.parent) if (up.hears(name)) found.push(up);
  return found;
}

export const touches = new Touches();
