// Accounts on a real server: a player can use his on every phone, and nobody else can get in.
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, readdirSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd as Cmd } from '#core/proto/ClientCmd';
import { open } from '#server';
import { checkCode } from '#server/core/codes';
import type { Player } from '#server/core/player';
import { wordsIn } from '#server/core/refusal';
import { BareClient } from '../helpers/bareClient';
import { readCodes } from '../helpers/sentCodes';

const MINUTE = 60_000;
const PASSWORD = 'shark77';
const HOME = 'owner@sea.org';

let server: Awaited<ReturnType<typeof open>>;
let now: number;
let sent: (to: string) => string;

beforeEach(async () => {
  sent = readCodes();
  server = await open({ seed: 1, vip: 3 });
  now = Date.UTC(2026, 11, 23, 4);
  Object.assign(server.world, { now: () => now });
});
afterEach(() => server.close());

class Somebody extends BareClient {
  constructor(readonly machineID: string) {
    super(() => server.port);
  }

  /** Logs in. True if the server accepts it. */
  async login(account: string, secret: { loginPass?: string; loginToken?: string }) {
    const { answer } = await this.post(Cmd.USER_LOGIN, { loginType: 1, account, machineID: this.machineID, ...secret });
    this.token = answer?.accessToken ?? this.token;
    return !!answer;
  }

  async refused(...request: Parameters<BareClient['post']>) {
    return (await this.post(...request)).refused;
  }

  /** Enters a code that was sent to the account's address, as proof of who he is. */
  async prove(emailAddress: string) {
    await this.post(Cmd.SEND_EMAIL_CODE, { emailAddress });
    return this.post(Cmd.VERIFY_EMAIL_CODE, { emailAddress, code: sent(emailAddress) });
  }

  async bind(emailAddress: string, password: string) {
    await this.post(Cmd.SEND_EMAIL_CODE, { emailAddress });
    return this.post(Cmd.CHECK_EMAIL_CODE, { emailAddress, code: sent(emailAddress), password });
  }
}

/** A player who has just given his guest account a name and a password. He has not proved with a code who he is. */
async function settled(nickName: string) {
  const owner = new Somebody(`phone-of-${nickName}`);
  await owner.visit(owner.machineID);
  const { answer } = await owner.post(Cmd.SITE_NICKNAME_PWD, { nickName, passWord: PASSWORD });
  await owner.bind(HOME, PASSWORD);
  now += 20 * MINUTE;
  return { owner, player: server.world.accounts.named(nickName)!, loginToken: answer!.loginToken };
}

test('a visitor names his account, loses the phone, forgets the password, and has everything again', async () => {
  const { owner, player, loginToken } = await settled('Captain7');
  const owned = { ...player.saved.items };

  const browser = new Somebody('another-browser');
  expect(await browser.login('captain7', { loginPass: PASSWORD })).toBe(true);
  const { answer: profile } = await browser.post(Cmd.USER_PROFILE_DISPLAY);
  expect(profile).toMatchObject({ userId: player.id, userScore: player.gold, email: HOME, isNickName: true });
  expect(await owner.refused(Cmd.USER_PROFILE_DISPLAY)).toBe(wordsIn('zh', 'login_again'));
  expect(await owner.login('Captain7', { loginToken })).toBe(true); // this phone can still log in with one tap

  await browser.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  const fields = { account: 'Captain7', newPwd: 'whale88', code: sent(HOME) };
  const reset = (await browser.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, fields)).answer;
  expect(reset?.newPwd).toBe('');
  expect(await browser.login('Captain7', { loginPass: 'whale88' })).toBe(true);
  // the login that this phone had saved no longer works
  expect(await owner.login('Captain7', { loginToken })).toBe(false);
  expect(await owner.login('Captain7', { loginPass: PASSWORD })).toBe(false);
  expect((await owner.visit(owner.machineID))?.isFirstLogin).toBe(true);
  expect(player.saved.items).toEqual(owned);
});

