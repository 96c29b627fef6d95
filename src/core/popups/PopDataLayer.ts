// Carries what the opener of a view hands over; it is there before the view's components load.
import { Component } from '#engine/component';

export class PopDataLayer extends Component {
  constructor(readonly data: unknown) {
    super();
  }
}

/** What the opener handed to the view whose root carries this component. */
export const dataOf = <Data>(component: Component) => component.node.get(PopDataLayer)?.data as Data;
