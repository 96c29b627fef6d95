// How the hall presents the rooms.

export interface RoomIntroduceRow {
  RoomID: string;
  /** "1": it is presented. */
  Show: string;
  /** Rewards: item, border and corner joined by "-", the rewards by ",". */
  Items: string;
  /** Fish: kind, tag, kind of multiple and multiple, joined likewise. */
  FishTypePic: string;
  Text: string;
}

export const RoomIntroduceData = { data: [] as RoomIntroduceRow[] };
