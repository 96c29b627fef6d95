// The Egyptian queen's entrance and exit. She is announced, and then a sandstorm hides the change of the background.
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { BossScreen } from '../../effects/BossScreen';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';

const { CHANGE_GAME_BG, CLEAR_ALL_FISH } = ConstantVals;

const FOLDER = 'game/egyptQueen/';
const COMES = `${FOLDER}boss_EgyptQueen_appear`;
const LEAVES = `${FOLDER}boss_EgyptQueen_leave`;
/** Seconds from the beginning of her banner until the sandstorm comes behind it. */
const STORM_AFTER = 1.4;
/** Seconds from the beginning of her farewell until the next storm comes. */
const LAST_STORM_AFTER = 0.6;
/** Seconds until a storm is thickest. */
const THICKEST = 1.4;

/** The other fish leave while the storm is thickest. */
export async function playEgyptQueenBossArrival(hub: EffectLayer, queen: ClientFish) {
  const fishId = fishIdOf(queen);
  const isKnown = () => FishLayer.instance.fishById.has(fishId);
  if (!(await hub.alive(resources.load(COMES))) || !isKnown()) return;
  const prepare = (node: Node) => node.get(BossScreen)!.announce(queen.iFishType);
  void hub.show(COMES, CENTRE, { z: zIndexLevel5, prepare });
  await hub.pause(STORM_AFTER);
  if (!isKnown()) return;
  AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_STORM);
  const storm = rage(hub);
  await hub.pause(THICKEST);
  if (isKnown()) {
    bus.emit(CLEAR_ALL_FISH, queen.iMainID);
    bus.emit(CHANGE_GAME_BG, FishConfig.changeGameBg.egyptQueen, fishId);
  }
  await storm;
}

/** Resolves when the storm is thickest: she can disappear. */
export async function playEgyptQueenBossLeave(hub: EffectLayer) {
  if (!(await hub.alive(resources.load(LEAVES)))) return;
  void hub.show(LEAVES, CENTRE, { z: zIndexLevel5 });
  await hub.pause(LAST_STORM_AFTER);
  void rage(hub);
  await hub.pause(THICKEST);
}

/** Resolves when the storm has gone. */
const rage = (hub: EffectLayer) => hub.show(`${FOLDER}sandstorm`, CENTRE);
