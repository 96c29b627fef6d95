// The totem, whose hammer goes on for whoever has caught him.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { stage } from '#engine/stage';
import { TotemFishCatchFish } from '#scenes/table/bosses/totem/TotemFishCatchFish';
import { pass } from '../engine/stage';
import { OTHER, openGame, openServices } from '../helpers/gameScene';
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
