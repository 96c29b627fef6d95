// The badges above the seats. `badges.ts` chooses one by the room and by the fish that was caught.
import { type BadgeColour, speciesWith } from '../../../../../core/fish/species';
import { badgePrefab } from '../../../effects/badgePieces';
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
 * Fish with a badge of their own, which shows their figure. "of807" is the badge for fish 807; "plays807" stays while its
 * winner plays his prize game.
 */
const OWN = speciesWith('badge');
const FIGURE = 104;

export default function badgeOf(kind: string) {
  const badge = BADGES[kind];
  if (badge) return badgePrefab(badge[0], { size: badge[1] });
  const [, way, type = ''] = /^(of|plays)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  const picture = () => fishBust(Number(type), FIGURE)!;
  return colour && badgePrefab(colour, { picture, stays: way === 'plays' });
}
