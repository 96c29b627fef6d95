// The piranhas as the players see them: each bites at its own seat, and the gold comes back.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { formatNum } from '#core/base/amounts';
import { LOOKS } from '#core/fish/looks';
import { TableConfig } from '#core/fish/TableConfig';
import { SpecialTrackEnum } from '#core/fish/TrackGenerator';
import { ITEM } from '#core/items/ids';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { distance } from '#engine/geometry';
import type { Node } from '#engine/node';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { COUNTS, GreatWin } from '#scenes/table/bosses/GreatWin';
import { BossPiranha } from '#scenes/table/bosses/piranha/BossPiranha';
import { EatGold } from '#scenes/table/bosses/piranha/EatGold';
import { PiranhaCountDown } from '#scenes/table/bosses/piranha/PiranhaCountDown';
import { PiranhaGold } from '#scenes/table/bosses/piranha/PiranhaGold';
import { Badge } from '#scenes/table/effects/Badge';
import { badgeAt } from '#scenes/table/effects/badges';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { tellBesideBalance } from '#scenes/table/effects/GainNumbers';
import { around, boxOf, overlaps } from '#scenes/table/effects/places';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FishUtil } from '#scenes/table/sea/FishUtil';
import { looksRight } from '#scenes/table/sea/fireworks';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { HoldMark } from '#scenes/table/seats/HoldMark';
import { nameAt } from '#scenes/table/seats/playerAt';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { wordsOf } from '#ui';
import { catchBoss } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';
import { line } from '../helpers/outside';
import { sent } from '../helpers/table';

beforeAll(openServices);

test('piranhas bite at their own seats, and each client tells of those at its own', async () => {
  await openGame(4);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [OWN, OTHER].map((chair, i) => ({ ...waits, iMainID: i + 1, position: chair * 10 }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(10);
  expect(sent(ClientCmd.FISH_ATTACK_PLAYER)).toMatchObject([{ fishId: 1 }, { fishId: 1 }]);
});

test('from each of its places, a piranha bites the cannon of its seat', async () => {
  await openGame(4);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const ids = [1, 2, 3];
  const fishItemProtos = ids.map((iMainID, slot) => ({ ...waits, iMainID, position: OWN * 10 + slot }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  const cannon = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(OWN)]!;
  const nearest = [999, 999, 999];
  for (let i = 0; i < 80; i++) {
    await play(0.05);
    ids.forEach((id, slot) => {
      const fish = FishLayer.instance.getFishByMainID(id, 0)?.get(Fish);
      if (fish) nearest[slot] = Math.min(nearest[slot]!, distance({ x: fish.middleX(), y: fish.middleY() }, cannon));
    });
  }
  expect(Math.max(...nearest)).toBeLessThan(130);
});

test('when the great piranha is caught, all players get their gold back', async () => {
  await openGame(4, [3, 87]);
  const banner = vi.fn();
  Object.assign(stage.scene!.getBelow(EffectLayer)!, { playPrizeWon: banner });
  const { balance } = catchBoss(3, 4);
  await play(6);
  expect(sent(ClientCmd.GOLDPIRANHA_RETURN_SCORE)).toHaveLength(1);
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 2, chairId: OWN, fishscore: balance });
  await play(6); // the sum has been read, and its coins have landed
  expect([banner.mock.calls, shown(), fireStops.any]).toEqual([[], balance, false]);
});

test('all small piranhas are seen dying on the stage, beside the great one', async () => {
  await openGame(4, [3]);
  const seated = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const ids = [11, 12, 13];
  const fishItemProtos = ids.map((iMainID, i) => ({ ...seated, iMainID, position: OWN * 10 + i }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(3);
  const small = ids.map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  const { balance, fishScore: won } = catchBoss(3, 4);
  await play(1.2); // the great one is still dying then
  const gameServerFishFishState = ids.map((mainId) =>
    create(FishStateItemSchema, { catchFishItem: { mainId, subId: 0, fishType: 6 }, scoreType: 1, fishScore: 10 }),
  );
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, {
    bulletId: 2,
    chairId: OWN,
    fishscore: balance,
    gameServerFishFishState,
  });
  await play(0.4);
  expect(small.map(({ parent }) => parent === Spotlight.instance!.node)).toEqual([true, true, true]);

  // one sum tells all that the player gets: for the great one, for the small ones, and the gold that they had stolen
  const told = vi.fn();
  bus.on('playPrizeWon', told, told);
  line().tell(ClientCmd.GOLDPIRANHA_RETURN_SCORE, { retType: 2, ownerid: OWN, retScore: 500 });
  await play(2);
  bus.offTarget(told);
  expect(told.mock.calls.map(([sum]) => sum)).toEqual([won + 30 + 500]);
});

test('a badge tells all that a neighbour wins while the great one still dies, with the gold that it had stolen', async () => {
  await openGame(4, [3]);
  await play(5); // it has shown itself
  line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OTHER, eatScore: 500, treasure: { score: 1 } });
  await play(1); // the thief has swum off
  const losses = () => lettersIn(stage.scene!.getBelow(EffectLayer)!.node).filter((words) => words === '-500');
  expect(losses()).toHaveLength(1);
  const { fishScore: won } = catchBoss(3, 4, OTHER);
  await play(0.1);
  expect(losses()).toEqual([]); // he may rear up there
  line().tell(ClientCmd.GOLDPIRANHA_RETURN_SCORE, { retType: 2, ownerid: OTHER, retScore: 500 });
  await play(1.4);
  const { label, beside } = stage.scene!.getBelow(Badge)!;
  expect([label.text, beside.text]).toEqual([formatNum(won + 500), wordsOf('piranha_withStolen', ['500'])]);
  const small = { catchFishItem: { mainId: 11, subId: 0, fishType: 6 }, scoreType: 1, fishScore: 40 };
  const gameServerFishFishState = [create(FishStateItemSchema, small)];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: -1, chairId: OTHER, gameServerFishFishState });
  await play(1);
  expect(label.text).toBe(formatNum(won + 540));
});

