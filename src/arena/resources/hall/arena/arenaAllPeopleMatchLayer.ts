/*
 * Joins ArenaAllPeopleMatch to the contest page layout, with its own title key and prize badge.
 */
import { prefab } from '../../../../engine/prefab';
import { RedPointID } from '../../../../proto/RedPointID';
import { ArenaAllPeopleMatch } from '../../../ArenaAllPeopleMatch';
import { contestPage } from './contestPage';

export default prefab(ArenaAllPeopleMatch, contestPage('arena_allTitle', RedPointID.RP_QuanMinReward));
