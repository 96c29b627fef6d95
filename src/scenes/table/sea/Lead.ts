// Who leads the eye swims before all others: a boss with all who belong to him, or else one fish that brings a prize. Over the others the
// sea closes: what lies behind the table is drawn once more above them, so thinly that they seem to swim deeper, while the sea itself
// stays as bright as it was. It is open while nobody leads, and while a wave changes the sea. For a fish with a prize the water is thinner,
// and only those near him sink further: the player goes on shooting at all others. What he has caught himself comes up out of the water,
// with its coins, since it is what he has played for. Who leads stays before it, but not while he dies for a neighbour.
import { LOOKS } from '#core/fish/looks';
import { isOwn } from '#core/player/GameUtil';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { Highlights } from '#engine/highlight';
import { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import { glow } from '#ui';
import type { Backgrounds } from '../Backgrounds';
import { BELOW_BOSSES } from '../effects/heights';
import { claimOf } from '../rank';
import { FISH_CAUGHT } from './CatchReplies';
import { type CaughtFish, isKilled } from './caught';
import { fishOf } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishTrack } from './FishTrack';
import { Mates } from './Mates';
import { Spotlight } from './Spotlight';

/** Opacity of the water when it has closed, by who leads: golden fish still shine through it, and would turn brown in thicker one. */
const THICK = { boss: 0.28 * 255, prize: 0.12 * 255 };
/** How much of that comes or goes in a second. */
const CLOSES = 260;
/** Deep water takes away red and yellow: gold would shine through it like green. */
const DEEP = 0x9ab4ec;
/** Deep water around a fish with a prize: its colour, its opacity and its size, in parts of the fish. */
const POOL = { colour: '30,66,150', thick: 0.4, wide: 3.2, high: 2.6 };
/** How much of it comes or goes in a second. */
const POOLS = 400;
/** Above all fish. */
const FRONT = 290;
/** There, the water lies at the bottom; those who belong to a fish with a prize swim behind it, and whom neighbours have caught behind all prey. */
const [WATER, MATES, BESIDE] = [-1, -0.75, -0.5];

/** Deep water that lies behind who leads: the others sink around him. `size`: his width. Nobody sees it yet. */
export function deepWater(size = 0) {
  const pool = glow(1, POOL.colour, POOL.thick).place({ name: 'deepWater', opacity: 0, z: -1 });
  pool.glowing = false;
  pool.setSize(size * POOL.wide, size * POOL.high);
  return pool;
}

const GONE = { scale: 0, opacity: 0 };
/** How large and how opaque a fish is now: some die as a whole, and of others only the figure moves. */
function seenOf(fish: Node) {
  const { fishNode } = fishOf(fish);
  const figure = fishNode === fish ? { scaleX: 1, scaleY: 1, opacity: 255 } : fishNode;
  const turned = Math.max(Math.abs(figure.scaleX), Math.abs(figure.scaleY)); // who turns round is only narrower
  return { scale: fish.scaleX * turned, opacity: (fish.opacity * figure.opacity) / 255 };
}

const claimBy = (node: Node) => claimOf(fishOf(node).fishData.iFishType);
const isBoss = (node: Node) => claimBy(node) === 'boss';

export class Lead extends Component {
  /** Contains those who lead. */
  readonly front = new Node().place({ name: 'lead', z: FRONT });
  /** Draws whose weapon works in the sea while a boss leads: before all fish and coins, and behind him. */
  readonly signs = new Highlights().place({ z: BELOW_BOSSES + 0.1 });
  private readonly mates = new Node().place({ z: MATES });
  private readonly beside = new Node().place({ z: BESIDE });
  private water?: Sprite;
  /** Who leads, and who belongs to him, with the layer that each has come from. */
  private readonly homes = new Map<Node, Node>();
  /** The first of them: a fish with a prize may take others of its own kind along. */
  private first?: Node;
  /** What they lead by. */
  private claim: ReturnType<typeof claimOf>;
  private readonly pool = deepWater();
  /** What the player has caught, until it has gone. */
  private readonly prey = new Set<Node>();

  constructor(
    private readonly sea: FishLayer,
    private readonly backgrounds: Backgrounds,
  ) {
    super();
  }

