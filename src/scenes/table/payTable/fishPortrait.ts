// A fish as it swims in this room, in a window of its own; of a great one, a small window shows the face.

import { LOOKS } from '../../../core/fish/looks';
import { room } from '../../../core/player/room';
import { Node } from '../../../engine/node';
import type { PictureName, Size } from '../../../ui';
import { hasHead, headOf } from '../../../ui/table';
import { FishUtil } from '../sea/FishUtil';

/** Below this height, nobody could make out the whole of a great one. */
const WHOLE = 90;

/** Puts it into the middle of the place, in place of whoever was there, and no larger than that. */
export async function addFish(place: Node, type: number, [width, height]: Size) {
  const name = String(type);
  if (place.find(name)) return;
  place.clear();
  const holder = place.put(new Node()).place({ name });
  const { skin = '' } = LOOKS[type] ?? {};
  if (height < WHOLE && hasHead(skin)) {
    holder.put(headOf(skin as PictureName, Math.min(width, height)));
    return;
  }
  const fish = await FishUtil.loadFish(type, room.gameTypeId);
  const art = fish?.find('fish');
  if (art && holder.isValid) {
    holder.put(art).at(0, 0, { scale: Math.min(1, width / art.width, height / art.height) });
  }
  fish?.destroy();
}
