// The strip at the top of the hall and of the table, through which the news run one after the other.

import { MyComponent } from '#core/base/MyComponent';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ContentTypeEnum, NewsPlace } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { call, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { followNews } from './newsTargets';

type News = Answer<ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE>;

/** In place of a target while there are no news. */
const NONE = 10001;

const { everywhere, hall, table, alsoTable } = NewsPlace;
/** Which news each scene shows. */
const KINDS = { Hall: [everywhere, hall], Game: [everywhere, table, alsoTable] } as const;

/** How fast the words run, in units a second. */
const SPEED = 100;
/** The most letters of a message that are shown. Longer ones would hold up those that follow. */
const LONGEST = 300;
/** The most messages that wait. If more come, the oldest are dropped. */
const MOST = 20;

export class SystemMessageNode extends MyComponent {
  readonly scene!: keyof typeof KINDS;
  /** Where the words begin to run, from the left end of the strip. */
  readonly enters!: number;
  readonly messageBgNode!: Node;
  readonly textLabel!: Label;
  /** True while something else is shown in place of the news. */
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
    if (news.contentType === ContentTypeEnum.Content_BombBossOut || !kinds.includes(news.messagetype)) return;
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
    const { textLabel, messageBgNode, enters } = this;
    this.runs = true;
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

  /** In the hall, a tap on the strip leads to what the message is about. */
  click() {
    followNews(this.target);
  }
}
