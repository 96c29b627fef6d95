// The panel that counts what a drill, a hammer or lightning wins.
import { prefab } from '#engine/prefab';
import { ShotScore } from '#scenes/table/bosses/ShotScore';
import { amount, glow, group, icon, pill } from '#ui';

const SIZE = [186, 48] as const;

export default prefab(ShotScore, () => {
  const label = amount(0, 30, { maxWidth: SIZE[0] - 60 }).at(14, 0);
  const light = glow(110, '255,190,70', 0.6).place({ scale: [1, 0.45] });
  const ground = pill(SIZE, { fill: 'rgba(34,12,60,.9)', line: '#ffd764', lineWidth: 5, radius: 22 });
  return { node: group(SIZE, light, ground, label, icon('coin', 46).at(-SIZE[0] / 2 + 12, 2)), label };
});
