// Aiming a weapon that flies from edge to edge: arrows run along its whole way, also after it has bounced. A finger on the sea turns
// it, and fires it when it leaves, so that a short tap does both; a panel at the upper edge says so. If the player does neither, it
// fires by itself; no time passes while he can't see it, behind a boss on the stage or a window.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { DEGREE, distance, lerp, type Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import type { Touch } from '#engine/touch';
import { amount, face, group, pill, row, text } from '#ui';
import { drawLine, once, painted } from '#ui/paint';
import { CENTRE, zIndexLevel0 } from '../effects/heights';
import { StepsBehind } from '../StepsBack';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';

interface Weapon {
  /** Points the weapon there, and returns its way from bend to bend. */
  readonly turn: (at: Readonly<Point>) => readonly Readonly<Point>[];
  /** Fires where it points. */
  readonly fire: () => void;
}

/** Seconds in which the player notices that he aims: a tap that begins earlier was meant for his cannon. */
export const NOTICED = 0.8;
/** Width and height of the panel. */
const PANEL = [360, 54] as const;
/** Its height: below the bars of bosses. */
const PANEL_Y = HEIGHT - 92;

const ARROWS = 30;
const ARROW_SIZE = [44, 44] as const;
/** Distance between two arrows. */
const STEP = 54;
/** Units a second by which they run on. */
const PACE = 170;
/** Opacity of the last arrow: nobody has to count on what is that far away. */
const FAINTEST = 110;
/** Neither they nor what is fired cover what the seats say. */
export const BELOW_SEATS = -1;

const arrowFace = once(() =>
  painted(...ARROW_SIZE, 5, (ctx) =>
    drawLine(ctx, 'M12 6 L30 22 L12 38', ['rgba(10,44,92,.9)', 15], ['#ffe27a', 9], ['#fff', 4]),
  ),
);

export class Aim extends Component {
  readonly arrows = Array.from({ length: ARROWS }, () => face(arrowFace(), ARROW_SIZE));
  private readonly arrowsNode = new Node().add(...this.arrows).place({ z: BELOW_SEATS });
  /** Counts the seconds that are left. */
  readonly timeLabel = amount(10, 32, { style: 'gold' });
  private readonly panel = group(
    PANEL,
    pill(PANEL, { fill: 'rgba(10,30,90,.9)', line: '#ffd764' }),
    row(8, [text('weapon_aim', 22, { style: 'white', maxWidth: 260 }), this.timeLabel]),
  );
  private way: readonly Readonly<Point>[] = [];
  /** How far the arrows have run, up to a step. */
  private run = 0;
  private finger?: Touch;
  /** Seconds until it fires; the panel shows 0 for a second, too. */
  private left: number;
  /** His taps count when only so many are left. */
  private readonly aimsFrom: number;

  constructor(
    private readonly weapon: Weapon,
    /** Where it points until a finger turns it. */
    private readonly first: Readonly<Point>,
    seconds: number,
  ) {
    super();
    this.left = seconds + 1;
    this.aimsFrom = this.left - NOTICED;
  }

  private get isSeen() {
    return !turns.isStaged() && !turns.isSeaHidden;
  }

  override onLoad() {
    this.node.add(this.panel);
    BulletLayer.instance.seatLayer.node.put(this.arrowsNode).addComponent(new StepsBehind());
    this.turn(this.first);
    const sea = BulletLayer.instance.bulletLayerUtil;
    const begin = (touch: Touch) => {
      if (!this.isSeen || this.left > this.aimsFrom) return;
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
    const { isSeen } = this;
    this.panel.active = isSeen;
    if (!isSeen) return;
    this.left -= dt;
    if (this.left <= 0) return this.fire();
    this.timeLabel.text = Math.ceil(this.left) - 1;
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
    this.arrowsNode.destroy();
    BulletLayer.instance?.bulletLayerUtil.offTarget(this);
  }
}

/** Lets the player aim, for so many seconds at most. Who destroys the node before he has fired takes the weapon away. */
export function letAim(...what: ConstructorParameters<typeof Aim>) {
  const node = FishLayer.instance.effectLayer.put(new Node().at(CENTRE.x, PANEL_Y, { z: zIndexLevel0 }));
  node.addComponent(new Aim(...what));
  return node;
}
