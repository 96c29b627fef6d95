// What the bars of the hall are made of.

import { redMark } from '#core/redMarks/RedPointNode';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { type Layout, Margins } from '#engine/layout';
import { type Item, Node } from '#engine/node';
import { RESIZE, stage, WIDTH } from '#engine/stage';
import {
  type Balance,
  button,
  CustomHallBtn,
  face,
  group,
  icon,
  later,
  moving,
  type PictureName,
  popIn,
  text,
} from '#ui';
import { fillBox, once, painted, verticalGradient, wash } from '#ui/paint';
import { plateFace } from '#ui/surfaces';
import { type HallButton, openFromHall } from './hallButtons';
import { Sliding } from './Sliding';

// ── bars ──

/** The ground of a bar, with a line of light at the edge towards the sea. */
export const barFace = once((height: number, lineY: number) =>
  painted(8, height, 0, (ctx) => {
    wash(ctx, [0, 0, 8, height], verticalGradient(ctx, 0, height, 'rgba(16,92,176,.86)', 'rgba(7,48,110,.9)'));
    wash(ctx, [0, lineY, 8, 1.5], 'rgba(140,215,255,.4)');
  }),
);

type Edges = ConstructorParameters<typeof Margins>[0];

/** Fixes a part to an edge of the window, and lets it slide out over that edge. */
export function docked(item: Item, edges: Edges, away: readonly [x: number, y: number]) {
  const dock = new Node().add(item);
  dock.addComponent(new Margins(edges));
  return { dock, slide: new Sliding(item, away) };
}

// ── buttons ──

/** A button: its words, its picture, what a tap does, and the red marks of the server that light up its own. */
export type Entry = readonly [
  words: string,
  picture: PictureName | (string & {}) | Node,
  tap: HallButton | (() => void),
  red?: readonly number[] | Node,
];

interface EntryLook {
  /** The size of the picture. */
  size: number;
  /** The width of the button; without it, each button is as wide as its words. */
  width?: number;
  /** Puts a round ground behind the picture, for buttons that lie over the sea. */
  plate?: boolean;
  /** Seconds between the buttons, which pop in one after the other. */
  step?: number;
}

/** The size of the words. */
const LETTERS = 18;
/** The least width that a finger can hit. */
const NARROWEST = 58;
/** The gap between the words of two neighbours. */
const BETWEEN = 8;

/** What the purses may take of the bar in the narrowest window, with the gaps between them. */
const PURSES = 404;
/** How much more they may take in the widest ones. */
const MORE = 120;
const roomForPurses = () => PURSES + clamp((stage.visibleWidth - WIDTH) / 2, 0, MORE);
/** The least room for a number. */
const FEW_DIGITS = 46;

/** Makes each purse of a row as wide as its number. Where all are too long for the bar, they become smaller together. */
export class Purses extends Component {
  constructor(
    private readonly purses: readonly Balance[],
    private readonly gap: number,
  ) {
    super();
  }

  override onLoad() {
    for (const { label } of this.purses) label.on('sizechange', this.fit, this);
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const numbers = this.purses.map(({ label }) => Math.max(FEW_DIGITS, label.fullWidth));
    const sum = (all: readonly number[]) => all.reduce((total, one) => total + one, 0);
    const free = roomForPurses() - this.gap * (numbers.length - 1) - sum(this.purses.map(({ besides }) => besides));
    const share = Math.min(1, free / sum(numbers));
    this.purses.forEach((purse, i) => {
      purse.width = purse.besides + numbers[i]! * share;
    });
  }
}

/** Spreads the buttons of a row over the free part of its bar, but not further apart than `most`. */
export class Spread extends Component {
  constructor(
    private readonly line: Layout,
    /** What stands in the bar besides the purses, from edge to edge. */
    private readonly taken: number,
    private readonly most: number,
  ) {
    super();
  }

  override onLoad() {
    this.line.on('sizechange', this.fit, this); // another button, or another language
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const shown = this.line.children.filter(({ active }) => active);
    const others = this.taken + roomForPurses() + stage.notch * 2;
    const free = stage.visibleWidth - others - shown.reduce((sum, { width }) => sum + width, 0);
    this.line.gap = Math.min(this.most, free / Math.max(1, shown.length - 1));
  }
}

/** Makes a button as wide as its words. */
class OwnWidth extends Component {
  constructor(private readonly name: Node) {
    super();
  }

  override onLoad() {
    const fit = () => {
      this.node.width = Math.max(this.name.width + BETWEEN, NARROWEST);
    };
    this.name.on('sizechange', fit); // another language
    fit();
  }
}

/** A button with its words below the picture. */
function entry({ size, width, plate, step = 0 }: EntryLook, [words, picture, tap, red]: Entry, place: number) {
  const image = picture instanceof Node ? picture : icon(picture, size);
  const full = plate ? size * 1.3 : size;
  const body = group([full, full]);
  if (plate) body.add(face(plateFace(full)));
  body.add(image);
  if (red) {
    const mark = red instanceof Node ? red : redMark(red);
    // a bar leaves no room above its pictures, so the mark stands lower there
    body.add(mark.at(size * 0.46, size * (plate ? 0.38 : 0.2)));
  }
  const height = full + LETTERS;
  const name = text(words, LETTERS, { style: 'caption', maxWidth: width && width - 4 });
  const node = group(
    [width ?? 0, height],
    body.at(0, LETTERS / 2, { name: 'picture' }),
    name.at(0, (LETTERS - height) / 2),
  );
  if (!width) node.addComponent(new OwnWidth(name));
  node.addComponent(new CustomHallBtn(typeof tap === 'string' ? () => openFromHall(tap) : tap));
  return moving(node, { picture: later(place * step, popIn()) }, { loop: false });
}

/** A row of such buttons, by their names. */
export function entries<Name extends string>(look: EntryLook, rows: Readonly<Record<Name, Entry>>) {
  const made = Object.entries<Entry>(rows).map(([name, row], i) => [name, entry(look, row, i).place({ name })]);
  return Object.fromEntries(made) as Readonly<Record<Name, Node>>;
}

export function menuButton(onClick: () => void) {
  const lines = painted(24, 20, 0, (ctx) => {
    for (const y of [2, 9, 16]) fillBox(ctx, [1, y - 1, 22, 4], 2, '#fff');
  });
  const menu = button('blue', '', onClick, [48, 44]);
  menu.face.put(face(lines).at(0, 1));
  return menu.node;
}

/** The question mark that opens an explanation. */
export function questionMark(onClick: () => void) {
  const node = group([44, 44], face(plateFace(34, '#fff3cf')), text('?', 23, { style: 'white' }));
  node.addComponent(new CustomHallBtn(onClick));
  return node;
}
