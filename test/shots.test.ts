import { expect, onTestFinished, test, vi } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RequestFields } from '#core/proto/messages';
import { catchOf, oddsOf } from '#server/sea/catching';
import { GOBLIN, POOL_SHARE } from '#server/sea/goblinPool';
import { worthOf } from '#server/sea/loot';
import { CARDS, PLANS } from '#server/sea/plan';
import { seaOf } from '#server/sea/sea';
import { shotsIn } from '#server/sea/specialShots';
import { coinOf, ENERGY_ROOM, paybackOf } from '#server/tables/rooms';
import { Guest, openWorld } from './helpers/gameServer';

const { GAMESERVER_FISHFIRE, GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_SPE_FISH } = ClientCmd;

/** The type of the bomb fish, which pays only for the fish that it takes along. */
const BOMB_FISH = 53;
/** What a fish of that type pays in the first room, as a multiple. */
const pays = (type: number) => Number(zIndexes[1]![type]![0]);

/** Small fish that are in the sea now. */
function preyOf({ table }: Guest, { world }: ReturnType<typeof openWorld>) {
  const sea = seaOf(table, world);
  const near = sea.swimmers.filter((fish) => pays(fish.fishType) <= 12 && sea.find(fish.mainId, fish.subId));
  return near.map(({ mainId, subId, fishType }) => ({ mainId, subId, fishType }));
}

test('a shot is paid for, shown at the other seats, and wins what the pay table says', () => {
  const game = openWorld({ luck: 1 });
  const [anna, ben] = [new Guest(game.world, 'anna'), new Guest(game.world, 'ben')];
  const { gold } = anna.player;
  expect(anna.ask(GAMESERVER_FISHFIRE, { bulletId: 0 }).fishscore).toBe(gold - 1);
  expect(ben.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER)).toMatchObject([
    { charid: 0, bulletId: 0, fishscore: gold - 1 },
  ]);

  const [fish] = preyOf(anna, game);
  const caught = anna.ask(GAMESERVER_CATCH_FISH, { bulletId: 0, chairId: 0, catchFishItems: [fish!] });
  const fishScore = pays(fish!.fishType);
  expect(caught).toMatchObject({
    fishscore: gold - 1 + fishScore,
    gameServerFishFishState: [{ catchFishItem: fish, scoreType: 1, fishScore, fishDeadMultiple: fishScore }],
  });
  expect(ben.heardOf(ClientCmd.GAMESERVER_CATCH_FISH_OTHER)).toEqual([caught]);
  expect(anna.player.saved.exp).toBe(fishScore);
});

test('a bullet hits once, and a fish is caught once', () => {
  const game = openWorld({ luck: 1 });
  const [anna, ben] = [new Guest(game.world, 'anna'), new Guest(game.world, 'ben')];
  const [one, two] = preyOf(anna, game);
  for (const guest of [anna, ben]) guest.ask(GAMESERVER_FISHFIRE, { bulletId: 7 });
  const before = [anna.player.gold, ben.player.gold];
  const tries = [
    [anna, 0, 7, one], // wins
    [ben, 1, 7, one], // caught already by the other player
    [anna, 0, 7, two], // this bullet has hit already
    [ben, 1, 7, two], // this bullet has hit already, too, though it won nothing
    [ben, 0, 7, two], // the bullet of another player
    [ben, 1, 8, two], // a bullet that was never fired
  ] as const;
  for (const [guest, chairId, bulletId, fish] of tries) {
    guest.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: [fish!] });
  }
  expect([anna.player.gold, ben.player.gold]).toEqual([before[0]! + pays(one!.fishType), before[1]]);
});

test('fish that die together pay together, each once', () => {
  const game = openWorld({ luck: 1 });
  const anna = new Guest(game.world, 'anna');
  const { gold } = anna.player;
  anna.ask(GAMESERVER_FISHFIRE, { bulletId: 0 });
  const [special, ...others] = preyOf(anna, game).slice(0, 5);
  const answer = anna.ask(GAMESERVER_CATCH_SPE_FISH, {
    bulletId: 0,
    chairId: 0,
    specialCatchFishItem: special!,
    catchFishItems: [special!, ...others, ...others],
  });
  expect(answer.speFishState?.catchFishItem).toMatchObject(special!);
  expect(answer.catchFishItems?.map(({ catchFishItem }) => catchFishItem)).toMatchObject(others);
  expect(anna.player.gold).toBe(
    gold - 1 + [special!, ...others].reduce((sum, { fishType }) => sum + pays(fishType), 0),
  );
  // in the end, the game reports the same bullet without a fish
  expect(anna.ask(GAMESERVER_CATCH_FISH, { bulletId: 0, chairId: 0 }).gameServerFishFishState).toEqual([]);
});

