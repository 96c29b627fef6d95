// What skills add to a cannon: glow, flames and tips.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { DrillMark } from '#scenes/table/seats/DrillMark';
import { SkillMarks } from '#scenes/table/seats/SkillMarks';
import { aura, glowing, group, icon, moving, pill, plate, pulse, row, text, wobble } from '#ui';
import bombMarks from './bombMarks';

/** Flames beside the barrel: x, y and size. */
const FLAMES = [
  [-34, 18, 40],
  [34, 18, 40],
  [-28, 62, 30],
  [28, 62, 30],
] as const;

const tip = (words: string, picture?: 'snowflake') => {
  const label = text(words, 18, { maxWidth: 190 });
  const line = row(6, picture ? [icon(picture, 34), label] : [label]);
  const size = [line.width + 36, 44] as const;
  return group(size, pill(size), line).at(0, 156, { active: false });
};

export default prefab(SkillMarks, () => {
  const rage_glow_front = moving(aura(40, 96, 36), glowing(0.9)).at(0, 46, { active: false });
  const rage_glow_back = moving(aura(50, 100, 60), pulse(1.12, 0.5)).at(0, 46, { active: false });
  rage_glow_back.tint = 0xff4a10;
  const effectList = FLAMES.map(([x, y, size], i) =>
    moving(icon('flame', size), pulse(1.25, 0.4 + i * 0.07)).at(x, y, { active: false }),
  );
  const frozenNode = tip('skill_102', 'snowflake');
  const skillCDNode = tip('skill_cooling');
  const hornNode = moving(plate('horn', 92), wobble(14, 0.9)).at(0, 250);
  const bombs = bombMarks();
  const node = new Node().add(frozenNode, skillCDNode, hornNode.place({ active: false }), bombs);
  const drill = node.addComponent(new DrillMark());
  return { node, rage_glow_front, rage_glow_back, effectList, frozenNode, skillCDNode, hornNode, bombs, drill };
});
