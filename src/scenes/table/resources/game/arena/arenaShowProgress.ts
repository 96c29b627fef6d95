// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, type Size, text } from '#ui';

/** As wide as the balance panel below it. */
const SIZE: Size = [196, 152];
/** x of the icons, from the middle. */
const ICONS_X = -78;
/** x at which the texts beside them begin. */
const TEXTS_X = -58;
/** y of each line, from the middle. The first one has the rank and the time, the third one the way to the next goal. */
const LINES = { rank: 54, points: 20, goal: -11, bullets: -50 };

export default prefab(ArenaShowProgress, () => {
  const rankLabel = text('--', 19, { style: 'white', align: 0, maxWidth: 57 }).at(TEXTS_X, LINES.rank);
  const timeLabel = text('', 18, { style: 'white', align: 1, maxWidth: 64 }).at(90, LINES.rank);

  const goldLabel = text('0', 25, { style: 'gold', align: 0, maxWidth: 88 }).at(TEXTS_X, LINES.points);
  const prize = icon('trophy', 32).at(ICONS_X, LINES.points);
  const awardGlow = prize.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = bar([106, 16], 0, undefined, 'green');
  const progress = text('', 18, { style: 'ice', align: 1, maxWidth: 50 }).at(46, LINES.points - 2);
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
  const leads = text('arena_leads', 18, { style: 'ice', maxWidth: 176 }).at(0, LINES.goal - 3, { active: false });
  const target = group(SIZE, targetBar.at(-36, LINES.goal), progress, reward);

  const bulletLabel = text('', 20, { style: 'white', align: 0, maxWidth: 56 }).at(TEXTS_X, LINES.bullets);
  const bulletProgress = bar([88, 14], 1, undefined, 'gold').at(46, LINES.bullets);
  const node = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(8,40,96,.74)', line: '#ffd764', radius: 18 }),
    icon('medal', 26).at(ICONS_X, LINES.rank),
    rankLabel,
    icon('clock', 24).at(13, LINES.rank),
    timeLabel,
    prize,
    goldLabel,
    target,
    leads,
    icon('warheadGold', 28).at(ICONS_X, LINES.bullets),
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
