// Rows, columns and grids that keep their children in order, and margins that keep a node at an edge.
import { Component } from './component';
import { type Item, Node, nodeOf } from './node';

export class Layout extends Node {
  /** Distance between neighbours; changing it arranges anew. */
  private gaps: readonly [across: number, down: number];
  /** Free space around all. */
  padding = 0;
  /** A last row with fewer children stands in the middle, and not at the left. */
  centred = false;

  constructor(
    private abreast: number,
    gap: number | readonly [across: number, down: number] = 0,
    items: readonly Item[] = [],
  ) {
    super();
    this.gaps = typeof gap === 'number' ? [gap, gap] : gap;
    this.add(...items);
    this.arrange();
  }

  /** How many stand side by side; Infinity makes a row, 1 a column. Changing it arranges anew. */
  get columns() {
    return this.abreast;
  }
  set columns(columns: number) {
    this.abreast = columns;
    this.rearrange();
  }

  set gap(gap: number | readonly [across: number, down: number]) {
    this.gaps = typeof gap === 'number' ? [gap, gap] : gap;
    this.rearrange();
  }

  /** Children stand in rows from the top left; every column is as wide as its widest, every row as high as its highest. */
  override arrange = () => {
    const shown = this.children.filter((child) => child.active);
    const wide = (node: Node) => node.width * Math.abs(node.scaleX);
    const high = (node: Node) => node.height * Math.abs(node.scaleY);
    const columns = Math.max(1, Math.min(this.columns, shown.length));
    const widths = Array.from({ length: columns }, (_, i) =>
      Math.max(0, ...shown.filter((_, n) => n % columns === i).map(wide)),
    );
    const heights = Array.from({ length: Math.ceil(shown.length / columns) }, (_, i) =>
      Math.max(0, ...shown.slice(i * columns, (i + 1) * columns).map(high)),
    );
    const [across, down] = this.gaps;
    const total = (sizes: number[], gap: number) => {
      const gaps = gap * Math.max(0, sizes.length - 1);
      return sizes.reduce((sum, size) => sum + size, gaps + this.padding * 2);
    };
    this.setSize(total(widths, across), total(heights, down));

    let top = (1 - this.anchorY) * this.height - this.padding;
    heights.forEach((height, row) => {
      const free = this.centred
        ? total(widths, across) - total(widths.slice(0, shown.length - row * columns), across)
        : 0;
      let left = -this.anchorX * this.width + this.padding + free / 2;
      widths.forEach((width, column) => {
        const child = shown[row * columns + column];
        child?.setPosition(
          left + width / 2 + (child.anchorX - 0.5) * wide(child),
          top - height / 2 + (child.anchorY - 0.5) * high(child),
        );
        left += width + across;
      });
      top -= height + down;
    });
  };
}

/** Side by side, centred on the place of the row. */
export const row = (gap: number, items: readonly Item[] = []) => new Layout(Number.POSITIVE_INFINITY, gap, items);
/** One below the other. */
export const column = (gap: number, items: readonly Item[] = []) => new Layout(1, gap, items);
/** Row by row. */
export const grid = (columns: number, gap: number | readonly [number, number], items: readonly Item[] = []) =>
  new Layout(columns, gap, items);

interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

/** Keeps a node at its distances from its parent's edges, whatever size both take. Two opposite edges stretch it. */
export class Margins extends Component {
  constructor(public edges: Edges) {
    super();
  }

  override onLoad() {
    for (const node of [this.node, this.node.parent]) node?.on('sizechange', this.align, this);
    this.align();
  }

  override onDestroy() {
    this.node.parent?.offTarget(this);
  }

  align() {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    const { left, right, top, bottom } = this.edges;
    if (left !== undefined && right !== undefined) node.width = parent.width - left - right;
    if (top !== undefined && bottom !== undefined) node.height = parent.height - top - bottom;
    const fromLeft = -parent.anchorX * parent.width;
    const fromBottom = -parent.anchorY * parent.height;
    const width = node.width * Math.abs(node.scaleX);
    const height = node.height * Math.abs(node.scaleY);
    if (left !== undefined) node.x = fromLeft + left + node.anchorX * width;
    else if (right !== undefined) node.x = fromLeft + parent.width - right - (1 - node.anchorX) * width;
    if (bottom !== undefined) node.y = fromBottom + bottom + node.anchorY * height;
    else if (top !== undefined) node.y = fromBottom + parent.height - top - (1 - node.anchorY) * height;
  }
}

/** Pins something to edges of its parent. */
export function pinned<T extends Item>(item: T, edges: Edges): T {
  nodeOf(item).addComponent(new Margins(edges));
  return item;
}
