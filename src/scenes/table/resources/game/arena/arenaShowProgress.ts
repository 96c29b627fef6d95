// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, pill, popIn, pulse, type Size, text } from '#ui';

/** A narrow column at the edge, where buttons are at other tables: a great fish beside it can be seen. */
const SIZE: Size = [114, 232];
/** Widest text. */
const WIDEST = 102;
/** y of each number, from the middle. What counts is first, with the way to the next goal below it. */
const LINES = { points: 79, goal: 28, rank: 1, bullets: -45, budget: -62, time: -98 };
/** How far words stand above their number. */
const ABOVE = 22;

const words = (key: string, y: number) => text(key, 17, { style: 'ice', maxWidth: WIDEST }).at(0, y);

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 29, { style: 'gold', maxWidth: WIDEST });
  const rankLabel = text('--', 21, { style: 'white', align: 1, maxWidth: 40 });
  const bulletLabel = text('', 21, { style: 'white', maxWidth: WIDEST });
  const timeLabel = text('', 20, { style: 'white', maxWidth: WIDEST });

  const pointsLight = glow(46, '255,214,90', 0.5).at(0, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const goal = text('contest_goal', 17, { style: 'ice', align: 0, maxWidth: 44 }).at(-WIDEST / 2, LINES.goal + ABOVE);
  const targetBar = bar([WIDEST, 20], 0, undefined, 'green').at(0, LINES.goal);
  const progress = text('', 18, { style: 'white', maxWidth: 72 }).at(0, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 17, { style: 'gold', maxWidth: 20 });
  const awardNode = new Sprite(undefined, [24, 24]);
  const rankNode = new Sprite(undefined, [32, 32]);
  const reward = group([56, 32], effectNode, awardNode.at(-8, 0), rankNode, awardLabel.at(14, 0)).at(
    23,
    LINES.goal + ABOVE,
  );
  const leads = text('arena_leads', 17, { style: 'ice', wrap: WIDEST }).at(0, LINES.goal + ABOVE / 2, {
    active: false,
  });
  const target = group(SIZE, goal, targetBar, progress, reward);

  const bulletProgress = bar([WIDEST, 8], 1, undefined, 'gold').at(0, LINES.budget);
  const node = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 18 }),
    pointsLight,
    words('contest_points', LINES.points + ABOVE),
    goldLabel.at(0, LINES.points),
    target,
    leads,
    text('contest_rank', 17, { style: 'ice', align: 0, maxWidth: 44 }).at(-WIDEST / 2, LINES.rank),
    rankLabel.at(WIDEST / 2, LINES.rank),
    words('contest_bullets', LINES.bullets + ABOVE - 2),
    bulletLabel.at(0, LINES.bullets),
    bulletProgress,
    words('contest_time', LINES.time + ABOVE - 2),
    timeLabel.at(0, LINES.time),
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