test('whoever shoots a thief is seen getting what it had stolen', async () => {
  await openGame(4);
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...waits, iMainID: 1, position: OWN * 10 }] });
  await play(3);
  const dead = { catchFishItem: { mainId: 1, subId: 0, fishType: 101 }, scoreType: 1, fishDeadMultiple: 45 };
  const gameServerFishFishState = [create(FishStateItemSchema, { ...dead, fishScore: 12_250, stolen: 10_000 })];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState });
  await play(2);
  const { label, beside } = stage.scene!.getBelow(Badge)!;
  expect([label.text, beside.text]).toEqual([formatNum(12_250), wordsOf('piranha_withStolen', [formatNum(10_000)])]);
});

test.each([
  ['the great piranha', () => catchBoss(3, 4, OTHER)],
  [
    'the thief',
    () => {
      const dead = { catchFishItem: { mainId: 11, subId: 0, fishType: 101 }, scoreType: 1, fishDeadMultiple: 45 };
      const gameServerFishFishState = [create(FishStateItemSchema, { ...dead, fishScore: 12_250, stolen: 10_000 })];
      line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState });
    },
  ],
])(
  'a neighbour who catches %s gets the gold of the player, who reads once, for a while, how much that is',
  async (_, isCaught) => {
    await openGame(4, [3]);
    const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
    const fishItemProtos = [0, 2].map((slot) => ({ ...waits, iMainID: 11 + slot, position: OWN * 10 + slot }));
    line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
    await play(5);
    line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OWN, eatScore: 10_000 });
    isCaught();
    line().tell(ClientCmd.GOLDPIRANHA_RETURN_SCORE, { retType: 2, ownerid: OTHER, retScore: 30_000 });
    await play(1.5);
    const words = wordsOf('piranha_wentTo', [nameAt(OTHER), formatNum(10_000)]);
    const told = () => lettersIn(stage.scene!).filter((one) => one === words);
    expect(told()).toHaveLength(1);
    await play(2);
    expect(told()).toEqual([]);
  },
);

