// The world bosses, whom all tables of a room fight together, as the players see them.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { Backgrounds } from '#scenes/table/Backgrounds';
import { BossFishAwardList } from '#scenes/table/bosses/worldBoss/BossFishAwardList';
import { BossFishAwardListItem } from '#scenes/table/bosses/worldBoss/BossFishAwardListItem';
import { BossProgressBar } from '#scenes/table/bosses/worldBoss/BossProgressBar';
import { News, WBossShowUp } from '#scenes/table/bosses/worldBoss/WBossShowUp';
import { Badge } from '#scenes/table/effects/Badge';
import { BossCountDown } from '#scenes/table/effects/BossCountDown';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { tellBesideBalance } from '#scenes/table/effects/GainNumbers';
import { gamesAt } from '#scenes/table/effects/Prize';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { barOf } from '#scenes/table/sea/arrivals';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { fishName } from '#scenes/table/sea/fishName';
import { GoldTask } from '#scenes/table/taskBar/GoldTask';
import { wordsOf } from '#ui';
import { Puppet } from '#ui/figures/puppets';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, play, shown } from '../helpers/gameScene';
import { clock, line } from '../helpers/outside';
import { OWN_ID, seatOf } from '../helpers/table';

const { GAME_SIT_DOWN_OTHER } = ClientCmd;

beforeAll(openServices);

/** What the small board says of a world boss. */
const newsNow = () => stage.scene!.getBelow(WBossShowUp)?.words.text;

const inSea = (id: number) => !!FishLayer.instance.getFishByMainID(id, 0);

function warn(fishType: number, warnType: number, warnPreTime: number) {
  const warnTimeStamp = PlayerData.getServerTime();
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType, warnType, warnPreTime, warnTimeStamp });
}

/** As the server does, a second before he is there. */
function sendBoss(iFishType: number) {
  const bornTime = PlayerData.getServerTime() + 1000;
  const iActFrame = FrameComponent.getInstance().getClientFrame() + 20;
  const boss = { iMainID: 9, iFishType, iActFrame, iTrackOrScriptID: 20001, bornTime, lifeTime: 90 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...boss, maxHP: 500, curHP: 500, curShield: 1 }] });
}

test.each([
  ['the sea god', 4, 80],
  ['the pirate ship', 2, 29],
])('%s is announced, fought and settled, and leaves the table as it was', async (_, room, fishType) => {
  await openGame(room, []);
  const { instance: sea } = FishLayer;
  const find = (name: string) => !!stage.scene!.findBelow(name);
  warn(fishType, 1, 20);
  await play(1);
  expect([find('BossCountDown'), sea.isPlayWorldBgm]).toEqual([true, true]);
  warn(fishType, 2, 10);
  await play(1);
  expect(newsNow()).toBe(wordsOf('worldBoss_near', [fishName(fishType)]));
  await play(8);
  sendBoss(fishType);
  await play(5);
  expect([find('BossCountDown'), find('RedLightEffect'), inSea(9)]).toEqual([false, true, true]);

  line().tell(ClientCmd.WORLDBOSS_SYNC_HP, { fishID: 9, curHP: 100, reduceHP: 400 });
  const treasure = { score: 3000, uid: OWN_ID, isSelf: 1 };
  line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: OWN_ID, treasure, earned: 2000, bossType: fishType });
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType, killerID: OWN_ID });
  const bossWiners = [
    { userName: GameUtil.instance.userInfo.nickName, addScore: 5000 },
    { userName: 'Joe', addScore: 300 },
  ];
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: fishType, bossWiners });
  line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: OWN_ID, treasure: { score: 6000, uid: OWN_ID, isSelf: 1 } });
  const seen: string[] = [];
  let balanceUnderSum = 0;
  const sums: number[] = [];
  for (let second = 0; second < 25; second += 0.25) {
    await play(0.25);
    const now = [
      newsNow(),
      find('excellentNode') && 'the sum',
      stage.scene!.getBelow(BossFishAwardList) && 'all winners',
    ];
    const words = now.filter(Boolean).join(' under ');
    if (words !== seen.at(-1)) seen.push(words);
    if (words !== 'the sum') continue;
    balanceUnderSum = shown();
    sums.push(Number((stage.scene!.findBelow('sum') as Label).text.replace(',', '')));
  }
  expect(seen.filter(Boolean)).toEqual(['the sum', 'all winners']); // which say that he is beaten, one after the other, and both go by themselves
  expect(seen.at(-1)).toBe('');
  expect([find('RedLightEffect'), inSea(9), sea.isPlayWorldBgm, fireStops.any]).toEqual([false, false, false, false]);
  expect([balanceUnderSum, shown()]).toEqual([3000, 6000]); // the prize for the last hit is counted when its gold has flown there
  expect([sums[0]! >= 2000, sums.at(-1)]).toEqual([true, 5000]); // it goes on from what the hits have paid
});

