// Who plays, where another site has sent him here: the address of the page says it, and the site has signed it.
import { platform } from '#engine/platform';

export interface PageAccount {
  readonly unionid: string;
  readonly openid: string;
  readonly sign: string;
}

/** The names may be written in any case. */
function queryOf(name: string) {
  for (const [key, value] of platform.query) if (key.toLowerCase() === name) return value;
  return '';
}

/** Whether the signature is right, the server has to say. Apps have no address. */
export function getUrlAccount(): PageAccount | null {
  const [unionid = '', openid = '', sign = ''] = platform.host ? [] : ['unionid', 'openid', 'sign'].map(queryOf);
  return unionid && openid && sign ? { unionid, openid, sign } : null;
}
