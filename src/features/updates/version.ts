// Asks the version service whether players may log in, which script version the servers speak, and where they are.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { StorageKeys } from '#core/base/StorageKeys';
import { HttpUtil } from '#core/line/HttpUtil';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import { platform } from '#engine/platform';

interface VersionAnswer {
  result: number;
  /** JSON with the script version and the addresses of the servers. */
  desc: string;
}

/** The value that means that phones need not look for an update. */
const SETTLED = -1;

export type Door = 'open' | 'maintenance' | 'unreachable';

/** The results that keep players out. All others let them in, also numbers that only a newer game knows. */
const CLOSED: Record<number, Door> = { 0: 'unreachable', 2: 'maintenance' };

interface Version {
  door: Door;
  desc: string;
  /** True if phones need not look for an update. */
  isSettled: boolean;
}

/** Asks the version service. With `toast`, the player is told to wait; that notice stays if he can log in. */
export function askVersion(toast = false): Promise<Version> {
  const { version, channelId: channel, resVersion } = GlobalConfig;
  const query = { version, channel, resversion: resVersion, jsversion: sentVersion() };
  return new Promise((resolve) => {
    const answered = (answer: VersionAnswer | null) => {
      const { result, desc } = answer ?? { result: 0, desc: '' };
      resolve({ door: CLOSED[result] ?? 'open', desc, isSettled: result === SETTLED });
    };
    HttpUtil.http(ClientCmd.CLIENT_HOT_UPDATE, query, answered, () => answered(null), toast);
  });
}

const sentVersion = () => platform.storage.getItem(StorageKeys.JS_VERSION_SERVERCONTROL) || ConstantVals.version;

/** Stores the addresses of the servers. False if they can't be read. */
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
