// Codes for whoever has bound a phone or an e-mail address: they prove that an order of real goods is his own.
import { randomInt } from 'node:crypto';
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import type { World } from '../world';
import { sendMail } from './mail';
import { standingOf } from './profile';

const MINUTE = 60_000;
/** Milliseconds for which a code holds, and after which another may be had. */
const [HOLDS, PAUSE] = [10 * MINUTE, MINUTE];
const TRIES = 5;

/** They are worth nothing after a restart, so nothing writes them down. */
const sent = new WeakMap<Player, { code: string; at: number; tries: number }>();

/** Refuses a wrong or old code; each holds once. Who has bound nothing needs none. */
export function checkContactCode(player: Player, world: World, code: string) {
  if (!standingOf(player).email) return;
  const known = sent.get(player);
  const holds = known && world.now() < known.at + HOLDS && ++known.tries <= TRIES;
  if (!holds || known.code !== code) throw new Refusal('giftShop_wrongCode');
  sent.delete(player);
}

export default feature({
  commands: {
    /** This server reaches neither phones nor mail boxes outside: the code comes by the game's own mail. */
    [ClientCmd.SEND_PHONE_CODE]: ({ player, world }) => {
      if (!standingOf(player).email) throw new Refusal('GiftShopLayer_bindEmail');
      const now = world.now();
      if (now < (sent.get(player)?.at ?? 0) + PAUSE) throw new Refusal('giftShop_codeSent');
      const code = String(randomInt(1_000_000)).padStart(6, '0');
      sent.set(player, { code, at: now, tries: 0 });
      sendMail(player, world, { words: 'mail_contactCode', params: [code] });
      return { result: now };
    },
  },
});
