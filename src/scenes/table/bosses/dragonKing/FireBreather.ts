// The dragon king beside his wheel. He breathes fire at it.
import { MyComponent } from '#core/base/MyComponent';
import { Node } from '#engine/node';
import { explosion } from '#ui/table';
import { besideWheel } from '../besideWheel';
import { species } from './species';

const SIZE = 530;
/** Number of flames in a breath. */
const FLAMES = 5;
/** The first flame is at his mouth. Each next one comes so much farther away (units), later (seconds) and larger. */
const NEXT_FLAME = { farther: 34, later: 0.06, larger: 9 };
const FIRST_FLAME_SIZE = 24;

export class FireBreather extends MyComponent {
  readonly dragon = besideWheel(species.type, SIZE);
  /** To be placed in front of the wheel. */
  readonly fire = new Node();

  override onLoad() {
    this.node.add(this.dragon);
  }

  breathe() {
    const { dragon, fire } = this;
    dragon.glare(); // at the wheel: without that, he would look as if he had been hit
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
