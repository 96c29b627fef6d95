// The badges over the seats. Which one is shown goes by the room, and by what has been caught.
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

/** Fish with a badge of their own, which shows them: "of807"; "run206" for what a cannon has won that the fish has brought. */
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
