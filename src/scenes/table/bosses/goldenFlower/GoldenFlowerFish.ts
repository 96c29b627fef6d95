// A golden flower in the sea. When it is caught, it whirls round like a card that is being dealt.
import { isOwn } from '#core/player/GameUtil';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { glow } from '#ui';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds from the catch until her card appears, in the middle of the blast: by then, she has turned round. */
export const CARD_APPEARS = 0.5;
/** Seconds until she begins to turn: by then, light has taken away her shadow, which would turn with her. */
const TURNS_AFTER = 0.2;
/** How long she waits for her cards at most: then she stands beside them. */
const WAITS = 2.5;
/** Seconds from a neighbour's catch until she has gone: his badge is there then. */
const GOES = 1.4;
/** Seconds in which she shrinks at the end. */
const SHRINKS = 0.2;

/** So many times as far as usual she reaches aside before the player's cannon: she swells, and whirls round. */
export const REACHES = 1.3;

/** She leaps so high, swells so much, and is gone after so many seconds, with those bursts. */
const whirling = (leaps: number, swells: number, until: number, ends: Finale['bursts'] = []): Finale => ({
  body: {
    angle: [
      [TURNS_AFTER, 0],
      [CARD_APPEARS, -360, sineInOut],
    ],
    scale: [
      [0, 1],
      [0.12, swells, quadOut],
      [until - SHRINKS, swells],
      [until, 0, sineIn],
    ],
    y: [
      [0, 0],
      [CARD_APPEARS, leaps, quadOut],
    ],
  },
  behind: () => [glow(170, '255,190,80', 0.9)],
  bursts: [[0.2, 110, 'gold'], ...ends],
});

const DEALING = whirling(40, 1.2, WAITS);
/** She stays clear of the neighbour's badge, and light swallows her. */
const BESIDE = whirling(0, 1.05, GOES, [[GOES - SHRINKS, 130, 'gold']]);

export class GoldenFlowerFish extends Fish {
  override reaches = REACHES;

  override die() {
    perform(this, isOwn(this.caughtBy) ? DEALING : BESIDE);
  }
}
