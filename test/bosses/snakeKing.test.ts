// The snake king: the skins that he sheds, and his prize game with two wheels.
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { FishSnakeKing } from '#scenes/table/bosses/snakeKing/FishSnakeKing';
import { generateDecimals, OUTER } from '#scenes/table/bosses/snakeKing/SnakeKingRoller';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { layerOf } from '#server/sea/prizeKinds';
import { seededRandom } from '#ui/paint';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';
import { OWN, openGame, openServices, playTable } from '../helpers/gameScene';
import { line } from '../helpers/outside';

const MOST = 5000;

test("the snake king's wheels show his prize, which together with his skins never exceeds the pay table", () => {
  const chance = seededRandom(7);
  for (const { fishDeadMultiple: total, fishExtraMul: outer = 0 } of thousandPrizes(803, 13)) {
    const inner = Number((total / outer).toFixed(1));
    expect([OUTER.includes(outer), generateDecimals(inner).includes(inner)]).toEqual([true, true]);
    expect(Math.round(outer * inner)).toBe(total);
    const skins = [layerOf(803), layerOf(803)].map((layer) => layer.draw(chance).fishDeadMultiple);
    expect(total + sumOf(skins)).toBeLessThanOrEqual(MOST);
  }
});

test('after he has shed a skin, the snake king is hit where he is seen, and not where the old skin sinks', async () => {
  await openServices();
  await openGame(13);
  const swims = { iActFrame: 1010, iTrackOrScriptID: 100010, bornTime: PlayerData.getServerTime(), lifeTime: 99 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
    fishItemProtos: [{ iMainID: 1, iFishType: 803, curShield: 2, ...swims }],
  });
  await playTable(8);
  const king = FishLayer.instance.getFishByMainID(1, 0)!.get(FishSnakeKing)!;
  const catchFishItem = { mainId: 1, subId: 0, fishType: 803 };
  for (const curShield of [1, 0]) {
    const old = king.skins.find(({ active }) => active)!;
    const state = create(FishStateItemSchema, { catchFishItem, scoreType: 2, curShield });
    line().tell(ClientCmd.GAMESERVER_CATCH_FISH, {
      bulletId: 1,
      chairId: OWN,
      fishscore: 1000,
      gameServerFishFishState: [state],
    });
    await playTable(1);
    const worn = king.skins.find((skin) => skin.active && skin !== old)!;
    const places = worn.spots.map(({ x, y }) => worn.toWorld(x, y));
    expect(places.filter((place) => !king.isAt(place, 1))).toEqual([]);
    expect([old.parent === king.node.parent, old.y < worn.toWorld(0, 0).y]).toEqual([true, true]);
    await playTable(2);
  }
});
