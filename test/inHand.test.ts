// Everything that a player sees in the login, in the hall and in each room can be read and tapped on a phone of 844 × 390, in
// every language.
import { create } from '@bufbuild/protobuf';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { SkillListRespSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { LoginScene } from '#scenes/login/LoginScene';
import { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { SKILLS } from '#server/tables/skills';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { tooSmall } from './helpers/inHand';
import { line } from './helpers/outside';

beforeAll(async () => {
  await openServices();
  stage.resize(667, 375);
  PlayerData.setGuideData({ id: -1 });
  room.skillData = create(SkillListRespSchema, { items: [...SKILLS] });
});
afterAll(() => stage.resize(1136, 640));

/** The first room, a classic one, a contest, and the rooms that have buttons of their own. */
const ROOMS = [1, 2, 10, 12, 13, 14, 15];
const LANGUAGES = ['zh', 'zh_tw', 'en'] as const;

test.each(LANGUAGES.flatMap((language) => ROOMS.map((roomType) => [language, roomType] as const)))(
  '%s, room %i',
  async (language, roomType) => {
    await i18nMgr.setLanguage(language);
    await openGame(roomType, [], { gold: 5_000_000 });
    await playTable(0.1);
    const found = new Set(tooSmall()); // checked at once, before the names of the buttons fade
    const look = () => tooSmall().forEach((one) => found.add(one));
    line().tell(ClientCmd.GAME_TASK_ACCEPT, {
      taskId: 'a',
      ShowType: 1,
      notice: 'Catch {0} × Golden Tropical', // the longest of all
      totalVal: 1000,
      awards: [{ id: 100001, count: 30_300 }],
    });
    await playTable(7);
    look();
    line().tell(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, { flags: [{ roomType: GameTypeId.bomb, show: true }] });
    await playTable(9);
    look();
    bus.emit(ConstantVals.CLOSE_PLAYERINFO_NODE); // he has touched the sea, and needs not read how to fire any more
    const panel = stage.scene!.getBelow(BtnPanel)!;
    for (const open of ['handleBtnClick', 'freeNodeListener', 'valuePacksClick', 'bulletBtnClick'] as const) {
      panel[open]();
      await playTable(0.5);
      look();
      panel[open]();
    }
    const next = { num: 1500, costDiamond: 400, winGold: 150_000, status: 1 };
    line().tell(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST, { items: [next] });
    panel.batteryUpBtnClick();
    for (const count of [10, 400]) {
      PlayerData.decode({ score: 5_000_000, toolsChange: [{ id: ITEM.diamond, count }] });
      await playTable(1);
      look();
    }
    line().tell(ClientCmd.GAME_OFFER_TASK_ACCEPT, {
      offerTaskFishItems: [{ fishType: 82, fishCount: 10 }],
      awards: [{ id: ITEM.diamond, count: 50 }],
      time: PlayerData.getServerTime() + 20_000,
    });
    await playTable(1);
    look();
    expect([...found]).toEqual([]);
  },
);

test.each(LANGUAGES)('%s, before the first table', async (language) => {
  stage.resize(844, 390);
  await i18nMgr.setLanguage(language);
  const found = new Set<string>();
  const look = () => tooSmall().forEach((one) => found.add(one));
  await stage.show('Login');
  await playTable(2);
  look();
  stage.scene!.getBelow(LoginScene)!.btnLangMenu();
  await playTable(0.5);
  look();
  await stage.show('Hall');
  await playTable(2);
  look();
  for (const list of [ConstantVals.ENTER_ROOM_LIST, ConstantVals.ENTER_BOMB_LIST]) {
    bus.emit(list);
    await playTable(2);
    look();
  }
  expect([...found]).toEqual([]);
});
