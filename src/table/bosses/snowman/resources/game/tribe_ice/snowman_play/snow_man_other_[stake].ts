// Somebody plays for the snowman's gold (jinbi), or for his points (jifen).
import { Node } from '../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../engine/prefab';
import { moving, popIn } from '../../../../../../../ui';
import { heapOf, tryingLuck } from '../../../../../icePieces';

const STAKES = { jinbi: 'coin', jifen: 'star' } as const;

export default function otherPlays(stake: string) {
  const picture = STAKES[stake as keyof typeof STAKES];
  return picture && plainPrefab(() => moving(new Node().add(tryingLuck(heapOf(picture))), popIn(), { loop: false }));
}
