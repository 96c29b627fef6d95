// A drawer of the panel: it slides out from behind the buttons at the side, and goes back after a while. Another
// feature fills it; without a filling it stays closed.

import { MyComponent } from '#core/base/MyComponent';
import { call, delay, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Guest } from './Guest';

/** Where the drawer is, or where it is moving. */
export enum Offset {
  in,
  leaving,
  out,
  returning,
}

/** Seconds of the slide, out and back. */
const SLIDES = 0.4;
/** Seconds for which the drawer stays open. */
const STAYS = 5;
/** Tag of the slide. */
const SLIDE = 1;

export abstract class Drawer extends MyComponent {
  /** x of the drawer inside the panel. */
  protected abstract readonly places: { readonly closed: number; readonly open: number };
  /** The part that can be touched. It is only active while the drawer is not closed. */
  readonly content!: Node;
  /** The filling. It stays active while the drawer is closed. */
  readonly guest!: Guest;
  private offset = Offset.in;

  override onLoad() {
    super.onLoad();
    this.offsetType = Offset.in;
    this.content.on('touchstart', this.touchStart, this);
  }

  get offsetType() {
    return this.offset;
  }
  set offsetType(offset: Offset) {
    this.offset = offset;
    this.refresh();
  }

  protected refresh() {
    this.content.active = !this.isClosed();
    this.guest.node.opacity = this.isClosed() ? 0 : 255;
  }

  protected abstract touchStart(): void;

  /** Whether the drawer stays open after its usual time. */
  protected abstract stays(): boolean;

  /** Whether no part of the drawer is outside. */
  isClosed() {
    return this.offset === Offset.in;
  }

  /** Whether the drawer is open or opening. */
  isOpen() {
    return this.offset === Offset.leaving || this.offset === Offset.out;
  }

  /** Opens the drawer, or closes it. */
  slide() {
    if (!this.guest.isMade) return;
    const { node, places } = this;
    const closes = this.isOpen();
    this.offsetType = closes ? Offset.returning : Offset.leaving;
    const arrive = call(() => {
      this.offsetType = closes ? Offset.in : Offset.out;
    });
    const goBack = closes ? [] : [delay(STAYS), call(() => this.stays() || this.slide())];
    node.stop(SLIDE);
    node.run(sequence(moveTo(SLIDES, closes ? places.closed : places.open, node.y), arrive, ...goBack), SLIDE);
  }
}
