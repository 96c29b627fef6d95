// The looks of the main cannon: one for everybody, and one for each VIP level.
import { inChinese, type Words } from '../core/translate';
import { keyed } from './keyed';

export interface SkinRow {
  id: number;
  name: string;
  /** The VIP level that it comes with. */
  vip: number;
  /** Barrel, name, shot and net. */
  picIcon: string;
  nameIcon: string;
  shellIcon: string;
  netIcon: string;
}

const NAMES: readonly Words[] = [
  ['新手炮', '新手砲', 'Starter'],
  ['碧波炮', '碧波砲', 'Blue Wave'],
  ['樱花炮', '櫻花砲', 'Cherry Blossom'],
  ['翡翠炮', '翡翠砲', 'Jade'],
  ['幻翼炮', '幻翼砲', 'Phantom Wing'],
  ['烈焰炮', '烈焰砲', 'Blaze'],
  ['冰晶炮', '冰晶砲', 'Ice Crystal'],
  ['海神炮', '海神砲', 'Sea God'],
  ['雷霆炮', '雷霆砲', 'Thunder'],
  ['帝王炮', '帝王砲', 'Emperor'],
];

export const SKINS = NAMES.map(
  (name, id): SkinRow => ({
    id,
    name: inChinese(name),
    vip: id,
    picIcon: `p_cannon_${id}`,
    nameIcon: `name_cannon_${id}`,
    shellIcon: `s_cannon_${id}`,
    netIcon: `n_cannon_${id}`,
  }),
);

/** `cannon_skin_list` */
export const SKIN_TABLE = keyed(SKINS, 'id');
export const skinRow = (id: number): SkinRow | undefined => SKIN_TABLE[id];
