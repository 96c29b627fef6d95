// What each kind of room shows: the colour of its card's edge, its sea, and who swims before it. A new one is a new row.
import type { Node } from '#engine/node';
import { icon, type PictureName } from '../pictures';
import { chest } from '../prizes/chests';
import type { MoodName } from '../sea/moods';
import { fish } from '../sea/swimming';
import type { Thing } from '../sea/things';

/** Who, right and up from the middle and size as parts of the card, degrees. */
type Actor = readonly [make: (size: number) => Node, x: number, y: number, size: number, angle?: number];

const swimming = (name: PictureName) => (size: number) => fish(name, size);
const thing = (name: PictureName) => (size: number) => icon(name, size);

export interface Room {
  /** Written #rrggbb. */
  readonly edge: string;
  readonly sea: MoodName;
  /** How far to the right of the sea's middle that of the card lies. */
  readonly from?: number;
  /** All that is seen of it: the hall fetches it before the first shot. */
  readonly only?: readonly Thing[];
  readonly cast: readonly Actor[];
}

export const ROOMS = {
  classic: {
    edge: '#0a3f92',
    sea: 'lagoon',
    from: -300,
    cast: [
      [thing('sharkFace'), 0.13, 0.14, 0.72, 8],
      [swimming('tropicalFish'), 0.35, -0.23, 0.19],
      [thing('octopusKing'), -0.24, -0.13, 0.4, 7],
    ],
  },
  tribe: {
    edge: '#0b5a3c',
    sea: 'jungle',
    from: -320,
    only: ['jungleTemple'],
    cast: [[thing('orangutan'), 0, 0.02, 0.7]],
  },
  hunt: {
    edge: '#7a3c06',
    sea: 'desert',
    from: -318,
    only: ['pyramid'],
    cast: [[(size) => chest(size, 'wood', 'full'), 0.16, 0.12, 0.64, -4]],
  },
  contest: {
    edge: '#3f1484',
    sea: 'dusk',
    only: [],
    cast: [
      [thing('trophy'), 0.17, 0.14, 0.6, -6],
      [thing('crabFace'), -0.22, 0.14, 0.64, 6],
    ],
  },
  bomb: {
    edge: '#6a1420',
    sea: 'fire',
    from: 330,
    only: ['volcano', 'lavaField'],
    cast: [
      [thing('mine'), 0.24, 0.16, 0.34, 8],
      [thing('furnace'), -0.08, -0.04, 0.54],
      [thing('bomb'), 0.3, -0.18, 0.26],
    ],
  },
  glacier: {
    edge: '#155a9a',
    sea: 'glacier',
    from: 480,
    only: ['iceSpires', 'snowField'],
    cast: [
      [thing('thunderBear'), 0.18, 0.08, 0.46, -4],
      [thing('snowman'), -0.2, -0.06, 0.5, 4],
    ],
  },
  war: {
    edge: '#0e4a3a',
    sea: 'jungle',
    from: -320,
    only: ['jungleTemple'],
    cast: [
      [thing('totem'), 0.22, 0.1, 0.46],
      [thing('chief'), -0.16, -0.04, 0.54, 4],
    ],
  },
  novice: {
    edge: '#0a6a8a',
    sea: 'blue',
    from: -360,
    only: ['boat', 'bank'],
    cast: [
      [thing('gatlingTurtle'), 0.02, -0.02, 0.62],
      [swimming('blowfish'), -0.32, 0.16, 0.2],
    ],
  },
  reefs: {
    edge: '#6a2a8a',
    sea: 'coral',
    from: -400,
    only: ['table', 'bank'],
    cast: [
      [thing('mermaid'), 0.08, 0.06, 0.72],
      [swimming('jellyfish'), -0.32, 0.1, 0.24],
    ],
  },
  depths: {
    edge: '#0a1f5a',
    sea: 'abyss',
    from: 420,
    only: ['vent', 'bank'],
    cast: [
      [thing('sharkFace'), 0.1, 0.1, 0.7, 6],
      [swimming('squid'), -0.3, -0.16, 0.26],
    ],
  },
  palace: {
    edge: '#3c1470',
    sea: 'dusk',
    from: 400,
    only: ['moongate', 'bank'],
    cast: [[thing('dragonKing'), 0.02, 0.04, 0.64]],
  },
} as const satisfies Record<string, Room>;

export type RoomKind = keyof typeof ROOMS;