test('what a thief gives back is read at the purse, and never on the great one or a brother', async () => {
  await openGame(4, [3]);
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const places = [OWN, OTHER, 0, 3].flatMap((chair) => [0, 1].map((slot) => chair * 10 + slot));
  const fishItemProtos = places.map((position, i) => ({ ...waits, iMainID: 11 + i, position }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(3);
  const dead = { catchFishItem: { mainId: 11, subId: 0, fishType: 101 }, scoreType: 1, fishDeadMultiple: 45 };
  const gameServerFishFishState = [create(FishStateItemSchema, { ...dead, fishScore: 100_000, stolen: 10_000 })];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 2, chairId: OWN, fishscore: 1, gameServerFishFishState });
  await play(1);
  const hub = stage.scene!.getBelow(EffectLayer)!.node;
  const sum = hub.children.find((one) => lettersIn(one).includes(`+${formatNum(100_000)}`))!;
  expect(distance(sum, TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(OWN)]!)).toBeLessThan(80);
});

test('beside his time stands what the great piranha is worth, with the gold that his kids hold now', async () => {
  await openGame(4);
  const comes = { iMainID: 1, iFishType: 3, iActFrame: 1030, iTrackOrScriptID: 100010, lifeTime: 210 };
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [
    { ...comes, bornTime: PlayerData.getServerTime() },
    { ...waits, iMainID: 2, position: OTHER * 10 },
  ];
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(8);
  const worth = async () => {
    await play(2);
    return stage.scene!.getBelow(PiranhaCountDown)!.worth!.text;
  };
  const times = wordsOf('common_multiple', [1000]);
  expect(await worth()).toBe(times);
  const bite = { eatScore: 10_000, treasure: { score: 1 } };
  for (const chairId of [OWN, OTHER]) line().tell(ClientCmd.FISH_ATTACK_PLAYER, { ...bite, chairId });
  expect(await worth()).toBe(`${times} + ${formatNum(20_000)}`);
  const dead = { catchFishItem: { mainId: 2, subId: 0, fishType: 101 }, scoreType: 1, stolen: 10_000 };
  const gameServerFishFishState = [create(FishStateItemSchema, dead)];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 2, chairId: OWN, fishscore: 1, gameServerFishFishState });
  expect(await worth()).toBe(`${times} + ${formatNum(10_000)}`);
  bus.emit('seatLeft', OWN);
  expect(await worth()).toBe(times);
});

test('a small one that is shot just before the great one hides no badge of his', async () => {
  await openGame(4, [3]);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [{ ...waits, iMainID: 11, position: OTHER * 10 + 1 }];
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(5);
  const small = { catchFishItem: { mainId: 11, subId: 0, fishType: 6 }, scoreType: 1, fishScore: 40 };
  const gameServerFishFishState = [create(FishStateItemSchema, small)];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState });
  await play(0.2);
  catchBoss(3, 4, OTHER);
  await play(0.1);
  line().tell(ClientCmd.GOLDPIRANHA_RETURN_SCORE, { retType: 2, ownerid: OTHER });
  await play(0.6);
  expect(stage.scene!.getBelow(Badge)!.node.children.map(({ opacity }) => opacity)).toEqual([255]);
});

test('what the great piranha drops is told with its sum, and in the balance when that is paid', async () => {
  await openGame(4, [3]);
  const told = vi.fn();
  bus.on('playPrizeWon', (_sum, _pay, story) => told(story?.warheads), told);
  onTestFinished(() => bus.offTarget(told));
  catchBoss(3, 4);
  const [id, count] = [ITEM.goldWarhead, 2];
  const propDrop = [{ mainid: 1, fishType: 3, dropItem: [{ itmeId: id, count }] }];
  line().tell(ClientCmd.GAMESERVER_PROPDROP, { charid: OWN, propDrop });
  await play(1);
  expect([told.mock.calls, heldBack.amount(OWN, id)]).toEqual([[], count]);
  const win = () => stage.scene!.getBelow(GreatWin)?.node;
  const isRead = () => lettersIn(win()!).includes(`×${count}`);
  while (!win()) await play(0.2);
  await play(COUNTS - 0.4);
  expect(isRead()).toBe(false); // the sum still counts
  await play(1);
  expect(isRead()).toBe(true);
  await play(8);
  expect([told.mock.calls, heldBack.amount(OWN, id)]).toEqual([[[[{ id, count }]]], 0]);
});

