// Finds fish among those that can be seen and hit (`fishArray` of the sea), the topmost first.
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { GameTypeId, room } from '#core/player/room';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { Fish } from './Fish';
import { FishUtil } from './FishUtil';

/** The big boss of a room, by the kind of the room. */
const BIG_BOSSES: Readonly<Record<number, number>> = {
  [GameTypeId.dragonPalace]: 17,
  [GameTypeId.abyss]: 3,
  [GameTypeId.bomb]: 802,
  [GameTypeId.energy]: 17,
};

const fishOf = (node: Node) => node.get(Fish)!;

export const getFishByPosition = (all: readonly Node[], point: Point, radius = 0) =>
  all.filter((node) => fishOf(node).isAt(point, radius));

/** Fish that a line through these points crosses, and the numbers of the sections that cross them. */
export function getFishByLine(all: readonly Node[], points: readonly Point[]) {
  const fishes: Node[] = [];
  const indexes = new Set<number>();
  for (const node of all) {
    const fish = fishOf(node);
    if (TableConfig.totemExclusiveFishes.has(fish.fishData.iFishType)) continue;
    const index = points.findIndex((point, i) => i > 0 && fish.lineCollisionDetect(points[i - 1]!, point)) - 1;
    if (index < 0) continue;
    fishes.push(node);
    indexes.add(index);
  }
  return { fishes, indexes: [...indexes] };
}

/** Locks the next target of a skill, a fish that the player's cannon can reach, and returns its id. */
export function selectOneFish(all: readonly Node[]) {
  const seat = TableConfig.getChairPos(GameUtil.instance.myRelativeChairId);
  const node = all.find((one) => {
    if (!fishOf(one).canBeHit()) return false;
    const degrees = FishUtil.getFireDegree(one, seat);
    return degrees >= TableConfig.DEGREE_LIMIT && degrees <= 180 - TableConfig.DEGREE_LIMIT;
  });
  if (!node) return null;
  fishOf(node).showLockCircle(true);
  return fishOf(node).getFishId();
}

/** Whether the big boss of this room is there. */
export const isHaveDragonKing = (all: readonly Node[]) =>
  all.some((node) => fishOf(node).fishData.iFishType === BIG_BOSSES[room.gameTypeId]);
