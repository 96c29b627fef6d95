// The ice over the sea during a freeze: thick at the edges, clear in the middle.
import { plainPrefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import { frostFace } from '#scenes/table/effects/frostArt';
import { face } from '#ui';
import { spanning } from '#ui/table';

export default plainPrefab(() => spanning(face(frostFace(), [WIDTH, HEIGHT])));
