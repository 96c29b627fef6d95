// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, type Size, text } from '#ui';

/** As wide as the balance panel below it. */
const SIZE: Size = [196, 152];
/** x of the icons, and of the texts beside them, from the middle. */
const PICTURES = -78;
const WORDS = -58;
/** y of the lines: rank and time, points, way to the next goal, bullets. */
const HEAD = 54;
const POINTS = 20;
const WAY = -11;
const BULLETS = -50;

export default prefab(ArenaShowProgress, () => {
  const rankLabel = text('--', 19, { style: 'white', align: 0, maxWidth: 57 }).at(WORDS, HEAD);
  const timeLabel = text('', 18, { style: 'white', align: 1, maxWidth: 64 }).at(90, HEAD);

  const goldLabel = text('0', 25, { style: 'gold', align: 0, maxWidth: 88 }).at(WORDS, POINTS);
  const prize = icon('trophy', 32).at(PICTURES, POINTS);
  const awardGlow = prize.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = bar([106, 16], 0, undefined, 'green');
  const progress = text('', 18, { style: 'ice', align: 1, maxWidth: 50 }).at(46, POINTS - 2);
  const effectNode = glow(36, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 18, { style: 'gold', maxWidth: 46 });
  const awardNode = group([42, 42], icon('gift', 42));
  const rankNode = new Sprite(undefined, [42, 42]);
  const reward = group([48, 60], effectNode, awardNode, rankNode, awardLabel.at(0, -24)).at(70, 8);
  const leads = text('arena_leads', 18, { style: 'ice', maxWidth: 176 }).at(0, WAY - 3, { active: false });
  const target = group(SIZE, targetBar.at(-36, WAY), progress, reward);

  const bulletLabel = text('', 20, { style: 'white', align: 0, maxWidth: 56 }).at(WORDS, BULLETS);
  const bulletProgress = bar([88, 14], 1, undefined, 'gold').at(46, BULLETS);
  const node = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(8,40,96,.74)', line: '#ffd764', radius: 18 }),
    icon('medal', 26).at(PICTURES, HEAD),
    rankLabel,
    icon('clock', 24).at(13, HEAD),
    timeLabel,
    prize,
    goldLabel,
    target,
    leads,
    icon('warheadGold', 28).at(PICTURES, BULLETS),
    bulletLabel,
    bulletProgress,
  );
  return {
    node,
    goldLabel,
    bulletLabel,
    bulletProgress,
    rankLabel,
    timeLabel,
    target,
    leads,
    progress,
    targetBar,
    awardNode,
    awardLabel,
    rankNode,
    rankSpriteFrameList: rankSigns(),
    awardGlow,
    light,
  };
});
