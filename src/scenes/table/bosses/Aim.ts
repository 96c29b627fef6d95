// Aiming a weapon that flies from edge to edge: arrows run along its whole way, also after it has bounced. A finger on the sea turns
// it, and fires it when it leaves, so that a short tap does both. If the player does neither, it fires by itself; no time passes while
// he can't see it, behind a boss on the stage or a window.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { DEGREE, distance, lerp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { face } from '#ui';
import { drawLine, once, painted } from '#ui/paint';
import { StepsBehind } from '../StepsBack';
import { BulletLayer } from '../shots/BulletLayer';

interface Hint {
  readonly node: Node;
  /** Counts the seconds that are left. */
  readonly label: Label;
  readonly seconds: number;
}

interface Weapon {
  /** Points the weapon there, and returns its way from bend to bend. */
  readonly turn: (at: Readonly<Point>) => readonly Readonly<Point>[];
  /** Fires where it points. */
  readonly fire: () => void;
}

const ARROWS = 30;
const ARROW_SIZE = [44, 44] as const;
/** Distance between two arrows. */
const STEP = 54;
/** Units a second by which they run on. */
const PACE = 170;
/** Opacity of the last arrow: nobody has to count on what is that far away. */
const FAINTEST = 110;

const arrowFace = once(() =>
  painted(...ARROW_SIZE, 5, (ctx) =>
    drawLine(ctx, 'M12 6 L30 22 L12 38', ['rgba(10,44,92,.9)', 15], ['#ffe27a', 9], ['#fff', 4]),
  ),
);

export class Aim extends Component {
  private readonly arrows = Array.from({ length: ARROWS }, () => face(arrowFace(), ARROW_SIZE));
  private way: readonly Readonly<Point>[] = [];
  /** How far the arrows have run, up to a step. */
  private run = 0;
  private finger?: Touch;
  /** Seconds until it fires; the hint shows 0 for a second, too. */
  private left: number;

  constructor(
    private readonly weapon: Weapon,
    /** Where it points until a finger turns it. */
    private readonly first: Readonly<Point>,
    /** Says what to do. */
    private readonly hint: Hint,
  ) {
    super();
    this.left = hint.seconds + 1;
  }

  private get isSeen() {
    return !turns.isStaged() && !turns.isSeaHidden;
  }

  override onLoad() {
    this.node.add(...this.arrows);
    this.node.addComponent(new StepsBehind());
    this.turn(this.first);
    const sea = BulletLayer.instance.bulletLayerUtil;
    const begin = (touch: Touch) => {
      if (!this.isSeen) return;
      this.finger = touch;
      this.turn(touch.point);
    };
    // a finger that was firing before has not aimed
    const move = (touch: Touch) => {
      if (touch === this.finger) this.turn(touch.point);
    };
    const end = (touch: Touch) => {
      if (touch === this.finger) this.fire();
    };
    sea.on('touchstart', begin, this);
    sea.on('touchmove', move, this);
    sea.on('touchend', end, this);
  }

  private turn(at: Readonly<Point>) {
    this.way = this.weapon.turn(at);
    this.place();
  }

  fire() {
    this.node.destroy();
    this.weapon.fire();
  }

  override update(dt: number) {
    const { isSeen, hint } = this;
    hint.node.active = isSeen;
    if (!isSeen) return;
    this.left -= dt;
    if (this.left <= 0) return this.fire();
    hint.label.text = Math.ceil(this.left) - 1;
    this.run = (this.run + PACE * dt) % STEP;
    this.place();
  }

  private place() {
    const { way, arrows } = this;
    let bend = 0;
    /** Length of the way up to that bend. */
    let passed = 0;
    const length = () => distance(way[bend]!, way[bend + 1]!);
    for (const [i, arrow] of arrows.entries()) {
      const along = this.run + i * STEP;
      while (bend + 2 < way.length && along > passed + length()) {
        passed += length();
        bend++;
      }
      const [from, to] = [way[bend]!, way[bend + 1]!];
      const part = (along - passed) / length();
      arrow.at(lerp(from.x, to.x, part), lerp(from.y, to.y, part), {
        active: part <= 1,
        angle: Math.atan2(to.y - from.y, to.x - from.x) / DEGREE,
        opacity: lerp(255, FAINTEST, along / (ARROWS * STEP)),
      });
    }
  }

  override onDestroy() {
    this.hint.node.active = false;
    BulletLayer.instance?.bulletLayerUtil.offTarget(this);
  }
}
