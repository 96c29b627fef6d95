// The great banner of a world boss: it comes, it has been beaten, or it has got away.
import { MyCommonpent } from '../../../base/MyCommonpent';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { setWords } from '../../../ui';

/** What is said, in the order of the numbers by which the banners are asked for. */
const WORDS = ['worldBoss_comes', 'worldBoss_beaten', 'worldBoss_left'] as const;

export class WBossShowUp extends MyCommonpent {
  readonly haiDaoChuan!: Node;
  readonly haiShen!: Node;
  readonly words!: Label;

  /** 0 to 2 for the pirate ship, 3 to 5 for the god of the sea. */
  playAnimation(index: number) {
    this.haiDaoChuan.active = index < 3;
    this.haiShen.active = index >= 3;
    setWords(this.words, WORDS[index % 3]!);
  }
}
