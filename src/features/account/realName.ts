// Asks the channel's service how old the player is, and whether he may play now. The pop-ups that greet the player wait for the
// end of this.

import { ConstantVals } from '#core/base/ConstantVals';
import { HttpUtil } from '#core/line/HttpUtil';
import { ask } from '#core/net/requests';
import { MySdk } from '#core/phone/MySdk';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { GAME, signatureOf } from '../shop/channelService';

/** Signs the questions to the real-name service. It is no secret: everybody has the game's scripts. */
const SALT = import.meta.env.VITE_REALNAME_SALT ?? '';
/** The age of players whose channel tells nothing of them: nobody keeps them from playing. */
const ADULT = 120;
/** Seconds until a player who may not play is logged out. */
const NOTICE = 5;

interface Verdict {
  can_game?: number | string;
  /** 1: the game server has to be asked as well. */
  game_req?: number | string;
  msg?: string;
}

/** Asks whether the player may play. `onFailure` runs if the game server does not answer. */
export async function sendRealName(onFailure?: () => void) {
  const name = await MySdk.ins.getThirdRealNameStr();
  const age = ageOf(name);
  if (age === undefined) {
    askServer(onFailure);
    return;
  }
  const { userId } = PlayerData;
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

/** Asks the game server, which then sends a notice for the player to read. If it can't, the pop-ups go on. */
async function askServer(onFailure?: () => void) {
  if (await ask(ClientCmd.REALNAME_ALERT)) return;
  onFailure?.();
  goOn();
}

/**
 * The player's age, as the channel tells it. Undefined if the channel leaves the question to the game server, or if its answer
 * cannot be read.
 */
function ageOf(name: string) {
  if (!name) return ADULT;
  if (name.includes('official')) return undefined;
  try {
    return Number(JSON.parse(name).age) || undefined;
  } catch {
    return undefined;
  }
}
