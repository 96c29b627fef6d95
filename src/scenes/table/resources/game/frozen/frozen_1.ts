// The ice over a frozen sea: thick at the edges, clear where the fish are.
import { plainPrefab } from '../../../../../engine/prefab';
import { HEIGHT, WIDTH } from '../../../../../engine/stage';
import { face } from '../../../../../ui';
import { spanning } from '../../../../../ui/table';
import { frostFace } from '../../../effects/frostArt';

export default plainPrefab(() => spanning(face(frostFace(), [WIDTH, HEIGHT])));
