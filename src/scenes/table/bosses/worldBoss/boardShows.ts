// Small banners about a world boss: it comes, and how the fight has ended. Only the gallery uses them at present.
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { GameTypeId, room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { FishWbossShowUp } from './FishWbossShowUp';
import { WBossDead } from './WBossDead';

declare module '#engine/events' {
  interface Payloads {
    showWorldBossDieAwardList: [];
  }
}

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

export async function showCard(hub: EffectLayer, boss: number) {
  await hub.show('game/fish_wboss/fish_wboss_showup', CENTRE, {
    z: zIndexLevel1,
    prepare: (node) => node.get(FishWbossShowUp)!.setContent(boss),
  });
  sound(AudioManager.worldBoss_2);
}

/** By kind of the banner: world bosses that have escaped, and the room that each has visited. */
const ESCAPED: Readonly<Record<number, GameTypeId>> = { 0: GameTypeId.abyss, 2: GameTypeId.treasure };

/** Shows how the fight has ended, and then the list of winners. */
export async function showEnd(hub: EffectLayer, kind: number) {
  if (kind in ESCAPED) sound(AudioManager.task_fail);
  await hub.show('game/fish_wboss/fish_wboss_dead', CENTRE, {
    z: zIndexLevel1,
    prepare: (node) => node.get(WBossDead)!.setContent(kind),
  });
  bus.emit('showWorldBossDieAwardList');
  if (ESCAPED[kind] !== room.gameTypeId) return;
  sound(AudioManager.worldBoss_2);
  bus.emit(ConstantVals.CHANGE_GAME_BG, FishConfig.changeGameBg.seaGodLeave);
}
