// Small banners about a world boss: he has got away. The others, that he comes or is beaten, are spare: only the gallery shows them.
import { GameTypeId, room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import type { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { FishWbossShowUp } from './FishWbossShowUp';
import { WBossDead } from './WBossDead';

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

/** Shows how the fight has ended. */
export async function showEnd(hub: EffectLayer, kind: number) {
  if (kind in ESCAPED) sound(AudioManager.task_fail);
  await hub.show('game/fish_wboss/fish_wboss_dead', CENTRE, {
    z: zIndexLevel1,
    prepare: (node) => node.get(WBossDead)!.setContent(kind),
  });
  if (ESCAPED[kind] === room.gameTypeId) sound(AudioManager.worldBoss_2);
}
