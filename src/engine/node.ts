// The nodes that a screen is made of: who stands in whom, who is there, what they can do and hear.
import type { Component } from './component';
import { Events, type Handler } from './events';
import { frame, guarded } from './frame';
import type { Motion, Running } from './motion';
import { Placed } from './placed';

/** Whatever can be put into a node. */
export type Item = Node | Component;

export const nodeOf = (item: Item): Node => (item instanceof Node ? item : item.node);

type Type<T> = abstract new (...args: never[]) => T;

/** How a node stands in its parent, apart from its place. */
export interface Placing {
  name?: string;
  scale?: number | [x: number, y: number];
  angle?: number;
  opacity?: number;
  /** Higher is on top. */
  z?: number;
  active?: boolean;
}

/** What nodes hear: fingers (see touch.ts), and what the engine's own components tell on them. */
export type NodeEvent =
  | `touch${'start' | 'move' | 'end' | 'cancel'}`
  | `watch${'start' | 'move'}`
  | `guard${'start' | 'end'}`
  | `scroll${'begin' | 'end'}`
  | 'wheel'
  | 'sizechange'
  | 'click'
  | 'interactable'
  | 'toggled'
  | 'pageturn';

interface Moving {
  run: Running;
  tag: number;
  /** The frame in which it began; its time runs from the next one on. */
  born: number;
}

export class Node extends Placed {
  name = '';
  parent: Node | null = null;
  /** From the lowest to the topmost. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  /** It and all above it are active, in a running scene. */
  live = false;
  /** Set by the stage for the root of everything. */
  running = false;
  /** Arranges its children before the next picture, when something about them has changed. */
  arrange?: () => void;

  private order = 0;
  private wanted = true;
  private events?: Events;
  private motions: Moving[] = [];
  /** The motion that is just being run. */
  private inTurn?: Moving;

  at(x: number, y: number, placing?: Placing): this {
    this.setPosition(x, y);
    return placing ? this.place(placing) : this;
  }

  place({ name, scale, angle, opacity, z, active }: Placing): this {
    if (name !== undefined) this.name = name;
    if (typeof scale === 'number') this.scale = scale;
    else if (scale) this.setScale(...scale);
    if (angle !== undefined) this.angle = angle;
    if (opacity !== undefined) this.opacity = opacity;
    if (z !== undefined) this.zIndex = z;
    if (active !== undefined) this.active = active;
    return this;
  }

  // ── parent and children ──

  /**
   * Adds a child, above the others of the same z, and returns it. One that has another parent moves over, and its motions go on.
   */
  put<T extends Item>(item: T): T {
    this.insert(nodeOf(item));
    return item;
  }

  add(...items: Item[]): this {
    for (const item of items) this.insert(nodeOf(item));
    return this;
  }

  private insert(child: Node) {
    if (!child.isValid || !this.isValid) return;
    child.parent?.forget(child);
    child.parent = this;
    this.settle(child);
    child.refresh();
    this.rearrange();
  }

  /** Gives a child its place in the order of drawing. */
  private settle(child: Node) {
    let place = this.children.length;
    while (place > 0 && this.children[place - 1]!.order > child.order) place--;
    this.children.splice(place, 0, child);
    this.drawChild(child, place);
  }

  private forget(child: Node) {
    this.children.splice(this.children.indexOf(child), 1);
    this.rearrange();
  }

  /** Leaves its parent and lives on, ready to be put elsewhere. */
  detach() {
    if (!this.parent) return;
    this.parent.forget(this);
    this.parent = null;
    this.view.removeFromParent();
    this.refresh();
  }

  /** Takes a node over from another parent; it keeps its place on the screen. */
  adopt(node: Node) {
    const { x, y } = this.toLocal(node.toWorld(0, 0));
    this.put(node).setPosition(x, y);
  }

  /** Destroys what is inside. */
  clear() {
    for (const child of [...this.children]) child.destroy();
  }

  get zIndex() {
    return this.order;
  }
  set zIndex(z: number) {
    if (z === this.order) return;
    this.order = z;
    const { parent } = this;
    if (!parent) return;
    parent.forget(this);
    parent.settle(this);
  }

