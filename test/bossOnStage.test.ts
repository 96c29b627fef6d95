// Who has caught a boss or a special fish sees it dying in front of the dark layer, of all other fish, and of the explosion that
// hits it. Nobody else's sea becomes dark.
import { beforeAll, expect, test } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { BARREL_LENGTH, BULLETS_POS } from '#core/fish/seats';
import { turns } from '#core/popups/turns';
import { distance } from '#engine/geometry';
import { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { allBosses } from '#scenes/table/bosses/bosses';
import { caughtTitle, caughtWords, isTold, titleOverSea } from '#scenes/table/bosses/caughtTitle';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { boxOf } from '#scenes/table/effects/places';
import { SkillBar } from '#scenes/table/panel/SkillBar';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FREE, Spotlight } from '#scenes/table/sea/Spotlight';
import { bulletPosCache } from '#scenes/table/shots/bulletPosCache';
import { edgesOf, isPuppet } from '#ui/table';
import { catchBoss, catchWith } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
import { living } from './helpers/living';
import { overlap, thingsAt } from './helpers/overlaps';

beforeAll(openServices);

/** All that is drawn before the sea while somebody leads, the lowest first. */
function leaders() {
  const drawn: Node[] = [];
  stage.scene!.findBelow('lead')!.walk((node) => drawn.push(node));
  return drawn;
}

/** A label is higher than its letters. */
const SLACK = 12;

test.each(
  living([
    ['the octopus king', 16, 1],
    ['the crab king', 58, 2],
    ['the marshal prawn', 43, 3],
    ['the abyss shark', 41, 4],
    ['the treasure bowl', 25, 2],
    ['the catch-all fish', 1, 2],
    ['the thief', 805, 13],
  ] as const),
)('%s dies on the stage, and leaves it free', async (_, type, room) => {
  for (const chair of [OWN, OTHER]) {
    await openGame(room, [type]);
    catchBoss(type, room, chair);
    await play(0.25);
    if (chair === OTHER) {
      expect([turns.isStaged(), stage.scene!.findBelow('spotlight')!.children]).toEqual([false, []]);
      expect(leaders().some((node) => node.get(Fish)?.fishData.iFishType === type)).toBe(true); // in front of all others
      continue;
    }
    const layers = stage.scene!.findBelow('spotlight')!.children;
    const boss = layers.findIndex((node) => node.get(Fish)?.fishData.iFishType === type);
    expect(boss).toBe(layers.length - 1);
    expect(boss).toBeGreaterThan(0); // what is dark, and what explodes
    expect(turns.isStaged()).toBe(true);
    await play(5);
    expect([stage.scene!.findBelow('spotlight')!.children, turns.isStaged()]).toEqual([[], false]); // no light, no blast
  }
});

test.each(
  living([
    ['the octopus king', 16, 1],
    ['the whale king', 30, 2],
    ['the crocodile king', 40, 2],
    ['the crab king', 58, 2],
    ['the lord turtle', 42, 3],
    ['the marshal prawn', 43, 3],
  ] as const),
)('%s stays as large as he was, and where he was hit, until his sum takes his place', async (_, type, room) => {
  await openGame(room, [type]);
  const { node, fishNode } = FishLayer.instance.fishArray[0]!.get(Fish)!;
  const size = Math.abs(fishNode.scaleY);
  catchBoss(type, room);
  for (let i = 0; i < 12; i++) {
    await play(0.1);
    const { scaleX, scaleY } = fishNode;
    expect(Math.max(Math.abs(scaleX), Math.abs(scaleY))).toBeGreaterThan(0.8 * size); // some roll over, or turn round
    expect(Math.hypot(fishNode.x, fishNode.y)).toBeLessThan(120);
  }
  await play(0.4);
  expect([node.isValid, !!stage.scene!.getBelow(GreatWin)]).toEqual([false, true]);
});

/** Where the barrels of the four cannons end, when they are straight. */
const MUZZLES = BULLETS_POS.map(({ x, y }) => ({ x, y: y < HEIGHT / 2 ? y + BARREL_LENGTH : y - BARREL_LENGTH }));

test.each(
  living([
    ['the whale king', 30, 2],
    ['the crab king', 58, 2],
    ['the lord turtle', 42, 3],
  ] as const),
)(
  '%s, caught by a neighbour, falls clear of all cannons, wherever he was and the shot came from',
  async (_, type, room) => {
    for (const [y, angle] of [
      [200, 180],
      [200, 60],
      [440, 0],
    ] as const) {
      await openGame(room, [type]);
      const [node] = FishLayer.instance.fishArray;
      node!.get(FishTrack)!.enabled = false; // he stays where he is put
      node!.at(BULLETS_POS[0]!.x, y);
      bulletPosCache.set(node!.get(Fish)!.getFishId(), { t: 0, angle });
      catchBoss(type, room, OTHER);
      await play(1);
      const { skin, size } = LOOKS[type]!;
      const reach = size * Math.max(...edgesOf(skin).map(Math.abs)); // however he lies there
      expect(Math.min(...MUZZLES.map((muzzle) => distance(muzzle, node!)))).toBeGreaterThan(reach - 1);
    }
  },
);

test('whom a neighbour catches as he makes his entrance stays in front of the wave that brings his sea, in the light', async () => {
  await openGame(2, []);
  const { instance } = Spotlight;
  const boss = stage.scene!.put(new Node());
  instance!.enter(boss);
  instance!.release(boss);
  await play(1);
  expect(boss.parent).toBe(instance!.node);
  expect(turns.isStaged()).toBe(false);
});

