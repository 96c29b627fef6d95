// Which sounds belong to which fish, by kind of room. The game reads only those that have to be ready when a table opens.
import { normalBosses } from '../fish/endsOfFish';
import { zIndexes } from '../fish/fishOfRooms';
import { SPECIES, type Species, speciesWith } from '../fish/species';

/** The gold of whoever has a badge for it. */
const COINS = ['CoinLightMove', 'CoinLightMove_o'];
/** The warning and the music of a boss of the room. */
const BOSS = ['C34', 'C35'];

function clipsOf({ type, sounds, cry, bursts, hasName, hasSmallBadge }: Species, room: number) {
  if (sounds) return sounds.split(' ');
  if (normalBosses[room]?.includes(type)) return [...BOSS, 'explosion'];
  const own = [bursts === 0 ? '' : 'explosion', cry ?? '', ...(hasName || hasSmallBadge ? COINS : [])];
  return [...new Set(own.filter(Boolean))];
}

export const FishSound = {
  /** A row for each fish that lives in a room. `Sound1`: clips below "sound/", joined by "|". */
  data: Object.keys(zIndexes).flatMap((room) =>
    SPECIES.filter(({ type }) => type in zIndexes[+room]!).map((one) => ({
      roomID: Number(room),
      FishType: one.type,
      Sound1: clipsOf(one, Number(room)).join('|'),
    })),
  ),
};

const HEARD_AT_ONCE = speciesWith('isHeardAtOnce');

/** What has to be ready when a table opens. */
export const soundsAhead = (room: number) =>
  FishSound.data
    .filter(({ roomID, FishType }) => roomID === room && HEARD_AT_ONCE[FishType])
    .flatMap(({ Sound1 }) => Sound1.split('|'))
    .map((name) => `sound/${name}`);
