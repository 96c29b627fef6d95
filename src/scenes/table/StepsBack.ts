// What steps back for others: the texts of the table for a prize game, and bars and weapons of the sea for a boss on the stage.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import type { Node } from '#engine/node';
import { darkness } from '#ui/table';
import { BEHIND_DUSK, BELOW_BOSSES } from './effects/heights';
import { comingBack, isBehindStanding } from './effects/places';
import { FishLayer } from './sea/FishLayer';
import { Lead } from './sea/Lead';
import { Spotlight } from './sea/Spotlight';
import { BulletLayer } from './shots/BulletLayer';

/** How much of the opacity is left when it is darkest, so that a cannon can still be seen. */
const LEFT = 0.15;

/** Opacity a second, for a bar that disappears or comes back. */
const FADES = 900;

/** Hides its node while a boss has the stage, since he may be behind it, until his gold has been counted, and while an eel is at work. */
export class LeavesStage extends Component {
  constructor(
    /** If given, it is also hidden while a fish that leads is behind this, or an open menu or the like before it. */
    private readonly panel?: Node,
  ) {
    super();
  }

  /** One that comes while it has to be away is not seen for a moment, either. */
  override onLoad() {
    comingBack.add(this.node);
    if (this.isAway) this.node.opacity = 0;
  }

  override onDestroy() {
    comingBack.delete(this.node);
  }

  private get isAway() {
    const isInTheWay = !!this.panel && (turns.isInTheWay(this.panel) || isBehindStanding(this.panel));
    return isInTheWay || turns.isStaged() || turns.isCounting || !!BulletLayer.instance?.isElectricityCatching;
  }

  override lateUpdate(dt: number) {
    const { node } = this;
    const step = FADES * dt;
    node.opacity = clamp(this.isAway ? 0 : 255, node.opacity - step, node.opacity + step);
  }
}

/** Seconds after which a dusk has surely ended. */
const FADED = 0.1;

/** Where somebody leads: above the water that closes for him, and below all who swim there. */
const LEADS = -0.5;

interface Place {
  readonly layer: Node;
  readonly z: number;
}

/** How much is left of a neighbour's weapon while the player has one himself. */
const BESIDE_OWN = 0.15;

/** For a weapon at work: it covers a boss who is announced or has the stage no more than a fish does. */
export class StepsBehind extends Component {
  private home?: Place;
  /** Opacity of a neighbour's weapon. */
  private shown?: number;
  /** Until then, the sea is dark for the weapon itself; told in the time of the stage, which lags behind on a slow device. */
  private shinesUntil = 0;

  constructor(
    /** Its z-order on the stage of a boss. What the player has won himself, and watches, stays bright before the dusk. */
    private readonly onStage = BEHIND_DUSK,
  ) {
    super();
  }

  get isBehind() {
    return !!this.home;
  }

  /** The weapon has the stage for so many seconds. */
  shine(seconds: number) {
    Spotlight.instance?.darken(seconds);
    this.staysFor(seconds);
  }

  /**
   * Puts a neighbour's weapon among the fish: who plays on beside it sees his own seat, and all bosses, before it. While he has a
   * weapon himself, the neighbour's is hardly seen.
   */
  joinFish() {
    this.goTo(FishLayer.instance.node);
  }

  /** The same for one that is worth looking at: it leads the eye as its fish did, before all that only swim. */
  lead() {
    const { node } = FishLayer.instance;
    this.goTo(node.get(Lead)?.front ?? node, LEADS);
  }

  /** Until it joins the fish, neither the dusk of its entrance nor the nets of those who still fire cover a neighbour's weapon. */
  stayInFront(seconds: number) {
    this.staysFor(seconds);
    this.goTo(Spotlight.instance?.node ?? FishLayer.instance.node);
  }

  private staysFor(seconds: number) {
    this.shinesUntil = (Spotlight.instance?.time ?? 0) + seconds + FADED;
  }

  private goTo(layer: Node, z = BELOW_BOSSES) {
    this.shown ??= this.node.opacity;
    const place = { layer, z };
    if (this.home) this.home = place;
    else this.move(place);
  }

  override update(dt: number) {
    const { node, home, shown } = this;
    if (shown !== undefined) {
      const step = FADES * dt;
      node.opacity = clamp(shown * (turns.isCovered ? BESIDE_OWN : 1), node.opacity - step, node.opacity + step);
    }
    const { instance: stage } = Spotlight;
    if (!stage) return;
    const isDarkForOthers = stage.isTaken || (stage.isOn && stage.time > this.shinesUntil);
    if (!home && isDarkForOthers) {
      this.home = { layer: node.parent!, z: node.zIndex };
      this.move({ layer: stage.node, z: this.onStage });
    } else if (home && !stage.isOn) {
      this.home = undefined;
      this.move(home);
    }
  }

  private move({ layer, z }: Place) {
    this.node.zIndex = z;
    layer.adopt(this.node);
  }
}

/** Fades nodes behind a prize game. Texts are white, and would still be readable through the dark layer, as bosses would be seen. */
export class StepsBack extends Component {
  private dark = 0;

  constructor(
    /** Contains the prize games. */
    private readonly games: Node,
    private readonly nodes: readonly Node[],
    /** They go so many times as soon, and come back when the game has faded as far. */
    private readonly haste = 1,
  ) {
    super();
  }

  override lateUpdate() {
    const dark = Math.min(1, darkness(this.games) * this.haste);
    if (dark === this.dark) return;
    this.dark = dark;
    for (const node of this.nodes) node.opacity = 255 * (1 - dark * (1 - LEFT));
  }
}
