import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import {
  button,
  floating,
  glow,
  group,
  icon,
  LARGE,
  moving,
  type PictureName,
  panel,
  row,
  rowGround,
  type Size,
  text,
} from '#ui';
import { ArenaLayer, type ContestCard } from '../../../ArenaLayer';
import { CONTESTS, type ContestKind } from '../../../contestKinds';

const CARD: Size = [250, 380];

/** The width of the window that is left for the cards. */
const ROOM = 810;

const CARDS: readonly (readonly [title: string, picture: PictureName, contest?: ContestKind])[] = [
  ...CONTESTS.map((contest) => [contest.title, contest.picture, contest] as const),
  ['arena_eightTitle', 'octopus'],
];

export default prefab(ArenaLayer, (it) => {
  const cards = CARDS.map(([title, picture, contest]): ContestCard => {
    const hours = text('', 21, { style: 'ink', maxWidth: 220 });
    const challenge = button('green', 'arena_challenge', () => it.choose(contest), 'middle');
    const node = group(
      CARD,
      rowGround(CARD, contest?.costsGold ? 'ready' : 'open'),
      glow(100).at(0, 52),
      moving(icon(picture, 138).at(0, 52), floating(7, 3)),
      text(title, 29, { style: 'white', maxWidth: 226 }).at(0, 152),
      hours.at(0, -62),
      challenge.node.at(0, -134, {
        name: `challenge${contest?.type ?? 'Eight'}`,
      }),
    );
    if (contest?.mark) node.put(redMark([contest.mark]).at(CARD[0] / 2 - 6, CARD[1] / 2 - 4));
    return { node, contest, hours, challenge };
  });
  const line = row(
    20,
    cards.map(({ node }) => node),
  );
  line.scale = Math.min(1, ROOM / line.width);
  return { node: panel('room_11', LARGE, [line.at(0, -16)], () => it.closeBtnListener()), cards };
});
