// What each kind of room shows: the colour of its card's edge, the scene, and who stands before it. A new one is a new row.
import type { Node } from '../../engine/node';
import { icon, type PictureName } from '../pictures';
import { chest } from '../prizes/chests';
import { fish } from '../sea/swimming';
import { mine } from '../tableSigns';
import { beach, bombs, desert, energy, ice, jungle, limelight, openSea, type Scene, temple, war } from './roomScenes';

/** Who, right and up from the middle and size as parts of the card, degrees. */
type Actor = readonly [make: (size: number) => Node, x: number, y: number, size: number, angle?: number];

const swimming = (name: PictureName) => (size: number) => fish(name, size);
const thing = (name: PictureName) => (size: number) => icon(name, size);

const BLUE = ['#b6fbff', '#4fd2ff', '#1c86e8', '#0c4fb4'];

interface Room {
  /** Written #rrggbb. */
  readonly edge: string;
  readonly scene: Scene;
  readonly cast: readonly Actor[];
}

export const ROOMS = {
  classic: {
    edge: '#0a3f92',
    scene: openSea(BLUE, ['#1a7fd6', '#0c4796'], [300, 0]),
    cast: [
      [thing('sharkFace'), 0.13, 0.14, 0.72, 8],
      [swimming('tropicalFish'), 0.35, -0.23, 0.19],
      [thing('octopusKing'), -0.24, -0.13, 0.4, 7],
    ],
  },
  tribe: { edge: '#0b5a3c', scene: jungle, cast: [[thing('orangutan'), 0, 0.02, 0.62]] },
  hunt: { edge: '#7a3c06', scene: desert, cast: [[(size) => chest(size, 'wood', 'full'), 0.12, 0.04, 0.6, -4]] },
  contest: {
    edge: '#3f1484',
    scene: limelight,
    cast: [
      [thing('trophy'), 0.12, 0.06, 0.66, -6],
      [thing('crabFace'), -0.28, 0.14, 0.4, 6],
    ],
  },
  bomb: {
    edge: '#6a1420',
    scene: bombs,
    cast: [
      [mine, 0.24, 0.16, 0.34, 8],
      [thing('furnace'), -0.08, -0.04, 0.54],
      [thing('bomb'), 0.3, -0.18, 0.26],
    ],
  },
  energy: {
    edge: '#0a2f8a',
    scene: energy,
    cast: [
      [thing('eel'), 0.04, 0.06, 0.62],
      [thing('crystalBall'), -0.3, -0.16, 0.26],
    ],
  },
  glacier: {
    edge: '#155a9a',
    scene: ice,
    cast: [
      [thing('thunderBear'), 0.18, 0.08, 0.46, -4],
      [thing('snowman'), -0.2, -0.06, 0.5, 4],
    ],
  },
  war: {
    edge: '#5a1c14',
    scene: war,
    cast: [
      [thing('totem'), 0.22, 0.1, 0.46],
      [thing('chief'), -0.16, -0.04, 0.54, 4],
    ],
  },
  novice: {
    edge: '#0a6a8a',
    scene: beach,
    cast: [
      [thing('gatlingTurtle'), 0.02, -0.02, 0.62],
      [swimming('blowfish'), -0.32, 0.16, 0.2],
    ],
  },
  /** The four classic seas, from the shallows to the depth. */
  shallows: {
    edge: '#0a6a9a',
    scene: openSea(['#e8fff4', '#7af0e8', '#2ab8e0', '#0c7ab4'], ['#2ac0c8', '#0c7aa0'], [20, 320]),
    cast: [
      [thing('whaleFace'), 0.08, 0.06, 0.62],
      [swimming('tropicalFishPink'), -0.32, -0.16, 0.2],
    ],
  },
  reefs: {
    edge: '#6a2a8a',
    scene: openSea(['#fff0e0', '#ffb8d0', '#a07af0', '#5a3ab8'], ['#a05ad8', '#5a2a9a'], [0, 40]),
    cast: [
      [thing('mermaid'), 0.08, 0.06, 0.72],
      [swimming('jellyfish'), -0.32, 0.1, 0.24],
    ],
  },
  depths: {
    edge: '#0a1f5a',
    scene: openSea(['#4a9af0', '#2a5ac8', '#1a2f8a', '#0c1650'], ['#1f3a9a', '#0c1a5a'], [240, 200]),
    cast: [
      [thing('sharkFace'), 0.1, 0.1, 0.7, 6],
      [swimming('squid'), -0.3, -0.16, 0.26],
    ],
  },
  palace: {
    edge: '#7a2a0a',
    scene: openSea(['#fff6c0', '#ffc85a', '#e8783a', '#8a2a3a'], ['#d8783a', '#8a3424'], [30, 10], temple),
    cast: [[thing('dragonKing'), 0.02, 0.04, 0.64]],
  },
} as const satisfies Record<string, Room>;

export type RoomKind = keyof typeof ROOMS;
