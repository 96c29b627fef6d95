// The skills of the table: who may use which, what it costs, and what it does to the sea. All at the table are told.

import { FishConfig } from '#core/fish/FishConfig';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill, SkillStatus } from '#core/proto/enums';
import { feature } from '../core/feature';
import type { Player, Treasure } from '../core/player';
import { Refusal } from '../core/refusal';
import { placeOf, type Seat, type Table } from '../core/table';
import { equip, priceOf } from '../sea/equipped';
import { type Sea, seaOf } from '../sea/sea';
import { began, isResting } from '../sea/uses';
import { itemRow } from '../tables/items';
import { SKILLS, type SkillRow, skillRow } from '../tables/skills';
import { vipLevelOf } from '../tables/vip';
import { giveBack, noteCall } from './calls';

/** Whether the fish that was called still swims. */
type Swims = () => boolean;
type Effect = (sea: Sea, seat: Seat, skill: SkillRow, giveBack: () => void) => Swims | undefined;

/** What a skill does to the sea; the others only change how a seat fires. */
const EFFECTS: Readonly<Record<string, Effect>> = {
  [Skill.freeze]: (sea, _, { cd }) => void sea.freeze(cd * FishConfig.FramesPerSecond),
  [Skill.lamp]: (sea, { chairId }, _, giveBack) => {
    const called = sea.summon(chairId, giveBack);
    return () => sea.swimmers.some(({ mainId }) => mainId === called);
  },
  [Skill.horn]: (sea) => {
    sea.callPiranha();
    return () => sea.hasPiranha;
  },
};

/** Warheads and the nuclear bomb are paid when they are dropped. */
const isBomb = ({ id, skillGroup }: SkillRow) => id === Skill.nuke || skillGroup > 0;

/** A skill as this player can pay for it: diamonds take the place of an item that he may buy. */
function offered(player: Player, skill: SkillRow): SkillRow {
  const { bVip = 0 } = itemRow(Number.parseInt(skill.itemCosts, 10)) ?? {};
  const level = vipLevelOf(player);
  return level >= skill.vip && level < bVip ? { ...skill, itemSecondCost: '0' } : skill;
}

const offers = (player: Player) => ({ items: SKILLS.map((skill) => offered(player, skill)) });

/** What this use costs; throws when the player may not have it. */
function admit(player: Player, { roomType }: Table, sea: Sea, skill: SkillRow) {
  const { id, vip, openCanon, hiddenPoses } = skill;
  if (hiddenPoses.split(',').includes(String(roomType))) throw new Refusal('lamp_Error');
  if (id === Skill.horn && sea.hasPiranha) throw new Refusal('piranha_popUp8');
  if (vipLevelOf(player) < vip) throw new Refusal('BulletItem_wrong3', [vip]);
  const price = priceOf(player, offered(player, skill));
  if (price[ITEM.diamond] && player.saved.unlockedCannon < openCanon)
    throw new Refusal('BulletItem_wrong', [openCanon]);
  return price;
}

/** Some contests give crazy fire away, so many times. */
function takeFree({ score }: Seat, { id }: SkillRow) {
  if (id !== Skill.crazy || !score?.freeRage) return false;
  score.freeRage--;
  return true;
}

export default feature({
  on: {
    paid: (player, _, world) => {
      const session = world.sessionOf(player);
      if (session?.place) session.push(ClientCmd.SKILL_STATUS_LIST, offers(player)); // he may have reached a VIP level
    },
  },
  commands: {
    [ClientCmd.SKILL_STATUS_LIST]: ({ player }) => offers(player),

    [ClientCmd.SKILL_USE]: ({ world, player, session, body: { id } }) => {
      const { table, seat } = placeOf(session);
      const skill = skillRow(id);
      if (!skill) throw new Refusal('lamp_Error');
      const now = world.now();
      if (isResting(seat, skill, now)) return { id, status: SkillStatus.tooEarly };

      const sea = seaOf(table, world);
      const price = takeFree(seat, skill) ? {} : admit(player, table, sea, skill);
      let tr: Treasure | undefined;
      if (isBomb(skill)) equip(table, seat, { skill, price });
      else tr = player.trade(price);
      began(seat, id, now);
      if (!isBomb(skill)) player.did('usedSkill', { skill: id });
      table.tell(ClientCmd.GAMESERVER_USE_SKILL_OTHER, { id, chairId: seat.chairId }, seat);
      const payBack = () => call && giveBack(player, call); // later, if the fish that is called now is sent away
      const swims = EFFECTS[id]?.(sea, seat, skill, payBack);
      const call = swims && noteCall(player, price, () => world.rooms.tables.includes(table) && swims(), world);
      return { id, status: SkillStatus.started, tr };
    },
  },
});
