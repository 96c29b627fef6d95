// A shield above the snake king's crown. Whoever hits him sees that it takes the blow. How near it is to breaking, nobody knows: each shot
// may be the one.

import { Animation } from '#engine/clips';
import { quadOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { clip, glow, group, icon, wobble } from '#ui';
import { explosion } from '#ui/table';

const SIZE = 60;
/** Seconds for which it trembles, and for which it shines meanwhile. */
const TREMBLES = 0.5;
const SHINES = 0.26;
/** Seconds from one blow to the next: between them, it is seen as it is, however many shots hit him. */
const RECOVERS = 0.9;
/** By how many degrees, for a shot of the player's own and for a neighbour's. */
const BY = { own: 26, neighbours: 9 };
/** How far the light reaches that a shot of the player's own strikes from it, with some splinters. */
const CHIPS = 26;

const struck = clip(
  {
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
        [0.04, 0.8],
        [SHINES, 0],
      ],
    },
  },
  { length: RECOVERS },
);
const trembles = clip(wobble(BY.neighbours, TREMBLES), { length: RECOVERS });

export function shield() {
  const shine = icon('shield', SIZE);
  shine.glowing = true;
  const light = group([SIZE, SIZE], glow(SIZE * 0.8, '255,226,140', 0.6), shine).place({ name: 'light', opacity: 0 });
  const picture = group([SIZE, SIZE], icon('shield', SIZE), light);
  picture.addComponent(new Animation({ struck, trembles }));
  return group([SIZE, SIZE], picture.place({ name: 'picture' }));
}

/** It takes a blow, unless it still suffers from one that was as hard. */
export function strike(shield: Node, isOwn: boolean) {
  const blows = shield.find('picture')!.get(Animation)!;
  if (blows.current === 'struck' || (blows.playing() && !isOwn)) return;
  blows.play(isOwn ? 'struck' : 'trembles');
  if (isOwn) shield.put(explosion(CHIPS, 'sand')).zIndex = -1;
}
