// Somebody plays for the snowman's gold (jinbi), or for his points (jifen).
import { Node } from '../../../../src/engine/node';
import { plainPrefab } from '../../../../src/engine/prefab';
import { heapOf, tryingLuck } from '../../../../src/table/bosses/icePieces';
import { moving, popIn } from '../../../../src/ui';

const STAKES = { jinbi: 'coin', jifen: 'star' } as const;

export default function otherPlays(stake: string) {
  const picture = STAKES[stake as keyof typeof STAKES];
  return picture && plainPrefab(() => moving(new Node().add(tryingLuck(heapOf(picture))), popIn(), { loop: false }));
}
