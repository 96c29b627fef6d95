// What the hall does not show at first: it is made when it is seen, or before, once the hall has come to rest.
import { Component } from '../../engine/component';
import { type Item, Node } from '../../engine/node';

export class Late extends Component {
  private made = false;

  constructor(private readonly make: () => Item) {
    super();
  }

  override onLoad() {
    this.build();
  }

  build() {
    if (this.made) return;
    this.made = true;
    this.node.put(this.make());
  }
}

export const late = (make: () => Item) => new Node().addComponent(new Late(make));
