// The warehouse: a store of his own beside the bag, behind a second password. In each login it opens only with that.
import { isPasswordOk } from '#core/base/texts';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Password, Transfer, WAREHOUSE } from '#features/bag/rules';
import { opens, sealed } from '../../core/accounts';
import { type Ask, feature } from '../../core/feature';
import { Guesses } from '../../core/guesses';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { savingsOf } from '../../core/savings';
import type { World } from '../../core/world';
import { type Items, itemList } from '../../tables/amounts';
import { itemRow } from '../../tables/items';
import { vipLevelOf } from '../../tables/vip';
import { checkContactCode } from '../account/binding';

const guesses = new Guesses();

/** Refuses whoever has not shown the second password since his login. */
export function needOpenWarehouse(player: Player) {
  if (savingsOf(player).openedIn !== player.logins) throw new Refusal('warehouse_locked');
}

/** Puts things into the store that come from somewhere else than the bag. */
export function putIntoWarehouse(player: Player, items: Items) {
  const store = savingsOf(player).items;
  for (const [id, count] of items) store[id] = (store[id] ?? 0) + count;
  player.trade({}); // the bag stays as it is, but what he owns has changed
}

const contents = (player: Player) => ({
  retCode: Password.accepted,
  item: itemList(Object.entries(savingsOf(player).items).map(([id, count]) => [Number(id), count] as const)),
});

async function knowsPassword(player: Player, world: World, password: string) {
  const kept = savingsOf(player).password;
  if (!kept) throw new Refusal('warehouse_noPassword');
  guesses.begin(player, world.now());
  const isRight = await opens(kept, password);
  if (isRight) guesses.forget(player);
  return isRight;
}

type Change = Pick<Ask<typeof ClientCmd.MODIFY_SECOND_PASSWORD>, 'player' | 'world' | 'body'>;

/** A first password is free; another one needs the old one, or a code from where the account is bound. */
async function changePassword({ player, world, body }: Change) {
  const { SecondPassword, oldSecondPassword, code } = body;
  if (!isPasswordOk(SecondPassword)) throw new Refusal('password_limit');
  const store = savingsOf(player);
  const before = store.password;
  if (before && code) checkContactCode(player, world, code);
  else if (before && !(await knowsPassword(player, world, oldSecondPassword))) throw new Refusal('warehouse_wrongOld');
  const password = await sealed(SecondPassword);
  if (store.password !== before) throw new Refusal('common_serverError'); // another request was faster
  store.password = password;
  return {};
}

/** `words` are the number of an item and how many of it: "100001,500". */
function transfer(player: Player, type: number, words: string) {
  const [, item = 0, count = 0] = /^(\d{6}),(\d{1,12})$/.exec(words)?.map(Number) ?? [];
  const isStored = item === ITEM.gold || itemRow(item)?.storage;
  if ((type !== Transfer.putIn && type !== Transfer.takeOut) || !isStored) throw new Refusal('common_serverError');
  if (type === Transfer.putIn && vipLevelOf(player) < WAREHOUSE.vip) throw new Refusal('storehouse_viplv_insufficient');
  if (type === Transfer.takeOut && player.saved.unlockedCannon < WAREHOUSE.cannon)
    throw new Refusal('WareHouseTakeTips');
  const store = savingsOf(player).items;
  const added = type === Transfer.putIn ? count : -count;
  const left = (store[item] ?? 0) + added;
  if (left < 0) throw new Refusal('common_notEnough');
  if (!Number.isSafeInteger(left)) throw new Refusal('common_serverError'); // nobody could count it any more
  const tr = player.trade({ [item]: -added }); // refuses what the bag lacks
  if (left) store[item] = left;
  else delete store[item];
  return tr;
}

export default feature({
  notices: { flags: { RD_IsTwoPassword: (player) => !!savingsOf(player).password } },
  commands: {
    [ClientCmd.READ_ITEMS_STORANGE]: async ({ player, world, body: { passWord } }) => {
      const login = player.logins;
      if (!(await knowsPassword(player, world, passWord))) return { retCode: Password.wrong };
      savingsOf(player).openedIn = login;
      return contents(player);
    },

    [ClientCmd.IN_OUT_USER_ITEMS_STORANGE]: async ({ player, world, body: { passWord, type, items } }) => {
      const isWrong = !!passWord && !(await knowsPassword(player, world, passWord));
      if (isWrong) throw new Refusal('InputSecPasswordLayer_error');
      if (!passWord) needOpenWarehouse(player);
      const tr = type ? transfer(player, type, items) : undefined;
      return { ...contents(player), tr };
    },

    [ClientCmd.MODIFY_SECOND_PASSWORD]: changePassword,
    [ClientCmd.NEWANDOLD_SECONDPWD]: changePassword,
  },
});
