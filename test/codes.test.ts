// The codes that are sent to an address or phone to prove who owns it: who may use them, how often, and for how long.
import { expect, test } from 'vitest';
import { checkCode, needProof, prove, sendCode } from '#server/core/codes';
import { Refusal } from '#server/core/refusal';
import { openWorld } from './helpers/gameServer';
import { readCodes } from './helpers/sentCodes';

const MINUTE = 60_000;

function arrive() {
  const { world, clock } = openWorld();
  const [anna, bert] = ['anna', 'bert'].map((name) => world.accounts.create(name, {}));
  return { world, clock, anna: anna!, bert: bert!, sent: readCodes() };
}

function refused(act: () => void) {
  try {
    act();
  } catch (error) {
    if (error instanceof Refusal) return error.key;
    throw error;
  }
  return undefined;
}

test('a code can be used once, within ten minutes, by the player and for the address that it was made for', () => {
  const { world, clock, anna, bert, sent } = arrive();
  sendCode(anna, world, 'a@b.c');
  const code = sent('a@b.c');
  const tries = [
    [bert, 'a@b.c', code],
    [anna, 'x@y.z', code],
    [anna, 'a@b.c', ''],
    [anna, 'a@b.c', ` ${code} `],
    [anna, 'a@b.c', code],
  ] as const;
  expect(tries.map(([who, to, text]) => refused(() => checkCode(who, world, to, text)))).toEqual([
    'account_codeWrong',
    'account_codeWrong',
    'account_codeWrong',
    undefined,
    'account_codeWrong',
  ]);
  clock.now += MINUTE;
  sendCode(anna, world, 'a@b.c');
  clock.now += 10 * MINUTE;
  expect(refused(() => checkCode(anna, world, 'a@b.c', sent('a@b.c')))).toBe('account_codeWrong');
});

test('guessing for an hour gets fifty tries at a million, and strangers use up nobody else’s codes', () => {
  const { world, clock, anna, sent } = arrive();
  const heard: Record<string, number> = {};
  for (const end = clock.now + 60 * MINUTE; clock.now < end; clock.now += 10_000) {
    const words = refused(() => sendCode(anna, world, 'a@b.c', 'forgotten')) ?? 'sent';
    heard[words] = (heard[words] ?? 0) + 1;
  }
  // a minute after the tenth, none is on its way any more
  expect(heard).toEqual({ sent: 10, account_codeSent: 50, account_codesEnough: 300 });
  expect(refused(() => sendCode(anna, world, 'a@b.c'))).toBeUndefined();
  const code = sent('a@b.c');
  const enter = (text: string, machine: string) => refused(() => checkCode(anna, world, 'a@b.c', text, 'own', machine));
  for (let i = 0; i < 5; i++) enter('guess', 'eve');
  expect([enter(code, 'eve'), enter(code, 'her own')]).toEqual(['account_codeWrong', undefined]);
});

test('a stranger who asks for a code in her name leaves her the one that she is typing', () => {
  const { world, clock, anna, sent } = arrive();
  const ask = (machine: string) => refused(() => sendCode(anna, world, 'a@b.c', 'forgotten', machine));
  ask('her own');
  const code = sent('a@b.c');
  clock.now += MINUTE - 1;
  expect(ask('eve')).toBe('account_codeSent');
  expect(refused(() => checkCode(anna, world, 'a@b.c', code, 'forgotten', 'her own'))).toBeUndefined();
});

test('after entering a code, a player needs no other for a quarter of an hour, unless he logs in again', () => {
  const { world, clock, anna } = arrive();
  const needed = () => refused(() => needProof(anna, world));
  expect(needed()).toBe('account_proveFirst');
  prove(anna, world);
  expect(needed()).toBeUndefined();
  world.accounts.admit(anna, 'device');
  expect(needed()).toBe('account_proveFirst');
  prove(anna, world);
  clock.now += 15 * MINUTE;
  expect(needed()).toBe('account_proveFirst');
});
