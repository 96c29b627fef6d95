// Announces fish: music and a quiet sea come shortly before a boss, and his name and his bar with himself, so that everybody sees who
// is meant. Special fish are named as they show off. Who appears inside the sea announces himself (`bosses/StagedFish.ts`).

import { ANNOUNCED, LATE, unseenFor } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { LOOKS } from '#core/fish/looks';
import { DEBUTS, RUSH } from '#core/fish/rush';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { delay, during, sequence } from '#engine/motion';
import { stage } from '#engine/stage';
import { fetchFigure } from '#ui/table';
import { WORDS_END } from '../bosses/caughtTitle';
import { FrameComponent } from '../FrameComponent';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import type { Fish } from './Fish';
import type { FishLayer } from './FishLayer';
import { FishTrack } from './FishTrack';
import { DUSK, isStar, Spotlight } from './Spotlight';

/** Special fish, which are named as they come. */
const NAMED = speciesWith('hasBanner');
/** Which text a boss's banner shows in that room, if not the usual one (0). */
const CAPTIONS: Readonly<Record<string, number>> = { r3_42: 1, r3_43: 1, r4_77: 2, r4_43: 2, r4_41: 3, r4_42: 3 };
/** Frames from the start of a fish until the player sees its nose. */
const unseen = ({ iFishType, track, iX, iY }: ClientFish) => unseenFor(iFishType, track, iX, iY, stage.sideMargin);
const seenFrom = (fish: ClientFish) => fish.iActFrame + unseen(fish);

