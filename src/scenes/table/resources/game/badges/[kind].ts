// The badges above the seats. `badges.ts` chooses one by the room and by the fish that was caught.
import { LOOKS } from '#core/fish/looks';
import { type BadgeColour, speciesWith } from '#core/fish/species';
import { badgePrefab } from '#scenes/table/effects/badgePieces';
import { fishBust, fishFace } from '../table/fishArt';

const BADGES: Readonly<Record<string, readonly [colour: BadgeColour, size?: number]>> = {
  usual: ['blue', 0.78],
  small: ['blue', 0.78],
  palace: ['violet', 0.78],
  ice: ['ice', 0.78],
  jungle: ['green', 0.78],
  egypt: ['violet', 0.78],
  egyptLayer: ['red', 0.85],
  tickets: ['red'],
};

/**
 * Fish with a badge of their own, which shows their face. "of807" is the badge for fish 807; "plays807" stays while its
 * winner plays his prize game.
 */
const OWN = speciesWith('badge');
/** Size of the face. */
const FACE = 112;

export default function badgeOf(kind: string) {
  const badge = BADGES[kind];
  if (badge) return badgePrefab(badge[0], { size: badge[1] });
  const [, way, type = ''] = /^(of|plays)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  // what a fish carries is told, too
  const picture = () => (LOOKS[Number(type)]?.holds ? fishBust : fishFace)(Number(type), FACE)!;
  return colour && badgePrefab(colour, { picture, stays: way === 'plays' });
}
