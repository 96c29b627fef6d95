// A node that shows a picture, stretched to the node's size.
import { NineSliceSprite, Sprite as PixiSprite } from 'pixi.js';
import { Node } from './node';
import { wanted } from './painting';
import { NO_PICTURE, type Picture, pictureAt } from './picture';

/** Pressed narrower than this, a picture's middle shows as a line in the colour of the whole picture: its sides close over it. */
const THIN = 4;

export class Sprite extends Node {
  private shown: Picture = NO_PICTURE;

  /** Without a size, it is as large as its picture. */
  constructor(picture?: Picture | string, size?: readonly [width: number, height: number]) {
    super(new PixiSprite());
    if (picture) this.picture = picture;
    if (size) this.setSize(...size);
  }

  /** Given as text, it is the picture's path. A new picture brings its own size only if there was none. */
  get picture(): Picture {
    return this.shown;
  }
  set picture(picture: Picture | string) {
    const next = typeof picture === 'string' ? pictureAt(picture) : picture;
    if (next === this.shown) return;
    const wasNatural = this.width === this.shown.width && this.height === this.shown.height;
    this.shown = next;
    wanted(next.texture);
    if (next.slices) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = next.slices;
      this.setArt(new NineSliceSprite({ texture: next.texture, leftWidth, topHeight, rightWidth, bottomHeight }));
    } else if (this.art instanceof PixiSprite) {
      this.art.texture = next.texture;
    } else {
      this.setArt(new PixiSprite(next.texture));
    }
    if (wasNatural || !this.width) this.setSize(next.width, next.height);
    this.fitArt();
  }

  /** Adds its light to what lies below instead of covering it. */
  set glowing(glowing: boolean) {
    if (this.art) this.art.blendMode = glowing ? 'add' : 'normal';
  }

  protected override fitArt() {
    const { art, shown, width, height } = this;
    const { margin } = shown;
    if (art instanceof NineSliceSprite) {
      art.width = width + margin * 2;
      art.height = height + margin * 2;
      const [left, , right] = shown.slices!;
      const middle = art.width - left - right;
      const closing = middle > 0 && middle < THIN ? middle / 2 : 0;
      art.leftWidth = left + closing;
      art.rightWidth = right + closing;
      art.anchor.set(
        (margin + this.anchorX * width) / (width + margin * 2),
        (margin + (1 - this.anchorY) * height) / (height + margin * 2),
      );
      this.stretchArt(1, 1);
    } else if (art instanceof PixiSprite && shown.width && shown.height) {
      art.anchor.set(
        (margin + this.anchorX * shown.width) / (shown.width + margin * 2),
        (margin + (1 - this.anchorY) * shown.height) / (shown.height + margin * 2),
      );
      this.stretchArt(width / shown.width, height / shown.height);
    }
  }
}
