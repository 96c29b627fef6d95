/*
 * Joins ArenaBigAwardMatch to the same kind of contest page, with another title key and badge.
 */
import { prefab } from '../../../../engine/prefab';
import { RedPointID } from '../../../../proto/RedPointID';
import { ArenaBigAwardMatch } from '../../../ArenaBigAwardMatch';
import { contestPage } from './contestPage';

export default prefab(ArenaBigAwardMatch, contestPage('arena_title', RedPointID.RP_DaJiangReward));
