// What a busy table sends to one of its players: four cannons that never rest, and a full sea.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type AnswerFields, type Command, encodeAnswer } from '#core/proto/messages';

/** How often a second each of them comes, and what it says the nth time. */
const told: readonly [cmd: Command, everySecond: number, fields: (n: number) => object][] = [
  [ClientCmd.GAMESERVER_FISHFIRE, 6, (n) => shot(n, 0)],
  [ClientCmd.GAMESERVER_FISHFIREOTHER, 18, (n) => shot(n, 1 + (n % 3))],
  [ClientCmd.GAMESERVER_CATCH_FISH, 6, (n) => caught(n, 0, n % 6 ? 0 : 1)],
  [ClientCmd.GAMESERVER_CATCH_FISH_OTHER, 3, (n) => caught(n, 1 + (n % 3), 1 + (n % 4))],
  [ClientCmd.GAMESERVER_OUT_FISH, 2, (n) => ({ fishItemProtos: Array.from({ length: 1 + (n % 6) }, () => fish(n)) })],
  [ClientCmd.GAME_SERVER_LEVEL_EXP_REFRSH, 1, (n) => ({ curLevel: 12, curExp: n })],
  [ClientCmd.TREASURE_UPDATE_NOTIFY, 1, (n) => ({ ...purse(n), toolsChange: [{ id: ITEM.diamond, count: n }] })],
  [ClientCmd.GAMESERVER_PROPDROP, 0.5, (n) => ({ charid: n % 4, propDrop: [{ mainid: n, dropItem: [{ count: 1 }] }] })],
];

const purse = (n: number) => ({ isSelf: 1, score: 1_000_000 + n });

const shot = (n: number, charid: number) => ({
  bulletId: n,
  charid,
  bulletangle: n % 180,
  mainId: -1,
  fishscore: 1_000_000 - n,
});

const caught = (n: number, chairId: number, many: number) => ({
  bulletId: n,
  chairId,
  fishscore: 1_000_000 + n,
  gameServerFishFishState: Array.from({ length: many }, (_, subId) => ({
    catchFishItem: { mainId: n, subId, fishType: n % 40 },
    scoreType: 1,
    fishScore: 500,
    fishDeadMultiple: 5,
  })),
});

const fish = (n: number) => ({
  iMainID: n,
  iFishType: n % 40,
  iTrackOrScriptID: 10_000 + (n % 60),
  iActFrame: n * 10,
  bornTime: 1_800_000_000_000 + n * 500,
});

export interface Told {
  readonly cmd: Command;
  readonly bytes: Uint8Array;
}

/** So many seconds of it, in order. */
export function traffic(seconds: number): Told[] {
  const all: Told[] = [];
  for (let second = 0; second < seconds; second++) {
    for (const [cmd, rate, fields] of told) {
      for (let n = Math.floor(second * rate); n < Math.floor((second + 1) * rate); n++) {
        all.push({ cmd, bytes: encodeAnswer(cmd, fields(n) as AnswerFields<Command>) });
      }
    }
  }
  return all;
}
