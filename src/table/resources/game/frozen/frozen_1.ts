// The ice over a frozen sea: thick at the edges, clear where the fish are.
import { plainPrefab } from '../../../../engine/prefab';
import { HEIGHT, WIDTH } from '../../../../engine/stage';
import { face } from '../../../../ui';
import { frostFace } from '../../../effects/frostArt';

export default plainPrefab(() => face(frostFace(), [WIDTH, HEIGHT]));
