// What the other players see above the winner's seat while he plays for the snowman's gold or points.
import { Node } from '../../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { icon, moving, popIn } from '../../../../../../../../ui';
import { tryingLuck } from '../../../../../icePieces';

const STAKES = { gold: 'coin', points: 'star' } as const;

export default function otherPlays(stake: string) {
  const picture = STAKES[stake as keyof typeof STAKES];
  if (!picture) return undefined;
  return plainPrefab(() =>
    moving(new Node().add(tryingLuck('snowman', [icon(picture, 50)])), popIn(), { loop: false }),
  );
}
