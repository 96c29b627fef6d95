// All tracks through the sea, by number. The client moves its fish along them; the server uses them to know where each
// fish is and how long it stays. Pure data and arithmetic.

import { HEIGHT, WIDTH } from '#engine/geometry';
import { entranceOf, FishConfig } from '../FishConfig';
import { LOOKS } from '../looks';
import { isBoss, isSpecial } from '../species';
import { generatedTrack, SpecialTrackEnum } from '../TrackGenerator';
import { curve, listed, type Place, type Track, type TrackPoint } from './curve';
import curves from './curves.json';
import { BOTH_WAYS, FROM_RIGHT, UPSIDE_DOWN, WAYS } from './paths';

export type { Track, TrackPoint } from './curve';
export { SCRIPTS, type ScriptItemRow, schoolsFor, TIDES } from './formations';

/** Used for numbers without a track: the fish appears and fades at once. */
const NOWHERE = listed([[0, 0, 0]]);

/** What to look for where a fish with such a number does not come. */
const NOT_SET = '若不出鱼则考虑是不是没有手动设置鱼的路径getStopToDeathTrackPointArr';

const drawn: Readonly<Record<string, string>> = { ...curves, ...WAYS };
const ready = new Map<number, Track>();

/**
 * The track with that number, or NOWHERE. Each drawn track exists four times: with the last digit 0 as it was drawn,
 * with 1 mirrored from the other side, with 2 upside down, and with 3 both.
 */
export function trackOf(id: number): Track {
  let track = ready.get(id);
  if (!track) {
    track = generatedTrack(id, trackOf) ?? drawnTrack(id);
    ready.set(id, track);
  }
  return track;
}

function drawnTrack(id: number) {
  const side = id in drawn ? 0 : id % 10;
  const way = drawn[id - side];
  if (way && side <= BOTH_WAYS) return new DrawnTrack(way, side);
  if (id === FishConfig.EmptyForLaterUseTrackId)
    console.error(`已经停止使用0号路径, 请联系策划更换为20000(${NOT_SET})`);
  if (id === SpecialTrackEnum.CycleType.StopToDeath) console.warn(`20000路径:${NOT_SET}`);
  else console.warn(`没有编号为${id}的 Track`);
  return NOWHERE;
}

/**
 * Large fish swim slowly, but at the edges nobody can hit them, because buttons are there. So they swim so many times
 * as fast there.
 */
const HASTE: Readonly<Record<string, number>> = { large: 2, special: 3.2, centre: 3.6, boss: 4.2 };

/** Calculates its places only when they are needed, so that many new fish at once don't stop the game. */
class DrawnTrack implements Track {
  private found?: TrackPoint[];

  constructor(
    private readonly way: string,
    private readonly side: number,
  ) {}

  get length() {
    return this.places.length;
  }

  at(frame: number) {
    return this.places[frame];
  }

  private get places() {
    this.found ??= this.find();
    return this.found;
  }

  private find() {
    const { side } = this;
    const [kind, speed, ...points] = this.way.split(' ');
    const places = points.map((point): Place => {
      const [x, y] = point.split(',').map(Number) as [number, number];
      return [side & FROM_RIGHT ? WIDTH - x : x, side & UPSIDE_DOWN ? HEIGHT - y : y];
    });
    return curve(places, Number(speed), 0.12, HASTE[kind!]);
  }
}

// ── which tracks suit which fish ──

type Kind = 'small' | 'middle' | 'large' | 'special' | 'boss' | 'centre';

const ofKind = (kind: Kind) =>
  Object.entries(curves)
    .filter(([, way]) => way.startsWith(kind))
    .flatMap(([id]) => [0, FROM_RIGHT, UPSIDE_DOWN, BOTH_WAYS].map((side) => Number(id) + side));

const KINDS = {
  small: ofKind('small'),
  middle: ofKind('middle'),
  large: ofKind('large'),
  special: ofKind('special'),
  boss: ofKind('boss'),
  centre: ofKind('centre'),
};

/** The kind of track for a fish. Announced fish get tracks through the open field: "special", "boss" and "centre". */
function kindOf(type: number): Kind {
  if (FishConfig.showTimeConfig[type]) return 'centre'; // its entrance takes place in the middle
  if (isBoss(type)) return 'boss';
  if (isSpecial(type)) return 'special';
  const { size } = LOOKS[type] ?? { size: 0 };
  if (size < 100) return 'small';
  return size < 160 ? 'middle' : 'large';
}

/** Numbers of the tracks that suit a fish. */
export const tracksFor = (type: number): readonly number[] => KINDS[kindOf(type)];

/** Frames from the start to the end of a fish, including its entrance. */
export function lifeOf(type: number, track: number) {
  return entranceOf(type) + trackOf(track).length + Math.floor(255 / FishConfig.LeaveConfig.OpacityChangeRate);
}
