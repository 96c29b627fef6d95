// A node that shows text: painted once, or set from a number font when it is nothing but an amount.
import { BitmapText, Container, Sprite as PixiSprite } from 'pixi.js';
import { Node } from '../node';
import { wanted } from '../painting';
import type { Picture } from '../picture';
import { inBrowser } from '../platform';
import { digitsWidth, isDigits, numberFonts } from './digits';
import { fontsReady } from './fonts';
import { type Fitting, layOut } from './lines';
import { letGo, paintingOf } from './paintings';
import { legible, parseMarks, type Run, type TextStyle } from './style';

export interface LabelOptions extends Fitting {
  /** Longer texts are made smaller, so that they fit. */
  readonly maxWidth?: number;
  /** But where a line would have smaller letters than this, it breaks into several. */
  readonly least?: number;
  /** Reads marks such as `<color=#ffd764>`. Never give it texts from outside without `escapeMarks`. */
  readonly rich?: boolean;
}

/** An amount set in a number font, in one layer or in two. */
class Digits extends Container {
  declare children: BitmapText[];

  constructor(fonts: readonly string[]) {
    super({ children: fonts.map((fontFamily) => new BitmapText({ text: '', style: { fontFamily } })) });
  }

  set(words: string, size: number, fonts: readonly string[]) {
    this.children.forEach((text, i) => {
      text.text = words;
      text.style.fontFamily = fonts[i]!;
      text.style.fontSize = size;
    });
  }

  align(left: number, top: number) {
    for (const text of this.children) text.position.set(-left, -top);
  }
}

export class Label extends Node {
  /** Where its words stand in the language tables, until it is given another text. */
  key?: string;
  private words = '';
  private look: TextStyle;
  private fitting: LabelOptions;
  private painted?: Picture;
  /** Natural size, before it is made to fit. */
  private natural: readonly [number, number] = [0, 0];

  constructor(text: string | number, style: TextStyle, options: LabelOptions = {}) {
    super(new PixiSprite());
    this.look = style;
    this.fitting = options;
    if (options.align !== undefined) this.setAnchor(options.align, 0.5);
    this.text = text;
  }

  get text(): string {
    return this.words;
  }
  set text(text: string | number) {
    this.key = undefined;
    this.translate(String(text));
  }

  /** Shows the words of its key in another language. */
  translate(words: string) {
    if (words === this.words) return;
    this.words = words;
    this.refreshText();
  }

  get style() {
    return this.look;
  }
  set style(style: TextStyle) {
    if (style === this.look) return;
    this.look = style;
    this.refreshText();
  }

  /** How large its letters have become, made to fit. */
  get letterSize() {
    const [width] = this.natural;
    return this.look.size * (width ? this.width / width : 1);
  }

  /** How wide it would be if it had not been made to fit. */
  get fullWidth() {
    return this.natural[0];
  }

  /** One colour for all letters; outlines stay. */
  set color(colour: string) {
    this.style = { ...this.look, fill: [colour], digits: undefined };
  }

  set fontSize(size: number) {
    this.style = { ...this.look, size };
  }

  set maxWidth(maxWidth: number) {
    this.fitting = { ...this.fitting, maxWidth };
    this.refreshText();
  }

  /** How several lines stand to each other. */
  set align(align: number) {
    this.fitting = { ...this.fitting, align };
    this.refreshText();
  }

  private refreshText() {
    const { look, words } = this;
    if (!this.isValid) return;
    if (!words) return this.showNothing();
    if (look.digits && isDigits(words) && !this.fitting.wrap) return this.setDigits();
    const runs = this.fitting.rich ? parseMarks(words, look) : [{ text: words, style: look }];
    this.paint(runs.map(({ text, style }) => ({ text, style: legible(text, style) })));
  }

  private showNothing() {
    this.natural = [0, this.look.size];
    if (this.art instanceof Digits) this.setArt(new PixiSprite()); // or the last amount would stay
    this.fit();
    this.showPicture(undefined);
  }

  private setDigits() {
    const { look, words } = this;
    this.natural = [digitsWidth(words, look), look.size];
    if (inBrowser) {
      const fonts = numberFonts(words, look);
      if (!fonts) {
        // an amount must never be invisible: until the font is there, it is painted
        fontsReady('0123456789', look, this.repaint);
        return this.paint([{ text: words, style: look }]);
      }
      this.showPicture(undefined);
      if (!(this.art instanceof Digits) || this.art.children.length !== fonts.length) this.setArt(new Digits(fonts));
      (this.art as Digits).set(words, look.size, fonts);
    }
    this.fit();
  }

  private paint(runs: Run[]) {
    const fitting = this.folded(runs);
    const text = layOut(runs, fitting);
    this.natural = [text.width, text.height];
    const missing = runs.filter(({ text: part, style }) => !fontsReady(part, style, this.repaint));
    if (inBrowser && !missing.length) {
      if (!(this.art instanceof PixiSprite)) this.setArt(new PixiSprite());
      this.showPicture(paintingOf(runs, fitting, text));
    }
    this.fit();
  }

  /** The lines are as much longer than `maxWidth` as they will be shrunk. */
  private folded(runs: Run[]): LabelOptions {
    const { fitting, look } = this;
    const { maxWidth, least } = fitting;
    if (!maxWidth || !least || (layOut(runs, fitting).width * least) / look.size <= maxWidth) return fitting;
    return { ...fitting, wrap: (maxWidth * look.size) / least };
  }

  private readonly repaint = () => this.refreshText();

  private showPicture(picture: Picture | undefined) {
    const old = this.painted;
    this.painted = picture;
    if (picture) wanted(picture.texture);
    if (this.art instanceof PixiSprite) this.art.texture = (picture?.texture ?? null) as never;
    if (old) letGo(old);
  }

  private fit() {
    const [width, height] = this.natural;
    const shrink = Math.min(1, (this.fitting.maxWidth ?? width) / (width || 1));
    this.setSize(width * shrink, height * shrink);
    this.fitArt();
  }

  protected override fitArt() {
    const { art, painted, natural, anchorX, anchorY } = this;
    if (!art) return;
    const [width, height] = natural;
    const shrink = width ? this.width / width : 1;
    if (art instanceof PixiSprite) {
      const rim = painted?.margin ?? 0;
      art.anchor.set((rim + anchorX * width) / (width + rim * 2), (rim + (1 - anchorY) * height) / (height + rim * 2));
    } else if (art instanceof Digits) {
      art.align(anchorX * width, (1 - anchorY) * height);
    }
    this.stretchArt(shrink, shrink);
  }

  protected override release() {
    if (this.painted) letGo(this.painted);
    this.painted = undefined;
  }
}
