// A cell with an item: its picture, how many, and what it is called. Screens fill it.
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';

export class propPrefab extends Component {
  /** All that the cell shows, for motions that must not move its neighbours. */
  readonly body!: Node;
  readonly propSprite!: Sprite;
  readonly count!: Label;
  readonly itemName!: Label;
  /** Marks what can be exchanged, and what is in use. */
  readonly convertTag!: Node;
  readonly equipTag!: Node;
}
