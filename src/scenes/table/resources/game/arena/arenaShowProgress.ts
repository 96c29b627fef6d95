// The player's progress in a contest, at the right edge of the table.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, type Size, text } from '#ui';

/** Of the fields with the points and the bullets. */
const FIELD: Size = [132, 62];
const SIGN: Size = [112, 50];

/** A number below the words that say what it counts. */
const field = (words: string, ...parts: Parameters<typeof group>[1][]) =>
  group(
    FIELD,
    pill(FIELD, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 16 }),
    text(words, 17, { style: 'ice', maxWidth: FIELD[0] - 16 }).at(0, 18),
    ...parts,
  );

export default prefab(ArenaShowProgress, () => {
  const light1 = glow(46, '255,214,90', 0.5).at(0, -8);
  const awardGlow = light1.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));
  const goldLabel = text('0', 29, { style: 'gold', maxWidth: 112 }).at(0, -8);
  const goldNode = field('contest_points', light1, goldLabel).at(-41, -201);

  const bulletLabel = text('', 21, { style: 'white', maxWidth: 112 }).at(0, -4);
  const bulletProgress = bar([112, 9], 1, undefined, 'gold').at(0, -22);
  const bulletNode = field('contest_bullets', bulletLabel, bulletProgress).at(-41, -274);

  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 18, { style: 'gold', maxWidth: 54 }).at(0, -15);
  const awardNode = group([38, 38], icon('gift', 38));
  const rankNode = new Sprite(undefined, [38, 38]);
  const progress = text('', 21, { style: 'white', maxWidth: 56 }).at(22, 0);
  const progressNode = group(
    SIGN,
    pill(SIGN, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 16 }),
    group([44, 44], effectNode, awardNode, rankNode, awardLabel).at(-30, 0),
    progress,
  ).at(-68, 0);
  const node = group([0, 0], progressNode, goldNode, bulletNode);
  return {
    node,
    goldNode,
    goldLabel,
    bulletLabel,
    bulletProgress,
    progressNode,
    progress,
    awardNode,
    awardLabel,
    rankNode,
    rankSpriteFrameList: rankSigns(),
    awardGlow,
    light,
  };
});
