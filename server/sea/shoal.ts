// One entry of the protocol's list of fish: a single fish, or a group that follows a script.
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { entranceOf, FishConfig } from '#core/fish/FishConfig';
import { FishDataTransfer } from '#core/fish/FishDataTransfer';
import { PIRANHA_FISH_POS } from '#core/fish/seats';
import { speciesWith } from '#core/fish/species';
import { standing } from '#core/fish/TrackGenerator';
import { FishItemProtoSchema } from '#core/proto/schema';
import type { Prey } from './catching';
import { AT_SEATS } from './plan';

export type FishFields = MessageInitShape<typeof FishItemProtoSchema>;

export interface Swimmer extends Prey {
  start: number;
  /** Until then it can be hit. */
  end: number;
  shield: number;
  gold?: number;
  slowUntil: number;
  /** Frames in which it has not moved on, after it had started: it was frozen or slowed. */
  still: number;
  dead?: boolean;
  /** Where it is so many frames after its start; nothing once it has left its track. */
  readonly at: (age: number) => { x: number; y: number } | undefined;
}

const { FramesPerSecond, DoNotPause } = FishConfig;
const COUNTED = speciesWith('isCounted');
/** Frames in which it swims off after its track, and in which the word of a hit may still be on its way. */
const MARGIN = 2 * FramesPerSecond;

export class Shoal {
  readonly record;
  readonly members: readonly Swimmer[];
  /** Whoever has paid for its coming gets something back if it is sent away too soon. */
  makeGood?: () => void;
  /** Frames that it has been frozen altogether, and when it thaws. */
  private frozen = 0;
  private thaw = 0;

  constructor(fields: FishFields) {
    this.record = create(FishItemProtoSchema, fields);
    const { iMainID: mainId, cardId, curShield: shield, position } = this.record;
    const fish = FishDataTransfer.transformServerDataToCreateFishData(this.record);
    const seat = AT_SEATS[this.record.iFishType] && PIRANHA_FISH_POS[Math.floor(position / 10)]?.[position % 10];
    this.members = fish.map(({ iSubID: subId, iFishType: fishType, iActFrame: start, track: way, iX, iY }) => {
      const track = seat ? standing([seat.x, seat.y, 0]) : way;
      const entrance = entranceOf(fishType);
      const life = entrance + track.length;
      this.record.lifeTime ||= Math.floor(life / FramesPerSecond);
      const at = (age: number) => {
        // `still` has a whole freeze from its first frame on, also what is to come of it
        const toCome = Math.max(0, this.thaw - swimmer.start - age);
        const [x, y] = track.at(Math.floor(age - entrance - swimmer.still + toCome)) ?? [];
        return x === undefined || y === undefined ? undefined : { x: x + iX, y: y + iY };
      };
      const end = start + life + MARGIN;
      const swimmer: Swimmer = { mainId, subId, fishType, cardId, shield, start, end, slowUntil: 0, still: 0, at };
      return swimmer;
    });
  }

  isOver(frame: number) {
    return this.members.every(({ dead, end }) => dead || end <= frame);
  }

  freeze(frame: number, frames: number) {
    const more = frame + frames - Math.max(this.thaw, frame);
    if (more <= 0 || DoNotPause.has(this.record.iFishType)) return;
    this.frozen += more;
    this.thaw = frame + frames;
    for (const fish of this.members) {
      if (fish.start > frame) fish.start += more;
      else fish.still += more;
      if (!COUNTED[fish.fishType]) fish.end += more; // a count-down runs on
    }
  }

  /** False for a fish that has no speed to lose: it is frozen, or still appears. */
  slow(fish: Swimmer, frame: number) {
    if (frame < this.thaw || frame < fish.start + entranceOf(fish.fishType)) return false;
    const until = frame + FishConfig.SlowTime * FramesPerSecond;
    const lost = (until - Math.max(frame, fish.slowUntil)) / 2;
    fish.end += lost;
    fish.still += lost;
    fish.slowUntil = until;
    return true;
  }

  /** The sea counts its frames from 0 again, so many fewer than before. */
  recount(frames: number) {
    this.record.iActFrame -= frames;
    this.thaw -= frames;
    for (const fish of this.members) {
      fish.start -= frames;
      fish.end -= frames;
      fish.slowUntil -= frames;
    }
  }

  /** What somebody who sits down later has to know. Several freezes are told as one of the same length. */
  sync() {
    return {
      fishItemProto: this.record,
      pushFrame: this.frozen && this.thaw - this.frozen,
      pushEndFrame: this.frozen && this.thaw,
      status: this.members.reduce((bits, { dead }, i) => bits + (dead ? 2 ** i : 0), 0),
    };
  }
}
