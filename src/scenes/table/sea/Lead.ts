// One fish leads the eye: a boss, or one that brings a prize. He swims before all others, and over these the sea closes for a
// boss: what lies behind the table is drawn once more above them, so thinly that they seem to swim deeper, while the sea itself
// stays as bright as it was.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Backgrounds } from '../Backgrounds';
import { leadOf } from '../rank';
import { Fish } from './Fish';
import type { FishLayer } from './FishLayer';

/** Opacity of the water that closes over all others while a boss leads. */
const WATER_OPACITY = 0.4 * 255;
/** How much that opacity changes in a second. */
const WATER_SPEED = 260;
/** Height (z) of the leader, above all fish. */
const FRONT = 290;

const typeOf = (node: Node) => node.get(Fish)!.fishData.iFishType;

export class Lead extends Component {
  private readonly front = new Node().place({ name: 'lead', z: FRONT });
  private water?: Sprite;
  private leader?: Node;
  /** Whether the leader is a boss. */
  private isBoss = false;
  /** Where the leader came from. */
  private home?: Node;

  constructor(
    private readonly sea: FishLayer,
    private readonly backgrounds: Backgrounds,
  ) {
    super();
  }

  override onLoad() {
    this.node.put(this.front);
    turns.isLed = () => this.isValid && this.isBoss;
  }

  override onDestroy() {
    turns.isLed = () => false;
  }

  /** A boss before all others, then the topmost in sight that has a claim to lead. */
  private next() {
    const claim = (node: Node) => (node.get(Fish)!.isFishAnchorOutScreen() ? 0 : leadOf(typeOf(node)));
    const { leader, sea } = this;
    const first = sea.fishArray.find((node) => claim(node) === 2) ?? sea.fishArray.find(claim);
    // who leads goes on until he has gone, dying included, or until a boss comes
    return leader?.live && claim(leader) >= (first ? claim(first) : 0) ? leader : first;
  }

  override lateUpdate(dt: number) {
    const { front } = this;
    const next = this.next();
    if (next !== this.leader) this.follow(next);
    const { leader } = this;
    // the stage returns him to where he came from
    if (leader && leader.parent !== front && this.isAtHome(leader)) {
      this.home = leader.parent!;
      front.adopt(leader);
    }
    this.close(this.isBoss ? WATER_OPACITY : 0, WATER_SPEED * dt);
  }

  private isAtHome({ parent }: Node) {
    const { node, smallNode, bigNode, room1Node } = this.sea;
    return !!parent && [node, smallNode, bigNode, room1Node].includes(parent);
  }

  private follow(next?: Node) {
    const { leader, home, front } = this;
    if (leader?.isValid && leader.parent === front && home?.isValid) home.adopt(leader);
    this.leader = next;
    this.isBoss = !!next && leadOf(typeOf(next)) === 2;
  }

  /** Brings the water nearer to that opacity, by one step. */
  private close(wanted: number, step: number) {
    const { water } = this;
    const now = water?.opacity ?? 0;
    const opacity = clamp(wanted, now - step, now + step);
    this.backgrounds.shineThrough(opacity / 255);
    if (!opacity) {
      water?.destroy();
      this.water = undefined;
      return;
    }
    this.water = this.backgrounds.water(water).place({ opacity, z: -1 });
    if (!water) this.front.put(this.water.at(WIDTH / 2, HEIGHT / 2));
  }
}
