// Whoever chooses a table in the hall sees others sit down and get up.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Table } from '../../core/table';
import type { World } from '../../core/world';

/** Tells all who sit nowhere, as soon as the chair has changed hands. */
const recount = (table: Table, world: World) =>
  world.after(0, () => {
    const { serverId, id: tableId, chairs, free } = table;
    const news = { tableCountItems: [{ serverId, tableId, count: chairs.length - free }] };
    for (const session of world.sessions.values()) {
      if (!session.place) session.push(ClientCmd.GAME_SIT_INFO_SYN_COUNT, news);
    }
  });

export default feature({
  seated: ({ player }, table, world) => void (player && recount(table, world)),
  left: ({ player }, table, world) => void (player && recount(table, world)),
});
