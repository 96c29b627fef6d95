// The player's own cards: large, in the middle of the dark stage, with their multiple, and their points for the day's ranking.
import type { FishStateItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { call, fadeTo, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { CENTRE } from '../../effects/heights';
import type { CardNode } from '../../hands/card';
import { BombardGoldenFlower } from './BombardGoldenFlower';

/** Where the cards lie: between the tray of skills and the bars at the upper edge. */
const MIDDLE = { x: CENTRE.x, y: 366 };
/** Seconds of the three steps in which a card is turned over: it is lifted, shows its face, and drops back. */
const TURN = { lifts: 0.13, opens: 0.16, drops: 0.12 };
/** How high it is lifted. */
const LIFT = 30;
/** Opacity of the light behind the cards. */
const SHINES = 150;

export class OwnGoldenFlower extends BombardGoldenFlower {
  /** Light behind all cards, when the hand has its name. */
  readonly shineNode!: Node;
  /** Light behind each card, in their order. */
  readonly lights!: readonly Node[];
  /** The multiple of the hand. */
  readonly timeLabel!: Label;
  readonly pointsLabel!: Label;
  protected override readonly arrives = 1.3;

  override init(state: FishStateItem) {
    super.init(state);
    this.timeLabel.text = `x${state.fishExtraMul}`;
    this.pointsLabel.text = wordsOf('hand_points', [state.addIntegral]);
  }

  protected override settle() {
    return MIDDLE;
  }

  protected override turn(card: CardNode) {
    AudioManager.instance.playEffect(AudioManager.BOMBARD_GOLDEN_FLOWER);
    const { node, back } = card;
    const light = this.lights[this.cardNodes.indexOf(card)]!;
    node.run(
      sequence(
        parallel(moveBy(TURN.lifts, 0, LIFT, quadOut), scaleTo(TURN.lifts, 0, 1.12, sineIn)),
        call(() => {
          back.active = false;
          light.place({ active: true, opacity: 0 }).run(sequence(fadeTo(TURN.opens, 255), fadeTo(0.5, 120)));
        }),
        scaleTo(TURN.opens, 1.14, 1.14, quadOut),
        parallel(moveBy(TURN.drops, 0, -LIFT, sineIn), scaleTo(TURN.drops, 1.06, 0.94, sineIn)),
        scaleTo(0.2, 1, 1, backOut),
      ),
    );
  }

  protected override nameHand() {
    super.nameHand();
    this.shineNode.place({ active: true, scale: 0.3, opacity: SHINES }).run(scaleTo(0.4, 1, 1, backOut));
  }
}
