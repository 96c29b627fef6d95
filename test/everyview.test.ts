// Opens and closes every pop-up again and again, and checks that nothing is left behind.

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import { frame } from '#engine/frame';
import type { Prefab } from '#engine/prefab';
import { probed } from '#engine/probe';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { CANNON_GIFT_TABLE } from '#server/features/cannons/cannonGifts';
import { HALL_MALL_TABLE } from '#server/tables/shop';
import { openWorld } from './helpers/gameServer';
import { tooSmall } from './helpers/inHand';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const giftMall = openWorld().world.tables['giftmall.csv'];

/** The data for pop-ups that can't be opened without. */
const samples: Partial<Record<keyof typeof ViewConstantVals, unknown>> = {
  CongratulationsLayer: [[[100001, 5]]],
  PropToPackAnimNode: [[[100001, 5]]],
  LevelExpLayer: { item: [{ itemId: 100002, count: 5 }], title: 'Lv. 5', level: 5 },
  changeBattery: {
    items: [1500, 2000].map((num, i) => ({ num, costDiamond: 400, winGold: 150_000, status: 1 - i })),
  },
  ArenaGetAwardLayer: {
    type: 2,
    resp: {
      matchRewardRankInfos: [2, 3].map((type) => ({
        type,
        rank: 100,
        rankTime: 0,
        award: [{ id: 100001, count: 1_000_000 }],
      })),
    },
  },
  BatteryGiftLayer: { mallJson: HALL_MALL_TABLE, batteryJson: CANNON_GIFT_TABLE },
  RechargeSuccessLayer: [[[100001, 5]], () => {}, false],
  VIPLevelLayer: [[], () => {}, true],
  ComebackGiftLayer: { LoginQueryActivity: [] },
  PublicAnnouncement: { serverData: { LoginQueryActivity: [] }, configData: [] },
  newTaskLayer: { tabs: [], report: { webTaskStatus: [] }, isGrowth: true, taskId: '' },
  nobleAwardLayer: { item: [{ itemId: 100001, count: 5 }] },
  VipTurnTableTipNode: { cost: 100_000, spin: () => {} },
  GiftShopLayer: { json: giftMall },
  GiftShopExchangeLayer: { data: { goodsIndex: 1104, boughtNum: 0, boughtTimes: 0 }, json: giftMall },
  GiftShopPhoneBind: { goodsIndex: 1104, num: 1, phoneNumber: '13800000000' },
  bagItemLayer: { id: '100013', hideBtn: true },
  BagItemUseLayer: { itemId: 100013, type: 0 },
  AccessLayer: [100005, 1, 12],
  SafeBoxAccessLayer: [100005, 1, 12],
  SaveToBoxSuccessLayer: 'K7WQ2MXP4T',
  InstallCodeLayer: 'http://localhost/',
  ChargeTips: { text: 'charge_wait', onClose: () => {} },
  GuideNewRoom: { gameTypeId: 2 },
  bossFishAwardList2: { bossType: 80, bossWiners: [{ userName: 'Anna', addScore: 5, vipIcon: 1 }] },
};

const views = Object.entries<ViewEntry>(ViewConstantVals).filter(([, { path }]) => resources.has(path));

/** The number of nodes and listeners, and of everything that is called in each frame. */
const alive = () => ({
  nodes: probed.nodes!(),
  handlers: probed.handlers!(),
  called: frame.updating.size + frame.lateUpdating.size + frame.ticking.size + frame.moving.size,
});

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  // the worst case: the server refuses every request
  for (const road of ['login', 'game', 'web'] as const) {
    senders[road] = (_cmd, _fields, answered) => void Promise.resolve().then(() => answered?.(null));
  }
  senders.json = (_name, _query, _answered, failed) => void Promise.resolve().then(() => failed?.());
});
beforeEach(() => openScene());

test.each(views)('%s', async (key, view) => {
  expect(await resources.load(view.path)).toBeTruthy();
  let before = alive();
  for (let time = 0; time < 20; time++) {
    PopLayerManager.popView(view as ViewEntry<unknown>, samples[key as keyof typeof samples]);
    await playScene(0.1);
    PopLayerManager.closeView(view, null, true);
    await playScene(0.1);
    if (!time) before = alive(); // the first time, something may stay that is used again
  }
  expect(alive()).toEqual(before);
});

test.each(views)('%s can be read and hit on a phone', async (key, view) => {
  await resources.load(view.path);
  stage.resize(844, 390);
  const found: string[] = [];
  for (const language of ['zh', 'en'] as const) {
    await i18nMgr.setLanguage(language);
    PopLayerManager.popView(view as ViewEntry<unknown>, samples[key as keyof typeof samples]);
    await playScene(1.5);
    found.push(...tooSmall());
    PopLayerManager.closeView(view, null, true);
    await playScene(0.1);
  }
  stage.resize(1136, 640);
  expect(found).toEqual([]);
});

test('views that the game does not open at present work, too', async () => {
  const place = await openScene();
  for (const path of resources.in('gallery')) {
    const piece = place.put((await resources.load<Prefab>(path))!());
    await playScene(0.5);
    expect(piece.node.children.length, path).toBeGreaterThan(0);
    piece.node.destroy();
  }
});
