// The badges over the seats. Which one is shown goes by the room, and by what has been caught.
import { type BadgeColour, speciesWith } from '../../../../../core/fish/species';
import { badgePrefab, runBadgePrefab } from '../../../effects/badgePieces';
import { fishBust } from '../table/fishArt';

const BADGES: Readonly<Record<string, readonly [colour: BadgeColour, size?: number]>> = {
  1: ['blue'],
  _r3: ['violet'],
  _small: ['blue', 0.78],
  _phoneBill: ['red'],
  '_ice-tribe': ['ice'],
  '_jungle-tribe': ['green'],
  _egypt: ['violet'],
  _egypt_boos1_small: ['red', 0.85],
};

/** Of whoever has one of his own, with his figure: "_of807"; "_special_206" for a cannon that he has given a run. */
const OWN = speciesWith('badge');
const FIGURE = 104;

export default function turntable(kind: string) {
  const badge = BADGES[kind];
  if (badge) return badgePrefab(...badge);
  const [, way, type = ''] = /^_(of|special_)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  const figure = () => fishBust(Number(type), FIGURE)!;
  return colour && (way === 'of' ? badgePrefab(colour, 1, figure) : runBadgePrefab(colour, figure));
}
