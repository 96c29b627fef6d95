// Every button of the hall and of the table opens a window. After a feature has been deleted, this tells which buttons belonged
// to it.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { follow } from '#core/phone/counter';
import { receiveData } from '#core/player/incoming';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import type { ViewEntry } from '#core/popups/ViewConstantVals';
import { platform } from '#engine/platform';
import { hallButtons } from '#scenes/hall/hallButtons';
import { panelButtons } from '#scenes/table/panel/panelButtons';
import { openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

let opened: string[] = [];

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  HttpUtil.init();
  senders.web = senders.login = senders.game = (_cmd, _fields, answered) => void answered?.({} as never);
  const { world } = openWorld();
  platform.fetch = async (address) => {
    const { pathname, searchParams } = new URL(address);
    return new Response(JSON.stringify(world.pages[pathname.slice(1)]!(searchParams, world, undefined, 'zh')));
  };
});

beforeEach(async () => {
  await openScene();
  vi.spyOn(PopLayerManager, 'popView').mockImplementation((view: ViewEntry) => {
    if (isMade(view)) opened.push(view.name);
    return undefined;
  });
});

test.each([
  ['hall', hallButtons],
  ['table', panelButtons],
])('every button of the %s opens a window', async (_, buttons) => {
  const dead: string[] = [];
  for (const [name, button] of Object.entries(buttons)) {
    opened = [];
    follow(button);
    await playScene();
    await playScene();
    if (!opened.length) dead.push(name);
  }
  expect(dead).toEqual([]);
});
