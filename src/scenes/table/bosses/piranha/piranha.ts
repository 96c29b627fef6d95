// The big piranha, which comes when a player calls it. Players can't fire while it shows itself.

import { ConstantVals } from '#core/base/ConstantVals';
import { bent, type Track } from '#core/fish/tracks/curve';
import { isOwn } from '#core/player/GameUtil';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { clamp, WIDTH } from '#engine/geometry';
import { CENTRE } from '../../effects/heights';
import { untilSeen } from '../../sea/banners';
import { Spotlight } from '../../sea/Spotlight';
import type { Boss } from '../Boss';
import { BossPiranha } from './BossPiranha';
import { huntLeft } from './Hunt';
import { PiranhaEvent } from './PiranhaEvent';
import { showDrops } from './piranhaShows';
import { bigOne, isInSum, showPiranhaGreen, smallPiranhaLeave } from './seats';
import { piranha } from './species';

/** Seconds for which the sea boils in the dark until the piranha comes up. */
const BOILS = 0.6;

/** How far from the middle of the sea it turns round, and how much earlier it does so than its way says. */
const TURNS_AT = 360;
const EARLIER = 40;

/** Its way, a little narrower: its jaws stay clear of the buttons. */
const clearOfButtons = (way: Track) =>
  bent(way, ([x, ...more]) => [x - clamp((x - WIDTH / 2) / TURNS_AT, -1, 1) * EARLIER, ...more]);

function boil() {
  Spotlight.instance?.darken(BOILS + 0.3);
  void showPiranhaGreen(CENTRE, 2, Spotlight.instance?.node);
}

export default {
  type: piranha.type,
  Fish: BossPiranha,
  Part: PiranhaEvent,
  isNeverLate: true,
  music: AudioManager.PIRANHA_BG,
  countDown: 'game/table/room4/piranhaCountDown',
  arrive: (sea, fish) => {
    bigOne.caught = null;
    bigOne.held = bigOne.held.map((gold, chair) => {
      if (huntLeft(fish) > 0) return 0;
      return isOwn(chair) ? gold : Number.NaN; // what neighbours had lost before is unknown
    });
    fish.track = clearOfButtons(fish.track);
    if (huntLeft(fish) > 0) sea.scheduleOnce(boil, Math.max(0, untilSeen(fish) - BOILS));
  },
  end: (sea) => void smallPiranhaLeave(sea),
  tellsWinner: true,
  isSummed: () => true,
  paysItself: isInSum,
  letsFall: (things, chairId) =>
    isOwn(chairId) ? bigOne.prey.length > 0 && bigOne.things.push(...things) > 0 : showDrops(things, chairId),
  farewell: () => bus.emit(ConstantVals.PIRANHA_COMING, false),
} satisfies Boss;
