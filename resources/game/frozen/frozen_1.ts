// The ice over a frozen sea: thick at the edges, clear where the fish are.
import { plainPrefab } from '../../../src/engine/prefab';
import { HEIGHT, WIDTH } from '../../../src/engine/stage';
import { frostFace } from '../../../src/table/effects/frostArt';
import { face } from '../../../src/ui';

export default plainPrefab(() => face(frostFace(), [WIDTH, HEIGHT]));
