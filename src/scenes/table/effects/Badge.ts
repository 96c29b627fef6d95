// The badge above a seat: the fish that has paid, who has won it, and how much. The more it is in times the shot, the larger it is.

import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import type { DropItem } from '#core/proto/schema';
import { clamp, type Point } from '#engine/geometry';
import { call, delay, forever, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { HEIGHT } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { countUp, styled, wordsOf } from '#ui';
import { rankOf, toldLike } from '../rank';

/** The letters of a sum. A neighbour's are silver, like all that he wins, and smaller than what the player wins in the sea. */
export const SUMS = { own: styled('bigWin', 42), neighbours: styled('silver', 30) };
/** The letters that say that the winner still plays, where his sum will stand; and whose game it is. */
const PLAYS = styled('gold', 30);
/** The rank whose size the badge then has, if it says whose game that is. */
const PLAYS_FOR = 2;
/** Dots run behind them, so many at most: all of them at first, so that the plate has room for them. */
const DOTS = 3;
/** Seconds from one dot to the next. */
const DOT_EVERY = 0.35;
/** Size of an item's icon, and the distance between two. */
const ICON = 44;
/** Height of the plate with a name and an amount. */
export const PLATE = 80;
/** Diameter of the disc. */
export const DISC = 96;
/** How much the plate grows for a third line. */
const THIRD_LINE = 28;
/** Free space on the plate before and behind the words. */
const GAP = 8;
const END = 24;

/** Size of a badge, by the rank of the win. */
const SIZES = [0.76, 0.76, 0.84, 1, 1.18] as const;
/** The most room of a badge: between the buttons at the side and the bar in the middle. */
export const MOST = { width: 380, height: 110 };
/** Opacity of a neighbour's plate. */
const THIN = 228;
/** Seconds in which a boss's sum grows. */
const COUNTS = 0.8;

export class Badge extends MyComponent {
  /** Everything on it; the node itself pops up and leaves. */
  readonly content!: Node;
  readonly plate!: Node;
  /** Points from it to the winner's cannon: the badge would pass for the name of a fish that swims there. */
  readonly tail!: Node;
  readonly label!: Label;
  /** Who has won it. */
  readonly winner!: Label;
  /** What he has won beside the amount, below it. */
  readonly beside!: Label;
  /** The disc, with the face of the fish; or whatever else stands there, which then has a size. */
  readonly cycleBg!: Node;
  /** The light that turns behind it. */
  readonly light!: Node;
  /** The face, unless each such badge shows the same. */
  readonly face!: Node;

  /** How far it has stepped aside from before the cannon. */
  aside: Readonly<Point> = { x: 0, y: 0 };
  /** What has fallen for the winner, below the plate. */
  private readonly drops = new Node();
  private isMine = false;

  override lateUpdate() {
    const { node, content, plate, tail } = this;
    const up = node.y - this.aside.y > HEIGHT / 2 ? 1 : -1;
    const reach = (plate.width - tail.width) / 2 - END;
    const toCannon = (-this.aside.x - content.x) / content.scale - plate.x;
    tail.at(clamp(toCannon, -reach, reach), (up * (plate.height + tail.height)) / 2);
    tail.scaleY = up;
  }

  /** A neighbour's badge is quieter than the player's own. */
  tellWhose(winner: string, isMine: boolean) {
    this.isMine = isMine;
    this.plate.opacity = isMine ? 255 : THIN;
    this.label.style = isMine ? SUMS.own : SUMS.neighbours;
    this.light.active = isMine;
    this.winner.text = winner;
    this.beside.text = '';
    this.drops.clear(); // of an earlier catch
  }

  /** Shows an amount, on the disc or alone. `times`: how many times the shot it is. */
  setLabelContent(words: number | string, isMedallion = true, times = 0) {
    this.label.stop();
    this.label.text = typeof words === 'number' ? formatNum(words) : words;
    this.cycleBg.active = isMedallion;
    this.arrange(SIZES[rankOf(toldLike(times, this.isMine))]);
  }

  /** Call it before the amount is shown. */
  tellBeside(words: string) {
    this.beside.text = words;
  }

  /** The amount on it grows from nothing. */
  count(sum: number) {
    this.label.text = formatNum(0); // the whole sum would flash up
    this.label.run(countUp(sum, COUNTS, formatNum, 0));
  }

  /** It grows on: more has been won. */
  countOn(sum: number) {
    this.label.stop();
    this.label.run(countUp(sum, COUNTS, formatNum));
  }

  /** The winner still plays for his sum, which is `most` at most: that stands where he will read what he has got. Otherwise, `boss` is named. */
  tellPlays(winner: string, most = 0, boss = '') {
    this.tellWhose(winner, false);
    this.tellBeside(boss);
    const says = most ? this.beside : this.label;
    if (most) this.label.text = wordsOf('badge_upTo', [formatNum(most)]);
    else this.label.style = PLAYS;
    let dots = DOTS;
    const write = () => {
      says.text = wordsOf('badge_plays') + '.'.repeat(dots);
      dots = (dots + 1) % (DOTS + 1);
    };
    write();
    this.arrange(SIZES[boss ? PLAYS_FOR : 0]);
    this.light.active = !!most;
    says.run(forever(sequence(delay(DOT_EVERY), call(write))));
  }

  protected get discAt() {
    return this.content.scale * this.cycleBg.x;
  }

  /** Shows below the plate what the big piranha has dropped: one icon for each kind of item. */
  setPiranhaDrop(dropGroups: readonly (readonly DropItem[])[]) {
    const items = [...new Set(dropGroups.flat().map(({ itmeId }) => itmeId))];
    this.drops.clear();
    items.forEach((item, i) => {
      const icon = new Sprite(PackManager.loadPropSpriteFrame(item), [ICON, ICON]);
      this.drops.put(icon.at((i - (items.length - 1) / 2) * ICON, 0));
    });
    this.content.put(this.drops.at(0, -(PLATE + ICON) / 2 - this.thirdLine - 2));
  }

  /** How much the plate has grown downwards. */
  private get thirdLine() {
    return this.beside.text ? THIRD_LINE : 0;
  }

  /** The plate is as long as its words, which begin beside the disc. */
  private arrange(size: number) {
    const { content, plate, label, winner, beside, cycleBg } = this;
    const medal = cycleBg.width || DISC;
    const disc = cycleBg.active ? medal : END - GAP;
    const words = Math.max(label.width, winner.width, beside.width);
    const width = disc + GAP + words + END;
    const left = -width / 2;
    cycleBg.x = left + medal / 2;
    label.x = winner.x = beside.x = left + disc + GAP;
    const begins = cycleBg.active ? left + DISC / 2 : left;
    const more = this.thirdLine;
    const height = PLATE + more;
    plate.at((begins - left) / 2, -more / 2, { active: !!label.text }).setSize(-left - begins, height);
    cycleBg.y = -more / 2;
    content.scale = Math.min(size, MOST.width / width, MOST.height / height);
    content.y = (content.scale * more) / 2;
  }
}
