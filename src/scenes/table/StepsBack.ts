// What steps back for others: the texts of the table for a prize game, and bars and weapons of the sea for a boss on the stage.
import { turns } from '../../core/popups/turns';
import { Component } from '../../engine/component';
import { clamp } from '../../engine/geometry';
import type { Node } from '../../engine/node';
import { darkness } from '../../ui/table';
import { Spotlight } from './sea/Spotlight';
import { BulletLayer } from './shots/BulletLayer';

/** How much of the opacity is left when it is darkest, so that a cannon can still be seen. */
const LEFT = 0.15;

/** Opacity a second, for a bar that disappears or comes back. */
const FADES = 900;

/** Hides its node while a boss has the stage, since he may be behind it, until his gold has been counted, and while an eel is aimed. */
export class LeavesStage extends Component {
  override lateUpdate(dt: number) {
    const { node } = this;
    const isAway = turns.isStaged() || turns.isCounting || BulletLayer.instance?.isElectricityCatching;
    const step = FADES * dt;
    node.opacity = clamp(isAway ? 0 : 255, node.opacity - step, node.opacity + step);
  }
}

/** In the layer of the stage, below its dusk. */
const BEHIND = -2;

/** Puts its node behind a boss who has the stage: a weapon at work covers him no more than a fish does. */
export class StepsBehind extends Component {
  private home?: { readonly layer: Node; readonly z: number };

  override update() {
    const { node, home } = this;
    const { instance: stage } = Spotlight;
    if (!stage) return;
    if (!home && stage.isTaken) {
      this.home = { layer: node.parent!, z: node.zIndex };
      node.zIndex = BEHIND;
      stage.node.adopt(node);
    } else if (home && !stage.isOn) {
      this.home = undefined;
      node.zIndex = home.z;
      home.layer.adopt(node);
    }
  }
}

/** Fades nodes behind a prize game. Their texts are white, and would still be readable through the dark layer. */
export class StepsBack extends Component {
  private dark = 0;

  constructor(
    /** Contains the prize games. */
    private readonly games: Node,
    private readonly nodes: readonly Node[],
  ) {
    super();
  }

  override lateUpdate() {
    const dark = darkness(this.games);
    if (dark === this.dark) return;
    this.dark = dark;
    for (const node of this.nodes) node.opacity = 255 * (1 - dark * (1 - LEFT));
  }
}
