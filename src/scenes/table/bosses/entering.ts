// An entrance for bosses that have no animation for it: they get the stage as they swim into sight.
import type { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import { Spotlight } from '../sea/Spotlight';

/**
 * Gives the boss the stage for so many seconds from the moment it can be seen, and calls `act` then. A player who sits down later
 * sees no entrance.
 */
export function makeEntrance(fish: Fish, seconds: number, act?: () => void) {
  const { node } = fish;
  let wasAway = false;
  const look = () => {
    const isSeen = node.get(FishTrack)?.isAct && !fish.isFishOutScreen();
    if (!isSeen) {
      wasAway = true;
      return;
    }
    fish.unschedule(look);
    if (!wasAway || fish.isDie) return;
    Spotlight.instance?.enter(node);
    act?.();
    fish.scheduleOnce(() => fish.isDie || Spotlight.instance?.leave(node), seconds);
  };
  fish.schedule(look);
}
