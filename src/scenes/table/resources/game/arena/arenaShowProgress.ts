// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankSigns } from '#features/arena/contestArt';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { Standing } from '#scenes/table/effects/places';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, type Size, text } from '#ui';
import { bulletFace } from '#ui/table';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [152, 150];
/** Width of its lines. */
const WIDE = 130;
/** y of each line, from the middle: what counts is first and large, and the rest stands in a field of its own. */
const LINES = { points: 51, rank: 18, goal: -13, way: -35, bullets: -58 };
/** That field, and its middle. */
const REST = { size: [SIZE[0] - 10, 72], y: -34 } as const;
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 32];
/** Size of the reward, which stands at the end of the way to it. */
const REWARD: Size = [68, 28];
/** Size of the picture of a bullet. */
const BULLET = [13, 19] as const;
/** Opacity of the ground while a fish is behind it: what is written on it can still be read. */
const CLEAR = 150;

const word = (key: string, y: number) => text(key, 20, { style: 'ice', align: 0, maxWidth: 68 }).at(-WIDE / 2, y);
/** The ground of the player's purse. */
function ground(size: Size) {
  const plate = pill(size, { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2.5, radius: 16 });
  plate.addComponent(new SeeThrough(CLEAR));
  return plate;
}

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 38, { style: 'gold', align: 1, maxWidth: WIDE - 36 }).at(WIDE / 2, LINES.points);
  const rankLabel = text('', 30, { style: 'white', align: 1, maxWidth: 62 }).at(WIDE / 2, LINES.rank);
  const bulletLabel = text('', 20, { style: 'white', align: 0, maxWidth: 46 }).at(18 - WIDE / 2, LINES.bullets);

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 24, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const [end] = REWARD;
  const way: Size = [WIDE - end - 2, 14];
  const targetBar = bar(way, 0, undefined, 'green');
  const rim = pill([way[0] + 4, way[1] + 4], { fill: '#4aa6ee', radius: 9 });
  const progress = text('', 20, { style: 'white', maxWidth: WIDE }).at(0, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 20, { style: 'gold', align: 0, maxWidth: end - 28 });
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
  const leads = text('arena_leads', 20, { style: 'gold', maxWidth: WIDE, least: 20 }).at(
    0,
    (LINES.goal + LINES.way) / 2,
    {
      active: false,
    },
  );

  const timeLabel = text('', 22, { style: 'white', align: 1, maxWidth: 62 }).at(WIDE / 2, 0);
  const closing = group(CLOSING, ground(CLOSING), word('contest_time', 0), timeLabel);
  const bulletProgress = bar([WIDE - 70, 10], 1, undefined, 'gold').at(35, LINES.bullets);
  const content = group(
    SIZE,
    ground(SIZE),
    pill(REST.size, { fill: 'rgba(7,42,94,.6)', radius: 12 }).at(0, REST.y),
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 4),
    pointsLight,
    icon('trophy', 32).at(16 - WIDE / 2, LINES.points), // as before the points of each catch
    goldLabel,
    target,
    leads,
    word('contest_rank', LINES.rank),
    rankLabel,
    new Sprite(bulletFace('starter'), [...BULLET]).at(7 - WIDE / 2, LINES.bullets),
    bulletLabel,
    bulletProgress,
  );
  content.addComponent(new Standing()); // no sum of a catch stands below it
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
