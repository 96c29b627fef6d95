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
  row,
  type Size,
  text,
  wordsOf,
} from '#ui';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [152, 178];
/** Width of its lines. */
const WIDE = 136;
/** y of each line, from the middle, and the size of its number: what matters most stands first, and is largest. */
const LINES = { rank: 63, points: 24, shots: -6, shotsLeft: -21 };
const DIGITS = { rank: 50, points: 36, shots: 24, prize: 25, rankPrize: 34 };
/** A field of its own tells what comes next: the points that it takes, and below them the way to the prize. */
const NEXT = { size: [144, 56], y: -57, words: 13, prize: -12 } as const;
/** The word stands above the arrow, and both beside the number. */
const BESIDE_RANK = { word: 10, arrow: { x: 20, y: -12, size: 18 } };
/** The way is a bar in a field that shows how long it is. That of the shots is a line below them. */
const BARS = { next: [46, 10], way: [48, 12], shots: [WIDE, 4] } as const;
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 28];
/** What the last catches win stands there instead, written as in the sea; its cup is left of the middle. */
const LAST_GAIN = { size: 40, x: 28, y: 122 };
/** Sizes of the prizes. */
const SIGNS = { next: 24, rankPrize: 32 };
/** Between a sign and its number. */
const BESIDE = 3;

/** The words are quieter than the numbers, and in letters that stay open when they are small. */
const WORD = 19;
const word = (key: string, y: number) =>
  text(key, WORD, { style: 'caption', colour: '#cfeaff', align: 0, maxWidth: 80 }).at(-WIDE / 2, y);
/** A line of the field for what comes next. */
const said = (words: string, y: number) => text(words, WORD, { style: 'caption', maxWidth: WIDE - 6 }).at(0, y);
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
const CLEAR = 150;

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
  const prizeLabel = text('', DIGITS.rankPrize, { style: 'gold', maxWidth: 90 });
  const prizeIcon = new Sprite(undefined, [SIGNS.rankPrize, SIGNS.rankPrize]);
  const bulletLabel = number(DIGITS.shots, LINES.shots);

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 24, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const barX = (BARS.way[0] - WIDE) / 2;
  const way = pill(BARS.way, { fill: '#0b2a5e', line: '#6fb4f0', lineWidth: 1.5 }).at(barX, NEXT.prize);
  const targetBar = new ProgressBar(BARS.next, 'gold', undefined, 1.5).at(barX, NEXT.prize);
  const awardLabel = number(DIGITS.prize, NEXT.prize, 'gold');
  awardLabel.maxWidth = WIDE - BARS.way[0] - SIGNS.next - 2 * BESIDE;
  const awardNode = before(awardLabel, SIGNS.next, new Sprite(undefined, [SIGNS.next, SIGNS.next]));
  const progress = said('', NEXT.words);
  const effectNode = before(awardLabel, SIGNS.next, glow(28, '255,226,122', 0.7));
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const target = group(NEXT.size, way, targetBar, progress, effectNode, awardNode, awardLabel);
  const rankPrize = group(
    NEXT.size,
    said('contest_prize', NEXT.words),
    row(BESIDE, [prizeIcon, prizeLabel]).at(0, NEXT.prize),
  );

  const timeLabel = number(19, 0);
  const lastGain = text('', LAST_GAIN.size, { style: 'sum', maxWidth: 96 }).place({ opacity: 0 });
  const closing = group(CLOSING, seeThrough(ground(CLOSING, '#6fb4f0')), word('contest_time', 0), timeLabel);
  const bulletProgress = new ProgressBar(BARS.shots, 'blue', undefined, 1).at(0, LINES.shotsLeft);
  const bright = pill(SIZE, { fill: '#2b9dff', line: '#ffe27a', lineWidth: 6, radius: 14 }); // gold would fade to grey on the blue
  const flash = new Node().add(aura(...SIZE, 40), bright).place({ opacity: 0 });
  const content = group(
    SIZE,
    seeThrough(group(SIZE, ground(SIZE), pill(NEXT.size, { fill: '#3478d4', radius: 10 }).at(0, NEXT.y))),
    flash,
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 3),
    lastGain.at(LAST_GAIN.x, LAST_GAIN.y),
    pointsLight,
    word('contest_points', LINES.points),
    goldLabel,
    target.at(0, NEXT.y),
    rankPrize.at(0, NEXT.y),
    word('contest_rank', LINES.rank + BESIDE_RANK.word),
    rankArrow.at(arrow.x - WIDE / 2, LINES.rank + arrow.y),
    rankLabel,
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
    rankPrize,
    prizeIcon,
    prizeLabel,
    timeLabel,
    closing,
    lastGain,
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