test('a cannon that the piranha stops says so, and no other does', async () => {
  await openGame(4);
  const marks = [OWN, OTHER].map(
    (chair) => stage.scene!.getBelow(SeatLayer)!.cannonOf(chair)!.node.getBelow(HoldMark)!,
  );
  const signs = () => marks.map(({ sign, words }) => sign.active && words.text);
  fireStops.hold('1_0');
  await play(1);
  expect(signs()).toEqual([wordsOf('boss_holdsFire'), false]);
  fireStops.release('1_0');
  await play(0.1);
  expect(signs()).toEqual([false, false]);

  // beside a boss who has the stage, it says how long that takes
  Spotlight.instance!.darken(3);
  fireStops.hold('1_0', { secondsLeft: () => 2 });
  await play(1);
  expect(signs()).toEqual([wordsOf('boss_fireIn', [2]), false]);
  fireStops.release('1_0');
});

test.each([
  ['been caught', () => void catchBoss(3, 4)],
  ['got away', () => void bus.emit('PIRANHA_DISAPPEAR', '1_0')],
])('small piranhas bite no more when the great one has %s', async (_, goes) => {
  await openGame(4, [3]);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...waits, iMainID: 11, position: OWN * 10 }] });
  const bites = () => sent(ClientCmd.FISH_ATTACK_PLAYER).length;
  const before = bites();
  await play(3);
  expect(bites()).toBe(before + 1);
  await play(5); // the next bite is near
  goes();
  await play(2);
  expect(bites()).toBe(before + 1);
});

test('no shot hits the great piranha from its first frame until all have seen it', async () => {
  await openGame(4);
  const comes = { iMainID: 1, iFishType: 3, iActFrame: 1030, iTrackOrScriptID: 100010, lifeTime: 210 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...comes, bornTime: PlayerData.getServerTime() }] });
  const hittable = async (seconds: number) => {
    const seen = new Set<boolean | undefined>();
    for (let i = 0; i < seconds * 20; i++) {
      await play(0.05);
      seen.add(FishLayer.instance.getFishByMainID(1, 0)?.get(Fish)?.checkAttack());
    }
    return seen;
  };
  expect(await hittable(3)).not.toContain(true);
  expect(await hittable(2)).toContain(true);
});

test('while the great piranha speaks, no badge and no loss lies on his words or his face', async () => {
  await openGame(4, [3]);
  await play(5);
  const great = FishLayer.instance.getFishByMainID(1, 0)!;
  great.get(FishTrack)!.pause();
  const hub = stage.scene!.getBelow(EffectLayer)!;
  const { x, y } = badgeAt(OTHER);
  bus.emit('SHOW_TURNTABLE1', { x, y }, 3000, null, 101);
  line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OTHER, eatScore: 500, treasure: { score: 1 } });
  await play(0.3);
  const badge = stage.scene!.getBelow(Badge)!.node;
  const loss = stage.scene!.getBelow(EatGold)!;
  const hasOpacity = (covered: Node) => (covered === badge ? badge.children[0]! : loss.label).opacity;
  const { popupNode } = great.get(BossPiranha)!;
  for (const covered of [badge, loss.node]) {
    const { x: left, y: low } = hub.node.toLocal(covered.toWorld(0, 0));
    great.at(568, 320);
    await play(0.1);
    expect(hasOpacity(covered)).toBe(255);
    great.at(left, low - popupNode.y - 20);
    bus.emit('PiranhaPopup', 'Kids!', 0.4);
    await play(0.3);
    expect(hasOpacity(covered)).toBe(0);
    await play(0.2);
  }

  great.at(x, y - 60); // his head is behind the badge, whatever he says
  await play(0.1);
  expect(hasOpacity(badge)).toBe(0);
});

