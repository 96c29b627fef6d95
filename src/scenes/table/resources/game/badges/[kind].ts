// The badges above the seats. `badges.ts` chooses one by the room and by the fish that was caught.
import { LOOKS } from '#core/fish/looks';
import { type BadgeColour, speciesWith } from '#core/fish/species';
import { badgePrefab } from '#scenes/table/effects/badgePieces';
import { fishBust, fishFace } from '../table/fishArt';

/** Size of the badges of ordinary fish. */
const SIZE = 0.78;

/** Badges with the fish's name. */
const NAMED: Readonly<Record<string, BadgeColour>> = {
  usual: 'blue',
  palace: 'violet',
  ice: 'ice',
  jungle: 'green',
  egypt: 'violet',
  egyptLayer: 'red',
};

/** Other badges without a figure. */
const PLAIN: Readonly<Record<string, ReturnType<typeof badgePrefab>>> = {
  small: badgePrefab('blue', { size: SIZE }),
  tickets: badgePrefab('red'),
  piranha: badgePrefab('blue'),
};

/**
 * Fish with a badge of their own, which shows their face. "of807" is the badge for fish 807; "plays807" stays while its
 * winner plays his prize game.
 */
const OWN = speciesWith('badge');
/** Size of the face. */
const FACE = 112;

export default function badgeOf(kind: string) {
  const named = NAMED[kind];
  if (named) return badgePrefab(named, { size: SIZE, isForNames: true });
  const [, way, type = ''] = /^(of|plays)(\d+)$/.exec(kind) ?? [];
  const colour = OWN[Number(type)];
  // what a fish carries is told, too
  const picture = () => (LOOKS[Number(type)]?.holds ? fishBust : fishFace)(Number(type), FACE)!;
  return colour ? badgePrefab(colour, { picture, stays: way === 'plays' }) : PLAIN[kind];
}
