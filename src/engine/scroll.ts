// A window onto something larger: dragged, thrown and turned with the wheel, it follows the finger.
import { Component } from './component';
import { expoOut } from './ease';
import { clamp } from './geometry';
import { during } from './motion';
import { Node } from './node';
import { type Touch, touches } from './touch';

/** A finger that has come this far drags, and no longer means the cell below it. */
const DRAG = 10;
/** Part of its speed that a thrown content keeps after a second. */
const GLIDE = 0.08;
/** Seconds until a content that was pulled too far is back. */
const RETURN = 0.25;
const MOTION = 7;

/** The window's origin is the edge where the content begins: the top for a vertical one, the left for a horizontal one. */
export class ScrollView extends Component {
  /** Holds what is scrolled; its size is the length of the way. */
  readonly content = new Node();
  readonly horizontal: boolean;
  /** The content cannot be moved by hand. */
  locked = false;
  private speed = 0;
  private dragging = false;

  constructor(horizontal = false) {
    super();
    this.horizontal = horizontal;
    this.content.name = 'content';
  }

  override onLoad() {
    const { node, content, horizontal } = this;
    node.setAnchor(horizontal ? 0 : 0.5, horizontal ? 0.5 : 1);
    content.setAnchor(node.anchorX, node.anchorY);
    node.clips = true;
    if (content.parent !== node) node.put(content);
    node.on('touchstart', () => this.hold(), this);
    node.on('touchmove', this.drag, this);
    node.on('touchend', this.drop, this);
    node.on('touchcancel', this.drop, this);
    node.on('watchstart', () => this.hold(), this);
    node.on('watchmove', this.watch, this);
    node.on('wheel', (x: number, y: number) => this.throwBy((horizontal ? x || y : y) * 6), this);
  }

  /** How far the content has moved from its start. */
  get offset() {
    return this.horizontal ? -this.content.x : this.content.y;
  }
  set offset(offset: number) {
    if (this.horizontal) this.content.x = -offset;
    else this.content.y = offset;
  }

  get longest() {
    const { node, content, horizontal } = this;
    return Math.max(0, horizontal ? content.width - node.width : content.height - node.height);
  }

  /** Goes there in that time, or at once. */
  scrollTo(offset: number, seconds = 0) {
    this.stopScrolling();
    const to = clamp(offset, 0, this.longest);
    if (!seconds) {
      this.offset = to;
      return;
    }
    const from = this.offset;
    const go = (part: number) => {
      this.offset = from + (to - from) * part;
    };
    this.content.run(
      during(seconds, () => go, expoOut),
      MOTION,
    );
  }

  stopScrolling() {
    this.speed = 0;
    this.content.stop(MOTION);
  }

  private hold() {
    if (this.locked) return false;
    this.stopScrolling();
    this.dragging = false;
    return true;
  }

  /** Takes the finger away from a cell once it drags. */
  private watch(touch: Touch) {
    const { x, y } = touch.start;
    const way = this.horizontal ? Math.abs(touch.point.x - x) : Math.abs(touch.point.y - y);
    if (this.locked || way <= DRAG) return;
    touches.take(touch, this.node);
    this.node.emit('scrollbegin', this);
  }

  private drag(touch: Touch) {
    if (this.locked) return;
    this.dragging = true;
    const { offset, longest } = this;
    const way = this.horizontal ? -touch.delta.x : touch.delta.y;
    const beyond = (offset < 0 && way < 0) || (offset > longest && way > 0);
    this.offset = offset + way * (beyond ? 0.35 : 1);
    this.speed = this.speed * 0.6 + way * 60 * 0.4;
  }

  private drop() {
    this.dragging = false;
    this.node.emit('scrollend', this);
  }

  private throwBy(speed: number) {
    if (!this.locked) this.speed = speed;
  }

  override update(dt: number) {
    if (this.dragging || this.content.moves(MOTION)) return;
    const { offset, longest } = this;
    const inside = clamp(offset, 0, longest);
    if (offset !== inside) {
      this.speed = 0;
      const next = inside + (offset - inside) * 0.001 ** (dt / RETURN);
      this.offset = Math.abs(next - inside) < 0.5 ? inside : next;
    } else if (this.speed) {
      this.offset = clamp(offset + this.speed * dt, -40, longest + 40);
      this.speed *= GLIDE ** dt;
      if (Math.abs(this.speed) < 8) this.speed = 0;
    }
  }
}

/** Pages side by side, of which one is shown; a drag turns them. */
export class PagesView extends Component {
  readonly pages: Node[] = [];
  readonly content = new Node();
  private index = 0;

  override onLoad() {
    const { node, content } = this;
    node.clips = true;
    if (content.parent !== node) node.put(content);
    node.on('touchstart', () => content.stop(MOTION), this);
    node.on('touchmove', this.drag, this);
    node.on('touchend', this.drop, this);
    node.on('touchcancel', this.drop, this);
    node.on('watchmove', (touch: Touch) => touch.travelled > DRAG && touches.take(touch, node), this);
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
    const x = -next * this.node.width;
    this.content.stop(MOTION);
    if (seconds) {
      const from = this.content.x;
      const go = (part: number) => {
        this.content.x = from + (x - from) * part;
      };
      this.content.run(
        during(seconds, () => go, expoOut),
        MOTION,
      );
    } else {
      this.content.x = x;
    }
    if (turned) this.node.emit('pageturn', next);
  }

  private settle() {
    this.pages.forEach((page, i) => page.setPosition(i * this.node.width, 0));
    this.scrollToPage(this.index, 0);
  }

  private drag(touch: Touch) {
    this.content.x += touch.delta.x;
  }

  private drop(touch: Touch) {
    const way = touch.start.x - touch.point.x;
    const turn = Math.abs(way) > this.node.width / 6 ? Math.sign(way) : 0;
    this.scrollToPage(this.index + turn, 0.3);
  }
}
