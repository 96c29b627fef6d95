// Elements of the page that belong to the game: each lies exactly over a node, wherever that moves.
import { Component } from './component';
import { combine } from './geometry';
import { stage } from './stage';

export class Overlay extends Component {
  /** Inside, one pixel is one unit of the game's space. */
  constructor(readonly element: HTMLElement) {
    super();
    Object.assign(element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      boxSizing: 'border-box',
      transformOrigin: '0 0',
    });
  }

  override onEnable() {
    stage.host?.append(this.element);
    this.lateUpdate();
  }

  override onDisable() {
    this.element.remove();
  }

  override lateUpdate() {
    const { node, element } = this;
    const { width, height, anchorX, anchorY } = node;
    // the element's origin is its upper left corner, and its y runs down
    const corner = { a: 1, b: 0, c: 0, d: -1, e: -anchorX * width, f: (1 - anchorY) * height };
    const { a, b, c, d, e, f } = combine(node.worldMatrix, corner);
    const scale = stage.pageScale;
    const { x, y } = stage.toPage({ x: e, y: f });
    const turned = [a, -b, c, -d].map((part) => part * scale);
    let opacity = 1;
    for (let up: typeof node | null = node; up; up = up.parent) opacity *= up.opacity / 255;
    Object.assign(element.style, {
      width: `${width}px`,
      height: `${height}px`,
      opacity: `${opacity}`,
      transform: `matrix(${[...turned, x, y].join()})`,
    });
  }
}
