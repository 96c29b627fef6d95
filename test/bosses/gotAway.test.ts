// When a boss's bar has run out, all read that he has got away, as soon as he has.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { speciesWith } from '#core/fish/species';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { fishPortrait } from '#scenes/table/resources/game/table/fishArt';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { fishName } from '#scenes/table/sea/fishName';
import { wordsOf } from '#ui';
import { openGame, openServices, play } from '../helpers/gameScene';

beforeAll(openServices);

test.each([
  ['dragon king', 3, 17],
  ['mermaid', 2, 14],
  ['snake king', 13, 803],
  ['queen', 13, 804],
  ['chief', 15, 809],
])('the %s does not leave without a word', async (_, room, type) => {
  await openGame(room, [type]);
  await play(6);
  const told = () => {
    const words: string[] = [];
    stage.scene!.walk((node) => node instanceof Label && words.push(node.text));
    return words.filter((one) => one === wordsOf('boss_leave', [fishName(type)])).length;
  };
  expect(told()).toBe(0);
  const sea = FishLayer.instance;
  sea.fishEnd(sea.getFishByMainID(1, 0)!);
  for (let seconds = 0; sea.isBossParting() && seconds < 4; seconds += 0.1) {
    expect(told()).toBe(0); // he is still there to be seen
    await play(0.1);
  }
  await play(0.6);
  expect(told()).toBe(1);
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
