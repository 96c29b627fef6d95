// The small furnace above the winner's seat, with its counter.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { amount, bounce, group, moving, pill, rays, spin, wordsOf } from '#ui';
import { FurnaceOther } from '../../../../FurnaceOther';
import { species } from '../../../../species';

/** Width and height of the counter. */
const COUNTER = [176, 50] as const;

export default prefab(FurnaceOther, () => {
  const light = moving(rays(104, 12, '#fff2a0 #ffc23d #e0302c', 0.9), spin(6));
  const furnace = moving(new Node().add(fishArt(species.type, 104)!), bounce(22, 1.2));
  const totalTime = amount(wordsOf('boss_times', [0]), 30, { style: 'silver', maxWidth: COUNTER[0] - 24 });
  const sum = group(COUNTER, pill(COUNTER, { fill: 'rgba(60,10,70,.9)', line: '#c4d6ea', radius: 22 }), totalTime);
  // side by side, so that the cannon stays visible
  return { node: new Node().add(new Node().add(light, furnace).at(-92, 0), sum.at(48, 0)), totalTime };
});
