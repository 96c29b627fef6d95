// The wheel that spins before the seat of a player who plays for a classic boss's prize, and its result.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossRollerOther } from '#scenes/table/bosses/BossRollerOther';
import { discFace } from '#scenes/table/effects/badgePieces';
import { amount, face, group, moving, pill, rays, spin, text } from '#ui';
import { fishFace } from '../table/fishArt';

const RESULT = [230, 76] as const;
/** y of the result, on the lower part of the wheel. */
const BELOW = -50;

export default (type: string) =>
  prefab(BossRollerOther, () => {
    const light = rays(104, 12, '#fff2a0 #ffc23d #f0429a', 0.9);
    const animNode = moving(new Node().add(light, face(discFace('violet'))), spin(1.4));
    const times = text('', 19, { style: 'white', maxWidth: 210 }).at(0, 18);
    const resultLabel = amount(0, 36, { style: 'silver', maxWidth: 210 }).at(0, -14);
    const resultNode = group(RESULT, pill(RESULT, { fill: 'rgba(60,10,70,.9)', line: '#c4d6ea', radius: 26 }));
    resultNode.add(times, resultLabel).at(0, BELOW, { active: false });
    const node = new Node().add(animNode, fishFace(Number(type), 112), resultNode);
    return { node, animNode, resultNode, times, resultLabel };
  });
