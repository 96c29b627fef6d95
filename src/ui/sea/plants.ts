// Plants that sway in the current.
import type { MeshGeometry } from 'pixi.js';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { platform } from '#engine/platform';
import { gridOver, Skin } from '../bending';

const ROWS = 7;

/** Something rooted in the ground, or hanging from the surface, as wide as `size`. Its place is the middle of its root. */
export class Plant extends Node {
  private readonly grid: MeshGeometry;

  constructor(
    private readonly picture: Picture,
    size: number,
    /** How far its far end moves, as a part of its height. */
    private readonly sway: number,
    private readonly hangs = false,
  ) {
    const grid = gridOver(2, ROWS);
    super(new Skin({ geometry: grid, texture: picture.texture }));
    this.grid = grid;
    this.setAnchor(0.5, hangs ? 1 : 0);
    this.setSize(size, (size * picture.height) / picture.width);
    this.bend(0);
    this.addComponent(new Current((time) => this.bend(time)));
  }

  protected override fitArt() {
    this.stretchArt(this.width / this.picture.width, this.height / this.picture.height);
  }

  private bend(time: number) {
    const { width, height } = this.picture;
    const { positions } = this.grid;
    for (let row = 0; row < ROWS; row++) {
      const down = row / (ROWS - 1);
      const away = this.hangs ? down : 1 - down; // from its root
      const aside = Math.sin(time - away * 1.8) * away * away * this.sway * height;
      const y = height * (this.hangs ? down : down - 1);
      positions.set([-width / 2 + aside, y, width / 2 + aside, y], row * 4);
    }
    (this.art as Skin).moved();
  }
}

/** Time as water has it: each plant lives in its own moment. */
class Current extends Component {
  private time = platform.random() * 6;

  constructor(private readonly move: (time: number) => void) {
    super();
  }

  override update(dt: number) {
    this.time += dt * 1.1;
    this.move(this.time);
  }
}
