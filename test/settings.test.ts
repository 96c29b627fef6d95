// The settings take effect at once, are kept on the device, and hold at the next start.

import { beforeEach, expect, test, vi } from 'vitest';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import type { Node } from '#engine/node';
import { browserStorage, MemoryStorage, platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { NewSetUpLayer } from '#features/settings/NewSetUpLayer';
import { tap } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

const { instance } = AudioManager;
const stored = (key: string) => platform.storage.getItem(key);

let content: Node;
let music: ReturnType<typeof vi.spyOn>;
let effect: ReturnType<typeof vi.spyOn>;

beforeEach(async () => {
  holdOutside();
  platform.storage = new MemoryStorage();
  music = vi.spyOn(audio, 'playMusic').mockImplementation(() => {});
  effect = vi.spyOn(audio, 'playEffect').mockReturnValue(7);
  instance.init();
  content = await openScene();
  await resources.load(ViewConstantVals.SetUpLayer.path);
  effect.mockClear();
});

async function openSettings() {
  PopLayerManager.popView(ViewConstantVals.SetUpLayer);
  await playScene(0.2);
  effect.mockClear();
  return content.getBelow(NewSetUpLayer)!;
}

test('sounds that are switched off stay silent, also after a restart', async () => {
  instance.playBg('sound/a');
  const settings = await openSettings();
  tap(settings.musicSwitch);
  tap(settings.soundSwitch);
  expect(effect.mock.calls).toHaveLength(1); // only the click of the first tap was heard
  instance.playBg('sound/b');
  instance.playEffect('sound/c');
  expect(music.mock.calls).toEqual([['sound/a']]);

  instance.init();
  expect([instance.bgMusicOpen, instance.effectOpen, audio.effectsVolume]).toEqual([false, false, 0.001]);

  tap(settings.musicSwitch);
  tap(settings.soundSwitch);
  expect(music.mock.lastCall).toEqual(['sound/b']);
  expect(effect).toHaveBeenCalledTimes(2);
  expect([stored('BG_MUSIC_OPEN'), stored('GAME_EFFECT_STATUS')]).toEqual(['true', 'on']);
});

test('who has once drawn a volume to zero hears what is switched on', () => {
  platform.storage.setItem('BG_MUSIC_VOLUME', '0');
  platform.storage.setItem('GAME_MUSICEFFECT_VOLUME', '0.3');
  instance.init();
  expect([instance.bgMusicVolume, instance.effectVolume]).toEqual([1, 0.3]);
});

test('effects set the pictures a second, and vibration is there when the server offers it', async () => {
  switchOff(34);
  const settings = await openSettings();
  expect(settings.shakeRow.active).toBe(false);
  switchOff();
  expect(settings.shakeRow.active).toBe(true);

  tap(settings.effectSwitch);
  expect([stage.frameRate, settings.effectLabel.text, stored('EFFECT_OPEN')]).toEqual([30, '(流畅)', 'false']);
  tap(settings.effectSwitch);
  tap(settings.shakeSwitch);
  expect([stage.frameRate, LoginManager.checkShakeOpen]).toEqual([60, false]);
});

test('each player hears each text of the guide once, and a new one stops the one before', () => {
  const stop = vi.spyOn(audio, 'stopEffect');
  const hear = (userId: number, path: string) => {
    PlayerData.userId = userId;
    instance.playOnlyOnceAudio(path);
  };
  hear(1, 'sound/guide/a');
  hear(1, 'sound/guide/a');
  hear(2, 'sound/guide/a');
  instance.effectOpen = false;
  hear(1, 'sound/guide/b');
  instance.effectOpen = true;
  hear(1, 'sound/guide/b');
  expect(effect).toHaveBeenCalledTimes(2);
  expect(stop).toHaveBeenLastCalledWith(7);

  platform.storage.setItem('PLAY_ONLY_ONCE_AUDIO', 'no record');
  hear(1, 'sound/guide/a');
  expect(effect).toHaveBeenCalledTimes(3);
});

test('what a browser refuses to keep is known until the page ends', () => {
  const own = new MemoryStorage();
  vi.stubGlobal('localStorage', own);
  const storage = browserStorage('localStorage');
  storage.setItem('volume', '3');
  own.setItem = () => {
    throw new Error('the disk is full');
  };
  storage.setItem('volume', '5');
  expect([storage.getItem('volume'), own.getItem('volume')]).toEqual(['5', '3']);
  storage.removeItem('volume');
  expect(storage.getItem('volume')).toBeNull();
  vi.stubGlobal('localStorage', undefined); // forbidden altogether
  storage.setItem('volume', '7');
  expect(storage.getItem('volume')).toBe('7');
  vi.unstubAllGlobals();
});

test('every sound that the game names is there', async () => {
  const tables = Object.values(
    import.meta.glob('/resources/sound/*.ts', { eager: true }) as Record<string, { default: object }>,
  );
  const known = new Set(tables.flatMap((table) => Object.keys(table.default)));
  const named = Object.values(AudioManager).filter((value) => typeof value === 'string');
  expect(named.filter((path) => !known.has(path))).toEqual([]);
});
