// Builds the hall's button for the relief.
import { prefab } from '#engine/prefab';
import { face, glow, glowing, group, icon, markDot, moving, pressable, text, wobble } from '#ui';
import { plateFace } from '#ui/surfaces';
import { ReliefBtn } from './ReliefBtn';

const SIZE = 62;

export const reliefButton = prefab(ReliefBtn, (relief) => {
  const light_node = moving(glow(56, '255,220,90', 1), glowing(1.6)).place({ active: false });
  const ready = moving(icon('relief', 48), wobble(9, 1.6));
  ready.add(markDot().at(20, 18));
  const waiting = icon('relief', 48).place({ opacity: 120 });
  const label_time = text('', 18, { style: 'gold' }).at(0, -2);
  const body = group([SIZE, SIZE], face(plateFace(SIZE)), ready, waiting, label_time).at(0, 8);
  const caption = text('hall_relief', 15, { style: 'caption', maxWidth: 96 }).at(0, -30);
  const node = group([96, 80], light_node, body, caption);
  const sprite_btn = pressable(node, () => relief.click());
  return { node, light_node, sprite_btn, label_time, spF_btn: [ready, waiting] as const };
});
