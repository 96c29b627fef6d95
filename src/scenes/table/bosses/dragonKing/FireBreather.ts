// The dragon king beside his wheel. He winds behind it, looks at it, and breathes fire at it.
import { MyComponent } from '#core/base/MyComponent';
import { sineOut } from '#engine/ease';
import { during, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import { explosion, type Serpent } from '#ui/table';
import { fishArt } from '../../resources/game/table/fishArt';
import { species } from './species';

const SIZE = 530;
/** Where he comes from: beyond the right edge. */
const OUTSIDE = [1000, 0] as const;
/** Where he stays, to the left of his wheel. */
const HOME = [-492, -16] as const;
/** Seconds until he is there. */
const ARRIVES = 0.8;
/** Seconds in which he then turns round to the wheel. */
const TURNS = 2.2;
/** Length of the bend that his body makes as he turns. */
const BEND = 240;
/** Number of flames in a breath. */
const FLAMES = 5;
/** The first flame is at his mouth. Each next one comes so much farther away (units), later (seconds) and larger. */
const NEXT_FLAME = { farther: 34, later: 0.06, larger: 9 };
const FIRST_FLAME_SIZE = 24;

export class FireBreather extends MyComponent {
  readonly dragon = fishArt(species.type, SIZE) as Serpent;
  /** To be placed in front of the wheel. */
  readonly fire = new Node();

  override onLoad() {
    const { dragon, node } = this;
    dragon.steer(180, -1, 0, HEIGHT / 2);
    // he swims on while he turns, so that his body follows the bend
    const turnRound = during(TURNS, () => (part) => dragon.steer(10, 1, part * BEND, HEIGHT / 2));
    node.add(dragon.at(...OUTSIDE));
    dragon.run(sequence(moveTo(ARRIVES, ...HOME, sineOut), turnRound));
  }

  breathe() {
    const { dragon, fire } = this;
    dragon.flinch(); // opens his mouth
    const head = dragon.spots[0]!;
    const mouth = { x: dragon.x + head.x + head.r, y: dragon.y + head.y };
    const { farther, later, larger } = NEXT_FLAME;
    for (let i = 0; i < FLAMES; i++) {
      const flame = () => fire.put(explosion(FIRST_FLAME_SIZE + i * larger).at(mouth.x + i * farther, mouth.y));
      this.scheduleOnce(flame, i * later);
    }
  }
}
