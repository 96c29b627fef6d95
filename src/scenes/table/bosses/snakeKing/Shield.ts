// A shield on the snake king's back. It takes the blows, and under the player's own fire it glows hotter and trembles more; left alone, it
// cools down. That says how it suffers, and not how long it will hold: each shot may be the one that breaks it.

import { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { quadOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { clip, glow, group, icon, wobble } from '#ui';
import { explosion } from '#ui/table';

const SIZE = 64;
const BOX = [SIZE, SIZE] as const;
/** Seconds for which it trembles, and for which it shines meanwhile. */
const TREMBLES = 0.5;
const SHINES = 0.26;
/** Seconds from one blow to the next: between them, it is seen as it is, however many shots hit him. */
const RECOVERS = 0.9;
/** By how many degrees, for a shot of the player's own and for a neighbour's. */
const BY = { own: 26, neighbours: 9 };
/** How far the light reaches that a shot of the player's own strikes from it, with some splinters. */
const CHIPS = 26;
/** So many of his hits make it as hot as it can be. */
const HEATS = 16;
/** Seconds without one until it begins to cool, and until it has cooled down after that. */
const STAYS_HOT = 1;
const COOLS = 2.5;
/** How far it shakes when it is hot, and how fast: radians a second. */
const SHAKES = { by: 3.5, rate: 52 };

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

export class Shield extends Component {
  /** What trembles under a blow. */
  readonly blows!: Animation;
  /** What is seen when it is hot. */
  readonly embers!: Node;
  private heat = 0;
  /** Seconds since the player has hit it. */
  private rests = 0;
  private time = 0;

  /** It takes a blow, and shows it unless it still suffers from one that was as hard. */
  strike(isOwn: boolean) {
    if (isOwn) {
      this.heat = Math.min(1, this.heat + 1 / HEATS);
      this.rests = 0;
    }
    const { blows } = this;
    if (blows.current === 'struck' || (blows.playing() && !isOwn)) return;
    blows.play(isOwn ? 'struck' : 'trembles');
    if (isOwn) this.node.put(explosion(CHIPS, 'sand')).zIndex = -1;
  }

  override update(dt: number) {
    if (!this.heat) return;
    this.time += dt;
    this.rests += dt;
    if (this.rests > STAYS_HOT) this.heat = Math.max(0, this.heat - dt / COOLS);
    this.embers.opacity = 255 * this.heat;
    this.blows.node.x = Math.sin(this.time * SHAKES.rate) * SHAKES.by * this.heat;
  }
}

/** Makes the shield shine in a colour, with a light around it. It waits to be shown. */
function shining(name: string, around: Node, tint = 0xffffff) {
  const shine = icon('shield', SIZE);
  shine.glowing = true;
  shine.tint = tint;
  return group(BOX, around, shine).place({ name, opacity: 0 });
}

export function shield() {
  const light = shining('light', glow(SIZE * 0.8, '255,226,140', 0.6));
  const embers = shining('embers', glow(SIZE * 1.1, '255,96,20', 0.9), 0x8a2400);
  const picture = group(BOX, icon('shield', SIZE), embers, light);
  const blows = picture.addComponent(new Animation({ struck, trembles }));
  const node = group(BOX, picture.place({ name: 'picture' }));
  node.addComponent(Object.assign(new Shield(), { blows, embers }));
  return node;
}
