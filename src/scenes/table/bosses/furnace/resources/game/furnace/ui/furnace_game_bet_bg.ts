// The badge of a neighbour who has caught the furnace.
import { badgePrefab } from '#scenes/table/effects/badgePieces';
import { FACE } from '#scenes/table/effects/badges';
import { fishFace } from '#scenes/table/resources/game/table/fishArt';
import { FurnaceOther } from '../../../../FurnaceOther';
import { species } from '../../../../species';

const picture = () => fishFace(species.type, FACE)!;

export default badgePrefab(species.badge, { picture, stays: true }, FurnaceOther);
