// Shows the cards of a caught golden flower: one card rises from the fish and flies to the winner's seat. Three cards
// are turned over there; what they have won, gold and points, flies into the seat.
import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn, sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, delay, fadeTo, leave, type Motion, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { CENTRE } from '../../effects/heights';
import type { CardNode } from '../../hands/card';
import type { Card, HandRow } from '../../hands/hand';
import { DEALT } from './GoldenFlowerFish';

/** Seconds until the card at the fish has been seen. */
export const RISES = 2;
/** Seconds for which the name of the hand is shown. */
const READ = 1.5;
/** Seconds: for the flight of that card, between two cards, and for their points. */
const FLIES = 0.3;
const EACH = 0.5;
const WORTH = 1;
const TURNS = 0.24;
/** Seconds in which the three cards appear, and from the last one to the name of the hand. */
const OPENS = 0.35;
const WAITS = 0.6;
/** Seconds from the catch until the name of the hand has been read, and until the gain has. */
const HAND_READ = RISES + FLIES + OPENS + 3 * EACH + WAITS + READ;
export const GAIN_READ = HAND_READ + 0.5 + WORTH;
/**
 * y of the cards at the upper seats, from the seat. They are also moved to the side by ASIDE, because the middle is
 * full. CLOSING is the distance of the gain from the seats below, clear of the tray of skills, and from the upper ones.
 */
const ACROSS = -345;
const CLOSING = [168, -130] as const;
const ASIDE = 60;

export class BombardGoldenFlower extends MyComponent {
  readonly animPart1Node!: Node;
  readonly animPart2Node!: Node;
  readonly animPart3Node!: Node;
  readonly lotteryNode?: Node;
  /** Light behind the cards, when all of them have been turned over. */
  readonly shineNode!: Node;
  readonly typeNode!: Node;
  readonly typeLabel!: Label;
  readonly timeLabel!: Label;
  readonly pointsLabel!: Label;
  readonly sumLabel!: Label;
  readonly gainLight!: Node;
  readonly cardNodes!: readonly CardNode[];
  /** The card that rises: the highest of the hand. Without a hand, a king for a small golden flower, an ace for a big one. */
  readonly firstCard!: CardNode;
  private pay: (from: Point) => void = () => {};
  private over = () => {};
  /** The seat, seen from the cards. */
  private seat: Point = { x: 0, y: 0 };
  /** Size in which the first card arrives where the others appear. */
  protected readonly arrives: number = 0.6;
  /** What is left of the light behind the cards when the hand has its name. */
  protected readonly shines: number = 0;

  init({ addIntegral, fishExtraMul, fishScore }: FishStateItem, isSmall: boolean) {
    this.firstCard.show({ site: 0, number: isSmall ? 3 : 4, color: isSmall ? 0 : 1 });
    this.pointsLabel.text = wordsOf('hand_points', [addIntegral]);
    this.sumLabel.text = `+${formatNum(fishScore)}`;
    this.timeLabel.text = `x${fishExtraMul}`;
  }

  setHand({ cardType }: HandRow, cards: readonly Card[]) {
    this.typeLabel.text = wordsOf(`tribe_card${cardType}`);
    for (const card of cards) this.cardNodes[card.site]!.show(card);
    this.firstCard.show(cards.reduce((best, card) => (card.number > best.number ? card : best)));
  }

  /** Calls `pay` with the place of the cards when they have been read. Resolves when the points have reached the seat. */
  play(seat: Point, pay: (from: Point) => void) {
    this.pay = pay;
    const { x, y } = this.settle(seat);
    this.seat = { x: seat.x - x, y: seat.y - y };
    const fly = parallel(moveTo(FLIES, x, y, sineInOut), scaleTo(FLIES, this.arrives));
    this.animPart1Node.active = false;
    this.node.run(
      sequence(
        delay(DEALT),
        call(() => (this.animPart1Node.active = true)),
        delay(RISES - DEALT),
        fly,
        call(() => this.playAnimPart2()),
      ),
    );
    return new Promise<void>((over) => (this.over = over));
  }

  /** Arranges the cards for that seat, and tells where they are turned over. */
  protected settle(seat: Point): Readonly<Point> {
    const isAcross = seat.y > CENTRE.y;
    if (isAcross) this.animPart2Node.at(seat.x < CENTRE.x ? -ASIDE : ASIDE, ACROSS);
    this.animPart3Node.y = CLOSING[isAcross ? 1 : 0];
    return seat;
  }

  private playAnimPart2() {
    const { node, animPart1Node, animPart2Node, shineNode, cardNodes } = this;
    node.scale = 1;
    animPart1Node.active = false;
    animPart2Node.place({ active: true, scale: 0.3 }).run(scaleTo(OPENS, 1, 1, backOut));
    node.run(
      sequence(
        delay(OPENS),
        ...cardNodes.flatMap((card) => [delay(EACH), call(() => this.turn(card))]),
        call(() => shineNode.place({ active: true, scale: 0.3 }).run(scaleTo(0.4, 1, 1, backOut))),
        delay(WAITS),
        call(() => this.nameHand()),
        delay(READ),
        call(() => {
          this.pay(cardNodes[1]!.node.toWorld(0, 0));
          animPart2Node.run(scaleTo(0.5, 0.1, 0.1, sineIn));
        }),
        delay(0.5),
        call(() => this.playAnimPart3()),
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
    this.typeNode.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
    this.shineNode.run(fadeTo(0.3, this.shines));
  }

  /** The gain appears, in 0.3 seconds. */
  protected showGain(): Motion {
    this.animPart3Node.place({ active: true, scale: 0.01 });
    return sequence(scaleTo(0.2, 1.2), scaleTo(0.1, 1));
  }

  private playAnimPart3() {
    this.animPart2Node.active = false;
    const vanish = parallel(moveTo(0.3, this.seat.x, this.seat.y), scaleTo(0.3, 0.01));
    this.animPart3Node.run(
      sequence(
        this.showGain(),
        delay(WORTH),
        vanish,
        call(() => {
          this.over();
          this.node.run(leave());
        }),
      ),
    );
  }
}