test('a player from another site has the same account everywhere, and a forged signature is refused', async () => {
  const come = async (machineID: string, openid: string, key: string, unionid = 'u1') => {
    const loginPass = createHash('md5').update(`${unionid}${openid}${key}`).digest('hex').toUpperCase();
    const body = { loginType: 6, machineID, account: openid, thirdId: unionid, loginPass };
    const { answer } = await new Somebody(machineID).post(Cmd.USER_LOGIN, body);
    return answer && (server.world.accounts.byToken(answer.accessToken)?.id ?? answer.account);
  };
  expect(await come('phone-1', 'anna', '')).toBeUndefined(); // the server has no key for that site
  Object.assign(server.world.options, { pageKey: '731' });
  const anna = await come('phone-1', 'anna', '731');
  expect([await come('phone-2', 'anna', '731'), await come('phone-2', 'anna', '137')]).toEqual([anna, undefined]);
  expect(await come('phone-2', 'ben', '731')).not.toBe(anna);
  await server.world.accounts.setPassword(server.world.accounts.get(anna as number)!, 'sealed');
  expect(await come('phone-1', 'anna', '731')).toBe(server.world.accounts.get(anna as number)!.name);
});

test('an outside channel’s player is known by a secret of the channel’s, also on another phone', async () => {
  const come = async (machineID: string, thirdId: string) => {
    const { answer } = await new Somebody(machineID).post(Cmd.USER_LOGIN, { loginType: 5, machineID, thirdId });
    return answer && server.world.accounts.byToken(answer.accessToken)?.id;
  };
  const secret = 'A7'.repeat(16);
  const anna = await come('phone-1', secret);
  expect(anna).toBeGreaterThan(0);
  expect(await come('phone-2', secret)).toBe(anna);
  expect(await come('phone-2', 'B7'.repeat(16))).not.toBe(anna);
  expect(await come('phone-2', 'anna')).toBeUndefined(); // without the channel's secret, anybody could say that
});

test('an answer that was lost is given again to whoever knows the password', async () => {
  const owner = new Somebody('visitors-phone');
  await owner.visit(owner.machineID);
  const name = (passWord: string) => owner.post(Cmd.SITE_NICKNAME_PWD, { nickName: 'Captain7', passWord });
  await name(PASSWORD);
  expect((await name('whale88')).refused).toBe(wordsIn('zh', 'account_named'));
  const { loginToken } = (await name(PASSWORD)).answer!;
  expect(await owner.login('Captain7', { loginToken })).toBe(true);
});

test('a device whose login was cut off still opens its account, until it has used what came after', async () => {
  const { owner, loginToken } = await settled('Captain7');
  const login = async (token: string) => {
    const fields = { loginType: 1, account: 'Captain7', machineID: owner.machineID, loginToken: token };
    return (await owner.post(Cmd.USER_LOGIN, fields)).answer?.loginToken ?? '';
  };
  let heard = '';
  for (let lost = 0; lost < 9; lost++) expect((heard = await login(loginToken))).toBeTruthy();
  const next = await login(heard);
  expect(await login(loginToken)).toBe('');
  expect(await login(next)).toBeTruthy();
  expect(await login(heard)).toBe('');
  const elsewhere = new Somebody('another-browser');
  expect(await elsewhere.login('Captain7', { loginToken: next })).toBe(false);
});

test('a changed password is confirmed, also if the first answer was lost', async () => {
  const { owner } = await settled('Captain8');
  const twice = async (cmd: Parameters<BareClient['post']>[0], fields: object) => {
    const ask = () => owner.refused(cmd, fields, `${cmd}`.padStart(16, '0'));
    return [...(await Promise.all([ask(), ask()])), await ask()];
  };
  const held = [undefined, undefined, undefined];
  await owner.post(Cmd.MODIFY_SECOND_PASSWORD, { SecondPassword: 'first1' });
  expect(await twice(Cmd.MODIFY_SECOND_PASSWORD, { SecondPassword: 'other2', oldSecondPassword: 'first1' })).toEqual(
    held,
  );
  await owner.prove(HOME);
  expect(await twice(Cmd.CHECK_REVISE_PWD, { password: 'whale88' })).toEqual(held);
  expect(await owner.login('Captain8', { loginPass: 'whale88' })).toBe(true);
});

test('a trusted device keeps all others out, until a code to the own address ends that', async () => {
  const { owner, player } = await settled('Captain7');
  await owner.prove(HOME);
  expect((await owner.post(Cmd.USER_BIND_MINCHINE, { status: 1 })).answer?.status).toBe(1);
  const browser = new Somebody('another-browser');
  expect(await browser.login('Captain7', { loginPass: PASSWORD })).toBe(false);
  expect(await owner.login('Captain7', { loginPass: PASSWORD })).toBe(true);

  await browser.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  await browser.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, { account: 'Captain7', newPwd: 'whale88', code: sent(HOME) });
  expect(await browser.login('Captain7', { loginPass: 'whale88' })).toBe(true);
  expect(player.saved.trusted).toBeUndefined();
});

