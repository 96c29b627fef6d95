// The unicorn's prize game: what it has paid already, times two rolling digits.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { fishPortrait } from '#scenes/table/resources/game/table/fishArt';
import { floating, group, moving, popIn, rays, ribbonTitle, row, spin, text } from '#ui';
import { cabinet, rollers } from '#ui/table';
import { species } from '../../../../species';
import { UnicornRoller } from '../../../../UnicornRoller';

/** Width and height of the box with the numbers. */
const BOX = [420, 172] as const;
/** The field of the unicorn, beside the box. */
const FIGURE = [350, 370] as const;
/** So much lower it stands, since its horn rises when it rears. */
const ROOM_TO_REAR = 30;
/** The gap between both. */
const APART = 16;

export default prefab(UnicornRoller, () => {
  const digits = rollers(2, 112);
  const light = moving(rays(680, 18, '#ffffff #ff9ae8 #b06bff #ffc23d', 0.7), spin(12));
  const base = text('', 84, { style: 'bigWin', maxWidth: 118 });
  const times = text('×', 64, { style: 'white' });
  const box = new Node().add(cabinet(BOX, 'violet', base.at(-122, 0), times.at(-36, 0), digits.at(84, 0)));
  const unicorn = new Node().add(moving(fishPortrait(species.type, FIGURE)!, floating(8, 2.2)));
  const field = group(FIGURE, unicorn.at(0, -ROOM_TO_REAR));
  const ribbon = ribbonTitle('');
  const body = row(APART, [group(BOX, box, ribbon.at(0, 112)), field]);
  const node = new Node().add(
    nightfall(),
    light.at(0, -4),
    new Node().add(moving(body, popIn(), { loop: false })).at(0, -10, { scale: 1.32 }),
  );
  return { node, base, digits, box, unicorn, field, title: ribbon.label };
});
