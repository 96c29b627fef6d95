// Aiming a weapon: one line shows where it goes, and how it bounces for the first time, or where it ends. A finger on the
// sea turns it, and fires it when it leaves, so that a short tap does both; a panel beside that line says so. If the player does
// neither, it fires by itself; no time passes while he can't see it, behind a boss on the stage or a window.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { distance, lerp, type Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import type { Touch } from '#engine/touch';
import { amount, face, group, pill, row, text } from '#ui';
import { drawLine, horizontalGradient, once, painted, verticalGradient, wash } from '#ui/paint';
import { CENTRE, zIndexLevel0 } from '../effects/heights';
import { SOLID, Standing } from '../effects/places';
import { StepsBehind } from '../StepsBack';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { BulletLayer } from '../shots/BulletLayer';

interface Weapon {
  /** Points the weapon there, and returns its way: a piece that is shown in full, and one in which the line fades. */
  readonly turn: (at: Readonly<Point>) => readonly Readonly<Point>[];
  /** Fires where it points. */
  readonly fire: () => void;
}

/** Seconds in which the player notices that he aims: a tap that begins earlier was meant for his cannon. */
const NOTICED = 0.8;
/** Width and height of the panel: no line from a cannon runs through both of its places. */
const PANEL = [300, 54] as const;
/** Where it stands: above the tray of skills, or below the bars of bosses when the line runs there. */
const PANEL_YS = [106, HEIGHT - 92] as const;
/** How far it keeps away from the line. */
const CLEAR = 12;

const ARROWS = 30;
const ARROW_SIZE = [44, 44] as const;
/** Distance between two arrows. */
const STEP = 54;
/** Units a second by which they run on. */
const PACE = 170;
/** At most so much of the second piece is shown, fainter and fainter: behind a bounce, more of it would cross the rest. */
const FADING = 260;
/** Width of the light below the arrows. */
const BEAM = 34;
/** Neither they nor what is fired cover what the seats say. */
export const BELOW_SEATS = -1;

const arrowFace = once(() =>
  painted(...ARROW_SIZE, 5, (ctx) =>
    drawLine(ctx, 'M12 6 L30 22 L12 38', ['rgba(10,44,92,.9)', 15], ['#ffe27a', 9], ['#fff', 4]),
  ),
);

/** Light along a piece of the way. */
const beamFace = once((fades: boolean) =>
  painted(FADING, BEAM, 0, (ctx) => {
    const clear = 'rgba(255,206,90,0)';
    const glow = 'rgba(255,206,90,.34)';
    wash(ctx, [0, 0, FADING, BEAM], verticalGradient(ctx, 0, BEAM, clear, glow, 'rgba(255,244,200,.8)', glow, clear));
    if (!fades) return;
    ctx.globalCompositeOperation = 'destination-in';
    wash(ctx, [0, 0, FADING, BEAM], horizontalGradient(ctx, 0, FADING, { 0: '#000', 1: 'rgba(0,0,0,0)' }));
  }),
);

function beam(fades: boolean) {
  const light = face(beamFace(fades), [FADING, BEAM]);
  light.setAnchor(0, 0.5);
  return light;
}

/** No number of a catch and no badge lies on the line. */
function arrow() {
  const one = face(arrowFace(), ARROW_SIZE).place({ name: SOLID });
  one.addComponent(new Standing());
  return one;
}

export class Aim extends Component {
  readonly arrows = Array.from({ length: ARROWS }, arrow);
  private readonly beams = [beam(false), beam(true)];
  private readonly arrowsNode = new Node().add(...this.beams, ...this.arrows).place({ z: BELOW_SEATS });
  /** Counts the seconds that are left. */
  readonly timeLabel = amount(10, 32, { style: 'gold' });
  private readonly panel = group(
    PANEL,
    pill(PANEL, { fill: 'rgba(10,30,90,.9)', line: '#ffd764' }),
    row(8, [text('weapon_aim', 22, { style: 'white', maxWidth: 215 }), this.timeLabel]),
  );
  private way: readonly Readonly<Point>[] = [];
  /** How far the arrows have run, up to a step. */
  private run = 0;
  private finger?: Touch;
  /** His taps count when only so many seconds are left. */
  private readonly aimsFrom: number;

  constructor(
    private readonly weapon: Weapon,
    /** Where it points, until a finger turns it. */
    private target: Readonly<Point>,
    /** Seconds until it fires. */
    private left: number,
  ) {
    super();
    this.aimsFrom = left - NOTICED;
  }

  private get isSeen() {
    return !turns.isStaged() && !turns.isSeaHidden;
  }

  override onLoad() {
    this.node.add(this.panel);
    BulletLayer.instance.seatLayer.node.put(this.arrowsNode).addComponent(new StepsBehind());
    this.turn(this.target);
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
    this.target = at;
    this.way = this.weapon.turn(at);
    for (const [i, light] of this.beams.entries()) {
      const [from, to] = [this.way[i]!, this.way[i + 1]!];
      const length = distance(from, to);
      light.setSize(i ? Math.min(FADING, length) : length, BEAM);
      light.at(from.x, from.y, { angle: FishUtil.getFireDegree(to, from) });
    }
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
    this.timeLabel.text = Math.ceil(this.left);
    this.run = (this.run + PACE * dt) % STEP;
    this.turn(this.target); // it may be drawn to a fish, which swims on
  }

  private place() {
    const [from, bend, next] = this.way as readonly [Point, Point, Point];
    const length = distance(from, bend);
    const fading = Math.min(FADING, distance(bend, next));
    for (const [i, arrow] of this.arrows.entries()) {
      const along = this.run + i * STEP;
      const after = along - length;
      const [begin, end, way] = after < 0 ? [from, bend, along] : [bend, next, after];
      const part = way / distance(begin, end);
      arrow.at(lerp(begin.x, end.x, part), lerp(begin.y, end.y, part), {
        active: after < fading,
        angle: FishUtil.getFireDegree(end, begin),
        opacity: after < 0 ? 255 : 255 * (1 - after / fading),
      });
    }
    this.makeRoom();
  }

  /** The panel covers neither the line nor whom one aims at. */
  private makeRoom() {
    const { node } = this;
    const isNear = ({ x, y }: Node) =>
      Math.abs(x - node.x) < PANEL[0] / 2 + CLEAR && Math.abs(y - node.y) < PANEL[1] / 2 + CLEAR;
    if (this.arrows.some((one) => one.active && isNear(one)))
      node.y = node.y === PANEL_YS[0] ? PANEL_YS[1] : PANEL_YS[0];
  }

  override onDestroy() {
    this.arrowsNode.destroy();
    BulletLayer.instance?.bulletLayerUtil.offTarget(this);
  }
}

/** Lets the player aim, for so many seconds at most. Who destroys the node before he has fired takes the weapon away. */
export function letAim(...what: ConstructorParameters<typeof Aim>) {
  const node = FishLayer.instance.effectLayer.put(new Node().at(CENTRE.x, PANEL_YS[0], { z: zIndexLevel0 }));
  node.addComponent(new Aim(...what));
  return node;
}