test("what one world boss has paid for the player's hits is not told of the next one", async () => {
  await openGame(4);
  const told = async (paid: number) => {
    sendBoss(80);
    await play(5);
    if (paid) line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: OWN_ID, earned: paid, bossType: 80 });
    line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType: 80, killerID: 77 });
    const me = { userName: GameUtil.instance.userInfo.nickName, addScore: paid };
    const bossWiners = [{ userName: 'Finn', addScore: 300 }, ...(paid ? [me] : [])];
    line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80, bossWiners });
    await play(2.8);
    const label = stage.scene!.findBelow('playerPanelAddLabel') as Label | undefined;
    await play(10);
    return label?.text;
  };
  expect([await told(1500), await told(0)]).toEqual(['+1500', undefined]);
});

test('after a fight won together, everybody fires on while he reads at once that it is won, his own share, and who has won how much', async () => {
  await openGame(4, [80]);
  const { fishData } = FishLayer.instance.fishArray[0]!.get(Fish)!;
  const earns = { uid: OWN_ID, treasure: { score: 6000, uid: OWN_ID, isSelf: 1 }, bossType: 80 };
  for (const earned of [700, 1500]) {
    line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { ...earns, earned });
    await play(0.5);
  }
  expect((stage.scene!.findBelow('playerPanelAddLabel') as Label).text).toBe('+1500');

  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: fishData.iMainID, fishType: 80, killerID: 77 });
  const me = GameUtil.instance.userInfo.nickName;
  const bossWiners = [
    { userName: 'Finn', addScore: 300 },
    { userName: 'Emma', addScore: 100 },
    { userName: me, addScore: 1500 },
    { userName: 'Joe', addScore: 2000 },
  ];
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80, bossWiners });
  await play(1);
  const whileHeSinks = fireStops.any;
  await play(1.8);
  expect((stage.scene!.findBelow('playerPanelAddLabel') as Label | undefined)?.text).toBe('+1500'); // what the player's hits have won
  const { content, title } = stage.scene!.getBelow(BossFishAwardList)!;
  expect([title.text, newsNow()]).toEqual([wordsOf('worldBoss_won', [fishName(80)]), undefined]);
  const rows = content.children.flatMap((row) => row.get(BossFishAwardListItem) ?? []);
  expect([whileHeSinks, fireStops.any, PopLayerManager.isAnyOpen()]).toEqual([true, false, false]);
  expect(
    rows.map(({ nickLabel, rankFrames, lastHit }) => [
      nickLabel.text,
      rankFrames.findIndex(({ active }) => active),
      lastHit.active,
    ]),
  ).toEqual([
    [wordsOf('worldBoss_share'), 1, false],
    ['Joe', 0, false],
    ['Finn', 2, true],
  ]);
});

