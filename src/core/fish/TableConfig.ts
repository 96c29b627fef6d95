// All fixed data of the tables under one name: seats, fish and prizes. Pure data, which the server reads, too.
import * as ends from './endsOfFish';
import { fishLists } from './fishLists';
import * as fish from './fishOfRooms';
import { LOOKS } from './looks';
import * as prizes from './prizeFish';
import { scene_tips } from './sceneTips';
import * as seats from './seats';
import { fishCollisions } from './shapes';

export const TableConfig = { ...seats, ...fish, ...ends, ...prizes, fishLists, LOOKS, fishCollisions, scene_tips };
