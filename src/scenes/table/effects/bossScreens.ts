// Announces bosses and special fish: with a small banner, a large screen, or the alarm of a world boss. All of them
// disappear by themselves.

import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { LoginManager } from '#core/player/LoginManager';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { wordsOf } from '#ui';
import { FrameComponent } from '../FrameComponent';
import { FishLayer } from '../sea/FishLayer';
import { BossScreen } from './BossScreen';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel5 } from './heights';

declare module '#engine/events' {
  interface Payloads {
    REMOVE_RED_LIGHT_EFFECT: [];
  }
}

const ARRIVAL = 'game/boss_arrival/boss_arrival';
/** Seconds before a boss comes into sight: an announcement that would begin later is dropped. */
const TOO_LATE = 2;

/** Announces a special fish with a small banner. Each kind is announced once at a time. */
export function playSmallBossArrival(this: EffectLayer, fishType: number, y: number) {
  const name = `smallBossArrival${fishType}`;
  if (this.node.find(name)) return;
  const prepare = (node: Node) => node.get(BossScreen)!.announce(fishType);
  void this.show('game/boss_arrival/small_boss_arrival', { x: CENTRE.x, y }, { name, z: zIndexLevel5, prepare });
}

/**
 * Announces a boss of the room. `index` is its place in `warningFishes`, `arrival` the frame at which it comes into
 * sight, and `caption` the number of the text. Nothing is announced if the boss has gone before this has loaded.
 */
export async function playBossArrival(
  this: EffectLayer,
  index: number,
  multiple: string,
  arrival: number,
  fishId: string,
  caption: number,
) {
  await this.alive(resources.load(ARRIVAL));
  const left = (arrival - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;
  if (LoginManager.isBackground || left < TOO_LATE || !FishLayer.instance.fishById.has(fishId)) return;
  AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
  await this.show(ARRIVAL, CENTRE, {
    z: zIndexLevel5,
    prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), wordsOf(`boss_reward${caption}`, [multiple])),
  });
}

/** The same without a figure. Spare: nothing uses it at present. */
export function showBossArrivalWord(this: EffectLayer, index: number, multiple: string) {
  void this.show('game/boss_arrival/boss_arrival_word', CENTRE, {
    z: zIndexLevel5,
    prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), wordsOf('boss_reward0', [multiple])),
  });
}

const bossAt = (index: number) => Number(TableConfig.warningFishes[index]!.split('_')[1]);

/** The alarm when a world boss comes. */
export async function playBossWarning(this: EffectLayer, fishType: number) {
  AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
  const prepare = (node: Node) => node.get(BossScreen)!.announce(fishType);
  await this.show('game/boss_arrival_warning/boss_arrival_warning', CENTRE, { z: zIndexLevel5, prepare });
  AudioManager.instance.playEffect(AudioManager.worldBoss_2);
}

/** Red light at the edges, for as long as that world boss is in the sea. */
export async function playRedLightEffect(this: EffectLayer, fishId: string) {
  const isWanted = () => FishLayer.instance.fishById.has(fishId);
  const look = { at: CENTRE, name: 'RedLightEffect', z: zIndexLevel5, isWanted };
  const light = await bring('game/boss_arrival/glow', this.node, look);
  if (light) this.regEventOnce(ConstantVals.REMOVE_RED_LIGHT_EFFECT, () => light.node.destroy());
}
