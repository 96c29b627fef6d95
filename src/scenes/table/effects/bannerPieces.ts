// Builds the banners for big wins.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { amount, dusk, moving, rays, spin, text } from '#ui';
import { ExcellentAnim } from './ExcellentAnim';
import { passing } from './passing';
import { fountain } from './winnings';

/** A banner with a title, a sum that counts up, light and flying coins. The sea stays visible around it. */
export const bannerPrefab = (title: string, seconds = 4) =>
  prefab(ExcellentAnim, () => {
    const light = [
      moving(rays(520, 16, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.95), spin(24)),
      moving(rays(330, 22, '#fff6c0 #ffd23d #ff9a3a', 0.9), spin(-16)),
    ];
    const coins = fountain(24, [0.35, 0.8]);
    const numLabel = amount(0, 88, { style: 'bigWin', maxWidth: 640 }).at(0, -44);
    const words = text(title, 66, { style: 'banner', maxWidth: 520 }).at(0, 48);
    const node = new Node().add(dusk(1300, 760), ...light, coins.at(0, -40), words, numLabel);
    return { node: passing(node, seconds), numLabel };
  });
