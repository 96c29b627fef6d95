// The large banner of a world boss: it comes, has been beaten, or has escaped.
import { MyComponent } from '../../../../core/base/MyComponent';
import type { Node } from '../../../../engine/node';
import type { Label } from '../../../../engine/text/label';
import { livingIn, setWords } from '../../../../ui';

/** Texts by the rest of `index` divided by 3. */
const WORDS = ['worldBoss_comes', 'worldBoss_beaten', 'worldBoss_left'] as const;

export class WBossShowUp extends MyComponent {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;

  /** `index` is 0 to 2 for the pirate ship, and 3 to 5 for the sea god. */
  playAnimation(index: number) {
    this.pirateShip.active = index < 3;
    this.seaGod.active = index >= 3;
    const words = WORDS[index % 3]!;
    setWords(this.words, words);
    if (words === 'worldBoss_beaten') livingIn(this.node, (it) => it.writhe?.());
  }
}
