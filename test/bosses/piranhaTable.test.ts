// The piranhas as the players see them: each bites at its own seat, and the gold comes back.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { PiranhaGold } from '#scenes/table/bosses/piranha/PiranhaGold';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { selectOneFish } from '#scenes/table/sea/findFish';
import { catchBoss } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, playTable, shown } from '../helpers/gameScene';
import { clock, line } from '../helpers/outside';
import { sent } from '../helpers/table';

beforeAll(openServices);

test('piranhas bite at their own seats, and each client tells of those at its own', async () => {
  await openGame(4);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [OWN, OTHER].map((chair, i) => ({ ...waits, iMainID: i + 1, position: chair * 10 }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await playTable(10);
  expect(sent(ClientCmd.FISH_ATTACK_PLAYER)).toMatchObject([{ fishId: 1 }]);
});

test('when the great piranha is caught, all players get their gold back', async () => {
  await openGame(4, [3, 87]);
  const banner = vi.fn();
  Object.assign(stage.scene!.getBelow(EffectLayer)!, { playPrizeWon: banner });
  const { balance } = catchBoss(3, 4);
  await playTable(6);
  expect(sent(ClientCmd.GOLDPIRANHA_RETURN_SCORE)).toHaveLength(1);
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 2, chairId: OWN, fishscore: balance });
  await playTable(6); // the sum has been read, and its coins have landed
  expect([banner.mock.calls, shown(), fireStops.any]).toEqual([[], balance, false]);
});

test('when small piranhas follow the great one, a banner tells their sum', async () => {
  await openGame(4, [3]);
  const seated = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const ids = [11, 12, 13];
  const fishItemProtos = ids.map((iMainID, i) => ({ ...seated, iMainID, position: OWN * 10 + i }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await playTable(3);
  const sums: number[] = [];
  bus.on('playPrizeWon', (sum: number) => sums.push(sum), sums);
  onTestFinished(() => bus.offTarget(sums));
  const { balance: fishscore } = catchBoss(3, 4);
  const gameServerFishFishState = ids.map((mainId) =>
    create(FishStateItemSchema, { catchFishItem: { mainId, subId: 0, fishType: 6 }, scoreType: 1, fishScore: 10 }),
  );
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 2, chairId: OWN, fishscore, gameServerFishFishState });
  await playTable(0.4);
  expect(sums).toEqual([30]);
});

test.each([
  ['been caught', () => void catchBoss(3, 4)],
  ['got away', () => void bus.emit('PIRANHA_DISAPPEAR', '1_0')],
])('small piranhas bite no more, and no lock chooses them, when the great one has %s', async (_, goes) => {
  await openGame(4, [3]);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...waits, iMainID: 11, position: OWN * 10 }] });
  const bites = () => sent(ClientCmd.FISH_ATTACK_PLAYER).length;
  const before = bites();
  await playTable(7); // the first bite is near
  goes();
  await playTable(2);
  expect(bites()).toBe(before);
  expect(selectOneFish(FishLayer.instance.fishArray)).not.toBe('11_0');
});

test('the gold of a piranha that was caught while the page was hidden is not left in the sea', async () => {
  await openGame(4);
  const golden = {
    iMainID: 1,
    iFishType: 101,
    iActFrame: 1010,
    iTrackOrScriptID: -1,
    lifeTime: 3600,
    position: OWN * 10,
  };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [golden] });
  await playTable(3);
  const coin = () => stage.scene!.getBelow(PiranhaGold);
  expect(coin()).toBeTruthy();
  bus.emit(APP_HIDE);
  const dead = { catchFishItem: { mainId: 1, subId: 0, fishType: 101 }, scoreType: 1, fishScore: 40 };
  const gameServerFishFishState = [create(FishStateItemSchema, dead)];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState });
  bus.emit(APP_SHOW);
  await playTable(1);
  expect(coin()).toBeUndefined();
});

const waitsAt = (iMainID: number, iFishType: number, position: number) => ({
  ...{ iMainID, iFishType, position },
  ...{ iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 },
});

test.each<[string, number[], () => void]>([
  [
    'has turned golden',
    [101],
    () => line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [waitsAt(12, 101, OTHER * 10)] }),
  ],
  [
    'has left with its player',
    [],
    () => line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 }),
  ],
  ['has left with the great one', [], () => void catchBoss(3, 4, OTHER)],
])('a piranha that came while the page was hidden, and %s, does not come any more', async (_, there, goes) => {
  await openGame(4, [3]);
  bus.emit(APP_HIDE);
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [waitsAt(11, 6, OTHER * 10)] });
  await clock.pass(1000);
  goes();
  await clock.pass(1000);
  bus.emit(APP_SHOW);
  await playTable(3);
  const types = FishLayer.instance.fishArray.map((node) => node.get(Fish)!.fishData.iFishType);
  expect(types.filter((type) => type !== 3)).toEqual(there);
});

test('the great piranha is caught while the page is hidden: no gold stays before the seats', async () => {
  await openGame(4, [3]);
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [waitsAt(11, 101, OTHER * 10)] });
  await playTable(3);
  const coin = () => stage.scene!.getBelow(PiranhaGold);
  expect(coin()).toBeTruthy();
  bus.emit(APP_HIDE);
  catchBoss(3, 4, OTHER);
  await clock.pass(3000);
  bus.emit(APP_SHOW);
  await playTable(3);
  expect(coin()).toBeUndefined();
});

test('small piranhas do not come when the great one has come and gone while the page was hidden', async () => {
  await openGame(4);
  bus.emit(APP_HIDE);
  const come = (fish: ReturnType<typeof waitsAt>) =>
    line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [fish] });
  come({ ...waitsAt(5, 3, 0), iTrackOrScriptID: 20001 });
  come(waitsAt(11, 6, OTHER * 10));
  // so many others wait that those whose time is over are dropped
  for (let id = 100; id < 700; id++) {
    await clock.pass(500);
    come({ ...waitsAt(id, 87, 0), iTrackOrScriptID: 100010 });
  }
  bus.emit(APP_SHOW);
  await playTable(3);
  expect(FishLayer.instance.fishArray.map((node) => node.get(Fish)!.fishData.iFishType)).not.toContain(6);
});