  override onLoad() {
    this.front.add(this.mates, this.beside, this.signs);
    this.node.put(this.front).put(this.pool);
    turns.leader = () => (this.isValid ? this.claim : undefined);
    bus.on(FISH_CAUGHT, this.takePrey, this);
    bus.on('fishGone', (fish: Node) => this.prey.delete(fish), this);
  }

  override onDestroy() {
    turns.leader = () => undefined;
  }

  override lateUpdate(dt: number) {
    const leaders = this.leaders();
    this.first = leaders[0];
    this.claim = this.first && claimBy(this.first);
    for (const [fish, home] of this.homes) if (!leaders.includes(fish)) this.sendHome(fish, home);
    for (const fish of leaders) this.bring(fish);
    if (this.claim) this.prey.forEach(this.raise);
    this.surround(this.claim === 'boss' ? undefined : this.first, POOLS * dt);
    this.close(this.claim && !this.backgrounds.isChanging ? THICK[this.claim] : 0, CLOSES * dt);
  }

  /** All bosses in sight. Without one, the fish with a prize that was there first, until it has gone, with those it would take along. */
  private leaders(): readonly Node[] {
    const dying = [...this.homes.keys()].filter((node) => node.live && fishOf(node).isDie && claimBy(node));
    const inSight = this.sea.fishArray.filter((node) => {
      const fish = fishOf(node);
      if (fish.stepsBack()) return false;
      return claimOf(fish.fishData.iFishType) && node.get(FishTrack)!.isAct && !fish.isFishOutScreen();
    });
    const all = [...dying, ...inSight];
    const bosses = all.filter(isBoss);
    if (bosses.length) return bosses;
    const first = all.find((node) => node === this.first) ?? all[0];
    return first ? [first, ...(first.get(Mates)?.marked ?? [])] : [];
  }

  /**
   * The stage, which a boss has when he comes and when he dies, returns him to where he came from. Whom a neighbour has caught there is
   * fetched, unless a wave would roll over him.
   */
  private bring(fish: Node) {
    const { parent } = fish;
    const isOnStage = parent === Spotlight.instance?.node;
    if (this.isInSea(fish)) this.homes.set(fish, parent!);
    else if (isOnStage) this.homes.set(fish, this.homes.get(fish) ?? this.sea.node);
    else if (!this.isUp(fish)) return;
    if (isOnStage && (!fishOf(fish).isNeighbours() || this.backgrounds.isChanging)) return;
    const layer = this.layerFor(fish);
    if (parent !== layer) layer.adopt(fish);
  }

  private layerFor(fish: Node) {
    if (!claimBy(fish)) return this.mates;
    return fishOf(fish).isNeighbours() ? this.beside : this.front;
  }

  private isUp({ parent }: Node) {
    return parent === this.front || parent === this.mates || parent === this.beside;
  }

  private isInSea({ parent }: Node) {
    const { node, smallNode, bigNode, room1Node } = this.sea;
    return !!parent && [node, smallNode, bigNode, room1Node].includes(parent);
  }

  private takePrey(caught: readonly CaughtFish[]) {
    for (const { node, chairId, fishStateItem } of caught)
      if (node && isOwn(chairId) && isKilled(fishStateItem)) this.prey.add(node);
  }

  private readonly raise = (fish: Node) => {
    if (this.isInSea(fish)) this.front.adopt(fish);
  };

  private sendHome(fish: Node, home: Node) {
    this.homes.delete(fish);
    if (fish.isValid && this.isUp(fish) && home.isValid) home.adopt(fish);
  }

  /**
   * Until he has gone: whom a neighbour has caught would be lost in the crowd that comes up around him. It shrinks and fades with him, or
   * it would stay behind as a dark spot.
   */
  private surround(fish: Node | undefined, step: number) {
    const { pool } = this;
    const isThere = !!fish && this.isUp(fish);
    const { scale, opacity } = isThere ? seenOf(fish) : GONE;
    pool.opacity = clamp(opacity, pool.opacity - step, pool.opacity + step);
    if (!isThere) return;
    const leader = fishOf(fish);
    const size = (LOOKS[leader.fishData.iFishType]?.size ?? 0) * scale;
    pool.at(leader.middleX(), leader.middleY()).setSize(size * POOL.wide, size * POOL.high);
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
    this.water = this.backgrounds.water(water).place({ opacity, z: WATER });
    this.water.tint = DEEP;
    if (!water) this.front.put(this.water.at(WIDTH / 2, HEIGHT / 2));
  }
}
