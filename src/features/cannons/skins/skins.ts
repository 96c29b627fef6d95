// Which figure each skin has: the server's table names icons for the cannon, its shots and its net, and the names of the icons
// lead to the figures.
import { cachedTable, getJsonByFileName } from '#core/base/tables';
import { room } from '#core/player/room';
import type { CannonName } from '#ui/table';

/** The columns of the table "cannon_skin_list" that are needed at a table. */
interface SkinRow {
  /** The icons of the cannon, the shot and the net. */
  picIcon: string;
  shellIcon: string;
  netIcon: string;
}

type SkinTable = Readonly<Record<string, SkinRow>>;

const TABLE = 'cannon_skin_list';

/** The figure by the number at the end of an icon's name, which is the same for the cannon, the shot and the net of a skin. */
const LOOKS: Readonly<Record<string, CannonName>> = {
  0: 'starter',
  1: 'wave',
  2: 'blossom',
  3: 'jade',
  4: 'phantom',
  5: 'blaze',
  6: 'ice',
  7: 'sea',
  8: 'thunder',
  9: 'emperor',
  // the shots and the cannon of the energy room
  10: 'crystal',
  12: 'crystal',
};

/** The figure for skins that this list doesn't know. */
const PLAIN: CannonName = 'starter';

/** The figure that belongs to an icon's name. */
export const lookOf = (icon = '') => LOOKS[icon.slice(icon.lastIndexOf('_') + 1)] ?? PLAIN;

/** Loads the table of skins. Until it is there, every cannon has the plain figure. */
export const loadSkins = () => getJsonByFileName<SkinTable>(TABLE);

const rowOf = (skin: number) => cachedTable<SkinTable>(TABLE)?.[skin];

/** The figure of a cannon. In the energy room, all cannons look the same. */
export const cannonLook = (skin: number) => lookOf(room.checkEnergyGame() ? 'p_cannon_12' : rowOf(skin)?.picIcon);

export const shotLook = (skin: number) => lookOf(room.checkEnergyGame() ? 's_cannon_10' : rowOf(skin)?.shellIcon);

/** The shots of crazy fire and of the free gun, which look the same from every cannon. */
export const CRAZY_SHOT: CannonName = 'blaze';
export const FREE_SHOT: CannonName = 'gatling';

/** The number that stands in place of a skin for the net of crazy fire. */
export const CRAZY_SKIN = 100;

export const netLook = (skin: number) =>
  skin === CRAZY_SKIN ? CRAZY_SHOT : lookOf(room.checkEnergyGame() ? 'n_cannon_10' : rowOf(skin)?.netIcon);
