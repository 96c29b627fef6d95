// What follows when a cannon has been unlocked: the guide leads to a room that has just opened, or else an offer comes that
// suits the cannon.

import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import type { Component } from '#engine/component';
import { stage } from '#engine/stage';
import { jumpFromLock } from './offers';

/** The guide at the root of the table. It returns the id of a room that opens with so much gold, or -1. */
type RoomGuide = Component & { checkPopNewScene?(gold: number): number };

export function followUp(cannon: number) {
  const guides = (stage.scene?.children[0]?.components ?? []) as readonly RoomGuide[];
  const gold = PlayerData.getGold() ?? 0;
  const leadsOn = guides.some((guide) => (guide.checkPopNewScene?.(gold) ?? -1) !== -1);
  if (leadsOn)
    GameUtil.instance.cannon = cannon; // the offer comes at the next table
  else jumpFromLock(cannon);
}
