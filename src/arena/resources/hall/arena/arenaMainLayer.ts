import type { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { resources } from '../../../../engine/resources';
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
/** Room for all cards together. */
const WIDE = 820;

const CONTESTS: readonly (readonly [title: string, picture: PictureName, type?: Contest])[] = [
  ['arena_title', 'trophy', Contest.bigAward],
  ['arena_allTitle', 'crown', Contest.allPeople],
  ['arena_eightTitle', 'target'],
];

function cardOf(title: string, picture: PictureName, look: 'ready' | 'open', name: string, tap: () => void) {
  const hours = text('', 21, { style: 'ink', maxWidth: 220 });
  const node = group(
    CARD,
    rowGround(CARD, look),
    glow(100).at(0, 52),
    moving(icon(picture, 138).at(0, 52), floating(7, 3)),
    text(title, 29, { style: 'white', maxWidth: 226 }).at(0, 152),
    hours.at(0, -62),
    button('green', 'arena_challenge', tap, 'middle').node.at(0, -134, { name }),
  );
  return { node, hours };
}

/** A contest that has a folder of its own puts its card here, and does the rest itself. */
export interface OwnContest {
  readonly title: string;
  readonly picture: PictureName;
  /** When it is open. */
  readonly hours: string;
  readonly open: () => void;
}

async function addOwn(path: string, line: Node, it: ArenaLayer) {
  const own = await resources.load<OwnContest>(path);
  if (!own || !line.isValid) return;
  const { node, hours } = cardOf(own.title, own.picture, 'open', path.split('/').pop()!, () => {
    it.closeBtnListener();
    own.open();
  });
  hours.text = own.hours;
  line.put(node);
}

export default prefab(ArenaLayer, (it) => {
  const cards = CONTESTS.map(([title, picture, type]): ContestCard => {
    const look = type === Contest.bigAward ? 'ready' : 'open';
    return { ...cardOf(title, picture, look, `challenge${type ?? 'Eight'}`, () => it.choose(type)), type };
  });
  const line = row(
    20,
    cards.map(({ node }) => node),
  );
  line.on('sizechange', () => {
    line.scale = Math.min(1, WIDE / line.width);
  });
  for (const path of resources.in('hall/arena/contests')) void addOwn(path, line, it);
  return { node: panel('room_11', LARGE, [line.at(0, -16)], () => it.closeBtnListener()), cards };
});
