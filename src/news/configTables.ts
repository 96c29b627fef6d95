// The server's own copies of tables that the game brings along. They replace ours as soon as they are there; nobody waits.

import { scene_tips, TIP_ROOMS } from '../fish/sceneTips';
import { Levels } from '../items/Levels';
import { Packs } from '../items/Packs';
import { Vip } from '../items/Vip';
import { HttpUtil } from '../line/HttpUtil';
import { RoomIntroduceData } from '../rooms/RoomIntroduceData';
import { type NewTaskConf, setTasks } from '../tasks/NewTaskConf';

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

export function reqConfigTable() {
  HttpUtil.http('2006', { confVersion: '' }, (answer: { list?: { tableName: string; tableText: string }[] }) => {
    for (const { tableName, tableText } of answer.list ?? []) {
      try {
        holders[tableName]?.(JSON.parse(tableText) as never);
      } catch (error) {
        // what follows a broken table is not trusted either: ours stay in place
        return console.warn(`The table ${tableName} cannot be read`, error);
      }
    }
  });
}

function setTips(rows: TipRow[]) {
  for (const room of TIP_ROOMS) scene_tips[room] = [];
  for (const { room, text, show } of rows) {
    if (Number(show) !== 1) continue;
    for (const each of Number(room) === 0 ? TIP_ROOMS : [Number(room)]) scene_tips[each]?.push(text);
  }
}
