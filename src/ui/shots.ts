// What leaves a cannon: bullets, and nets that open where these hit.
import { pictureFrom, rowsFrom } from '#engine/picture';
import { face } from './basics';
import { type CannonName, weaponOf } from './cannons';
import NETS from './cast/nets/net.webp';
import { byName } from './figures/sheets';
import { once } from './paint';

const FILES = byName(
  import.meta.glob<string>('./cast/cannons/*Shot.webp', { eager: true, import: 'default', query: '?url' }),
);

/** As it was modelled, its nose at the top. */
export const bulletFace = (name: CannonName) => pictureFrom(FILES[`${name}Shot`]!, 40, 60);

/** A bullet that flies upwards; its place is the tip. */
export function bullet(name: CannonName = 'starter') {
  const shot = face(bulletFace(name));
  shot.setAnchor(0.5, 0.86);
  return shot;
}

/** Pictures of a net, side by side on their sheet. */
const STAGES = 4;
/** A net of rope, as it was modelled: from wide open to tied up. It is pale, and dyed in the colour of its cannon. */
const netStages = once(() => rowsFrom(NETS, STAGES, STAGES, 128, 128));

/** The colour that tints the net of a cannon. */
export function netDye(name: CannonName) {
  const [red = 0, green = 0, blue = 0] = weaponOf(name).net.split(',').map(Number);
  return (red << 16) | (green << 8) | blue;
}

/** The net of a cannon, wide open. */
export function net(name: CannonName = 'starter', radius = 50) {
  const it = face(netStages()[0]!, [radius * 2, radius * 2]);
  it.tint = netDye(name);
  return it;
}