  /** A child by name, a path of names, or a place in the order. */
  find(path: string | number): Node | undefined {
    if (typeof path === 'number') return this.children[path];
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name);
    return node;
  }

  /** The first node of that name, however deep below. */
  findBelow(name: string): Node | undefined {
    for (const child of this.children) {
      const found = child.name === name ? child : child.findBelow(name);
      if (found) return found;
    }
    return undefined;
  }

  /** Itself and all below, from the top of the tree down. */
  walk(visit: (node: Node) => void) {
    visit(this);
    for (const child of [...this.children]) child.walk(visit);
  }

  // ── shown, hidden, ended ──

  get active() {
    return this.wanted;
  }
  set active(active: boolean) {
    if (active === this.wanted) return;
    this.wanted = active;
    this.view.visible = active;
    this.refresh();
    this.parent?.rearrange();
  }

  /** Brings the node and all below in line with whether it is shown: first everything loads, then it is enabled. */
  refresh() {
    const live = this.isValid && this.wanted && (this.running || !!this.parent?.live);
    if (live === this.live) return;
    const changed: Component[] = [];
    this.setLive(live, changed);
    for (const component of changed) component.lifeCycle.refresh();
  }

  /**
   * A hook that is called here may itself hide, move or destroy this node. That call has then updated all below, and this one
   * stops.
   */
  private setLive(live: boolean, changed: Component[]) {
    this.live = live;
    if (live && this.motions.length) frame.moving.add(this);
    else frame.moving.delete(this);
    for (const component of [...this.components]) {
      if (live) component.lifeCycle.load();
      changed.push(component);
      if (this.live !== live) return;
    }
    for (const child of [...this.children]) {
      const isChildLive = live && child.wanted;
      if (child.parent === this && child.live !== isChildLive) child.setLive(isChildLive, changed);
      if (this.live !== live) return;
    }
  }

  /** Ends it and all below at once. What is still set on it later does nothing. */
  destroy() {
    if (!this.isValid) return;
    const all: Node[] = [];
    this.walk((node) => all.push(node));
    for (const node of all) node.isValid = false;
    this.parent?.forget(this);
    for (const node of all) node.end();
    for (const node of all) {
      node.release();
      node.vanish();
      node.parent = null;
      node.children.length = 0;
    }
  }

  private end() {
    this.live = false;
    this.stop();
    for (const component of [...this.components]) component.lifeCycle.end();
    this.events = undefined;
  }

  /** Frees what the drawing holds beyond the node itself. */
  protected release() {}

  // ── components ──

  addComponent<C extends Component>(component: C): C {
    (component as { node: Node }).node = this;
    this.components.push(component);
    if (this.live) {
      component.lifeCycle.load();
      component.lifeCycle.refresh();
    }
    return component;
  }

  removeComponent(component: Component) {
    const place = this.components.indexOf(component);
    if (place < 0) return;
    this.components.splice(place, 1);
    component.lifeCycle.end();
  }

  /** Its component of that class, or of one that extends it. */
  get<C extends Component>(type: Type<C>): C | undefined {
    return this.components.find((component) => component instanceof type) as C | undefined;
  }

  /** The first component of that class on this node or below. */
  getBelow<C extends Component>(type: Type<C>): C | undefined {
    let found = this.get(type);
    for (const child of this.children) found ??= child.getBelow(type);
    return found;
  }

  // ── events ──

  on(name: NodeEvent, fn: Handler, target?: unknown) {
    this.events ??= new Events();
    this.events.on(name, fn, target);
  }

  off(name: NodeEvent, fn?: Handler, target?: unknown) {
    this.events?.off(name, fn, target);
  }

  /** Ends all that one object listens to here. */
  offTarget(target: object) {
    this.events?.offTarget(target);
  }

  emit(name: NodeEvent, ...args: unknown[]) {
    this.events?.emit(name, ...args);
  }

  /** True when at least one listener takes what it is offered, by not returning false. */
  offer(name: NodeEvent, ...args: unknown[]) {
    return !!this.events?.offer(name, ...args);
  }

  hears(name: NodeEvent) {
    return !!this.events?.has(name);
  }

  /** Keeps touches from what lies beneath. */
  blocks(): this {
    this.on('touchstart', () => true);
    return this;
  }

  // ── motions: they stand still while the node is hidden ──

  run(motion: Motion, tag = 0) {
    if (!this.isValid) return;
    this.motions.push({ run: motion(this), tag, born: frame.count });
    if (this.live) frame.moving.add(this);
  }

  /** Ends the motions with that tag, or all. */
  stop(tag?: number) {
    if (!this.motions.length) return;
    this.motions = tag === undefined ? [] : this.motions.filter((motion) => motion.tag !== tag);
    if (!this.motions.length) frame.moving.delete(this);
  }

  moves(tag?: number) {
    return this.motions.some((motion) => tag === undefined || motion.tag === tag);
  }

  /** Whether the motion whose turn it is may take its next step: one of its steps may have stopped it. */
  get goesOn() {
    return this.isValid && (!this.inTurn || this.motions.includes(this.inTurn));
  }

  stepMotions(dt: number) {
    // `stop` makes a new list, so this one can be walked to its end
    for (const motion of this.motions) {
      if (motion.born === frame.count || !this.motions.includes(motion)) continue;
      this.inTurn = motion;
      let left = 0; // one that fails is over
      guarded(() => {
        left = motion.run(dt);
      });
      this.inTurn = undefined;
      if (left >= 0) this.motions = this.motions.filter((one) => one !== motion);
    }
    if (!this.motions.length) frame.moving.delete(this);
  }

  // ── layouts ──

  protected reshaped(size: boolean) {
    if (size) this.emit('sizechange', this);
    this.rearrange();
    this.parent?.rearrange();
  }

  /** Asks for a new arrangement before the next picture. */
  rearrange() {
    if (this.arrange) frame.beforeDraw(this.arrangeNow);
  }

  /** Arranges at once, for those who need the places now. */
  readonly arrangeNow = () => {
    if (this.isValid) this.arrange?.();
  };
}
