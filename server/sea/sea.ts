// The sea of one table, on its own clock of 20 frames a second: who swims, who comes next, and the tide that sweeps all away.
// Everybody at the table hears the same, a little ahead of time, and sees the same.
import { ClientCmd } from '../../src/proto/ClientCmd';
import type { Table } from '../rooms/table';
import { draw } from '../tables/ids';
import type { World } from '../world';
import type { Prey } from './catching';
import { BOSS_EVERY, DENSITY, PLANS, TIDE_EVERY } from './plan';
import { lengthOf, SCRIPTS, TRACKS } from './standin';

export const FRAME = 50;
const SECOND = 1000 / FRAME;
/** The sea thinks twice a second. */
const TURN = SECOND / 2;
/** Fish are told so long before they come; bosses earlier, for their banner. */
const NOTICE = SECOND;
const BOSS_NOTICE = 5 * SECOND;

export interface Swimmer extends Prey {
  readonly start: number;
  readonly end: number;
  shield?: number;
  dead?: boolean;
}

/** What one record of the protocol stands for: a fish, or a group that follows a script. */
interface Shoal {
  readonly record: { iMainID: number; iFishType: number; iTrackOrScriptID: number; iActFrame: number };
  readonly members: readonly Swimmer[];
}
