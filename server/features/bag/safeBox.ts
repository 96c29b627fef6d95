// Safe boxes: items leave the bag and wait for whoever knows their code. What nobody fetches goes to its owner's warehouse.
import { randomInt } from 'node:crypto';
import { DAY, HOUR } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BoxStatus, SAFE_BOX } from '#features/bag/rules';
import { feature } from '../../core/feature';
import { lookUp } from '../../core/guesses';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { World } from '../../core/world';
import { changes, type Items, itemList, merged } from '../../tables/amounts';
import { itemRow } from '../../tables/items';
import { vipLevelOf } from '../../tables/vip';
import { needOpenWarehouse, putIntoWarehouse } from './warehouse';

const KEPT = 15 * DAY;
/** How many fetched boxes stay in their owner's list. */
const REMEMBERED = 50;

interface Box {
  readonly code: string;
  readonly owner: number;
  readonly items: Items;
  readonly at: number;
  fetchedBy?: number;
  fetchedAt?: number;
}

/** Characters of a code, without those that look alike. Codes have ten of them, which tells them from gift codes. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const newCode = () => Array.from({ length: 10 }, () => LETTERS[randomInt(LETTERS.length)]).join('');

/** All of them, the newest first. Those whose time is over go back on the way. */
function boxesOf(world: World) {
  const shelf = world.shared.keep('safeBoxes', () => ({ boxes: [] as Box[] }));
  for (const box of shelf.boxes) {
    if (box.fetchedAt || world.now() < box.at + KEPT) continue;
    const owner = world.accounts.get(box.owner);
    if (owner) giveBack(box, owner, box.at + KEPT);
  }
  return shelf;
}

function giveBack(box: Box, owner: Player, at: number) {
  Object.assign(box, { fetchedBy: owner.id, fetchedAt: at });
  putIntoWarehouse(owner, box.items);
}

/** What comes from the client, each kind once; refuses what may not be handed on. */
function checked(wanted: readonly { id: number; count: number }[]): Items {
  const isFine = ({ id, count }: { id: number; count: number }) =>
    Number.isSafeInteger(count) && count > 0 && !!itemRow(id)?.canGive;
  if (!wanted.length) throw new Refusal('SafeBoxIsEmpty');
  if (!wanted.every(isFine)) throw new Refusal('common_serverError');
  const items = merged(wanted.map(({ id, count }) => [id, count]));
  if (items.length > SAFE_BOX.kinds) throw new Refusal('SafeBoxIsFull');
  return items;
}

export default feature({
  start: (world) => world.every(HOUR, () => void boxesOf(world)),
  commands: {
    [ClientCmd.REQ_SECURITYBOX_PUTITEMS]: ({ player, world, body }) => {
      needOpenWarehouse(player);
      if (vipLevelOf(player) < SAFE_BOX.vip) throw new Refusal('OpenSafeBoxNeedVip');
      const items = checked(body.items);
      const shelf = boxesOf(world);
      const tr = player.trade(changes(items, -1));
      const box: Box = { code: newCode(), owner: player.id, items, at: world.now() };
      shelf.boxes.unshift(box);
      const over = shelf.boxes.filter((one) => one.owner === player.id && one.fetchedAt).slice(REMEMBERED);
      shelf.boxes = shelf.boxes.filter((one) => !over.includes(one));
      return { code: box.code, tr };
    },

    [ClientCmd.REQ_SECURITYBOX_RECORDS]: ({ player, world }) => {
      needOpenWarehouse(player); // whoever reads the codes could fetch what is in the boxes
      const own = boxesOf(world).boxes.filter(({ owner }) => owner === player.id);
      return {
        records: own.map(({ code, items, at, fetchedBy, fetchedAt }) => ({
          inTime: at,
          items: itemList(items),
          status: fetchedAt ? BoxStatus.fetched : BoxStatus.stored,
          fetchCode: code,
          fetchUser: fetchedBy,
          fetchTime: fetchedAt,
        })),
      };
    },

    /** Its owner gets it back into his warehouse, anybody else into his bag. */
    [ClientCmd.REQ_SECURITYBOX_FETCH]: ({ player, world, body }) => {
      const code = body.code.trim().toUpperCase();
      const { boxes } = boxesOf(world);
      const own = boxes.find((box) => box.code === code && box.owner === player.id);
      const box = own ?? lookUp(player, code, () => boxes.find((one) => one.code === code));
      if (box.fetchedAt) throw new Refusal('safeBox_isFetched');
      const item = itemList(box.items);
      if (own) {
        giveBack(box, player, world.now());
        return { item, isReturned: true };
      }
      Object.assign(box, { fetchedBy: player.id, fetchedAt: world.now() });
      return { item, tr: player.give(box.items) };
    },
  },
});
