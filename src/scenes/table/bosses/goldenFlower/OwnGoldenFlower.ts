// The player's own cards: large, in the middle of the dark stage. The gain appears below them together with the name of the
// hand, stays when they have gone, and flies into the seat.
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { call, fadeTo, type Motion, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { CENTRE } from '../../effects/heights';
import type { CardNode } from '../../hands/card';
import { BombardGoldenFlower } from './BombardGoldenFlower';

/** Between the tray of skills and the bars at the upper edge. */
const MIDDLE = { x: CENTRE.x, y: 366 };
/** Height of the gain, from there, when the gold bursts out of the cards. */
const UNDER_GOLD = -95;
/** Seconds in which a card is lifted, shows its face, and drops back; and how high it is lifted. */
const LIFTED = 0.13;
const OPENED = 0.16;
const DROPPED = 0.12;
const HIGH = 30;

export class OwnGoldenFlower extends BombardGoldenFlower {
  /** Light behind each card, in their order. */
  readonly lights!: readonly Node[];
  protected override readonly arrives = 1.3;
  protected override readonly shines = 150;

  protected override settle() {
    return MIDDLE;
  }

  protected override turn(card: CardNode) {
    AudioManager.instance.playEffect(AudioManager.BOMBARD_GOLDEN_FLOWER);
    const { node, back } = card;
    const light = this.lights[this.cardNodes.indexOf(card)]!;
    node.run(
      sequence(
        parallel(moveBy(LIFTED, 0, HIGH, quadOut), scaleTo(LIFTED, 0, 1.12, sineIn)),
        call(() => {
          back.active = false;
          light.place({ active: true, opacity: 0 }).run(sequence(fadeTo(OPENED, 255), fadeTo(0.5, 120)));
        }),
        scaleTo(OPENED, 1.14, 1.14, quadOut),
        parallel(moveBy(DROPPED, 0, -HIGH, sineIn), scaleTo(DROPPED, 1.06, 0.94, sineIn)),
        scaleTo(0.2, 1, 1, backOut),
      ),
    );
  }

  protected override nameHand() {
    super.nameHand();
    this.gainLight.opacity = 0; // it would cover the cards
    this.animPart3Node.place({ active: true, scale: 0.3 }).run(scaleTo(0.3, 1, 1, backOut));
  }

  protected override showGain(): Motion {
    this.gainLight.run(fadeTo(0.3, 255));
    return parallel(moveTo(0.3, 0, UNDER_GOLD, quadOut), sequence(scaleTo(0.2, 1.35), scaleTo(0.1, 1.2)));
  }
}
