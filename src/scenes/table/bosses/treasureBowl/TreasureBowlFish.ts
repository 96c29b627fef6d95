// The treasure bowl in the sea. It boils over with gold when it is caught. The player's jumps to where its prize game shows it; light swallows
// a neighbour's.

import { isOwn } from '#core/player/GameUtil';
import type { FishStateItem } from '#core/proto/schema';
import type { Key, Track } from '#engine/clips';
import { backOut, quadOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { delay, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import { CENTRE } from '../../effects/heights';
import { fountain } from '../../effects/winnings';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds for which it boils before the jump. */
const BOILS = 0.3;
/** Seconds of the jump. */
const LEAPS = 0.42;
/** Seconds until its game comes: the winner reads meanwhile what he has caught. */
export const GAME = 1.4;
/** Seconds after that until the bowl of the prize game has taken the place of this one, at the latest. */
const STAYS = 0.5;
/** How far above the middle of the sea the prize game shows the bowl. */
const ABOVE = 104;
/** Scale at which the prize game shows it. */
const GROWS_TO = 1.42;
/** Seconds after which light has swallowed a neighbour's. */
const GONE = 1.15;

const LANDS = BOILS + LEAPS;
const ENDS = GAME + STAYS;

/** It can hardly hold its gold: it rocks, and is pressed together and stretched. */
const BOILING = {
  angle: [
    [0, 0],
    [0.07, 14],
    [0.15, -14],
    [0.23, 10],
    [BOILS, 0],
  ],
  scaleX: [
    [0, 1],
    [0.1, 1.2, quadOut],
    [BOILS, 0.86],
  ],
  scaleY: [
    [0, 1],
    [0.1, 0.74, quadOut],
    [BOILS, 1.24, backOut],
  ],
} satisfies Track;

/** Seconds for each time that it rocks to one side after that. */
const ROCKS = 0.11;
const rocking = (from: number, until: number): Key[] => [
  ...Array.from({ length: Math.floor((until - from) / ROCKS) }, (_, i): Key => [from + i * ROCKS, i % 2 ? 5 : -5]),
  [until, 0],
];

const behind = () => [glow(220, '255,206,90', 1), new Node().add(fountain(60, [0.35, 0.7])).at(0, 50)];

/** The winner's becomes as large as his game shows it, and waits there. */
const grown: readonly Key[] = [
  [LANDS, GROWS_TO],
  [ENDS, GROWS_TO],
];
const OWN: Finale = {
  body: {
    angle: [...BOILING.angle, [LANDS, 0], ...rocking(LANDS + ROCKS, GAME)],
    scaleX: [...BOILING.scaleX, ...grown],
    scaleY: [...BOILING.scaleY, ...grown],
    opacity: [
      [ENDS - 0.2, 1],
      [ENDS, 0],
    ],
  },
  behind,
};

const swallowed: readonly Key[] = [
  [BOILS + 0.15, 1],
  [GONE - 0.25, 1],
  [GONE - 0.1, 1.15, sineOut],
  [GONE, 0, sineIn],
];
const NEIGHBOURS: Finale = {
  body: {
    angle: [...BOILING.angle, ...rocking(BOILS + ROCKS, GONE - 0.2)],
    scaleX: [...BOILING.scaleX, ...swallowed],
    scaleY: [...BOILING.scaleY, ...swallowed],
  },
  behind,
  bursts: [[GONE - 0.1, 130, 'gold']],
};

export class TreasureBowlFish extends Fish {
  override shines() {
    return isOwn(this.caughtBy) ? GAME : GONE;
  }

  override die(_state?: FishStateItem, chairId = -1) {
    const isMine = isOwn(chairId);
    perform(this, isMine ? OWN : NEIGHBOURS);
    const leap = moveTo(LEAPS, CENTRE.x, CENTRE.y + ABOVE, sineInOut);
    if (isMine) this.node.run(sequence(delay(BOILS), leap));
  }
}
