// What both forges share: the forging itself, showing its result, and the way back to the menu.

import { Language } from '#core/base/Language';
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { closeOwnView } from '#core/popups/BgLayer';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer, RequestFields } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import type { Component } from '#engine/component';
import type { CannonName } from '#ui/table';
import type { Stage } from './stages';

type Stages = readonly [success: Stage, failure: Stage];
type Forging = ClientCmd.GAMESERVER_FORGING_CANNON_LIST | ClientCmd.GAMESERVER_SECONDARY_CANNON;

/** The field of the player's record that holds the cannon. */
type Which = 'unlockedCannon' | 'unlockedSecondaryCannon';

/** Forges that cannon, and says whether the player has it now; null if nothing was forged. */
export async function forge<C extends Forging>(cmd: C, fields: RequestFields<C>, which: Which, wanted: number) {
  const isBetter = ({ cannon }: Answer<Forging>) => cannon >= wanted;
  const done = (forged: Answer<Forging>, isLate: boolean) => {
    // when an answer comes late, he may know of the cannon already, or have a greater one
    const known = Number(PlayerData.getServerValueByKey(which));
    PlayerData.refresh({ [which]: Math.max(known, forged.cannon) });
    if (isLate) tellPlayer(Language.lang(isBetter(forged) ? 'forge_success' : 'forge_fail'));
  };
  const forged = await ask(cmd, fields, { done });
  return forged ? isBetter(forged) : null;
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
