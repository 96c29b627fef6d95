// One step of the guide on the screen: it says what to do, points at it, and knows which tap leads on. It goes with the control
// that it points at.
import { ConstantVals } from '#core/base/ConstantVals';
import { contentNode } from '#core/base/notices';
import { MySdk } from '#core/phone/MySdk';
import { PauseFire } from '#core/popups/PauseFire';
import { AudioManager } from '#core/sound/AudioManager';
import { Button } from '#engine/button';
import type { Box, Point } from '#engine/geometry';
import type { Highlights } from '#engine/highlight';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { setWords } from '#ui/letters';
import { LARGE } from '#ui/windows';
import { type GuideRow, Look } from './guideData';
import { type GuideStep, guideEventClose } from './guideEvents';
import { besideIt, clearest, inWindow, isIn, spanOf } from './places';

/** Seconds until taps count, so that nobody closes a step before he has seen it. */
const APPEARS = 0.35;
/** The most seconds that a step waits for an award to fly. */
const LONGEST_FLIGHT = 4;
/** Where the hint for a window can stand: in the middle, or so far beside it, up to the edge of the screen. */
const ASIDE = [0, 310, -310, 600, -600];
/** The same upwards, if buttons fill that space. */
const ABOVE = [0, 190];
/** How much of a button's edge a hint may cover. */
const RIM = 10;
/** A hint stands on the lower edge of the window, not across it. */
const SILL = (HEIGHT - LARGE[1]) / 2 + 5;
/** How dark it is around what shines: the player still sees what is meant. */
const SHADE = 200;

export class GuideLogic extends PauseFire {
  readonly maskNode!: Node;
  readonly guideNode1!: Node;
  readonly desLabel!: Label;
  /** The words that tell to tap anywhere. */
  readonly continueNode!: Node;
  readonly goNode!: Node;
  readonly jumpNode!: Node;
  /** The finger. Its tip is the origin of the node. */
  readonly guideNode2!: Node;
  readonly guideNode3!: Node;
  readonly desLabel3!: Label;
  readonly groupNode5!: Node;
  guideTypeData!: GuideStep;
  private row!: GuideRow;
  private highlights!: Highlights;
  /** The window that the step explains. */
  private window?: Node;
  /** The place in that window where the step covers the fewest buttons. */
  private room?: Point;
  /** How many buttons the window had then. */
  private counted = 0;
  private checkTouch = false;

  guideLogic(step: GuideStep, row: GuideRow, highlights: Highlights) {
    this.guideTypeData = step;
    this.row = row;
    this.highlights = highlights;
  }

  override onLoad() {
    super.onLoad();
    const { row } = this;
    if (typeof row.jumpId === 'string')
      this.window = contentNode()?.children.findLast(({ name }) => name !== 'toastNode');
    if (row.mask) this.stopFire();
    if (row.audio) AudioManager.instance.playGuideEffect(`sound/${row.audio}`);
    this.layOut();
    this.listen();
    this.light();
    this.place();
    if (row.type) this.scheduleOnce(() => this.accept(), APPEARS);
    else this.scheduleOnce(() => guideEventClose(this.guideTypeData.id), LONGEST_FLIGHT);
  }

  override onDestroy() {
    this.highlights.lower(...this.lit);
    super.onDestroy();
  }

  private accept() {
    this.checkTouch = true;
    this.continueNode.opacity = 255;
  }

  // ── the look ──

  private layOut() {
    const { type, words = '', mask, showGo = false, showJump = false } = this.row;
    this.maskNode.place({ active: !!mask, opacity: mask === 'dark' ? SHADE : 0 });
    this.guideNode1.active = type === Look.bubble;
    this.guideNode2.active = !!this.target;
    this.guideNode3.active = type === Look.aim;
    this.groupNode5.active = type === Look.shop;
    this.continueNode.place({ active: this.anyTapLeadsOn, opacity: 0 });
    this.goNode.active = showGo;
    this.jumpNode.active = showJump;
    if (words) setWords(type === Look.aim ? this.desLabel3 : this.desLabel, words);
    this.guideNode1.arrangeNow(); // its place depends on its size
  }

  private get anyTapLeadsOn() {
    const { type, mask, top, showGo } = this.row;
    return type === Look.bubble && !!mask && !top && !showGo;
  }

