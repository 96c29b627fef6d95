// What a login tells the game of the account, and the check of the player's age, after which the hall always goes on.

import { beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { HttpUtil } from '#core/line/HttpUtil';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { decodeAnswer, encodeAnswer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { sendRealName } from '#features/account/realName';
import { noteLuckyStar } from '#features/shop/noteLuckyStar';
import { called, calls, holdOutside, settle } from './helpers/outside';

const { mUserInfo } = GameUtil.instance;
const events: string[] = [];

beforeEach(() => {
  holdOutside();
  HttpUtil.init();
  MySdk.ins.sdk = null;
  events.length = calls.length = 0;
});

for (const name of [ConstantVals.POPQUEUE_VIEW, ConstantVals.REFRESH_HEAD_ICON, ConstantVals.REFRESH_HALL_INFO]) {
  bus.on(name, () => events.push(name));
}

type Fields = Parameters<typeof encodeAnswer<ClientCmd.USER_PROFILE_DISPLAY>>[1];
const answer = (fields: Fields) =>
  decodeAnswer(ClientCmd.USER_PROFILE_DISPLAY, encodeAnswer(ClientCmd.USER_PROFILE_DISPLAY, fields));
const profile = (fields: Fields) => mUserInfo.resetUserInfo(answer(fields));
const flag = (type: string, red = true, ext = '') => ({ type, red, ext });

test("the player's profile replaces what was known of his account, and tells what is open to him today", () => {
  mUserInfo.IsTwoPassword = true;
  profile({ nickName: 'Anna', email: 'a@b.c', faceIcon: '0' });
  expect(mUserInfo).toMatchObject({ nickName: 'Anna', bindPhoneNum: 'a@b.c', IsTwoPassword: false });
  expect(events).toEqual(['REFRESH_HALL_INFO']);

  const redpoints = [flag('RD_IsTwoPassword'), flag('RD_IsSign', false), flag('something new')];
  profile({ faceIcon: '', redPointResp: { redpoints } });
  expect(mUserInfo).toMatchObject({ IsTwoPassword: true, faceIconUrl: null, bindPhoneNum: null });
  expect(platform.storage.getItem('IS_TODAY_SIGNED')).toBe('0');
});

test("the lucky star's offer lasts as long as the profile says", () => {
  const left = (...redpoints: ReturnType<typeof flag>[]) => {
    noteLuckyStar(answer({ redPointResp: { redpoints } }));
    return PlayerData.getLuckyTime();
  };
  expect([left(flag('RD_IsLuckyStarPack', true, '90s')), left()]).toEqual([90, 0]);
});

test.each<[string, string, Record<string, unknown> | null | undefined]>([
  ['the channel leaves it to the game server', '{official:1}', null],
  ['nobody understands the channel', 'no JSON', null],
  ['the player may play', '', { can_game: 1 }],
  ['the game server wants to ask, too', '{"age":30}', { can_game: '1', game_req: '1' }],
  ['the service does not answer', '{"age":30}', undefined],
])('the hall goes on when %s', async (_, name, verdict) => {
  MySdk.ins.sdk = { getThirdRealName: async () => name, getRealNameUrl: () => 'https://age.example' };
  if (!name) vi.spyOn(MySdk.ins, 'getThirdRealNameStr').mockResolvedValue('');
  const failed = vi.fn();
  void sendRealName(failed);
  await settle();
  if (verdict === undefined) await called('age.example').break();
  if (verdict) await called('age.example').reply(JSON.stringify(verdict));
  const asked = calls.find(({ url }) => url.endsWith(`/${ClientCmd.REALNAME_ALERT}`));
  expect([!!asked, events.length]).toEqual(verdict === null || verdict?.game_req ? [true, 0] : [false, 1]);

  if (!asked) return;
  await asked.break(); // the hall also goes on if the request fails
  expect([failed.mock.calls.length, events.length]).toEqual([1, 1]);
});

test('a player who may not play reads why', async () => {
  MySdk.ins.sdk = { getThirdRealName: async () => '{"age":12}', getRealNameUrl: () => 'https://age.example' };
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  void sendRealName();
  await settle();
  await called('age.example').reply('{"can_game":0,"msg":"late"}');
  expect(open.mock.calls).toEqual([[expect.objectContaining({ name: 'AntiAddictionTips' }), ['late', 5]]]);
});
