// What comes after a cannon has been unlocked: an offer that suits it, but first the room that has opened with its gold.

import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import type { Component } from '../../../engine/component';
import { stage } from '../../../engine/stage';
import { jumpFromLock } from '../../shop/openShops';

/** The guide on the table's root: the id of a room that has just opened for that much gold, or -1. */
type RoomGuide = Component & { checkPopNewScene?(gold: number): number };

export function followUp(cannon: number) {
  const guides = (stage.scene?.children[0]?.components ?? []) as readonly RoomGuide[];
  const gold = PlayerData.getGold() ?? 0;
  const leadsOn = guides.some((guide) => (guide.checkPopNewScene?.(gold) ?? -1) !== -1);
  if (leadsOn)
    GameUtil.instance.cannon = cannon; // the next table makes the offer
  else jumpFromLock(cannon);
}
