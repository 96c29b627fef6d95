// The half of a node that is seen: place, size, colour, and what PixiJS draws for it.
import { Container, Graphics } from 'pixi.js';
import { apply, applyInverse, type Box, combine, DEGREE, type Matrix, type Point } from './geometry';

/** Takes what is still set on nodes that have ended, so that latecomers do no harm. */
const NOWHERE = new Container();

export abstract class Placed {
  abstract parent: Placed | null;
  /** False from the moment of its destruction. */
  isValid = true;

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
    this.reshaped(true);
  }

  get anchorX() {
    return this.ax;
  }
  get anchorY() {
    return this.ay;
  }

  /** The point of the node that stands at its place and around which it turns: 0, 0 is the lower left corner. */
  setAnchor(x: number, y: number) {
    if (x === this.ax && y === this.ay) return;
    this.ax = x;
    this.ay = y;
    this.fitArt();
    this.fitMask();
    this.reshaped(false);
  }

  /** Told when the box that layouts go by has changed. */
  protected abstract reshaped(size: boolean): void;

  // ── what is drawn ──

  /** Told when size or anchor have changed, so that what the node shows can follow. */
  protected fitArt() {}

  /** Shows something else; the former art is destroyed. */
  protected setArt(art: Container) {
    const old = this.art;
    if (old === art) return;
    if (!this.isValid) return art.destroy({ children: true });
    art.tint = this.colour;
    if (old) art.blendMode = old.blendMode;
    this.art = art;
    if (this.view === old) this.stand(art);
    else this.view.addChildAt(art, 0);
    old?.destroy({ children: true, context: true });
    this.fitArt();
  }

  protected stretchArt(x: number, y: number) {
    this.stretchX = x;
    this.stretchY = y;
    if (this.view === this.art) this.setScale(this.sx, this.sy);
    else this.art?.scale.set(x, y);
  }

  /** Gives a child its place in the order of drawing, counted from below. */
  protected drawChild(child: Placed, place: number) {
    this.holder().addChildAt(child.view, place + (this.art ? 1 : 0));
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
    const { parent: holder, parentRenderLayer: lifted } = old;
    const place = holder?.getChildIndex(old) ?? 0;
    view.position.set(this.px, -this.py);
    view.rotation = -this.turn * DEGREE;
    view.alpha = this.fade / 255;
    view.visible = old.visible;
    this.view = view;
    this.setScale(this.sx, this.sy);
    holder?.removeChild(old);
    holder?.addChildAt(view, place);
    lifted?.attach(view);
  }

  /** Nothing of its children is seen or touched beyond its borders. It can be switched off and on at any time. */
  get clips() {
    return !!this.mask;
  }
  set clips(clips: boolean) {
    if (clips === this.clips || !this.isValid) return;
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

  /** Nothing is drawn for it any more, whatever is set on it from now on. */
  protected vanish() {
    if (!this.view.destroyed) this.view.destroy({ children: true, context: true });
    this.view = NOWHERE;
    this.art = undefined;
    this.mask = undefined;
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
}
