// Where a chair of the table is drawn: everybody sees himself at the lower edge.
import { GameUtil } from './GameUtil';

/** The chair as this client draws it: 0 and 1 are below, 2 and 3 above. */
export const getRelativeChairId = (chair: number) => (GameUtil.instance.myChairId > 1 ? (chair + 2) % 4 : chair);

/** Whether a seat is drawn at the upper edge, and looks down. */
export const isAcross = (chair: number) => getRelativeChairId(chair) > 1;
