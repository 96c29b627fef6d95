// Holds what a figure is made of. It fades as one picture: if each part were transparent, a body would be seen through its arm.
import { AlphaFilter, Container } from 'pixi.js';
import { inBrowser } from '#engine/platform';

/** Less of it is not seen at all. */
const LEAST = 1 / 255;

export class Whole extends Container {
  private veil?: AlphaFilter;

  /** Once a frame: takes the opacity of all that it is in away from its parts, and gives it to the picture that they make. */
  fade() {
    if (!inBrowser || !this.parent) return;
    const seen = Math.max(LEAST, this.parent.getGlobalAlpha(false));
    this.alpha = 1 / seen;
    if (seen < 1) {
      this.veil ??= new AlphaFilter({ alpha: seen, resolution: 'inherit', antialias: 'inherit' });
      this.veil.alpha = seen;
      if (!this.filters) this.filters = this.veil;
    } else if (this.veil) {
      this.filters = null;
      this.veil.destroy();
      this.veil = undefined;
    }
  }
}
