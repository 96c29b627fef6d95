// Bars that fill.
import { clamp, lerp } from '#engine/geometry';
import { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { face, type Size } from './basics';
import { text } from './letters';
import * as surface from './surfaces';

export type BarColour = keyof typeof surface.BAR_COLOURS;

/** A bar that fills from 0 to 1; more than 1 is full. */
export class ProgressBar extends Node {
  readonly label?: Label;
  private readonly filling: Sprite;
  private part = 0;

  constructor(
    [width, height]: Size,
    colour: BarColour = 'green',
    words?: string,
    private readonly border = 2,
  ) {
    super();
    this.setSize(width, height);
    this.filling = face(surface.barFilling(colour, height - border * 2), [height, height - border * 2]);
    this.filling.setAnchor(0, 0.5);
    this.add(face(surface.barGround(height), [width, height]), this.filling.at(border - width / 2, 0));
    if (words !== undefined) {
      const style = { style: 'onBar', maxWidth: width - 12 } as const;
      this.label = this.put(text(words, height * 0.8, style));
    }
    this.progress = 0;
  }

  set filledWith(colour: BarColour) {
    this.filling.picture = surface.barFilling(colour, this.height - this.border * 2);
  }

  get progress() {
    return this.part;
  }
  set progress(progress: number) {
    this.part = clamp(progress || 0, 0, 1);
    const [least, most] = [this.height - this.border * 2, this.width - this.border * 2];
    this.filling.active = this.part > 0;
    this.filling.width = lerp(least, most, this.part); // from the first step on, it grows
  }
}

export const bar = (size: Size, progress = 0, words?: string, colour?: BarColour) => {
  const node = new ProgressBar(size, colour, words);
  node.progress = progress;
  return node;
};
