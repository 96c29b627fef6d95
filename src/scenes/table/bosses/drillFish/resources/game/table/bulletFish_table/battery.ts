// The cannon with a drill.

import { PIVOT } from '#core/fish/seats';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import shotScore from '#scenes/table/resources/game/table/shotScore';
import { amount, flip, glow, group, icon, moving, pill, pulse, rays, row, spin, text } from '#ui';
import { cannon, drill } from '#ui/table';
import { DrillCannon } from '../../../../DrillCannon';

/** Width and height of the hint, which counts down. */
const PANEL = [330, 52] as const;
/** Its height above the seat: clear of the badge of the last catch. */
const PANEL_Y = 304;

export default prefab(DrillCannon, () => {
  const stand = cannon('gatling', 1.15);
  stand.barrel.active = false;
  const shine = moving(rays(150, 14, '#ffffff #9fe8ff #2a9af0', 0.7), spin(4));
  const ready = new Node().add(glow(120, '150,230,255', 1), shine, moving(drill(150), pulse(1.06, 0.5)));
  const drillNode = ready.at(0, 66, { active: false });
  const turningNode = new Node().add(drillNode).at(0, PIVOT);
  const gold = moving(icon('coin', 44), flip(0.7));
  const light = moving(rays(84, 12, '#ffffff #9fe8ff #2a9af0', 0.9), spin(1.6));
  const charge = new Node().add(moving(glow(92, '120,220,255', 1), pulse(1.25, 0.5)), light, gold).at(0, PIVOT);
  const timeLabel = amount(9, 32, { style: 'gold' });
  const words = row(8, [
    text('drill_aim', 21, { style: 'white', maxWidth: 230 }),
    timeLabel,
    text('common_second', 21, { style: 'white' }),
  ]);
  const timePanel = group(PANEL, pill(PANEL, { fill: 'rgba(10,30,90,.9)', line: '#ffd764' }), words).at(0, PANEL_Y);
  const score = shotScore();
  const node = new Node().add(
    turningNode,
    stand.at(0, PIVOT),
    charge,
    timePanel.place({ active: false }),
    score.node.at(0, 150),
  );
  return { node, turningNode, drillNode, charge, timePanel, timeLabel, score };
});
