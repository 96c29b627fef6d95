// Commands by POST, whose answers take the same road as everything that arrives; and tables and versions as JSON.

import { guarded } from '#engine/frame';
import { platform } from '#engine/platform';
import { GlobalConfig } from '../base/GlobalConfig';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { i18nMgr } from '../i18n/i18nMgr';
import { HandleMsgPack } from '../net/HandleMsgPack';
import {
  type Answered,
  doubt,
  type Failed,
  failMessage,
  hasFailed,
  isWanted,
  refuseMessage,
  registerMessage,
} from '../net/pending';
import { senders } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { WEBCODE } from '../proto/FBMessage';
import { MessageUtil } from '../proto/MessageUtil';
import { type Command, encodeRequest, type RequestFields } from '../proto/messages';

/** Milliseconds that the game's own server has for its answer. */
const OWN_LIMIT = 10_000;
/** Milliseconds until a request that got lost twice is sent again. */
const AGAIN = 1_000;
/** How often the server is asked what a request has brought that the player has seen fail. */
const RECALLS = 60;
/** Milliseconds before each time. */
const BEFORE_RECALL = 5_000;
/** Milliseconds that another service has. */
const FOREIGN_LIMIT = 5_000;

/** The version query's caller closes the notice itself. */
const VERSION = String(ClientCmd.CLIENT_HOT_UPDATE);

type Params = Record<string, string | number | boolean>;
type Got = ((answer: never) => void) | null;

/** These bring the token, so they belong to no account yet. */
const LOGINS: readonly Command[] = [ClientCmd.USER_LOGIN, ClientCmd.USER_REGISTE];

export const HttpUtil = {
  init() {
    senders.web = HttpUtil.sendWeb;
    senders.json = HttpUtil.http;
    senders.recall = HttpUtil.recall;
  },

  /** Posts a command. Its answer reaches the player's state, then `success`, then all who have registered for it. */
  async sendWeb<C extends Command>(
    cmd: C,
    fields?: RequestFields<C>,
    success?: Answered<C>,
    fail?: Failed,
    id = MessageUtil.newId(),
  ) {
    console.debug('sendWeb命令号:', cmd, ClientCmd[cmd]);
    const { token } = GameUtil.instance;
    const isWaiting = registerMessage(id, cmd, success, fail);
    const answer = await post(cmd, encodeRequest(cmd, fields), token, id, isWaiting);

    // another account has logged in meanwhile, which the answer does not concern
    const isForeign = token !== GameUtil.instance.token && !LOGINS.includes(cmd);
    if (isForeign) return isWaiting() ? refuseMessage(id) : undefined;
    if (!answer) return isWaiting() ? failMessage(id) : undefined;
    if (!isWanted(id) && !LoginManager.isReconnectHall && !LoginManager.isReconnecting)
      return hasFailed(id) ? tooLate() : undefined; // he has asked again by the same number, and has the answer
    receive(cmd, id, answer);
  },

  /**
   * The player has seen a request fail, but may have got something by it, of which he still wants to read. He may have changed his
   * mind, too: so the server does nothing now, and only tells what it has answered, by web or by socket.
   */
  async recall(cmd: Command, id: number, isMissed: () => boolean) {
    const { token } = GameUtil.instance;
    const headers = { ...headersFor('application/x-protobuf', token, id), recall: '1' };
    const isOver = () => !isMissed() || token !== GameUtil.instance.token;
    for (let i = 0; i < RECALLS; i++) {
      await pause(BEFORE_RECALL);
      if (isOver()) return;
      const answer = await postOnce(cmd, new Uint8Array(), headers, platform.limit(OWN_LIMIT)).catch(() => undefined);
      if (isOver()) return;
      if (answer && isWanted(id)) return receive(cmd, id, answer);
    }
  },

  /** Gets JSON from below the web root. With `toast`, a notice is up meanwhile. The token says who asks. */
  http(
    path: string | ClientCmd,
    params: Params,
    success?: Got,
    fail?: Failed,
    toast = false,
    token = GameUtil.instance.token,
    limit = OWN_LIMIT,
  ) {
    const headers = headersFor('application/json', token);
    return get(`${GlobalConfig.web_url}/${path}`, params, { headers, limit, toast }, success, fail);
  },

  /** Gets JSON from anywhere; the player's token stays here. */
  httpReq(address: string, params: Params, success?: Got, fail?: Failed, toast = false, limit = FOREIGN_LIMIT) {
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    return get(address || GlobalConfig.web_url, params, { headers, limit, toast }, success, fail);
  },

  /** A text in which letters stand as "\u4f60" or "%41", with the letters themselves. Spare: nothing uses it at present. */
  decodeUnicode: (text: string) =>
    text.replace(/[\\%](?:u([\da-f]{4})|([\da-f]{2}))/gi, (_, long?: string, short?: string) =>
      String.fromCharCode(Number.parseInt(long ?? short!, 16)),
    ),
};

