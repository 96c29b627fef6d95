// Turns the server's message about a fish, or about a group, into one record for each fish.
import { clone } from '@bufbuild/protobuf';
import { ConstantVals } from '../base/ConstantVals';
import { type FishItemProto, FishItemProtoSchema } from '../proto/schema';
import { SCRIPTS, type Track, trackOf } from './tracks';

/** A fish as the components at the table know it. */
export interface ClientFish extends Omit<FishItemProto, '$typeName' | '$unknown'> {
  /** 0 for a single fish; in a group, the fish's number in the group's script, from 1. */
  iSubID: number;
  /** How far beside its track the fish swims. */
  iX: number;
  iY: number;
  track: Track;
  /** The fish takes others along when it is caught. */
  bSkillFish?: boolean;
  /** One of `allBossFish` is in its group, or it is one itself: no banner announces it. */
  isHaveBoss?: boolean;
}

export const fishIdOf = ({ iMainID, iSubID }: Pick<ClientFish, 'iMainID' | 'iSubID'>) => `${iMainID}_${iSubID}`;

export const FishDataTransfer = {
  getInstance: () => FishDataTransfer,

  /** A single fish gives one record, a group one for each row of its script. */
  transformServerDataToCreateFishData(record: FishItemProto): ClientFish[] {
    const { iFishType, iTrackOrScriptID: id, iActFrame, iExistFramesOrTrack: shared } = record;
    const fish = (own: Partial<ClientFish> & Pick<ClientFish, 'iSubID' | 'iX' | 'iY' | 'track'>): ClientFish =>
      Object.assign(clone(FishItemProtoSchema, record), own);

    if (iFishType !== ConstantVals.groupFishType) return [fish({ iSubID: 0, iX: 0, iY: 0, track: trackOf(id) })];
    const rows = SCRIPTS[id];
    if (!rows) console.warn(`没有编号为${id}的ScriptItem`);
    return (rows ?? []).map(([delay, track, type, iX, iY], i) =>
      fish({
        iFishType: type,
        iActFrame: iActFrame + delay,
        iSubID: i + 1,
        iX,
        iY,
        track: trackOf(shared || track),
        bSkillFish: rows!.length === 1,
      }),
    );
  },
};
