// A fish as it swims in this room, in a window of its own.
import { Node } from '../../engine/node';
import { LoginManager } from '../../player/LoginManager';
import type { Size } from '../../ui';
import { FishUtil } from '../sea/FishUtil';

/** Puts it into the middle of the place, in place of whoever was there, and no larger than that. */
export async function addFish(place: Node, type: number, [width, height]: Size) {
  const name = String(type);
  if (place.find(name)) return;
  place.clear();
  const holder = place.put(new Node()).place({ name });
  const fish = await FishUtil.loadFish(type, LoginManager.gameTypeId);
  const art = fish?.find('fish');
  if (art && holder.isValid) {
    holder.put(art).at(0, 0, { scale: Math.min(1, width / art.width, height / art.height) });
  }
  fish?.destroy();
}
