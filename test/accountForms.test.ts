// The windows of the account: whom they offer what, and what the device remembers even if a window has closed before the
// answer.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import type { Failed } from '#core/net/pending';
import { senders } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { UserInfo } from '#core/player/UserInfo';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { TipsLayer } from '#core/popups/TipsLayer';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { readHistory, remember } from '#core/session/history';
import { Button } from '#engine/button';
import type { Component } from '#engine/component';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { AccountSafetyCenter } from '#features/account/AccountSafetyCenter';
import { AntiAddictionTips1 } from '#features/account/AntiAddictionTips1';
import { BindPhoneNumLayer } from '#features/account/BindPhoneNumLayer';
import { BindPhoneNumLayer1 } from '#features/account/BindPhoneNumLayer1';
import { ChangeBindPhoneLayer } from '#features/account/ChangeBindPhoneLayer';
import { ForgetPassword } from '#features/account/ForgetPassword';
import { PersonalInformation } from '#features/account/PersonalInformation';
import { ChangeBindNode } from '#features/account/pages/ChangeBindNode';
import { RealNameAndAccount } from '#features/account/RealNameAndAccount';
import { RealNameTips1 } from '#features/account/RealNameTips1';
import { SafetyCenter } from '#features/account/SafetyCenter';
import { SetAccountPassword } from '#features/account/SetAccountPassword';
import { ChangeWarehousePasswordLayer } from '#features/bag/password/ChangeWarehousePasswordLayer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

const { mUserInfo } = GameUtil.instance;
const left = vi.fn();
/** The requests of a test, each with a function that answers it; null is a refusal. */
const asked: {
  cmd: ClientCmd;
  fields: unknown;
  answer: (fields: object | null) => Promise<void>;
  /** The player has waited too long; the answer may still come. */
  stall: Failed;
}[] = [];

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  senders.login = senders.game = () => {}; // closing scenes may still send something, which no test waits for
  senders.recall = async () => {};
  senders.web = (cmd, fields, answered, stall = null) => {
    const answer = async (reply: object | null) => {
      answered?.(reply as never);
      await playScene(0.5);
    };
    asked.push({ cmd, fields, answer, stall });
  };
});

beforeEach(async () => {
  await openScene();
  switchOff();
  Object.assign(mUserInfo, new UserInfo());
  PlayerData.userId = 7;
  asked.length = 0;
  left.mockClear();
  vi.spyOn(WebSocketUtil, 'closeSocket').mockImplementation(left);
});

async function open<C extends Component>(view: ViewEntry<never>, type: new () => C, data?: unknown) {
  await resources.load(view.path);
  PopLayerManager.popView(view as ViewEntry<unknown>, data);
  await playScene(0.5);
  return PopLayerManager.getPopView(view)!.getBelow(type)!;
}
const isOpen = (view: ViewEntry<never>) => PopLayerManager.isPopLayerExists(view);

/** Taps "OK" in the box that is open. */
async function readBox() {
  PopLayerManager.getPopView(views.TipsLayer_1)!.findBelow('btnSure')!.get(Button)!.click();
  await playScene(0.5);
}

test.each<[string, Partial<UserInfo>, string[], ViewEntry<never>]>([
  ['a visitor', {}, ['setNickNameBtn', 'bindPhoneNode'], views.BindPhoneNumLayer],
  ['a name without an address', { isNicknameLogin: true }, ['bindPhoneNode'], views.BindPhoneNumLayer],
  [
    'an address that was not confirmed lately',
    { isNicknameLogin: true, bindPhoneNum: 'owner@sea.org' },
    ['boundNode', 'safetyCenterNode'],
    views.BindPhoneNumLayer1,
  ],
  [
    'an address that was',
    { isNicknameLogin: true, bindPhoneNum: 'owner@sea.org', checkPhone: true },
    ['boundNode', 'safetyCenterNode'],
    views.SafetyCenter,
  ],
])('the profile shows %s what is still to do', async (_, info, shown, next) => {
  Object.assign(mUserInfo, info);
  const profile = await open(views.PersonalInformation, PersonalInformation);
  const ways = ['setNickNameBtn', 'bindPhoneNode', 'boundNode', 'safetyCenterNode'] as const;
  expect(ways.filter((way) => profile[way].active)).toEqual(shown);
  profile.setNickNameClick();
  const isOwner = !info.bindPhoneNum || !!info.checkPhone;
  expect(isOpen(isOwner ? views.SetAccountPassword : views.BindPhoneNumLayer1)).toBe(true);
  if (info.bindPhoneNum) expect(profile.boundNode.text).toContain('own****ea.org');
  profile.accountSafetyCenter();
  expect(isOpen(next)).toBe(true);
});

