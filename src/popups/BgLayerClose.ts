// The place of a view from the moment it is asked for. Closing the view before it has come cancels it.
import { Component } from '../engine/component';
import { bus } from '../engine/events';
import { closing } from './BgLayer';

declare module '../engine/events' {
  interface Payloads {
    [view: `viewGone${string}`]: [];
  }
}

/** How many views of a name are open or on their way. */
const open = new Map<string, number>();
const GONE = 'viewGone';

const count = (name: string, change: number) => {
  const left = (open.get(name) ?? 0) + change;
  if (left) open.set(name, left);
  else open.delete(name);
};

/** Settles when no view of that name is open or on its way any more, however it has ended. */
export const allGone = (name: string) =>
  new Promise<void>((settled) => {
    const look = () => (open.has(name) ? bus.once(`${GONE}${name}`, look) : settled());
    look();
  });

export class BgLayerClose extends Component {
  private end!: () => void;
  /** Settles when the place is gone, with a view or without. */
  readonly ended = new Promise<void>((end) => {
    this.end = end;
  });

  constructor(
    readonly preName: string,
    private readonly onGone?: () => void,
  ) {
    super();
  }

  override onLoad() {
    count(this.preName, 1);
    bus.once(closing(this.preName), this.cancel, this);
  }

  override onDestroy() {
    count(this.preName, -1);
    this.onGone?.();
    this.end();
    bus.emit(`${GONE}${this.preName}`);
  }

  private cancel() {
    if (!this.node.children.length) this.node.destroy();
  }
}
