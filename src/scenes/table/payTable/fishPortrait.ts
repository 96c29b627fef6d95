// Shows a fish in a small place, as it looks in this room. A long serpent shows only its face, and if the place is very
// small, other large fish do so, too.

import { LOOKS } from '#core/fish/looks';
import { room } from '#core/player/room';
import { Node } from '#engine/node';
import type { PictureName, Size } from '#ui';
import { hasHead, headOf, isSerpent } from '#ui/table';
import { FishUtil } from '../sea/FishUtil';

/** Below this height, only the face of a large fish is shown. */
const WHOLE = 90;

/** Puts the fish in the middle of a place, and makes it small enough to fit. It replaces any other fish there. */
export async function addFish(place: Node, type: number, [width, height]: Size) {
  const name = String(type);
  if (place.find(name)) return;
  place.clear();
  const holder = place.put(new Node()).place({ name });
  const { skin = '' } = LOOKS[type] ?? {};
  if (isSerpent(skin) || (height < WHOLE && hasHead(skin))) {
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
