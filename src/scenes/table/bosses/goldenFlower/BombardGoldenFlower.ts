// Shows the cards of a caught golden flower: one card rises from the fish and flies to the winner's seat. Three cards
// are turned over there. What they pay is told once, beside them, and bursts out of them as coins.
import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn, sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { CENTRE } from '../../effects/heights';
import type { CardNode } from '../../hands/card';
import type { Card, HandRow } from '../../hands/hand';
import { CARD_APPEARS } from './GoldenFlowerFish';

/** Seconds from the catch until the card that rises from the fish has been seen. */
const FIRST_CARD_READ = 2;
/** Seconds in which that card flies to the seat. */
const FLIES = 0.3;
/** Seconds in which the three cards appear there. */
const CARDS_APPEAR = 0.35;
/** Seconds between two cards that are turned over. */
const TURNS_EVERY = 0.5;
/** Seconds in which a card shows its face. Its back vanishes in half that time. */
const TURNS = 0.24;
/** Seconds from the last card until the hand is named. */
const BEFORE_NAME = 0.6;
/** Seconds for which its name is read, and what it pays. */
const HAND_READ = 2.5;
/** Seconds in which all of it then shrinks, as the gold bursts out. */
const CARDS_GO = 0.5;
/** Seconds from the catch until the cards have gone. */
export const CARDS_SEEN = FIRST_CARD_READ + FLIES + CARDS_APPEAR + 3 * TURNS_EVERY + BEFORE_NAME + HAND_READ + CARDS_GO;

/** Where the cards of an upper seat lie, seen from there: below it, and a little to the side, because the middle is full. */
const CARDS_OF_UPPER_SEAT = { aside: 90, y: -305 };

export class BombardGoldenFlower extends MyComponent {
  /** The card that rises from the fish. */
  readonly animPart1Node!: Node;
  /** The three cards, and all that is told beside them. */
  readonly animPart2Node!: Node;
  /** Says what the winner is doing, until the hand has its name. */
  readonly lotteryNode?: Node;
  /** What is told when all cards are open: what the hand is called, and what it pays. */
  readonly told!: readonly Node[];
  /** The name of the hand. */
  readonly typeLabel!: Label;
  readonly sumLabel!: Label;
  readonly cardNodes!: readonly CardNode[];
  private pay: (from: Point) => void = () => {};
  private over = () => {};
  /** Size in which the first card arrives where the others appear. */
  protected readonly arrives: number = 0.6;

  init({ fishScore }: FishStateItem) {
    this.sumLabel.text = `+${formatNum(fishScore)}`;
  }

  setHand({ cardType }: HandRow, cards: readonly Card[]) {
    this.typeLabel.text = wordsOf(`tribe_card${cardType}`);
    for (const card of cards) this.cardNodes[card.site]!.show(card);
  }

  /** Calls `pay` with the place of the cards when they have been read. Resolves when they have gone. */
  play(seat: Point, pay: (from: Point) => void) {
    this.pay = pay;
    const { x, y } = this.settle(seat);
    const fly = parallel(moveTo(FLIES, x, y, sineInOut), scaleTo(FLIES, this.arrives));
    this.animPart1Node.active = false;
    this.node.run(
      sequence(
        delay(CARD_APPEARS),
        call(() => (this.animPart1Node.active = true)),
        delay(FIRST_CARD_READ - CARD_APPEARS),
        fly,
        call(() => this.playAnimPart2()),
      ),
    );
    return new Promise<void>((over) => (this.over = over));
  }

  /** Arranges the cards for that seat, and tells where they are turned over. */
  protected settle(seat: Point): Readonly<Point> {
    const isAcross = seat.y > CENTRE.y;
    const { aside, y } = CARDS_OF_UPPER_SEAT;
    if (isAcross) this.animPart2Node.at(seat.x < CENTRE.x ? -aside : aside, y);
    return seat;
  }

  /** The three cards are turned over, one after the other. */
  private playAnimPart2() {
    const { node, animPart1Node, animPart2Node, cardNodes } = this;
    node.scale = 1;
    animPart1Node.active = false;
    animPart2Node.place({ active: true, scale: 0.3 }).run(scaleTo(CARDS_APPEAR, 1, 1, backOut));
    node.run(
      sequence(
        delay(CARDS_APPEAR),
        ...cardNodes.flatMap((card) => [delay(TURNS_EVERY), call(() => this.turn(card))]),
        delay(BEFORE_NAME),
        call(() => this.nameHand()),
        delay(HAND_READ),
        call(() => {
          this.pay(cardNodes[1]!.node.toWorld(0, 0));
          animPart2Node.run(scaleTo(CARDS_GO, 0.1, 0.1, sineIn));
        }),
        delay(CARDS_GO),
        call(() => this.over()),
        leave(),
      ),
    );
  }

  protected turn({ node, back }: CardNode) {
    AudioManager.instance.playEffect(AudioManager.BOMBARD_GOLDEN_FLOWER);
    node.run(
      sequence(
        scaleTo(TURNS / 2, 0, 1.08, sineIn),
        call(() => (back.active = false)),
        scaleTo(TURNS, 1, 1, backOut),
      ),
    );
  }

  protected nameHand() {
    if (this.lotteryNode) this.lotteryNode.active = false;
    for (const one of this.told) one.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
  }
}
