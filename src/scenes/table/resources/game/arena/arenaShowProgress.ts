// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { rankArrows } from '#features/arena/contestArt';
import { AtEdge } from '#scenes/table/AtEdge';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { SOLID, Standing } from '#scenes/table/effects/places';
import { SeeThrough } from '#scenes/table/effects/SeeThrough';
import { isGreat } from '#scenes/table/rank';
import {
  amount,
  aura,
  clip,
  glow,
  glowing,
  group,
  ProgressBar,
  pill,
  popIn,
  pulse,
  type Size,
  styled,
  text,
  wordsOf,
} from '#ui';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [152, 178];
/** Width of its lines. */
const WIDE = 134;
/** y of each line, from the middle: the rank is what matters, and what it wins. */
const LINES = { rank: 60, prize: 23, points: -13, next: -37, way: -53, shots: -70, shotsLeft: -83 };
const DIGITS = { rank: 50, prize: 29, points: 30, next: 22, shots: 24 };
/** A lighter field holds the rank and what it wins, so that they are read together. */
const FIRST = { size: [144, 84], y: 43 } as const;
/** The word stands above the arrow, and both beside the number. */
const BESIDE_RANK = { word: 14, arrow: { x: 20, y: -9, size: 18 } };
/** The bar to the next prize lies below its words, in a field that shows how long the way is. That of the shots is a line below their number. */
const BARS = { next: [WIDE, 9], way: [WIDE + 2, 11], shots: [56, 5] } as const;
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 28];
/** Sizes of the prizes for the rank and of the next one. */
const SIGNS = { rank: 28, next: 22 };
/** Between a sign and its number. */
const BESIDE = 3;

/** So small, Chinese words take the plain letters, which are bolder than the playful ones: beside the numbers, those are thin. */
const WORD = 20;
const BOLD = { ...styled('ice', WORD), bold: 0.6 };
const word = (key: string, y: number) => text(key, WORD, { style: BOLD, align: 0, maxWidth: 76 }).at(-WIDE / 2, y);
const number = (size: number, y: number, style: 'white' | 'gold' = 'white') =>
  text('', size, { style, align: 1, maxWidth: 72 }).at(WIDE / 2, y);
/** Keeps a sign of that size right before a number, however long that is. */
function before<T extends Node>(label: Label, size: number, sign: T): T {
  const follow = () => sign.at(label.x - label.width - size / 2 - BESIDE, label.y);
  label.on('sizechange', follow);
  return follow();
}
/** As that of the player's purse, but only great fish shine through what is written here. */
const ground = (size: Size, line = '#ffd764') => pill(size, { fill: '#1d4f9e', line, lineWidth: 2.5, radius: 14 });

/** Opacity of the grounds while a great fish is behind them: the numbers stay. */
const CLEAR = 125;

/** Size of the prize of a goal, and how far below the words about it it stands. */
const PRIZE = { size: 84, y: -74 };
/** Between the prize and its count. */
const GAP = 6;
/** No number comes nearer to both than this. */
const AROUND = 16;

/** Around one of the last seconds: a sum beside it would read as one number with it. */
const ALONE: Size = [400, 190];
const digit = (seconds: number) =>
  new Node().add(group(ALONE).place({ name: SOLID }), amount(seconds, 150)).addComponent(new Standing()).node;

function reached(points: number, picture: Picture, count: string) {
  const size: Size = [PRIZE.size, PRIZE.size];
  const prize = group(size, glow(PRIZE.size), new Sprite(picture, size));
  const counted = amount(count, 54);
  const words = text(wordsOf('contest_reached', [points]), 58, { style: 'banner' });
  const room = group([words.width + 2 * AROUND, words.height - PRIZE.y + PRIZE.size / 2]).place({ name: SOLID });
  const node = new Node()
    .place({ name: 'goalReached' })
    .add(
      room.at(0, (words.height + PRIZE.y - PRIZE.size / 2) / 2),
      words,
      prize.at(-(counted.width + GAP) / 2, PRIZE.y),
    )
    .add(counted.at((PRIZE.size + GAP) / 2, PRIZE.y));
  node.addComponent(new Standing());
  return { node, prize };
}

export default prefab(ArenaShowProgress, (it) => {
  const seeThrough = (one: Node) => one.addComponent(new SeeThrough(CLEAR, (type) => !it.isOver && isGreat(type))).node;
  const goldLabel = number(DIGITS.points, LINES.points, 'gold');
  const rankLabel = number(DIGITS.rank, LINES.rank);
  const { arrow } = BESIDE_RANK;
  const rankArrow = new Sprite(undefined, [arrow.size, arrow.size]).place({ opacity: 0 });
  const prizeLabel = number(DIGITS.prize, LINES.prize, 'gold');
  prizeLabel.maxWidth = 56;
  const prizeIcon = before(prizeLabel, SIGNS.rank, new Sprite(undefined, [SIGNS.rank, SIGNS.rank]));
  const bulletLabel = number(DIGITS.shots, LINES.shots);

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 24, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = new ProgressBar(BARS.next, 'gold', undefined, 1.5).at(0, LINES.way);
  const awardLabel = number(DIGITS.next, LINES.next, 'gold');
  awardLabel.maxWidth = 46;
  const awardNode = before(awardLabel, SIGNS.next, new Sprite(undefined, [SIGNS.next, SIGNS.next]));
  const progress = text('', 21, { style: 'caption', align: 0 }).at(-WIDE / 2, LINES.next);
  awardLabel.on('sizechange', () => (progress.maxWidth = awardNode.x - SIGNS.next / 2 - BESIDE - progress.x));
  const effectNode = before(awardLabel, SIGNS.next, glow(28, '255,226,122', 0.7));
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const way = pill(BARS.way, { fill: '#0b2a5e', line: '#6fb4f0', lineWidth: 1.5 }).at(0, LINES.way);
  const target = group(SIZE, way, targetBar, progress, effectNode, awardNode, awardLabel);

  const timeLabel = number(19, 0);
  const closing = group(CLOSING, seeThrough(ground(CLOSING, '#6fb4f0')), word('contest_time', 0), timeLabel);
  const bulletProgress = new ProgressBar(BARS.shots, 'blue', undefined, 1).at(
    (WIDE - BARS.shots[0]) / 2,
    LINES.shotsLeft,
  );
  const bright = pill(SIZE, { fill: '#2b9dff', line: '#ffe27a', lineWidth: 6, radius: 14 }); // gold would fade to grey on the blue
  const flash = new Node().add(aura(...SIZE, 40), bright).place({ opacity: 0 });
  const content = group(
    SIZE,
    seeThrough(group(SIZE, ground(SIZE), pill(FIRST.size, { fill: '#3478d4', radius: 10 }).at(0, FIRST.y))),
    flash,
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 3),
    pointsLight,
    word('contest_points', LINES.points),
    goldLabel,
    target,
    word('contest_rank', LINES.rank + BESIDE_RANK.word),
    rankArrow.at(arrow.x - WIDE / 2, LINES.rank + arrow.y),
    rankLabel,
    word('contest_prize', LINES.prize),
    prizeIcon,
    prizeLabel,
    word('contest_bullets', LINES.shots),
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
    prizeIcon,
    prizeLabel,
    timeLabel,
    closing,
    target,
    progress,
    targetBar,
    awardNode,
    awardLabel,
    awardGlow,
    light,
    digit,
    reached,
  };
});