test('the player reads at once what thieves have taken, and then on one of them how to get it back; a bite in vain needs no words', async () => {
  await openGame(4);
  const waits = { iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const come = (iMainID: number, iFishType: number, slot: number) =>
    line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
      fishItemProtos: [{ ...waits, iMainID, iFishType, position: OWN * 10 + slot }],
    });
  const hub = stage.scene!.getBelow(EffectLayer)!.node;
  const atCannon = () => hub.children.flatMap(lettersIn);
  const marks = () => FishLayer.instance.fishArray.flatMap((one) => (boxOf(one) ? lettersIn(one) : []));
  const [yours, getBack, before] = [wordsOf('piranha_yours'), wordsOf('piranha_getBack'), PlayerData.getGold()];
  come(1, 6, 0);
  come(3, 6, 2);
  await play(4);
  line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OWN, miss: true });
  await play(0.5);
  expect([!!hub.find('biteShield'), atCannon()]).toEqual([true, []]);

  const loses = async (slot: number, eatScore: number, score: number) => {
    line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OWN, eatScore });
    line().tell(ClientCmd.TREASURE_UPDATE_NOTIFY, { score });
    come(slot + 11, 101, slot);
    await play(0.3);
  };
  await loses(0, 70, before - 70);
  expect([shown(), !!hub.find('biteShield'), atCannon(), marks()]).toEqual([before - 70, false, [`${yours} -70`], []]);
  await loses(2, 50, before - 120);
  expect([shown(), atCannon(), marks()]).toEqual([before - 120, [`${yours} -120`], []]);
  await play(3);
  expect([atCannon(), marks()]).toEqual([[], [getBack, yours]]);
});

test('at the purse, one thing is read at a time, and never on a thief or whose gold it has, nor that on the great one', async () => {
  await openGame(4);
  const waits = { iActFrame: 1010, bornTime: 0, lifeTime: 3600 };
  const come = (...fishItemProtos: object[]) => line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  come({ ...waits, iFishType: 3, iMainID: 1, iTrackOrScriptID: SpecialTrackEnum.CycleType.GoRightAndTurnLeft });
  await play(5);
  const golden = { ...waits, iFishType: 101, iTrackOrScriptID: -1 };
  come(...[0, 2].map((slot) => ({ ...golden, iMainID: slot + 11, position: OWN * 10 + slot })));
  await play(3);
  const great = FishLayer.instance.getFishByMainID(1, 0)!.get(Fish)!;
  const thieves = [11, 13].map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  const hub = stage.scene!.getBelow(EffectLayer)!.node;
  for (let i = 0; i < 24; i++) {
    if (i % 8 === 0) line().tell(ClientCmd.FISH_ATTACK_PLAYER, { chairId: OWN, miss: true });
    if (i % 8 === 2) tellBesideBalance(60_300, undefined, 'tasks');
    await play(0.5);
    const told = hub.children.flatMap((one) => boxOf(one) ?? []).map((box) => around(box, -8)); // letters don't fill it
    expect(told.length).toBeLessThan(2);
    for (const thief of thieves) {
      const mark = boxOf(thief) ?? []; // it waits while he is there
      const { x, y } = thief.get(Fish)!.fishNode.toWorld(0, 0);
      const face = { x: x - 40, y: y - 36, width: 80, height: 72 };
      const taken = [face].concat(mark);
      expect(told.filter((one) => taken.some((other) => overlaps(one, other)))).toEqual([]);
      expect([mark].flat().filter((one) => overlaps(one, around(great.fishNode.worldBox, -60)))).toEqual([]);
    }
  }
});

test('no sum of the player lies on a thief who bites', async () => {
  await openGame(4, [], { seat: { nowCannoon: 10_000 } });
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...waits, iMainID: 1, position: OWN * 10 + 2 }] });
  const hub = stage.scene!.getBelow(EffectLayer)!;
  const sum = () => hub.effectNode2.children.find((one) => lettersIn(one).includes(`+${formatNum(80_000)}`));
  await play(2);
  bus.emit('SHOW_GOLD_NUMS', { x: 430, y: 190 }, 80_000, true, { isPlayerGold: false, payer: 15 });
  const thief = FishLayer.instance.getFishByMainID(1, 0)!.get(Fish)!;
  let bites = 0;
  for (let i = 0; i < 40; i++) {
    await play(0.05);
    if (Math.abs(thief.fishNode.scaleY) < 1.44) continue;
    const { x, y } = thief.fishNode.toWorld(0, 0);
    const body = around({ x, y, width: 0, height: 0 }, 55);
    expect(overlaps(boxOf(sum()!)!, body)).toBe(false);
    bites++;
  }
  expect(bites).toBeGreaterThan(4);
});

