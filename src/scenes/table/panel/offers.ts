// What the panel offers for the player's cannon: the forge, and a gift that belongs to one of the next cannons.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { turns } from '../../../core/popups/turns';
import { Button } from '../../../engine/button';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { fadeTo } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import {
  type CannonRow,
  canForgeSecondary,
  canPay,
  isForged,
  pointAtForge,
  type SecondaryCannonRow,
} from '../../../features/cannons/forge/forgeState';
import { guideReached } from '../../../features/guide/guideReached';
import type { BtnPanel } from './BtnPanel';
import { Place } from './roomButtons';

/** Multiples of the cannons with a gift. A player who has the last one gets no more gifts. */
const GIFTS = [500, 1000, 5000] as const;
/** In the novice room, the gift appears with this step of the tour. */
const GIFT_STEP = 9;

/** Places of the gift: beside the forge, beside the button that unlocks a cannon, or alone. */
const BESIDE_FORGE = -114;
export const BESIDE_UNLOCK = [-176, -30] as const;
const ALONE = [-54, -48] as const;

/** Seconds after the last shot from which on a tap opens the gift. */
const CALM = 1.5;

/** Seconds in which the gift fades. */
const FADES = 0.3;

/**
 * The gift stands in the sea: it disappears while a boss has the stage. Then, and while the player is firing, taps go to
 * the fish behind it.
 */
export function letShotsThrough(panel: BtnPanel) {
  const gift = panel.batteryGiftNode.get(Button)!;
  let rested = 0;
  let isAway = false;
  bus.on(ConstantVals.HIDE_BATTERY_PANEL, () => void (rested = frame.time + CALM), panel);
  panel.schedule(() => {
    gift.enabled = !isAway && frame.time >= rested;
    if (isAway === turns.isStaged()) return;
    isAway = !isAway;
    gift.node.run(fadeTo(FADES, isAway ? 0 : 255));
  });
}

export async function refreshOffers(panel: BtnPanel) {
  const cannon = PlayerData.getUnLockedCannon();
  const { checkNormalMatch, checkFirstMatch } = room;
  panel.firstChargeNode.active = !PlayerData.getFirstCharge();
  const gift = GIFTS.find((multiple) => cannon < multiple);
  panel.batteryGiftNode.active = !!gift && checkNormalMatch() && (!checkFirstMatch() || guideReached(GIFT_STEP));
  const [next, nextSecondary] = await panel.alive(
    Promise.all([
      PlayerData.getNextLockedCannonJson<CannonRow>(),
      PlayerData.getNextLockedSecondaryCannonJson<SecondaryCannonRow>(),
    ]),
  );
  if (next === null || nextSecondary === null) return; // the tables could not be loaded
  const isEnergy = room.checkEnergyGame();
  panel.buildNode.active = isEnergy ? !!nextSecondary : hasForge() && isForged(next);
  panel.buildMark.active = isEnergy ? canForgeSecondary(nextSecondary) : !!next && canPay(next);
  panel.unlockBtn.active = !!next && !isForged(next);
  if (panel.buildNode.active && !isEnergy) pointAtForge(panel.buildNode);
  panel.giftLabel.text = gift ?? '';
  placeGift(panel, !!next);
}

const hasForge = () => room.checkNormalMatch() || room.checkOriginalGlacierGame() || room.checkTribalWarGame();

function placeGift({ buildNode, batteryGiftNode, arenaHideNode, rightBtnNode }: BtnPanel, hasNext: boolean) {
  const put = (parent: Node, x: number, y: number) => {
    if (batteryGiftNode.parent !== parent) parent.put(batteryGiftNode);
    batteryGiftNode.setPosition(x, y);
  };
  if (buildNode.active) put(buildNode.parent!, BESIDE_FORGE, buildNode.y);
  else if (hasNext) put(arenaHideNode[Place.unlockDrawer]!, ...BESIDE_UNLOCK);
  else put(rightBtnNode, ...ALONE);
}
