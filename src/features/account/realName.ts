// Whether the player may play, as the channel knows his age. However it ends, the pop-ups that greet him go on.

import { ConstantVals } from '../../core/base/ConstantVals';
import { HttpUtil } from '../../core/line/HttpUtil';
import { ask } from '../../core/net/requests';
import { MySdk } from '../../core/phone/MySdk';
import { GameUtil } from '../../core/player/GameUtil';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { bus } from '../../engine/events';
import { GAME, signatureOf } from '../shop/channelService';

/** Shared with the real-name service. */
const SALT = import.meta.env.VITE_REALNAME_SALT ?? '';
const ADULT = 120;
/** Seconds until a player who may not play is logged out. */
const NOTICE = 5;

interface Verdict {
  can_game?: number | string;
  /** The game server has something to ask, too. */
  game_req?: number | string;
  msg?: string;
}

/** `onFailure` runs when the game server does not answer. */
export async function sendRealName(onFailure?: () => void) {
  const name = await MySdk.ins.getThirdRealNameStr();
  const age = ageOf(name);
  if (age === undefined) {
    askServer(onFailure);
    return;
  }
  const { userId } = GameUtil.instance.mUserInfo;
  const question = {
    code: 'myagadu',
    game: GAME,
    channel: ConstantVals.channelId,
    version: ConstantVals.version,
    userId,
    ext_params: name,
    sign: signatureOf(SALT, userId),
    age,
  };
  HttpUtil.httpReq(
    MySdk.ins.getSDKRealNameUrl(),
    question,
    (verdict: Verdict | null) => {
      if (Number(verdict?.can_game) !== 1) {
        PopLayerManager.popView(ViewConstantVals.AntiAddictionTips1, [verdict?.msg, NOTICE]);
      } else if (Number(verdict?.game_req) === 1) {
        askServer(onFailure);
      } else {
        goOn();
      }
    },
    goOn,
  );
}

const goOn = () => bus.emit(ConstantVals.POPQUEUE_VIEW);

/** Its answer opens the next notice, or lets the pop-ups go on. */
async function askServer(onFailure?: () => void) {
  if (await ask(ClientCmd.REALNAME_ALERT)) return;
  onFailure?.();
  goOn();
}

/** Nothing when the channel leaves it to the game server, or cannot be understood. */
function ageOf(name: string) {
  if (!name) return ADULT;
  if (name.includes('official')) return undefined;
  try {
    return Number(JSON.parse(name).age) || undefined;
  } catch {
    return undefined;
  }
}
