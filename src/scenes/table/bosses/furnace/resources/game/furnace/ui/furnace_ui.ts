// The treasure furnace's prize game: fifteen places for prizes, and the counter.

import { backOut } from '../../../../../../../../engine/ease';
import { call, fadeOut, parallel, scaleTo, sequence } from '../../../../../../../../engine/motion';
import { Node } from '../../../../../../../../engine/node';
import { prefab } from '../../../../../../../../engine/prefab';
import { amount, face, glow, group, icon, moving, rays, row, sparkle, spin } from '../../../../../../../../ui';
import { plateFace } from '../../../../../../../../ui/surfaces';
import { cabinet, coinHeap, landingRing } from '../../../../../../../../ui/table';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { curtain } from '../../../../../curtain';
import { FurnaceLayer } from '../../../../FurnaceLayer';

const PLACE = 92;

/** Pictures of the prizes, from the smallest multiple to the highest. */
const PRIZES: readonly (() => Node)[] = [
  () => icon('shell', 62),
  () => coinHeap('few', 66),
  () => icon('star', 66),
  () => coinHeap('some', 68),
  () => icon('gem', 66),
  () => icon('bag', 70),
  () => icon('crystalBall', 70),
  () => icon('crown', 74),
  () => icon('trophy', 74),
  () => coinHeap('bag', 78),
];

/**
 * Places of the prizes: some on an arc above the furnace, from the top to both sides, the others on either side below.
 */
const PLACES = [
  ...[90, 64, 116, 38, 142, 14, 166].map((angle) => {
    const way = (angle * Math.PI) / 180;
    return [Math.cos(way) * 400, Math.sin(way) * 215 - 60] as const;
  }),
  ...[0, 1, 2, 3].flatMap((i) => [
    [250 + (i % 2) * 130, -120 - Math.floor(i / 2) * 104] as const,
    [-250 - (i % 2) * 130, -120 - Math.floor(i / 2) * 104] as const,
  ]),
];

function award(band: number, multiple: number) {
  const number = amount(multiple, 27, { maxWidth: PLACE }).at(0, -30);
  return new Node().add(glow(56, '255,200,80', 0.7), PRIZES[band]!().at(0, 6), number);
}

/** A flash that spreads and disappears. */
function burst() {
  const ring = landingRing(PLACE, '255,220,120').place({ scale: 0.4 });
  const light = new Node().add(ring, sparkle(44));
  const ends = call((node) => node.destroy());
  light.run(sequence(parallel(scaleTo(0.5, 1.9, 1.9, backOut), fadeOut(0.5)), ends));
  return light;
}

export default prefab(FurnaceLayer, () => {
  const light = moving(rays(700, 20, '#fff2a0 #ffb03a #ff7a3a #e0302c', 0.7), spin(16));
  const awardNodes = PLACES.map(([x, y]) =>
    group([PLACE, PLACE], face(plateFace(PLACE)).place({ opacity: 110 })).at(x, y, { active: false }),
  );
  const furnaceNode = new Node().add(fishArt(44, 260)!).at(0, -100);
  const totalTime = amount(0, 46, { maxWidth: 250 });
  const zeros = amount('0000', 46, { maxWidth: 200 }).place({ opacity: 90 });
  const node = new Node().add(
    curtain('ember'),
    light.at(0, -90),
    ...awardNodes,
    cabinet([316, 116], 'red', row(0, [zeros, totalTime])).at(0, 252),
    furnaceNode,
  );
  return { node, furnaceNode, awardNodes, award, burst, totalTime, zeros };
});
