// From what the server says of a fish, or of a group, to the fish themselves.
import { clone } from '@bufbuild/protobuf';
import { ConstantVals } from '../base/ConstantVals';
import { type FishItemProto, FishItemProtoSchema } from '../proto/schema';
import { SCRIPTS, type Track, trackOf } from './tracks';

/** A fish as its components know it. */
export interface ClientFish extends Omit<FishItemProto, '$typeName' | '$unknown'> {
  /** 0 for a single fish; in a group, its place in the script, from 1. */
  iSubID: number;
  /** How far beside the track it swims. */
  iX: number;
  iY: number;
  track: Track;
  /** It takes others along when it is caught. */
  bSkillFish?: boolean;
  /** A great boss came with the same message: then nobody is announced. */
  isHaveBoss?: boolean;
  /** Of a world boss: the kind of the last warning about it. */
  warnType?: number;
}

export const fishIdOf = ({ iMainID, iSubID }: Pick<ClientFish, 'iMainID' | 'iSubID'>) => `${iMainID}_${iSubID}`;

export const FishDataTransfer = {
  getInstance: () => FishDataTransfer,

  /** One fish, or one for each row of the group's script. */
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
