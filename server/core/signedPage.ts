// Players whom another site sends here: the address of their page says who they are, and the site has signed it with a key that
// it shares with this server.
import { createHash, createHmac, timingSafeEqual } from 'node:crypto';

/** The id of the player's account, or nothing where the signature is wrong. */
export function signedPlayer(key: string | undefined, { unionid, openid, sign }: Record<string, string>) {
  if (!key || !unionid || !openid) return undefined;
  const who = `${unionid}${openid}`;
  const right = createHash('md5').update(`${who}${key}`).digest();
  const shown = Buffer.from(sign ?? '', 'hex');
  if (shown.length !== right.length || !timingSafeEqual(shown, right)) return undefined;
  return createHmac('sha256', key).update(who).digest('hex');
}
