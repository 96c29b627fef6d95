// A ring of light around a fish that stands out: it takes others of its kind along when it is caught, or somebody's lamp has called it.
import { Component } from '#engine/component';
import { fadeTo, forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import { landingRing } from '#ui/table';

/** Colour around a fish that takes others along, and around those. */
const BLUE = '120,225,255';
/** Its ring is as wide as the circle that can be hit. */
const SIZE = 124;
/** How much smaller theirs are, and how strong. */
const THEIRS = { scale: 0.92, opacity: 190 };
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
  return new Node().add(glow(size, light, 1).place({ z: -1 }), ring);
}

export class LightingFish extends Component {
  private readonly theirs = new Map<Node, Node>();
  private own!: Node;
  private isLit = false;

  /** `company`: the fish in sight that it takes along. While there is none it has no ring: it pays what any of its kind does. */
  constructor(private readonly company?: () => readonly Node[]) {
    super();
  }

  override onLoad() {
    const { node, company } = this;
    this.own = node.put(company ? ringOf(SIZE, BLUE) : ringOf(node.width * AROUND, GOLD)).place({ z: -1 });
    if (!company) return;
    this.own.opacity = 0;
    this.schedule(this.look, LOOKS_UP);
  }

  override onDestroy() {
    for (const ring of this.theirs.values()) if (ring.isValid) ring.destroy();
  }

  private readonly look = () => {
    const company = this.company!();
    for (const fish of company) {
      if (this.theirs.has(fish)) continue;
      const ring = fish.put(ringOf(SIZE, BLUE)).place({ scale: THEIRS.scale, opacity: 0, z: -1 });
      ring.run(fadeTo(FADES, THEIRS.opacity));
      this.theirs.set(fish, ring);
    }
    if (this.isLit === company.length > 0) return;
    this.isLit = !this.isLit;
    this.own.run(fadeTo(FADES, this.isLit ? 255 : 0));
  };
}
