// What the panel offers for the player's cannon: the forge, and a gift that belongs to one of the next cannons.

import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import {
  type CannonRow,
  canForgeSecondary,
  canPay,
  isForged,
  pointAtForge,
  type SecondaryCannonRow,
} from '#features/cannons/forge/forgeState';
import { guideReached } from '#features/guide/guideReached';
import type { BtnPanel } from './BtnPanel';
import { Place } from './roomButtons';

/** Multiples of the cannons with a gift. A player who has the last one gets no more gifts. */
const GIFTS = [500, 1000, 5000] as const;
/** In the novice room, the gift appears with this step of the tour. */
const GIFT_STEP = 9;

export async function refreshOffers(panel: BtnPanel) {
  const cannon = PlayerData.getUnLockedCannon();
  const { checkNormalMatch, checkFirstMatch } = room;
  panel.firstChargeNode.active = !PlayerData.getFirstCharge();
  const gift = GIFTS.find((multiple) => cannon < multiple);
  const [next, nextSecondary] = await Promise.all([
    PlayerData.getNextLockedCannonJson<CannonRow>(),
    PlayerData.getNextLockedSecondaryCannonJson<SecondaryCannonRow>(),
  ]);
  if (!panel.isValid || next === null || nextSecondary === null) return; // he has left, or the tables could not be loaded
  const isEnergy = room.checkEnergyGame();
  panel.buildNode.active = isEnergy ? !!nextSecondary : hasForge() && isForged(next);
  panel.buildMark.active = isEnergy ? canForgeSecondary(nextSecondary) : !!next && canPay(next);
  if (panel.buildNode.active && !isEnergy) pointAtForge(panel.buildNode);
  panel.batteryGiftNode.active = !!gift && checkNormalMatch() && (!checkFirstMatch() || guideReached(GIFT_STEP));
  panel.giftLabel.text = gift ?? '';
  placeGift(panel, !!next);
}

/** The gift stands beside the forge, or else beside the button that unlocks the next cannon. */
function placeGift({ batteryGiftNode: it, buildNode, arenaHideNode, rightBtnNode }: BtnPanel, hasNext: boolean) {
  if (buildNode.active) buildNode.parent!.put(it.at(-140, buildNode.y));
  else if (hasNext) arenaHideNode[Place.unlockDrawer]!.put(it.at(-203, -30));
  else rightBtnNode.put(it.at(-42, -48));
}

const hasForge = () => room.checkNormalMatch() || room.checkOriginalGlacierGame() || room.checkTribalWarGame();
