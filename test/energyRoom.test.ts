// The bosses of the energy room: their prize games show what the server has drawn, and however a game is interrupted, all seats
// have the balance that the server has told.
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeAll, describe, expect, test } from 'vitest';
import { heldBack } from '#core/player/heldBack';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { living } from './helpers/living';
import { line } from './helpers/outside';

// types of bosses
const SNAKE = 803;
const QUEEN = 804;
const THIEF = 805;
const ROOM = 13;

test('no step of the cannon leads to a multiple that it cannot fire: this room shows no locks', () => {
  const { world, clock } = openWorld({ cannon: 500, balances: { 100023: 1_000_000 } });
  const anna = new Guest(world, 'anna', ROOM);
  for (let i = 0; i < 40; i++) {
    clock.now += 1000;
    anna.ask(ClientCmd.CHANGE_SECONDCANNON_MUL, { addCannon: i < 30 });
    expect(anna.refused(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: i })).toBeUndefined();
  }
});

// ── at the table ──

beforeAll(openServices);

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAME_LEAVE_ROOM_OTHER } = ClientCmd;

const PRIZES: Readonly<Record<number, MessageInitShape<typeof FishStateItemSchema>>> = {
  [SNAKE]: { fishDeadMultiple: 1000, fishExtraMul: 400 },
  [QUEEN]: { fishDeadMultiple: 1200, fishExtraMul: 2, fishDeadSubMuls: [100, 200, 300] },
  [THIEF]: {
    fishDeadMultiple: 180,
    speMuls: [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === 2 ? 1 : 3 })),
  },
};

function caught(mainId: number, fishType: number, chairId: number, balance: number) {
  const one = create(FishStateItemSchema, {
    catchFishItem: { mainId, subId: 0, fishType },
    scoreType: 1,
    fishScore: 300,
    ...(PRIZES[fishType] as object),
  });
  const reply = { bulletId: 1, chairId, fishscore: balance, magicStone: balance, gameServerFishFishState: [one] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
}

/** Whether no gain is held back any more, and the cannon can fire. */
const isClear = () => [heldBack.amount(OWN, 100023), heldBack.amount(OTHER, 100023), fireStops.any];

const PRIZE_GAMES = living([
  ['queen', QUEEN, 45, 'EgyptTurntable'],
  ['thief', THIEF, 75, 'FishThiefAward'],
  ['snake king', SNAKE, 30, 'SnakeKingRoller'],
]);

describe.each(PRIZE_GAMES)('the prize of the %s', (_, type, longest) => {
  test('waits for its game, and is in the balance once it is over', async () => {
    await openGame(ROOM, [type]);
    caught(1, type, OWN, 1300);
    await playTable(6);
    expect([shown(), fireStops.any, !!stage.scene!.findBelow('excellentNode')]).toEqual([1000, true, false]);
    await playTable(longest);
    expect([shown(), ...isClear()]).toEqual([1300, 0, 0, false]);
  });

  test.each([0.3, 3.4, 7.7, 13.1])(
    'is not lost when the player leaves the table %d seconds after the catch',
    async (moment) => {
      await openGame(ROOM, [type]);
      caught(1, type, OWN, 1300);
      await playTable(moment);
      await openGame(ROOM, [], { gold: 1300 });
      expect([shown(), ...isClear()]).toEqual([1300, 0, 0, false]);
    },
  );

  test('of another seat ends with its player', async () => {
    await openGame(ROOM, [type]);
    caught(1, type, OTHER, 800);
    await playTable(5);
    expect([shown(OTHER), fireStops.any]).toEqual([500, false]);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await playTable(12);
    expect([shown(), ...isClear()]).toEqual([1000, 0, 0, false]);
  });
});

const [first, second] = PRIZE_GAMES.map(([, type]) => type);
test.skipIf(!second)(
  'two games of the own seat are played one after the other, across a hidden page, and each is paid once',
  async () => {
    await openGame(ROOM, [first!, second!]);
    caught(1, first!, OWN, 1300);
    caught(2, second!, OWN, 1600);
    await playTable(8);
    const panels = PRIZE_GAMES.map(([, , , name]) => !!stage.scene!.findBelow(name));
    expect(panels.filter(Boolean)).toHaveLength(1);
    bus.emit(APP_HIDE);
    bus.emit(APP_SHOW);
    await playTable(120);
    expect([shown(), ...isClear()]).toEqual([1600, 0, 0, false]);
  },
);
