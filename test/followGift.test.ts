// The gift for players who follow the game's makers: it leads to the messenger, and can be taken once.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { FollowGiftLayer } from '#features/followGift/FollowGiftLayer';
import { marksOf } from '#server/core/notices';
import { FOLLOW_GIFT } from '#server/features/followGift';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

let anna: Guest;
let content: Node;

beforeAll(async () => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  await resources.loadAll([views.followGiftLayer.path]);
  senders.web = (cmd, fields, answered) => void answered?.(anna.ask(cmd, fields as never) as never);
});
beforeEach(async () => {
  content = await openScene();
  anna = new Guest(openWorld().world, 'anna');
});

async function open() {
  PopLayerManager.popView(views.followGiftLayer);
  await playScene(1);
  let window!: FollowGiftLayer;
  content.walk((node) => void (window = node.get(FollowGiftLayer) ?? window));
  return window;
}

/** Whether the hall shows the button, and whether it has a red mark. */
function inHall() {
  const { redPointResp } = anna.ask(ClientCmd.USER_PROFILE_DISPLAY, null)!;
  const flag = redPointResp!.redpoints.find(({ type }) => type === 'RD_IsWeChatPublic');
  return [flag?.red, marksOf(anna.player, anna.world).find(({ id }) => id === RedPointID.RP_WEIXIN_BIND_RECV)?.show];
}

test('a player who does not follow yet is sent to the messenger; afterwards he gets the gift, once', async () => {
  expect(inHall()).toEqual([true, false]);
  platform.copy = vi.fn(async () => {});
  expect(anna.refused(ClientCmd.WECHAT_RECV, null)).toBe('activity_ahead');
  const before = anna.player.gold;
  (await open()).claimClick();
  await playScene(1);
  expect([vi.mocked(platform.copy).mock.calls, PopLayerManager.isPopLayerExists(views.followGiftLayer)]).toEqual([
    [[GlobalConfig.followAccount]],
    false,
  ]);
  expect(inHall()).toEqual([true, true]);
  (await open()).claimClick();
  await playScene(1);
  expect(inHall()).toEqual([false, false]);
  expect([anna.player.gold - before, PopLayerManager.isPopLayerExists(views.followGiftLayer)]).toEqual([
    FOLLOW_GIFT[0]![1],
    false,
  ]);
  expect(anna.refused(ClientCmd.WECHAT_RECV, null)).toBe('activity_claimed');
});
