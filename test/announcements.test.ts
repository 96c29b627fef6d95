// The board: which activities and announcements are new to a player, by the server and by the marks on the tabs, and its pages.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { resources } from '#engine/resources';
import { BoardTab } from '#features/announcements/BoardTab';
import { announcementsIn, type Board } from '#features/announcements/openBoard';
import { PublicAnnouncement } from '#features/announcements/PublicAnnouncement';
import { marksOf } from '#server/core/notices';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { ACTIVITY_ONLY_INFO: INFO, REDPOINT_CANCEL_SHOW: READ, ONLINE_SYNC_USERSTATES } = ClientCmd;
const { RP_NoticeUnread: UNREAD, RP_DAY_FIRST_ACT: UNSEEN } = RedPointID;
const DAY = 24 * 3600_000;

test('the server remembers what has been read and looked at; the board greets with an announcement that has come since', () => {
  const { world, clock } = openWorld(); // a Wednesday
  const anna = new Guest(world, 'anna');
  const isDue = () => {
    const { state } = anna.ask(ONLINE_SYNC_USERSTATES, null);
    const { State_Activity, State_Announcement } = StateIdEnum;
    return state.some(({ stateId, showFlag }) => showFlag && [State_Activity, State_Announcement].includes(stateId));
  };
  const shownIn = (mark: RedPointID) => marksOf(anna.player, world).find(({ id }) => id === mark)!.para;
  const [newest] = world.pages.loadSysAnnouncement!(new URLSearchParams(), world, undefined, 'en') as { id: number }[];
  clock.now += DAY;
  expect([isDue(), shownIn(UNREAD)]).toEqual([false, '']); // he has seen it before
  anna.player.keep('announcements', () => ({ since: 0 })).since = newest!.id - 1;
  expect([isDue(), shownIn(UNREAD).includes(String(newest!.id))]).toEqual([true, true]);
  for (const para of [String(newest!.id), String(newest!.id), 'no number', '99']) anna.ask(READ, { id: UNREAD, para });
  expect(isDue()).toBe(false);

  anna.ask(INFO, { activityId: 103 });
  anna.ask(INFO, { activityId: 111 });
  clock.now += DAY; // the daily one is new again, the weekly one is not
  expect([shownIn(UNSEEN).includes('103'), shownIn(UNSEEN).includes('111')]).toEqual([false, true]);
});

test('an announcement that cannot be shown is left out', () => {
  const good = { id: '7', theme: 'news', content: 'words' };
  expect([announcementsIn([null, 5, { id: 1 }, good]), announcementsIn({ error: 1 })]).toEqual([
    [{ ...good, id: 7 }],
    [],
  ]);
});

// ── the window ──

const asked: unknown[] = [];
let content: Awaited<ReturnType<typeof openScene>>;

beforeAll(async () => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  const pages = [103, 110].map((type) => `hall/activity/act${type}/ActNode${type}`);
  await resources.loadAll([views.PublicAnnouncement.path, ...pages]);
  senders.web = (cmd, fields, answered) => {
    asked.push([cmd, fields]);
    void Promise.resolve().then(() => answered?.({ ctivityBaseInfo: [] } as never));
  };
});
beforeEach(async () => {
  content = await openScene();
  asked.length = 0;
  news(UNREAD, [3, '5']);
  news(UNSEEN, [7, 9]);
});

const news = (id: number, ids: unknown[]) =>
  PlayerData.refreshRedPoint({
    redpoint: { id, show: true, para: JSON.stringify(ids.map((paraValue) => ({ paraValue }))) } as never,
  });
const left = (id: number) => {
  const { show, para } = PlayerData.getRedDataById(id)!;
  return [show, (JSON.parse(para!) as { paraValue: number }[]).map(({ paraValue }) => paraValue)];
};

async function open(types: readonly number[], announcements: readonly number[]) {
  const board = {
    serverData: {
      LoginQueryActivity: types.map((activityType, i) => ({
        activityId: 7 + 2 * i,
        activityType,
        buttonName: 'event',
      })),
    },
    configData: announcements.map((id) => ({ id, theme: `theme ${id}`, content: `words ${id}` })),
  } as unknown as Board;
  PopLayerManager.popView(views.PublicAnnouncement, board);
  await playScene(1);
  let window!: PublicAnnouncement;
  content.walk((node) => void (window = node.get(PublicAnnouncement) ?? window));
  const [acts, letters] = [window.actBtnsLayout, window.btnsLayout].map((column) => column.children);
  return { window, acts: acts!, letters: letters! };
}
const tap = async (tab: Awaited<ReturnType<typeof open>>['acts'][number]) => {
  tab.get(BoardTab)!.button.click();
  await playScene(0.3);
};

test('each activity is loaded once and keeps its page, and its mark goes out when the player has seen it', async () => {
  const { window, acts } = await open([103, 110, 201], []);
  expect([acts.length, window.activityNode.active, left(UNSEEN)]).toEqual([2, true, [true, [9]]]);
  for (const tab of [acts[1]!, acts[0]!, acts[1]!]) await tap(tab);
  expect(asked).toEqual([7, 9].map((activityId) => [INFO, { activityId }]));
  expect([window.actNode.children.map(({ active }) => active), left(UNSEEN)]).toEqual([
    [false, true],
    [false, []],
  ]);
});

test('without activities the announcements come first; each is reported as read once', async () => {
  const { window, letters } = await open([], [3, 5]);
  expect([window.announcementNode.active, window.content.text]).toEqual([true, 'words 3']);
  for (const tab of [letters[1]!, letters[0]!, letters[1]!]) await tap(tab);
  expect(asked).toEqual(['3', '5'].map((para) => [READ, { id: UNREAD, para }]));
  expect([window.titleLabel.text, left(UNREAD)]).toEqual(['theme 5', [false, []]]);
});

test('an empty board opens with the announcements, and asks for nothing', async () => {
  const { window } = await open([], []);
  expect([window.announcementNode.active, window.noActivities.active, asked]).toEqual([true, true, []]);
});
