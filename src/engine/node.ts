// The nodes that a screen is made of: place, size, order and company. What a node shows is its `art`.
import { Container, Graphics } from 'pixi.js';
import type { Component } from './component';
import { Events, type Handler } from './events';
import { frame } from './frame';
import { apply, applyInverse, type Box, combine, DEGREE, type Matrix, type Point } from './geometry';
import type { Motion, Running } from './motion';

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

export class Node {
  name = '';
  parent: Node | null = null;
  /** From the lowest to the topmost. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  /** False from the moment of its destruction. */
  isValid = true;
  /** It and all above it are active, in a running scene. */
  live = false;
  /** Set by the scene for its own root. */
  running = false;
  /** Arranges its children before the next picture, when something about them has changed. */
  arrange?: () => void;

  /** What PixiJS draws: the art itself, or a container as soon as there are children. */
  view: Container;
  protected art?: Container;
  /** The art's own stretching, apart from the node's scale. */
  private stretchX = 1;
  private stretchY = 1;

  private px = 0;
  private py = 0;
  private sx = 1;
  private sy = 1;
  private turn = 0;
  private fade = 255;
  private wide = 0;
  private high = 0;
  private ax = 0.5;
  private ay = 0.5;
  private order = 0;
  private wanted = true;
  private events?: Events;
  private motions: { run: Running; tag: number }[] = [];

  private colour = 0xffffff;
  private mask?: Graphics;

  constructor(art?: Container) {
    this.art = art;
    this.view = art ?? new Container();
  }

  // ── place and size ──

  get x() {
    return this.px;
  }
  set x(x: number) {
    this.px = x;
    this.view.x = x;
  }
  get y() {
    return this.py;
  }
  set y(y: number) {
    this.py = y;
    this.view.y = -y;
  }

  setPosition(x: number, y: number) {
    this.px = x;
    this.py = y;
    this.view.position.set(x, -y);
  }

  get scaleX() {
    return this.sx;
  }
  set scaleX(scale: number) {
    this.setScale(scale, this.sy);
  }
  get scaleY() {
    return this.sy;
  }
  set scaleY(scale: number) {
    this.setScale(this.sx, scale);
  }
  /** Both ways at once; read, it is the horizontal one. */
  get scale() {
    return this.sx;
  }
  set scale(scale: number) {
    this.setScale(scale, scale);
  }

  setScale(x: number, y: number) {
    this.sx = x;
    this.sy = y;
    if (this.view === this.art) this.view.scale.set(x * this.stretchX, y * this.stretchY);
    else this.view.scale.set(x, y);
  }

  /** Degrees, counter-clockwise. */
  get angle() {
    return this.turn;
  }
  set angle(angle: number) {
    this.turn = angle;
    this.view.rotation = -angle * DEGREE;
  }

  /** 0 to 255; children fade with their parent. */
  get opacity() {
    return this.fade;
  }
  set opacity(opacity: number) {
    this.fade = opacity;
    this.view.alpha = opacity / 255;
  }

  /** Colours what the node itself shows, not its children. */
  get tint() {
    return this.colour;
  }
  set tint(tint: number) {
    this.colour = tint;
    if (this.art) this.art.tint = tint;
  }

  /** The size that touches and layouts go by, whatever the node shows. */
  get width() {
    return this.wide;
  }
  set width(width: number) {
    this.setSize(width, this.high);
  }
  get height() {
    return this.high;
  }
  set height(height: number) {
    this.setSize(this.wide, height);
  }

  setSize(width: number, height: number) {
    if (width === this.wide && height === this.high) return;
    this.wide = width;
    this.high = height;
    this.fitArt();
    this.fitMask();
    this.events?.emit('sizechange', this);
    this.rearrange();
    this.parent?.rearrange();
  }

  get anchorX() {
    return this.ax;
  }
  get anchorY() {
    return this.ay;
  }

  /** The point of the node that stands at its place and around which it turns: 0, 0 is the lower left corner. */
  setAnchor(x: number, y: number) {
    this.ax = x;
    this.ay = y;
    this.fitArt();
    this.fitMask();
  }

