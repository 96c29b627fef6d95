// The badge of a neighbour who has caught a golden flower: her three cards lie on it. They are turned over there, and then it tells what
// his hand is called, and what it pays.

import { AudioManager } from '#core/sound/AudioManager';
import { sineIn, sineOut } from '#engine/ease';
import { call, delay, fadeOut, leave, moveTo, scaleTo, sequence } from '#engine/motion';
import { Badge } from '../../effects/Badge';
import { type CardNode, shade } from '../../hands/card';
import { type Card, decidingCards, type HandRow, handName } from '../../hands/hand';
import { type CaughtFish, sumOf } from '../../sea/caught';

/** Seconds until the first card is turned over, and from one to the next. */
const [FIRST, NEXT] = [0.8, 0.45];
/** Seconds from the start until the hand has its name. */
export const NAMED = FIRST + 3 * NEXT + 0.2;
/** Seconds for which that is read, and in which the badge then goes. */
const READ = 3;
const GOES = 0.25;
/** Seconds for which the badge is there. */
export const HAND_STAYS = NAMED + READ + GOES;
/** Seconds in which the longer plate moves to the middle of its place. */
const GROWS = 0.3;
/** Seconds for half of the way in which a card is turned over. */
const HALF_TURN = 0.12;

export class HandBadge extends Badge {
  readonly cardNodes!: readonly CardNode[];

  /** No fish is seen through the plate: it would run together with the hand. */
  override tellWhose(winner: string, isMine: boolean) {
    super.tellWhose(winner, isMine);
    this.plate.opacity = 255;
  }

  play(winner: string, fish: CaughtFish, hand: HandRow, cards: readonly Card[]) {
    for (const card of cards) this.cardNodes[card.site]!.show(card);
    this.tellPlays(winner);
    this.node.run(
      sequence(
        delay(FIRST),
        ...this.cardNodes.flatMap((card) => [call(() => turn(card)), delay(NEXT)]),
        delay(NAMED - FIRST - 3 * NEXT),
        call(() => this.nameHand(fish, hand, cards)),
        delay(READ),
        fadeOut(GOES),
        leave(),
      ),
    );
  }

  private nameHand(fish: CaughtFish, hand: HandRow, cards: readonly Card[]) {
    const deciding = decidingCards(hand, cards);
    for (const card of cards) if (!deciding.includes(card)) shade(this.cardNodes[card.site]!);
    AudioManager.instance.playEffect(AudioManager.CoinLightMove_o);
    const from = this.discAt;
    this.tellWhose(this.winner.text, false);
    this.tellBeside(`${handName(hand)} x${fish.fishExtraMul}`);
    this.setLabelContent(sumOf(fish), true, fish.fishDeadMultiple);
    this.count(sumOf(fish));
    const { content } = this;
    content.x = from - this.discAt; // the plate has grown, but the cards don't leap
    content.run(moveTo(GROWS, 0, content.y, sineOut));
  }
}

const turn = ({ node, back }: CardNode) =>
  node.run(
    sequence(
      scaleTo(HALF_TURN, 0, 1.1, sineIn),
      call(() => (back.active = false)),
      scaleTo(HALF_TURN, 1, 1, sineOut),
    ),
  );
