// The piranhas of the abyss bite, and give back what they have taken.

import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import { placeOf } from '../../core/table';
import { companyOf, owedTo } from '../../sea/piranhas';

/** Milliseconds between two looks at the piranhas. */
const TICK = 500;

export default feature({
  start: (world) => {
    world.every(TICK, () => {
      for (const table of world.rooms.tables) if (table.roomType === GameTypeId.abyss) companyOf(table, world).tick();
    });
  },

  /** If the server stopped while piranhas had gold of his, he gets it back now. */
  welcome: ({ player }, world) => {
    const owed = owedTo(player);
    if (world.rooms.placeOf(player) || !owed.gold) return;
    player.give([[ITEM.gold, owed.gold]]);
    owed.gold = 0;
  },

  left: (seat, table, world) => {
    if (table.roomType === GameTypeId.abyss) companyOf(table, world).leave(seat);
  },

  commands: {
    [ClientCmd.FISH_ATTACK_PLAYER]: ({ world, session, body }) => {
      const { table, seat } = placeOf(session);
      return companyOf(table, world).bite(seat, body.fishId);
    },
    [ClientCmd.GOLDPIRANHA_RETURN_SCORE]: ({ world, session }) => {
      const { table, seat } = placeOf(session);
      return companyOf(table, world).returnedTo(seat);
    },
  },
});
