// Prefabs: small modules that build nodes and hand them to their component.
import { Component } from './component';
import { type Item, Node, nodeOf } from './node';

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type Own<C> = Omit<C, keyof Component>;

/** A component's public `readonly` fields are what its prefab must give; its other fields may be given. */
export type Given<C> = {
  [K in keyof Own<C> as Same<Pick<C, K>, Readonly<Pick<C, K>>> extends true ? K : never]: C[K];
} & Partial<Own<C>>;

/** Makes a new instance each time it is called. */
export type Prefab<C extends Component = Component> = (() => C) & { readonly isPrefab: true };

type Build<C extends Component> = (it: C) => Given<C> & { node: Item };

/**
 * Builds a single one at once. The component exists before its tree, so that buttons and clips can call it. Bound nodes take
 * their field's name.
 */
export function built<C extends Component>(type: new () => C, build: Build<C>): C {
  const it = new type();
  const { node: item, ...given } = build(it);
  const node = nodeOf(item);
  for (const [field, value] of Object.entries(given)) nameAfter(field, value);
  Object.assign(it, given);
  node.name ||= type.name;
  node.addComponent(it);
  return it;
}

export const prefab = <C extends Component>(type: new () => C, build: Build<C>): Prefab<C> =>
  Object.assign(() => built(type, build), { isPrefab: true as const });

function nameAfter(field: string, value: unknown) {
  if (value instanceof Node) value.name ||= field;
  else if (value instanceof Component && value.node) value.node.name ||= field;
  else if (Array.isArray(value)) value.forEach((one, i) => nameAfter(`${field}${i}`, one));
}

/** For pieces that need no component of their own. */
export class Plain extends Component {}

/** A prefab of nodes only. */
export const plainPrefab = (build: () => Item): Prefab<Plain> => prefab(Plain, () => ({ node: build() }));
