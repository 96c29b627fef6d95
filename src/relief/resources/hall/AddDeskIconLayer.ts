import finger from '@lobehub/fluent-emoji-3d/assets/1f446.webp';
import { prefab } from '../../../engine/prefab';
import { face, floating, glow, group, icon, moving, type PictureName, panel, pill, row, text } from '../../../ui';
import { plateFace } from '../../../ui/surfaces';
import { AddDeskIconLayer } from '../../AddDeskIconLayer';

const SIZE = [760, 420] as const;
const PHONE = [150, 230] as const;

/** A phone with something on its screen. */
const phone = (...screen: Parameters<typeof group>[1][]) =>
  group(
    PHONE,
    pill(PHONE, { fill: '#0a2c5c', line: '#d5e2ee', lineWidth: 5, radius: 24 }),
    pill([126, 194], { fill: '#39b2ee', line: '#0a3a78', radius: 12 }),
    ...screen,
  );

const app = (picture: PictureName, size: number) =>
  group([size, size], face(plateFace(size)), icon(picture, size * 0.7));

const step = (number: number, words: string, picture: ReturnType<typeof phone>) =>
  group(
    [220, 300],
    picture.at(0, 34),
    group([34, 34], face(plateFace(34, '#ffd764')), text(number, 20, { style: 'white' })).at(-92, 138),
    text(words, 17, { wrap: 204 }).at(0, -116),
  );

export default prefab(AddDeskIconLayer, (hint) => {
  const lines = [-12, 0, 12].map((y) => pill([6, 6], { fill: '#0a2c5c' }).at(0, y));
  const menu = phone(group([30, 48], pill([30, 48], { fill: '#ffffff', radius: 9 }), ...lines).at(40, 66));
  const entry = phone(
    pill([112, 34], { fill: '#ffffff', line: '#ffd764', lineWidth: 3, radius: 9 }),
    text('deskIcon_item', 13, { colour: '#1a6fc0', maxWidth: 100 }),
  );
  const home = phone(
    ...(['mail', 'gear', 'globe', 'phone'] as const).map((name, i) =>
      icon(name, 28)
        .place({ opacity: 150 })
        .at(i % 2 ? 32 : -32, i < 2 ? 66 : 26),
    ),
    glow(52).at(0, -36),
    app('tropicalFish', 56).at(0, -36),
  );
  const point = moving(icon(finger, 40), floating(7, 1.2));
  home.add(group([40, 40], point).at(20, -78));
  const steps = row(8, [
    step(1, 'deskIcon_menu', menu),
    step(2, 'deskIcon_add', entry),
    step(3, 'deskIcon_play', home),
  ]);
  return { node: panel('hall_addIcon', SIZE, [steps.at(0, -8)], () => hint.closeClick()) };
});
