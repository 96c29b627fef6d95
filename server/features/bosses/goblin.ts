// The goblin's pool as the players see it: whoever asks is told, and those at his tables see it grow.
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import { poolOf } from '../../sea/goblinPool';

/** Milliseconds between two looks at it. */
const EVERY = 3000;
/** By how much it grows meanwhile. */
const GROWTH = 1111;
/** Of what is won in his room, so much comes on top. */
const SHARE = 0.01;

export default feature({
  start: (world) => {
    world.every(EVERY, () => {
      const tables = world.rooms.tables.filter(({ roomType }) => roomType === GameTypeId.tribalWar);
      if (!tables.length) return;
      const pool = poolOf(world);
      pool.gold += GROWTH;
      for (const table of tables) table.tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: pool.gold });
    });
  },

  on: {
    caught: (_player, { room, score }, world) => {
      if (room === GameTypeId.tribalWar) poolOf(world).gold += Math.round(score * SHARE);
    },
  },

  commands: {
    [ClientCmd.SYNC_GOBLIN_POOLSCORE]: ({ world }) => ({ poolScore: poolOf(world).gold }),
    // the sea knows by itself when one has got away
    [ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN]: () => undefined,
  },
});
