// Answers one request, whether it came by web or by socket: decodes it and hands it to its feature.
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { decodeRequest, encodeAnswer, isCommand } from '#core/proto/messages';
import type { Handler } from './feature';
import type { Player } from './player';
import { type Language, Refusal } from './refusal';
import type { Session } from './session';
import type { World } from './world';

interface Given {
  /**
   * Missing when the request was dropped: an unknown command or a broken body yields `{}`, with no
   * refusal.
   */
  body?: Uint8Array;
  /** It opens the account. */
  isSecret?: boolean;
}

/** What a request is answered. */
export type Reply = { refusal: Refusal; words: string } | Given;

/** Requests that nobody has to be logged in for. */
const OPEN_TO_ALL = new Set<number>([
  ClientCmd.HEART,
  ClientCmd.LANGUAGE_CODE,
  ClientCmd.USER_LOGIN,
  ClientCmd.USER_REGISTE,
  ClientCmd.GAME_LOGIN_LGOIN_SERVER,
  ClientCmd.GAME_LOGIN_GAME_SERVER,
  ClientCmd.USER_FPWD_SENDCODE_EMAIL,
  ClientCmd.USER_FPWD_CHECKCODE_EMAIL,
  ClientCmd.USER_FEEDBACK,
]);

/**
 * The checks run in order: known command, handler, login, body. Only then does the handler run,
 * and what it throws becomes a refusal.
 */
export async function answer(
  world: World,
  code: number,
  bytes: Uint8Array,
  player: Player | undefined,
  language: Language,
  session?: Session,
  address = '',
): Promise<Reply> {
  const refuse = (refusal: Refusal) => ({ refusal, words: refusal.in(language) });
  if (!isCommand(code)) {
    world.warn(`dropped: unknown command ${code}`);
    return {};
  }
  const handler = world.commands[code] as Handler<typeof code> | undefined;
  if (!handler) {
    world.warn(`nobody answers ${ClientCmd[code]} (${code})`);
    return refuse(new Refusal('common_notOpen'));
  }
  // Comes before decoding, so without a login only the bytes of open commands are decoded.
  if (!player && !OPEN_TO_ALL.has(code)) return refuse(new Refusal('login_again', [], ErrorCode.SYS_SESSION_EXPIRY));
  let body: Parameters<typeof handler>[0]['body'];
  try {
    body = decodeRequest(code, bytes) as typeof body;
  } catch {
    world.warn(`dropped: ${ClientCmd[code]} (${code}) with a broken body`);
    return {};
  }
  try {
    // The cast hides that `player` is undefined when an open command comes without a login. The
    // `await` keeps a rejected promise inside this `try`.
    const fields = await handler({ world, player: player as Player, body, session, language, address });
    // Looks at top-level names only, case included: a filled `loginToken` counts, an empty one or
    // a plain `token` does not.
    const isSecret = Object.entries(fields ?? {}).some(([name, value]) => value && /Token$/.test(name));
    return { body: encodeAnswer(code, fields), isSecret };
  } catch (error) {
    // Features say no by throwing a Refusal, as `checkCode` does. Anything else is logged, and the
    // player gets only a general message. What the handler changed before throwing is not undone
    // here.
    if (error instanceof Refusal) return refuse(error);
    console.error(`${ClientCmd[code]} (${code}) failed`, error);
    return refuse(new Refusal('common_serverError'));
  }
}
