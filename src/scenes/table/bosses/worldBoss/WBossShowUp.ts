// The large banner of a world boss: it comes, has been beaten, or has escaped.
import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import type { WorldBossWiner } from '#core/proto/schema';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, setWords } from '#ui';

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

/** Height of the words, which make room for the winner's name below them. */
const WORDS_Y = { alone: -120, aboveWinner: -84 };

export class WBossShowUp extends MyComponent {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;
  readonly winner!: Label;

  /** `killer`: who has beaten it, and what he has won. */
  playAnimation(news: News, killer?: Pick<WorldBossWiner, 'userName' | 'addScore'>) {
    this.pirateShip.active = news < News.godComes;
    this.seaGod.active = news >= News.godComes;
    const words = WORDS[news % WORDS.length]!;
    setWords(this.words, words);
    if (words === 'worldBoss_beaten') livingIn(this.node, (it) => it.writhe?.());
    this.words.y = killer ? WORDS_Y.aboveWinner : WORDS_Y.alone;
    this.winner.text = killer ? `${killer.userName}  +${formatNum(killer.addScore)}` : '';
  }
}
