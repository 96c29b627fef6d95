// How caught fish die: pushed away, spinning, exploding. Also which fish a special fish takes along, and which fish are
// bosses. All of it comes from the fish's records.
import { GameTypeId } from '../player/room';
import { type ByRoom, byRoom, spread } from './byRoom';
import { FishConfig } from './FishConfig';
import { fishWith, zIndexes } from './fishOfRooms';
import { SCRIPTED, SPECIES, type Species, speciesWith, typesOf } from './species';

type KnockBack = readonly [distance: number, struggles: boolean, hurries: boolean, aligns: boolean];

/** Fish that a bullet knocks back, by room and type. The text in the record is explained at `Species.knockedBack`. */
export const bulletDieTypes1 = byRoom(speciesWith('knockedBack'), (row) => {
  const knock = (text: string): KnockBack => [
    Number.parseInt(text, 10),
    text.includes('C'),
    text.includes('F'),
    text.includes('A'),
  ];
  return Object.fromEntries(Object.entries(spread(row)).map(([room, text]) => [room, knock(text)]));
});

/** How all other fish die, by room and type. `deaths.ts` has the animations. */
export const fishAnimationTypes = byRoom(speciesWith('dies'), spread);

/** Fish whose coins wait until the player has seen them die. */
export const coinsLate = fishWith(({ paysLate }) => paysLate);

/** Of fish whose record does not say it. */
const USUAL_BURSTS = [3, 0, 0] as const;

function burstIn(room: number, { bursts = USUAL_BURSTS }: Species) {
  if (typeof bursts === 'number') return bursts;
  const [ordinary, energy, glacier] = bursts;
  if (room === GameTypeId.energy) return energy;
  return room === GameTypeId.glacier ? glacier : ordinary;
}

/** Size of a fish's explosion, by room and type: from 0 (none) to 3. */
export const boomFishes: ByRoom<Readonly<Record<number, number>>> = Object.fromEntries(
  Object.keys(zIndexes).map((room) => [
    room,
    Object.fromEntries(SPECIES.map((one) => [one.type, burstIn(Number(room), one)])),
  ]),
);

/** Fish with a second, slow explosion: 1 is the small one, 2 the large one. */
export const boomSlow = speciesWith('burstsAgain');

/** Rooms in which phones don't vibrate. */
const CALM: readonly number[] = [GameTypeId.glacier, GameTypeId.tribalWar];
/** Seconds of a vibration. */
const SHAKES = 0.03;

/** Seconds for which the phone of the catcher vibrates. */
export const shakeFishList: ByRoom<Readonly<Record<number, number>>> = Object.fromEntries(
  Object.entries(fishWith(({ isMighty, shakes }, room) => (isMighty || shakes) && !CALM.includes(room))).map(
    ([room, types]) => [room, Object.fromEntries(types.map((type) => [type, SHAKES]))],
  ),
);

/** Fish that a sea bomb does not take along. */
export const boomLinkFishes = fishWith(({ isMighty }) => isMighty);

/** Fish that a thunder dragon does not take along. */
export const dragonLinkFishExcept: readonly number[] = [FishConfig.fishType.boomFish];
/** Fish that hammers and lightning don't hit. */
export const totemExclusiveFishes = new Set([
  FishConfig.fishType.fishTicket,
  ...typesOf(({ paysShots, isEvasive }) => paysShots || isEvasive),
]);

// ── bosses without a prize game: they have a banner and music ──

/** Rooms with such bosses of their own. In other rooms these bosses only visit. */
const HOMES = [1, 2, 3, 4];
const worth = (room: number, type: number) => Number.parseInt(zIndexes[room]![type]![0], 10);

/** By room, from the cheapest to the dearest. */
export const normalBosses: ByRoom<readonly number[]> = Object.fromEntries(
  HOMES.map((room) => {
    const living = SPECIES.filter((one) => !one.comes && !SCRIPTED.includes(one) && zIndexes[room]![one.type]);
    return [room, living.map(({ type }) => type).sort((one, other) => worth(room, one) - worth(room, other))];
  }),
);
/** All these bosses, in any room. */
export const roomBosses = new Set(Object.values(normalBosses).flat());

/** If one of these comes in a group, none of the group has a banner. */
export const allBossFish = new Set([14, 29, 44, 65, 80]);

/** Bosses with a banner, as "r", the room, "_" and the type. Events name a banner by its place in this list. */
export const warningFishes = HOMES.flatMap((room) => normalBosses[room]!.map((type) => `r${room}_${type}`));
