/*
 * Builds the window with the player's code on a glowing red plate, a note and a copy button. Both
 * returned labels start empty and get their text in the component's onLoad.
 */
import { prefab } from '#engine/prefab';
import { box, button, glow, glowing, group, icon, moving, pill, text } from '#ui';
import { RedBagCodeShareLayer } from '../../../RedBagCodeShareLayer';

const SIZE = [640, 430] as const;

export default prefab(RedBagCodeShareLayer, (it) => {
  const codeLabel = text('', 50, { style: 'gold' });
  const note = text('', 19, { wrap: 520 });
  const copy = button('green', 'common_copy', () => it.copyClick(), 'large').at(0, -158);
  // The glow comes first so that it lies behind the plate.
  const code = group(
    [420, 86],
    moving(glow(210, '255,180,90', 0.5), glowing(2.4)),
    pill([420, 86], { fill: '#a3160f', line: '#ffd764', radius: 24 }),
    icon('envelope', 66).at(-160, 2),
    codeLabel.at(34, 0),
  );
  return {
    node: box(
      'redBag_share',
      [text('redBag_myCode', 22, { style: 'white' }).at(0, 126), code.at(0, 58), note.at(0, -40), copy],
      () => it.closeBtnClick(),
      SIZE,
    ),
    codeLabel,
    note,
  };
});
