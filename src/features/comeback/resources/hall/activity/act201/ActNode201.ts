/*
 * Builds the page of daily gifts: six cells in a grid, each with its ground, icon, count, light,
 * shade and a plate that names the day. The cells start without a gift; Act201 fills them through
 * GiftDay's `show` once the server has answered. The returned keys must match the fields of the
 * two classes.
 */
import { built, prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, aura, face, glow, glowing, grid, group, moving, pill, text, tick, wordsOf } from '#ui';
import { rowFace } from '#ui/surfaces';
import { Act201 } from '../../../../Act201';
import { GiftDay } from '../../../../GiftDay';

const DAYS = 6;
const DAY = [216, 222] as const;

const giftDay = (day: number) =>
  built(GiftDay, () => {
    const [width, height] = DAY;
    const ground = face(rowFace('open', height), DAY);
    const icon = new Sprite(undefined, [104, 104]);
    const number = amount('', 22, { maxWidth: width - 24 });
    const light = moving(aura(width, height, 12), glowing(1.2));
    const dimMask = group(DAY, pill(DAY, { fill: 'rgba(8,30,72,.55)', line: 'rgba(0,0,0,0)', radius: 20 }), tick(70));
    // hidden until the server has told which gifts can be taken
    for (const state of [light, dimMask]) state.active = false;
    const name = text(wordsOf('comeback_day', [day]), 19, { style: 'white', maxWidth: 130 });
    const plate = group([150, 34], pill([150, 34], { fill: '#1459a8', line: '#ffd764' }), name).at(0, height / 2 - 24);
    const node = group(DAY, light, ground, glow(70).at(0, 2), icon.at(0, 2), number.at(0, -82), dimMask, plate);
    return { node, ground, icon, number, light, dimMask };
  });

export default prefab(Act201, () => {
  const giftCells = Array.from({ length: DAYS }, (_, i) => giftDay(i + 1));
  // The order of the cells matters, since Act201 pairs them with the server's entries by index.
  // Three cells of 216 with two gaps of 14 take 676 of the 702 in width.
  return { node: group([702, 470], grid(3, 14).add(...giftCells)), giftCells };
});
