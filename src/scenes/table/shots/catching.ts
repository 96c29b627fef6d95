// A bullet has hit a fish: asks the server whether the fish is caught, and names the other fish that would be caught
// with it.

import { FishConfig } from '#core/fish/FishConfig';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { tell } from '#core/net/requests';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Fish } from '../sea/Fish';
import type { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';

const { thunderDragon, boomFish, fishTicket } = FishConfig.fishType;

const CHAINED = speciesWith('isChained');

/** A thunder dragon takes along only fish that pay less than this. */
const DRAGON_TAKES_BELOW = 30;

export const itemOf = ({ fishData }: Fish) => ({
  mainId: fishData.iMainID,
  subId: fishData.iSubID,
  fishType: fishData.iFishType,
});

type Company = (other: Fish) => boolean;

const hasAppeared: Company = ({ node }) => !!node.get(FishTrack)?.isAct;

/** Which other fish a special fish takes along, as long as they are on the screen. Undefined for ordinary fish. */
function companyOf(fish: Fish): Company | undefined {
  const type = fish.fishData.iFishType;
  switch (type) {
    case thunderDragon: {
      const pays = TableConfig.zIndexes[room.gameTypeId] ?? {};
      return (other) => {
        const { iFishType } = other.fishData;
        return (
          hasAppeared(other) &&
          !TableConfig.dragonLinkFishExcept.includes(iFishType) &&
          Number(pays[iFishType]?.[0]) < DRAGON_TAKES_BELOW // "9-45" is not a number, so fish with a range stay
        );
      };
    }
    case boomFish: {
      const { boomLinkFishes } = TableConfig;
      const spared = boomLinkFishes[room.gameTypeId] ?? boomLinkFishes[1]!;
      return (other) =>
        hasAppeared(other) && other.fishData.iFishType !== type && !spared.includes(other.fishData.iFishType);
    }
    default:
      if (CHAINED[type]) return (other) => other !== fish && other.fishData.iFishType === type;
      return fish.fishData.bSkillFish ? (other) => other.fishData.iFishType === type : undefined;
  }
}

/** The fish that a special fish takes along; none for an ordinary fish. */
function getAppendFishes(fish: Fish, { fishArray }: Pick<FishLayer, 'fishArray'>) {
  const goesAlong = companyOf(fish);
  if (!goesAlong) return [];
  return fishArray
    .map((node) => node.get(Fish)!)
    .filter((other) => other.fishData.iFishType !== fishTicket && !other.isFishOutScreen() && goesAlong(other))
    .map(itemOf);
}

/**
 * Sends the catch. A special fish needs two requests for the same bullet: one that names all fish, then a plain one
 * without any.
 */
export function reqCatch(bulletId: number, chairId: number, fish: Fish, sea: Pick<FishLayer, 'fishArray'>) {
  const special = fish.isSpecialLinkFish();
  if (special) {
    const catchFishItems = getAppendFishes(fish, sea);
    const request = { bulletId, chairId, specialCatchFishItem: itemOf(fish), catchFishItems };
    tell(ClientCmd.GAMESERVER_CATCH_SPE_FISH, request);
  }
  const catchFishItems = special ? [] : [itemOf(fish)];
  tell(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems });
}
