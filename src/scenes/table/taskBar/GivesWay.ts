// Hides a panel of the upper edge while a boss or another fish that leads is behind it, or while a pop-up, a sum or
// somebody's weapon has the screen.

import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { Button } from '#engine/button';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import { fadeTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { comingBack } from '../effects/places';
import { isConsole } from '../rim';
import { FishLayer } from '../sea/FishLayer';
import { Spotlight } from '../sea/Spotlight';

/** Seconds in which the panel fades, away and back. */
const FADES = { away: 0.12, back: 0.25 };
/** Seconds between two looks at what is behind it. A boss who is caught rears up at once: for him, it doesn't wait for the next one. */
const LOOKS_UP = 0.2;
/** Seconds for which everything must be clear before it comes back. */
const STAYS_AWAY = 1.2;

/** Belongs to the place of the panel. */
export class GivesWay extends Component {
  private fadesTo = 255;
  private awayUntil = 0;

  constructor(
    private readonly panel: Node,
    /** Whether the panel has to stay, whatever is behind it. */
    private readonly isKept = () => false,
  ) {
    super();
  }

  override onLoad() {
    comingBack.add(this.node);
    this.schedule(this.look, LOOKS_UP);
  }

  override onDestroy() {
    comingBack.delete(this.node);
  }

  override update() {
    if (this.fadesTo && FishLayer.instance?.isBossParting()) this.look();
  }

  /** Whether nothing hides the panel. */
  get isClear() {
    return this.fadesTo > 0;
  }

  /** The panel has just appeared: it hides at once if it has to. */
  atOnce() {
    this.look();
    this.node.opacity = this.fadesTo;
  }

  private readonly look = () => {
    const { node, panel } = this;
    if (panel.active && !this.isKept() && this.isCovered()) this.awayUntil = frame.time + STAYS_AWAY;
    const opacity = frame.time < this.awayUntil ? 0 : 255;
    if (opacity === this.fadesTo) return;
    this.fadesTo = opacity;
    const button = panel.get(Button);
    if (button) button.enabled = opacity > 0; // taps are meant for who is behind it
    node.stop();
    node.run(fadeTo(opacity ? FADES.back : FADES.away, opacity));
  };

  private isCovered() {
    if (isConsole()) return false; // on the rim, it is in nobody's way
    const sea = FishLayer.instance as FishLayer | undefined;
    const isForBoss = !!Spotlight.instance?.isForBoss;
    return (
      !!sea && (turns.needsRoom || isForBoss || fireStops.any || sea.isBossParting() || turns.isInTheWay(this.panel))
    );
  }
}
