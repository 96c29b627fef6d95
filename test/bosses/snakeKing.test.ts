// The snake king: the skins that he sheds, and his prize game with two wheels.
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { FishSnakeKing } from '#scenes/table/bosses/snakeKing/FishSnakeKing';
import { generateDecimals, OUTER } from '#scenes/table/bosses/snakeKing/SnakeKingRoller';
import { overlaps } from '#scenes/table/effects/places';
import { standAboveName } from '#scenes/table/sea/banners';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { fishName } from '#scenes/table/sea/fishName';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { layerOf } from '#server/sea/prizeKinds';
import { wordsOf } from '#ui';
import { seededRandom } from '#ui/paint';
import { pictureOf } from '#ui/pictures';
import { coinTurn } from '#ui/table';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';
import { OWN, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

const MOST = 5000;

test("the snake king's wheels show his prize, which together with his skins never exceeds the pay table", () => {
  const chance = seededRandom(7);
  for (const { fishDeadMultiple: total, fishExtraMul: outer = 0 } of thousandPrizes(803, 13)) {
    const inner = Number((total / outer).toFixed(1));
    expect([OUTER.includes(outer), generateDecimals(inner).includes(inner)]).toEqual([true, true]);
    expect(Math.round(outer * inner)).toBe(total);
    const skins = [layerOf(803), layerOf(803)].map((layer) => layer.draw(chance).fishDeadMultiple);
    expect(total + sumOf(skins)).toBeLessThanOrEqual(MOST);
  }
});

/** He is at the table for a while already. */
async function kingAtTable() {
  await openServices();
  await openGame(13);
  const swims = { iActFrame: 1010, iTrackOrScriptID: 100010, bornTime: PlayerData.getServerTime(), lifeTime: 99 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
    fishItemProtos: [{ iMainID: 1, iFishType: 803, curShield: 2, ...swims }],
  });
  await play(8);
  return FishLayer.instance.getFishByMainID(1, 0)!.get(FishSnakeKing)!;
}

/** The player breaks a shield, or catches him: `scoreType` 1. */
function breakShield(curShield: number, fishScore: number, scoreType = 2) {
  const catchFishItem = { mainId: 1, subId: 0, fishType: 803 };
  const state = create(FishStateItemSchema, {
    catchFishItem,
    scoreType,
    curShield,
    fishScore,
    fishDeadMultiple: 1000,
  });
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH, {
    bulletId: 1,
    chairId: OWN,
    fishscore: 1000,
    gameServerFishFishState: [state],
  });
}

const labels = () => {
  const found: Label[] = [];
  stage.scene!.walk((node) => node instanceof Label && found.push(node));
  return found;
};

test('when a shield has broken, there is still one snake king, hit where he is seen, and what it pays has its place below him', async () => {
  const king = await kingAtTable();
  // the gold of an earlier prize is still counted
  void turns.take(() => new Promise(() => {}), { isLarge: true });
  const places: number[] = [];
  for (const curShield of [1, 0]) {
    const old = king.skins.find(({ active }) => active)!;
    const fishScore = 300_000 + curShield;
    breakShield(curShield, fishScore);
    await play(0.2);
    const worn = king.skins.find((skin) => skin.active && skin !== old)!;
    // only his colour changes: he lies as he lay before
    const moved = worn.spots.map(({ x, y }, i) => Math.hypot(x - old.spots[i]!.x, y - old.spots[i]!.y));
    expect(Math.max(...moved)).toBeLessThan(3);
    await play(0.8);
    expect(worn.spots.map(({ x, y }) => worn.toWorld(x, y)).filter((place) => !king.isAt(place, 1))).toEqual([]);
    expect([old.isValid, worn.opacity]).toEqual([false, 255]);
    const words = wordsOf(curShield ? 'snakeKing_shieldBroken' : 'snakeKing_lastBroken', [curShield]);
    const [told, sum] = [words, `+${fishScore}`].map((text) => labels().find((one) => one.text === text)!);
    expect(overlaps(told!.worldBox, sum!.worldBox)).toBe(false);
    expect(Spotlight.instance!.isOn).toBe(false); // he swims on, and the sea stays light
    places.push(sum!.y);
    await play(2);
  }
  expect(places[1]).toBe(places[0]);
});

test("the shield that breaks next flashes at the player's shots, trembles at a neighbour's, and nothing that is read lies on it", async () => {
  const king = await kingAtTable();
  const shield = king.shields.at(-1) as Node;
  const light = shield.findBelow('light')!;
  const leans: boolean[] = [];
  for (const isOwn of [false, true]) {
    king.beAttack(isOwn);
    await play(0.08);
    leans.push(shield.find('picture')!.angle !== 0);
    expect(light.opacity > 0).toBe(isOwn);
    await play(1);
  }
  expect([leans, light.opacity]).toEqual([[true, true], 0]);
  const { x, y } = shield.toWorld(0, 0);
  const spot = { x: x - 1, y: y - 1, width: 2, height: 2 };
  const isOnHim = () => FishLayer.instance.isCoveredBy(spot, (type) => type === 803);
  expect(isOnHim()).toBe(true);
  expect(FishLayer.instance.bodiesAhead(0).some((body) => body.type === 803 && overlaps(body, spot))).toBe(true);
});

