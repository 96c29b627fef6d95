// The treasure furnace's prize game: with each hop it throws out prizes, which jump to their places and are added up.

import { AudioManager } from '#core/sound/AudioManager';
import { backOut, sineIn } from '#engine/ease';
import { call, delay, jumpBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Shower } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { nextPrizes, SECOND_AFTER, SumCounter } from './SumCounter';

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
/** Seconds in which the furnace falls into its place. */
const FALLS = 0.45;
/** Seconds until it has come to rest there, and begins to hop. */
const ARRIVES = 0.8;
/** Seconds from one hop to the next. */
const HOP_EVERY = 2;
/** Seconds from the start of a hop until it throws out prizes, as it lands. */
const THROWS = 1.3;
/** Seconds in which a prize flies to its place. */
const PRIZE_FLIES = 0.5;
/** Seconds for which it lies there before the flash. */
const FLASHES_AFTER = 0.2;
/** Seconds for which the whole sum is shown after the last hop. */
const SUM_READ = 2;

export class FurnaceLayer extends SumCounter {
  readonly furnaceNode!: Node;
  readonly gold!: Shower;
  /** Creates the places for so many prizes, from left to right. Each appears with its prize. */
  readonly places!: (count: number) => readonly Node[];
  /** Creates a prize with its multiple. */
  readonly award!: (band: number, multiple: number) => Node;
  /** Creates the flash where a prize lands. */
  readonly burst!: () => Node;

  /** The game covers the sea, so the player could not see where he fires. */
  override start() {
    super.start();
    this.stopFire();
  }

  /** Resolves when all prizes have been shown. */
  async play({ fish, hub }: Prize) {
    const waiting = merged(fish.fishDeadSubMuls, MOST_PLACES);
    const places = this.places(waiting.length);
    let taken = 0;
    const release = (multiple: number) => {
      this.count(multiple);
      this.throwTo(places[taken++]!, multiple);
    };
    this.arrive();
    await hub.pause(ARRIVES);
    while (waiting.length) {
      this.hop();
      await hub.pause(THROWS);
      const [first, second] = nextPrizes(waiting);
      release(first!);
      if (second) hub.pause(SECOND_AFTER).then(() => release(second));
      await hub.pause(HOP_EVERY - THROWS);
    }
    await hub.pause(SUM_READ);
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
    const { x, y } = this.furnaceNode;
    const award = this.award(bandOf(multiple), multiple).at(x - place.x, y - place.y, { scale: 0.3 });
    this.gold.burst(12);
    place.place({ active: true });
    place.add(award);
    const fly = parallel(jumpBy(PRIZE_FLIES, -award.x, -award.y, 100), scaleTo(PRIZE_FLIES, 1, 1, backOut));
    const flash = call(() => place.add(this.burst()));
    award.run(sequence(fly, delay(FLASHES_AFTER), flash));
  }
}

/** Adds the last prizes up if there are more prizes than places. */
function merged(multiples: readonly number[], places: number) {
  const rest = multiples.slice(places - 1).reduce((sum, one) => sum + one, 0);
  return rest ? [...multiples.slice(0, places - 1), rest] : [...multiples];
}
