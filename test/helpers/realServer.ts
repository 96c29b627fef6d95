// Connects the game in a test with the real rules of the server, without a socket.

import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { type AnswerFields, type Command, encodeAnswer, isCommand } from '#core/proto/messages';
import { answer } from '#server/core/answer';
import type { Session } from '#server/core/session';
import type { World } from '#server/core/world';
import type { Guest } from './gameServer';
import { calls, line } from './outside';
import { OWN_ID } from './table';

const write = (code: number, id: number, bytes: Uint8Array) =>
  line().raw(Object.assign(new FBMessage(), { channel: GAMECODE, code, id, bytes }).getSendBuffer());

/**
 * Makes a guest of the server the player of the game. The function that it returns answers everything that the game has asked
 * since it was last called.
 */
export function connect(world: World, guest: Guest) {
  const { player, session } = guest;
  world.sessions.delete(player.id);
  player.saved.userId = OWN_ID;
  world.sessions.set(OWN_ID, session);
  const later: (() => void)[] = [];
  session.push = (<C extends Command>(cmd: C, fields?: AnswerFields<C>) =>
    void later.push(() => write(cmd, 0, encodeAnswer(cmd, fields)))) as Session['push'];
  let read = line().sent.length;
  calls.length = 0;

  const ask = (code: number, bytes: Uint8Array) => answer(world, code, bytes, player, 'zh', session);

  return async () => {
    const { sent } = line();
    for (; read < sent.length; read++) {
      const { code, id, bytes } = sent[read]!;
      if (!isCommand(code) || code === ClientCmd.GAMESERVER_SYNCFISH) continue;
      const reply = await ask(code, bytes);
      if ('body' in reply && reply.body) write(code, id, reply.body);
      else if ('refusal' in reply) {
        const error = { errorcode: reply.refusal.code, cmd: code, msg: reply.words };
        write(ClientCmd.ERROR_OR_EXCEPTION, id, encodeAnswer(ClientCmd.ERROR_OR_EXCEPTION, error));
      }
    }
    for (const { url, options, reply } of calls.splice(0)) {
      const { pathname, searchParams } = new URL(url, 'http://localhost');
      const name = pathname.split('/').pop()!;
      if (options?.method === 'POST') {
        const { body } = (await ask(Number(name), new Uint8Array(options.body as Uint8Array))) as { body?: BodyInit };
        await reply(body ?? null);
      } else {
        await reply(JSON.stringify(world.pages[name]?.(searchParams, world, player, 'zh') ?? null));
      }
    }
    for (const tell of later.splice(0)) tell();
  };
}