test('of all browsers that he has ever used, the last ones open his account by themselves', async () => {
  const { player } = await settled('Captain7');
  const browsers = Array.from({ length: 25 }, (_, i) => new Somebody(`browser-number-${i}`));
  const tokens: string[] = [];
  for (const { machineID } of browsers) {
    const fields = { loginType: 1, account: 'Captain7', loginPass: PASSWORD, machineID };
    tokens.push((await browsers[0]!.post(Cmd.USER_LOGIN, fields)).answer!.loginToken);
  }
  expect(Object.keys(player.saved.loginTokens!).length).toBeLessThan(25);
  const opens = (i: number) => browsers[i]!.login('Captain7', { loginToken: tokens[i] });
  expect([await opens(0), await opens(20), await opens(24)]).toEqual([false, true, true]);
});

/** Somebody on another machine. */
const stranger = (name: string) => Object.assign(new Somebody(name), { page: `https://${name}` });

test('strangers who guess his password keep nobody out of a new phone, nor does what he has guessed himself', async () => {
  await settled('Captain7');
  const phone = new Somebody('new-phone');
  const guess = async (who: Somebody) => {
    for (let i = 0; i < 6; i++) await who.login('Captain7', { loginPass: `wrong${i}` });
  };
  const thief = stranger('thiefs-phone');
  await guess(thief);
  expect(await phone.login('Captain7', { loginPass: PASSWORD })).toBe(true);
  const again = { loginType: 1, account: 'Captain7', machineID: thief.machineID, loginPass: 'wrong6' };
  expect(await thief.refused(Cmd.USER_LOGIN, again)).toBe(wordsIn('zh', 'login_tooOften'));

  const another = new Somebody('another-phone');
  await guess(another);
  await another.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  const fields = { account: 'Captain7', newPwd: 'whale88', code: sent(HOME) };
  await another.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, fields);
  expect(await another.login('Captain7', { loginPass: 'whale88' })).toBe(true);
});

