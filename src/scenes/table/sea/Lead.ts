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

/** How thick the water is, and opacity a second while it closes or opens. */
const THICK = 0.4 * 255;
const CLOSES = 260;
/** Above all fish. */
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

  /** A boss before all others, then the topmost in sight. */
  private next() {
    const ways = (node: Node) => (node.get(Fish)!.isFishAnchorOutScreen() ? 0 : leadOf(typeOf(node)));
    const { leader, sea } = this;
    const first = sea.fishArray.find((node) => ways(node) === 2) ?? sea.fishArray.find(ways);
    // who leads goes on until he has gone, dying included, or until a boss comes
    return leader?.live && ways(leader) >= (first ? ways(first) : 0) ? leader : first;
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
    this.close(this.isBoss ? THICK : 0, CLOSES * dt);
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

  private close(thick: number, step: number) {
    const { water } = this;
    const now = water?.opacity ?? 0;
    const opacity = clamp(thick, now - step, now + step);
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
