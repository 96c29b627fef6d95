// Bosses that swim in: they rush ahead to where all can see them, above their names.
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED, unseenFor } from '#core/fish/coming';
import { BUTTONS_REACH } from '#core/fish/openField';
import { wayOf } from '#core/fish/rush';
import { trackOf, tracksFor } from '#core/fish/tracks/index';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { Node } from '#engine/node';
import { APP_HIDE, APP_SHOW, HEIGHT, stage, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { NAME_SIZE } from '#scenes/table/effects/namePlaces';
import { OWN_SUM, overlaps, said } from '#scenes/table/effects/places';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { LotteryDrawer } from '#scenes/table/panel/LotteryDrawer';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { figureOf } from '#scenes/table/sea/FishPlaces';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { fishName } from '#scenes/table/sea/fishName';
import { CANNONS, Spotlight } from '#scenes/table/sea/Spotlight';
import { NormalTask } from '#scenes/table/taskBar/NormalTask';
import { pill, wordsOf } from '#ui';
import { catchBoss, catchWith } from './helpers/bossCatch';
import { OWN, openGame, openServices, play } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { fish, push } from './helpers/seaSeat';

beforeAll(openServices);

const SECOND = 20;
const now = () => FrameComponent.getInstance().getClientFrame();
const banner = () => stage.scene!.findBelow('effectLayer')!.children.find((one) => one.get(BossScreen));
const nodeOf = (id: number) => FishLayer.instance.getFishByMainID(id, 0)!;

/** Lets a boss come into sight in so many seconds, and returns its id. */
function call(type: number, seconds: number, way?: { iTrackOrScriptID: number }) {
  const boss = fish(type, 0, way);
  boss.iActFrame = now() + seconds * SECOND - unseenFor(type, wayOf(type, trackOf(boss.iTrackOrScriptID)));
  push(boss);
  return boss.iMainID;
}

test('a boss rushes to the middle, can be hit when all have seen him, and later his time has caught up', async () => {
  await openGame(2);
  const id = call(40, 1);
  await play(2.5);
  const node = nodeOf(id);
  expect([Spotlight.instance!.has(node), node.get(Fish)!.checkAttack()]).toEqual([true, false]);
  expect(Math.abs(node.x - 568)).toBeLessThan(300);
  await play(32);
  const { track, iActFrame, iTrackOrScriptID } = node.get(Fish)!.fishData;
  const age = now() - iActFrame;
  expect(track.at(age)).toEqual(trackOf(iTrackOrScriptID).at(age));
  expect([Spotlight.instance!.has(node), node.get(Fish)!.checkAttack()]).toEqual([false, true]);
});

const LOBSTER = 57;
test.each([805, LOBSTER])('buttons are see-through before the face of fish %i is behind them', async (type) => {
  await openGame(13);
  call(type, 0.5, { iTrackOrScriptID: 100543 }); // from the right, at the height of a button
  const buttons: Node[] = [];
  stage.scene!.walk((node) => void (node.live && node.get(SeeThrough) && buttons.push(node)));
  const opacities: number[] = [];
  for (let i = 0; i < 80; i++) {
    await play(0.05);
    for (const { worldBox, opacity } of buttons)
      if (FishLayer.instance.isCrossed(worldBox, 0, (one) => one === type)) opacities.push(opacity);
  }
  expect(opacities.length).toBeGreaterThan(0);
  expect(Math.max(...opacities)).toBeLessThan(150);
});

test('what the player has won is read beside the way of a boss who rushes in, and not on him', async () => {
  await openGame(2);
  const id = call(40, 1);
  await play(0.2);
  for (const x of [200, 450, 700])
    bus.emit(ConstantVals.SHOW_GOLD_NUMS, { x, y: 400 }, 35000 + x, true, { isPlayerGold: false, payer: 18 });
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const sums = () => effectNode2.children.filter(({ name, opacity }) => name === OWN_SUM && opacity > 200);
  await play(0.1);
  expect(sums().length).toBeGreaterThan(1);
  while (!Spotlight.instance!.has(nodeOf(id))) await play(0.05);
  for (let i = 0; i < 20; i++) {
    await play(0.05);
    const boss = figureOf(nodeOf(id));
    expect(sums().filter(({ worldBox }) => overlaps(worldBox, boss))).toEqual([]);
  }
});

const UNICORN = 65;
test('a boss who appears inside the sea is announced by his name below him, and hunted when it has been read', async () => {
  await openGame(2);
  const id = call(UNICORN, ANNOUNCED + 0.5);
  const seen = () => {
    const boss = nodeOf(id);
    const isAbove = !!banner() && boss.y > banner()!.get(BossScreen)!.wordLabel.toWorld(0, 0).y;
    return [boss.opacity > 0, Spotlight.instance!.has(boss), isAbove, boss.get(Fish)!.checkAttack()];
  };
  await play(0.3);
  expect(seen()).toEqual([false, false, false, false]);
  await play(1);
  expect(seen()).toEqual([true, true, true, false]);
  await play(ANNOUNCED);
  expect(seen()).toEqual([true, false, false, true]);
});

test('a boss that is frozen on its way has the stage when it comes, and not while it is away', async () => {
  await openGame(2);
  const id = call(58, 1.2);
  await play(0.3);
  bus.emit(ConstantVals.PAUSE_FISH, 3);
  await play(2.5);
  expect(Spotlight.instance!.isOn).toBe(false);
  await play(2);
  expect(Spotlight.instance!.has(nodeOf(id))).toBe(true);
});

const OCTOPUS_CAPTAIN = 26; // a special fish, with a small banner
const DRAGON_KING = 17;
test.each([58, OCTOPUS_CAPTAIN])(
  'fish %i, which has come while the page was hidden, is not announced afterwards',
  async (type) => {
    await openGame(2);
    const id = call(type, ANNOUNCED + 1);
    await play(0.3);
    bus.emit(APP_HIDE);
    await clock.pass(8000);
    bus.emit(APP_SHOW);
    for (let i = 0; i < 8; i++) {
      await play(0.25);
      expect([nodeOf(id).get(FishTrack)!.isAct, Spotlight.instance!.isOn, !!banner()]).toEqual([true, false, false]);
    }
  },
);

test('two bosses are never on the stage at once', async () => {
  await openGame(2, [40]);
  const late = call(58, 1.2);
  const isOnStage = () => Spotlight.instance!.has(nodeOf(late));
  await play(0.7);
  catchBoss(40, 2);
  await play(0.8);
  expect([nodeOf(late).get(FishTrack)!.isAct, isOnStage()]).toEqual([true, false]);
  await play(2);
  expect(isOnStage()).toBe(true);
});

test('a special fish that shows off makes room for a boss', async () => {
  await openGame(2);
  const [guest, boss] = [call(OCTOPUS_CAPTAIN, 0.5), call(58, 1.3)];
  await play(1);
  expect(Spotlight.instance!.has(nodeOf(guest))).toBe(true);
  await play(0.8);
  expect([guest, boss].map((id) => Spotlight.instance!.has(nodeOf(id)))).toEqual([false, true]);
});

test('a boss that dies takes the stage from the one that comes', async () => {
  await openGame(2, [40]);
  const late = call(58, 0.5);
  await play(1);
  const { node } = Spotlight.instance!;
  const [dying, coming] = [nodeOf(1), nodeOf(late)];
  expect(coming.parent).toBe(node);
  catchBoss(40, 2);
  await play(0.3);
  expect([dying.parent === node, coming.parent === node]).toEqual([true, false]);
});

test('a boss that swims in is named while he makes his entrance, neither before nor after', async () => {
  await openGame(2);
  const id = call(58, ANNOUNCED);
  let named = 0;
  for (let i = 0; i < 80; i++) {
    await play(0.1);
    if (!banner()) continue;
    named += 0.1;
    const boss = nodeOf(id);
    expect([Spotlight.instance!.has(boss), boss.get(Fish)!.checkAttack()]).toEqual([true, false]);
  }
  expect(named).toBeGreaterThan(2);
});

/** Where somebody is named, and what is said. */
const name = () => {
  const screen = banner()?.get(BossScreen);
  return screen && { text: screen.wordLabel.text, at: screen.node };
};

test('a special fish is named while it shows off, and its name covers nobody who leads', async () => {
  await openGame(2);
  const id = call(OCTOPUS_CAPTAIN, 0.5);
  let seen = 0;
  for (let i = 0; i < 20; i++) {
    await play(0.25);
    const { x, y } = nodeOf(id);
    const said = name();
    if (!said) continue;
    expect(Math.abs(said.at.y - y) > 80 || Math.abs(said.at.x - x) > 250, `${said.text} at ${said.at.y}, ${y}`).toBe(
      true,
    );
    seen++;
  }
  expect(seen).toBeGreaterThan(8);
});

const GOLDEN_DRAGON = 203;
test.each([
  ['over his left', -190, 180],
  ['over his right', 190, 180],
  ['beside him', 230, 40],
])('a special fish is named across his own middle, and not on a golden one %s', async (_, aside, up) => {
  await openGame(2);
  const id = call(OCTOPUS_CAPTAIN, 0.5);
  await play(1.1);
  const { x, y } = nodeOf(id);
  const other = fish(GOLDEN_DRAGON, 0);
  other.iActFrame = now() - 60;
  push(other);
  await play(0.05);
  const stands = { length: 9999, at: () => [x + aside, y + up, 0] as const };
  Object.assign(FishLayer.instance.fishById.get(`${other.iMainID}_0`)!, { track: stands });
  await play(1);
  const { at } = name()!;
  expect(Math.abs(at.x - nodeOf(id).x)).toBeLessThan(NAME_SIZE.width / 2);
  const { width, height } = NAME_SIZE;
  const board = { x: at.x - width / 2, y: at.y - height / 2, width, height };
  expect(overlaps(board, figureOf(nodeOf(other.iMainID)))).toBe(false);
});

const THUNDER_DRAGON = 70;
test.each([100512, 100521, 100561])('a tall special fish is named across his own middle, on way %i', async (way) => {
  await openGame(2);
  const id = call(THUNDER_DRAGON, 0.5, { iTrackOrScriptID: way });
  await play(2);
  expect(Math.abs(name()!.at.x - nodeOf(id).x)).toBeLessThan(NAME_SIZE.width / 2);
});

/** So much of a hat or of feet may lie behind a name. */
const TIP = 36;
test.each([
  ['reads what he has won', () => void turns.take(() => pause(5), { isUrgent: true })],
  ['aims a gun', () => void turns.takeScreen()],
])('a boss who comes while the player %s is named all the same', async (_, begin) => {
  await openGame(2);
  begin();
  const id = call(58, ANNOUNCED + 0.5);
  const said = new Set<string | undefined>();
  for (let i = 0; i < 32; i++) {
    await play(0.25);
    said.add(name()?.text);
    if (!name()) continue;
    const { width, height } = NAME_SIZE;
    const { x, y } = name()!.at;
    const boss = figureOf(nodeOf(id));
    const board = { x: x - width / 2, y: y - height / 2, width, height };
    const face = { ...boss, y: boss.y + TIP, height: boss.height - 2 * TIP };
    expect(overlaps(board, face)).toBe(false); // he has swum in above the place of his banner
  }
  expect([...said]).toEqual([undefined, fishName(58)]);
  expect(nodeOf(id).get(Fish)!.isDie).toBe(false);
});

test('the dragon king, whose way begins far outside, is named as soon as all have seen him', async () => {
  await openGame(3);
  turns.takeScreen();
  call(DRAGON_KING, ANNOUNCED + 0.5);
  await play(ANNOUNCED + 1.5); // he has rushed in
  expect(name()?.text).toBe(fishName(DRAGON_KING));
});

test.each([0, 3, 5])(
  'a special fish is named beside it, also where the sea ends, but clear of buttons and cannons: after %i s',
  async (seconds) => {
    await openGame(13, [53]);
    await play(seconds);
    bus.emit('playSmallBossArrival', 53, FishLayer.instance.fishById.get('1_0')!);
    for (let i = 0; i < 30 && !banner(); i++) await play(0.1);
    const [name, { x, y }] = [banner()!, nodeOf(1)];
    const body = figureOf(nodeOf(1));
    expect([Math.abs(name.x - x) < 200, Math.abs(name.y - y) < 220]).toEqual([true, true]);
    expect(Math.min(body.x, WIDTH - body.x - body.width)).toBeGreaterThan(BUTTONS_REACH - 10);
    expect(name.y + NAME_SIZE.height / 2).toBeLessThanOrEqual(CANNONS);
  },
);

test('a drawer that has just opened is gone before a special fish rushes past behind it', async () => {
  const GOBLIN = 209;
  await openGame(15);
  await play(12);
  const { content } = stage.scene!.getBelow(LotteryDrawer)!;
  const iTrackOrScriptID = tracksFor(GOBLIN).find((way) => trackOf(way).at(0)![0] > WIDTH)!;
  const id = call(GOBLIN, 1.5, { iTrackOrScriptID });
  bus.emit(ConstantVals.ENOUGH_LOTTERY, true);
  await play(1);
  expect(content.opacity).toBe(255);
  const seen: number[] = [];
  while (seen.length < 20) {
    await play(0.05);
    const sea = FishLayer.instance.node;
    const { x, y, width, height } = content.worldBox;
    if (overlaps({ ...sea.toLocal({ x, y }), width, height }, figureOf(nodeOf(id)))) seen.push(content.opacity);
  }
  expect(Math.max(...seen)).toBe(0);
});

test('the great piranha has its name above it, not at its jaw, also where a neighbour speaks and a task has just left', async () => {
  await openGame(4);
  const words = new Node().add(pill([170, 50], { fill: '#fff' }));
  FishLayer.instance.effectLayer.parent!.put(words).at(980 - WIDTH / 2, 520 - HEIGHT / 2);
  said.add(words);
  onTestFinished(() => said.clear());
  line().tell(ClientCmd.GAME_TASK_ACCEPT, { taskId: 'a', ShowType: 1, notice: '{0}', totalVal: 10 });
  await play(4);
  expect(stage.scene!.getBelow(NormalTask)!.bar.live).toBe(true);
  const id = call(3, 0.5, { iTrackOrScriptID: 20001 });
  await play(1);
  expect(banner()!.y - nodeOf(id).y).toBeGreaterThan(150);
  expect(overlaps(banner()!.worldBox, words.worldBox)).toBe(false);
});

test('who is caught right after his entrance is not named any more', async () => {
  await openGame(2);
  const id = call(OCTOPUS_CAPTAIN, 0.5);
  for (let i = 0; i < 40 && !name(); i++) await play(0.1);
  await play(0.5);
  expect(name()?.text).toBe(fishName(OCTOPUS_CAPTAIN));
  catchWith(OCTOPUS_CAPTAIN, OWN, [], id);
  await play(0.2);
  expect(name()).toBeUndefined();
});

test('the sea turns dark for a boss, but not behind the result of a match', async () => {
  for (const isOver of [false, true]) {
    await openGame(2);
    const { instance } = Spotlight;
    if (isOver) instance!.close();
    call(58, 0.5);
    await play(1);
    expect(instance!.node.children.some(({ zIndex }) => zIndex === -1)).toBe(!isOver); // the dusk
  }
});

test('who takes others along says so as soon as he is seen whole, whoever swims there; nobody wears a ring before', async () => {
  const [CRAB, GROUP, ALONE] = [15, 100, 150];
  await openGame(2, [CRAB, CRAB]);
  const group = { ...fish(GROUP, now(), { iTrackOrScriptID: ALONE }), iExistFramesOrTrack: 100010 };
  push(group);
  const leader = () => FishLayer.instance.getFishByMainID(group.iMainID, 1);
  const behindHisWords = () => [leader()?.x ?? 500, (leader()?.y ?? 300) + 62, 0] as const;
  for (const id of [1, 2])
    Object.assign(FishLayer.instance.fishById.get(`${id}_0`)!, { track: { length: 9999, at: behindHisWords } });
  const parts = nodeOf(1).children.length;
  const seen: string[] = [];
  for (let i = 0; i < 120; i++) {
    await play(0.1);
    if (!leader()) continue;
    const words = leader()!.children.find((one) => (one as Label).text === wordsOf('fish_winsAll', [3]));
    const [isWhole, hasRing] = [leader()!.get(Fish)!.isInOpenField(), nodeOf(1).children.length > parts];
    const look = `whole: ${isWhole}, ring: ${hasRing}, words: ${!!words?.opacity}`;
    if (look !== seen.at(-1)) seen.push(look);
  }
  expect(seen).toEqual(['whole: false, ring: false, words: false', 'whole: true, ring: true, words: true']);
});

test('the name of a special fish can be read for a second, though the player hits it at once', async () => {
  await openGame(2);
  const id = call(OCTOPUS_CAPTAIN, 0.5);
  for (let i = 0; i < 40 && !name(); i++) await play(0.1);
  nodeOf(id).get(Fish)!.isFought = true;
  await play(0.8);
  expect(name()?.text).toBe(fishName(OCTOPUS_CAPTAIN));
  await play(0.5);
  expect(name()).toBeUndefined();
});