  /** Told when size or anchor have changed, so that what the node shows can follow. */
  protected fitArt() {}

  /** Nothing of its children is seen or touched beyond its borders. */
  get clips() {
    return !!this.mask;
  }
  set clips(clips: boolean) {
    if (clips === this.clips) return;
    const holder = this.holder();
    if (clips) {
      this.mask = new Graphics();
      holder.addChild(this.mask); // stays last: children are put in before it
      holder.mask = this.mask;
      this.fitMask();
    } else {
      holder.mask = null;
      this.mask?.destroy();
      this.mask = undefined;
    }
  }

  private fitMask() {
    this.mask
      ?.clear()
      .rect(-this.ax * this.wide, (this.ay - 1) * this.high, this.wide, this.high)
      .fill(0xffffff);
  }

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

  // ── company ──

  /** Puts something in, on top of its equals, and hands it back. */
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
    if (child.parent) child.detach();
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
    const holder = this.holder();
    holder.addChildAt(child.view, place + (this.art ? 1 : 0));
  }

  /** Art stands alone as long as it can: only a node with children needs a container around it. */
  private holder() {
    const { art, view } = this;
    if (view !== art) return view;
    const around = new Container();
    this.stand(around);
    art.position.set(0, 0);
    art.scale.set(this.stretchX, this.stretchY);
    art.rotation = 0;
    art.alpha = 1;
    art.visible = true;
    around.addChild(art);
    return around;
  }

  /** Makes another container the one that PixiJS draws, in the same place. */
  private stand(view: Container) {
    const old = this.view;
    const holder = old.parent;
    const place = holder?.getChildIndex(old) ?? 0;
    view.position.set(this.px, -this.py);
    view.rotation = -this.turn * DEGREE;
    view.alpha = this.fade / 255;
    view.visible = this.wanted;
    this.view = view;
    this.setScale(this.sx, this.sy);
    holder?.removeChild(old);
    holder?.addChildAt(view, place);
  }

  /** Shows something else; the former art is destroyed. */
  protected setArt(art: Container) {
    const old = this.art;
    if (old === art) return;
    art.tint = this.colour;
    this.art = art;
    if (this.view === old) this.stand(art);
    else this.view.addChildAt(art, 0);
    old?.destroy();
    this.fitArt();
  }

  protected stretchArt(x: number, y: number) {
    this.stretchX = x;
    this.stretchY = y;
    if (this.view === this.art) this.setScale(this.sx, this.sy);
    else this.art?.scale.set(x, y);
  }

  /** Leaves its parent and lives on, ready to be put elsewhere. */
  detach() {
    const { parent } = this;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    this.view.removeFromParent();
    this.parent = null;
    this.refresh();
    parent.rearrange();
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
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.settle(this);
  }

  /** A child by name, a path of names, or a place in the order. */
  find(path: string | number): Node | undefined {
    if (typeof path === 'number') return this.children[path];
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name);
    return node;
  }

  /** Itself and all below, from the top of the tree down. */
  walk(visit: (node: Node) => void) {
    visit(this);
    for (const child of [...this.children]) child.walk(visit);
  }

  // ── being there ──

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
    for (const component of changed) component.refresh();
  }

  private setLive(live: boolean, changed: Component[]) {
    this.live = live;
    for (const component of [...this.components]) {
      if (live) component.load();
      changed.push(component);
    }
    for (const child of [...this.children]) {
      if (child.live !== live && (child.wanted || !live)) child.setLive(live, changed);
    }
  }

  destroy() {
    if (!this.isValid) return;
    const all: Node[] = [];
    this.walk((node) => all.push(node));
    for (const node of all) node.isValid = false;
    const { parent } = this;
    if (parent) {
      parent.children.splice(parent.children.indexOf(this), 1);
      parent.rearrange();
    }
    for (const node of all) node.end();
    this.parent = null;
    this.view.destroy({ children: true });
  }

  private end() {
    this.live = false;
    this.stop();
    for (const component of [...this.components]) component.end();
    this.events = undefined;
    this.release();
  }

  /** Gives back what the art holds beyond the node itself. */
  protected release() {}

  // ── components ──

  addComponent<C extends Component>(component: C): C {
    (component as { node: Node }).node = this;
    this.components.push(component);
    if (this.live) {
      component.load();
      component.refresh();
    }
    return component;
  }

  removeComponent(component: Component) {
    const place = this.components.indexOf(component);
    if (place < 0) return;
    this.components.splice(place, 1);
    component.end();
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

  // ── events: touchstart, touchmove, touchend, touchcancel, sizechange and whatever its components tell ──

  on(name: string, fn: Handler, target?: unknown) {
    this.events ??= new Events();
    this.events.on(name, fn, target);
  }

  once(name: string, fn: Handler, target?: unknown) {
    this.events ??= new Events();
    this.events.once(name, fn, target);
  }

  off(name: string, fn?: Handler, target?: unknown) {
    this.events?.off(name, fn, target);
  }

  emit(name: string, ...args: unknown[]) {
    this.events?.emit(name, ...args);
  }

  /** True when at least one listener takes what it is offered, by not returning false. */
  offer(name: string, ...args: unknown[]) {
    return !!this.events?.offer(name, ...args);
  }

  hears(name: string) {
    return !!this.events?.has(name);
  }

  // ── motions ──

  run(motion: Motion, tag = 0) {
    if (!this.isValid) return;
    this.motions.push({ run: motion(this), tag });
    frame.moving.add(this);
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

  stepMotions(dt: number) {
    if (!this.live) return;
    for (const motion of [...this.motions]) {
      // an earlier one may have stopped this one or destroyed the node
      if (!this.motions.includes(motion)) continue;
      if (motion.run(dt) < 0) continue;
      this.motions = this.motions.filter((one) => one !== motion);
    }
    if (!this.motions.length) frame.moving.delete(this);
  }

  // ── places on the screen ──

  /** From the node's own space to its parent's. */
  get matrix(): Matrix {
    const cos = Math.cos(this.turn * DEGREE);
    const sin = Math.sin(this.turn * DEGREE);
    return { a: cos * this.sx, b: sin * this.sx, c: -sin * this.sy, d: cos * this.sy, e: this.px, f: this.py };
  }

  get worldMatrix(): Matrix {
    return this.parent ? combine(this.parent.worldMatrix, this.matrix) : this.matrix;
  }

  toWorld(point: Point): Point;
  toWorld(x: number, y: number): Point;
  toWorld(x: Point | number, y = 0): Point {
    return typeof x === 'number' ? apply(this.worldMatrix, x, y) : apply(this.worldMatrix, x.x, x.y);
  }

  toLocal({ x, y }: Point): Point {
    return applyInverse(this.worldMatrix, x, y);
  }

  /** The upright box around the node's size, in the world. */
  get worldBox(): Box {
    const left = -this.ax * this.wide;
    const bottom = -this.ay * this.high;
    const matrix = this.worldMatrix;
    const corners = [
      apply(matrix, left, bottom),
      apply(matrix, left + this.wide, bottom),
      apply(matrix, left, bottom + this.high),
      apply(matrix, left + this.wide, bottom + this.high),
    ];
    const x = Math.min(...corners.map((corner) => corner.x));
    const y = Math.min(...corners.map((corner) => corner.y));
    return {
      x,
      y,
      width: Math.max(...corners.map((corner) => corner.x)) - x,
      height: Math.max(...corners.map((corner) => corner.y)) - y,
    };
  }

  /** Whether a point of the world lies within the node's size. */
  contains(point: Point) {
    const { x, y } = this.toLocal(point);
    const fromLeft = x + this.ax * this.wide;
    const fromBottom = y + this.ay * this.high;
    return fromLeft >= 0 && fromLeft <= this.wide && fromBottom >= 0 && fromBottom <= this.high;
  }

  // ── layouts ──

  /** Asks for a new arrangement before the next picture. */
  rearrange() {
    if (this.arrange) frame.beforeDraw(this.arrangeNow);
  }

  /** Arranges at once, for those who need the places now. */
  readonly arrangeNow = () => {
    if (this.isValid) this.arrange?.();
  };
}
