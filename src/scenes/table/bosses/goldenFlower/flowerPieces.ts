// Pieces of what a caught golden flower shows, at any seat.
import { Node } from '#engine/node';
import { glow, moving, popIn, rays, spin } from '#ui';
import { card } from '../../hands/card';

/** With a glow behind, since rays alone look grey over green water. */
export const light = (radius: number) =>
  new Node().add(glow(radius, '255,140,40', 0.9), moving(rays(radius, 16, '#fffbe0 #ffe27a #ff5a9a', 0.85), spin(8)));

/** The card that rises from the fish: nobody knows yet what it is. */
export const risingCard = () => moving(new Node().add(light(230), card(160).node), popIn(0.5), { loop: false });
