// Mails wait for the player, and each attachment can be claimed once.
import { beforeAll, expect, test, vi } from 'vitest';
import { SECOND } from '#core/base/days';
import { ITEM } from '#core/items/ids';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { PropPrefab } from '#core/popups/PropPrefab';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { MailItems } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { resources } from '#engine/resources';
import { ageOf, cutTitle, letterOf } from '#features/mail/letters';
import { MailLayer } from '#features/mail/MailLayer';
import en from '#resources/lang/en';
import zh from '#resources/lang/zh';
import zhTw from '#resources/lang/zh_tw';
import { FROM, sendMail } from '#server/core/mailBox';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { USER_EMAIL_INFO, READ_USER_EMAIL, GET_USER_EMAIL_ACCESSORY, DEL_USER_EMAIL, REDPOINT_REFRESH } = ClientCmd;
const DAY = 86400_000;
/** Among the pictures of a mail: something waits in it, and it has not been read. */
const UNREAD = 2;

const mailsOf = (guest: Guest) => guest.ask(USER_EMAIL_INFO, null).item;
const titles = (guest: Guest) => mailsOf(guest).map((mail) => letterOf(mail).title);

test('a newcomer finds a gift, and takes it once', () => {
  const { world } = openWorld();
  const anna = new Guest(world, 'anna');
  const [welcome] = mailsOf(anna);
  expect([letterOf(welcome!).title, welcome!.isItemReceived]).toEqual(['欢迎登船！', 1]);
  const { gold } = anna.player;
  const id = String(welcome!.userEmailId);
  anna.ask(DEL_USER_EMAIL, { userEmailId: id }); // a mail with something attached can't be deleted
  const { awards, tr } = anna.ask(GET_USER_EMAIL_ACCESSORY, { userEmailId: `${id},${id},99` });
  expect([awards[0], tr!.score]).toMatchObject([{ id: ITEM.gold, count: 3000 }, gold + 3000]);
  expect(anna.refused(GET_USER_EMAIL_ACCESSORY, { userEmailId: id })).toBe('mail_nothingLeft');
  expect(mailsOf(anna)[0]!.isRead).toBe(1); // or its red mark would stay
  anna.ask(DEL_USER_EMAIL, { userEmailId: id });
  expect([anna.player.gold, mailsOf(anna)]).toEqual([gold + 3000, []]);
});

test('a letter from an event lights the badge until it is read, and is nobody else’s', () => {
  holdTimers();
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna'), new Guest(world, 'ben')];
  for (const { userEmailId } of mailsOf(anna)) anna.ask(READ_USER_EMAIL, { userEmailId });
  const isLit = () => {
    vi.advanceTimersByTime(SECOND);
    return !!anna.heardOf(REDPOINT_REFRESH).findLast(({ id }) => id === RedPointID.RP_Email)?.redpoint?.show;
  };
  const before = isLit();
  sendMail(anna.player, world, { words: 'mail_log', params: [3, 50], items: [[ITEM.lock, 1]], from: FROM.event });
  const [letter] = mailsOf(anna);
  expect([before, isLit(), letter!.mailType, letterOf(letter!).txt.includes('3 条鱼')]).toEqual([false, true, 2, true]);
  expect(ben.refused(GET_USER_EMAIL_ACCESSORY, { userEmailId: String(letter!.userEmailId) })).toBe('mail_nothingLeft');
  anna.ask(READ_USER_EMAIL, { userEmailId: letter!.userEmailId });
  expect(isLit()).toBe(false);
});

test('a player who comes back on another day finds a mail about his catches', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  const come = () => anna.comeIn();
  anna.player.did('caught', { room: 1, fishType: 2, multiple: 2, score: 40 });
  come();
  expect(titles(anna)).toHaveLength(1);
  clock.now += DAY;
  come();
  come();
  clock.now += DAY; // there is no mail about a day without a catch
  come();
  expect(titles(anna)).toEqual(['您的航海日志', '欢迎登船！']);
});

test.each([
  [`${'a'.repeat(15)}鱼`, 16, `${'a'.repeat(15)}...`],
  [`${'a'.repeat(15)}鱼`, 20, `${'a'.repeat(15)}鱼`],
  ['鱼'.repeat(8), 16, '鱼'.repeat(8)],
])('the title %s in %i', (title, most, shown) => {
  expect(cutTitle(title, most)).toBe(shown);
});

