// The record of the turtle that brings the free gun, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 210,
  look: { skin: 'gatlingTurtle', size: 215, glow: '255,90,70', pace: 0.7 },
  pays: '100: 1 2 3 4',
  rank: '31: 1 2 3 4',
  comes: 'along',
  paysShots: 'gun',
  banner: '320',
  cry: 'FreeBullet_equip',
  badge: 'red',
  sounds: 'FreeBullet_Shot FreeBullet_shot_over FreeBullet_equip',
} satisfies Species;
