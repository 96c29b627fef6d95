// Shows pictures from the web, such as the faces of other players.

import type { Sprite } from '#engine/sprite';
import { webPicture } from '#engine/webpicture';
import { portraitOf } from '#ui';
import { GlobalConfig } from './GlobalConfig';

/** What each sprite is to show; an earlier picture may arrive later. */
const wanted = new WeakMap<Sprite, string>();

/** Puts the picture into the sprite once it is there. Whatever cannot be shown changes nothing, and gives false. */
export async function loadUrlTexture(address: string | null | undefined, sprite: Sprite) {
  wanted.set(sprite, address ?? '');
  if (!address) return false;
  const picture = await webPicture(new URL(address, `${GlobalConfig.web_url}/`).href);
  if (picture && sprite.isValid && wanted.get(sprite) === address) sprite.picture = picture;
  return !!picture;
}

/** Shows a player's face: one of the portraits, until his own picture is there. He may have none, or it may be gone. */
export function showFace(sprite: Sprite, userId: number, address: string | null = null) {
  sprite.picture = portraitOf(userId);
  void loadUrlTexture(address === '0' ? null : address, sprite);
}
