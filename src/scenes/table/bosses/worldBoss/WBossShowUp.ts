// The great banner of a world boss: it comes, it has been beaten, or it has got away.
import { MyComponent } from '../../../../core/base/MyComponent';
import type { Node } from '../../../../engine/node';
import type { Label } from '../../../../engine/text/label';
import { livingIn, setWords } from '../../../../ui';

/** What is said, in the order of the numbers by which the banners are asked for. */
const WORDS = ['worldBoss_comes', 'worldBoss_beaten', 'worldBoss_left'] as const;

export class WBossShowUp extends MyComponent {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;

  /** 0 to 2 for the pirate ship, 3 to 5 for the god of the sea. */
  playAnimation(index: number) {
    this.pirateShip.active = index < 3;
    this.seaGod.active = index >= 3;
    const words = WORDS[index % 3]!;
    setWords(this.words, words);
    if (words === 'worldBoss_beaten') livingIn(this.node, (it) => it.writhe?.());
  }
}
