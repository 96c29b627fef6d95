// A golden ring around a fish that stands out: it takes others of its kind along when it is caught, or somebody's lamp has called it.
// Those who would go along have blue ones (`Mates.ts`).
import { BUTTONS_REACH } from '#core/fish/openField';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import { clamp } from '#engine/geometry';
import { fadeTo } from '#engine/motion';
import { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { glow, text, wordsOf } from '#ui';
import { goldenRing } from '#ui/table';
import { CANNON_BOXES, isBehindPanel, overlaps, Standing, said } from '../effects/places';
import { fishOf } from './Fish';
import { FADES, LOOKS_UP, Mates } from './Mates';

/** Colour of the light around him. */
const GOLD = '255,214,90';
/** Around a fish that takes others along, the ring is as wide as the circle that can be hit. */
const SIZE = 124;
/** How many one catches with it stands on the lower edge of its ring, or on the upper one in the lower half of the sea. */
const WORDS = { size: 25, away: SIZE / 2 };
/** Seconds for which ring and words stay at least. */
const STAYS = 2;
/** Width of the ring around a fish that a lamp has called, in parts of its own: such fish are large. */
const AROUND = 1.1;

const shining = (size: number) => new Node().add(glow(size, GOLD, 1), goldenRing(size));

export class LightingFish extends Component {
  private own!: Node;
  private mates!: Mates;
  private readonly words = text('', WORDS.size, { style: 'sum' }).place({ opacity: 0 });
  private isLit = false;
  private isRead = false;
  private staysUntil = 0;

  /** `company`: the fish in sight that it takes along. While there is none it has no ring: it pays what any of its kind does. */
  constructor(private readonly company?: () => readonly Node[]) {
    super();
  }

  override onLoad() {
    const { node, company } = this;
    this.own = node.put(shining(company ? SIZE : node.width * AROUND)).place({ z: -1 });
    if (!company) return;
    this.own.opacity = 0;
    this.node.put(this.words.place({ z: 1 }));
    this.words.addComponent(new Standing(said));
    this.mates = this.node.addComponent(new Mates(() => this.companyNow()));
    this.schedule(this.look, LOOKS_UP);
  }

  private readonly look = () => {
    const others = fishOf(this.node).isDie ? 0 : this.mates.marked.length;
    const isLit = others > 0;
    if (isLit) this.words.text = wordsOf('fish_winsAll', [others + 1]);
    const isRead = isLit && !turns.isCovered && (this.canBeRead() || (this.isRead && this.isStaying));
    if (isLit !== this.isLit) this.own.run(fadeTo(FADES, isLit ? 255 : 0));
    if (isRead !== this.isRead) this.words.run(fadeTo(FADES, isRead ? 255 : 0));
    if ((isLit && !this.isLit) || (isRead && !this.isRead)) this.staysUntil = frame.time + STAYS;
    this.isLit = isLit;
    this.isRead = isRead;
  };

  private get isStaying() {
    return frame.time < this.staysUntil;
  }

  /** Nobody has a ring while the fish itself can't be seen whole, since nothing would say why, nor while somebody leads who may promise the same. */
  private companyNow() {
    const isSeen = fishOf(this.node).isInOpenField() || this.isStaying;
    return isSeen && !turns.leader() ? this.company!() : [];
  }

  /** While the fish swims in, the words are beside the buttons already. */
  override update() {
    const { node, words } = this;
    const edge = BUTTONS_REACH - stage.sideMargin + words.width / 2;
    words.x = clamp(node.x, edge, WIDTH - edge) - node.x;
  }

  /** Nothing lies over the words. */
  private canBeRead() {
    const { node, words } = this;
    if (!this.isRead) words.y = node.y < HEIGHT / 2 ? WORDS.away : -WORDS.away;
    const { width, height } = words;
    const area = { x: node.x + words.x - width / 2, y: node.y + words.y - height / 2, width, height };
    return !CANNON_BOXES.some((cannon) => overlaps(cannon, area)) && !isBehindPanel(words);
  }
}
