// The dragon king beside his wheel. He winds behind it, looks at it, and breathes fire at it.
import { MyComponent } from '#core/base/MyComponent';
import { sineOut } from '#engine/ease';
import { during, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { explosion, type Serpent } from '#ui/table';
import { fishArt } from '../../resources/game/table/fishArt';
import { species } from './species';

const SIZE = 530;
/** Where he comes from, and where he stays. */
const FROM = [1000, 0] as const;
const HOME = [-492, -16] as const;
/** Seconds until he is there, and in which he then turns round to the wheel; how long that bend of his body is. */
const COMES = 0.8;
const TURNS = 2.2;
const BEND = 240;
/** Flames of a breath: each is farther from his mouth than the last, a little later, and larger. */
const FLAMES = 5;
const APART = 34;
const LATER = 0.06;
const SMALLEST = 24;
const GROWS = 9;

export class FireBreather extends MyComponent {
  readonly dragon = fishArt(species.type, SIZE) as Serpent;
  /** To be placed in front of the wheel. */
  readonly fire = new Node();

  override onLoad() {
    const { dragon, node } = this;
    dragon.steer(180, -1, 0, 0);
    // he swims on while he turns, so that his body follows the bend
    const turnRound = during(TURNS, () => (part) => dragon.steer(10, 1, part * BEND, 0));
    node.add(dragon.at(...FROM));
    dragon.run(sequence(moveTo(COMES, ...HOME, sineOut), turnRound));
  }

  breathe() {
    const { dragon, fire } = this;
    dragon.flinch(); // opens his mouth
    const head = dragon.spots[0]!;
    const [x, y] = [dragon.x + head.x + head.r, dragon.y + head.y];
    for (let i = 0; i < FLAMES; i++) {
      const flame = () => fire.put(explosion(SMALLEST + i * GROWS).at(x + i * APART, y));
      this.scheduleOnce(flame, i * LATER);
    }
  }
}
