// What is loaded by path comes later than it is asked for: by then, its place may have gone, or nobody may want it any more.
import type { Component } from './component';
import type { Point } from './geometry';
import type { Node, Placing } from './node';
import type { Prefab } from './prefab';
import { resources } from './resources';

interface Wish<C> extends Placing {
  readonly at?: Readonly<Point>;
  /** Asked once it has loaded. */
  readonly isWanted?: () => boolean;
  /** Tells it what it needs to know before it appears. */
  readonly prepare?: (it: C) => void;
}

/**
 * Puts a new one of the prefab at that path into its place, as soon as it has loaded. Null when there is no such prefab, when the
 * place has gone meanwhile, or when it is not wanted any more.
 */
export async function bring<C extends Component>(
  path: string,
  place: Node,
  { at, isWanted, prepare, ...placing }: Wish<C> = {},
): Promise<C | null> {
  const create = await resources.load<Prefab<C>>(path);
  if (!create || !place.isValid || isWanted?.() === false) return null;
  const it = create();
  it.node.place(placing);
  if (at) it.node.at(at.x, at.y);
  prepare?.(it);
  return place.put(it);
}
