// The bomb that a seat has ready to drop. It costs nothing until then: who puts it away again has lost nothing.
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Changes, Player } from '../core/player';
import { Refusal } from '../core/refusal';
import type { Seat, Table } from '../core/table';
import type { SkillRow } from '../tables/skills';

interface Bomb {
  readonly skill: SkillRow;
  /** As it was agreed when the bomb was made ready. */
  readonly price: Changes;
}

const equipped = new WeakMap<Seat, Bomb>();

export const equippedOf = (seat: Seat) => equipped.get(seat);
export const unequip = (seat: Seat) => void equipped.delete(seat);

/** One at a time: another one takes its place. */
export function equip(table: Table, seat: Seat, bomb: Bomb) {
  if (equipped.has(seat)) putAway(table, seat);
  equipped.set(seat, bomb);
}

/** All at the table are told, the one named last excepted. */
export function putAway(table: Table, seat: Seat, except?: Seat) {
  unequip(seat);
  table.tell(ClientCmd.CANCEL_BOMB_EQUIPED_STATE, { chairId: seat.chairId }, except);
}

/** What a use of a skill costs this player: its item, or, if he has none, what can be paid instead. */
export function priceOf(player: Player, { itemCosts, itemSecondCost }: SkillRow): Changes {
  const prices = [itemCosts, itemSecondCost].map((price) => price.split(',').map(Number));
  // without a count it is free
  if (!prices[0]?.[1]) return {};
  for (const [item = 0, count = 0] of prices) if (count && player.count(item) >= count) return { [item]: -count };
  throw new Refusal('common_notEnough');
}
