// The ranking of an eight-player match, at the right edge of the sea.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { medals } from '#features/arena/contestArt';
import { ArenaEightRank, type RankRow } from '#scenes/table/contest/ArenaEightRank';
import { aura, bar, glowing, group, moving, pictureOf, pill, type Size, tab, text } from '#ui';
import { fillPath, once, painted } from '#ui/paint';

/** Width of the board, and of all that belongs to it. */
const WIDTH = 184;
/** Size of the row of a player. */
const ROW: Size = [WIDTH - 12, 32];
const left = -ROW[0] / 2;
/** x at which the points of a player begin. */
const POINTS_X = left + 64;
const BOARD: Size = [WIDTH, 230];
/** x at which words begin, and at which numbers end. */
const EDGES = { words: -84, numbers: 84 };
/** Size of the field with the player's own bullets. */
const OWN: Size = [WIDTH, 48];
/** The board slides in by 100 to the left. This is how much further right it then has to stand. */
const ASIDE = 74;

const triangle = once((colour: string, path: string) => painted(20, 20, 2, (ctx) => fillPath(ctx, path, colour)));
const up = () => triangle('#7dff5a', 'M10 2 L19 17 H1 Z');
const down = () => triangle('#ff6a5a', 'M10 18 L1 3 H19 Z');
const none = () => triangle('#ff6a5a', 'M3 6 L6 3 L10 7 L14 3 L17 6 L13 10 L17 14 L14 17 L10 13 L6 17 L3 14 L7 10 Z');

function rankRow(): RankRow {
  const glow = pill(ROW, { fill: 'rgba(255,190,60,.4)', line: '#ffd764', lineWidth: 2, radius: 12 });
  const medal = new Sprite(undefined, [27, 27]);
  const rank = text('', 18, { style: 'white' });
  const head = new Sprite(undefined, [24, 24]);
  const score = text('', 17, { style: 'white', align: 0, maxWidth: 64 });
  const bullets = bar([74, 8], 1, undefined, 'blue');
  const arrow = new Sprite(undefined, [14, 14]);
  const node = group(
    ROW,
    pill(ROW, { fill: 'rgba(8,40,96,.55)', line: 'rgba(120,200,255,.35)', lineWidth: 1, radius: 12 }),
    glow,
    medal.at(left + 18, 0),
    rank.at(left + 18, 0),
    head.at(left + 46, 0),
    score.at(POINTS_X, 6),
    bullets.at(left + 101, -9),
    arrow.at(-left - 14, 0),
  );
  return { node: node.place({ active: false }), glow, head, medal, rank, score, bullets, arrow };
}

const caption = (words: string) => text(words, 19, { style: 'ice', align: 0, maxWidth: 92 });

/** The time left, with a light that warns when there is little of it. */
function clock(y: number) {
  const label = text('', 23, { style: 'white', align: 1 }).at(EDGES.numbers, y);
  const light = moving(aura(72, 20, 14).at(EDGES.numbers - 30, y), glowing(0.8));
  const node = new Node().add(light, caption('contest_time').at(EDGES.words, y), label);
  return { node, label, light };
}

export default prefab(ArenaEightRank, (it) => {
  const rankBtn = tab('arenaEight_scoreTab', () => it.rankBtnListener());
  const scoreBtn = tab('arenaEight_rankTab', () => it.scoreBtnListener());
  const [rankClock, scoreClock] = [clock(95), clock(86)];
  const rows = Array.from({ length: 5 }, rankRow);
  const rankNode = new Node().add(
    rankClock.node,
    caption('contest_points').at(POINTS_X, 69),
    ...rows.map(({ node }, i) => node.at(0, 43 - i * 34)),
  );
  const scoreLabel = text('-', 58, { style: 'gold' });
  const scoreNode = new Node().add(
    scoreClock.node,
    text('contest_rank', 26, { style: 'ice' }).at(0, 38),
    scoreLabel.at(-24, -14),
    text('/8', 30, { style: 'white' }).at(34, -22),
  );
  const bulletLabel = text('', 23, { style: 'white', align: 1, maxWidth: 70 });
  const rankProgress = bar([164, 10], 1, undefined, 'gold');
  const bullets = group(
    OWN,
    pill(OWN, { line: '#ffd764', radius: 14 }),
    caption('contest_bullets').at(EDGES.words, 8),
    bulletLabel.at(EDGES.numbers, 8),
    rankProgress.at(0, -14),
  );
  const tabs = [scoreBtn, rankBtn].map(({ node }, i) => node.at((i - 0.5) * 92, 142, { scale: 0.7 }));
  const board = new Node().add(
    ...tabs,
    pill(BOARD, { fill: 'rgba(6,28,70,.62)', line: '#4aa6ee', radius: 18 }),
    rankNode,
    scoreNode,
    bullets.at(0, -142),
  );
  return {
    node: new Node().add(board.at(ASIDE, 0)),
    rankNode,
    scoreNode,
    rankBtn,
    scoreBtn,
    rankLeftTimeLabel: rankClock.label,
    scoreLeftTimeLabel: scoreClock.label,
    rankEffectNode: rankClock.light,
    scoreEffectNode: scoreClock.light,
    scoreLabel,
    rows,
    looks: [
      { head: pictureOf('portrait11'), bar: 'blue' },
      { head: pictureOf('portrait2'), bar: 'gold' },
    ] as const,
    medals: medals(),
    upIconList: [down(), up(), none()] as const,
    bulletLabel,
    rankProgress,
  };
});