test.each([
  ['can be read', 0, false],
  ['can be read beside the board of winners', 2, false],
  ['can be read beside the board of winners', 3, false],
  ['is left out if its player has gone by then', 0, true],
])(
  'the badge of who has beaten a world boss waits until he has sunk, and then %s (chair %i)',
  async (_, chair, isGone) => {
    await openGame(4, [80]);
    line().tell(GAME_SIT_DOWN_OTHER, seatOf(chair, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
    await play(1);
    const { iMainID } = FishLayer.instance.fishArray[0]!.get(Fish)!.fishData;
    line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: iMainID, fishType: 80, killerID: 9 });
    const bossWiners = ['Finn', 'Emma', 'Joe'].map((userName, i) => ({ userName, addScore: 3000 - i }));
    line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80, bossWiners });
    if (isGone) line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: chair, userId: 9 });
    let seconds = 0;
    for (let second = 0; second < 10; second += 0.25) {
      await play(0.25);
      const badge = stage.scene!.getBelow(Badge);
      if (badge?.content.opacity && badge.label.text === '3000') seconds += 0.25;
    }
    expect(seconds > (isGone ? 0 : 1.5)).toBe(!isGone); // after it has counted up
  },
);

test('a world boss comes out of the dusk of his alarm, for which a board makes room, and his bar is not seen before', async () => {
  await openGame(2);
  warn(29, 2, 10);
  await play(5);
  bus.emit('worldBossShowUp', News.shipLeft);
  await play(2.25);
  const isAlarmed = [newsNow(), !!stage.scene!.getBelow(BossScreen)];
  const seen = new Set<string>();
  for (let second = 7.25; second < 12; second += 0.25) {
    if (second === 9) sendBoss(29);
    await play(0.25);
    seen.add(`dark: ${turns.isStaged()}, bar: ${!!stage.scene!.getBelow(BossProgressBar)?.node.opacity}`);
  }
  expect([isAlarmed, [...seen]]).toEqual([[undefined, true], ['dark: true, bar: false']]);
  await play(2);
  expect(stage.scene!.getBelow(BossProgressBar)!.node.opacity).toBe(255);
});

test("a world boss's bar stands above his crown, and makes room for a bounty while there is one", async () => {
  await openGame(4, [80]);
  await play(4);
  const boxOfBar = () => stage.scene!.getBelow(BossProgressBar)!.plate.worldBox;
  const before = boxOfBar();
  const time = PlayerData.getServerTime() + 10_000;
  line().tell(ClientCmd.GAME_OFFER_TASK_ACCEPT, { offerTaskFishItems: [{ fishType: 1, fishCount: 5 }], time });
  await play(5);
  const [{ y, height }, { panel }] = [boxOfBar(), stage.scene!.getBelow(GoldTask)!];
  expect([before.y > 500, panel.live, y + height < panel.worldBox.y]).toEqual([true, true, true]);
  await play(6);
  expect(boxOfBar()).toEqual(before);
});

test.each([
  ['has the alarm at once, and no board before it', 5, true],
  ['has none: it would lie across him', 2, false],
])('for who sits down late, a boss who is almost there %s (%i s)', async (_, seconds, isAlarmed) => {
  await openGame(4);
  warn(80, 2, seconds);
  const seen = new Set<boolean>();
  for (let second = 0; second < 4; second += 0.25) {
    await play(0.25);
    expect(newsNow()).toBeUndefined();
    seen.add(!!stage.scene!.getBelow(BossScreen));
  }
  expect(seen.has(true)).toBe(isAlarmed);
});

/** What is read beside the player's balance. */
const atBalance = () => (stage.scene!.findBelow('playerPanelAddLabel') as Label | undefined)?.text;

