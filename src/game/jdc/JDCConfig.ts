// The fixed data of the tables at which fish are shot, behind one name. Pure data: the server reads it, too.
import * as ends from './config/endsOfFish';
import * as fish from './config/fishOfRooms';
import { LOOKS } from './config/looks';
import * as prizes from './config/prizeFish';
import * as seats from './config/seats';
import { fishCollsions } from './config/shapes';
import { scene_tips } from './sceneTips';

export const JDCConfig = { ...seats, ...fish, ...ends, ...prizes, LOOKS, fishCollsions, scene_tips };
