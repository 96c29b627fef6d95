// The turtle that brings the free gun.

import { GUN_FIRES, GUN_SHOTS } from '#core/fish/freeGun';
import { isOwn } from '#core/player/GameUtil';
import { wordsOf } from '#ui';
import type { Boss } from '../Boss';
import { showBossBadge } from '../bossBadge';
import { GatlingTortoise } from './GatlingTortoise';
import { species } from './species';

export default {
  type: species.type,
  Fish: GatlingTortoise,
  tellsWinner: true,
  isSummed: () => true, // its winner reads it below the turtle, the others on the badge
  // if the winner's seat has another weapon, the server pays gold instead
  caught: (fish) => {
    if (isOwn(fish.chairId)) return;
    void showBossBadge(fish, fish.fishScore || wordsOf('gatling_won', [GUN_SHOTS, GUN_FIRES]));
  },
} satisfies Boss;
