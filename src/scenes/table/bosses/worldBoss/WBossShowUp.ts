// A small board with the news of a world boss: he is near, beaten, or has got away.
import { Component } from '#engine/component';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { fishName } from '../../sea/fishName';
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
const WORDS = ['worldBoss_near', 'worldBoss_won', 'worldBoss_left'] as const;

export class WBossShowUp extends Component {
  readonly pirateShip!: Node;
  readonly seaGod!: Node;
  readonly words!: Label;
  /** His face, and beside it the words. */
  readonly content!: Layout;

  playAnimation(news: News) {
    const isShip = news < News.godComes;
    this.pirateShip.active = isShip;
    this.seaGod.active = !isShip;
    this.words.text = wordsOf(WORDS[news % WORDS.length]!, [fishName((isShip ? pirateShip : seaGod).type)]);
    this.content.arrangeNow(); // its place depends on its size
  }
}
