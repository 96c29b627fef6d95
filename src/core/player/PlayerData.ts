// All that the client knows about the player, behind one door: whoever shows or needs something of it asks here.

import { probed } from '#engine/probe';
import { screens } from '../base/screens';
import { getJsonByFileName } from '../base/tables';
import { account, type ChairInfo, enterAccount } from './account';
import { clock } from './clock';
import { switches } from './featureSwitches';
import { guide } from './guide';
import { messages } from './incoming';
import { items } from './items';
import { startOffers } from './offers';
import { openPageHooks } from './pageHooks';
import { properties } from './properties';
import { redPoints } from './redPoints';

/** How the player left the last room. */
const ENUM_LEAVE = {
  NORMAL_LEAVE: 0,
  ARENA_BIGAWARD_RESULT_LEAVE: 1,
  ARENA_ALLPEOPLE_RESULT_LEAVE: 2,
  ARENA_ALLPEOPLE_NORMALTOARENA_LEAVE: 3,
  ARENA_BIGAWARD_NORMALTOARENA_LEAVE: 4,
  ARENA_EIGHT_RESULT_LEAVE: 5,
  ARENA_EIGHT_NORMALTOARENA_LEAVE: 6,
  NORMAL_TO_BOMBMATCH_LEAVE: 7,
} as const;

type Table = Record<string, unknown>;
type State = { showFlag: boolean; stateId: number };

/** The row of what is unlocked; null when the table cannot be had. */
async function rowOf<Row>(table: string, unlocked: number) {
  const rows = await getJsonByFileName<Record<string, Row>>(table);
  return rows && (rows[unlocked] ?? null);
}

/** The first row above what is unlocked; undefined when there is none, null when the table cannot be had. */
async function rowAbove<Row>(table: string, unlocked: number) {
  const rows = await getJsonByFileName<Record<string, Row>>(table);
  if (!rows) return null;
  const above = Object.keys(rows).filter((key) => Number(key) > unlocked);
  return rows[Math.min(...above.map(Number))];
}

export const PlayerData = {
  ...properties,
  ...items,
  ...redPoints,
  ...switches,
  ...clock,
  ...guide,
  ...messages,
  ...screens,

  init() {
    startOffers();
    openPageHooks();
    probed.gold = () => items.getGold();
    probed.diamond = () => items.getDiamond();
    probed.level = () => properties.getLevel();
  },

  get userId() {
    return account.userId;
  },
  /** Another id is another player: nothing of the former one stays. */
  set userId(id: number) {
    enterAccount(id);
  },

  // ── cannons: the rows of what is unlocked and of what comes next ──

  getCurLockedCannonJson: <Row = Table>() => rowOf<Row>('cannon_list', properties.getUnLockedCannon()),
  getNextLockedCannonJson: <Row = Table>() => rowAbove<Row>('cannon_list', properties.getUnLockedCannon()),
  getCurLockedSecondaryCannonJson: <Row = Table>() =>
    rowOf<Row>('secondary_cannon_conf', properties.getUnLockedSecondaryCannon()),
  getNextLockedSecondaryCannonJson: <Row = Table>() =>
    rowAbove<Row>('secondary_cannon_conf', properties.getUnLockedSecondaryCannon()),

  // ── the seats of the table: one record each, the same object for everybody ──

  getUserInfoByChairId: (chair: number) => account.chairs.get(chair) ?? null,
  setUserInfoByChairId(chair: number, values: ChairInfo) {
    account.chairs.set(chair, Object.assign(account.chairs.get(chair) ?? {}, values));
  },
  /** Spare: nothing uses it at present. */
  deleteUserInfoByChairId: (chair: number) => void account.chairs.delete(chair),

  // ── pop-ups that may greet the player in the hall ──

  initPopUI(states: readonly State[]) {
    account.popUps = Object.fromEntries(states.map((state) => [state.stateId, state]));
  },
  refreshPopData: (state: State) => void (account.popUps[state.stateId] = state),
  /** Spare: nothing uses it at present. */
  getPopUI: () => account.popUps,
  getRedShowByKey: (stateId: number) => account.popUps[stateId]?.showFlag ?? false,
  /** Whether the hall is entered for the first time since the login. */
  checkLoginToHall: () => account.loginToHall,
  setLoginToHall: (first: boolean) => void (account.loginToHall = first),

  // ── from one screen to the next ──

  ENUM_LEAVE,
  setLeaveType: (type: number) => void (account.leaveType = type),
  /** Spare: nothing uses it at present. */
  getLeaveType: () => account.leaveType,
  setMatchData: (match: unknown) => void (account.matchData = match),
  getMatchData: <Match>() => account.matchData as Match | undefined,

  /** This build sells through one channel. Spare: nothing uses it at present. */
  checkChannel: () => 1,
  /** At the plain price. */
  getRatio: () => 1,
};
