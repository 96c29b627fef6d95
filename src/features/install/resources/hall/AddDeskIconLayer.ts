/*
 * Draws a window that explains in three numbered pictures of a phone how to put the game on the
 * home screen. The first two repeat the same browser page, with the menu laid over it in the
 * second, and the third shows the finished icon. The component only takes part when the window is
 * closed.
 */
import { prefab } from '#engine/prefab';
import { face, floating, glow, group, icon, moving, type PictureName, panel, pill, row, type Size, text } from '#ui';
import { plateFace } from '#ui/surfaces';
import { AddDeskIconLayer } from '../../AddDeskIconLayer';

const SIZE = [760, 420] as const;
const PHONE = [150, 230] as const;

/** A drawn phone, with its screen. */
const phone = (...screen: Parameters<typeof group>[1][]) =>
  group(
    PHONE,
    pill(PHONE, { fill: '#0a2c5c', line: '#d5e2ee', lineWidth: 5, radius: 24 }),
    pill([126, 194], { fill: '#39b2ee', line: '#0a3a78', radius: 12 }),
    ...screen,
  );

/**
 * The icon takes 70 percent of the plate, so a size of 62 gives a picture of about 43.
 */
const app = (picture: PictureName, size: number) =>
  group([size, size], face(plateFace(size)), icon(picture, size * 0.7));

const step = (number: number, words: string, picture: ReturnType<typeof phone>) =>
  group(
    [220, 300],
    picture.at(0, 34),
    group([34, 34], face(plateFace(34, '#ffd764')), text(number, 20, { style: 'white' })).at(-92, 138),
    text(words, 17, { wrap: 204 }).at(0, -116),
  );

const plain = (size: Size, fill: string, radius = size[1] / 2) => pill(size, { fill, line: fill, radius });

/** What the phone shows in the first picture: the game in a browser, whose menu is behind three dots. */
const page = () => [
  icon('shark', 84).at(4, 14),
  icon('tropicalFish', 32).at(-34, -34),
  icon('shell', 26).at(-26, -78),
  plain([118, 28], '#ffffff', 10).at(0, 78),
  plain([72, 14], '#cfdcea').at(-14, 78),
  text('...', 22, { colour: '#0a2c5c' }).at(39, 78, { angle: 90 }),
];

export default prefab(AddDeskIconLayer, (hint) => {
  // Each call makes a new pointer, since all three phones show one at the same time.
  const point = () => moving(icon('pointer', 40), floating(7, 1.2));
  const menu = phone(...page(), group([40, 40], point()).at(48, 46));
  // Wraps at 106, which leaves 5 on each side of the 116 wide menu entry under it.
  const words = text('deskIcon_item', 18, { style: 'ink', wrap: 106 });
  const entry = phone(
    ...page(),
    plain([116, 142], '#ffffff', 12).at(0, -14),
    plain([88, 9], '#cfdcea').at(-4, 42),
    pill([116, 84], { fill: '#fff3cf', line: '#f2b53b', lineWidth: 3, radius: 10 }).at(0, -22),
    words.at(0, -22),
    plain([88, 9], '#cfdcea').at(-4, -76),
    group([40, 40], point()).at(48, -78),
  );
  // The index gives the place in two columns and two rows: the globe, at 2, comes to x -30 and y
  // 22.
  const home = phone(
    ...(['letter', 'gear', 'globe', 'phone'] as const).map((name, i) =>
      icon(name, 32).at(i % 2 ? 30 : -30, i < 2 ? 66 : 22),
    ),
    glow(56).at(0, -36),
    app('tropicalFish', 62).at(0, -36),
  );
  home.add(group([40, 40], point()).at(22, -80));
  // Three steps of 220 take 660 of the window's 760.
  const steps = row(8, [
    step(1, 'deskIcon_menu', menu),
    step(2, 'deskIcon_add', entry),
    step(3, 'deskIcon_play', home),
  ]);
  return { node: panel('hall_addIcon', SIZE, [steps.at(0, -8)], () => hint.closeBtnClick()) };
});
