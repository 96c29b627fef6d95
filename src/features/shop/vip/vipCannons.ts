// The cannons that come with a VIP level.
import { getJsonByFileName } from '#core/base/tables';
import { lookOf } from '../../cannons/skins/skins';

interface SkinRow {
  vip: number;
  picIcon: string;
}

/** The figures of these cannons, in the order of the table. */
export async function cannonsOf(level: number) {
  const skins = await getJsonByFileName<Record<string, SkinRow>>('cannon_skin_list');
  return Object.values(skins ?? {}).flatMap(({ vip, picIcon }) => (vip === level ? [lookOf(picIcon)] : []));
}
