// A part of the hall that isn't seen at first. It is built when it is shown, or as soon as the hall has time for it.
import { Component } from '#engine/component';
import { type Item, Node } from '#engine/node';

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
