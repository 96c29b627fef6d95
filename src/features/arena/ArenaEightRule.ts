// The rules of the match of eight.

import { MyComponent } from '#core/base/MyComponent';

export class ArenaEightRule extends MyComponent {}
