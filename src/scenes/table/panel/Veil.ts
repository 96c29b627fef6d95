// The dark cover of a tile during a cool-down. It sinks until the tile can be used again.
import { Drawing } from '#engine/drawing';
import { clamp } from '#engine/geometry';
import { face } from '#ui';
import { CORNER, TILE, tileEdge } from './art';

/** How far the rim of the tile covers its edges, which are not smooth. */
const BELOW_RIM = 2;
const WIDTH = TILE[0] - 2 * BELOW_RIM;
const HEIGHT = TILE[1] - 2 * BELOW_RIM;
const RADIUS = CORNER - BELOW_RIM;
/** The cover has so many heights. It is drawn again only when its height changes. */
const STEPS = 64;

/** Half the width of the tile at a height above its lower edge; the corners are round. */
function halfAt(height: number) {
  const intoCorner = Math.max(0, RADIUS - Math.min(height, HEIGHT - height));
  return WIDTH / 2 - RADIUS + Math.sqrt(RADIUS ** 2 - intoCorner ** 2);
}

export class Veil extends Drawing {
  private step = 0;

  constructor(
    progress = 0,
    private readonly dye = '#04173a',
    private readonly strength = 0.74,
    rim = '#fff',
  ) {
    super();
    this.add(face(tileEdge(rim)));
    this.active = false;
    this.progress = progress;
  }

  get progress() {
    return this.step / STEPS;
  }
  set progress(progress: number) {
    const step = Math.ceil(clamp(progress, 0, 1) * STEPS);
    if (step === this.step) return;
    this.step = step;
    this.active = step > 0;
    this.wipe();
    if (step) this.pour((HEIGHT * step) / STEPS);
  }

  /** Draws the cover from the bottom of the tile up to that height. */
  private pour(surface: number) {
    const heights = Array.from({ length: STEPS + 1 }, (_, i) => (surface * i) / STEPS);
    this.moveTo(0, -HEIGHT / 2);
    for (const y of heights) this.lineTo(halfAt(y), y - HEIGHT / 2);
    for (const y of heights.reverse()) this.lineTo(-halfAt(y), y - HEIGHT / 2);
    this.fill({ color: this.dye, alpha: this.strength });
  }
}
