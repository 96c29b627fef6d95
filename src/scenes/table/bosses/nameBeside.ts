// Names a boss who rushes in without a banner: what he is called and pays stands beside him while he shows off.
import { LOOKS } from '#core/fish/looks';
import { RUSH } from '#core/fish/rush';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { stage, WIDTH } from '#engine/stage';
import { column, moving, popIn, text } from '#ui';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import type { Fish } from '../sea/Fish';
import { fishName, fishWins } from '../sea/fishName';
import { showOnStage } from './showOnStage';

/** Seconds for which the name is shown, as soon as he has rushed in. */
const NAME_STAYS = 2;
/** How far the buttons at both sides reach into the sea. */
const MENU = 104;
/** Free space between a swimming boss and his name. */
const GAP = 56;
/** The longest word still fits into it: rather than break one, the title covers the end of a long tail. */
const LEAST_WIDTH = 310;
/** The smallest letters there of his name, and of what he pays. Longer words take several lines. */
const LEAST_LETTERS = [48, 28] as const;

/** Goes when he is caught. */
class NameOf extends Component {
  constructor(private readonly fish: Fish) {
    super();
  }

  override update() {
    if (this.fish.isDie) this.node.destroy();
  }
}

/** Call it when he comes into sight. */
export const nameBeside = (fish: Fish) =>
  fish.scheduleOnce(() => {
    if (fish.isDie) return;
    if (turns.isCovered) return bus.emit('bannerMissed', fish.getFishId());
    const name = new Node().add(titleBeside(fish.fishData.iFishType, fish.node)).place({ z: 1 });
    name.addComponent(new NameOf(fish));
    showOnStage(name, NAME_STAYS);
  }, RUSH);

/** The middle and the width of what can be read beside one who is at that x: where the sea is wider. */
function roomBeside(type: number, x: number) {
  const side = x < WIDTH / 2 ? 1 : -1;
  /** Where the buttons begin on that side. */
  const edge = WIDTH / 2 + side * (WIDTH / 2 + stage.sideMargin - MENU);
  const width = Math.max(LEAST_WIDTH, Math.abs(edge - x) - reachOf(type) - GAP);
  return { middle: edge - (side * width) / 2, width };
}

function titleBeside(type: number, { x, y }: Readonly<Point>) {
  const { middle, width } = roomBeside(type, x);
  const [least, leastBelow] = LEAST_LETTERS;
  const name = text(fishName(type), 62, { style: 'banner', maxWidth: width, least });
  const pays = text(fishWins(type), 34, { style: 'sum', maxWidth: width, least: leastBelow });
  return moving(column(14, [name, pays]).at(middle, y), popIn(), { loop: false });
}

/** How far a boss reaches from his middle, to the side that reaches further. */
function reachOf(type: number) {
  const { size, nose = 0.5 } = LOOKS[type]!;
  const [left, right] = edgesOfFigure(type);
  return size * Math.max(nose, -left, right);
}
