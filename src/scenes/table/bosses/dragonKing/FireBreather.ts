// The dragon king beside his wheel. He rises beside it, looks at it, and breathes fire at it.
import { MyComponent } from '#core/base/MyComponent';
import { sineOut } from '#engine/ease';
import { moveTo } from '#engine/motion';
import { Node } from '#engine/node';
import { explosion, type Serpent } from '#ui/table';
import { fishArt } from '../../resources/game/table/fishArt';
import { species } from './species';

const SIZE = 530;
/** Where he stays, to the left of his wheel. */
const HOME = [-492, -16] as const;
/** He rises from so far below, his head first. */
const RISES = 620;
/** Seconds until he is there. */
const ARRIVES = 0.6;
/** Length of the bend in his body: he has come from the wheel, and turned round to it. */
const BEND = 240;
/** Steps in which he has done so, before anybody sees him, and seconds for each. */
const TURNED = { steps: 24, every: 0.1 };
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
    const [x, y] = HOME;
    node.add(dragon.at(x, y - RISES));
    dragon.steer(180, -1, 0, 0);
    for (let i = 0; i <= TURNED.steps; i++) {
      dragon.swim(TURNED.every);
      dragon.steer(10, 1, (i / TURNED.steps) * BEND, 0);
    }
    dragon.run(moveTo(ARRIVES, x, y, sineOut));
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