const headersFor = (type: string, token: string | null, id?: number) => ({
  'Content-Type': type,
  // a browser repeats a request by itself when the line breaks before the answer: by its number, the server knows that it has done
  // this already, and gives the first answer again
  ...(id && { 'request-id': id.toString(16).padStart(8, '0') }),
  // refusals and tables come in the player's language
  'Accept-Language': i18nMgr.language.replace('_', '-') || 'zh',
  ...(token && { token }),
});

interface WebAnswer {
  bytes: Uint8Array;
  refusal?: string;
}

/** Nothing when the server fails; throws when it cannot be reached, or its answer gets lost. */
async function postOnce(
  cmd: Command,
  body: Uint8Array,
  headers: HeadersInit,
  signal?: AbortSignal,
): Promise<WebAnswer | undefined> {
  const response = await platform.fetch(`${GlobalConfig.web_url}/${cmd}`, {
    method: 'POST',
    headers,
    body: body as Uint8Array<ArrayBuffer>,
    signal,
  });
  if (response.status < 200 || response.status > 206) return undefined;
  const bytes = new Uint8Array(await response.arrayBuffer());
  return { bytes, refusal: response.headers.has('errMsg') ? new TextDecoder().decode(bytes) : undefined };
}

const pause = (milliseconds: number) => new Promise<void>((goOn) => platform.after(milliseconds, goOn));

/**
 * Only the answer may have been lost: who asks again by the same number gets it. That goes on until the player has seen it fail.
 */
async function post(cmd: Command, body: Uint8Array, token: string | null, id: number, isWaiting: () => boolean) {
  const headers = headersFor('application/x-protobuf', token, id);
  for (let isFirst = true; ; isFirst = false) {
    try {
      return await postOnce(cmd, body, headers);
    } catch {
      if (!isFirst) await pause(AGAIN);
      if (!token || !isWaiting()) return undefined;
    }
  }
}

/** The player has seen it fail, but the server has acted. */
function tooLate() {
  doubt();
  tellPlayer(Language.lang('http_errorTimeOut'));
}

/** An answer takes the same road as everything that arrives; a refusal is read at once. */
function receive(cmd: Command, id: number, { bytes, refusal }: WebAnswer) {
  if (refusal === undefined)
    return HandleMsgPack.getHandleMsgPack().pushMsg(MessageUtil.buildPbMessage(WEBCODE, cmd, -1, bytes, id));
  console.warn(`${ClientCmd[cmd]} (${cmd}) is refused`);
  if (LOGINS.includes(cmd)) notices.closeToast();
  tellPlayer(refusal);
  refuseMessage(id);
}

interface Getting {
  headers: Record<string, string>;
  limit: number;
  toast: boolean;
}

/** Calls either `success` or `fail`. An answer that comes too late, has a bad status or is no JSON counts as failed. */
async function get(address: string, params: Params, { headers, limit, toast }: Getting, success?: Got, fail?: Failed) {
  const query = Object.entries(params).map((pair) => pair.map(encodeURIComponent).join('='));
  const path = address.split('/').pop();
  if (toast) notices.popToast(Language.lang('quick_login_toast'));
  const answer = await fetchJson(`${address}?${query.join('&')}`, headers, limit);
  if (toast && (path !== VERSION || !answer.done)) notices.closeToast();
  if (answer.done) return guarded(() => success?.(answer.json as never));
  console.warn(`GET ${path} failed: ${answer.why}`); // no more than that: addresses and answers name people
  fail?.();
}

async function fetchJson(url: string, headers: Record<string, string>, limit: number) {
  let why = 'no answer';
  try {
    const response = await platform.fetch(url, { headers, signal: platform.limit(limit) });
    why = `status ${response.status}`;
    if (response.status >= 200 && response.status < 400) return { done: true, json: await response.json() } as const;
  } catch {
    // the status says enough
  }
  return { done: false, why } as const;
}
