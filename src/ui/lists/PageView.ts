// Pages to leaf through, with a dot for each and an arrow at each side.
import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { PagesView } from '#engine/scroll';
import { group, type Size } from '../basics';
import { button } from '../buttons';

/** What a page view asks of its pages: each picks its part out of the same data. */
export interface PageItem<Data> {
  refreshItem(index: number, data: Data): void;
}

export type Page = Component & PageItem<never>;
type DataOf<P> = P extends PageItem<infer Data> ? Data : never;

export interface PageRefreshArgs<Data> {
  /** Number of pages. */
  count: number;
  data: Data;
  hideIndicator?: boolean;
}

interface PageLayout {
  size: Size;
  /** Height of the dots above the middle; without it, they stand below the pages. */
  dotsY?: number;
  /** False: the pages are turned by hand alone. A number: so far from the middle they stand, where beside the page is no room. */
  arrows?: boolean | number;
}

/** Around a page, for the light of golden cards. */
const LIGHT = 20;
/** As large as a finger: beside it, the page itself is touched. */
const ARROW = [66, 66, 44] as const;
/** Width of the dots that count the pages. */
const DOT = 12;
/** Colour of the dot for the page that is seen. */
const CHOSEN = 0xffd764;
/** Colour of all others. */
const OTHER = 0x3f8fd6;
/** Seconds in which a page turns. */
const TURN = 0.5;

export class PageView<P extends Page> extends Component {
  /** The pages, in their order. */
  readonly itemList: P[] = [];
  readonly pageView = new PagesView();
  readonly leftBtn = button('blue', '‹', () => this.leftBtnListener(), ARROW);
  readonly rightBtn = button('blue', '›', () => this.rightBtnListener(), ARROW);
  private readonly indicatorNode = new Node().place({ name: 'indicator' });
  private readonly dots: Node[] = [];
  private waiting?: PageRefreshArgs<DataOf<P>>;

  constructor(
    private readonly pagePrefab: Prefab<P>,
    { size, dotsY = -size[1] / 2 - DOT, arrows = true }: PageLayout,
  ) {
    super();
    group([size[0] + LIGHT * 2, size[1] + LIGHT * 2]).addComponent(this.pageView);
    group(size, this.indicatorNode.at(0, dotsY)).addComponent(this);
    const side = typeof arrows === 'number' ? arrows : size[0] / 2 + 42;
    if (arrows) this.node.add(this.leftBtn.at(-side, 0, { z: 1 }), this.rightBtn.at(side, 0, { z: 1 }));
    this.pageView.node.on('pageturn', this.pageListener, this);
    this.pageListener();
  }

  override onLoad() {
    this.node.put(this.pageView.node.place({ z: -1 }));
    if (this.waiting) this.refreshPage(this.waiting);
  }

  /** Brings the number of pages to `count` and shows the data on all of them. */
  refreshPage(args: PageRefreshArgs<DataOf<P>>) {
    if (!this.pageView.node.parent) {
      this.waiting = args; // pages load before they are given anything
      return;
    }
    const { count, data, hideIndicator } = args;
    this.setDots(hideIndicator ? 0 : count);
    while (this.itemList.length < count) {
      const page = this.pagePrefab();
      this.itemList.push(page);
      this.pageView.addPage(page.node);
    }
    for (const page of this.itemList.splice(count)) this.pageView.removePage(page.node);
    this.itemList.forEach((page, index) => page.refreshItem(index, data as never));
    this.pageListener();
  }

  leftBtnListener() {
    this.pageView.scrollToPage(this.pageView.current - 1, TURN);
  }

  rightBtnListener() {
    this.pageView.scrollToPage(this.pageView.current + 1, TURN);
  }

  private setDots(count: number) {
    const aside = count % 2 ? 0 : -5;
    this.indicatorNode.clear();
    this.dots.length = 0;
    for (let i = 0; i < count; i++) {
      const place = 20 * (i - Math.floor(count / 2)) + aside;
      this.dots.push(this.indicatorNode.put(dot()).at(place, 0));
    }
  }

  private pageListener() {
    const { current } = this.pageView;
    this.dots.forEach((node, i) => {
      node.tint = i === current ? CHOSEN : OTHER;
    });
    this.leftBtn.node.active = current > 0;
    this.rightBtn.node.active = current < this.itemList.length - 1;
  }
}

const dot = () => new Drawing().circle(0, 0, DOT / 2).fill('white');

/** Pages made from a prefab, to be filled with `refreshPage`. */
export const pages = <P extends Page>(pagePrefab: Prefab<P>, layout: PageLayout) => new PageView(pagePrefab, layout);
