// Pictures that bend: a grid of points lies over them and is moved a little in every frame.
import { type DestroyOptions, Mesh, MeshGeometry } from 'pixi.js';
import { Component } from '../engine/component';
import { Node } from '../engine/node';
import type { Picture } from '../engine/picture';
import { platform } from '../engine/platform';

/** A grid over a whole picture, row by row from the top. Its points still have to be placed. */
export function gridOver(columns: number, rows: number) {
  const uvs = new Float32Array(columns * rows * 2);
  const corners: number[] = [];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const point = row * columns + column;
      uvs[point * 2] = column / (columns - 1);
      uvs[point * 2 + 1] = row / (rows - 1);
      if (!row || !column) continue;
      const [left, above] = [point - 1, point - columns];
      corners.push(above - 1, above, point, above - 1, point, left);
    }
  }
  return new MeshGeometry({ positions: new Float32Array(uvs.length), uvs, indices: new Uint32Array(corners) });
}

/** A mesh that is told directly when its points have moved, which costs less than the events of its buffers. */
export class Skin extends Mesh<MeshGeometry> {
  moved() {
    this.onViewUpdate();
  }

  /** PixiJS leaves a mesh with its texture when that was still on its way: it would be held for ever. */
  override destroy(options?: DestroyOptions) {
    this.texture.off('update', this.onViewUpdate, this);
    super.destroy(options);
  }
}

const ROWS = 7;

/** Something that is rooted in the ground and sways in the current. Its place is the middle of its foot. */
export class Plant extends Node {
  private readonly grid: MeshGeometry;

  constructor(
    private readonly picture: Picture,
    size: number,
    /** How far its top moves, as a part of its height. */
    private readonly sway: number,
  ) {
    const grid = gridOver(2, ROWS);
    super(new Skin({ geometry: grid, texture: picture.texture }));
    this.grid = grid;
    this.setAnchor(0.5, 0);
    this.setSize(size, (size * picture.height) / picture.width);
    this.bend(0);
    this.addComponent(new Current((time) => this.bend(time)));
  }

  protected override fitArt() {
    this.stretchArt(this.width / this.picture.width, this.height / this.picture.height);
  }

  private bend(time: number) {
    const { width, height, margin } = this.picture;
    const { positions } = this.grid;
    for (let row = 0; row < ROWS; row++) {
      const down = row / (ROWS - 1);
      const up = 1 - down;
      const aside = Math.sin(time - up * 1.8) * up * up * this.sway * height;
      const y = (height + margin * 2) * down - height - margin;
      positions.set([-width / 2 - margin + aside, y, width / 2 + margin + aside, y], row * 4);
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

/** A plant as wide as `size`, for the floor of the sea. */
export const plant = (picture: Picture, size: number, sway = 0.08) => new Plant(picture, size, sway);
