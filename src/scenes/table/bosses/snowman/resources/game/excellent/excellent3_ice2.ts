// The sum of gold that the snowman pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { character } from '#ui/table';

export default tribalWinPrefab(() => character('snowman', 280));
