// The real scene of a table, without a browser. The test plays the server.
import { vi } from 'vitest';
import { poolManager } from '#core/base/poolManager';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { READYSUCC } from '#core/proto/MessageUtil';
import type { AnswerFields } from '#core/proto/messages';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { tableFish, tableParts, tablePools } from '#scenes/login/tableNeeds';
import type { Seat } from '#scenes/table/seats/SeatLayer';
import { playFrames } from '../engine/stage';
import { clock, line } from './outside';
import { OWN_ID, openLine, seatOf } from './table';

const { GAMESERVER_SYNCFISH, GAME_SIT_DOWN_OTHER } = ClientCmd;

/** The chair of the player. */
export const OWN = 1;
/** A chair at the opposite side of the table. */
export const OTHER = 2;

/** Starts the services of the game; needed once for each file of tests. */
export async function openServices() {
  await openLine();
  resources.mount(import.meta.glob('/{resources,src/**/resources}/**/*.{ts,json}'));
  await i18nMgr.init();
  await PopLayerManager.init();
}

/**
 * Lets frames pass. Afterwards, everything that the server has sent has taken effect. Files take none of this time, however busy
 * the machine is.
 */
export async function playTable(seconds: number, dt = 0.05) {
  for (let left = seconds; left > 1e-6; left -= 0.25) {
    while (resources.busy) await new Promise((later) => setTimeout(later, 1));
    line().notice(READYSUCC); // without this, the game would take the silence for a lost connection
    await clock.pass(Math.min(0.25, left) * 1000);
    playFrames(Math.min(0.25, left), dt);
  }
  await clock.pass(10);
}

interface Table {
  /** The player's gold. The one at the opposite side has 500. */
  readonly gold?: number;
  readonly seat?: Partial<Seat>;
}

/** Opens a table in a room, with fish of these types. Their ids are 1, 2 and so on. */
export async function openGame(roomType: number, types: readonly number[] = [], { gold = 1000, seat }: Table = {}) {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const { instance } = GameUtil;
  room.gameTypeId = roomType;
  instance.netClose = false;
  instance.myChairInfo = seatOf(OWN, OWN_ID, seat);
  PlayerData.decode({ score: gold, toolsChange: [{ id: 100023, count: gold }], unlockedCannon: 100 });
  await resources.loadAll([...tableParts, ...tableFish(roomType), ...resources.in('game/boss_arrival_warning')]);
  poolManager.reset();
  for (const [path] of tablePools(roomType)) await poolManager.createPool(path, 1);
  await stage.show('Game');
  await playTable(1.1);
  const swims = { iActFrame: 900, iTrackOrScriptID: 100010, bornTime: PlayerData.getServerTime() - 5000, lifeTime: 99 };
  const syncFisItemProtos = types.map((iFishType, i) => ({ fishItemProto: { iMainID: i + 1, iFishType, ...swims } }));
  line().answer(GAMESERVER_SYNCFISH, { nowFrame: 1000, syncFisItemProtos });
  line().tell(GAME_SIT_DOWN_OTHER, seatOf(OTHER) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
  await playTable(1);
}

/** The gold that a seat shows. */
export const shown = (chair = OWN) =>
  Number((stage.scene!.findBelow(`chairId${chair}`)!.findBelow('goldLabel') as Label).text);
