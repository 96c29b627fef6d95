// The golden flowers, and the cards that they pay for.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { resources } from '#engine/resources';
import { stage, WIDTH } from '#engine/stage';
import { BombardGoldenFlower } from '#scenes/table/bosses/goldenFlower/BombardGoldenFlower';
import { REACHES } from '#scenes/table/bosses/goldenFlower/GoldenFlowerFish';
import { HandBadge } from '#scenes/table/bosses/goldenFlower/HandBadge';
import { Badge } from '#scenes/table/effects/Badge';
import { badgeAt } from '#scenes/table/effects/badges';
import { isLetters } from '#scenes/table/effects/places';
import { dealCards, decidingCards, handOf } from '#scenes/table/hands/hand';
import type { CaughtFish } from '#scenes/table/sea/caught';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { placeToDie } from '#scenes/table/sea/Spotlight';
import { PointsRank } from '#scenes/table/tribalWar/PointsRank';
import { catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';
import { called, line } from '../helpers/outside';

const CARDS = 'game/bombardgoldenflower/BombardGoldenFlower';
const there = (name: string) => !!stage.scene!.findBelow(name);

beforeAll(openServices);

async function openTable() {
  await openGame(15, [207, 208]);
  FishLayer.instance.fishArray.forEach((node) => {
    const record = (node.components.find((one) => 'fishData' in one) as unknown as { fishData: { cardId: number } })
      .fishData;
    record.cardId = 12;
  });
}

test('a golden flower pays after its cards: the player on the stage, and a neighbour on his badge', async () => {
  await openTable();
  await resources.load('game/bombardgoldenflower/HandBadge');
  const asked = handOf(12);
  const tableText = JSON.stringify({ 12: { cardType: 2, cardName: 'QQA', multiple: 40 } });
  await called('loadConfForVersion').reply(JSON.stringify({ tableName: 'jinhua_conf.csv', tableText }));
  await asked;
  await play(5); // they have shown off
  catchWith(208, OTHER, [], 2);
  await play(1.6);
  const badge = stage.scene!.getBelow(HandBadge)!;
  expect(badge.node.y, 'before his cannon, even if a great fish is there').toBe(badgeAt(OTHER).y);
  const open = () => badge.cardNodes.filter(({ back }) => !back.active).length;
  expect([badge.label.text, open(), there('BombardGoldenFlower')]).toEqual([expect.stringMatching('抽奖中'), 1, false]);
  expect(shown(OTHER), 'his purse does not tell what the cards are').toBe(500);
  await play(3);
  expect([badge.label.text, badge.beside.text, open()]).toEqual(['300', expect.stringMatching(/^对子 x/), 3]);
  await play(3);
  expect(there('HandBadge')).toBe(false);
  expect(shown(OTHER)).toBe(800);
  catchWith(207, OWN, []);
  await play(4);
  expect([there('BombardGoldenFlower'), shown()]).toEqual([true, 1000]);
  await play(12);
  expect([there('BombardGoldenFlower'), shown()]).toEqual([false, 1300]);
});

test('a badge tells what a neighbour has won with the least of all hands', async () => {
  await openTable();
  await play(5);
  catchWith(207, OTHER, [], 1, 20);
  await play(5);
  expect(stage.scene!.getBelow(Badge)?.label.text).toBe('300');
});

test.each([
  [50, '部落积分榜：10积分 · 今日最佳：50'],
  [10, '部落积分榜：10积分，今日最佳！'],
])('of all hands of a day, the best one counts: with %i points, a hand of 10 says so', async (integral, words) => {
  await openTable();
  catchWith(207, OWN, [], 1, 20);
  await play(3);
  line().tell(ClientCmd.GAME_TRIBAL_WAR_RANK, { integral });
  await play(3);
  const { pointsLabel, sumLabel } = stage.scene!.getBelow(BombardGoldenFlower)!;
  expect([sumLabel.live, pointsLabel.text]).toEqual([true, words]);
});

test('what a great hand counts is told with its great win: before that, it would pass for the prize', async () => {
  await openTable();
  catchWith(208, OWN, [], 2);
  await play(5);
  const cards = stage.scene!.getBelow(BombardGoldenFlower)!;
  expect([cards.hitNode.live, cards.pointsLabel.live]).toEqual([true, false]);
  const win = () => stage.scene!.findBelow('excellentNode')?.findBelow('sum')?.parent;
  expect(win()).toBeUndefined();
  await play(1.5);
  expect(win()!.children.map((one) => isLetters(one) && one.text)).toContain(cards.rankingWords());
});

test.each([0, WIDTH])(
  'caught at x %i, she deals her first card towards the middle, where no button covers it',
  async (x) => {
    await openTable();
    const fish = { fishType: 208, fishStateItem: create(FishStateItemSchema), node: null } as unknown as CaughtFish;
    const prepare = (it: BombardGoldenFlower) => it.init(fish, placeToDie({ x, y: 0 }, 208, REACHES));
    const { animPart1Node, dealerNode } = (await bring(CARDS, stage.scene!, { prepare }))!;
    const fromMiddle = Math.sign(x - 1) * dealerNode.x;
    expect(fromMiddle).toBeGreaterThan(0);
    expect(Math.sign(x - 1) * animPart1Node.x).toBeLessThan(fromMiddle - 100);
  },
);

test('two hands of the player are shown one after the other, and both are paid', async () => {
  await openTable();
  catchWith(207, OWN, []);
  catchWith(208, OWN, [], 2);
  await play(4);
  const hands = () => {
    const first = stage.scene!.findBelow('BombardGoldenFlower');
    return first?.parent?.children.filter(({ name }) => name === first.name).length;
  };
  expect(hands()).toBe(1);
  await play(7);
  expect(hands()).toBe(1);
  await play(12);
  expect([hands(), shown()]).toEqual([undefined, 1300]);
});

test('the points of a hand are told when its cards have been seen', async () => {
  await openTable();
  await play(1);
  const told = () => stage.scene!.getBelow(PointsRank)!.pointsLabel.text;
  const rank = (integral: number) => line().tell(ClientCmd.GAME_TRIBAL_WAR_RANK, { integral });
  rank(7);
  await play(0.1);
  expect(told()).toBe('7');
  catchWith(207, OWN, []);
  rank(90);
  await play(3);
  expect(told()).toBe('7');
  await play(12);
  expect(told()).toBe('90');
});

test.each([
  [{ cardType: 1, cardName: 'SJK' }, [3]],
  [{ cardType: 2, cardName: 'QQA' }, [2, 2]],
  [{ cardType: 4, cardName: 'SJK' }, [0, 1, 3]],
])('the cards that make a hand what it is stay in the light: %o', (kind, numbers) => {
  const hand = { ...kind, multiple: 1 };
  const deciding = decidingCards(hand, dealCards(hand, 5));
  expect(deciding.map(({ number }) => number).sort()).toEqual(numbers);
});