test('strangers who ask for codes in his name leave him his own, and all together have a dozen guesses', async () => {
  await settled('Captain7');
  const phone = new Somebody('new-phone');
  const ask = (who: Somebody) => who.refused(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  const enter = (who: Somebody, code: string) =>
    who.refused(Cmd.USER_FPWD_CHECKCODE_EMAIL, { account: 'Captain7', newPwd: 'whale88', code });
  const thief = stranger('thiefs-phone');
  for (let i = 0; i < 10; i++) {
    await ask(thief);
    now += 2 * MINUTE;
  }
  expect([await ask(thief), await ask(phone)]).toEqual([wordsIn('zh', 'account_codesEnough'), undefined]);
  const player = server.world.accounts.named('Captain7')!;
  for (let i = 0; i < 12; i++)
    expect(() => checkCode(player, server.world, HOME, 'wrong', 'forgotten', `bot ${i % 4}`)).toThrow();
  expect(await enter(phone, sent(HOME))).toBe(wordsIn('zh', 'account_codeWrong'));
  now += MINUTE;
  await ask(phone);
  expect(await enter(phone, sent(HOME))).toBeUndefined();
});

test('another phone takes a code to the old address and one to the new, without a pause between them', async () => {
  const { owner, player } = await settled('Captain7');
  const phone = '13800000000';
  await owner.post(Cmd.SEND_EMAIL_CODE, { emailAddress: HOME });
  expect(await owner.refused(Cmd.SEND_PHONE_CODE, { phoneNumber: phone })).toBe(wordsIn('zh', 'account_codeSent'));
  await owner.post(Cmd.VERIFY_EMAIL_CODE, { emailAddress: HOME, code: sent(HOME) });
  await owner.post(Cmd.SEND_PHONE_CODE, { phoneNumber: phone });
  await owner.post(Cmd.CHECK_REVISE_BIND, { phone, code: sent(phone) });
  expect(player.saved.features.standing).toMatchObject({ email: phone });
});

test('the owner’s login elsewhere proves nothing for whoever still holds his open game', async () => {
  const { owner, player, loginToken } = await settled('Captain7');
  await owner.login('Captain7', { loginToken });
  await owner.connect();
  const before = player.saved.password;
  expect(await new Somebody('another-browser').login('Captain7', { loginPass: PASSWORD })).toBe(true);
  expect(await owner.ask(Cmd.CHECK_REVISE_PWD, { password: 'thief77' })).toMatchObject({
    msg: wordsIn('zh', 'login_again'),
  });
  expect(player.saved.password).toBe(before);
});

test('a guest, the owner of a phone and a thief with the right password each end up with what is theirs', async () => {
  const { accounts } = server.world;
  const guest = new Somebody('first-phone');
  await guest.visit(guest.machineID);
  const own = accounts.all[0]!;
  own.trade({ [ITEM.gold]: 777 });
  await guest.bind('guest@sea.org', '');

  // after the player has set a password on another device, this one knows the account, but has to ask for the password
  const second = new Somebody('second-phone');
  await second.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: own.name });
  const reset = { account: own.name, newPwd: PASSWORD, code: sent('guest@sea.org') };
  await second.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, reset);
  const { machineID } = guest;
  const saved = { loginType: 4, account: machineID, machineID, userId: own.id };
  expect((await guest.post(Cmd.USER_LOGIN, saved)).answer).toMatchObject({ account: own.name, accessToken: '' });
  expect(accounts.all).toHaveLength(1);
  expect(await guest.login(own.name, { loginPass: PASSWORD })).toBe(true);
  expect((await guest.post(Cmd.USER_PROFILE_DISPLAY)).answer).toMatchObject({ userId: own.id, userScore: own.gold });

  const { owner, player } = await settled('Captain7');
  const phone = '13800000000';
  await owner.prove(HOME);
  await owner.post(Cmd.SEND_PHONE_CODE, { phoneNumber: phone });
  await owner.post(Cmd.CHECK_REVISE_BIND, { phone, code: sent(phone) });

  const thief = new Somebody('thiefs-phone');
  await thief.visit(thief.machineID);
  const thiefs = accounts.all.at(-1)!;
  const before = stateOf(player);
  expect(await thief.login('Captain7', { loginPass: PASSWORD })).toBe(true);
  const mail = 'thief@evil.org';
  await thief.post(Cmd.SEND_EMAIL_CODE, { emailAddress: mail });
  const code = sent(mail);
  const proveFirst = wordsIn('zh', 'account_proveFirst');
  const takeOver = [
    await thief.refused(Cmd.CHECK_EMAIL_CODE, { emailAddress: mail, code, password: PASSWORD }),
    await thief.refused(Cmd.CHECK_REVISE_BIND, { phone: '13900000000', code }),
    await thief.refused(Cmd.CHECK_REVISE_PWD, { password: 'thief77' }),
    await thief.refused(Cmd.USER_BIND_MINCHINE, { status: 1 }),
  ];
  expect(takeOver).toEqual(takeOver.map(() => proveFirst));

  await owner.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  await owner.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, { account: 'Captain7', newPwd: 'whale88', code: sent(phone) });
  expect(await thief.refused(Cmd.USER_PROFILE_DISPLAY)).toBe(wordsIn('zh', 'login_again'));
  expect(await thief.login('Captain7', { loginPass: PASSWORD })).toBe(false);
  expect(await owner.login('Captain7', { loginPass: 'whale88' })).toBe(true);
  const { items, standing } = before;
  expect(stateOf(player)).toMatchObject({ items, standing });

  await thief.visit(thief.machineID);
  expect((await thief.post(Cmd.USER_PROFILE_DISPLAY)).answer?.userId).toBe(thiefs.id);
});

test('names that only look different are nobody’s, and whoever registers again gets the answer that was lost', async () => {
  const somebody = new Somebody('somebodys-phone');
  const register = (Account: string, LoginPass = PASSWORD, { machineID: MachineID } = somebody) =>
    somebody.post(Cmd.USER_REGISTE, { Account, LoginPass, MachineID });
  await register('Annie77');
  for (const _ of 'ab') expect((await register('Annie77')).answer?.loginToken).toBeTruthy();
  const thief = new Somebody('thiefs-phone'); // somebody else's phone, which may stay locked out
  expect((await register('Annie77', PASSWORD, thief)).refused).toBe(wordsIn('zh', 'login_nameTaken'));
  expect((await register('annie77', 'whale88')).refused).toBe(wordsIn('zh', 'login_nameTaken'));
  const words = ['Annie７7', 'Аnnie77', 'Annie 77', 'Annie', '七个字的名字啊'].map(
    async (name) => (await register(name)).refused,
  );
  expect(new Set(await Promise.all(words))).toEqual(new Set([wordsIn('zh', 'nickname_limit')]));
  expect((await register('Bonnie7', 'shark7712345')).refused).toBe(wordsIn('zh', 'password_limit'));
  expect(server.world.accounts.all).toHaveLength(1);
});

