// What opens a window is a round bubble at the side of the sea.
import { redMark } from '../../../core/redMarks/RedPointNode';
import { Blocker } from '../../../engine/button';
import { Node } from '../../../engine/node';
import { CustomHallBtn, face, group, icon, later, moving, type PictureName, pill, popIn, row, text } from '../../../ui';
import { plateFace } from '../../../ui/surfaces';
import { named } from '../../../ui/table';

const ACROSS = 58;
const PICTURE = 44;
/** What a finger has of it. */
const FIELD = 70;
/** Where the name stands, and for how many seconds it is there when the table opens. */
const NAMES = { left: { left: 40 }, right: { right: 40 }, above: { left: -34, above: 54 } } as const;
const AT_FIRST = 5;
/** They come one after the other. */
const STEP = 0.05;

/** Its name, its picture, what a tap does, and which badges of the server light up its mark. */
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

/** By their names in the panel; their names show themselves at that side of them. Those above end where the bubble does. */
export const bubbles = <Name extends string>(
  side: keyof typeof NAMES,
  rows: Readonly<Record<Name, Bubble>>,
  atFirst = AT_FIRST,
) => made(rows, (node, words) => named(node, words, NAMES[side], atFirst));

/** Bubbles that unfold to the right, each above its name, on a ground that is as long as they need. */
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
  const ground = pill([100, 98], { fill: 'rgba(8,52,104,.9)', line: 'rgba(140,215,255,.5)', radius: 24 });
  ground.addComponent(new Blocker());
  for (const node of [line, ground]) node.setAnchor(0, 0.5);
  const fit = () => void (ground.width = line.width + 16);
  line.on('sizechange', fit);
  fit();
  return { node: new Node().add(ground, line.at(8, 0)).place({ active: false }), buttons };
}

/** A number on the lower rim of a bubble: what it spends, or which cannon it is about. */
export function rimNumber(style: 'white' | 'gold' = 'white') {
  const size = [66, 24] as const;
  const label = text('', 18, { style, maxWidth: 60 });
  const ground = pill(size, { fill: '#0a2350', line: 'rgba(200,236,255,.9)', lineWidth: 1.5 });
  return { label, plate: group(size, ground, label).at(0, -25) };
}
