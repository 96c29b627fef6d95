// The goblin in the sea. When he is caught, his sack bursts, and he jumps up, and whirls away into the deep.
import { isOwn } from '#core/player/GameUtil';
import type { Track } from '#engine/clips';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { moving, rays, spin } from '#ui';
import { perform } from '../../sea/finales';
import { LootFish } from '../LootFish';

/** His gold shines behind him: without that, he would be green on green. The rays' length is given in parts of his width. */
const RAYS = { long: 0.95, beams: 14, colours: '#fff6c0 #ffdc5a' };
/** Seconds in which they turn once. */
const TURNS = 24;

/** How large he becomes meanwhile: a neighbour's stays clear of the badge that tells of him. */
const SWELLS = { own: 1.5, neighbours: 1.1 };

const whirlingAway = (swells: number): Track => ({
  y: [
    [0, 0],
    [0.34, 16, quadOut], // no higher: his hair stays below the upper edge
    [0.7, -10, sineInOut],
    [1.3, -90, sineIn],
  ],
  angle: [
    [0, 0],
    [0.12, -18],
    [0.7, 40, sineInOut],
    [1.3, 900, sineIn],
  ],
  scale: [
    [0, 1],
    [0.08, 0.8],
    [0.34, swells, quadOut],
    [0.7, swells],
    [1.3, 0.1, sineIn],
  ],
});

export class GoblinFish extends LootFish {
  /** Place of the sack, behind his back, so that coins don't fall past his face. */
  protected readonly sack = [34, -44] as const;

  /** With his ears. */
  override reaches = 1.7;

  private light?: Node;

  override subStart() {
    super.subStart();
    const beams = rays(this.node.width * RAYS.long, RAYS.beams, RAYS.colours, 1);
    this.light = moving(beams, spin(TURNS)).place({ z: -2 });
    this.node.add(this.light);
  }

  override die() {
    this.spill();
    this.light?.destroy();
    perform(this, { body: whirlingAway(SWELLS[isOwn(this.caughtBy) ? 'own' : 'neighbours']) });
  }
}