/** Everything that can open the account, and what is in it. */
const stateOf = ({ saved }: Player) => {
  const { countedAt: _, features, ...rest } = saved;
  return structuredClone({ ...rest, standing: features.standing, identity: features.identity });
};

test('an hour of forged requests changes nobody’s account', async () => {
  const { owner, player, loginToken } = await settled('Captain7');
  await owner.login('Captain7', { loginToken }); // and leaves his phone on the table, with the game open
  const visitor = new Somebody('somebodys-phone');
  await visitor.visit(visitor.machineID);
  await visitor.bind('visitor@sea.org', '');
  now += 20 * MINUTE;
  const victims = server.world.accounts.all;
  const before = victims.map(stateOf);

  const thief = new Somebody('thiefs-phone');
  await thief.visit(thief.machineID);
  const mail = 'thief@evil.org';
  const guess = (digits: number) => String(Math.floor(Math.random() * 10 ** digits)).padStart(digits, '0');
  const allowed = new Set<string>();
  const end = now + 60 * MINUTE;
  for (; now < end; now += 30_000) {
    const password = `pass${guess(4)}`;
    const fromOutside = [
      thief.post(Cmd.USER_LOGIN, {
        loginType: 1,
        account: 'Captain7',
        loginPass: password,
        machineID: owner.machineID,
      }),
      thief.post(Cmd.USER_LOGIN, {
        loginType: 1,
        account: 'Captain7',
        loginToken: guess(48),
        machineID: owner.machineID,
      }),
      thief.post(Cmd.USER_FPWD_CHECKCODE_EMAIL, { account: 'Captain7', newPwd: password, code: guess(6) }),
      thief.post(Cmd.USER_REGISTE, { Account: 'captain7', LoginPass: password, MachineID: thief.machineID }),
      thief.post(Cmd.SITE_NICKNAME_PORT, { nickName: player.name }),
      thief.post(Cmd.CHECK_EMAIL_CODE, { emailAddress: HOME, code: guess(6) }),
      thief.post(Cmd.UPDATE_USER_FACEICON, { faceIconUrl: 'https://evil.org/who-looks.jpg' }),
    ];
    // whoever finds the phone can read his own mail, but not that of the owner
    await owner.post(Cmd.SEND_EMAIL_CODE, { emailAddress: mail });
    const code = sent(mail);
    const onOpenPhone = [
      owner.post(Cmd.CHECK_EMAIL_CODE, { emailAddress: mail, code }),
      owner.post(Cmd.CHECK_EMAIL_CODE, { emailAddress: mail, code, password }),
      owner.post(Cmd.VERIFY_EMAIL_CODE, { emailAddress: mail, code }),
      owner.post(Cmd.CHECK_OLD_BIND, { idCard: '11010119900307123X', phone: HOME, code }),
      owner.post(Cmd.CHECK_REVISE_BIND, { phone: '13800000000', code }),
      owner.post(Cmd.CHECK_REVISE_PWD, { password, phoneNumber: mail, code }),
      owner.post(Cmd.SITE_NICKNAME_PWD, { nickName: 'Thief007', passWord: password }),
      owner.post(Cmd.USER_BIND_MINCHINE, { status: 1 }),
      owner.post(Cmd.USER_BIND_MINCHINE, { status: 1, phoneNumber: mail, code }),
      owner.post(Cmd.CHECK_EVERYDAY_MONEY, { limitMoneyOfDay: 100, idCard: '', phoneNumber: mail, code }),
    ];
    const named = { nickName: 'Thief007', passWord: password };
    onOpenPhone.push(visitor.post(Cmd.SITE_NICKNAME_PORT, named), visitor.post(Cmd.SITE_NICKNAME_PWD, named));
    for (const reply of await Promise.all([...fromOutside, ...onOpenPhone]))
      if (reply.answer) allowed.add(JSON.stringify(reply.answer));
    await thief.post(Cmd.USER_FPWD_SENDCODE_EMAIL, { nickname: 'Captain7' });
  }
  expect([...allowed]).toEqual([]);
  expect(victims.slice(0, before.length).map(stateOf)).toEqual(before);
  now += 5 * MINUTE;
  expect(await owner.login('Captain7', { loginPass: PASSWORD })).toBe(true);
});

