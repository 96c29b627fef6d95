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
  const medal = new Sprite(undefined, [52, 52]).at(0, 77);
  const rank = text('', 26, { style: 'white', maxWidth: 130 }).at(0, 78);
  const nickName = text('', 16, { style: 'ink', wrap: 147, maxWidth: 132 }).at(0, 17);
  const score = amount('', 24, { maxWidth: 132 }).at(0, -31);
  const prizeIcon = new Sprite(undefined, [52, 52]).at(-34, -73);
  const prizeCount = amount('', 21, { maxWidth: 72, align: 0 }).at(-4, -74);
  const node = group(CELL, ground, medal, rank, nickName, score, prizeIcon, prizeCount);
  return { node, ground, grounds, medal, medals: medals(), rank, nickName, score, prizeIcon, prizeCount };
});
