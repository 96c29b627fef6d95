// Coins that turn, and heaps of them.
import { Component } from '#engine/component';
import { type Picture, rowsFrom } from '#engine/picture';
import { platform } from '#engine/platform';
import { Sprite } from '#engine/sprite';
import SHEET from '../cast/coins/turn.webp';
import { once } from '../paint';
import { icon } from '../pictures';

/** Pictures of half a turn, as they were modelled; the other half looks the same. */
const PICTURES = 10;
/** How many of them lie side by side on their sheet. */
const COLUMNS = 5;
/** Units that each is wide and high. */
const SIZE = 64;

/** The whole turn of a coin, all on one sheet. */
export const coinTurn = once((): readonly Picture[] => rowsFrom(SHEET, PICTURES, COLUMNS, SIZE, SIZE));

class Turning extends Component {
  private turn = platform.random();

  /** Turns a second. */
  constructor(private readonly speed: number) {
    super();
  }

  override update(dt: number) {
    this.turn = (this.turn + this.speed * dt) % 1;
    (this.node as Sprite).picture = coinTurn()[Math.floor(this.turn * PICTURES) % PICTURES]!;
  }
}

/** A coin that turns, for whatever flies; speed 0 shows its face and costs nothing. */
export function coin(size: number, speed = 1.4) {
  const one = new Sprite(coinTurn()[0]!, [size, size]);
  if (speed) one.addComponent(new Turning(speed)).update(0);
  return one;
}

const HEAPS = { few: 'coins', some: 'coinsSome', many: 'coinsMany', bag: 'coinsBag' } as const;

/** Coins in a heap: `few` is a handful, `bag` a full bag between coins. */
export const coinHeap = (kind: keyof typeof HEAPS, width: number) => icon(HEAPS[kind], width);
