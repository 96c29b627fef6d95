// What client and server both know of the mermaid.
import type { Species } from '../../../../core/fish/species';

export const species = {
  type: 14,
  look: { skin: 'mermaid', size: 250, glow: '150,230,255', pace: 0.5 },
  pays: '400-800: 2 3 4 11',
  rank: '39: 2, 35: 3, 40: 4, 34: 11',
  entrance: 1.5,
  isCounted: true,
  tide: 'hides',
  isUnfrozen: true,
  shield: { layers: 4, pays: [20, 20] },
  isMighty: true,
  isWanted: true,
  cry: 'mermaid_hit_1',
  isHeardAtOnce: true,
} satisfies Species;
