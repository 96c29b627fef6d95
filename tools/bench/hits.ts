// Measures the search for hits: a full sea, and as many bullets as four cannons can have in the air.
import { create } from '@bufbuild/protobuf';
import { room } from '#core/player/room';
import { FishItemProtoSchema } from '#core/proto/schema';
import { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { Fish } from '#scenes/table/sea/Fish';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { Bullet } from '#scenes/table/shots/Bullet';
import { findHits } from '#scenes/table/shots/hitTest';

const FISH = 150;
const BULLETS = 60;
/** The middle one of so many counts. */
const ROUNDS = 400;
/** Types of all sizes, bosses included. */
const TYPES = [2, 5, 8, 12, 16, 19, 23, 27, 31, 66];

function fishAt(i: number) {
  const node = new Node();
  const size = 40 + (i % 10) * 20;
  node.setSize(size, size);
  const track = { length: 1e6, at: () => [(i * 193) % WIDTH, (i * 331) % HEIGHT, 0] as const };
  const { $typeName, ...item } = create(FishItemProtoSchema, {
    iMainID: i,
    iFishType: TYPES[i % 10]!,
    iActFrame: -100,
  });
  const fishData = { ...item, iSubID: 0, iX: 0, iY: 0, track };
  node.addComponent(new Fish()).initParams(fishData);
  node.addComponent(new FishTrack()).init(fishData, 0, false, true);
  return node;
}

/** Milliseconds of one frame's search. */
export function measureHits() {
  room.gameTypeId = 1;
  const fishes = Array.from({ length: FISH }, (_, i) => fishAt(i + 1));
  const bullets = Array.from({ length: BULLETS }, (_, i) =>
    Object.assign(new Bullet(), { x: (i * 457) % WIDTH, y: (i * 211) % HEIGHT, bulletId: i }),
  );
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const from = performance.now();
    findHits(fishes, bullets, 0, () => {}); // nobody is taken out, so that every round is the same
    times.push(performance.now() - from);
  }
  for (const node of fishes) node.destroy();
  return times.sort((a, b) => a - b)[ROUNDS / 2]!;
}
