import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, face, group, type Size, text } from '#ui';
import { rowFace } from '#ui/surfaces';
import { ArenaBigAwardMatchItemCell } from '../../../ArenaBigAwardMatchItemCell';
import { medals } from '../../../contestArt';

export const CELL: Size = [148, 208];

export default prefab(ArenaBigAwardMatchItemCell, () => {
  const grounds = [
    rowFace('ready', CELL[1]),
    rowFace('ready', CELL[1]),
    rowFace('ready', CELL[1]),
    rowFace('open', CELL[1]),
  ];
  const ground = face(grounds[0]!, CELL);
  const medal = new Sprite(undefined, [62, 62]).at(0, 66);
  const rank = text('', 26, { style: 'white', maxWidth: 130 }).at(0, 68);
  const nickName = text('', 19, { style: 'ink', maxWidth: 142 }).at(0, 16);
  const score = amount('', 24, { maxWidth: 132 }).at(0, -22);
  const prizeIcon = new Sprite(undefined, [60, 60]).at(-34, -66);
  const prizeCount = amount('', 21, { maxWidth: 72, align: 0 }).at(-4, -68);
  const node = group(CELL, ground, medal, rank, nickName, score, prizeIcon, prizeCount);
  return { node, ground, grounds, medal, medals: medals(), rank, nickName, score, prizeIcon, prizeCount };
});
