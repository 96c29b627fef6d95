// Web views: a page of the web that lies over a node and follows it.
import { Component } from './component';
import type { Node } from './node';
import { Overlay } from './overlay';
import { inBrowser } from './platform';

/** Seconds until a page that does not come is given up. */
const PAGE_OPENS_WITHIN = 15;

export class WebView extends Component {
  private address = '';
  private overlay?: Overlay;

  constructor(
    /** Shown in place of a page that cannot be shown. */
    readonly notice: Node,
  ) {
    super();
    notice.active = false;
  }

  get url() {
    return this.address;
  }
  /** Opens a page: of the web, or of the place that the game comes from. Empty closes it. */
  set url(url: string) {
    this.close();
    this.address = url;
    this.notice.active = false;
    if (!url) return;
    const page = webAddress(url);
    if (!page) this.fail();
    else if (inBrowser) this.open(page);
  }

  override onDestroy() {
    this.close();
  }

  private open(page: URL) {
    const frame = document.createElement('iframe');
    // a page from the game's own place could reach into the game, if it were allowed to count as such
    const foreign = page.origin !== location.origin;
    frame.setAttribute('sandbox', `allow-scripts allow-forms allow-popups ${foreign ? 'allow-same-origin' : ''}`);
    frame.referrerPolicy = 'origin';
    frame.src = page.href;
    // the page ends at whole pixels: its ground would be seen beside it
    Object.assign(frame.style, { border: 'none', background: '#fff', clipPath: 'inset(1px round 20px)' });
    frame.addEventListener('load', () => this.unschedule(this.fail));
    this.overlay = this.node.addComponent(new Overlay(frame));
    this.scheduleOnce(this.fail, PAGE_OPENS_WITHIN);
  }

  private fail() {
    this.close();
    this.notice.active = true;
  }

  private close() {
    this.unschedule(this.fail);
    if (this.overlay) this.node.removeComponent(this.overlay);
    this.overlay = undefined;
  }
}

/** Anything but a page of the web, a script above all, is no address. */
export function webAddress(url: string) {
  const base = inBrowser ? location.href : 'http://localhost/';
  try {
    const page = new URL(url, base);
    return /^https?:$/.test(page.protocol) ? page : undefined;
  } catch {
    return undefined;
  }
}
