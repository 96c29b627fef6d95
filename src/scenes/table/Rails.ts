// In a window that is taller than the sea, rails fill the space above and below, so that the cannons still stand at an
// edge.
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import { Node } from '../../engine/node';
import { HEIGHT, RESIZE, stage } from '../../engine/stage';
import { face } from '../../ui';
import { once, stretchable, verticalGradient, wash } from '../../ui/paint';

/** Height of the bright edge, where the rail meets the sea. */
const EDGE = 14;
const railFace = once(() =>
  stretchable([2, EDGE, 2, 2], 8, 60, 0, (ctx) => {
    wash(ctx, [0, 0, 8, 60], verticalGradient(ctx, EDGE, 60, '#134a94', '#06214a'));
    wash(ctx, [0, 0, 8, EDGE], verticalGradient(ctx, 0, EDGE, '#ffe58a', '#f2b53b', '#a4660c', '#072a5e', '#134a94'));
  }),
);

class Rails extends Component {
  private readonly rails = [face(railFace(), [1, 1]), face(railFace(), [1, 1])] as const;

  override onLoad() {
    this.rails[1].scaleY = -1;
    this.node.add(...this.rails);
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const height = (stage.visibleHeight - HEIGHT) / 2;
    this.rails.forEach((rail, i) => {
      rail.active = height >= 1;
      rail.setSize(stage.visibleWidth, height);
      rail.y = ((i ? 1 : -1) * (HEIGHT + height)) / 2;
    });
  }
}

export const rails = () => {
  const node = new Node().place({ name: 'rails' });
  node.addComponent(new Rails());
  return node;
};
