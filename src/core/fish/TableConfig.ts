// The fixed data of the tables at which fish are shot, behind one name. Pure data: the server reads it, too.
import * as ends from './endsOfFish';
import * as fish from './fishOfRooms';
import { LOOKS } from './looks';
import * as prizes from './prizeFish';
import { scene_tips } from './sceneTips';
import * as seats from './seats';
import { fishCollisions } from './shapes';

export const TableConfig = { ...seats, ...fish, ...ends, ...prizes, LOOKS, fishCollisions, scene_tips };