test('an account gets its name once, and this device knows it even when the window has closed meanwhile', async () => {
  remember({ nickName: 'Wave1234', machineId: 'm', userId: '7', loginType: '4', account: 'm' });
  const form = await open(views.SetAccountPassword, SetAccountPassword);
  form.nickEditBox.type('Captain7');
  // some keyboards write Latin letters like this
  for (const box of [form.pwdEditBox, form.rePwdEditBox]) box.type('ｓｈａｒｋ７７ ');
  void form.confirmBtnClick();
  form.closeBtnClick();
  await playScene(0.5);
  expect(asked.map(({ fields }) => fields)).toEqual([{ nickName: 'Captain7', passWord: 'shark77' }]);
  await asked[0]!.answer({ result: true, loginToken: 'token' });
  expect(mUserInfo).toMatchObject({ nickName: 'Captain7', isNicknameLogin: true });
  const saved = { nickName: 'Captain7', account: 'Captain7', loginType: '1', loginToken: 'token' };
  expect(readHistory()[0]).toMatchObject(saved);
});

test.each([
  ['and a password needs that to bind an address', '', 1],
  ['alone binds an address without one', 'sea@wave.org', 4],
])('an account with a name %s', async (_, emailAddress, loginType) => {
  mUserInfo.resetUserInfo({ userId: 7, isNickName: true, loginType } as Parameters<UserInfo['resetUserInfo']>[0]);
  const form = await open(views.BindPhoneNumLayer, BindPhoneNumLayer);
  form.editbox_emailnum.type('sea@wave.org');
  form.code.type('123456');
  void form.sendPhoneNumberClick();
  expect(asked.map(({ fields }) => (fields as { emailAddress: string }).emailAddress).join()).toBe(emailAddress);
});

test('a visitor whose code is too old for the server is asked for another one', async () => {
  Object.assign(mUserInfo, { bindPhoneNum: '13800000000', checkPhone: true });
  const form = await open(views.SetAccountPassword, SetAccountPassword);
  for (const box of [form.nickEditBox, form.pwdEditBox, form.rePwdEditBox]) box.type('Captain7');
  void form.confirmBtnClick();
  await playScene(0.5);
  await asked[0]!.answer(null);
  (await open(views.PersonalInformation, PersonalInformation)).setNickNameClick();
  expect(isOpen(views.BindPhoneNumLayer1)).toBe(true);
});

test('a code goes to the own address alone, and holds when a name is refused', async () => {
  mUserInfo.bindPhoneNum = 'owner@sea.org';
  const verify = await open(views.BindPhoneNumLayer1, BindPhoneNumLayer1, views.SetAccountPassword);
  verify.editbox_emailnum.type('owner@see.org');
  verify.getVerifyCodeBtnClick();
  await playScene(0.5);
  const words = stage.scene!.getBelow(TipsLayer)?.label_content.text;
  expect([asked, words]).toEqual([[], '与账号绑定的信息不符']);
  verify.editbox_emailnum.type('owner@sea.org');
  verify.code.type('123456');
  verify.sendPhoneNumberClick();
  await asked[0]!.answer({ emailAddress: 'owner@sea.org' });
  verify.closeBtnClick();

  const form = await open(views.SetAccountPassword, SetAccountPassword);
  for (const box of [form.nickEditBox, form.pwdEditBox, form.rePwdEditBox]) box.type('Captain7');
  void form.confirmBtnClick();
  await playScene(0.5);
  await asked[1]!.answer(null);
  form.closeBtnClick();
  await playScene(0.5);
  (await open(views.PersonalInformation, PersonalInformation)).setNickNameClick();
  expect([views.BindPhoneNumLayer1, views.SetAccountPassword].map(isOpen)).toEqual([false, true]);
});

test('who has closed the form before his code is accepted reads so, and is led nowhere', async () => {
  mUserInfo.bindPhoneNum = 'owner@sea.org';
  const verify = await open(views.BindPhoneNumLayer1, BindPhoneNumLayer1, views.SetAccountPassword);
  verify.editbox_emailnum.type('owner@sea.org');
  verify.code.type('123456');
  verify.sendPhoneNumberClick();
  verify.closeBtnClick();
  await playScene(0.5);
  await asked[0]!.answer({ emailAddress: 'owner@sea.org' });
  await readBox();
  expect([mUserInfo.checkPhone, isOpen(views.SetAccountPassword)]).toEqual([true, false]);
});

test('a forgotten password that is set anew holds, and the player reads so, also when the answer comes late', async () => {
  remember({
    nickName: 'Captain7',
    machineId: 'm',
    userId: '7',
    loginType: '1',
    account: 'Captain7',
    loginToken: 'old',
  });
  const form = await open(views.ForgetPassword, ForgetPassword);
  form.editbox_nickname.type('Captain7');
  for (const box of [form.editbox_newpassword, form.editbox_passwordagain]) box.type('whale88');
  form.editbox_code.type('123456');
  void form.resetPasswordBtnClick();
  asked[0]!.stall!();
  await playScene(0.5);
  await asked[0]!.answer({});
  expect(readHistory()[0]!.loginToken).toBeUndefined();
  await readBox();
  expect(isOpen(views.ForgetPassword)).toBe(false);
});

