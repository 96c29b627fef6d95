// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, type Size, text } from '#ui';

/** As wide as the balance panel below it. */
const SIZE: Size = [196, 172];
/** x at which words begin, and at which numbers end. */
const EDGES = { words: -90, numbers: 89 };
/** y of each line, from the middle. What counts is first, with the way to the next goal below it. */
const LINES = { points: 64, goal: 30, rank: -4, bullets: -30, budget: -48, time: -68 };

/** A line that says what its number counts. */
function line(words: string, y: number, label: Label) {
  return [text(words, 19, { style: 'ice', align: 0, maxWidth: 84 }).at(EDGES.words, y), label.at(EDGES.numbers, y)];
}

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 29, { style: 'gold', align: 1, maxWidth: 88 });
  const rankLabel = text('--', 21, { style: 'white', align: 1, maxWidth: 96 });
  const bulletLabel = text('', 21, { style: 'white', align: 1, maxWidth: 88 });
  const timeLabel = text('', 18, { style: 'white', align: 1, maxWidth: 88 });

  const pointsLight = glow(46, '255,214,90', 0.5).at(EDGES.numbers - 30, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = bar([128, 20], 0, undefined, 'green').at(-26, LINES.goal);
  const progress = text('', 18, { style: 'white', maxWidth: 110 }).at(-26, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 18, { style: 'gold', maxWidth: 46 });
  const awardNode = group([38, 38], icon('gift', 38));
  const rankNode = new Sprite(undefined, [38, 38]);
  const reward = group([44, 44], effectNode, awardNode, rankNode, awardLabel.at(0, -14)).at(66, LINES.goal);
  const leads = text('arena_leads', 19, { style: 'ice', maxWidth: 176 }).at(0, LINES.goal, { active: false });
  const target = group(SIZE, targetBar, progress, reward);

  const bulletProgress = bar([178, 9], 1, undefined, 'gold').at(0, LINES.budget);
  const node = group(
    SIZE,
    pill(SIZE, { fill: 'rgba(8,40,96,.82)', line: '#ffd764', radius: 18 }),
    pointsLight,
    ...line('contest_points', LINES.points, goldLabel),
    target,
    leads,
    ...line('contest_rank', LINES.rank, rankLabel),
    ...line('contest_bullets', LINES.bullets, bulletLabel),
    bulletProgress,
    ...line('contest_time', LINES.time, timeLabel),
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
