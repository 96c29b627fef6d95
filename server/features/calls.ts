// Fish that players have paid for, with a lamp or a horn. Whoever loses one too soon gets back what it has cost: if it is sent
// away, or if the server dies while it still swims.
import { SECOND } from '#core/base/days';
import { feature } from '../core/feature';
import type { Changes, Player } from '../core/player';
import type { World } from '../core/world';

interface Call {
  readonly price: Changes;
}

const callsOf = (player: Player) => player.keep('calls', () => ({ open: [] as Call[] }));

/** The calls since the server's start: who has called, and whether the fish is still there. */
const open = new WeakMap<World, Map<Call, { readonly player: Player; readonly swims: () => boolean }>>();

/** `swims` tells for how long a dead server would owe him the price. */
export function noteCall(player: Player, price: Changes, swims: () => boolean, world: World) {
  const call = { price };
  callsOf(player).open.push(call);
  open.get(world)!.set(call, { player, swims });
  return call;
}

function forget(player: Player, call: Call) {
  const calls = callsOf(player);
  calls.open = calls.open.filter((one) => one !== call);
}

/** Gives the price back, once. */
export function giveBack(player: Player, call: Call) {
  forget(player, call);
  player.giveBack(Object.entries(call.price).map(([item, count]) => [Number(item), -count]));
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
    for (const call of callsOf(player).open) {
      if (!open.get(world)!.has(call)) giveBack(player, call);
    }
  },
});
