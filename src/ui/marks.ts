// Small marks and light: pills, balances, red tags, ticks, glows, rays and sparkles.
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { face, group, type Size } from './basics';
import { button } from './buttons';
import { styled, text } from './letters';
import { icon, type PictureName } from './pictures';
import { Rays } from './rays';
import * as surface from './surfaces';

interface PillLook {
  fill?: string;
  line?: string;
  lineWidth?: number;
  radius?: number;
}

/** A dark field for numbers and short texts. */
export const pill = (size: Size, { fill, line, lineWidth, radius }: PillLook = {}) =>
  face(surface.pillFace(size[1], fill, line, lineWidth, radius), size);

/** Something on a dark field that is as long as it, whatever it says. */
export function onField(thing: Node, height: number, look: PillLook = {}) {
  const ground = pill([height, height], {
    fill: 'rgba(4,20,50,.62)',
    line: 'rgba(190,235,255,.5)',
    lineWidth: 1.5,
    ...look,
  });
  const node = group([height, height], ground, thing);
  const fit = () => {
    ground.width = node.width = thing.width + height * 0.85;
  };
  thing.on('sizechange', fit);
  fit();
  return node;
}

/** What the player owns of something; `onAdd` brings a plus. It can be made wider and narrower. */
export class Balance extends Node {
  readonly label: Label;
  /** What its picture and its plus take of its width. */
  readonly besides: number;

  constructor(picture: PictureName | (string & {}), value: string | number, width: number, onAdd?: () => void) {
    super();
    this.setSize(width, 34);
    this.besides = onAdd ? 74 : 54;
    this.label = text(value, 20, { style: 'gold', align: 1 });
    const ground = pill([width, 34]);
    const image = icon(picture, 40);
    const plus = onAdd && button('green', '+', onAdd, [27, 27, 22]).node;
    this.add(ground, image, this.label, ...(plus ? [plus] : []));
    const arrange = () => {
      const right = this.width / 2;
      ground.width = this.width;
      image.x = 16 - right;
      this.label.x = right - (plus ? 36 : 16);
      this.label.maxWidth = this.width - this.besides;
      plus?.at(right - 16, 1);
    };
    this.on('sizechange', arrange);
    arrange();
  }

  set value(value: string | number) {
    this.label.text = value;
  }
}

export const balance = (picture: PictureName, value: string | number, width = 150, onAdd?: () => void) =>
  new Balance(picture, value, width, onAdd);

const DOT = 18;
/** Something waits there. It needs no words, and so has room beside any picture. */
export const markDot = () => face(surface.redTagFace(DOT), [DOT, DOT]);

/** Lower ones cannot be read on a phone. */
const LOWEST = 26;

/** A few words on red, at the corner of what they speak of. */
export function redTag(words: string | number, wanted = LOWEST) {
  const height = Math.max(LOWEST, wanted);
  const size = height * 0.66;
  const style = { ...styled('white', size), strokes: [['#8f1010', 2]] as const, digits: undefined };
  const label = text(words, size, { style });
  const width = Math.max(height, label.width + height * 0.6);
  return group([width, height], face(surface.redTagFace(height), [width, height]), label);
}

export const tick = (size = 26) => face(surface.tickFace(size));

/** Light around something. */
export function glow(radius: number, colour?: string, strength?: number) {
  const light = face(surface.glowFace(colour, strength), [radius * 2, radius * 2]);
  light.glowing = true;
  return light;
}

/** Darkness without an edge, behind what has to be read over the sea. */
export function dusk(width: number, height: number) {
  const shade = face(surface.glowFace('8,10,52', 0.9), [width, height]);
  shade.glowing = false;
  return shade;
}

/** Golden, unless it gets another tint: pure white looks like a hole in the picture. */
export function aura(width: number, height: number, reach: number) {
  const light = face(surface.auraFace(width, height, reach));
  light.tint = 0xffd25a;
  return light;
}

export const rays = (radius: number, count?: number, colours?: string, strength?: number) =>
  new Rays(radius, count, colours, strength);

export const sparkle = (radius: number, colour?: string) => face(surface.sparkleFace(colour), [radius * 2, radius * 2]);
