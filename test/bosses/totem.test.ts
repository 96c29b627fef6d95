// The totem, whose hammer goes on for whoever has caught him.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { distance } from '#engine/geometry';
import { stage } from '#engine/stage';
import { comeToLight } from '#scenes/table/bosses/totem/comeToLight';
import { TotemFishCatchFish } from '#scenes/table/bosses/totem/TotemFishCatchFish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { pass } from '../engine/stage';
import { OTHER, openGame, openServices, play } from '../helpers/gameScene';
import { clock, line } from '../helpers/outside';

beforeAll(openServices);

test('a caught totem is never missing: the figure with the hammer takes his place at once', async () => {
  await openGame(14, [205]);
  const dead = create(FishStateItemSchema, { catchFishItem: { mainId: 1, subId: 0, fishType: 205 }, scoreType: 1 });
  const reply = { bulletId: 1, chairId: OTHER, fishscore: 500, gameServerFishFishState: [dead] };
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, reply);
  await clock.pass(10);
  pass(0.05);
  expect(stage.scene!.getBelow(TotemFishCatchFish)?.node.live).toBe(true);
});

test('fish that the light of the giant blow has drawn swim on where they belong if they outlive it', async () => {
  await openGame(14, [4]);
  await play(3);
  const light = { x: 600, y: 342 };
  const [fish] = FishLayer.instance.fishArray;
  const astray = () => distance(fish!, fish!.get(FishTrack)!.getPosByFrame(0)!);
  const before = distance(fish!, light);
  comeToLight(light, 200, 1.6);
  await play(1.5);
  expect(before).toBeGreaterThan(120);
  expect(distance(fish!, light)).toBeCloseTo(100, 0);
  await play(1.4);
  expect(astray()).toBeLessThan(10);
});
