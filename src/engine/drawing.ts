// A node to draw on: lines, boxes and circles in the node's own space, with y up.
import { type FillInput, Graphics, type StrokeInput } from 'pixi.js';
import { Node } from './node';

export class Drawing extends Node {
  private readonly pen: Graphics;

  constructor() {
    const pen = new Graphics();
    super(pen);
    this.pen = pen;
  }

  moveTo(x: number, y: number) {
    this.pen.moveTo(x, -y);
    return this;
  }
  lineTo(x: number, y: number) {
    this.pen.lineTo(x, -y);
    return this;
  }
  /** From its lower left corner. */
  rect(x: number, y: number, width: number, height: number) {
    this.pen.rect(x, -y - height, width, height);
    return this;
  }
  circle(x: number, y: number, radius: number) {
    this.pen.circle(x, -y, radius);
    return this;
  }
  stroke(style: StrokeInput) {
    this.pen.stroke(style);
    return this;
  }
  fill(style: FillInput) {
    this.pen.fill(style);
    return this;
  }
  wipe() {
    this.pen.clear();
    return this;
  }
}
