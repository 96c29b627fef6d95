// The looks of the main cannon: one for everybody, and one for each VIP level.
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

export const SKINS = [
  '新手炮',
  '碧波炮',
  '樱花炮',
  '翡翠炮',
  '幻翼炮',
  '烈焰炮',
  '冰晶炮',
  '海神炮',
  '雷霆炮',
  '帝王炮',
].map(
  (name, id): SkinRow => ({
    id,
    name,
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
