// Photos from phones. The phone's app sends them itself, with a ticket that the game has fetched for it, and the game knows
// them by the name that it gave them.
import { randomBytes } from 'node:crypto';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { World } from '../../core/world';

interface Ticket {
  readonly player: Player;
  /** Where the picture can be fetched. */
  readonly keep: (address: string) => void;
}

/** Each ticket is good for one photo. */
const tickets = new WeakMap<World, Map<string, Ticket>>();
const MOST = 100;

const photosOf = (player: Player) => player.keep('phonePhotos', () => ({ last: '', address: '' }));

export function takeTicket(world: World, id: unknown) {
  const open = tickets.get(world);
  const ticket = open?.get(String(id));
  open?.delete(String(id));
  return ticket;
}

/** The address of the photo that a player's phone has sent under that name. */
export function photoAt(player: Player, name: string) {
  const { last, address } = photosOf(player);
  return name && name === last ? address : undefined;
}

export default feature({
  commands: {
    [ClientCmd.LOGIN_UPLOAD_TOKEN]: ({ world, player, body: { content } }) => {
      // it describes the upload, line by line, and ends with the name of the picture
      const name = content.split('\n').pop() ?? '';
      if (!/^\d{8}\/\d\d\/\d+_\d+\.png$/.test(name)) throw new Refusal('common_serverError');
      const open = tickets.get(world) ?? new Map<string, Ticket>();
      tickets.set(world, open);
      if (open.size >= MOST) open.delete(open.keys().next().value!);
      const loadToken = randomBytes(16).toString('hex');
      open.set(loadToken, { player, keep: (address) => Object.assign(photosOf(player), { last: name, address }) });
      return { loadToken };
    },
  },
});
