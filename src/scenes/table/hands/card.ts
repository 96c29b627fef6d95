// Draws a playing card with its rank and suit.

import { Node } from '#engine/node';
import { group, icon, text } from '#ui';
import { cardBack, cardGround } from '#ui/table';
import type { Card } from './hand';

export interface CardNode {
  readonly node: Node;
  readonly back: Node;
  readonly show: (card: Card) => void;
}

const SUITS = ['suit', 'suitHeart', 'suitClub', 'suitDiamond'];
const COLOURS = ['#1c2a44', '#d8242c'];
const NAMES = ['10', 'J', 'Q', 'K', 'A'];

/** A card with its back up, unless `isOpen`. */
export function card(height: number, isOpen = false): CardNode {
  const width = (height * 120) / 164;
  const front = new Node();
  const back = cardBack(height).place({ active: !isOpen });
  const node = group([width, height], cardGround(height), front, back);
  const show = ({ number, color }: Card) => {
    front.clear();
    const rank = text(NAMES[number]!, height * 0.34, { style: 'ink', colour: COLOURS[color % 2] });
    front.add(
      rank.at(-width * (number ? 0.2 : 0.13), height * 0.26), // 10 is wider
      icon(SUITS[color]!, height * 0.46).at(width * 0.08, -height * 0.14),
    );
  };
  return { node, back, show };
}
