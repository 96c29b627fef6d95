// Timing of fish, and which fish are exceptions to general rules. Pure data, which the server reads, too.
import { speciesWith, typesOf } from './species';

/** What a tide does to a fish that it does not drive away. */
export enum StaticFishType {
  Error = 0,
  /** The fish hides, and comes back a little later. */
  TempLeaveAndAppear = 1,
  Unstoppable = 2,
}

/** Kinds of the server's warnings about a world boss: it will come later, it is about to come, or it leaves alive. */
export enum BossWarning {
  soon = 1,
  arriving = 2,
  leaving = 3,
}

/** Logic frames a second. The time of everything that swims is counted in them. */
const FramesPerSecond = 20;
const AppearFrame = 34;
const StartOpacity = 96.9;
const StartScale = 0.1;

const TIDES = { hides: StaticFishType.TempLeaveAndAppear, stays: StaticFishType.Unstoppable } as const;

export const FishConfig = {
  FramesPerSecond,
  FrameInterval: 1 / FramesPerSecond,
  /** In how many steps a fish is shown to move in one logic frame. Spare: nothing uses it at present. */
  InterpolationFrame: 3,
  /** How a fish swims off: its speed compared with before, and the opacity that it loses in each logic frame. */
  LeaveConfig: { SpeedRate: 1.2, OpacityChangeRate: 12 },
  /** How a fish appears: it grows and becomes less transparent, before it follows its track. */
  AppearConfig: {
    AppearFrame,
    StartOpacity,
    OpacityChangeRate: (255 - StartOpacity) / AppearFrame,
    StartScale,
    ScaleChangeRate: (1 - StartScale) / AppearFrame,
  },
  /**
   * If the client's clock is off by more logic frames than this, it jumps; smaller errors are corrected little by
   * little.
   */
  MinSyncFrameGap: 20,
  /** Seconds for which a shot of a lock that slows fish slows its target. */
  SlowTime: 1,
  /** Seconds that a fish stays hidden after a tide. */
  TempLeaveTime: 3,
  /** Number of a track that no fish uses any more. */
  EmptyForLaterUseTrackId: 0,

  DoNotClearWhenFishArrayComing: {
    [-1]: TIDES.hides,
    [-2]: TIDES.stays,
    ...Object.fromEntries(Object.entries(speciesWith('tide')).map(([type, tide]) => [type, TIDES[tide]])),
  } as Readonly<Record<number, StaticFishType>>,
  /** Fish that can't be frozen. */
  DoNotPause: new Set(typesOf(({ isUnfrozen }) => isUnfrozen)),
  /** Seconds of a boss's entrance, before it follows its track. */
  showTimeConfig: speciesWith('entrance'),

  /** Special fish that shared code needs to know by type. */
  fishType: { boomFish: 53, thunderDragon: 70, fishTicket: 204 },

  /** Values of the event CHANGE_GAME_BG. */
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

/** Logic frames before a fish follows its track: its entrance, or the usual way to appear. */
export const entranceOf = (type: number) => (FishConfig.showTimeConfig[type] ?? 0) * FramesPerSecond || AppearFrame;

/** Whether a fish stays when a tide or a boss clears the sea. Who would only hide has to have come already. */
export function survivesTides(type: number, hasCome: boolean) {
  const kind = FishConfig.DoNotClearWhenFishArrayComing[type];
  return kind === StaticFishType.Unstoppable || (kind === StaticFishType.TempLeaveAndAppear && hasCome);
}
