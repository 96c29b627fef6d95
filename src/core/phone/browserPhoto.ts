// Photos where there is no phone around the game: the browser offers its camera or its files, the game server keeps them.

import { platform } from '#engine/platform';
import { GlobalConfig } from '../base/GlobalConfig';
import { GameUtil } from '../player/GameUtil';

/** Faces are square; this many pixels wide. */
const SIDE = 256;

/** Lets the player choose; the middle of the photo, or nothing when he changes his mind or it is no picture. */
export function choosePhoto(camera: boolean) {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (camera) input.capture = 'user';
  input.hidden = true;
  document.body.append(input); // iPhones may forget one that is in no page, and the photo with it
  const chosen = new Promise<Blob | null>((resolve) => {
    input.oncancel = () => resolve(null);
    input.onchange = () => resolve(input.files?.[0] ? middleOf(input.files[0]).catch(() => null) : null);
    input.click();
  });
  return chosen.finally(() => input.remove());
}

async function middleOf(file: File) {
  const photo = await createImageBitmap(file);
  const side = Math.min(photo.width, photo.height);
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SIDE;
  const ctx = canvas.getContext('2d')!;
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(photo, (photo.width - side) / 2, (photo.height - side) / 2, side, side, 0, 0, SIDE, SIDE);
  photo.close();
  return new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.85));
}

/** The address under which everybody sees the photo; nothing when the server does not take it. */
export async function storePhoto(photo: Blob): Promise<string | undefined> {
  const headers = { 'Content-Type': photo.type, token: GameUtil.instance.token ?? '' };
  try {
    const response = await platform.fetch(`${GlobalConfig.web_url}/avatar`, { method: 'POST', headers, body: photo });
    return response.ok ? (await response.json()).address : undefined;
  } catch {
    return undefined;
  }
}
