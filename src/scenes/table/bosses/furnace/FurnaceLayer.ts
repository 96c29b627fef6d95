// The treasure furnace's prize game: with each hop it throws out prizes, which jump to their places and are added up.

import { Language } from '#core/base/Language';
import { PauseFire } from '#core/popups/PauseFire';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn } from '#engine/ease';
import { call, jumpBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn } from '#ui';
import type { Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';

/**
 * The picture of a prize depends on its multiple. These are the highest multiples of each picture; the last picture is
 * for all above.
 */
const BANDS = [30, 70, 100, 150, 300, 500, 800, 1000, 1200];
export const bandOf = (multiple: number) => {
  const band = BANDS.findIndex((most) => multiple <= most);
  return multiple > 0 && band >= 0 ? band : BANDS.length;
};

/** Most prizes that have a place of their own. */
const MOST_PLACES = 15;
/** Seconds in which the furnace falls into its place. The first prizes fly out as it lands. */
const FALLS = 0.45;
/** Seconds from its landing to the next hop. */
const RESTS = 0.35;
/** Seconds from the start of a hop until it throws out prizes, as it lands. */
const THROWS = 1.3;
/** Seconds for which it laughs then; after the last ones, it goes on laughing. */
const LAUGHS = 1.1;
/** Seconds in which a prize flies to its place. */
const PRIZE_FLIES = 0.5;
/** Seconds for which the whole sum is shown after the last prize has landed. */
const SUM_READ = 1;

/** Seconds between the first and the second prize of a pair. */
export const SECOND_AFTER = 0.3;

/** The counter counts up in so many steps: it has to arrive before the next prize does. */
const STEPS = 8;
/** Seconds between two steps. */
const STEP_EVERY = 0.03;
/** Pale zeros fill the sum up to so many digits. */
const DIGITS = 5;

export class FurnaceLayer extends PauseFire {
  readonly furnaceNode!: Node;
  /** Shows the sum. */
  readonly totalTime!: Label;
  /** Pale zeros before the sum. */
  readonly zeros!: Label;
  readonly gold!: Shower;
  /** Creates the places for so many prizes, from left to right. Each appears with its prize. */
  readonly places!: (count: number) => readonly Node[];
  readonly award!: (band: number) => Node;
  /** Creates the number of a prize, which appears as that lands: on its way, others would cut it. */
  readonly number!: (multiple: number) => Node;
  /** Creates the flash where a prize lands. */
  readonly burst!: () => Node;
  private sum = 0;
  /** The number on the label, which counts up to the sum. */
  private shown = 0;
  private stepsLeft = 0;

  /** The game covers the sea, so the player could not see where he fires. */
  override start() {
    this.stopFire();
    this.write();
    this.schedule(this.step, STEP_EVERY);
  }

  /** Resolves when all prizes have been shown. */
  async play({ fish, hub }: Prize) {
    const waiting = merged(fish.fishDeadSubMuls, MOST_PLACES);
    const places = this.places(waiting.length);
    let taken = 0;
    const release = () => {
      const [first, second] = nextPrizes(waiting);
      livingIn(this.furnaceNode, (it) => it.triumph?.(waiting.length ? LAUGHS : undefined));
      if (first) this.throwTo(places[taken++]!, first);
      if (second) hub.pause(SECOND_AFTER).then(() => this.throwTo(places[taken++]!, second));
    };
    this.arrive();
    await hub.pause(FALLS);
    release();
    while (waiting.length) {
      await hub.pause(RESTS);
      this.hop();
      await hub.pause(THROWS);
      release();
    }
    await hub.pause(SECOND_AFTER + PRIZE_FLIES + SUM_READ);
  }

  private arrive() {
    const { furnaceNode: furnace } = this;
    const { x, y } = furnace;
    const lands = call(() => this.gold.burst(24));
    const squash = sequence(scaleTo(0.08, 1.22, 0.72), scaleTo(0.26, 1, 1, backOut));
    furnace.at(x, y + 560).run(sequence(moveTo(FALLS, x, y, sineIn), lands, squash));
  }

  /** The furnace crouches, jumps, and throws out prizes as it lands. */
  private hop() {
    const { furnaceNode: furnace } = this;
    furnace.run(
      sequence(
        scaleTo(0.35, 1.12, 0.82),
        parallel(scaleTo(0.2, 0.92, 1.14), jumpBy(0.85, 0, 0, 70)),
        scaleTo(0.1, 1.2, 0.78),
        scaleTo(0.35, 1, 1, backOut),
      ),
    );
  }

  private throwTo(place: Node, multiple: number) {
    AudioManager.instance.playEffect(AudioManager.furnace_fish_drop_prop);
    this.gold.burst(12);
    const { x, y, scale } = place;
    const { x: fromX, y: fromY } = this.furnaceNode;
    place.add(this.award(bandOf(multiple)));
    place.at(fromX, fromY, { active: true, scale: scale * 0.3 });
    const flies = parallel(jumpBy(PRIZE_FLIES, x - fromX, y - fromY, 100), scaleTo(PRIZE_FLIES, scale, scale, backOut));
    place.run(
      sequence(
        flies,
        call(() => this.land(place, multiple)),
      ),
    );
  }

  private land(place: Node, multiple: number) {
    const number = this.number(multiple).place({ scale: 0.3 });
    number.run(scaleTo(0.2, 1, 1, backOut));
    place.add(this.burst(), number);
    place.zIndex = 1; // it has come from behind the furnace, whose lid would cut its number with the next hop
    this.node.adopt(place);
    this.sum += multiple;
    this.stepsLeft = STEPS;
  }

  // ── the counter ──

  /** A timer runs at most once a frame, so on a slow machine one call makes several steps. */
  private readonly step = (elapsed: number) => {
    const steps = Math.min(this.stepsLeft, Math.max(1, Math.round(elapsed / STEP_EVERY)));
    for (let i = 0; i < steps; i++) {
      this.shown += Math.floor((this.sum - this.shown) / this.stepsLeft);
      this.stepsLeft--;
    }
    if (steps) this.write();
  };

  private write() {
    const digits = String(this.shown);
    this.totalTime.text = Language.lang('boss_times', '', [digits]);
    this.zeros.text = '0'.repeat(Math.max(0, DIGITS - digits.length));
  }
}

/** Takes the next prizes: usually two, but only one if the number of prizes left is odd. */
export const nextPrizes = (waiting: number[]) => waiting.splice(0, waiting.length % 2 ? 1 : 2);

/** Adds the last prizes up if there are more prizes than places. */
function merged(multiples: readonly number[], places: number) {
  const rest = multiples.slice(places - 1).reduce((sum, one) => sum + one, 0);
  return rest ? [...multiples.slice(0, places - 1), rest] : [...multiples];
}
