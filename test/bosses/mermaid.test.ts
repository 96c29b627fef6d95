// The mermaid: her shield, and the four digits of her prize.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { BossMermaid } from '#scenes/table/bosses/mermaid/BossMermaid';
import { MermaidRoller } from '#scenes/table/bosses/mermaid/MermaidRoller';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { CENTRE } from '#scenes/table/effects/heights';
import { OWN_SUM } from '#scenes/table/effects/places';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import { leads } from '#scenes/table/rank';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { oddsOf, strike } from '#server/sea/catching';
import { SHIELDS } from '#server/sea/plan';
import { paybackOf } from '#server/tables/rooms';
import { pictureOf } from '#ui';
import { catchBoss } from '../helpers/bossCatch';
import { OWN, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';
import { OWN_ID } from '../helpers/table';

beforeAll(openServices);

const SHARK = 23;

test('a shot at the shield of the mermaid is worth as much as any other', () => {
  const shield = SHIELDS[14]!;
  const prey = { mainId: 1, subId: 0, fishType: 14, shield };
  const { state } = strike(2, [prey], 10, () => 0, 1)[0]!;
  expect(state).toMatchObject({ curShield: shield - 1 });
  expect((oddsOf(2, [prey], 10) * state.fishScore) / 10).toBeCloseTo(paybackOf(2));
});

test('a new level by catching the mermaid is shown after her game', async () => {
  await openGame(2, [14]);
  const { balance } = catchBoss(14, 2);
  const awards = [{ id: 100002, count: 3 }];
  const tr = { uid: OWN_ID, isSelf: 1, score: balance, toolsChange: awards };
  line().tell(ClientCmd.GAME_SERVER_LEVEL_UP, { userid: OWN_ID, newLevel: 5, sourceType: 1, awards, tr });
  const isCelebrated = () => !!stage.scene!.getBelow(NewLevelAward);
  await play(6);
  expect([!!stage.scene!.getBelow(MermaidRoller), isCelebrated()]).toEqual([true, false]);
  await play(12);
  expect(isCelebrated()).toBe(true);
});

test('a sum keeps off the mermaid, also while the sea around her is full of great fish', async () => {
  const around = 9;
  await openGame(2, [14, ...Array.from({ length: around }, () => SHARK)]);
  const sea = FishLayer.instance;
  const [mermaid, ...sharks] = sea.fishArray;
  for (const fish of sea.fishArray) fish.get(FishTrack)!.enabled = false; // they stay where they are put
  const { x, y } = mermaid!.at(CENTRE.x, CENTRE.y);
  for (const [i, fish] of sharks.entries()) fish.at(x + ((i % 3) - 1) * 160, y + (Math.floor(i / 3) - 1) * 110);
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x, y }, OWN, 20_000, { multiple: 20, payer: 14 });
  await play(0.6);
  const sum = stage.scene!.getBelow(EffectLayer)!.effectNode2.children.find(({ name }) => name === OWN_SUM)!;
  expect(sea.isCoveredBy(sum.worldBox, leads)).toBe(false);
});

test('what to do stands still while she swims about, and goes with the first shell', async () => {
  await openGame(2, [14]);
  const mermaid = FishLayer.instance.fishArray[0]!;
  const boss = mermaid.get(BossMermaid)!;
  mermaid.get(FishTrack)!.enabled = false;
  boss.initParams({ ...boss.fishData, curShield: SHIELDS[14]! });
  const sign = boss.shieldIconNode;
  const stands = async (x: number, y: number) => {
    mermaid.at(x, y);
    await play(0.1);
    return [sign.live, ...Object.values(sign.toWorld(0, 0)).map(Math.round)];
  };
  const [isSaid, ...place] = await stands(500, 400);
  expect(isSaid).toBe(true);
  expect(await stands(700, 250)).toEqual([true, ...place]);
  boss.loseLayer(SHIELDS[14]! - 1, OWN);
  await play(0.1);
  expect(sign.live).toBe(false);
});

test('broken shells tell at once beside her what they pay, under their own sign, and are added up', async () => {
  await openGame(2, [14]);
  const hub = stage.scene!.getBelow(EffectLayer)!.effectNode2;
  const breakShell = async (shield: number) => {
    const { state } = strike(2, [{ mainId: 1, subId: 0, fishType: 14, shield }], 1000, () => 0, 1)[0]!;
    const reply = { bulletId: 1, chairId: OWN, fishscore: 30_000, gameServerFishFishState: [state] };
    line().tell(ClientCmd.GAMESERVER_CATCH_FISH, reply);
    await play(0.8);
    return hub.children.filter((one) => one instanceof Label);
  };
  Spotlight.instance!.darken(0.5); // she has just come: the first shell breaks while she still has the stage
  const [first] = await breakShell(SHIELDS[14]!);
  expect(first!.text).toBe('+20000');
  const pictures: unknown[] = [];
  first!.walk((node) => node instanceof Sprite && pictures.push(node.picture));
  expect(pictures).toContain(pictureOf('shell'));
  expect((await breakShell(SHIELDS[14]! - 1)).map(({ text }) => text)).toEqual(['+40000']);
});
