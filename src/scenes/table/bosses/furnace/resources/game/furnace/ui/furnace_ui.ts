// The treasure furnace's prize game: the furnace, its prizes around it, and the counter.

import { backOut } from '#engine/ease';
import { clamp, DEGREE } from '#engine/geometry';
import { call, fadeOut, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { fountain } from '#scenes/table/effects/winnings';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { amount, face, glow, group, icon, moving, rays, sparkle, spin, wordsOf } from '#ui';
import { plateFace } from '#ui/surfaces';
import { cabinet, coinHeap, landingRing } from '#ui/table';
import { FurnaceLayer } from '../../../../FurnaceLayer';
import { species } from '../../../../species';

/** Width and height of the place of a prize. */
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

const FURNACE_Y = -130;
/** The prizes stand on an arc around the furnace: so far from it at both sides, and above. */
const ARC = { x: 430, y: 268 };
/** Degrees between two prizes. They stand closer if there are many. */
const APART = 36;

/** Places on an arc around the furnace. Few prizes are larger. */
const placesFor = (count: number) =>
  Array.from({ length: count }, (_, i) => {
    const fromTop = ((count - 1) / 2 - i) * Math.min(APART, 180 / (count - 1));
    const way = (90 + fromTop) * DEGREE;
    const scale = clamp(9 / count, 0.6, 1.4);
    const place = group([PLACE, PLACE], face(plateFace(PLACE)).place({ opacity: 110 }));
    return place.at(Math.cos(way) * ARC.x, Math.sin(way) * ARC.y + FURNACE_Y, { scale, active: false });
  });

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
  const furnaceNode = new Node().add(fishArt(species.type, 280)!).at(0, FURNACE_Y);
  const gold = fountain();
  const around = new Node();
  const totalTime = amount(wordsOf('boss_times', ['00000']), 46, { maxWidth: 250 });
  const node = new Node().add(
    curtain('ember'),
    light.at(0, FURNACE_Y),
    gold.at(0, FURNACE_Y),
    around,
    cabinet([316, 104], 'red', totalTime).at(0, 258),
    furnaceNode,
  );
  const places = (count: number) => {
    const all = placesFor(count);
    around.add(...all);
    return all;
  };
  return { node, furnaceNode, gold, places, award, burst, totalTime };
});
