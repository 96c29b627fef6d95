// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { Standing } from '#scenes/table/effects/places';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { bar, clip, glow, glowing, group, pill, popIn, pulse, type Size, text } from '#ui';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [146, 136];
/** Width of its lines. */
const WIDE = 128;
/** y of each line, from the middle: what counts is first, with the way to the next goal below it. */
const LINES = { points: 50, goal: 28, way: 5, rank: -18, bullets: -39, budget: -56 };
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 30];
/** Size of the reward, which stands at the end of the way to it. */
const REWARD: Size = [74, 32];
/** Opacity while a fish is behind it: its small letters can still be read. */
const CLEAR = 190;

const word = (key: string, y: number) => text(key, 17, { style: 'ice', align: 0, maxWidth: 70 }).at(-WIDE / 2, y);
const value = (y: number, x = WIDE / 2) => text('', 19, { style: 'white', align: 1, maxWidth: 62 }).at(x, y);
const ground = (size: Size) => pill(size, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 14 });

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 24, { style: 'gold', align: 1, maxWidth: 58 }).at(WIDE / 2, LINES.points);
  const rankLabel = value(LINES.rank);
  const bulletLabel = value(LINES.bullets);

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 20, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const [end] = REWARD;
  const way: Size = [WIDE - end - 2, 14];
  const targetBar = bar(way, 0, undefined, 'green');
  const rim = pill([way[0] + 4, way[1] + 4], { fill: '#4aa6ee', radius: 9 });
  const progress = text('', 17, { style: 'white', align: 0, maxWidth: WIDE }).at(-WIDE / 2, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 19, { style: 'gold', align: 0, maxWidth: end - 28 });
  const awardNode = new Sprite(undefined, [24, 24]);
  const rankNode = new Sprite(undefined, [32, 32]);
  const reward = group(
    REWARD,
    effectNode.at(-end / 2 + 14, 0),
    awardNode.at(-end / 2 + 14, 0),
    rankNode.at(-end / 2 + 18, 0),
    awardLabel.at(-end / 2 + 28, 0),
  );
  const target = group(
    SIZE,
    progress,
    group(way, rim, targetBar).at((way[0] - WIDE) / 2, LINES.way),
    reward.at((WIDE - end) / 2, LINES.way),
  );
  const leads = text('arena_leads', 17, { style: 'gold', maxWidth: WIDE }).at(0, (LINES.goal + LINES.way) / 2, {
    active: false,
  });

  const timeLabel = value(0);
  const closing = group(CLOSING, ground(CLOSING), word('contest_time', 0), timeLabel);
  const bulletProgress = bar([WIDE, 8], 1, undefined, 'gold').at(0, LINES.budget);
  const content = group(
    SIZE,
    ground(SIZE),
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 4),
    pointsLight,
    word('contest_points', LINES.points),
    goldLabel,
    target,
    leads,
    word('contest_rank', LINES.rank),
    rankLabel,
    word('contest_bullets', LINES.bullets),
    bulletLabel,
    bulletProgress,
  );
  content.addComponent(new Standing()); // no sum of a catch stands below it
  content.addComponent(new SeeThrough(CLEAR));
  return {
    node: group(SIZE, content),
    goldLabel,
    bulletLabel,
    bulletProgress,
    rankLabel,
    timeLabel,
    closing,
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
