// What announces a boss: a small banner, a screen of its own, or the alarm of a world boss. All of it passes by itself.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { ANNOUNCED, LATE } from '../../../core/fish/coming';
import { FishConfig } from '../../../core/fish/FishConfig';
import { isBoss } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { LoginManager } from '../../../core/player/LoginManager';
import { turns } from '../../../core/popups/turns';
import { AudioManager } from '../../../core/sound/AudioManager';
import { bring } from '../../../engine/bring';
import { Animation } from '../../../engine/clips';
import type { Node } from '../../../engine/node';
import { resources } from '../../../engine/resources';
import { FrameComponent } from '../FrameComponent';
import { FishLayer } from '../sea/FishLayer';
import { BulletLayer } from '../shots/BulletLayer';
import type { Arrival, BossCountDown } from './BossCountDown';
import { BossScreen } from './BossScreen';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0, zIndexLevel1, zIndexLevel5 } from './heights';

declare module '../../../engine/events' {
  interface Payloads {
    REMOVE_RED_LIGHT_EFFECT: [];
  }
}

/** Seconds; a screen that would still be there when its boss comes is not shown. */
const TOO_LATE = 2;
/** The alarm of a world boss sounds so long before it is here that it may wait for what is just being read. */
const ALARM = { patience: 3, isUrgent: true };
/** Seconds after which it looks again whether a boss is still seen dying. */
const LOOKS = 0.2;

/**
 * A boss makes its entrance, or takes its leave alive: a prefab in the middle, for as long as its clip lasts. Given the id of
 * the boss, only while it is there.
 */
export async function showBossPassing(this: EffectLayer, path: string, sound?: string, fishId?: string) {
  await this.alive(resources.load(path));
  await turns.take(
    () => {
      if (!this.isValid || (fishId && !FishLayer.instance.fishById.has(fishId))) return undefined;
      AudioManager.instance.playEffect(sound);
      return this.show(path, CENTRE, { z: zIndexLevel1 });
    },
    { patience: LATE },
  );
}

/** So far from the middle does a small banner reach. */
const BANNER = 60;
/** Somebody plays in the middle of the sea, or a boss is there, or dies. */
const isMiddleTaken = () =>
  BulletLayer.instance?.isElectricityCatching ||
  FishLayer.instance.isBossParting() ||
  FishLayer.instance.isNear(CENTRE, BANNER, isBoss);

/** What is left of a small banner's flight when a boss is announced meanwhile. */
const HURRIES = 0.05;

/**
 * A special fish is coming. Each kind is announced once at a time, and none across those whom all are looking at; for the banner
 * of a boss, it is gone at once.
 */
export function playSmallBossArrival(this: EffectLayer, fishType: number) {
  const name = `smallBossArrival${fishType}`;
  if (this.node.find(name) || isMiddleTaken()) return;
  let clip: Animation | undefined;
  const prepare = (node: Node) => {
    clip = node.get(Animation);
    node.get(BossScreen)!.announce(fishType);
  };
  const show = () =>
    this.isValid && this.show('game/boss_arrival/small_boss_arrival', CENTRE, { name, z: zIndexLevel5, prepare });
  const giveWay = () => {
    clip?.play(undefined, ANNOUNCED - HURRIES);
    clip = undefined; // once
  };
  void turns.take(show, { patience: LATE, giveWay });
}

/** A boss of the room is coming: its place among `warningFishes`, its multiple, when it arrives, and what is said of it. */
export async function playBossArrival(
  this: EffectLayer,
  index: number,
  multiple: string,
  arrival: number,
  fishId: string,
  caption: number,
) {
  const left = (arrival - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;
  if (LoginManager.isBackground || left < TOO_LATE) return;
  const show = () => {
    if (!this.isValid || !FishLayer.instance.fishById.has(fishId)) return undefined;
    AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
    return this.show('game/boss_arrival/boss_arrival', CENTRE, {
      z: zIndexLevel5,
      prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), `boss_reward${caption}`, multiple),
    });
  };
  await turns.take(show, { patience: left - TOO_LATE });
}

/** The same in words only. */
export function showBossArrivalWord(this: EffectLayer, index: number, multiple: string) {
  void this.announce('game/boss_arrival/boss_arrival_word', {
    z: zIndexLevel5,
    prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), 'boss_reward0', multiple),
  });
}

const bossAt = (index: number) => Number(TableConfig.warningFishes[index]!.split('_')[1]);

/** A world boss is here. All hear it; who plays for a prize has no eyes for it, and it covers nobody who is just dying. */
export async function playBossWarning(this: EffectLayer, fishType: number) {
  AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
  const prepare = (node: Node) => node.get(BossScreen)!.announce(fishType);
  const alarm = async () => {
    for (let waits = 0; waits < ALARM.patience && FishLayer.instance?.isBossParting(); waits += LOOKS)
      await this.pause(LOOKS);
    if (!this.isValid) return;
    await this.show('game/boss_arrival_warning/boss_arrival_warning', CENTRE, { z: zIndexLevel5, prepare });
  };
  await turns.take(alarm, ALARM);
  AudioManager.instance.playEffect(AudioManager.worldBoss_2);
}

/** Counts down to the arrival of a world boss. */
export async function showBossCountDown(this: EffectLayer, arrival: Arrival) {
  const path = 'game/boss_arrival_warning/bossCountDown';
  (await bring<BossCountDown>(path, this.node, { at: CENTRE, z: zIndexLevel0 }))?.setContent(arrival);
}

/** The alarm that stays while a world boss is on the sea. */
export async function playRedLightEffect(this: EffectLayer) {
  const look = { at: CENTRE, name: 'RedLightEffect', z: zIndexLevel5 };
  const light = await bring('game/boss_arrival/glow', this.node, look);
  if (light) this.regEventOnce(ConstantVals.REMOVE_RED_LIGHT_EFFECT, () => light.node.destroy());
}
