// When a boss's bar has run out, all read that he has got away, as soon as he has.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { speciesWith } from '#core/fish/species';
import { tracksFor } from '#core/fish/tracks/index';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { fishPortrait } from '#scenes/table/resources/game/table/fishArt';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { fishName } from '#scenes/table/sea/fishName';
import { wordsOf } from '#ui';
import { openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

beforeAll(openServices);

/** How often it is said on the screen that this boss has got away. */
function told(type: number) {
  const words: string[] = [];
  stage.scene!.walk((node) => node instanceof Label && words.push(node.text));
  return words.filter((one) => one === wordsOf('boss_leave', [fishName(type)])).length;
}

test.each([
  ['dragon king', 3, 17],
  ['mermaid', 2, 14],
  ['snake king', 13, 803],
  ['queen', 13, 804],
  ['chief', 15, 809],
])('the %s does not leave without a word', async (_, room, type) => {
  await openGame(room, [type]);
  await play(6);
  expect(told(type)).toBe(0);
  const sea = FishLayer.instance;
  sea.fishEnd(sea.getFishByMainID(1, 0)!);
  for (let seconds = 0; sea.isBossParting() && seconds < 4; seconds += 0.1) {
    expect(told(type)).toBe(0); // he is still there to be seen
    await play(0.1);
  }
  await play(0.6);
  expect(told(type)).toBe(1);
});

test('a king leads until nothing of him is seen; then his bar goes, and all read that he has got away', async () => {
  await openGame(4);
  const [iFishType, lived] = [41, 36];
  const iActFrame = FrameComponent.getInstance().getClientFrame() - lived * FishConfig.FramesPerSecond;
  const times = { iActFrame, bornTime: PlayerData.getServerTime() - lived * 1000, lifeTime: 60 };
  const fishItemProtos = [{ iMainID: 1, iFishType, iTrackOrScriptID: tracksFor(iFishType)[0]!, ...times }];
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(2);
  const state = () => [turns.leader(), !!stage.scene!.findBelow('countDownBg'), told(iFishType)];
  const king = FishLayer.instance.getFishByMainID(1, 0)!;
  let last = king.x;
  for (let seconds = 0; king.isValid && seconds < 20; seconds += 0.1) {
    expect(state()).toEqual(['boss', true, 0]);
    last = king.x;
    await play(0.1);
  }
  const half = king.width / 2;
  expect(Math.max(-last, last - WIDTH)).toBeGreaterThan(half - 30);
  expect(Math.max(-last, last - WIDTH)).toBeLessThan(half + 30);
  await play(0.8);
  expect(state()).toEqual([undefined, false, 1]);
});

test.each(Object.keys(speciesWith('isCounted')).map(Number))(
  'boss %i is seen beside the words that he has gone',
  (type) => {
    const figure = fishPortrait(type, [90, 86])!.children[0]!;
    expect(figure.width * figure.scaleX).toBeGreaterThan(40);
    expect(figure.width * figure.scaleX).toBeLessThan(100);
  },
);

test.each([
  ['dragon king', 3, 17],
  ['mermaid', 2, 14],
  ['unicorn', 2, 65],
  ['furnace', 2, 44],
  ['snake king', 13, 803],
  ['queen', 13, 804],
  ['thunder bear', 14, 806],
  ['snowman', 14, 807],
  ['orangutan', 15, 808],
  ['chief', 15, 809],
  ['abyss queen', 12, 801],
  ['two-headed dragon', 12, 802],
])('the %s is not gone before everybody has seen it leave the picture', async (_, room, type) => {
  await openGame(room, [type]);
  await play(10);
  const sea = FishLayer.instance;
  const boss = sea.getFishByMainID(1, 0)!;
  const { fishNode } = boss.get(Fish)!;
  const figure = fishNode.findBelow('body') ?? fishNode;
  let last = figure.toWorld({ x: 0, y: 0 });
  const remember = (gone: Node) => gone === boss && (last = figure.toWorld({ x: 0, y: 0 }));
  bus.on('fishGone', remember);
  bus.emit(ConstantVals.BOSS_FISH_DISAPPEAR, '1_0');
  await play(4);
  bus.off('fishGone', remember);
  expect(sea.isBossParting()).toBe(false);
  expect(last.x < 0 || last.x > WIDTH || last.y < 0 || last.y > HEIGHT).toBe(true);
});
