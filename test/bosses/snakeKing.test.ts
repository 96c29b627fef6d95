// The snake king: the skins that he sheds, and his prize game with two wheels.
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { FishSnakeKing } from '#scenes/table/bosses/snakeKing/FishSnakeKing';
import { generateDecimals, OUTER } from '#scenes/table/bosses/snakeKing/SnakeKingRoller';
import { overlaps } from '#scenes/table/effects/places';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { layerOf } from '#server/sea/prizeKinds';
import { wordsOf } from '#ui';
import { seededRandom } from '#ui/paint';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';
import { OWN, openGame, openServices, play } from '../helpers/gameScene';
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

const labels = () => {
  const found: Label[] = [];
  stage.scene!.walk((node) => node instanceof Label && found.push(node));
  return found;
};

test('when a shield has broken, there is still one snake king, hit where he is seen, and what it pays has its place below him', async () => {
  await openServices();
  await openGame(13);
  const swims = { iActFrame: 1010, iTrackOrScriptID: 100010, bornTime: PlayerData.getServerTime(), lifeTime: 99 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
    fishItemProtos: [{ iMainID: 1, iFishType: 803, curShield: 2, ...swims }],
  });
  await play(8);
  const king = FishLayer.instance.getFishByMainID(1, 0)!.get(FishSnakeKing)!;
  const catchFishItem = { mainId: 1, subId: 0, fishType: 803 };
  // the gold of an earlier prize is still counted
  void turns.take(() => new Promise(() => {}), { isLarge: true });
  const places: number[] = [];
  for (const curShield of [1, 0]) {
    const old = king.skins.find(({ active }) => active)!;
    const fishScore = 300_000 + curShield;
    const pays = { fishScore, fishDeadMultiple: 1000 };
    const state = create(FishStateItemSchema, { catchFishItem, scoreType: 2, curShield, ...pays });
    line().tell(ClientCmd.GAMESERVER_CATCH_FISH, {
      bulletId: 1,
      chairId: OWN,
      fishscore: 1000,
      gameServerFishFishState: [state],
    });
    await play(0.2);
    const worn = king.skins.find((skin) => skin.active && skin !== old)!;
    // only his colour changes: he lies as he lay before
    const moved = worn.spots.map(({ x, y }, i) => Math.hypot(x - old.spots[i]!.x, y - old.spots[i]!.y));
    expect(Math.max(...moved)).toBeLessThan(3);
    await play(0.8);
    expect(worn.spots.map(({ x, y }) => worn.toWorld(x, y)).filter((place) => !king.isAt(place, 1))).toEqual([]);
    expect([old.isValid, worn.opacity]).toEqual([false, 255]);
    const words = wordsOf(curShield ? 'snakeKing_shieldBroken' : 'snakeKing_lastBroken', [curShield]);
    const [told, sum] = [words, `+${fishScore}`].map((text) => labels().find((one) => one.text === text)!);
    expect(overlaps(told!.worldBox, sum!.worldBox)).toBe(false);
    expect(Spotlight.instance!.isOn).toBe(false); // he swims on, and the sea stays light
    places.push(sum!.y);
    await play(2);
  }
  expect(places[1]).toBe(places[0]);
});