test("what a world boss pays for the player's hits is read all the time; what he catches beside him, where he has caught it, and not on the boss", async () => {
  const [ship, crocodile] = [29, 52];
  await openGame(2, [ship]);
  const earns = (earned: number) => {
    const treasure = { score: 6000, uid: OWN_ID, isSelf: 1 };
    line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: OWN_ID, treasure, earned, bossType: ship });
  };
  tellBesideBalance(5000, crocodile);
  await play(2);
  earns(700);
  await play(0.5);
  expect(atBalance()).toBe('+700');

  const { instance: sea } = FishLayer;
  const [boss] = sea.fishArray;
  boss!.get(FishTrack)!.enabled = false;
  boss!.setPosition(345, 320);
  const { effectNode2 } = sea.effectLayer.get(EffectLayer)!;
  const look = { multiple: 120, payer: crocodile };
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x: 150, y: 350 }, GameUtil.instance.myChairId, 120_000, look);
  await play(1.5);
  const sum = effectNode2.children.find((one): one is Label => 'text' in one && one.text === '+120000')!;
  expect([atBalance(), sea.isCoveredBy(sum.worldBox, (type) => type === ship)]).toEqual(['+700', false]);
  await play(4); // all shots have missed him
  expect(atBalance()).toBe('+700');
});

test('the water closes over a world boss that gets away, and a board says so', async () => {
  await openGame(4);
  bus.emit('worldBossAppear', true, 0);
  await play(1);
  const shown = () => ['ring3', 'WBossShowUp'].map((name) => !!stage.scene!.findBelow(name));
  const first = shown();
  await play(2);
  expect([first, shown()]).toEqual([
    [true, false],
    [false, true],
  ]);
});

test('the notice that a world boss comes never covers the crown of a king, and soon leaves the sea to him', async () => {
  await openGame(2, [58]);
  const [king] = FishLayer.instance.fishArray;
  king!.get(FishTrack)!.enabled = false;
  warn(29, 1, 60);
  await play(1);
  const isSeenOver = async (y: number) => {
    king!.setPosition(568, y);
    await play(0.1);
    return stage.scene!.getBelow(BossCountDown)!.node.opacity > 0;
  };
  expect([await isSeenOver(250), await isSeenOver(360), await isSeenOver(460)]).toEqual([true, false, false]);
  king!.setPosition(568, 250);
  await play(6); // it has been read: the small clock at the rim leaves the place to him
  expect(await isSeenOver(460)).toBe(true);
});

test("on its way to the clock, that notice passes a bounty, which a boss's bar has moved down", async () => {
  await openGame(2, [58]);
  const [king] = FishLayer.instance.fishArray;
  king!.get(FishTrack)!.enabled = false;
  king!.setPosition(568, 150);
  const time = PlayerData.getServerTime() + 60_000;
  line().tell(ClientCmd.GAME_OFFER_TASK_ACCEPT, { offerTaskFishItems: [{ fishType: 1, fishCount: 5 }], time });
  await play(4);
  bus.emit('showSealCountDown', barOf(14), 60, PlayerData.getServerTime(), 60, '1_0');
  await play(1);
  warn(29, 1, 60);
  await play(0.1);
  const { panel } = stage.scene!.getBelow(GoldTask)!;
  const { board, clock } = stage.scene!.getBelow(BossCountDown)!;
  let deepest = 0;
  for (let seconds = 0; !clock.active && seconds < 8; seconds += 0.05) {
    const [below, above] = [board.worldBox, panel.worldBox];
    if (below.x + below.width > above.x) deepest = Math.max(deepest, below.y + below.height - above.y);
    await play(0.05);
  }
  expect([panel.live, clock.live]).toEqual([true, true]);
  expect(deepest).toBeLessThan(10);
});

test('while the player has a free gun, a small clock tells of a boss who is still far away, and his sea waits', async () => {
  await openGame(2);
  const seas = vi.fn();
  bus.on(ConstantVals.CHANGE_GAME_BG, seas, seas);
  const leaveGun = turns.takeScreen();
  warn(29, 1, 60);
  await play(1);
  const notice = stage.scene!.getBelow(BossCountDown)!;
  expect([notice.board.live, notice.clock.live, seas.mock.calls.length]).toEqual([false, true, 0]);
  leaveGun();
  await play(1);
  bus.offTarget(seas);
  expect(seas).toHaveBeenCalledOnce();
});

