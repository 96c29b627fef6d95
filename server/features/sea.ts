// The sea of every table that somebody sits at, with its robots and the bosses that a whole room hunts; and what a client asks
// to keep in step.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../core/feature';
import { placeOf } from '../core/table';
import { reported } from '../core/world';
import { moveRobots } from '../sea/robots';
import { seaOf } from '../sea/sea';
import { worldBosses, worldBossOf } from '../sea/worldBoss';

/** Milliseconds. */
const TICK = 100;
const BOSS_TICK = 500;

export default feature({
  start: (world) => {
    world.every(TICK, () => {
      for (const table of world.rooms.tables) {
        reported(() => {
          seaOf(table, world);
          if (world.options.robots !== false && !table.contest) moveRobots(table, world);
        });
      }
    });
    world.every(BOSS_TICK, () => {
      for (const boss of worldBosses(world)) boss.tick();
    });
  },

  seated: ({ session }, table, world) => worldBossOf(world, table.roomType)?.greet(session!),
  left: (_seat, table, world) => worldBossOf(world, table.roomType)?.pay(),

  commands: {
    [ClientCmd.GAMESERVER_SYNC]: ({ session, world }) => ({ serverFrame: seaOf(placeOf(session).table, world).frame }),
    [ClientCmd.GAMESERVER_SYNCFISH]: ({ session, world }) => seaOf(placeOf(session).table, world).sync(),
  },
});
