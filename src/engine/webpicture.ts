// Pictures from anywhere: nobody knows beforehand what such an address leads to, so it is looked at before it is shown.
import { canvasTexture } from './painting';
import { Picture, warnOnce } from './picture';
import { platform } from './platform';

const MOST_BYTES = 2_000_000;
/** Larger ones are made smaller. */
const MOST_SIDE = 512;
/** Pictures that the page keeps at hand. */
const AT_HAND = 30;
/** Pictures that the browser keeps for the next visit. */
const KEPT = 200;
/** Where it keeps them. */
const STORE = 'web-pictures';

/** The latest at the end. */
const known = new Map<string, Promise<Picture | null>>();

/** The picture at an address, or null when there is none that can be shown. */
export function webPicture(address: string) {
  let picture = known.get(address);
  if (!picture) {
    picture = look(address).catch((error: Error) => {
      known.delete(address); // it may be there another time
      warnOnce(`The picture ${new URL(address).host} offers cannot be shown: ${error.message}`);
      return null;
    });
  }
  known.delete(address);
  known.set(address, picture);
  const [oldest] = known.keys();
  if (known.size > AT_HAND) known.delete(oldest!);
  return picture;
}

async function look(address: string) {
  const isInline = address.startsWith('data:image/'); // small pictures come within their address
  if (!isInline && !/^https?:/.test(address)) throw new Error('no web address');
  const store = isInline ? undefined : await globalThis.caches?.open(STORE).catch(() => undefined);
  const kept = await store?.match(address);
  const response = kept ?? (await platform.fetch(address, { credentials: 'omit', referrerPolicy: 'no-referrer' }));
  if (response.status !== 200) throw new Error(`status ${response.status}`);
  if (Number(response.headers.get('content-length')) > MOST_BYTES) throw new Error('too large');
  const copy = kept ? undefined : response.clone();
  const blob = await response.blob();
  if (blob.size > MOST_BYTES) throw new Error('too large');
  const picture = shrink(await createImageBitmap(blob));
  if (store && copy) void keep(store, address, copy);
  return picture;
}

function shrink(bitmap: ImageBitmap) {
  const scale = Math.min(1, MOST_SIDE / Math.max(bitmap.width, bitmap.height));
  const [width, height] = [bitmap.width * scale, bitmap.height * scale];
  const texture = canvasTexture(width, height, (ctx) => ctx.drawImage(bitmap, 0, 0, width, height));
  bitmap.close();
  return new Picture(texture);
}

async function keep(store: Cache, address: string, response: Response) {
  await store.put(address, response).catch(() => {});
  const addresses = await store.keys();
  for (const old of addresses.slice(0, -KEPT)) await store.delete(old);
}
