// A shield above the snake king's crown. Whoever hits him sees that it takes the blow. How near it is to breaking, nobody knows: each shot
// may be the one.

import { Animation } from '#engine/clips';
import { quadOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { clip, glow, group, icon, wobble } from '#ui';

const SIZE = 60;
/** Seconds for which it trembles. */
const TREMBLES = 0.5;
/** By how many degrees, for a shot of the player's own and for a neighbour's. */
const BY = { own: 26, neighbours: 9 };

const struck = clip({
  '': {
    ...wobble(BY.own, TREMBLES),
    scale: [
      [0, 1],
      [0.06, 1.3, quadOut],
      [TREMBLES, 1],
    ],
  },
  light: {
    opacity: [
      [0, 0],
      [0.04, 1],
      [TREMBLES, 0],
    ],
  },
});

export function shield() {
  const shine = icon('shield', SIZE);
  shine.glowing = true;
  const light = group([SIZE, SIZE], glow(SIZE, '255,226,140', 0.8), shine).place({ name: 'light', opacity: 0 });
  const picture = group([SIZE, SIZE], icon('shield', SIZE), light);
  picture.addComponent(new Animation({ struck, trembles: clip(wobble(BY.neighbours, TREMBLES)) }));
  return group([SIZE, SIZE], picture);
}

/** It takes a blow. Returns false while it still suffers from one that was as hard. */
export function strike(shield: Node, isOwn: boolean) {
  const blows = shield.children[0]!.get(Animation)!;
  if (blows.current === 'struck' || (blows.playing() && !isOwn)) return false;
  blows.play(isOwn ? 'struck' : 'trembles');
  return true;
}
