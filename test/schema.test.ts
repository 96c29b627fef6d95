import { type DescFile, type DescMessage, ScalarType } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { PROPERTIES } from '#core/player/account';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { MsgCode } from '#core/proto/MsgCode';
import { carried, commands, decodeAnswer, decodeRequest, encodeAnswer, encodeRequest } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import * as schema from '#core/proto/schema';

const isFile = (it: object): it is DescFile => 'kind' in it && it.kind === 'file';
const withNested = (type: DescMessage): DescMessage[] => [type, ...type.nestedMessages.flatMap(withNested)];
const messages = Object.values(schema)
  .filter(isFile)
  .flatMap((file) => file.messages.flatMap(withNested));

test('a decoded message tells what was sent, even a 0, from what was not', () => {
  const body = encodeAnswer(ClientCmd.USER_PROFILE_DISPLAY, { vipLevel: 0, payFaceEndTime: 1_798_000_000_123 });
  const profile = decodeAnswer(ClientCmd.USER_PROFILE_DISPLAY, body);

  expect(Object.fromEntries(carried(profile))).toEqual({ vipLevel: 0, payFaceEndTime: 1_798_000_000_123, item: [] });
  expect([profile.curLevelExp, profile.nickName, profile.IsFirstRecharge]).toEqual([undefined, '', false]);
});

test('client and server read each other by the command alone', () => {
  const asked = encodeRequest(ClientCmd.SEND_PHONE_CODE, { phoneNumber: '13800000000' });
  expect(decodeRequest(ClientCmd.SEND_PHONE_CODE, asked).phoneNumber).toBe('13800000000');

  // @ts-expect-error: that field belongs to another message
  encodeRequest(ClientCmd.SEND_PHONE_CODE, { emailAddress: 'a@b.c' });

  expect(encodeRequest(ClientCmd.WEB_TASK_LIST)).toHaveLength(0);
  expect(decodeRequest(ClientCmd.WEB_TASK_LIST, new Uint8Array())).toBeNull();
  expect(() => decodeAnswer(ClientCmd.HEART, new Uint8Array([0x09, 1]))).toThrow();
});

test('fields keep their names, and numbers arrive as plain numbers', () => {
  const fields = messages.flatMap((type) => type.fields);
  const wide = [ScalarType.INT64, ScalarType.UINT64, ScalarType.SINT64, ScalarType.FIXED64, ScalarType.SFIXED64];

  expect(fields.length).toBeGreaterThan(900);
  expect(fields.filter((field) => field.localName !== field.name).map(String)).toEqual([]);
  expect(fields.filter((field) => field.scalar && wide.includes(field.scalar)).map(String)).toEqual([]);
});

test('nothing about other players overwrites what the client knows about its own', () => {
  const own = Object.keys(PROPERTIES);
  const holders = messages.filter((type) => type.fields.some((field) => own.includes(field.name)));

  // These messages have such fields. User and LevelMsg may be about other players, but only in GAME_SIT_DOWN_OTHER, which the
  // game doesn't read for that.
  expect(holders.map((type) => type.name).sort()).toEqual([
    'CannonInfo',
    'DayGiftTask',
    'LevelExp',
    'LevelMsg',
    'PayOkResp',
    'SecondaryCannonInfo',
    'UseCannonSkinResp',
    'User',
    'UserProfileResp',
  ]);
  const tellingOfUsers = Object.entries(commands).filter(([, [, answer]]) => answer && reaches(answer, 'User'));
  expect(tellingOfUsers.map(([cmd]) => ClientCmd[Number(cmd)])).toEqual([
    'GAME_LOGIN_LGOIN_SERVER',
    'GAME_LOGIN_GAME_SERVER',
    'GAME_SIT_DOWN',
    'GAME_SIT_DOWN_OTHER',
  ]);
});

test('no number stands for two names, and no text for two events', () => {
  for (const codes of [ClientCmd, ErrorCode, MsgCode, RedPointID]) {
    const numbers = Object.values(codes).filter((it) => typeof it === 'number');
    expect(new Set(numbers).size).toBe(numbers.length);
  }
  const views = new Set(Object.values(ViewConstantVals).map(({ name }) => name)); // one view may have several entries
  const texts = [...Object.values(ConstantVals), ...views];
  expect(texts.filter((text, i) => texts.indexOf(text) !== i)).toEqual([]);
});

function reaches(type: DescMessage, name: string): boolean {
  return type.name === name || type.fields.some((field) => field.message && reaches(field.message, name));
}
