// One step on the screen: says what to do, points at it, and knows which tap leads on. Nobody is left behind its mask: it
// steps aside when what it points at has gone, and when nothing comes of a tap.
import { ConstantVals } from '../../core/base/ConstantVals';
import { contentNode } from '../../core/base/notices';
import { MySdk } from '../../core/phone/MySdk';
import { PauseFire } from '../../core/popups/PauseFire';
import { AudioManager } from '../../core/sound/AudioManager';
import { Button } from '../../engine/button';
import type { Box, Point } from '../../engine/geometry';
import type { Highlights } from '../../engine/highlight';
import type { Node } from '../../engine/node';
import { HEIGHT, WIDTH } from '../../engine/stage';
import type { Label } from '../../engine/text/label';
import type { Touch } from '../../engine/touch';
import { setWords } from '../../ui/letters';
import { type GuideRow, Look } from './guideData';
import { type GuideStep, guideEventClose } from './guideEvents';
import { besideIt, clearest, inWindow, isIn, spanOf } from './places';

/** Seconds until taps count, so that nobody taps away what he has not seen; longer where a shot at the sea would do it. */
const [APPEARS, IS_READ] = [0.35, 1.2];
/** Seconds after a tap until the next one may try again, and until the step gives up. */
const [AGAIN, GIVES_UP] = [2, 8];
/** Seconds that an award may fly. */
const LONGEST_FLIGHT = 4;
/** Hints of a window stand along its lower edge, so far from the middle; where buttons fill that, so far above it. */
const ASIDE = [0, 310, -310];
const ABOVE = [0, 190];
/** So much of a button's edge may be covered. */
const RIM = 10;
/** Whoever has tapped beside the control so many times is taken along. */
const HELPED_AFTER = 3;

export class GuideLogic extends PauseFire {
  readonly maskNode!: Node;
  readonly guideNode1!: Node;
  readonly desLabel!: Label;
  /** Tells that any tap leads on. */
  readonly continueNode!: Node;
  readonly goNode!: Node;
  readonly jumpNode!: Node;
  /** The finger; its tip is its origin. */
  readonly guideNode2!: Node;
  readonly guideNode3!: Node;
  readonly desLabel3!: Label;
  readonly groupNode5!: Node;
  guideTypeData!: GuideStep;
  private row!: GuideRow;
  private highlights!: Highlights;
  /** The window that it speaks of. */
  private window?: Node;
  /** Where it leaves the buttons of that window to be seen. */
  private room?: Point;
  /** Nothing came of the player's tap: it is not shown again. */
  hasFailed = false;
  hasTapped = false;
  private checkTouch = false;
  private misses = 0;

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
    if (row.type) this.scheduleOnce(this.accept, this.anyTapLeadsOn && !row.noSwallow ? IS_READ : APPEARS);
    else this.scheduleOnce(() => guideEventClose(this.guideTypeData.id), LONGEST_FLIGHT);
  }

  override onDestroy() {
    this.highlights.lower(...this.lit);
    super.onDestroy();
  }

  private readonly accept = () => {
    this.checkTouch = true;
    this.continueNode.opacity = 255;
  };

  /** It comes again when it is due again. */
  private stepAside() {
    this.node.destroy();
  }

  private readonly giveUp = () => {
    this.hasFailed = true;
    this.stepAside();
  };

  // ── the look ──

  private layOut() {
    const { type, words = '', mask, showGo = false, showJump = false } = this.row;
    this.maskNode.place({ active: !!mask, opacity: mask === 'dark' ? 255 : 0 });
    this.guideNode1.active = type === Look.bubble;
    this.guideNode2.active = !!this.target;
    this.guideNode3.active = type === Look.aim;
    this.groupNode5.active = type === Look.shop;
    this.continueNode.place({ active: this.anyTapLeadsOn, opacity: 0 });
    this.goNode.active = showGo;
    this.jumpNode.active = showJump;
    if (words) setWords(type === Look.aim ? this.desLabel3 : this.desLabel, words);
  }

  private get anyTapLeadsOn() {
    const { type, mask, top, showGo } = this.row;
    return type === Look.bubble && !!mask && !top && !showGo;
  }

  /** What it points at. */
  private get target() {
    const { row, guideTypeData: step } = this;
    return row.type && !row.offset ? step.highlightNode : undefined;
  }

  /** What shines. */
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

  /** The control may still be on its way to its place. */
  override lateUpdate() {
    const { highlightNode } = this.guideTypeData;
    const isGone = (node?: Node) => !!node && !node.live;
    if (isGone(this.window) || isGone(highlightNode)) this.stepAside();
    else {
      if (this.window && !this.target) this.room ??= this.findRoom(this.window);
      this.place();
    }
  }

  private findRoom(window: Node) {
    const buttons: Box[] = [];
    window.walk((node) => {
      if (!node.live || !node.get(Button)) return;
      const { x, y, width, height } = node.worldBox;
      buttons.push({ x: x + RIM, y: y + RIM, width: width - RIM * 2, height: height - RIM * 2 });
    });
    const [right, up] = this.row.offset ?? [0, 0];
    const [x, y] = [WIDTH / 2 + right, HEIGHT / 2 + up];
    const places = ABOVE.flatMap((above) => ASIDE.map((aside) => ({ x: x + aside, y: y + above })));
    const inside = places.map((place) => inWindow(place, this.guideNode1));
    return clearest(inside, this.guideNode1, buttons);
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
        return false; // and on to what lies beneath
      };
      maskNode.on('touchstart', look, this);
      this.guideNode1.on('touchend', tap, this); // nobody presses what the bubble hides
    } else {
      // its own buttons alone lead on where there are some
      maskNode.on('touchend', row.showGo || row.type === Look.shop ? () => {} : tap, this);
    }
  }

  /** The player wants to go on, by a tap on the mask or by a button. */
  go(touch?: Touch) {
    if (!this.checkTouch) return;
    MySdk.ins.reportData('tutorial_begin', 'tutorial', 'start');
    if (touch && this.isBeside(touch)) return;
    this.checkTouch = false;
    this.scheduleOnce(this.accept, AGAIN);
    if (!this.hasTapped) this.scheduleOnce(this.giveUp, GIVES_UP);
    this.hasTapped = true;
    this.guideTypeData.goFunc();
  }

  private isBeside({ point }: Touch) {
    const { row, target, controls } = this;
    const isHit = controls.some((control) => isIn(spanOf(control), point));
    return !!row.top && !!target && !isHit && ++this.misses < HELPED_AFTER;
  }

  jump() {
    if (!this.checkTouch) return;
    MySdk.ins.reportData('tutorial_begin', 'tutorial', 'skip');
    this.guideTypeData.jumpFunc?.();
  }
}

/** At a place of the world. */
function put(node: Node, point: { x: number; y: number }) {
  const { x, y } = node.parent!.toLocal(point);
  node.setPosition(x, y);
}
