// An empty window for a list of ranks.

import { MyComponent } from '#core/base/MyComponent';

export class RankListLayer extends MyComponent {}
