// An empty scene of the game, in which pop-ups can be opened.
import { create } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { SystemConfSchema } from '#core/proto/schema';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { namePictures } from '#ui/itemPictures';
import { playFrames } from '../engine/stage';
import { settle } from './outside';

resources.mount(import.meta.glob('/{resources,src/**/resources}/**/*.{ts,json}'));
namePictures();

const layer = (name: string) => {
  const node = new Node().place({ name });
  node.setSize(WIDTH, HEIGHT);
  return node;
};

const scene = plainPrefab(() => new Node().add(layer('content'), layer('errorNode')));

/** Opens the scene under one of the game's names, and returns the node that holds the pop-ups. */
export async function openScene(name = 'Hall') {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  resources.mount({ [`/resources/scenes/${name}.ts`]: async () => ({ default: scene }) });
  await i18nMgr.init();
  await PopLayerManager.init();
  await stage.show(name);
  return stage.scene!.find('Canvas/content')!;
}

/** Waits until everything has loaded, and lets so many seconds pass. */
export async function playScene(seconds = 0) {
  await settle();
  for (let left = seconds; left > 0; left -= 0.25) {
    playFrames(Math.min(0.25, left));
    await settle();
  }
}

/** Switches off some features, by their place in the text that the server sends. All others are on. */
export function switchOff(...places: number[]) {
  const open = Array.from({ length: 38 }, (_, place) => (places.includes(place) ? '0' : '1')).join('');
  const systemConfItems = [{ key: 'sysConfOpen', value: JSON.stringify({ open }) }];
  PlayerData.receiveServerControl(create(SystemConfSchema, { systemConfItems }));
}
