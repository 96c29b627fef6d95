// Shows the cards of a caught golden flower: one card rises from the fish and flies to the winner's seat. Three cards
// are turned over there, and their points fly into the seat.
import { MyComponent } from '#core/base/MyComponent';
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn, sineInOut } from '#engine/ease';
import type { Point } from '#engine/geometry';
import { call, delay, fadeTo, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { CENTRE } from '../../effects/heights';
import type { CardNode } from '../../hands/card';
import type { Card, HandRow } from '../../hands/hand';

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
/** Seconds from the last card to the name of the hand. */
const BEFORE_NAME = 0.6;
/** Seconds for which the name of the hand is shown. */
const NAME_READ = 1.5;
/** Seconds in which the cards then shrink. */
const CARDS_GO = 0.5;
/** Seconds for which the points are shown. */
const POINTS_SHOWN = 1;

/** How far below an upper seat its cards lie. */
const CARDS_BELOW = 300;
/** How far from their seat the points are shown. */
const POINTS_AWAY = 130;

const KING: Card = { site: 0, number: 3, color: 0 };
const ACE: Card = { site: 0, number: 4, color: 1 };

export class BombardGoldenFlower extends MyComponent {
  /** The card that rises from the fish. */
  readonly animPart1Node!: Node;
  /** The three cards. */
  readonly animPart2Node!: Node;
  /** The points. */
  readonly animPart3Node!: Node;
  /** Says what the winner is doing, until the hand has its name. */
  readonly lotteryNode!: Node;
  /** Light behind the cards, when all of them have been turned over. */
  readonly shineNode!: Node;
  /** Says what the hand is. */
  readonly typeNode!: Node;
  /** Its name, there. */
  readonly typeLabel!: Label;
  /** Its multiple, there. */
  readonly timeLabel!: Label;
  readonly pointsLabel!: Label;
  readonly cardNodes!: readonly CardNode[];
  /** The card that rises: a king for a small golden flower, an ace for a big one. */
  readonly firstCard!: CardNode;

  init({ addIntegral, fishExtraMul }: FishStateItem, isSmall: boolean) {
    this.firstCard.show(isSmall ? KING : ACE);
    this.pointsLabel.text = wordsOf('hand_points', [addIntegral]);
    this.timeLabel.text = `x${fishExtraMul}`;
  }

  setHand({ cardType }: HandRow, cards: readonly Card[]) {
    this.typeLabel.text = wordsOf(`tribe_card${cardType}`);
    for (const card of cards) this.cardNodes[card.site]!.show(card);
  }

  play(seat: Point) {
    const isAcross = seat.y > CENTRE.y;
    if (isAcross) this.animPart2Node.y = -CARDS_BELOW;
    this.animPart3Node.y = isAcross ? -POINTS_AWAY : POINTS_AWAY;
    this.node.run(
      sequence(
        delay(FIRST_CARD_READ),
        parallel(moveTo(FLIES, seat.x, seat.y, sineInOut), scaleTo(FLIES, 0.6)),
        call(() => this.playAnimPart2()),
      ),
    );
  }

  /** The three cards are turned over, one after the other. */
  private playAnimPart2() {
    const { node, animPart1Node, animPart2Node, shineNode, cardNodes } = this;
    node.scale = 1;
    animPart1Node.active = false;
    animPart2Node.place({ active: true, scale: 0.3 }).run(scaleTo(CARDS_APPEAR, 1, 1, backOut));
    const hear = () => AudioManager.instance.playEffect(AudioManager.BOMBARD_GOLDEN_FLOWER);
    this.scheduleOnce(hear, CARDS_APPEAR + TURNS_EVERY); // with the first card
    node.run(
      sequence(
        delay(CARDS_APPEAR),
        ...cardNodes.flatMap((card) => [delay(TURNS_EVERY), call(() => turn(card))]),
        call(() => shineNode.place({ active: true, scale: 0.3 }).run(scaleTo(0.4, 1, 1, backOut))),
        delay(BEFORE_NAME),
        call(() => this.nameHand()),
        delay(NAME_READ),
        call(() => animPart2Node.run(scaleTo(CARDS_GO, 0.1, 0.1, sineIn))),
        delay(CARDS_GO),
        call(() => this.playAnimPart3()),
      ),
    );
  }

  private nameHand() {
    this.lotteryNode.active = false;
    this.typeNode.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
    this.shineNode.run(fadeTo(0.3, 0));
  }

  /** The points are shown, and fly into the seat. */
  private playAnimPart3() {
    this.animPart2Node.active = false;
    this.animPart3Node.place({ active: true, scale: 0.01 }).run(
      sequence(
        scaleTo(0.2, 1.2),
        scaleTo(0.1, 1),
        delay(POINTS_SHOWN),
        parallel(moveTo(0.3, 0, 0), scaleTo(0.3, 0.01)),
        call(() => this.node.run(leave())),
      ),
    );
  }
}

function turn({ node, back }: CardNode) {
  node.run(
    sequence(
      scaleTo(TURNS / 2, 0, 1.08, sineIn),
      call(() => (back.active = false)),
      scaleTo(TURNS, 1, 1, backOut),
    ),
  );
}
