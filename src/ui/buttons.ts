// Buttons: coloured ones with words, pictures on plates, and anything else that can be pressed.
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';
import { face, group, type Size } from './basics';
import { SMALLEST, styled, text } from './letters';
import { icon, type PictureName } from './pictures';
import { CustomBtn } from './press';
import * as surface from './surfaces';
import { BUTTON_COLOURS, type ButtonColour } from './surfaces';

/** Small, middle and large: width, height and size of the letters. */
const BUTTON_SIZES = { small: [118, 48, 25], middle: [168, 56, 28], large: [196, 62, 30] } as const;
export type ButtonSize = keyof typeof BUTTON_SIZES | readonly [width: number, height: number, letters?: number];

/** A coloured button with words. Switched off, it turns grey. */
export class WordButton extends CustomBtn {
  readonly face: Sprite;
  readonly edge: Sprite;
  private readonly drop: number;

  constructor(
    private colour: ButtonColour,
    readonly label: Label,
    size: Size,
    onClick?: () => void,
  ) {
    super(onClick);
    const height = size[1];
    this.edge = face(surface.buttonEdge(colour, height), size);
    this.face = face(surface.buttonFace(colour, height), size);
    this.drop = surface.edgeOf(height);
    group(size, this.edge, this.face, this.label.at(0, 1)).addComponent(this);
    this.node.on('interactable', () => this.paint(), this);
  }

  get color() {
    return this.colour;
  }
  set color(colour: ButtonColour) {
    this.colour = colour;
    this.paint();
  }

  private paint() {
    const colour = this.interactable ? this.colour : 'grey';
    this.edge.picture = surface.buttonEdge(colour, this.node.height);
    this.face.picture = surface.buttonFace(colour, this.node.height);
    this.label.style = buttonLetters(colour, this.label.style.size);
  }

  /** The face moves down onto its edge. */
  override touchStart(...args: Parameters<CustomBtn['touchStart']>) {
    const taken = super.touchStart(...args);
    if (taken) this.lower(this.drop * 0.8);
    return taken;
  }
  override touchCancel() {
    this.lower(0);
    super.touchCancel();
  }
  override touchEnd(...args: Parameters<CustomBtn['touchEnd']>) {
    this.lower(0);
    super.touchEnd(...args);
  }
  private lower(by: number) {
    this.face.y = -by;
    this.label.y = 1 - by;
  }
}

const buttonLetters = (colour: ButtonColour, size: number): TextStyle => ({
  ...styled('white', size),
  strokes: [[BUTTON_COLOURS[colour][2], size * 0.2]] as const,
  lineHeight: 1.1,
  bold: size * 0.015,
  digits: undefined,
});

/** From this height on, a button has room for two lines of words. */
const TWO_LINES = 44;

export function button(colour: ButtonColour, words: string, onClick?: () => void, size: ButtonSize = 'small') {
  const [width, height, letters = height * 0.48] = typeof size === 'string' ? BUTTON_SIZES[size] : size;
  const label = text(words, letters, {
    style: buttonLetters(colour, letters),
    maxWidth: width * 0.82,
    least: height < TWO_LINES ? 0 : SMALLEST,
  });
  return new WordButton(colour, label, [width, height], onClick);
}

/** What looks like a button, but stands on something larger that answers the tap. */
export const buttonLook = (colour: ButtonColour, words: Label, size: Size) =>
  group(
    size,
    face(surface.buttonEdge(colour, size[1]), size),
    face(surface.buttonFace(colour, size[1]), size),
    words.at(0, 1),
  );

/** Anything that can be pressed. */
export const pressable = (node: Node, onClick?: () => void) => node.addComponent(new CustomBtn(onClick));

export const closeButton = (onClick?: () => void, radius = 26) =>
  pressable(face(surface.closeFace(radius)), onClick).node.place({ name: 'close' });

/** A picture on a round plate. */
export const plate = (picture: PictureName | (string & {}), size = 62) =>
  group([size, size], face(surface.plateFace(size)), icon(picture, size * 0.77).at(0, 2));

/** A plate to be pressed, with its name below. */
export function plateButton(picture: PictureName | (string & {}), name: string, onClick?: () => void, size = 62) {
  const node = plate(picture, size);
  if (name) node.add(text(name, size * 0.24, { style: 'caption' }).at(0, -size * 0.48));
  return pressable(node, onClick);
}
