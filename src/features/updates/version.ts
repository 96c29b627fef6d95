// The version service: may players come in, which scripts do the servers speak to, and where are they?

import { ConstantVals } from '../../core/base/ConstantVals';
import { GlobalConfig } from '../../core/base/GlobalConfig';
import { HttpUtil } from '../../core/line/HttpUtil';
import { WebSocketUtil } from '../../core/line/WebSocketUtil';
import { platform } from '../../engine/platform';

interface VersionAnswer {
  result: number;
  /** JSON: the servers' script version and addresses. */
  desc: string;
}

/** Phones do not look for an update. */
const SETTLED = -1;

export type Door = 'open' | 'maintenance' | 'unreachable';

/** All other results let players in, also those that only a newer game knows. */
const CLOSED: Record<number, Door> = { 0: 'unreachable', 2: 'maintenance' };

interface Version {
  door: Door;
  desc: string;
  /** There is nothing newer, also for phones. */
  isSettled: boolean;
}

/** Asks, with a notice to the player if wanted: it stays up when the door is open. */
export function askVersion(toast = false): Promise<Version> {
  const { version, channelId: channel, resVersion } = GlobalConfig;
  const query = { version, channel, resversion: resVersion, jsversion: sentVersion() };
  return new Promise((resolve) => {
    const answered = ({ result, desc }: VersionAnswer) =>
      resolve({ door: CLOSED[result] ?? 'open', desc, isSettled: result === SETTLED });
    HttpUtil.http('2005', query, answered, () => resolve({ door: 'unreachable', desc: '', isSettled: false }), toast);
  });
}

const sentVersion = () => platform.storage.getItem(ConstantVals.JS_VERSION_SERVERCONTROL) || ConstantVals.version;

/** Takes over what the service says about the servers; false when it makes no sense. */
export function takeAddresses(desc: string) {
  try {
    const { jsVersion, httpstr, socketStr } = JSON.parse(desc) as {
      jsVersion?: string;
      httpstr?: string[];
      socketStr?: string[];
    };
    GlobalConfig.jsVersion = jsVersion || sentVersion();
    if (httpstr?.[0]) GlobalConfig.web_url = httpstr[0];
    if (socketStr?.[0]) WebSocketUtil.WEBSOCKETURL = socketStr[0];
    return true;
  } catch {
    return false;
  }
}
