// The place of a view from the moment it is asked for. Closing the view before it has come cancels it.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { closing } from './BgLayer';

/** The places of all views that are open or on their way. */
const places = new Set<BgLayerClose>();

const placesOf = (name: string) => [...places].filter(({ preName }) => preName === name);

/** Settles when no view of that name is open or on its way any more, however it has ended. */
export async function allGone(name: string) {
  for (let open = placesOf(name); open.length; open = placesOf(name)) await Promise.all(open.map(({ ended }) => ended));
}

/** Views of that name that have not come yet don't come any more. Open ones stay, wherever they are. */
export const cancelLate = (name: string) => {
  for (const place of placesOf(name)) place.cancel();
};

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
    places.add(this);
    bus.once(closing(this.preName), this.cancel, this);
  }

  override onDestroy() {
    places.delete(this);
    this.onGone?.();
    this.end();
  }

  cancel() {
    if (!this.node.children.length) this.node.destroy();
  }
}
