// Touches: which node a finger means, and who may take it over.
import { distance, type Point } from './geometry';
import type { Node } from './node';

/** One finger, from its landing to its leaving. */
export class Touch {
  /** Where it is now, in the world. */
  point: Point;
  /** How far it has come since the last move. */
  delta: Point = { x: 0, y: 0 };
  readonly start: Point;
  /** The node that keeps it. */
  owner?: Node;

  constructor(
    readonly id: number,
    point: Point,
  ) {
    this.point = point;
    this.start = point;
  }

  get travelled() {
    return distance(this.start, this.point);
  }
}

/** Listens to `touchstart`; returning false leaves the whole touch to what lies beneath. */
export type TouchHandler = (touch: Touch) => unknown;

class Touches {
  /** The top of everything that can be touched. */
  root?: Node;
  readonly fingers = new Map<number, Touch>();
  /** Sees each new touch first; returning false keeps it from everybody. */
  guard?: (touch: Touch) => boolean;

  down(id: number, point: Point) {
    const touch = new Touch(id, point);
    this.fingers.set(id, touch);
    if (!this.root || this.guard?.(touch) === false) return;
    for (const node of under(this.root, point)) {
      if (!node.isValid || !node.live) continue;
      if (node.offer('touchstart', touch)) {
        touch.owner = node;
        for (const watcher of above(node)) watcher.emit('watchstart', touch);
        return;
      }
    }
  }

  move(id: number, point: Point) {
    const touch = this.fingers.get(id);
    if (!touch) return;
    touch.delta = { x: point.x - touch.point.x, y: point.y - touch.point.y };
    touch.point = point;
    const { owner } = touch;
    if (!owner) return;
    for (const watcher of above(owner)) {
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
    for (const watcher of above(owner)) watcher.emit('watchend', touch);
    if (!owner.isValid) return;
    const inside = !cancelled && owner.live && owner.contains(touch.point);
    owner.emit(inside ? 'touchend' : 'touchcancel', touch);
  }

  /** Another node takes the touch over, as a scroll view does once a finger drags; the former owner is told. */
  take(touch: Touch, node: Node) {
    const { owner } = touch;
    if (owner === node) return;
    touch.owner = node;
    if (owner?.isValid) owner.emit('touchcancel', touch);
  }

  /** A mouse wheel turns over whatever scrolls there. */
  wheel(point: Point, x: number, y: number) {
    if (!this.root) return;
    for (const node of under(this.root, point)) {
      for (const watcher of [node, ...above(node)]) if (watcher.hears('wheel')) return watcher.emit('wheel', x, y);
      return;
    }
  }

  cancelAll() {
    for (const id of [...this.fingers.keys()]) this.up(id, undefined, true);
  }
}

/** The nodes at a point that listen for touches, the topmost first. */
function* under(node: Node, point: Point): Generator<Node> {
  if (!node.active || (node.clips && !node.contains(point))) return;
  for (const child of [...node.children].reverse()) yield* under(child, point);
  if (node.hears('touchstart') && node.contains(point)) yield node;
}

/** Whoever watches over a node's touches: the scroll views around it. */
function above(node: Node) {
  const watchers: Node[] = [];
  for (let up = node.parent; up; up = up.parent) if (up.hears('watchmove')) watchers.push(up);
  return watchers;
}

export const touches = new Touches();