test('two rows of skills leave the words about a catch free', async () => {
  await openGame(2, []);
  const bar = SkillBar.instance!;
  const hub = FishLayer.instance.effectLayer.get(EffectLayer)!;
  bar.unfold();
  const words = titleOverSea(hub, caughtWords(14));
  await play(0.5);
  const { y, height } = bar.bottomNode.worldBox;
  expect(boxOf(words)!.y).toBeGreaterThan(y + height - SLACK);
});

test.each([
  [0, 0],
  [568, 320],
  [WIDTH, HEIGHT],
])('wherever a boss is caught, words, buttons and edges leave him free: %i, %i', async (x, y) => {
  await openGame(2, []);
  const words = stage.scene!.put(caughtTitle(new Node(), caughtWords(14)));
  const told = allBosses().filter(({ type }) => isTold(type));
  expect(told.length).toBeGreaterThan(9);
  const nodes = told.map(({ type }) => {
    const node = Spotlight.instance!.node.put(new Node().at(x, y));
    Spotlight.instance!.showDying(node, type);
    return { node, type };
  });
  await play(0.5);
  const { y: low, height } = boxOf(words)!;
  for (const { node, type } of nodes) {
    const { skin, size } = LOOKS[type]!;
    const [back, front, lowest, highest] = isPuppet(skin) ? edgesOf(skin) : [0, 0, -0.5, 0.5];
    const length = size * Math.max(-back, front); // he may look to either side
    expect(node.x - length, `${skin} beside the buttons on the left`).toBeGreaterThanOrEqual(FREE.left - 1);
    expect(node.x + length, `${skin} beside the buttons on the right`).toBeLessThanOrEqual(FREE.right + 1);
    expect(node.y + lowest * size, `${skin} above his words`).toBeGreaterThan(low + height - SLACK);
    expect(node.y + highest * size, `${skin} below the upper edge`).toBeLessThan(HEIGHT);
  }
});

test('what the player catches while a boss is there comes up out of the water, but stays behind him', async () => {
  const [CRAB_KING, DOLPHIN, CLOWNFISH] = [58, 18, 85];
  await openGame(2, [CRAB_KING, DOLPHIN, CLOWNFISH, DOLPHIN]);
  const all = [1, 2, 3, 4].map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  const places = () => all.map((node) => leaders().indexOf(node));
  expect(places().map((place) => place > 0)).toEqual([true, false, false, false]);
  catchWith(DOLPHIN, OWN, [], 2);
  catchWith(CLOWNFISH, OWN, [], 3);
  catchWith(DOLPHIN, OTHER, [], 4);
  await play(0.1);
  const [boss, dolphin, clownfish, others] = places();
  expect([dolphin, clownfish].map((place) => place! > 0 && place! < boss!)).toEqual([true, true]);
  expect(others).toBe(-1);
});

test.each([
  ['swims', 'behind him', () => {}],
  ['dies for a neighbour', 'before him', () => catchBoss(58, 2, OTHER)],
])(
  'a golden fish caught beside a boss who %s dies %s with its coins, and its sum is told at the purse',
  async (_, where, happens) => {
    const [CRAB_KING, GOLDEN_SHARK] = [58, 23];
    await openGame(2, [CRAB_KING, GOLDEN_SHARK]);
    const [boss, shark] = [1, 2].map((id) => FishLayer.instance.getFishByMainID(id, 0)!) as [Node, Node];
    happens();
    shark.at(boss.x + 60, boss.y - 60);
    catchWith(GOLDEN_SHARK, OWN, [], 2);
    await play(0.6);
    const hub = FishLayer.instance.effectLayer.get(EffectLayer)!;
    const sums = (layer: Node) => layer.children.flatMap((one) => (one instanceof Label ? one.text : []));
    expect([sums(hub.node), sums(hub.effectNode2)]).toEqual([['+300'], []]);
    const drawn = leaders();
    const coins = drawn.find(({ name }) => name === 'coins')!;
    const places = [shark, coins].map((node) =>
      drawn.indexOf(node) < drawn.indexOf(boss) ? 'behind him' : 'before him',
    );
    expect([drawn.includes(shark), ...places]).toEqual([true, where, where]);
  },
);

test('whom a neighbour catches as he makes his entrance lies behind what the player catches, too', async () => {
  const [CRAB_KING, GOLDEN_SHARK] = [58, 23];
  await openGame(2, [CRAB_KING, GOLDEN_SHARK]);
  const [boss, shark] = [1, 2].map((id) => FishLayer.instance.getFishByMainID(id, 0)!) as [Node, Node];
  Spotlight.instance!.enter(boss);
  catchBoss(CRAB_KING, 2, OTHER);
  catchWith(GOLDEN_SHARK, OWN, [], 2);
  await play(0.2);
  const drawn = leaders();
  expect(drawn.indexOf(boss)).toBeGreaterThan(0);
  expect(drawn.indexOf(shark)).toBeGreaterThan(drawn.indexOf(boss));
});

test('what the player reads about the gun of a turtle lies on no boss: it stays dark until the words have gone', async () => {
  const [PIRATE_SHIP, GUN_TURTLE] = [29, 210];
  await openGame(2, [PIRATE_SHIP, GUN_TURTLE]);
  const ship = FishLayer.instance.getFishByMainID(1, 0)!;
  const table = FishLayer.instance.effectLayer.parent!;
  catchWith(GUN_TURTLE, OWN, [], 2);
  let said = 0;
  for (let i = 0; i < 25; i++) {
    await play(0.1);
    ship.at(WIDTH / 2, HEIGHT / 2);
    const things = thingsAt(table);
    const words = things.filter(({ kind, box }) => kind === 'announcement' && box);
    said += words.length;
    const covered = words.flatMap((one) => things.filter((other) => other !== one && overlap(one, other)));
    expect(covered.map(({ name }) => name)).toEqual([]);
  }
  expect(said).toBeGreaterThan(15);
});
