// Tells the server's log how a connection or a login ended badly.

import { platform } from '#engine/platform';
import { GlobalConfig } from '../base/GlobalConfig';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';

/** Who it is goes along as a number: a visitor's account name would open his account to anyone who reads the log. */
export function report(facts: Record<string, unknown>) {
  const { userId } = GameUtil.instance.mUserInfo;
  const text = Object.entries({ loginType: LoginManager.loginType ?? undefined, userId, ...facts })
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}:${value}`)
    .join(',');
  platform.fetch(`${GlobalConfig.web_url}/saveExceptionLog?log=${encodeURIComponent(text)}`).catch(() => {
    console.debug('The report did not arrive');
  });
}
