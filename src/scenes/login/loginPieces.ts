// Buttons that only the login has.
import { i18nMgr } from '#core/i18n/i18nMgr';
import { FollowsLanguage } from '#core/i18n/localized';
import { button, group, icon, onField, type PictureName, pill, pressable, row, text } from '#ui';

/** A large button with a picture and words, which are centred together. */
export function wayIn(
  colour: Parameters<typeof button>[0],
  words: string,
  picture: PictureName,
  onClick: () => void,
  width = 248,
) {
  const way = button(colour, words, onClick, [width, 80, 34]);
  const { label } = way;
  const size = 62;
  const gap = 8;
  const thing = way.face.put(icon(picture, size)).place({ angle: 6 });
  label.maxWidth = width - size - gap - 36;
  const centre = () => {
    const left = -(size + gap + label.width) / 2;
    thing.setPosition(left + size / 2, 3);
    label.x = left + size + gap + label.width / 2;
  };
  label.on('sizechange', centre); // another language
  centre();
  return way;
}

/** A small button at the edge of the screen, with a picture and a name. */
export function sideWay(picture: PictureName, words: string, onClick: () => void) {
  const things = row(6, [icon(picture, 30), text(words, 18, { style: 'white' })]);
  return pressable(onField(things, 44), onClick).node;
}

/** Shows the name of the chosen language. */
class Chosen extends FollowsLanguage {
  constructor(private readonly show: (words: string) => void) {
    super();
  }
  applyLanguage() {
    this.show(i18nMgr._getLabel(`login_${i18nMgr.language || 'zh'}`));
  }
}

export function languagePill(onClick: () => void) {
  const words = text('', 18, { style: 'white', align: 0, maxWidth: 84 });
  const arrow = text('▾', 20, { colour: '#ffd764' });
  const node = group([156, 44], pill([156, 44]), icon('globe', 30).at(-56, 0), words.at(-36, 0), arrow.at(60, 1));
  node.addComponent(
    new Chosen((name) => {
      words.text = name;
    }),
  );
  return pressable(node, onClick);
}
