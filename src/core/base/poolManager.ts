// Nodes for effects that come and go many times a second: made before the game begins, taken and given back during it.
import { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';

/** A node's looks when it was new. */
type Rest = readonly [node: Node, looks: Pick<Node, 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'active'>];

interface Origin {
  path: string;
  rests: Rest[];
}

class PoolManager {
  readonly ENUM_RES = {
    /** What the own seat wins. */
    GOLD_MINE_LABEL: 'game/effect/gold_label',
    /** What other seats win. */
    GOLD_OTHER_LABEL: 'game/effect/silver_label',
    /** Flying coins, by kind of room. */
    GOLD_EFFECT_PF: 'game/effect/effectGold',
    ENERGY_EFFECT_PF: 'game/effect/effectGoldEnergyMatch',
    EFFECT_GOLD_ICE: 'game/effect/effectGold_tribe',
    GOLD_RETURN_EFFECT: 'game/gold_return_glow/gold_return_glow',
    RED_LIGHTING: 'game/lightning/redlightning',
    RED_DOT: 'game/lightning/red_dot',
    LIGHTING_LIGHTING: 'game/lightning/lightning',
    WHITE_DOT: 'game/lightning/white_dot',
    EXCELLENT: 'game/excellent/excellent',
    BOMB_EFFECT: 'game/boom/boom_nuclear',
  } as const;

  /** By path of the prefab. */
  private readonly pools = new Map<string, Set<Node>>();
  private readonly origins = new WeakMap<Node, Origin>();

  /** Makes a pool with that many nodes, if there is none yet. False when there is no such prefab. */
  async createPool(path: string, count = 0) {
    if (this.pools.has(path)) return true;
    if (!(await resources.load(path))) return false;
    if (this.pools.has(path)) return true; // someone else asked for it, too
    const pool = new Set<Node>();
    this.pools.set(path, pool);
    for (let i = 0; i < count; i++) pool.add(this.createNode(path)!);
    return true;
  }

  /** A new node that belongs to the pool of that path; nothing before its prefab is loaded. */
  createNode(path: string): Node | undefined {
    const create = resources.cached<Prefab>(path);
    if (!create) return undefined;
    const { node } = create();
    stage.world.put(node); // its components load now, and not in the middle of the game
    leave(node);
    const rests: Rest[] = [];
    node.walk((one) => {
      const { x, y, scaleX, scaleY, angle, opacity, active } = one;
      rests.push([one, { x, y, scaleX, scaleY, angle, opacity, active }]);
    });
    this.origins.set(node, { path, rests });
    return node;
  }

  /** A node like new, to be put somewhere; nothing when that path has no pool. */
  getNodeByRes(path: string): Node | undefined {
    const pool = this.pools.get(path);
    if (!pool) return undefined;
    const [node] = pool;
    if (!node) return this.createNode(path);
    pool.delete(node);
    return node;
  }

  /** Gives a node back. One that belongs to no pool is destroyed, so any node may be given. */
  remove(node: Node) {
    const origin = this.origins.get(node);
    const pool = origin && this.pools.get(origin.path);
    if (!pool || !node.isValid) return node.destroy();
    if (pool.has(node)) return;
    leave(node);
    for (const [one, looks] of origin.rests) if (one.isValid) Object.assign(one, looks);
    pool.add(node);
  }

  /** Destroys what waits in the pools and forgets them all. */
  reset() {
    for (const pool of this.pools.values()) for (const node of pool) node.destroy();
    this.pools.clear();
  }
}

/** Takes a node off the screen and ends all that goes on in it. */
function leave(node: Node) {
  node.detach();
  node.walk((one) => {
    one.stop();
    for (const component of one.components) {
      component.unscheduleAll();
      if (component instanceof Animation) component.reset();
    }
  });
}

export const poolManager = new PoolManager();
