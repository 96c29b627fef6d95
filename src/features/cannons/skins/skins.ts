// How cannons, shots and nets look: the server's table gives each skin its icons, and here they lead to the art.
import { cachedTable, getJsonByFileName } from '../../../core/base/tables';
import { room } from '../../../core/player/room';
import type { CannonName } from '../../../ui/table';

/** A row of the table "cannon_skin_list", as far as the table shows it. */
interface SkinRow {
  /** Barrel, shot and net. */
  picIcon: string;
  shellIcon: string;
  netIcon: string;
}

type SkinTable = Readonly<Record<string, SkinRow>>;

const TABLE = 'cannon_skin_list';

/** By the end of the icon's name, which barrel, shot and net of a skin share. */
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
  // the energy room: its shots and its cannon
  10: 'crystal',
  12: 'crystal',
};

/** Whoever has a skin that nobody knows still has a cannon. */
const PLAIN: CannonName = 'starter';

/** Of an icon, as the tables name it. */
export const lookOf = (icon = '') => LOOKS[icon.slice(icon.lastIndexOf('_') + 1)] ?? PLAIN;

/** Once it is there, every skin has its own look. */
export const loadSkins = () => getJsonByFileName<SkinTable>(TABLE);

const rowOf = (skin: number) => cachedTable<SkinTable>(TABLE)?.[skin];

/** In the energy room all cannons are the same. */
export const cannonLook = (skin: number) => lookOf(room.checkEnergyGame() ? 'p_cannon_12' : rowOf(skin)?.picIcon);

export const shotLook = (skin: number) => lookOf(room.checkEnergyGame() ? 's_cannon_10' : rowOf(skin)?.shellIcon);

/** Crazy fire and the free gun have shots of their own, whatever the cannon. */
export const CRAZY_SHOT: CannonName = 'blaze';
export const FREE_SHOT: CannonName = 'starter';

/** In place of a skin: the net of crazy fire. */
export const CRAZY_SKIN = 100;

export const netLook = (skin: number) =>
  skin === CRAZY_SKIN ? CRAZY_SHOT : lookOf(room.checkEnergyGame() ? 'n_cannon_10' : rowOf(skin)?.netIcon);
