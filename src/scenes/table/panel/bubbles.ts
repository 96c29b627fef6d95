// The round buttons at the sides of the sea.
import { redMark } from '#core/redMarks/RedPointNode';
import { Node } from '#engine/node';
import { CustomHallBtn, face, group, icon, later, moving, type PictureName, pill, popIn, row, text } from '#ui';
import { plateFace } from '#ui/surfaces';
import { named } from '#ui/table';

/** Width of a round button. */
const ACROSS = 58;
/** Size of the picture on it. */
const PICTURE = 44;
/** Size of the area that reacts to a finger. */
const FIELD = 70;
/** Where the button's name is. */
const NAMES = { left: { left: 40 }, right: { right: 40 } } as const;
/** Seconds between two buttons when they appear. */
const STEP = 0.05;

/**
 * A button: its name, its picture, what a tap does, and its red mark (a node, or the ids of the server's red marks).
 */
type Bubble = readonly [
  name: string,
  picture: PictureName | (string & {}) | Node,
  tap: () => void,
  red?: readonly number[] | Node,
];

function bubble([, picture, tap, red]: Bubble, place: number) {
  const image = picture instanceof Node ? picture : icon(picture, PICTURE);
  const body = group([ACROSS, ACROSS], face(plateFace(ACROSS)), image).place({ name: 'picture' });
  const node = group([FIELD, FIELD], body);
  if (red) node.put((red instanceof Node ? red : redMark(red)).at(21, 22));
  node.addComponent(new CustomHallBtn(tap));
  return moving(node, { picture: later(place * STEP, popIn()) }, { loop: false });
}

type Made<Name extends string> = Readonly<Record<Name, Node>>;

function made<Name extends string>(rows: Readonly<Record<Name, Bubble>>, finish: (node: Node, name: string) => Node) {
  const entries = Object.entries<Bubble>(rows);
  const nodes = entries.map(([name, row], i) => [name, finish(bubble(row, i), row[0]).place({ name })]);
  return Object.fromEntries(nodes) as Made<Name>;
}

/** Round buttons by their node names. `side` says where the text with each button's name is shown. */
export const bubbles = <Name extends string>(side: keyof typeof NAMES, rows: Readonly<Record<Name, Bubble>>) =>
  made(rows, (node, words) => named(node, words, NAMES[side]));

/** A panel of round buttons that opens to the right. Each button has its name below it. */
export function unfolding<Name extends string>(rows: Readonly<Record<Name, Bubble>>) {
  const buttons = made(rows, (node, words) => {
    const label = text(words, 18, { style: 'caption' });
    const fit = () => node.setSize(Math.max(FIELD, label.width + 10), FIELD + 18);
    label.on('sizechange', fit);
    fit();
    node.find('picture')!.y = 10;
    return node.add(label.at(0, -32));
  });
  const line = row(2, Object.values<Node>(buttons));
  const ground = pill([100, 98], { fill: 'rgba(8,52,104,.9)', line: 'rgba(140,215,255,.5)', radius: 24 }).blocks();
  for (const node of [line, ground]) node.setAnchor(0, 0.5);
  const fit = () => void (ground.width = line.width + 16);
  line.on('sizechange', fit);
  fit();
  return { node: new Node().add(ground, line.at(8, 0)).place({ active: false }), buttons };
}

/** A number on the lower edge of a round button, such as the player's tickets or a multiple. */
export function rimNumber(style: 'white' | 'gold' = 'white') {
  const size = [66, 24] as const;
  const label = text('', 18, { style, maxWidth: 60 });
  const ground = pill(size, { fill: '#0a2350', line: 'rgba(200,236,255,.9)', lineWidth: 1.5 });
  return { label, plate: group(size, ground, label).at(0, -25) };
}
