// The large banner of a world boss: it comes, has been beaten, or has escaped.
import { MyComponent } from '#core/base/MyComponent';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, wordsOf } from '#ui';
import { fishName, fishWins } from '../../sea/fishName';
import { pirateShip, seaGod } from './species';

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
const WORDS = ['boss_coming', 'worldBoss_beaten', 'worldBoss_left'] as const;

/** Height of the words, which make room for a line below them. */
const WORDS_Y = { alone: -120, aboveMore: -84 };

export class WBossShowUp extends MyComponent {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;
  /** Below the words: what the boss pays. */
  readonly more!: Label;

  playAnimation(news: News) {
    const isShip = news < News.godComes;
    this.pirateShip.active = isShip;
    this.seaGod.active = !isShip;
    const words = WORDS[news % WORDS.length]!;
    const type = (isShip ? pirateShip : seaGod).type;
    this.words.text = wordsOf(words, [fishName(type)]);
    if (words === 'worldBoss_beaten') livingIn(this.node, (it) => it.writhe?.());
    this.more.text = words === 'boss_coming' ? fishWins(type) : '';
    this.words.y = this.more.text ? WORDS_Y.aboveMore : WORDS_Y.alone;
  }
}
