// Bombs that wait at a seat for their target: warheads, which fly at one fish, and the nuclear bomb, which takes all around
// it. They always hit, and what they pay depends on themselves and not on the fish.

import { isBoss, isSpecial } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType, ScoreType, Skill } from '#core/proto/enums';
import { gainExp } from '../../core/experience';
import { type Ask, feature } from '../../core/feature';
import type { Changes } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { placeOf, type Table } from '../../core/table';
import type { World } from '../../core/world';
import { equippedOf, putAway, unequip } from '../../sea/equipped';
import { WORLD_BOSSES } from '../../sea/plan';
import { kindOf } from '../../sea/prizeKinds';
import { fillPool } from '../../sea/prizePool';
import { balancesOf } from '../../sea/purse';
import { seaOf } from '../../sea/sea';
import type { Swimmer } from '../../sea/shoal';
import { worldBossOf } from '../../sea/worldBoss';
import { coinOf } from '../../tables/rooms';
import { NUKE_WORTH, WARHEADS } from '../../tables/warheads';

const { GAMESERVER_BOMB_FISH, GAMESERVER_BOMB_FISH_OTHER, GAMESERVER_CATCH_SPE_FISH_OTHER } = ClientCmd;
const { Bomb_FishDie, Nuclear_FishDie } = LevelUpSourceType;

type Asker = Pick<Ask<typeof GAMESERVER_BOMB_FISH>, 'world' | 'player' | 'session'>;

/** The greatest coordinate that a target can have. No screen shows more. */
const FAR = 3000;
const within = (place: number) => Math.max(-FAR, Math.min(FAR, place || 0));

/** From half to one and a half of what a bomb is worth. */
const draw = (world: World, worth: number) => Math.round(worth * (0.5 + world.random()));

/** What a fish pays as a rule, in multiples of a shot. */
const multipleOf = ({ roomType }: Table, { fishType, cardId }: Swimmer) =>
  Math.max(1, Math.round(kindOf(roomType, fishType, cardId).mean));

/**
 * The bomb that is ready, and what it takes to drop it. Its item may have been spent elsewhere meanwhile: then the seat puts
 * it away, for all at the table.
 */
function ready({ player, session }: Asker, isNuclear: boolean) {
  const { table, seat } = placeOf(session);
  const bomb = equippedOf(seat);
  const canPay = Object.entries(bomb?.price ?? {}).every(([item, change]) => player.count(Number(item)) + change >= 0);
  if (bomb && canPay && (bomb.skill.id === Skill.nuke) === isNuclear) return { table, seat, ...bomb };
  putAway(table, seat);
  throw new Refusal('bomb_notReady');
}

/** Takes the bomb and pays the prize at once; the new counts and the experience follow the answer. */
function settle({ world, player, session }: Asker, price: Changes, win: number, exp: number) {
  const { table, seat } = placeOf(session);
  const { id } = equippedOf(seat)!.skill;
  const source = id === Skill.nuke ? Nuclear_FishDie : Bomb_FishDie;
  player.did('usedSkill', { skill: id }); // counts only when it is dropped, since it could have been put away
  const { toolsChange = [] } = player.trade({ ...price, [coinOf(table.roomType)]: win });
  unequip(seat);
  session!.push(ClientCmd.TREASURE_UPDATE_NOTIFY, player.treasure(toolsChange.map(({ id }) => id!)));
  if (exp) gainExp(player, exp, world, source);
  return { chairId: seat.chairId, ...balancesOf(seat) };
}

/** One fish, even if somebody else has caught it while the finger came down: the warhead flies to where it was. */
function fire(ask: Ask<typeof GAMESERVER_BOMB_FISH>) {
  const { world, body } = ask;
  const { table, seat, skill, price } = ready(ask, false);
  const { mainId = 0, subId = 0 } = body.catchFishItems ?? {};
  const sea = seaOf(table, world);
  const fish = sea.known(mainId, subId);
  if (!fish || !TableConfig.lockFishes[table.roomType]?.includes(fish.fishType)) throw new Refusal('bomb_missed');

  const power = draw(world, WARHEADS.find((warhead) => warhead.skill === skill.id)!.worth);
  const { fishType } = fish;
  const catchFishItem = { mainId, subId, fishType };
  const skillId = skill.id;
  if (WORLD_BOSSES.has(fishType)) {
    // it counts like shots of that worth, and is paid with them
    const [wound] = worldBossOf(world, table.roomType)?.wound(seat, power) ?? [];
    return { ...settle(ask, price, 0, 0), skillId, gameServerFishFishState: wound?.state ?? { catchFishItem } };
  }
  const multiple = multipleOf(table, fish);
  const caught = { catchFishItem, scoreType: ScoreType.killed, fishScore: power, fishDeadMultiple: multiple };
  Object.assign(caught, fillPool(world, table, seat, caught));
  sea.strike(fish, true);
  ask.player.did('caught', { room: table.roomType, fishType, multiple, score: power });
  return { ...settle(ask, price, caught.fishScore, multiple), skillId, gameServerFishFishState: caught };
}

/** All fish that the bomber sees around it, bosses and fish with powers of their own excepted. */
export function dropNuke(ask: Ask<typeof ClientCmd.GAMESERVER_CATCH_SPE_FISH>) {
  const { world, body } = ask;
  const { table, seat, price } = ready(ask, true);
  const sea = seaOf(table, world);
  const named = new Set(body.catchFishItems.map(({ mainId, subId }) => sea.find(mainId, subId)));
  const prey = [...named].filter((fish) => !!fish && !isBoss(fish.fishType) && !isSpecial(fish.fishType)) as Swimmer[];
  if (!prey.length) throw new Refusal('bomb_noFish');

  const power = draw(world, NUKE_WORTH);
  const multiples = prey.map((fish) => multipleOf(table, fish));
  const all = multiples.reduce((sum, multiple) => sum + multiple, 0);
  const catchFishItems = prey.map((fish, i) => {
    const { mainId, subId, fishType } = fish;
    const fishDeadMultiple = multiples[i]!;
    const fishScore = Math.round((power * fishDeadMultiple) / all);
    sea.strike(fish, true);
    ask.player.did('caught', { room: table.roomType, fishType, multiple: fishDeadMultiple, score: fishScore });
    const state = {
      catchFishItem: { mainId, subId, fishType },
      scoreType: ScoreType.killed,
      fishScore,
      fishDeadMultiple,
    };
    return { ...state, ...fillPool(world, table, seat, state) };
  });
  const nuclearScore = catchFishItems.reduce((sum, { fishScore }) => sum + fishScore, 0);
  const news = settle(ask, price, nuclearScore, all);
  const place = { bombx: within(body.bombx), bomby: within(body.bomby) };
  const { bulletId } = body;
  const answer = { ...news, userName: ask.player.name, bulletId, ...place, nuclearScore, catchFishItems };
  table.tell(GAMESERVER_CATCH_SPE_FISH_OTHER, answer, seat);
  return answer;
}

export default feature({
  commands: {
    [GAMESERVER_BOMB_FISH]: (ask) => {
      const { table, seat } = placeOf(ask.session);
      const answer = fire(ask);
      table.tell(GAMESERVER_BOMB_FISH_OTHER, answer, seat);
      return answer;
    },

    // answered even when there is no bomb, so that the client puts its own away
    [ClientCmd.CANCEL_BOMB_EQUIPED_STATE]: ({ session }) => {
      const { table, seat } = placeOf(session);
      putAway(table, seat, seat);
      return { chairId: seat.chairId };
    },
  },
});