/** The first bytes of a JPEG file with so many pixels. */
const jpeg = (side: number, length = 200) => {
  const bytes = new Uint8Array(length);
  bytes.set([0xff, 0xd8, 0xff, 0xe0, 0, 4, 0, 0, 0xff, 0xc0, 0, 17, 8, side >> 8, side & 255, side >> 8, side & 255]);
  return bytes;
};

/** The address at which the picture can be seen, if the server takes it. */
async function uploadBy(token: string, bytes: Uint8Array<ArrayBuffer>) {
  const url = `http://localhost:${server.port}/api/avatar`;
  const response = await fetch(url, { method: 'POST', headers: { token }, body: bytes });
  return (await response.json()).address as string | undefined;
}

test("a player's picture is small, and stored on this server", async () => {
  const owner = new Somebody('visitors-phone');
  await owner.visit(owner.machineID);
  const upload = (bytes: Uint8Array<ArrayBuffer>, token = owner.token) => uploadBy(token, bytes);
  const pictures = [
    new Uint8Array(300),
    new TextEncoder().encode('<script>'.repeat(50)),
    jpeg(20_000),
    jpeg(256, 300_000),
  ];
  expect(await Promise.all(pictures.map((picture) => upload(picture)))).toEqual(pictures.map(() => undefined));
  const faceIconUrl = await upload(jpeg(256));
  expect((await owner.post(Cmd.UPDATE_USER_FACEICON, { faceIconUrl })).answer?.faceIconUrl).toBe(faceIconUrl);

  // the phone's app sends a photo with a ticket instead of a login, and the player then chooses it by its name
  const name = '20261223/20/7_1798054002.png';
  const ticket = (await owner.post(Cmd.LOGIN_UPLOAD_TOKEN, { content: `PUT\n\n${name}` })).answer!.loadToken;
  const sent = [await upload(jpeg(200), ticket), await upload(jpeg(100), ticket)];
  expect(sent).toEqual([expect.stringContaining('/faces/'), undefined]);
  const worn = await owner.post(Cmd.UPDATE_USER_FACEICON, { faceIconUrl: name });
  expect(worn.answer?.faceIconUrl).toBe(sent[0]);
});

test('pictures that nobody shows any more are not kept, but those of another server in the same folder are', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'gunners-'));
  mkdirSync(join(folder, 'faces'));
  writeFileSync(join(folder, 'faces/theirs.jpg'), '');
  utimesSync(join(folder, 'faces/theirs.jpg'), 0, 0);
  await server.close();
  server = await open({ save: join(folder, 'accounts.json') });
  const owner = new Somebody('visitors-phone');
  await owner.visit(owner.machineID);
  const faces = () => readdirSync(join(folder, 'faces'));
  for (const side of [100, 101]) {
    const faceIconUrl = await uploadBy(owner.token, jpeg(side));
    await owner.post(Cmd.UPDATE_USER_FACEICON, { faceIconUrl });
  }
  const shown = server.world.accounts.all[0]!.saved.faceIcon.split('/').pop();
  const kept = server.world.shared.keep('faces', () => ({ 'accounts.json': {} as Record<string, number> }));
  for (const name of Object.keys(kept['accounts.json'])) kept['accounts.json'][name] = 0;
  const next = await uploadBy(owner.token, jpeg(102));
  expect(faces().sort()).toEqual([shown, next!.split('/').pop(), 'theirs.jpg'].sort());
});

test('a card proves the name once and is not kept; children go to bed at ten', async () => {
  const player = new Somebody('visitors-phone');
  await player.visit(player.machineID);
  const show = (idNumber: string, realName = '王小明') => player.post(Cmd.REALNAME_PORT, { realName, idNumber });
  const notice = async () => (await player.post(Cmd.REALNAME_ALERT)).answer?.code;
  const child = '11010120150307123X';
  for (const wrong of ['110101201513071233', '11010120150307123x', '110101209903071235', '110101201503071234']) {
    expect((await show(wrong)).refused).toBe(wordsIn('zh', 'id_error'));
  }
  expect((await show(child, 'Tom')).refused).toBe(wordsIn('zh', 'name_limit'));
  // at noon in China, children may play
  expect((await show(child)).answer).toMatchObject({ flag: true, canGame: true });
  expect((await show('110101199003071233')).refused).toBe(wordsIn('zh', 'id_error'));
  expect(JSON.stringify(server.world.accounts.all.map(({ saved }) => saved))).not.toContain(child);
  expect(await notice()).toBe(100);
  now += 10 * 60 * MINUTE;
  expect(await notice()).toBe(3);
});
