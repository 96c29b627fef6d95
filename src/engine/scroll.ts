// Windows onto something larger: a list that is dragged, thrown and turned with the wheel, and pages that are leafed
// through.
import { Component } from './component';
import { expoOut } from './ease';
import { clamp, lerp } from './geometry';
import { during } from './motion';
import { Node, type Placing } from './node';
import { type Touch, touches } from './touch';

/** A finger that has come this far drags, and no longer means the cell below it. */
const DRAG = 10;
/** Part of its speed that a thrown content keeps after a second. */
const GLIDE = 0.08;
/** Seconds until a content that was pulled too far is back. */
const RETURN = 0.25;
/** How far it may be thrown beyond its ends. */
const BEYOND = 40;
/** Part of the way that it follows a finger beyond them. */
const STRETCH = 0.35;
/** Units a second for each pixel that a mouse wheel tells. */
const WHEEL = 6;
/** Units a second below which it stands still. */
const REST = 8;
/** Seconds of a finger's way that count for its speed. */
const MEMORY = 0.05;
/** The tag of whatever moves the content by itself. */
const MOTION = 7;

/** Follows one finger, and takes it away from the cell below as soon as it drags along. */
abstract class Dragged extends Component {
  /** Holds what is moved. */
  readonly content = new Node();
  /** The content cannot be moved by hand. */
  locked = false;
  private finger?: Touch;

  constructor(readonly horizontal: boolean) {
    super();
    this.content.name = 'content';
  }

  override onLoad() {
    const { node, content } = this;
    node.clips = true;
    if (content.parent !== node) node.put(content);
    for (const name of ['touchstart', 'watchstart'] as const) node.on(name, this.catch, this);
    for (const name of ['touchmove', 'watchmove'] as const) node.on(name, this.follow, this);
    for (const name of ['touchend', 'touchcancel'] as const) node.on(name, this.letGo, this);
  }

  /** A finger is on it. */
  protected get held() {
    return !!this.finger?.isDown;
  }

  /** Where the content stands along its way. */
  protected get place() {
    return this.horizontal ? this.content.x : this.content.y;
  }
  protected set place(place: number) {
    if (this.horizontal) this.content.x = place;
    else this.content.y = place;
  }

  /** Brings it there in that time, or at once. */
  protected moveTo(place: number, seconds: number) {
    this.content.stop(MOTION);
    if (!seconds) {
      this.place = place;
      return;
    }
    const from = this.place;
    const go = (part: number) => {
      this.place = lerp(from, place, part);
    };
    this.content.run(
      during(seconds, () => go, expoOut),
      MOTION,
    );
  }

  private catch(touch: Touch) {
    if (this.held || this.locked) return;
    this.finger = touch;
  }

  private follow(touch: Touch) {
    if (touch !== this.finger || this.locked) return;
    if (!touch.dragging) {
      const way = this.horizontal ? touch.point.x - touch.start.x : touch.point.y - touch.start.y;
      if (Math.abs(way) <= DRAG) return;
      touches.take(touch, this.node);
      this.content.stop(MOTION);
      this.node.emit('scrollbegin', this);
    }
    if (touch.owner === this.node) this.drag(this.horizontal ? touch.delta.x : touch.delta.y);
  }

  private letGo(touch: Touch) {
    if (touch === this.finger && touch.dragging) this.drop(touch);
  }

  protected abstract drag(way: number): void;
  protected drop(_touch: Touch) {}
}

/**
 * The window's origin is the edge where the content begins: the top for a vertical one, the left for a horizontal one.
 * The size of the content is the length of the way. The node tells `scrollbegin` when a finger drags, and `scrollend`
 * when all is at rest again.
 */
export class ScrollView extends Dragged {
  private speed = 0;
  private moving = false;
  /** How far a finger has dragged it since the last frame. */
  private dragged = 0;

  constructor(horizontal = false) {
    super(horizontal);
  }

  override onLoad() {
    const { node, content, horizontal } = this;
    node.setAnchor(horizontal ? 0 : 0.5, horizontal ? 0.5 : 1);
    content.setAnchor(node.anchorX, node.anchorY);
    super.onLoad();
    node.on('wheel', this.turn, this);
  }

