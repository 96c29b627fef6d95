// Who plays, where another site has sent him here: the address of the page says it, and the site has signed it.
import { platform } from '#engine/platform';

export interface PageAccount {
  readonly unionid: string;
  readonly openid: string;
  readonly sign: string;
}

const NAMES = ['unionid', 'openid', 'sign'];

/** The names may be written in any case. */
function queryOf(name: string) {
  for (const [key, value] of platform.query) if (key.toLowerCase() === name) return value;
  return '';
}

/** Whether the signature is right, the server has to say. Apps have no address. */
export function getUrlAccount(): PageAccount | null {
  const [unionid = '', openid = '', sign = ''] = platform.host ? [] : NAMES.map(queryOf);
  return unionid && openid && sign ? { unionid, openid, sign } : null;
}

/** Takes him out of the address, which players copy to invite their friends: it would let them play as him. */
export function hideUrlAccount() {
  if (!getUrlAccount()) return;
  const page = new URL(location.href);
  for (const key of [...page.searchParams.keys()]) {
    if (NAMES.includes(key.toLowerCase())) page.searchParams.delete(key);
  }
  history.replaceState(history.state, '', page.href);
}