test('the wave that announces a world boss brings his sea: the old one is only left before its front', async () => {
  await openGame(4);
  const { node } = stage.scene!.getBelow(Backgrounds)!;
  warn(80, 1, 60);
  const left: number[] = [];
  for (const seconds of [0.8, 0.5, 0.4, 1.2]) {
    await play(seconds);
    left.push(node.children.find(({ clips }) => clips)?.width ?? 0);
  }
  expect(left).toEqual([...left].sort((a, b) => b - a));
  expect([left[0]! > left[1]!, left[1]! > left[2]!, left[3]]).toEqual([true, true, 0]);
});

test.each([
  ['goes when all has been read', false, ['read', 'wave']],
  ['stays if the next one is announced meanwhile', true, ['read']],
])("after a fight, the world boss's sea %s", async (_, isNextNear, expected) => {
  await openGame(4, [80]);
  await play(3);
  const seen: string[] = [];
  const see = (what: string) => what === seen.at(-1) || seen.push(what);
  bus.on(ConstantVals.FISHGROUP_COMING, () => see('wave'), seen);
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 1, fishType: 80, killerID: 77 });
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80, bossWiners: [{ userName: 'Finn', addScore: 300 }] });
  for (let second = 0; second < 20; second += 0.5) {
    await play(0.5);
    if (turns.isReadAside) see('read');
    const next = { fishType: 80, warnType: 1, warnPreTime: 60, warnTimeStamp: PlayerData.getServerTime() };
    if (isNextNear && second === 5) line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, next);
  }
  bus.offTarget(seen);
  expect(seen).toEqual(expected);
});

test('a world boss grows angrier as he weakens, remembers it from his last visit, and is only frightened in the end', async () => {
  await openGame(4);
  const moods = vi.spyOn(Puppet.prototype, 'boil');
  const bornTime = PlayerData.getServerTime();
  const iActFrame = FrameComponent.getInstance().getClientFrame();
  const boss = { iMainID: 9, iFishType: 80, iActFrame, iTrackOrScriptID: 20001, bornTime, lifeTime: 90 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...boss, maxHP: 300, curHP: 190 }] });
  await play(4);
  for (const curHP of [150, 90, 60]) {
    line().tell(ClientCmd.WORLDBOSS_SYNC_HP, { fishID: 9, curHP, reduceHP: 40 });
    await play(0.5);
  }
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType: 80, killerID: 77 });
  await play(0.5);
  expect(moods.mock.calls).toEqual([[0.5], [1], [0]]);
});

test('a player who sits down while a world boss swims hears its music, but no alarm, and sees no countdown', async () => {
  await openGame(4, [80]);
  const warnTimeStamp = PlayerData.getServerTime() - 60_000;
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType: 80, warnType: 2, warnPreTime: 10, warnTimeStamp });
  await play(1);
  const shown = ['BossCountDown', 'BossScreen'].filter((name) => stage.scene!.findBelow(name));
  expect([FishLayer.instance.isPlayWorldBgm, shown]).toEqual([true, []]);
});

test('a world boss that came and went while the page was hidden leaves nothing behind', async () => {
  await openGame(4);
  const { instance: sea } = FishLayer;
  bus.emit(APP_HIDE);
  warn(80, 2, 10);
  await clock.pass(12_000);
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType: 80, killerID: 77 });
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80 });
  await clock.pass(1000);
  bus.emit(APP_SHOW);
  await play(6);
  expect([sea.isPlayWorldBgm, fireStops.any, !!stage.scene!.findBelow('BossCountDown')]).toEqual([false, false, false]);
});

test('the news of a world boss stands beside what a neighbour wins: both are read', async () => {
  const [bowl, lowerLeft] = [25, 0];
  await openGame(2, [bowl]);
  line().tell(GAME_SIT_DOWN_OTHER, seatOf(lowerLeft, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
  await play(1);
  bus.emit('worldBossAppear', true, 2);
  await play(2.6);
  catchBoss(bowl, 2, lowerLeft);
  await play(1.2);
  const card = stage.scene!.findBelow(gamesAt(lowerLeft))!;
  expect([!!card.getBelow(Badge), card.opacity, newsNow()]).toEqual([true, 255, wordsOf('worldBoss_left')]);
});
