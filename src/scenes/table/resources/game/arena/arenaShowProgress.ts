// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, pill, popIn, pulse, type Size, text } from '#ui';

/** A narrow column at the edge, where buttons are at other tables: a great fish beside it can be seen. */
const SIZE: Size = [128, 206];
/** Width of its lines. */
const WIDE = 112;
/** y of each line, from the middle. What counts is first, with the way to what it wins below it. */
const LINES = { word: 84, points: 59, goal: 33, wins: 8, rank: -17, bullets: -42, budget: -59, time: -80 };
/** Widest word and widest value of a line. */
const [WORD, VALUE] = [60, 50];

/** A line has its word at the left and its value at the right. */
const word = (key: string, y: number) => text(key, 17, { style: 'ice', align: 0, maxWidth: WORD }).at(-WIDE / 2, y);
const value = (y: number) => text('', 19, { style: 'white', align: 1, maxWidth: VALUE }).at(WIDE / 2, y);

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 29, { style: 'gold', maxWidth: WIDE }).at(0, LINES.points);
  const rankLabel = value(LINES.rank);
  const bulletLabel = value(LINES.bullets);
  const timeLabel = value(LINES.time);

  const pointsLight = glow(46, '255,214,90', 0.5).at(0, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = bar([WIDE, 20], 0, undefined, 'green').at(0, LINES.goal);
  const progress = text('', 18, { style: 'white', maxWidth: WIDE - 20 }).at(0, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 19, { style: 'gold', align: 1, maxWidth: 26 });
  const awardNode = new Sprite(undefined, [24, 24]);
  const rankNode = new Sprite(undefined, [32, 32]);
  const reward = group([VALUE, 32], effectNode, awardNode.at(-12, 0), rankNode.at(9, 0), awardLabel.at(VALUE / 2, 0));
  const target = group(
    SIZE,
    targetBar,
    progress,
    word('contest_wins', LINES.wins),
    reward.at((WIDE - VALUE) / 2, LINES.wins),
  );
  const leads = text('arena_leads', 17, { style: 'ice', wrap: WIDE }).at(0, (LINES.goal + LINES.wins) / 2, {
    active: false,
  });

  const bulletProgress = bar([WIDE, 8], 1, undefined, 'gold').at(0, LINES.budget);
  const node = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 18 }),
    pointsLight,
    text('contest_points', 17, { style: 'ice', maxWidth: WIDE }).at(0, LINES.word),
    goldLabel,
    target,
    leads,
    word('contest_rank', LINES.rank),
    rankLabel,
    word('contest_bullets', LINES.bullets),
    bulletLabel,
    bulletProgress,
    word('contest_time', LINES.time),
    timeLabel,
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