test('a shot against the rules is refused and costs nothing', () => {
  const { world, clock } = openWorld({ balances: { [ITEM.gold]: 50 } });
  const anna = new Guest(world, 'anna');
  const refused = (shot: RequestFields<typeof GAMESERVER_FISHFIRE>) => anna.refused(GAMESERVER_FISHFIRE, shot);
  expect(refused({ bulletType: 3 })).toBe('fire_notWon');
  anna.ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: true });
  expect([anna.seat.multiple, refused({})]).toEqual([2, 'fire_locked']);
  anna.ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: false });
  expect(anna.player.gold).toBe(50);

  // a line that stood still brings all at once: what is more than a cannon can fire does nothing, and nobody reads an error
  const volley = Array.from({ length: 100 }, (_, bulletId) => refused({ bulletId }));
  expect([volley.filter((words) => words), anna.player.gold]).toEqual([[], 30]);
  // after that, the gold is used up
  clock.now += 60_000;
  for (let shot = 0; shot < 30; shot++, clock.now += 180) refused({ bulletId: 100 + shot });
  expect([anna.player.gold, refused({})]).toEqual([0, 'common_goldNotEnough']);
  anna.session.place = undefined;
  expect(refused({})).toBe('room_unknown');
});

test('the energy room takes and pays magic stones', () => {
  const game = openWorld({ luck: 1, balances: { [ITEM.magicStone]: 1000 } });
  const anna = new Guest(game.world, 'anna', ENERGY_ROOM);
  const { gold } = anna.player;
  expect(anna.ask(GAMESERVER_FISHFIRE, { bulletId: 0 })).toMatchObject({ fishscore: gold, magicStone: 900 });
  const [fish] = preyOf(anna, game);
  const caught = anna.ask(GAMESERVER_CATCH_FISH, { bulletId: 0, chairId: 0, catchFishItems: [fish!] });
  expect(caught).toMatchObject({ fishscore: gold, magicStone: 900 + 100 * pays(fish!.fishType) });
});

test.each([1, ENERGY_ROOM])('in room %i, the others soon see a balance that has changed without a shot', (room) => {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { world, clock } = openWorld();
  const [{ player }, ben] = [new Guest(world, 'anna', room), new Guest(world, 'ben', room)];
  const coin = coinOf(room);
  player.trade({ [coin]: 700 });
  clock.now += 2000;
  vi.advanceTimersByTime(2000);
  const { score, toolsChange } = ben.heardOf(ClientCmd.TREASURE_UPDATE_NOTIFY).find(({ uid }) => uid === player.id)!;
  const seen = new Map([[ITEM.gold, score], ...toolsChange.map(({ id, count }) => [id, count] as const)]);
  expect(seen.get(coin)).toBe(player.count(coin));
});

/** What a catch has brought, with items counted by their worth in gold. */
const worthOfCatch = (caught: ReturnType<typeof catchOf>) =>
  caught.reduce(
    (sum, { state, loot }) => loot.reduce((all, { id, count }) => all + count * worthOf(id), sum + state.fishScore),
    0,
  );

test('in the long run, every room pays back the share that its table says', () => {
  const { world } = openWorld();
  const chance = () => world.random();
  for (const room of Object.keys(PLANS).map(Number)) {
    const { company, bosses } = PLANS[room]!;
    const prey = (fishType: number) => [{ mainId: 1, subId: 0, fishType, cardId: CARDS[fishType]?.[0] }];
    const [big, small] = [company.slice(2), company.slice(0, 2)].map((some) =>
      some.flatMap(({ comers }) => comers.map(({ type }) => type)),
    );

    const shots = 1_000_000;
    let won = 0;
    for (let i = 0; i < shots; i++) won += worthOfCatch(catchOf(room, prey(small![i % small!.length]!), 10, chance));
    expect(Math.abs(won / 10 / shots / paybackOf(room) - 1), `small fish of room ${room}`).toBeLessThan(0.01);

    // large fish are caught too seldom to count that: here the odds of a catch are multiplied with the average prize
    for (const type of [...big!, ...bosses].filter((one) => one !== BOMB_FISH && !shotsIn(room, one))) {
      let prizes = 0;
      for (let i = 0; i < 20_000; i++) prizes += worthOfCatch(catchOf(room, prey(type), 1000, chance, 1));
      const fromPool = type === GOBLIN ? POOL_SHARE : 0; // the share of the goblin's prize that comes from his pool
      const back = (oddsOf(room, prey(type), 1000) * prizes * (1 + fromPool)) / 20_000 / 1000;
      expect(Math.abs(back / paybackOf(room) - 1), `fish ${type} of room ${room}`).toBeLessThan(0.03);
    }
  }
});
