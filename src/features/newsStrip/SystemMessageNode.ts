// The strip at the top of hall and table through which the news run, one after the other.

import { MyComponent } from '../../core/base/MyComponent';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { call, moveTo, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';
import { followNews } from './newsTargets';

type News = Answer<ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE>;

/** `contentType` of news that are told elsewhere, and of no news at all. */
const TOLD_ELSEWHERE = 100;
const NONE = 10001;

/** Which kinds of news each scene shows. */
const KINDS = { Hall: [1, 2], Game: [1, 3, 4] } as const;

/** Units a second. */
const SPEED = 100;
/** Letters that are shown: more would hold up what comes after. */
const LONGEST = 300;
/** News that wait; at a busy hour the oldest are no news any more. */
const MOST = 20;

export class SystemMessageNode extends MyComponent {
  readonly scene!: keyof typeof KINDS;
  /** Where a text comes in, from the left end of the strip. */
  readonly enters!: number;
  readonly messageBgNode!: Node;
  readonly textLabel!: Label;
  /** What stands in the hall's strip before the first news. */
  readonly greeting!: Node;
  /** Something else stands in their place for a while. */
  isHeld = false;
  private queue: News[] = [];
  private runs = false;
  private target = NONE;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE, (news) => this.receive(news));
    this.schedule(this.showNext, 1);
  }

  private receive(news: News) {
    const kinds: readonly number[] = KINDS[this.scene];
    if (news.contentType === TOLD_ELSEWHERE || !kinds.includes(news.messagetype)) return;
    this.queue.push(news);
    this.queue = this.queue.slice(-MOST);
  }

  private showNext() {
    const [news] = this.queue;
    if (!news || this.runs || this.isHeld) return;
    // in the hall, the last news run again and again until there are others
    if (this.scene === 'Game' || this.queue.length > 1) this.queue.shift();
    this.target = news.contentType;
    this.run(news.message.slice(0, LONGEST));
  }

  private run(message: string) {
    const { textLabel, messageBgNode, greeting, enters } = this;
    this.runs = true;
    greeting.active = false;
    messageBgNode.active = true;
    textLabel.stop();
    textLabel.x = enters;
    textLabel.text = message;
    const { width } = textLabel;
    const arrived = () => {
      this.runs = false;
      if (this.scene === 'Game') messageBgNode.active = false;
    };
    textLabel.run(sequence(moveTo((enters + width) / SPEED, -width, textLabel.y), call(arrived)));
  }

  /** In the hall: leads to what the news are about. */
  click() {
    followNews(this.target);
  }
}