test('the longer the player fires at him, the hotter that shield glows; left alone, it cools down', async () => {
  const king = await kingAtTable();
  const [spared, struck] = king.shields.map((shield) => shield.findBelow('embers')!) as [Node, Node];
  const heat: number[] = [];
  for (let second = 0; second < 3; second++) {
    for (let shot = 0; shot < 4; shot++) {
      king.beAttack(false);
      king.beAttack(true);
      await play(0.25);
    }
    heat.push(struck.opacity);
  }
  expect(heat[0]).toBeGreaterThan(0);
  expect(heat).toEqual([...new Set(heat)].sort((one, other) => one - other));
  await play(4);
  expect([struck.opacity, spared.opacity]).toEqual([0, 0]);
});

test('when his time is up, he swims off with all that he has, and is seen until he has gone', async () => {
  const king = await kingAtTable();
  const { node } = king;
  FishLayer.instance.fishEnd(node);
  let reach = [0, 0];
  while (node.isValid) {
    const body = king.skins.find(({ active }) => active)!;
    const places = body.spots.map(({ x, y }) => body.toWorld(x, y).x);
    reach = [Math.min(...places), Math.max(...places)];
    expect(node.opacity).toBe(255);
    await play(0.05);
  }
  expect(reach[0]! > WIDTH || reach[1]! < 0).toBe(true);
});

test('what flies out as he is caught is what his room pays in', async () => {
  const king = await kingAtTable();
  breakShield(0, 500_000, 1);
  await play(1);
  const seen = new Set<unknown>();
  king.node.walk((node) => node instanceof Sprite && seen.add(node.picture));
  expect([seen.has(pictureOf('stoneViolet')), seen.has(coinTurn()[1])]).toEqual([true, false]);
});

/** His middle, where his shields pass below the usual place of words in the next seconds. */
const UNDER_WORDS = 300;

test.each([
  ['low', 300],
  ['halfway', 330],
  ['high', 430],
])('where he swims %s, the words about a broken shield lie on nothing of him, and go as he is caught', async (_, y) => {
  const king = await kingAtTable();
  const { fishData, node } = king;
  fishData.iX += UNDER_WORDS - node.x;
  fishData.iY += y - node.y;
  await play(0.5);
  breakShield(1, 300_000);
  await play(1);
  const words = labels().find(({ text }) => text === wordsOf('snakeKing_shieldBroken', [1]))!;
  const sum = labels().find(({ text }) => text === '+300000')!;
  const kept = [king.shields[0]!, sum].map(({ worldBox }) => worldBox);
  expect(kept.map((box) => overlaps(box, words.worldBox))).toEqual([false, false]);
  for (let i = 0; i < 4; i++) {
    const worn = king.skins.find(({ active }) => active)!;
    const body = worn.spots.map(({ x, y }) => ({ ...worn.toWorld(x, y), width: 1, height: 1 }));
    expect(body.filter((box) => overlaps(box, words.worldBox))).toEqual([]);
    await play(0.3);
  }
  void turns.take(() => new Promise(() => {}), { isLarge: true }); // an earlier prize is still counted: his own hides nothing yet
  breakShield(0, 300_000);
  await play(0.5);
  const last = labels().find(({ text }) => text === wordsOf('snakeKing_lastBroken'))!;
  breakShield(0, 500_000, 1);
  await play(0.1);
  expect([king.isDie, last.isValid]).toEqual([true, false]);
});

test('who is hit as he comes down from above his name has come down before words about his shield stand there', async () => {
  const king = await kingAtTable();
  king.fishData.iX += UNDER_WORDS - king.node.x;
  king.fishData.iY += 290 - king.node.y;
  standAboveName(king, 0.5);
  await play(0.52);
  breakShield(1, 300_000);
  const told = () => labels().find(({ text, active }) => active && text === wordsOf('snakeKing_shieldBroken', [1]));
  let seen = 0;
  for (let i = 0; i < 20; i++) {
    await play(0.1);
    const words = told();
    if (!words) continue;
    seen++;
    expect(overlaps(words.worldBox, king.shields[0]!.worldBox)).toBe(false);
  }
  expect(seen).toBeGreaterThan(10);
});

test.each([
  ['has not hit him yet reads', false],
  ['has broken a shield of his does not read', true],
])('who %s late who he is', async (_, isFought) => {
  const king = await kingAtTable();
  king.node.get(FishTrack)!.pause();
  king.node.at(WIDTH / 2, 300);
  if (isFought) breakShield(1, 300_000);
  await play(4);
  bus.emit('bannerMissed', king.getFishId());
  await play(1);
  const isNamed = labels().some(({ text }) => text === fishName(803));
  expect(isNamed).toBe(!isFought);
});
