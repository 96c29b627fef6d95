// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankArrows, rankSigns } from '#features/arena/contestArt';
import { AtEdge } from '#scenes/table/AtEdge';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { isWantedByChef } from '#scenes/table/contest/PreyRings';
import { SOLID, Standing } from '#scenes/table/effects/places';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { isGreat } from '#scenes/table/rank';
import {
  amount,
  aura,
  bar,
  clip,
  glow,
  glowing,
  group,
  icon,
  pill,
  popIn,
  pulse,
  row,
  type Size,
  styled,
  text,
} from '#ui';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [152, 198];
/** Width of its lines. */
const WIDE = 134;
/** y of each line, from the middle: what counts is first and large, what comes next stands in a field of its own, and the shots are last. */
const LINES = { points: 75, rank: 38, missing: 3, goal: -22, way: -47, shots: -77, shotsLeft: -91 };
/** Letters of points, rank, goal and shots. */
const DIGITS = { points: 44, rank: 36, goal: 24, shots: 20 };
/** The field of what comes next, and its middle. */
const NEXT = { size: [SIZE[0] - 8, 80], y: -23 } as const;
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 28];
/** Size of the reward, which stands at the end of the way to it. */
const REWARD: Size = [64, 28];
/** Opacity of the ground while somebody who matters is behind it: he is seen, and what is written over him can still be read. */
const CLEAR = 140;

/** So small, Chinese words take the plain letters, which are bolder than the playful ones: beside the numbers, those are thin. */
const WORD = 19;
const BOLD = { ...styled('ice', WORD), bold: 0.6 };
const word = (key: string, y: number) => text(key, WORD, { style: BOLD, align: 0, maxWidth: 76 }).at(-WIDE / 2, y);
const number = (size: number, y: number) => text('', size, { style: 'white', align: 1, maxWidth: 74 }).at(WIDE / 2, y);
/** The ground of the player's purse. */
function ground(size: Size) {
  const plate = pill(size, { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2.5, radius: 14 });
  plate.addComponent(new SeeThrough(CLEAR, (type) => isGreat(type) || isWantedByChef(type)));
  return plate;
}

/** Size of the prize of a goal, and how far below the words about it it stands. */
const PRIZE = { size: 84, y: -74 };
/** No number comes nearer to both than this. */
const AROUND = 16;

function reached(picture: Picture, count: string) {
  const size: Size = [PRIZE.size, PRIZE.size];
  const prize = row(6, [group(size, glow(PRIZE.size), new Sprite(picture, size)), amount(count, 54)]);
  const words = text('contest_reached', 58, { style: 'banner' });
  const room = group([words.width + 2 * AROUND, words.height - PRIZE.y + PRIZE.size / 2]).place({ name: SOLID });
  const node = new Node()
    .place({ name: 'goalReached' })
    .add(room.at(0, (words.height + PRIZE.y - PRIZE.size / 2) / 2), words, prize.at(0, PRIZE.y));
  node.addComponent(new Standing());
  return { node, prize };
}

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', DIGITS.points, { style: 'gold', align: 1, maxWidth: WIDE - 40 }).at(
    WIDE / 2,
    LINES.points,
  );
  const rankLabel = number(DIGITS.rank, LINES.rank);
  const rankArrow = new Sprite(undefined, [23, 23]).place({ opacity: 0 });
  const missing = text('', 20, { style: 'caption', maxWidth: WIDE, colour: '#ffe95c' }).at(0, LINES.missing);
  const bulletLabel = number(DIGITS.shots, LINES.shots);
  const shots = text('contest_bullets', WORD, { style: 'caption', align: 0, maxWidth: 76, colour: '#a4cdf2' });

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 24, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const [end] = REWARD;
  const way: Size = [WIDE - end - 4, 16];
  const targetBar = bar(way, 0, undefined, 'green');
  const rim = pill([way[0] + 4, way[1] + 4], { fill: '#4aa6ee', radius: 9 });
  const progress = number(DIGITS.goal, LINES.goal);
  const effectNode = glow(34, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 22, { style: 'gold', align: 0, maxWidth: end - 28 });
  const awardNode = new Sprite(undefined, [28, 28]);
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
    word('contest_goal', LINES.goal),
    progress,
    group(way, rim, targetBar).at((way[0] - WIDE) / 2, LINES.way),
    reward.at((WIDE - end) / 2, LINES.way),
  );
  const leads = text('arena_leads', 26, { style: 'gold', maxWidth: WIDE, least: 26 }).at(0, NEXT.y, { active: false });

  const timeLabel = number(19, 0);
  const closing = group(CLOSING, ground(CLOSING), word('contest_time', 0), timeLabel);
  const bulletProgress = bar([WIDE, 6], 1, undefined, 'blue').at(0, LINES.shotsLeft);
  const plate = ground(SIZE);
  const bright = pill(SIZE, { fill: '#2b9dff', line: '#ffe27a', lineWidth: 6, radius: 14 }); // gold would fade to grey on the blue
  const flash = new Node().add(aura(...SIZE, 40), bright).place({ opacity: 0 });
  plate.add(pill(NEXT.size, { fill: 'rgba(7,42,94,.6)', radius: 11 }).at(0, NEXT.y));
  const content = group(
    SIZE,
    plate,
    flash,
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 3),
    pointsLight,
    icon('trophy', 32).at(15 - WIDE / 2, LINES.points), // as before the points of each catch
    goldLabel,
    target,
    leads,
    word('contest_rank', LINES.rank),
    rankLabel.add(rankArrow),
    missing,
    shots.at(-WIDE / 2, LINES.shots),
    bulletLabel,
    bulletProgress,
  );
  content.addComponent(new AtEdge());
  content.addComponent(new Standing()); // no sum of a catch stands below it
  return {
    node: group(SIZE, content),
    goldLabel,
    bulletLabel,
    bulletProgress,
    rankLabel,
    rankArrow,
    rankArrows: rankArrows(),
    flash,
    whole: content,
    missing,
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
    digit: (seconds: number) => amount(seconds, 150),
    reached,
  };
});