/** Seconds until the player sees the nose of a fish. */
export const untilSeen = (fish: ClientFish) =>
  (seenFrom(fish) - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;

/** Seconds until the announcement has to begin, so that it ends as the fish comes into sight. */
const untilAnnounced = (fish: ClientFish) => untilSeen(fish) - ANNOUNCED;

/** Starts an announcement in time. A player who sits down too late, or comes back to the page, does not see it. */
export function herald(sea: FishLayer, fish: ClientFish, show: () => void) {
  void fetchFigure(LOOKS[fish.iFishType]?.skin ?? ''); // for the banner: who has just sat down may not have it yet
  const isInTime = () => untilAnnounced(fish) > -LATE;
  if (isInTime()) after(untilAnnounced(fish), sea, fish, () => isInTime() && show());
}

/**
 * Shows what stays as long as a boss does, as soon as he is seen; a player who sits down late sees it at once. Who appears inside the sea
 * is seen with his announcement, unless he `hides` for so many seconds after his first frame.
 */
export const withBoss = (sea: FishLayer, fish: ClientFish, show: () => void, hides = unseen(fish) ? 0 : -ANNOUNCED) =>
  after(untilSeen(fish) + hides, sea, fish, show);

/** Calls `show` in so many seconds if the fish is still expected, or there. */
function after(seconds: number, sea: FishLayer, fish: ClientFish, show: () => void) {
  if (seconds > 0) frame.after(seconds, () => sea.fishById.get(fishIdOf(fish)) === fish && show(), sea);
  else show();
}

/** Seconds for which a boss that simply swims in has the stage. */
const WELCOMED = 1.5;
/** Seconds for which a special fish that shows off has it. */
const SHOWS_OFF = 1.9;

/**
 * Calls `act` so many seconds before the player sees the nose of a fish that is in the sea already. A freeze can hold the
 * fish up on its way, and a player who was away for a while has missed it.
 */
function whenSeen(fish: Fish, act: () => void, early = 0) {
  const { node, fishData } = fish;
  const look = () => {
    const wait = (unseen(fishData) - node.get(FishTrack)!.age) / FishConfig.FramesPerSecond - early;
    if (fish.isDie || wait < -LATE) return;
    if (wait > FishConfig.FrameInterval) frame.after(wait, look, node);
    else act();
  };
  frame.after(0, look, node);
}

/** Seconds before its banner in which nothing comes that can wait. */
const QUIET = 3.5;
/** Seconds for which the window for a new level is there: so long before anybody who leads comes, it does not open. */
const WINDOW = 5.5;

/** Lets a boss or a special fish that swims in make its entrance; a boss has the stage for it. */
export function welcome(fish: Fish) {
  const { iFishType: type, isHaveBoss } = fish.fishData;
  if (isStar(type) || NAMED[type]) keepQuiet(fish);
  // before it has rushed in, another fish may be where its name stands
  if (NAMED[type] && !isHaveBoss) whenSeen(fish, () => bus.emit('playSmallBossArrival', type, fish.fishData), -RUSH);
  // bosses that appear inside the sea take the stage themselves
  if (fish.makesEntrance() && !unseen(fish.fishData)) return;
  if (isStar(type)) {
    if (isNamedBelow(fish)) whenSeen(fish, () => liftAboveName(fish), DUSK); // he rushes in where his name leaves him free
    whenSeen(fish, () => Spotlight.instance?.expect(fish.node), DUSK);
    whenSeen(fish, () => enterStage(fish));
  } else if (DEBUTS[type]) whenSeen(fish, () => showBriefly(fish));
}

/**
 * Special fish come often: they have the stage only until all have seen who it is, or a boss comes, and never wait for it. Behind a prize of
 * the player's, or while his cannon rests before one, they have none.
 */
function showBriefly(fish: Fish) {
  const { node } = fish;
  fish.comeIn();
  if (Spotlight.instance?.isOn || turns.isSeaHidden || fireStops.any) return;
  Spotlight.instance?.enter(node, { isGuest: true });
  leaveStageAfter(SHOWS_OFF, fish);
}

/** One that is caught before that dies on the stage, and leaves it as it disappears. */
function leaveStageAfter(seconds: number, fish: Fish) {
  const leave = () => {
    if (!fish.isDie) Spotlight.instance?.leave(fish.node);
  };
  frame.after(seconds, leave, fish.node);
}

/**
 * Keeps what can wait away shortly before a fish is announced, until it is seen. A boss may take the stage a little later: what began
 * just before that would be cut off, and nobody would read it.
 */
function keepQuiet({ node, fishData }: Fish) {
  const wait = untilAnnounced(fishData);
  if (wait <= 0) return;
  const before = (seconds: number, tell: (untilSeen: number) => void) => {
    const early = Math.min(wait, seconds);
    frame.after(wait - early, () => tell(early + ANNOUNCED), node);
  };
  before(WINDOW, (left) => turns.expectLeader(left));
  if (isStar(fishData.iFishType)) before(QUIET, (left) => turns.expectBoss(left + LATE));
}

/** Seconds between two looks whether the stage is free. */
const LOOKS_AGAIN = 0.2;

/** The middle of a boss above its name is this high at least. */
const ABOVE_NAME = 390;
/** Seconds in which it comes down to its way when the name has gone. */
export const COMES_DOWN = 0.6;

/** Whether a boss swims in above the large words that say who he is. */
const isNamedBelow = ({ fishData: { iFishType: type, isHaveBoss } }: Fish) =>
  TableConfig.roomBosses.has(type) && !isHaveBoss;

/** Lifts a boss above its name, with all that hangs down. */
function liftAboveName({ node, fishData: { iFishType: type } }: Fish) {
  const track = node.get(FishTrack)!;
  const [, , low] = edgesOfFigure(type);
  track.floor = Math.max(ABOVE_NAME, WORDS_END - low * LOOKS[type]!.size);
  track.rise = 1;
  return track;
}

/** Keeps a boss there for so many seconds. */
export function standAboveName(fish: Fish, seconds: number) {
  const track = liftAboveName(fish);
  const comesDown = during(COMES_DOWN, () => (part) => void (track.rise = 1 - part), sineInOut);
  fish.node.run(sequence(delay(seconds), comesDown));
}

/** A boss that comes while another one has the stage waits in the dark. */
function enterStage(fish: Fish) {
  const { node } = fish;
  if (fish.isDie) return;
  if (Spotlight.instance?.isTaken && !Spotlight.instance.has(node))
    return void frame.after(LOOKS_AGAIN, () => enterStage(fish), node);
  Spotlight.instance?.enter(node);
  const seconds = fish.comeIn() ?? WELCOMED;
  leaveStageAfter(seconds, fish);
  if (!isNamedBelow(fish)) return;
  standAboveName(fish, seconds);
  nameBoss(fish.fishData, seconds);
}

/** Says who has come, and what he pays, while he has the stage for so many seconds. */
function nameBoss(fish: ClientFish, seconds: number) {
  const { iFishType: type } = fish;
  const roomType = room.gameTypeId;
  const arrival = FrameComponent.getInstance().getClientFrame() + seconds * FishConfig.FramesPerSecond;
  const key = `r${roomType}_${type}`;
  const multiple = TableConfig.zIndexes[roomType]?.[type]?.[0] ?? '';
  // `warningFishes` does not list every room that a boss visits, but the boss looks the same in all of them
  const picture = TableConfig.warningFishes.findIndex((name) => name.endsWith(`_${type}`));
  bus.emit('playBossArrival', picture, multiple, arrival, fishIdOf(fish), CAPTIONS[key] ?? 0);
}

/** The music of a boss of the room begins before he is seen. */
export function newPreWarning(sea: FishLayer, { iFishType: type }: ClientFish) {
  if (TableConfig.roomBosses.has(type) && !sea.isPlayBossBgm && !sea.isPlayWorldBgm) sea.playNormalBossBgm(type);
}
