// The timing of fish, and who is an exception to what. Pure data: the server reads it, too.
import { speciesWith, typesOf } from './species';

/** What a tide does to a fish that it does not sweep away. */
export enum StaticFishType {
  Error = 0,
  /** It hides, and comes back a little later. */
  TempLeaveAndAppear = 1,
  Unstoppable = 2,
}

/** What the server warns of: a world boss will come, comes, or leaves alive. */
export enum BossWarning {
  soon = 1,
  arriving = 2,
  leaving = 3,
}

/** Logic frames per second: everything that swims is counted in them. */
const FramesPerSecond = 20;
const AppearFrame = 34;
const StartOpacity = 96.9;
const StartScale = 0.1;

const TIDES = { hides: StaticFishType.TempLeaveAndAppear, stays: StaticFishType.Unstoppable } as const;

export const FishConfig = {
  FramesPerSecond,
  FrameInterval: 1 / FramesPerSecond,
  /** Places that a fish is shown at in one logic frame. */
  InterpolationFrame: 3,
  /** How a fish swims off: faster than before, and losing so much opacity in each logic frame. */
  LeaveConfig: { SpeedRate: 1.2, OpacityChangeRate: 12 },
  /** How it comes: it grows out of the haze before it follows its track. */
  AppearConfig: {
    AppearFrame,
    StartOpacity,
    OpacityChangeRate: (255 - StartOpacity) / AppearFrame,
    StartScale,
    ScaleChangeRate: (1 - StartScale) / AppearFrame,
  },
  /** The clock jumps only when it is wrong by so many logic frames; less is made up for little by little. */
  MinSyncFrameGap: 20,
  /** Seconds that each shot of a slowing lock slows down its fish. */
  SlowTime: 1,
  /** Seconds that a fish stays hidden after a tide. */
  TempLeaveTime: 3,
  /** No fish uses this track any more. */
  EmptyForLaterUseTrackId: 0,

  DoNotClearWhenFishArrayComing: {
    [-1]: TIDES.hides,
    [-2]: TIDES.stays,
    ...Object.fromEntries(Object.entries(speciesWith('tide')).map(([type, tide]) => [type, TIDES[tide]])),
  } as Readonly<Record<number, StaticFishType>>,
  /** No ice holds these. */
  DoNotPause: new Set(typesOf(({ isUnfrozen }) => isUnfrozen)),
  /** Seconds of a show before they swim. */
  showTimeConfig: speciesWith('entrance'),

  /** Fish with a power that the table knows. */
  fishType: { boomFish: 53, thunderDragon: 70, fishTicket: 204 },

  /** What comes with the event CHANGE_GAME_BG. */
  changeGameBg: {
    normalBg: 0,
    seaGodOrPirateShip: 1,
    dragonKing: 2,
    egyptQueen: 3,
    snowMan: 4,
    chiefComing: 5,
    seaGodLeave: -1,
    dragonKingLeave: -2,
    egyptQueenLeave: -3,
    snowManLeave: -4,
    chiefLeave: -5,
  },
} as const;

/** Logic frames from the start of a fish until it follows its track: a show, or growing out of the haze. */
export const entranceOf = (type: number) => (FishConfig.showTimeConfig[type] ?? 0) * FramesPerSecond || AppearFrame;
