/*
 * Binds the shared contestPage to ArenaAllPeopleMatch, with a title and a red point of its own.
 */
import { ArenaAllPeopleMatch } from '../../../src/arena/ArenaAllPeopleMatch';
import { prefab } from '../../../src/engine/prefab';
import { RedPointID } from '../../../src/proto/RedPointID';
import { contestPage } from './contestPage';

export default prefab(ArenaAllPeopleMatch, contestPage('arena_allTitle', RedPointID.RP_QuanMinReward));
