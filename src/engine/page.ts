// How the game lies in the page: turned on its side on a phone that is held upright, so that its player turns the phone,
// whatever its rotation lock says; and moved up while a keyboard covers what is being written.
import type { Box, Point } from './geometry';

/** Pixels between a field and the keyboard. */
const APART = 12;
/** A phone's keyboard is higher than that. */
const LEAST_KEYBOARD = 120;
/** Milliseconds after the writing in which the keyboard is gone. */
const LEAVING = 800;

const isWriting = () => /^(INPUT|TEXTAREA)$/.test(document.activeElement?.tagName ?? '');

class Page {
  /** As the game sees it. */
  width = 0;
  height = 0;
  /** What a notch or round corners take, at its left or right. */
  notch = 0;
  private host?: HTMLElement;
  private turned = false;
  /** How far the game has moved up. */
  private lift = 0;
  private wroteAt = Number.NEGATIVE_INFINITY;

  /** Lays an element over the page; `changed` is called whenever the game has to fit itself into another size. */
  open(host: HTMLElement, changed: () => void) {
    this.host = host;
    Object.assign(host.style, { inset: '0 auto auto 0', boxSizing: 'border-box', transformOrigin: '0 0' });
    // `measure` reads from the padding what a notch takes; what lies in the element ignores it
    const sides = ['top', 'right', 'bottom', 'left'];
    host.style.padding = sides.map((side) => `env(safe-area-inset-${side})`).join(' ');
    const fit = () => {
      if (this.measure()) changed();
      this.makeRoom();
    };
    this.measure();
    for (const screen of [window, window.visualViewport]) screen?.addEventListener('resize', fit);
    window.visualViewport?.addEventListener('scroll', () => this.makeRoom());
    touchScreen().addEventListener('change', fit);
    document.addEventListener('focusin', () => this.makeRoom());
    document.addEventListener('focusout', () => {
      this.wroteAt = performance.now();
      setTimeout(() => {
        if (!isWriting()) window.scrollTo(0, 0); // some browsers leave the page where they have pushed it
        fit();
      }, LEAVING);
    });
  }

  /** From where a finger or a mouse is to the game's own pixels. */
  fromFinger({ clientX: x, clientY: y }: MouseEvent): Point {
    return this.turned ? { x: y + this.lift, y: this.height - x } : { x, y: y + this.lift };
  }

  /** Where a part of the game is seen, in pixels of the page. */
  boxOf({ x, y, width, height }: Box): Box {
    if (!this.turned) return { x, y: y - this.lift, width, height };
    return { x: this.height - y - height, y: x - this.lift, width: height, height: width };
  }

  /**
   * Where to write on a game that lies on its side, once the keyboard is there: upright as its keys, along its upper edge. As a
   * CSS matrix for an element in the game, and that element's width.
   */
  lineAboveKeyboard(lineHeight: number) {
    const { top, bottom } = inSight();
    if (!this.turned || bottom - top > this.width - LEAST_KEYBOARD) return undefined;
    const across = bottom - APART - lineHeight + this.lift;
    return { transform: `matrix(0,-1,1,0,${across},${this.height - APART})`, width: this.height - 2 * APART };
  }

  /** Whether the game has another size now. One that only the keyboard has taken away still counts. */
  private measure() {
    const { innerWidth, innerHeight } = window;
    const [width, height] = this.turned ? [this.height, this.width] : [this.width, this.height];
    const hasKeyboard = isWriting() || performance.now() - this.wroteAt < LEAVING;
    if (touchScreen().matches && hasKeyboard) {
      if (innerWidth === width && innerHeight <= height) return false;
      (document.activeElement as HTMLElement).blur(); // who turns the phone meanwhile sends the keyboard away
    }
    this.turned = touchScreen().matches && innerHeight > innerWidth;
    [this.width, this.height] = this.turned ? [innerHeight, innerWidth] : [innerWidth, innerHeight];
    this.place();
    const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(this.host!);
    const sides = this.turned ? [paddingTop, paddingBottom] : [paddingLeft, paddingRight];
    this.notch = Math.max(...sides.map((side) => Number.parseFloat(side) || 0));
    return true;
  }

  private place() {
    const { turned, width, height, lift } = this;
    Object.assign(this.host!.style, {
      width: `${width}px`,
      height: `${height}px`,
      transform: turned ? `translate(${height}px, ${-lift}px) rotate(90deg)` : `translateY(${-lift}px)`,
    });
  }

  /** Moves the game so far up that the field can be seen; what is too long shows its beginning. */
  private makeRoom() {
    let lift = 0;
    if (isWriting() && !this.lineAboveKeyboard(0)) {
      const { top, bottom } = inSight();
      const field = document.activeElement!.getBoundingClientRect();
      const under = field.bottom + this.lift + APART - bottom;
      lift = Math.max(0, Math.min(under, field.top + this.lift - APART - top));
    }
    if (lift === this.lift) return;
    this.lift = lift;
    this.place();
  }
}

/** What a keyboard leaves of the page. */
function inSight() {
  const { offsetTop: top, height } = window.visualViewport ?? { offsetTop: 0, height: window.innerHeight };
  return { top, bottom: top + Math.min(height, window.innerHeight) };
}

/** A window of a computer may be narrow, but nobody turns its screen. */
const touchScreen = () => matchMedia('(pointer: coarse)');

export const page = new Page();
