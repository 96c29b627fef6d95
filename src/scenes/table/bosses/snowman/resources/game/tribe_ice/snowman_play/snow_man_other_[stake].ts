// What the other players see above the winner's seat while he plays for the snowman's gold or points.
import { luckPrefab } from '../../../../../icePieces';

const STAKES = { gold: 'coin', points: 'star' } as const;

export default function otherPlays(stake: string) {
  const picture = STAKES[stake as keyof typeof STAKES];
  return picture && luckPrefab('snowman', picture);
}
