// Pictures that bend: a grid of points lies over them and is moved a little in every frame.
import { type DestroyOptions, Mesh, MeshGeometry } from 'pixi.js';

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
