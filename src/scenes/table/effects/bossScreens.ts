// Announces bosses, with a large screen or the alarm of a world boss. They disappear by themselves. `FishNames.ts` names special
// fish.

import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED, LATE } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import { wordsOf } from '#ui';
import { FrameComponent } from '../FrameComponent';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { fishWins } from '../sea/fishName';
import { Spotlight } from '../sea/Spotlight';
import { announceFish } from './announceFish';
import type { Arrival, BossCountDown } from './BossCountDown';
import { belowBars } from './BossCountDownBar';
import { BossScreen } from './BossScreen';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0, zIndexLevel1, zIndexLevel5 } from './heights';

declare module '#engine/events' {
  interface Payloads {
    REMOVE_RED_LIGHT_EFFECT: [];
  }
}

/** Seconds until a boss can be hunted: an announcement that would begin later is dropped. */
const TOO_LATE = ANNOUNCED - LATE;
/** The alarm of a world boss may wait so long for what the player is reading, and is over when he comes. */
const WAITS = 1;
/** With fewer seconds until then, nobody could read it: who has just sat down sees himself that the boss comes. */
const ALARM_READ = 2;
/** Seconds for which the sea stays dark after he was due: by then, he has the stage. */
const STAYS_DARK = 0.5;
/** Distance of the words that he has gone from the upper edge: no fish that matters swims there. */
const BELOW_EDGE = 52;
/** Most seconds in which a boss leaves. */
const LEAVES = 4;
/** Seconds between two checks whether a boss is still dying. */
const LOOKS = 0.2;

/** Waits for a boss who dies or leaves, but not for ever. */
async function untilBossGone(hub: EffectLayer, most: number) {
  for (let waits = 0; waits < most && FishLayer.instance?.isBossParting(); waits += LOOKS) await hub.pause(LOOKS);
}

/**
 * A boss leaves alive: shows a prefab where his bar was until its clip is over. It is his turn from now on, but told when he has gone.
 */
export function showBossPassing(this: EffectLayer, path: string) {
  const tell = async () => {
    await untilBossGone(this, LEAVES);
    const at = { x: CENTRE.x, y: HEIGHT - BELOW_EDGE - belowBars() };
    if (this.isValid) await this.show(path, at, { z: zIndexLevel1 });
  };
  void turns.take(tell, { patience: LATE });
}

/**
 * Says who makes his entrance. `index` is his place in `warningFishes`, `arrival` the frame at which that is over and he can be hunted,
 * and `caption` the number of the text.
 */
export async function playBossArrival(
  this: EffectLayer,
  index: number,
  multiple: string,
  arrival: number,
  fishId: string,
  caption: number,
) {
  const left = () => (arrival - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;
  if (LoginManager.isBackground || left() < TOO_LATE) return;
  const promise = room.checkArena() ? fishWins(bossAt(index)) : wordsOf(`boss_reward${caption}`, [multiple]);
  const show = () => {
    if (!this.isValid || !FishLayer.instance.fishById.has(fishId)) return undefined;
    const fish = FishLayer.instance.findById(fishId)?.get(Fish);
    AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
    return this.show('game/boss_arrival/boss_arrival', CENTRE, {
      z: zIndexLevel5,
      within: left(),
      prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), promise, fish),
    });
  };
  await announceFish(fishId, show, { patience: left() - TOO_LATE, isOfStage: true }, promise);
}

/** The same without a figure. Spare: nothing uses it at present. */
export function showBossArrivalWord(this: EffectLayer, index: number, multiple: string) {
  void this.announce('game/boss_arrival/boss_arrival_word', {
    z: zIndexLevel5,
    prepare: (node) => node.get(BossScreen)!.announce(bossAt(index), wordsOf('boss_reward0', [multiple])),
  });
}

const bossAt = (index: number) => Number(TableConfig.warningFishes[index]!.split('_')[1]);

/**
 * The alarm of a world boss who comes at that server time. The sound is played at once; the screen waits a moment for others, and is left
 * out if there is no room or no time for it then.
 */
export async function playBossWarning(this: EffectLayer, fishType: number, arrival: number) {
  AudioManager.instance.playEffect(AudioManager.BOSS_WARNING);
  const prepare = (node: Node) => node.get(BossScreen)!.announce(fishType);
  const comes = frame.time + (arrival - PlayerData.getServerTime()) / 1000;
  const alarm = async () => {
    await untilBossGone(this, WAITS);
    if (!this.isValid) return;
    const within = comes - frame.time;
    Spotlight.instance?.darken(within + STAYS_DARK);
    if (within < ALARM_READ) return;
    await this.show('game/boss_arrival_warning/boss_arrival_warning', CENTRE, { z: zIndexLevel5, within, prepare });
  };
  await turns.take(alarm, { patience: WAITS, isUrgent: true, isPunctual: true });
  AudioManager.instance.playEffect(AudioManager.worldBoss_2);
}

/** Shows the count-down to the arrival of a world boss. */
export async function showBossCountDown(this: EffectLayer, arrival: Arrival) {
  const path = 'game/boss_arrival_warning/bossCountDown';
  (await bring<BossCountDown>(path, this.node, { at: CENTRE, z: zIndexLevel0 }))?.setContent(arrival);
}

/** Red light at the edges, for as long as a world boss is in the sea. */
export async function playRedLightEffect(this: EffectLayer) {
  const look = { at: CENTRE, name: 'RedLightEffect', z: zIndexLevel5 };
  const light = await bring('game/boss_arrival/glow', this.node, look);
  if (light) this.regEventOnce(ConstantVals.REMOVE_RED_LIGHT_EFFECT, () => light.node.destroy());
}