test('a late answer closes no safety centre that the player has opened since', async () => {
  const phone = await open(views.ChangeBindPhoneLayer, ChangeBindPhoneLayer);
  phone.editbox_new_phonenum.type('13800000000');
  void phone.setNewBindBtnClick();
  phone.closeBtnClick();
  const password = await open(views.ChangeWarehousePasswordLayer, ChangeWarehousePasswordLayer);
  for (const box of [password.editbox_newpassword, password.editbox_passwordagain]) box.type('whale88');
  void password.changePasswordBtnClick();
  password.closeBtnClick();
  await open(views.SafetyCenter, SafetyCenter);
  for (const { answer } of [...asked]) {
    await answer({});
    await readBox();
  }
  expect([asked.length, isOpen(views.SafetyCenter)]).toEqual([2, true]);
});

test('a password that is too long is refused, not cut: the player would not know what it is', async () => {
  const form = await open(views.SetAccountPassword, SetAccountPassword);
  const boxes = [form.nickEditBox, form.pwdEditBox, form.rePwdEditBox];
  const right = ['Captain77777', 'shark77777', 'shark77777'];
  const submit = async (texts: string[]) => {
    boxes.forEach((box, i) => void box.type(texts[i]!));
    void form.confirmBtnClick();
    await playScene(0.5);
    return asked.length;
  };
  expect(await submit([`${right[0]}7`, right[1]!, right[2]!])).toBe(0);
  expect(await submit([right[0]!, `${right[1]}7`, `${right[2]}7`])).toBe(0);
  expect(await submit(right)).toBe(1);
});

test('another code can be had after a minute, or at once when none was sent', async () => {
  const form = await open(views.BindPhoneNumLayer, BindPhoneNumLayer);
  const mayAsk = () => form.sender.getCodeBtn.interactable;
  form.editbox_emailnum.type('write to a@b.c');
  form.getVerifyCodeBtnClick();
  expect(asked).toEqual([]);
  form.editbox_emailnum.type('a@b.c');
  form.getVerifyCodeBtnClick();
  expect([asked[0]?.cmd, mayAsk()]).toEqual([ClientCmd.SEND_EMAIL_CODE, false]);
  await asked[0]!.answer(null);
  expect(mayAsk()).toBe(true);
});

test('the settings show one page at a time, and a new binding comes after the old one is confirmed', async () => {
  const settings = await open(views.AccountSafetyCenter, AccountSafetyCenter);
  const shown = () => settings.pages.map(({ active }) => active);
  settings.tabs[2]!.click();
  expect(shown()).toEqual([false, false, true, false]);
  settings.tabs[0]!.click();
  expect(shown()).toEqual([true, false, false, false]);

  const page = settings.pages[0]!.get(ChangeBindNode)!;
  const steps = () => [page.confirmCurNode.active, page.setNewBindNode.active];
  page.editbox_old_ID.type('11010119900307123X');
  page.editbox_old_phonenum.type('owner@sea.org');
  void page.confirmCurBindBtnClick();
  expect([asked, steps()]).toEqual([[], [true, false]]); // the player has not entered the code yet
  page.editbox_old_code.type('123456');
  void page.confirmCurBindBtnClick();
  await asked[0]!.answer({ result: 1 });
  expect(steps()).toEqual([false, true]);
});

test('a notice that counts down ends the game; whoever closes it or its form before is asked', async () => {
  const notice = await open(views.AntiAddictionTips1, AntiAddictionTips1, ['late', 5]);
  expect(notice.countdownNode.active).toBe(true);
  vi.spyOn(PlayerData, 'getServerTime').mockReturnValue(PlayerData.getServerTime() + 5000);
  await playScene(1.5);
  expect(left).toHaveBeenCalledOnce();

  await openScene();
  await resources.loadAll([views.realAuthLayer.path, views.TipsLayer_1.path]);
  const reminder = await open(views.RealNameTips1, RealNameTips1, ['who are you?', 60]);
  const choose = async (name: string) => {
    await playScene(0.5);
    PopLayerManager.getPopView(views.TipsLayer_1)!.findBelow(name)!.get(Button)!.click();
    await playScene(0.5);
  };
  reminder.closeBtnClick();
  await choose('btnCancel');
  expect([left.mock.calls.length, isOpen(views.RealNameTips1)]).toEqual([1, true]);
  reminder.goToRealNameAuth();
  await playScene(0.5);
  PopLayerManager.getPopView(views.realAuthLayer)!.getBelow(RealNameAndAccount)!.closeBtnClick();
  await choose('btnSure');
  expect(left).toHaveBeenCalledTimes(2);
});
