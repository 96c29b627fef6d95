// Fish that players have paid for, with a lamp or a horn: if the server dies while one still swims, the next server gives back
// what it has cost.
import { feature } from '../core/feature';
import type { Changes, Player } from '../core/player';
import type { World } from '../core/world';

const SECOND = 1000;

interface Call {
  readonly price: Changes;
}

const callsOf = (player: Player) => player.keep('calls', () => ({ open: [] as Call[] }));

/** Those of this server, and whether their fish is still there. */
const open = new WeakMap<World, Map<Call, { readonly player: Player; readonly swims: () => boolean }>>();

/** `swims` tells for how long a dead server would owe him the price. */
export function noteCall(player: Player, price: Changes, swims: () => boolean, world: World) {
  const call = { price };
  callsOf(player).open.push(call);
  open.get(world)!.set(call, { player, swims });
}

function forget(player: Player, call: Call) {
  const calls = callsOf(player);
  calls.open = calls.open.filter((one) => one !== call);
}

export default feature({
  start: (world) => {
    const own = new Map();
    open.set(world, own);
    world.every(SECOND, () => {
      for (const [call, { player, swims }] of own) {
        if (swims()) continue;
        own.delete(call);
        forget(player, call);
      }
    });
  },

  welcome: ({ player }, world) => {
    for (const call of callsOf(player!).open) {
      if (open.get(world)!.has(call)) continue;
      forget(player!, call);
      player!.give(Object.entries(call.price).map(([item, count]) => [Number(item), -count]));
    }
  },
});
