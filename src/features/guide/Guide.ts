// Shows the steps of the guide that screens ask for, one at a time in each place, and removes those that are over. They lie
// above everything but messages.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { contentNode } from '#core/base/notices';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import type { Highlights } from '#engine/highlight';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { GuideLogic } from './GuideLogic';
import { guideData } from './guideData';
import type { GuideStep } from './guideEvents';

// two kinds of steps, as `checkGuideTypeById` numbers them
const OF_TOUR = 1;
const EXPLAINS_WINDOW = 2;
/**
 * The last of the first two steps. These can be shown again later, and then change nothing about how far the player has come.
 */
const AT_THE_GIFTS = 2;

const LOOKS_EVERY = 0.25;

/** Whether a step of the tour speaks of the table or the hall, and not of a window. */
function isOfScene({ id, highlightNode, parentNode }: GuideStep) {
  const content = contentNode();
  const isInView = [highlightNode, parentNode].some((node) => !!node && isWithin(node, content));
  return PlayerData.checkGuideTypeById(id) === OF_TOUR && !isInView;
}

function isWithin(node: Node, around?: Node) {
  let up: Node | null = node;
  while (up && up !== around) up = up.parent;
  return !!up;
}

export class Guide extends MyComponent {
  readonly guidePrefab!: Prefab<GuideLogic>;
  /** Where steps are shown that name no place of their own. */
  readonly guideNode!: Node;
  /** The layer in which the controls shine that a step points at. */
  readonly highlights!: Highlights;
  private readonly shown = new Map<number, GuideLogic>();
  /** Tries again to show the step that has had to wait. */
  private again?: () => void;

  override onLoad() {
    super.onLoad();
    for (const event of [ConstantVals.GUIDE_EVENT, ConstantVals.MODULE_EVENT]) this.regEvent(event, this.setGuideNode);
    for (const event of [ConstantVals.GUIDE_EVENT_CLOSE, ConstantVals.MODULE_EVENT_CLOSE]) {
      this.regEvent(event, this.close);
    }
  }

  private setGuideNode(step: GuideStep) {
    const { id, parentNode = this.guideNode } = step;
    const row = guideData.getDataById(id);
    const view = this.shown.get(id);
    if (!row || view?.isValid) return;
    const isTaken = !!parentNode.find('guide');
    if (isOfScene(step) && (isTaken || turns.isCovered)) return this.wait(step);
    if (isTaken) return;
    const next = this.guidePrefab();
    next.guideLogic(step, row, this.highlights);
    this.shown.set(id, next);
    parentNode.put(next.node.place({ name: 'guide' }));
    if (isOfScene(step)) turns.guideStep = next.node;
  }

  /** Shows a step when nothing fills the screen any more, unless the tour has gone on since. */
  private wait(step: GuideStep) {
    const since = PlayerData.getGuideId();
    const again = () => {
      if (turns.isCovered) return;
      this.unschedule(this.again!);
      if (PlayerData.getGuideId() === since) this.setGuideNode(step);
    };
    if (this.again) this.unschedule(this.again);
    this.again = again;
    this.schedule(again, LOOKS_EVERY);
  }

  /**
   * Ends a step. The player's progress counts even if the step wasn't on the screen any more. The next step may begin at once.
   * With `keep`, the step is only taken off the screen, and stays due.
   */
  private close(id: number, keep = false) {
    const view = this.shown.get(id);
    const wasShown = !!view?.isValid;
    this.shown.delete(id);
    view?.node.destroy();
    if (keep) return;
    const next = guideData.getDataById(id)?.jumpId;
    if (next === undefined) return;
    const kind = PlayerData.checkGuideTypeById(id);
    if (kind === EXPLAINS_WINDOW && wasShown) PlayerData.addModuleData(next);
    const counts = PlayerData.checkGuideById(id) && (wasShown || id > AT_THE_GIFTS);
    if (kind === OF_TOUR && counts) PlayerData.setGuideData({ id: next });
  }
}
