// What both forges share: what a forging brings, the hammer before it, and the way back to the menu.

import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '../../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import type { Component } from '../../../engine/component';
import type { CannonName } from '../../../ui/table';
import type { Stage } from './stages';

type Stages = readonly [hammer: Stage, success: Stage, failure: Stage];
type Forged = Answer<ClientCmd.GAMESERVER_FORGING_CANNON_LIST>;

/** Which cannon, by what the player's record calls it. */
type Which = 'unlockedCannon' | 'unlockedSecondaryCannon';

/**
 * Whether the cannon has become better; null when nothing was forged. A window that closes while the server decides hears
 * no more of it, but the player has his cannon.
 */
export async function outcomeOf(asked: Promise<Forged | null>, which: Which) {
  const answer = await asked;
  if (!answer) return null;
  const before = PlayerData.getServerValueByKey(which);
  if (answer.cannon) PlayerData.refresh({ [which]: answer.cannon });
  return PlayerData.getServerValueByKey(which) !== before;
}

/** First the hammer, then what has come of it; `name` is that of the new cannon. */
export async function show(
  view: Component,
  stages: Stages,
  isBetter: boolean,
  look: CannonName,
  name: string | number,
) {
  const [hammer, success, failure] = stages;
  await view.alive(hammer.play(look));
  AudioManager.instance.playEffect(isBetter ? AudioManager.BUILD_SUCCESS : AudioManager.BUILD_FAIL);
  await view.alive(isBetter ? success.play(look, name) : failure.play(look));
}

/** In a room there is no menu: the panel has led straight here. */
export function leaveForge(view: ViewEntry) {
  PopLayerManager.closeView(view);
  if (!room.checkInGame()) PopLayerManager.popView(ViewConstantVals.BuildLayer);
}
