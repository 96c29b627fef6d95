// What the other players see above the winner's seat while he plays for the snowman's gold or points.
import { Node } from '../../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { moving, popIn } from '../../../../../../../../ui';
import { heapOf, tryingLuck } from '../../../../../icePieces';

const STAKES = { gold: 'coin', points: 'star' } as const;

export default function otherPlays(stake: string) {
  const picture = STAKES[stake as keyof typeof STAKES];
  return picture && plainPrefab(() => moving(new Node().add(tryingLuck(heapOf(picture))), popIn(), { loop: false }));
}