  /** Its middle goes there, as with every other piece, though its origin is the edge where the content begins. */
  override at(x: number, y: number, placing?: Placing) {
    const { width, height } = this.node;
    return this.horizontal ? super.at(x - width / 2, y, placing) : super.at(x, y + height / 2, placing);
  }

  /** How far the content has moved from its start. */
  get offset() {
    return this.horizontal ? -this.place : this.place;
  }
  set offset(offset: number) {
    this.place = this.horizontal ? -offset : offset;
  }

  get longest() {
    const { node, content, horizontal } = this;
    return Math.max(0, horizontal ? content.width - node.width : content.height - node.height);
  }

  /** Goes there in that time, or at once. */
  scrollTo(offset: number, seconds = 0) {
    this.speed = 0;
    const to = clamp(offset, 0, this.longest);
    this.moveTo(this.horizontal ? -to : to, seconds);
  }

  stopScrolling() {
    this.speed = 0;
    this.content.stop(MOTION);
  }

  protected drag(way: number) {
    const { offset, longest } = this;
    const forward = this.horizontal ? -way : way;
    const beyond = (offset < 0 && forward < 0) || (offset > longest && forward > 0);
    const step = forward * (beyond ? STRETCH : 1);
    this.offset = offset + step;
    this.dragged += step;
    this.moving = true;
  }

  private turn(x: number, y: number) {
    if (!this.locked) this.speed = (this.horizontal ? x || y : y) * WHEEL;
  }

  override update(dt: number) {
    if (this.held) {
      const speed = dt > 0 ? this.dragged / dt : 0;
      this.speed = lerp(this.speed, speed, Math.min(1, dt / MEMORY));
    } else if (!this.content.moves(MOTION)) {
      this.glide(dt, clamp(this.offset, 0, this.longest));
    }
    this.dragged = 0;
  }

  private glide(dt: number, inside: number) {
    const { offset } = this;
    if (offset !== inside) {
      this.speed = 0;
      const next = lerp(inside, offset, 0.001 ** (dt / RETURN));
      this.offset = Math.abs(next - inside) < 0.5 ? inside : next;
    } else if (this.speed) {
      this.offset = clamp(offset + this.speed * dt, -BEYOND, this.longest + BEYOND);
      this.speed *= GLIDE ** dt;
      if (Math.abs(this.speed) < REST) this.speed = 0;
    } else if (this.moving) {
      this.moving = false;
      this.node.emit('scrollend', this);
    }
  }
}

/** A finger has to pull a page by this part of its width. */
const PULL = 1 / 6;
/** Seconds in which it then turns. */
const TURN = 0.3;

/** Pages side by side, of which one is shown; a drag turns them. */
export class PagesView extends Dragged {
  readonly pages: Node[] = [];
  private index = 0;

  constructor() {
    super(true);
  }

  get current() {
    return this.index;
  }

  addPage(page: Node) {
    this.pages.push(this.content.put(page));
    this.settle();
  }

  removePage(page: Node) {
    const place = this.pages.indexOf(page);
    if (place < 0) return;
    this.pages.splice(place, 1);
    page.destroy();
    this.settle();
  }

  /** Tells `pageturn` on the node when another page comes. */
  scrollToPage(index: number, seconds = 0.5) {
    const next = clamp(index, 0, Math.max(0, this.pages.length - 1));
    const turned = next !== this.index;
    this.index = next;
    this.moveTo(-next * this.node.width, seconds);
    if (turned) this.node.emit('pageturn', next);
  }

  private settle() {
    this.pages.forEach((page, i) => page.setPosition(i * this.node.width, 0));
    this.scrollToPage(this.index, 0);
  }

  protected drag(way: number) {
    this.place += way;
  }

  protected override drop(touch: Touch) {
    const way = touch.start.x - touch.point.x;
    const turn = Math.abs(way) > this.node.width * PULL ? Math.sign(way) : 0;
    this.scrollToPage(this.index + turn, TURN);
  }
}
