// The badges above the seats. `badges.ts` chooses one by the room and by the fish that was caught.
import { type BadgeColour, speciesWith } from '../../../../../core/fish/species';
import { badgePrefab, runBadgePrefab } from '../../../effects/badgePieces';
import { fishBust } from '../table/fishArt';

const BADGES: Readonly<Record<string, readonly [colour: BadgeColour, size?: number]>> = {
  usual: ['blue'],
  small: ['blue', 0.78],
  palace: ['violet'],
  ice: ['ice'],
  jungle: ['green'],
  egypt: ['violet'],
  egyptLayer: ['red', 0.85],
  tickets: ['red'],
};

/**
 * Fish with a badge of their own, which shows their figure. "of807" is the badge for fish 807; "run206" is the one for
 * what a weapon has won that fish 206 has brought.
 */
const OWN = speciesWith('badge');
const FIGURE = 104;

export default function badgeOf(kind: string) {
  const badge = BADGES[kind];
  if (badge) return badgePrefab(...badge);
  const [, way, type = ''] = /^(of|run)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  const figure = () => fishBust(Number(type), FIGURE)!;
  return colour && (way === 'of' ? badgePrefab(colour, 1, figure) : runBadgePrefab(colour, figure));
}
