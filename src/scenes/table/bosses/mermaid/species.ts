// The record of the mermaid, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 14,
  look: { skin: 'mermaid', size: 250, glow: '150,230,255', pace: 0.5 },
  pays: '400-800: 2 3 4 11',
  rank: '39: 2, 35: 3, 40: 4, 34: 11',
  isUpright: true,
  entrance: 1.5,
  isCounted: true,
  tide: 'hides',
  isUnfrozen: true,
  shield: { layers: 4, pays: [20, 20] },
  isMighty: true,
  isWanted: true,
  cry: 'mermaid_hit_1',
  isHeardAtOnce: true,
  sounds:
    'bgm_mermaid mermaid_appears mermaid_hit_1 mermaid_award_comes mermaid_chat_0 mermaid_chat_1 mermaid_chat_2 mermaid_chat_leaves mermaid_leaves mermaid_rolls mermaid_award_shown',
} satisfies Species;
