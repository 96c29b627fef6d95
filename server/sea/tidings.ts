// A catch at a table, as all who sit there are told of it.
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Caught } from '../core/caught';
import type { Seat, Table } from '../core/table';
import type { World } from '../core/world';
import { balancesOf } from './purse';
import { seaOf } from './sea';
import { hit, tellGains, unseenBullets } from './shooting';
import type { Run } from './specialShots';

/** Milliseconds after which a bullet has met some fish, whether or not anybody has seen it. */
const UNSEEN = 4000;

/** What the table hears of a catch, and what follows it. */
export function tidingsOf(
  world: World,
  table: Table,
  shooter: Seat,
  bulletId: number,
  caught: readonly Caught[],
  run: Run | undefined,
) {
  const { chairId, player, robot } = shooter;
  if (caught.length) world.tell((one) => one.landed?.(shooter, table, caught, world));
  const news = {
    bulletId,
    chairId,
    userName: player?.name ?? robot?.nickName,
    ...balancesOf(shooter),
    drillKillScore: run?.gotScore,
  };
  const tellMore = () => void (caught.length && tellGains(world, table, shooter, caught));
  return { news, states: caught.map(({ state }) => state), tellMore };
}

/** Lands bullets of a robot that no client at the table has told of. */
export function landUnseen(world: World, table: Table, seat: Seat) {
  const sea = seaOf(table, world);
  for (const bulletId of unseenBullets(seat, world.now(), UNSEEN)) {
    const target = world.pick(sea.swimmers.filter((fish) => sea.whereabouts(fish)));
    const caught = hit(world, table, seat, bulletId, target ? [target] : []);
    if (!caught.length) continue;
    const { news, states, tellMore } = tidingsOf(world, table, seat, bulletId, caught, undefined);
    table.tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { ...news, gameServerFishFishState: states });
    tellMore();
  }
}
