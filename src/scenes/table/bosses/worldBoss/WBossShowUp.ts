// The large banner of a world boss: it comes, has been beaten, or has escaped.
import { MyComponent } from '../../../../core/base/MyComponent';
import type { Node } from '../../../../engine/node';
import type { Label } from '../../../../engine/text/label';
import { countUp, livingIn, setWords } from '../../../../ui';

/** What has happened, as the events say it. */
export enum News {
  shipComes,
  shipBeaten,
  shipLeft,
  godComes,
  godBeaten,
  godLeft,
}

/** In the order of the news of each boss. */
const WORDS = ['worldBoss_comes', 'worldBoss_beaten', 'worldBoss_left'] as const;

/** Seconds in which the winner's sum counts up. */
const COUNTS = 1.2;
/** Where the words stand, and where above a sum. */
const [ALONE, ABOVE_SUM] = [-120, -74];

export class WBossShowUp extends MyComponent {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;
  readonly sum!: Label;

  /** `won`: what this player has won, if he has beaten it. */
  playAnimation(news: News, won = 0) {
    this.pirateShip.active = news < News.godComes;
    this.seaGod.active = news >= News.godComes;
    const words = WORDS[news % WORDS.length]!;
    setWords(this.words, words);
    if (words === 'worldBoss_beaten') livingIn(this.node, (it) => it.writhe?.());
    this.words.y = won ? ABOVE_SUM : ALONE;
    this.sum.place({ active: won > 0 }).run(countUp(won, COUNTS));
  }
}