test.each([en, zh, zhTw])('titles of letters are never cut in the list', (words) => {
  const written = Object.entries(words).filter(([key]) => /^mail_.+_title$/.test(key));
  expect(written.length).toBeGreaterThan(5);
  for (const [, title] of written) expect(cutTitle(title, 16)).toBe(title);
});

test('content that cannot be read is an empty letter, and ages never lie in the future', () => {
  for (const content of ['', '{', 'null', '7', '{"title":{"x":1}}']) expect(letterOf({ content }).title).toBe('');
  expect(ageOf(5000, 0)).toBe(ageOf(0, 5000));
  expect(ageOf(0, 30 * 60_000)).toMatch(/^30/);
});

// ── the window ──

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
});

test('a mail counts as read when the server knows, whichever is shown by then', async () => {
  const scene = await openScene();
  await resources.load(ViewConstantVals.MailLayer.path);
  const reads: (() => void)[] = [];
  senders.web = (cmd, _fields, answered) => void (cmd === READ_USER_EMAIL && reads.push(() => answered?.({} as never)));
  const content = JSON.stringify({ accessory: `${ITEM.ticket},5;${ITEM.gold},5` });
  const item = [1, 2].map((userEmailId) => ({ userEmailId, content, isRead: 0, isItemReceived: 1, mailType: 9 }));
  PopLayerManager.popView(ViewConstantVals.MailLayer, { item } as never);
  await playScene(1);
  const box = scene.getBelow(MailLayer)!;
  expect(box.attachmentRow.children.map((cell) => cell.get(PropPrefab)!.count.text)).toEqual(['x5', '5']);
  const fresh = () => box.mailList.items.slice(0, 2).map(({ mailStatus }) => mailStatus[UNREAD]!.active);
  box.mailList.items[1]!.click();
  reads[0]!();
  await playScene(0.1);
  expect(fresh()).toEqual([false, true]);
  reads[1]!();
  await playScene(0.1);
  expect(fresh()).toEqual([false, false]);
});

test('the red mark stays lit for a letter that came while the others were read', async () => {
  const scene = await openScene();
  await resources.load(ViewConstantVals.MailLayer.path);
  senders.web = (cmd, _fields, answered) => void (cmd === READ_USER_EMAIL && answered?.({} as never));
  const isLitAfter = async (...news: number[]) => {
    const para = JSON.stringify(news.map((paraValue) => ({ paraValue })));
    PlayerData.refreshRedPoint({ redpoint: { id: RedPointID.RP_Email, show: true, para } });
    const item = [{ userEmailId: 1, content: '{}', isRead: 0 }];
    PopLayerManager.popView(ViewConstantVals.MailLayer, { item } as never);
    await playScene(1);
    scene.getBelow(MailLayer)!.closeBtnClick();
    await playScene(1);
    return PlayerData.getRedDataById(RedPointID.RP_Email)?.show;
  };
  expect([await isLitAfter(2, 1), await isLitAfter(1)]).toEqual([true, false]);
});

test('what has been claimed no longer waits in its letter, also when the answer came late', async () => {
  const scene = await openScene();
  await resources.loadAll([ViewConstantVals.MailLayer.path, ViewConstantVals.CongratulationsLayer.path]);
  const letters = (isItemReceived: number) => ({
    item: [{ userEmailId: 1, content: JSON.stringify({ accessory: `${ITEM.ticket},5` }), isRead: 1, isItemReceived }],
  });
  const { recall } = senders;
  senders.recall = async () => {};
  senders.web = (cmd, _fields, answered, failed) => {
    if (cmd === USER_EMAIL_INFO) answered?.(letters(MailItems.taken) as never);
    if (cmd !== GET_USER_EMAIL_ACCESSORY) return;
    failed?.();
    answered?.({ awards: [] } as never);
  };
  PopLayerManager.popView(ViewConstantVals.MailLayer, letters(MailItems.wait) as never);
  await playScene(1);
  const box = scene.getBelow(MailLayer)!;
  box.claimClick();
  await playScene(0.5);
  senders.recall = recall;
  expect(box.claimBtn.node.active).toBe(false);
});
