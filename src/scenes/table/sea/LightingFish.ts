// A ring of light around a fish that stands out: it takes others of its kind along when it is caught, or somebody's lamp has called it.
import { BUTTONS_REACH } from '#core/fish/openField';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import type { Box } from '#engine/geometry';
import { fadeTo, forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { glow, text, wordsOf } from '#ui';
import { landingRing } from '#ui/table';
import { CANNON, isBehindPanel, Standing, said } from '../effects/places';
import { fishOf } from './Fish';

/** Colour around a fish that takes others along, and around those. */
const BLUE = '120,225,255';
/** Its ring is as wide as the circle that can be hit. */
const SIZE = 124;
/** How much smaller theirs are, and how strong. */
const THEIRS = { scale: 0.92, opacity: 150 };
/** Below its ring stands how many one catches with it, or above it in the lower half of the sea. */
const WORDS = { size: 25, away: SIZE / 2 + 4 };
/** Colour around a fish that a lamp has called. */
const GOLD = '255,214,90';
/** Width of its ring, in parts of its own: such fish are large. */
const AROUND = 1.1;
/** Seconds in which a ring turns once. */
const ROUND = 3;
/** Seconds in which the rings appear and disappear. */
const FADES = 0.3;
/** Seconds between two looks at who would go along. */
const LOOKS_UP = 0.25;

function ringOf(size: number, light: string) {
  const ring = landingRing(size, light);
  ring.run(forever(rotateBy(ROUND, 360)));
  return ring;
}

const shining = (size: number, light: string) =>
  new Node().add(glow(size, light, 1).place({ z: -1 }), ringOf(size, light));

export class LightingFish extends Component {
  private readonly theirs = new Map<Node, Node>();
  private own!: Node;
  private readonly words = text('', WORDS.size, { style: 'gold' }).place({ opacity: 0 });
  private isLit = false;
  private isRead = false;
  /** On the side where they have been read first: they would jump over him. */
  private hasSide = false;

  /**
   * `company`: the fish in sight that it takes along. While there is none it has no ring: it pays what any of its kind does.
   * `isCovered`: whether other fish swim there, so that nobody could read the words.
   */
  constructor(
    private readonly company?: () => readonly Node[],
    private readonly isCovered: (area: Box) => boolean = () => false,
  ) {
    super();
  }

  override onLoad() {
    const { node, company } = this;
    this.own = node.put(company ? shining(SIZE, BLUE) : shining(node.width * AROUND, GOLD)).place({ z: -1 });
    if (!company) return;
    this.own.opacity = 0;
    this.node.put(this.words.place({ z: 1 }));
    this.words.addComponent(new Standing(said));
    this.schedule(this.look, LOOKS_UP);
  }

  override onDestroy() {
    for (const ring of this.theirs.values()) if (ring.isValid) ring.destroy();
  }

  private readonly look = () => {
    const company = fishOf(this.node).isDie ? [] : this.company!();
    for (const fish of company) {
      if (this.theirs.has(fish)) continue;
      const ring = fish.put(ringOf(SIZE, BLUE)).place({ scale: THEIRS.scale, opacity: 0, z: -1 });
      ring.run(fadeTo(FADES, THEIRS.opacity));
      this.theirs.set(fish, ring);
    }
    const isLit = company.length > 0;
    if (isLit !== this.isLit) this.own.run(fadeTo(FADES, isLit ? 255 : 0));
    this.isLit = isLit;
    if (isLit) this.words.text = wordsOf('fish_winsAll', [company.length + 1]);
    const isRead = isLit && !turns.isCovered && this.canBeRead();
    if (isRead !== this.isRead) this.words.run(fadeTo(FADES, isRead ? 255 : 0));
    this.isRead = isRead;
    this.hasSide ||= isRead;
  };

  private canBeRead() {
    const { node, words } = this;
    if (!this.hasSide) words.y = node.y < HEIGHT / 2 ? WORDS.away : -WORDS.away;
    const { width, height } = words;
    const area = { x: node.x - width / 2, y: node.y + words.y - height / 2, width, height };
    const left = BUTTONS_REACH - stage.sideMargin;
    const isBesideButtons = area.x > left && area.x + width < WIDTH - left;
    if (!isBesideButtons || !fishOf(node).isInOpenField() || area.y <= CANNON.high) return false;
    return !this.isCovered(area) && !isBehindPanel(words);
  }
}