test('piranhas that have got gold swim upright, each at a place of its own', async () => {
  await openGame(4);
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const places = [0, 1, 2, 3].flatMap((chair) => [0, 1, 2].map((slot) => chair * 10 + slot));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
    fishItemProtos: places.map((position, i) => ({ ...waits, iMainID: i + 1, position })),
  });
  await play(3);
  const fish = FishLayer.instance.fishArray.map((node) => node.get(Fish)!);
  expect(fish).toHaveLength(places.length);
  const apart = fish.flatMap((one, i) => fish.slice(i + 1).map((other) => distance(one.node, other.node)));
  expect(Math.min(...apart)).toBeGreaterThan(LOOKS[101]!.size);
  for (const { fishNode } of fish) expect(fishNode.toWorld(0, 10).y - fishNode.toWorld(0, 0).y).toBeGreaterThan(6);
});

test('piranhas with gold keep clear of the face of the great one, wherever he swims', async () => {
  await openGame(4);
  const waits = { iActFrame: 1010, bornTime: 0, lifeTime: 3600 };
  const come = (...fishItemProtos: object[]) => line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  come({ ...waits, iFishType: 3, iMainID: 1, iTrackOrScriptID: SpecialTrackEnum.CycleType.GoRightAndTurnLeft });
  await play(5);
  const places = [0, 1, 2, 3].flatMap((chair) => [0, 1, 2].map((slot) => chair * 10 + slot));
  const golden = { ...waits, iFishType: 101, iTrackOrScriptID: -1 };
  come(...places.map((position, i) => ({ ...golden, iMainID: i + 11, position })));
  await play(3);
  const great = FishLayer.instance.getFishByMainID(1, 0)!;
  const kids = places.map((_, i) => FishLayer.instance.getFishByMainID(i + 11, 0)!.get(Fish)!);
  let nearest = 999;
  for (let i = 0; i < 60; i++) {
    await play(0.2);
    for (const kid of kids) {
      const { x, y } = great.parent!.toLocal(kid.fishNode.toWorld(0, 0));
      if (Math.abs(x - great.x) < 120) nearest = Math.min(nearest, Math.abs(y - great.y));
    }
  }
  expect(nearest).toBeGreaterThan(140);
});

test("a thief that holds gold of the player says so, and leads the eye; a neighbour's is smaller, and swims among the others", async () => {
  await openGame(4);
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [OWN, OTHER].map((chair, i) => ({ ...waits, iMainID: i + 1, position: chair * 10 }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(3);
  const [own, other] = [1, 2].map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  expect([own, other].map((node) => lettersIn(node!))).toEqual([[wordsOf('piranha_getBack')], []]);
  expect([own, other].map((node) => node!.parent!.name === 'lead')).toEqual([true, false]);
  expect(other!.get(Fish)!.fishNode.scaleY).toBeLessThan(own!.get(Fish)!.fishNode.scaleY);
});

test('a piranha with gold swims to and fro, and has it before its jaws on either way', async () => {
  await openGame(4);
  const waits = { iFishType: 101, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...waits, iMainID: 1, position: OWN * 10 }] });
  await play(3);
  const fish = FishLayer.instance.getFishByMainID(1, 0)!.get(Fish)!;
  const coin = stage.scene!.getBelow(PiranhaGold)!.node;
  const sides = new Set<string>();
  for (let i = 0; i < 50; i++) {
    await play(0.1);
    if (Math.abs(fish.fishNode.scaleX) < 1) continue; // it turns round
    sides.add(`looks ${looksRight(fish) ? 'right' : 'left'}, gold ${coin.x > fish.middleX() ? 'right' : 'left'}`);
  }
  expect([...sides].sort()).toEqual(['looks left, gold left', 'looks right, gold right']);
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
  await play(3);
  const coins = () => {
    const found: Node[] = [];
    stage.scene!.walk((node) => void (node.components.some((one) => one instanceof PiranhaGold) && found.push(node)));
    return found.length;
  };
  expect(coins()).toBe(1);
  bus.emit(APP_HIDE);
  const dead = { catchFishItem: { mainId: 1, subId: 0, fishType: 101 }, scoreType: 1, fishScore: 40 };
  const gameServerFishFishState = [create(FishStateItemSchema, dead)];
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState });
  bus.emit(APP_SHOW);
  await play(1);
  expect(coins()).toBe(0);
});

/** All that can be read in a node. */
const lettersIn = (node: Node): string[] => [
  ...(node instanceof Label && node.text ? [node.text] : []),
  ...node.children.flatMap(lettersIn),
];
