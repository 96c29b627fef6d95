// The tables of items, levels, rooms and tasks. The server's come with each login, and nobody waits for them: until they are
// there, or where they cannot be had, the same serve that the game was built with.

import { Language } from './core/base/Language';
import { scene_tips, TIP_ROOMS } from './core/fish/sceneTips';
import { Levels } from './core/items/Levels';
import { Packs } from './core/items/Packs';
import { Vip } from './core/items/Vip';
import { HttpUtil } from './core/line/HttpUtil';
import { ClientCmd } from './core/proto/ClientCmd';
import { RoomIntroduceData } from './core/rooms/RoomIntroduceData';
import { frame } from './engine/frame';
import { type NewTaskConf, setTasks } from './features/tasks/NewTaskConf';

interface TipRow {
  /** 0 stands for every room. */
  room: number | string;
  text: string;
  show: number | string;
}

const holders: Record<string, (table: never) => void> = {
  'itembase.csv': (table: typeof Packs.data) => void (Packs.data = table),
  'vip_config.csv': (table: typeof Vip.data) => void (Vip.data = table),
  'experience.csv': (table: typeof Levels.data) => void (Levels.data = table),
  'room_present_conf.csv': (table: typeof RoomIntroduceData.data) => void (RoomIntroduceData.data = table),
  'taskSys_conf.csv': (table: typeof NewTaskConf.data) => setTasks(table),
  'room_tips.csv': setTips,
};

interface TableText {
  readonly tableName: string;
  readonly tableText: string;
}

/** Seconds after which the game's own tables serve; without an answer, they do so at once. */
const TABLES_COME_WITHIN = 2;

/** The language of each table that is in force. One of an earlier login is better than the game's own, if the player still reads it. */
const inForce = new Map<string, string>();

export function reqConfigTable() {
  const stopWaiting = frame.after(TABLES_COME_WITHIN, useOwn);
  const answered = ({ list }: { list?: TableText[] }) => {
    stopWaiting();
    take(list ?? []);
    void useOwn();
  };
  HttpUtil.http(ClientCmd.PUSH_CONFIG_TABLE, { confVersion: '' }, answered, useOwn);
}

/** In the place of those that are still missing. */
async function useOwn() {
  const isMissing = (name: string) => inForce.get(name) !== Language.name;
  if (!Object.keys(holders).some(isMissing)) return;
  const { tablesAtLogin } = await import('#server/tables/atLogin');
  take(tablesAtLogin(Language.name || 'zh').filter(({ tableName }) => isMissing(tableName)));
}

function take(list: readonly TableText[]) {
  for (const { tableName, tableText } of list) {
    const hold = holders[tableName];
    if (!hold) continue;
    try {
      const table: unknown = JSON.parse(tableText);
      if (!table || typeof table !== 'object') throw new Error('it is no table');
      hold(table as never);
      inForce.set(tableName, Language.name);
    } catch (error) {
      console.warn(`The table ${tableName} cannot be read`, error);
    }
  }
}

function setTips(rows: TipRow[]) {
  for (const room of TIP_ROOMS) scene_tips[room] = [];
  for (const { room, text, show } of rows) {
    if (Number(show) !== 1) continue;
    for (const each of Number(room) === 0 ? TIP_ROOMS : [Number(room)]) scene_tips[each]?.push(text);
  }
}
