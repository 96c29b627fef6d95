// The real game server without sockets: players sit at its tables and hear what they are told, and the test controls the clock.

import { onTestFinished, vi } from 'vitest';
import { LISTS, TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import {
  type Answer,
  type AnswerFields,
  type Command,
  decodeAnswer,
  decodeRequest,
  encodeAnswer,
  encodeRequest,
  type RequestFields,
} from '#core/proto/messages';
import type { Feature } from '#server/core/feature';
import { NO_FAULTS, type Options } from '#server/core/options';
import { Refusal } from '#server/core/refusal';
import type { Admitted } from '#server/core/session';
import { counterOf } from '#server/core/taskCounts';
import { World } from '#server/core/world';
import { FEATURES } from '#server/features/index';

export function openWorld(options: Partial<Options> = {}, more: readonly Feature[] = []) {
  const clock = { now: Date.UTC(2026, 11, 23) };
  const world = new World(
    { port: 0, balances: {}, faults: NO_FAULTS, seed: 1, robots: false, ...options },
    [...FEATURES, ...more],
    () => clock.now,
  );
  return { world, clock };
}

/** Until the end of the test, what servers do every second happens when `vi.advanceTimersByTime` says so. */
export function holdTimers() {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
}

/** A player with a connection of his own. */
export class Guest {
  readonly heard: { cmd: Command; fields: unknown }[] = [];
  readonly player;
  readonly session: Admitted;

  constructor(
    readonly world: World,
    name: string,
    roomType = 1,
  ) {
    this.player = world.accounts.create(name, {});
    this.session = {
      player: this.player,
      language: 'zh',
      serverId: roomType * 100 + 1,
      push: <C extends Command>(cmd: C, fields: AnswerFields<C>) =>
        this.heard.push({ cmd, fields: decodeAnswer(cmd, encodeAnswer(cmd, fields)) }),
      hold: () => () => {},
      whenThere: (then: () => void) => then(),
      close: () => {},
    } as unknown as Admitted;
    world.sessions.set(this.player.id, this.session);
    this.ask(ClientCmd.GAME_SIT_DOWN, {});
  }

  get seat() {
    return this.session.place!.seat;
  }
  get table() {
    return this.session.place!.table;
  }

  /** The diamonds that he has spent, as his tasks count them. */
  get spent() {
    const counter = counterOf({ tasktype: TaskType.diamondsSpent, target: String(ITEM.diamond) });
    return this.world.taskLists[LISTS.growth]!(this.player)!.counts[counter] ?? 0;
  }

  /** Runs what the server does when a player's socket has logged in. */
  comeIn() {
    for (const one of this.world.features) one.welcome?.(this.session, this.world);
  }

  /** Sends a request, and returns the answer as a client gets it. A refusal is thrown. */
  ask<C extends Command>(cmd: C, fields: RequestFields<C>) {
    const { world, player, session } = this;
    const handler = world.commands[cmd] as unknown as (ask: object) => AnswerFields<C>;
    const answer = handler({
      world,
      player,
      session,
      language: session.language,
      body: decodeRequest(cmd, encodeRequest(cmd, fields)),
    });
    return decodeAnswer(cmd, encodeAnswer(cmd, answer));
  }

  /** Sends a request that has to be refused, and returns the words of the refusal. */
  refused<C extends Command>(cmd: C, body: RequestFields<C>) {
    try {
      this.ask(cmd, body);
    } catch (error) {
      if (error instanceof Refusal) return error.key;
      throw error;
    }
    return undefined;
  }

  heardOf<C extends Command>(cmd: C) {
    return this.heard.filter((one) => one.cmd === cmd).map(({ fields }) => fields as Answer<C>);
  }
}
