// A scene of the game with nothing in it but the places where pop-ups live.
import { create } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { i18nMgr } from '../../src/core/i18n/i18nMgr';
import { PlayerData } from '../../src/core/player/PlayerData';
import { PopLayerManager } from '../../src/core/popups/PopLayerManager';
import { SystemConfSchema } from '../../src/core/proto/schema';
import { Node } from '../../src/engine/node';
import { plainPrefab } from '../../src/engine/prefab';
import { resources } from '../../src/engine/resources';
import { HEIGHT, stage, WIDTH } from '../../src/engine/stage';
import { namePictures } from '../../src/ui/itemPictures';
import { pass } from '../engine/stage';
import { settle } from './outside';

resources.mount(import.meta.glob('/{resources,src/**/resources}/**/*.{ts,json}'));
namePictures();

const layer = (name: string) => {
  const node = new Node().place({ name });
  node.setSize(WIDTH, HEIGHT);
  return node;
};

const scene = plainPrefab(() => new Node().add(layer('content'), layer('errorNode')));

/** Opens the scene under one of the game's names; gives the place of its pop-ups. */
export async function openScene(name = 'Hall') {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  resources.mount({ [`/resources/scenes/${name}.ts`]: async () => ({ default: scene }) });
  await i18nMgr.init();
  await PopLayerManager.init();
  await stage.show(name);
  return stage.scene!.find('Canvas/content')!;
}

/** Lets whatever is loading arrive, and so many seconds pass. */
export async function after(seconds = 0) {
  await settle();
  for (let left = seconds; left > 0; left -= 0.25) {
    pass(Math.min(0.25, left));
    await settle();
  }
}

/** Features by their place in the server's text; whatever is not named is on. */
export function switchOff(...places: number[]) {
  const open = Array.from({ length: 38 }, (_, place) => (places.includes(place) ? '0' : '1')).join('');
  const systemConfItems = [{ key: 'sysConfOpen', value: JSON.stringify({ open }) }];
  PlayerData.receiveServerControl(create(SystemConfSchema, { systemConfItems }));
}
