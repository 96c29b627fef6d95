// The badges above the seats. `badges.ts` chooses one by the room and by the fish that was caught.
import { LOOKS } from '#core/fish/looks';
import { type BadgeColour, speciesWith } from '#core/fish/species';
import { badgePrefab } from '#scenes/table/effects/badgePieces';
import { FACE } from '#scenes/table/effects/badges';
import { fishBust, fishFace } from '../table/fishArt';

const BADGES: Readonly<Record<string, BadgeColour>> = {
  usual: 'blue',
  small: 'blue',
  palace: 'violet',
  ice: 'ice',
  jungle: 'green',
  egypt: 'violet',
};

/**
 * Fish with a badge of their own, which shows their face. "of807" is the badge for fish 807; "plays807" stays while its
 * winner plays his prize game.
 */
const OWN = speciesWith('badge');

export default function badgeOf(kind: string) {
  const badge = BADGES[kind];
  if (badge) return badgePrefab(badge);
  const [, way, type = ''] = /^(of|plays)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  // what a fish carries is told, too
  const picture = () => (LOOKS[Number(type)]?.holds ? fishBust : fishFace)(Number(type), FACE)!;
  return colour && badgePrefab(colour, { picture, stays: way === 'plays' });
}