  /** The control that the finger points at, if any. */
  private get target() {
    const { row, guideTypeData: step } = this;
    return row.type && !row.offset ? step.highlightNode : undefined;
  }

  /** The controls that shine above the mask. */
  private get controls() {
    const { highlightNode, highNodeList = [] } = this.guideTypeData;
    return [this.row.top && highlightNode, ...highNodeList].filter((node) => !!node);
  }

  private get lit() {
    const { controls } = this;
    return controls.length ? [...controls, this.guideNode1, this.guideNode2] : [];
  }

  private light() {
    this.highlights.lift(...this.lit);
  }

  /** Follows the control, which may still be moving to its place. Who has asked for the step may do so again when it has gone. */
  override lateUpdate() {
    const { highlightNode } = this.guideTypeData;
    const isGone = (node?: Node) => !!node && !node.live;
    if (isGone(this.window) || isGone(highlightNode)) this.node.destroy();
    else {
      if (this.window && !this.target) this.findRoom(this.window);
      this.place();
    }
  }

  /** Looks again when the window has got more buttons: goods come from the server. */
  private findRoom(window: Node) {
    const buttons: Box[] = [];
    const canUse = this.row.mask !== 'dark';
    window.walk((node) => {
      if (!canUse || !node.live || !node.get(Button)) return;
      const { x, y, width, height } = node.worldBox;
      buttons.push({ x: x + RIM, y: y + RIM, width: width - RIM * 2, height: height - RIM * 2 });
    });
    if (this.room && this.checkTouch && buttons.length === this.counted) return;
    this.counted = buttons.length;
    const [right, up] = this.row.offset ?? [0, 0];
    const [x, y] = [WIDTH / 2 + right, HEIGHT / 2 + up];
    const lowest = SILL + this.guideNode1.height / 2;
    const heights = ABOVE.map((above) => Math.max(y + above, lowest));
    const places = heights.flatMap((height) => ASIDE.map((aside) => ({ x: x + aside, y: height })));
    const inside = places.map((place) => inWindow(place, this.guideNode1));
    this.room = clearest(inside, this.guideNode1, buttons);
  }

  private place() {
    const { target, guideNode1: bubble, guideNode2: finger, row, room } = this;
    const [right, up] = row.offset ?? [0, 0];
    if (!target) return put(bubble, room ?? inWindow({ x: WIDTH / 2 + right, y: HEIGHT / 2 + up }, bubble));
    const { tip, turned, ...beside } = besideIt(spanOf(target), bubble, this.controls.map(spanOf));
    finger.angle = turned;
    put(finger, tip);
    put(bubble, beside);
  }

  // ── taps ──

  private listen() {
    const { maskNode, row } = this;
    if (row.type === Look.aim) this.regEvent(ConstantVals.GUIDE_TOUCH, () => this.go());
    const tap = (touch: Touch) => void this.go(touch);
    if (row.noSwallow) {
      const look = (touch: Touch) => {
        this.go(touch);
        return false; // the touch also reaches what lies beneath
      };
      maskNode.on('touchstart', look, this);
      this.guideNode1.on('touchend', tap, this); // a tap on the bubble doesn't press the buttons that it hides
    } else {
      const hasButtons = row.showGo || row.type === Look.shop;
      const swallow = () => {}; // the step goes on by its buttons alone
      maskNode.on('touchend', hasButtons ? swallow : tap, this);
    }
  }

  /** Called when the player taps the mask or a button, and wants to go on. */
  go(touch?: Touch) {
    if (!this.checkTouch) return;
    MySdk.ins.reportData('tutorial_begin', 'tutorial', 'start');
    if (touch && this.isBeside(touch)) return;
    this.guideTypeData.goFunc();
  }

  /** Whether a tap has missed everything that shines. */
  private isBeside({ point }: Touch) {
    const { row, target, controls } = this;
    return !!row.top && !!target && !controls.some((node) => isIn(spanOf(node), point));
  }

  jump() {
    if (!this.checkTouch) return;
    MySdk.ins.reportData('tutorial_begin', 'tutorial', 'skip');
    this.guideTypeData.jumpFunc?.();
  }
}

/** Moves a node to a place in world coordinates. */
function put(node: Node, point: { x: number; y: number }) {
  const { x, y } = node.parent!.toLocal(point);
  node.setPosition(x, y);
}
