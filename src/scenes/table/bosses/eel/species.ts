// The record of the electric eel, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 211,
  look: { skin: 'eel', size: 190, glow: '190,120,255' },
  pays: '100: 1 2 3 4',
  rank: '31: 1 2 3 4',
  comes: 'along',
  paysShots: 'lightning',
  banner: '320',
  cry: 'explosion',
  badge: 'violet',
  sounds: 'Electricity_boom Electricity_KeepPower Electricity_charge Electricity_shoot',
} satisfies Species;
