// What both forges share: reading the result, showing it, and the way back to the menu.

import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { closeOwnView } from '#core/popups/BgLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import type { Component } from '#engine/component';
import type { CannonName } from '#ui/table';
import type { Stage } from './stages';

type Stages = readonly [success: Stage, failure: Stage];
type Forged = Answer<ClientCmd.GAMESERVER_FORGING_CANNON_LIST>;

/** The field of the player's record that holds the cannon. */
type Which = 'unlockedCannon' | 'unlockedSecondaryCannon';

/**
 * Waits for the server, and says whether the cannon has become better; null if nothing was forged. The player's record is
 * updated even if the window has closed meanwhile.
 */
export async function outcomeOf(asked: Promise<Forged | null | undefined>, which: Which) {
  const answer = await asked;
  if (!answer) return null;
  const before = PlayerData.getServerValueByKey(which);
  if (answer.cannon) PlayerData.refresh({ [which]: answer.cannon });
  return PlayerData.getServerValueByKey(which) !== before;
}

/** Shows success or failure; `name` is the name of the new cannon. */
export async function show(
  view: Component,
  stages: Stages,
  isBetter: boolean,
  look: CannonName,
  name: string | number,
) {
  const [success, failure] = stages;
  AudioManager.instance.playEffect(isBetter ? AudioManager.BUILD_SUCCESS : AudioManager.BUILD_FAIL);
  await view.alive(isBetter ? success.play(look, name) : failure.play(look));
}

/** Closes a forge. In the hall, its menu comes back; at a table there is none, since the panel opens the forges directly. */
export function leaveForge(forge: Component) {
  closeOwnView(forge);
  if (!room.checkInGame()) PopLayerManager.popView(ViewConstantVals.BuildLayer);
}
