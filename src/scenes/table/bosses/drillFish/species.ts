// The record of the fish that brings a drill, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 206,
  look: { skin: 'drillFish', size: 210, glow: '150,230,255' },
  pays: '100: 1 2 3 4, 1: 14',
  rank: '31: 1 2 3 4, 32: 14',
  isUpright: '14',
  ownLook: '14',
  comes: 'along',
  paysShots: 'drill',
  banner: '320: 1 2 3 4, 446: 14',
  cry: 'explosion',
  bursts: 3,
  badge: 'blue',
  sounds: 'ice/drill_attack ice/drill_Cycleboom ice/drill_equip ice/drill_shot ice/drill_wait',
} satisfies Species;
