// The forge: materials and diamonds for a chance of a better cannon. They are spent whatever comes of it.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { World } from '../../core/world';
import { changes, type Items, itemList, readItems } from '../../tables/amounts';
import { isForged, nextCannon, nextSecondaryCannon } from '../../tables/cannons';
import { ENERGY_ROOM } from '../../tables/rooms';

const { GAMESERVER_FORGING_CANNON_LIST, GAMESERVER_SECONDARY_CANNON, GUIDE_UNLOCK_CANNON_REWARD } = ClientCmd;

/** Spirits that go into one forging of the second cannon. */
const MOST_SPIRITS = 3;

/** Milliseconds that the hammer is shown to the player. Only then does his table hear of the result. */
const HAMMER = 1700;

const itemsOf = (counts: Readonly<Record<string, number>>): Items =>
  Object.entries(counts).map(([item, count]) => [Number(item), count]);

const spend = (player: Player, price: Items) => player.trade(changes(price, -1));

/** In percent. */
const succeeds = (chance: number, world: World) => world.random() * 100 < chance;

/** The next cannon, if that is the one he wants. */
function wanted<Row>(next: Row | undefined, isWanted: (next: Row) => boolean) {
  if (!next) throw new Refusal('Build_Max_Cannon');
  if (!isWanted(next)) throw new Refusal('forge_notNext');
  return next;
}

function spiritsIn(text: string) {
  const [[item, count] = [], ...more] = readItems(text);
  const fits = item === ITEM.spirit && Number.isInteger(count) && count! >= 1 && count! <= MOST_SPIRITS;
  if (!fits || more.length) throw new Refusal('common_serverError');
  return count!;
}

export default feature({
  commands: {
    [GAMESERVER_FORGING_CANNON_LIST]: ({ world, player, session, body: { cannon, streng } }) => {
      const { saved, id: userid } = player;
      // the answer to that forging was lost on its way: it costs nothing to hear it again
      if (cannon <= saved.unlockedCannon) return { userid, cannon: saved.unlockedCannon };
      const { num, costItems, diamondCost, probIncrease, prob } = wanted(
        nextCannon(saved.unlockedCannon),
        (next) => next.num === cannon && isForged(next),
      );
      const booster = streng ? itemsOf(probIncrease) : [];
      const tr = spend(player, [...itemsOf(costItems), [ITEM.diamond, diamondCost], ...booster]);
      if (streng || succeeds(prob, world)) {
        saved.unlockedCannon = num;
        const table = session?.place?.table;
        world.after(HAMMER, () => table?.tell(ClientCmd.USER_UNLOCK_CANNON_INFO, { userid, cannon: num }));
      }
      return { userid, cannon: saved.unlockedCannon, tr };
    },

    [GAMESERVER_SECONDARY_CANNON]: ({ world, player, session, body: { secondaryCannon, needItem } }) => {
      const { saved, id: userid } = player;
      const now = () => ({ userid, cannon: saved.unlockedSecondaryCannon, cannonSkin: saved.curSecondarySkin });
      if (secondaryCannon <= saved.unlockedSecondaryCannon) return now();
      const { shell, diamondCost, showProb } = wanted(
        nextSecondaryCannon(saved.unlockedSecondaryCannon),
        (next) => next.shell === secondaryCannon,
      );
      const spirits = spiritsIn(needItem);
      const tr = spend(player, [
        [ITEM.spirit, spirits],
        [ITEM.diamond, diamondCost],
      ]);
      if (succeeds(showProb * spirits, world)) {
        saved.unlockedSecondaryCannon = shell;
        const { table, seat } = session?.place ?? {};
        if (table?.roomType === ENERGY_ROOM) table.tell(GAMESERVER_SECONDARY_CANNON, now(), seat);
      }
      return { ...now(), tr };
    },

    // the first forging is a present, once he has come so far
    [GUIDE_UNLOCK_CANNON_REWARD]: ({ player }) => {
      const guided = player.keep('forgeGuide', () => ({ rewarded: false }));
      const next = nextCannon(player.saved.unlockedCannon);
      if (guided.rewarded || !next || !isForged(next)) return { result: '0' };
      guided.rewarded = true;
      const present: Items = [...itemsOf(next.costItems), [ITEM.diamond, next.diamondCost]];
      return { result: '1', giveUserAward: { rewards: itemList(present), tr: player.trade(changes(present)) } };
    },
  },
});
