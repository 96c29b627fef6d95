// What tells that a window shows only a part: a slim mark at its edge, as long as that part and where that part is.
import { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { ScrollView } from '#engine/scroll';
import { face } from './basics';
import { fillBox, once, stretchable } from './paint';

const THICKNESS = 8;
/** Even for the longest list, the mark is no shorter. */
const SHORTEST = 36;
/** From the mark to the edges of the window. */
const MARGIN = 2;
/** What is hidden of a list that ends with a gap is not worth a mark. */
const LEAST = 12;

const markFace = once((colour: string) =>
  stretchable(3.5, THICKNESS, THICKNESS, 0, (ctx) => {
    fillBox(ctx, [0, 0, THICKNESS, THICKNESS], THICKNESS / 2, 'rgba(6,33,78,.9)');
    fillBox(ctx, [1.5, 1.5, THICKNESS - 3, THICKNESS - 3], (THICKNESS - 3) / 2, colour);
  }),
);

export class ScrollMark extends Component {
  private readonly mark = face(markFace('#ffd764'), [THICKNESS, THICKNESS]);
  /** The whole way of the mark: without it, the mark would be just a line. */
  private readonly track = face(markFace('#3d78b8'), [THICKNESS, THICKNESS]);

  constructor(private readonly scroller: ScrollView) {
    super();
  }

  override onLoad() {
    this.node.put(this.track.place({ z: 1 }));
    this.node.put(this.mark.place({ name: 'scrollMark', z: 1 }));
  }

  override lateUpdate() {
    const { mark, node, scroller, track } = this;
    const { horizontal, longest, offset } = scroller;
    track.active = mark.active = longest > LEAST;
    if (!mark.active) return;
    const way = (horizontal ? node.width : node.height) - MARGIN * 2;
    const length = Math.max(SHORTEST, (way * way) / (way + longest));
    const middle = MARGIN + length / 2 + (way - length) * clamp(offset / longest, 0, 1);
    const beside = (horizontal ? node.height : node.width) / 2 - MARGIN - THICKNESS / 2;
    const put = (line: Node, long: number, at: number) => {
      if (horizontal) line.at(at, -beside).setSize(long, THICKNESS);
      else line.at(beside, -at).setSize(THICKNESS, long);
    };
    put(track, way, MARGIN + way / 2);
    put(mark, length, middle);
  }
}
