/*
 * Builds the window in which a contest is chosen, with one card in a row for each entry of
 * CONTESTS. A tap on a card's button hands the entry's type to ArenaLayer.choose. The cards go to
 * the component together with their hours labels, which start out empty.
 */
import { prefab } from '../../../../engine/prefab';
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
} from '../../../../ui';
import { ArenaLayer, type ContestCard } from '../../../ArenaLayer';
import { Contest } from '../../../contestKinds';

const CARD: Size = [250, 380];

/**
 * An entry without a type still makes a card: its button calls choose with undefined and is named
 * challengeEight, while the others get the number, as in challenge2.
 */
const CONTESTS: readonly (readonly [title: string, picture: PictureName, type?: Contest])[] = [
  ['arena_title', 'trophy', Contest.bigAward],
  ['arena_allTitle', 'crown', Contest.allPeople],
  ['arena_eightTitle', 'target'],
];

export default prefab(ArenaLayer, (it) => {
  const cards = CONTESTS.map(([title, picture, type]): ContestCard => {
    const hours = text('', 21, { style: 'ink', maxWidth: 220 });
    const node = group(
      CARD,
      rowGround(CARD, type === Contest.bigAward ? 'ready' : 'open'),
      glow(100).at(0, 52),
      moving(icon(picture, 138).at(0, 52), floating(7, 3)),
      text(title, 29, { style: 'white', maxWidth: 226 }).at(0, 152),
      hours.at(0, -62),
      button('green', 'arena_challenge', () => it.choose(type), 'middle').node.at(0, -134, {
        name: `challenge${type ?? 'Eight'}`,
      }),
    );
    return { node, type, hours };
  });
  const line = row(
    20,
    cards.map(({ node }) => node),
  );
  return { node: panel('room_11', LARGE, [line.at(0, -16)], () => it.closeBtnListener()), cards };
});
