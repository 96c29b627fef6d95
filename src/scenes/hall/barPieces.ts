// What the bars of the hall are made of.

import { redMark } from '../../core/redMarks/RedPointNode';
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import { Margins } from '../../engine/layout';
import { type Item, Node } from '../../engine/node';
import { RESIZE, stage } from '../../engine/stage';
import { button, CustomHallBtn, face, group, icon, later, moving, type PictureName, popIn, text } from '../../ui';
import { fillBox, once, painted, verticalGradient, wash } from '../../ui/paint';
import { plateFace } from '../../ui/surfaces';
import { type HallButton, openFromHall } from './hallButtons';
import { Sliding } from './Sliding';

// ── bars ──

/** A bar with a line of light towards the sea. */
export const barFace = once((height: number, lineY: number) =>
  painted(8, height, 0, (ctx) => {
    wash(ctx, [0, 0, 8, height], verticalGradient(ctx, 0, height, 'rgba(16,92,176,.86)', 'rgba(7,48,110,.9)'));
    wash(ctx, [0, lineY, 8, 1.5], 'rgba(140,215,255,.4)');
  }),
);

type Edges = ConstructorParameters<typeof Margins>[0];

/** Holds to an edge of the window, and leaves over it when it is not wanted. */
export function docked(item: Item, edges: Edges, away: readonly [x: number, y: number]) {
  const dock = new Node().add(item);
  dock.addComponent(new Margins(edges));
  return { dock, slide: new Sliding(item, away) };
}

// ── buttons ──

/** Words, picture, what a tap does, and which red marks of the server light up its mark. */
export type Entry = readonly [
  words: string,
  picture: PictureName | (string & {}) | Node,
  tap: HallButton | (() => void),
  red?: readonly number[] | Node,
];

interface EntryLook {
  /** Of the picture. */
  size: number;
  /** Without it, each is as wide as its words. */
  width?: number;
  /** On open water, a picture needs a round ground. */
  plate?: boolean;
  /** They pop in one after the other, so many seconds apart. */
  step?: number;
  /** Narrower windows have no room for the names. */
  namedFrom?: number;
}

const LETTERS = 18;
/** What a finger needs. */
const NARROWEST = 66;
/** From the words of one button to those of the next. */
const BETWEEN = 8;
/** How much larger a picture without a name is. */
const ALONE = 1.2;

/** So high is the window of a tablet: there the hall has room for larger cards, and for a second row at the top. */
const HIGH = 800;
export const isHigh = () => stage.visibleHeight >= HIGH;

/** Moves buttons from the bar at the top to a row of their own below it, wherever the window has room for one. */
export class OwnRow extends Component {
  constructor(
    private readonly margins: Margins,
    private readonly ground: Node,
    /** Distances from the edges of the window: in the bar, and below it. */
    private readonly places: readonly [inBar: Edges, below: Edges],
  ) {
    super();
  }

  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    this.ground.active = isHigh();
    this.margins.edges = this.places[isHigh() ? 1 : 0];
    this.margins.align();
  }
}

/** Makes a button as wide as its name needs. Where the window is too narrow for names, its picture takes their room. */
class OwnWidth extends Component {
  constructor(
    private readonly name: Node,
    private readonly body: Node,
    private readonly image: Node,
    private readonly namedFrom = 0,
  ) {
    super();
  }

  override onLoad() {
    const { y } = this.body;
    const fit = () => {
      const isNamed = stage.visibleWidth >= this.namedFrom || isHigh();
      this.name.active = isNamed;
      this.body.y = isNamed ? y : 0;
      this.image.scale = isNamed ? 1 : ALONE;
      this.node.width = isNamed ? Math.max(this.name.width + BETWEEN, NARROWEST) : NARROWEST;
    };
    this.name.on('sizechange', fit); // another language
    bus.on(RESIZE, fit, this);
    fit();
  }
}

/** A picture with its name below; when something new waits behind it, with a red mark. */
function entry(
  { size, width, plate, step = 0, namedFrom }: EntryLook,
  [words, picture, tap, red]: Entry,
  place: number,
) {
  const image = picture instanceof Node ? picture : icon(picture, size);
  const full = plate ? size * 1.3 : size;
  const body = group([full, full], ...(plate ? [face(plateFace(full))] : []), image);
  if (red) {
    const mark = red instanceof Node ? red : redMark(red);
    body.add(mark.at(size * 0.46, size * (plate ? 0.38 : 0.2))); // bars leave no room above their pictures
  }
  const height = full + LETTERS;
  const name = text(words, LETTERS, { style: 'caption', maxWidth: width && width - 4 });
  const node = group(
    [width ?? 0, height],
    body.at(0, LETTERS / 2, { name: 'picture' }),
    name.at(0, (LETTERS - height) / 2),
  );
  if (!width) node.addComponent(new OwnWidth(name, body, image, namedFrom));
  node.addComponent(new CustomHallBtn(typeof tap === 'string' ? () => openFromHall(tap) : tap));
  return moving(node, { picture: later(place * step, popIn()) }, { loop: false });
}

/** The buttons of a bar, by their names. */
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

/** Explains what it stands on. */
export function questionMark(onClick: () => void) {
  const node = group([44, 44], face(plateFace(34, '#fff3cf')), text('?', 23, { style: 'white' }));
  node.addComponent(new CustomHallBtn(onClick));
  return node;
}
