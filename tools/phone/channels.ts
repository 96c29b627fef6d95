// Plays outside channels, whose players need no account of the game's own: each knows this phone by a secret id.

import { platform } from '#engine/platform';
import boat from '../../src/ui/cast/pictures/boat.webp';
import lifeRing from '../../src/ui/cast/pictures/lifeRing.webp';

const SIGNS = [lifeRing, boat];

function idAt(channel: string) {
  const key = `channel ${channel}`;
  const id = platform.storage.getItem(key) ?? platform.secret(16).toUpperCase();
  platform.storage.setItem(key, id);
  return id;
}

/** What the app answers. Without names it belongs to a channel itself, which alone says who plays. */
export const playChannels = (names: readonly string[]) => ({
  getLoginType: () => (names.length ? 1 : 2),
  getLoginBtns: () => names.map((channel, i) => JSON.stringify({ channel, resPath: SIGNS[i % SIGNS.length] })),
  getThirdID: (channel: string, reply: (id: string) => void) => reply(idAt(names.includes(channel) ? channel : 'own')),
});
