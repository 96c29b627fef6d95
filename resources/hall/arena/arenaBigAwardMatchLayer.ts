/*
 * The same contestPage bound to ArenaBigAwardMatch, with another title and another red point.
 */
import { ArenaBigAwardMatch } from '../../../src/arena/ArenaBigAwardMatch';
import { prefab } from '../../../src/engine/prefab';
import { RedPointID } from '../../../src/proto/RedPointID';
import { contestPage } from './contestPage';

export default prefab(ArenaBigAwardMatch, contestPage('arena_title', RedPointID.RP_DaJiangReward));
