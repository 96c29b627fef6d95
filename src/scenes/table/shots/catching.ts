// A bullet has met a fish: the server is asked whether it is caught, and which others would go with it.

import { FishConfig } from '../../../core/fish/FishConfig';
import { speciesWith } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { WebSocketUtil } from '../../../core/line/WebSocketUtil';
import { room } from '../../../core/player/room';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { Fish } from '../sea/Fish';
import type { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';

const { thunderDragon, boomFish, fishTicket } = FishConfig.fishType;

const CHAINED = speciesWith('isChained');

/** The thunder dragon takes along whatever pays less. */
const DRAGON_TAKES_BELOW = 30;

export const itemOf = ({ fishData }: Fish) => ({
  mainId: fishData.iMainID,
  subId: fishData.iSubID,
  fishType: fishData.iFishType,
});

type Company = (other: Fish) => boolean;

const hasAppeared: Company = ({ node }) => !!node.get(FishTrack)?.isAct;

/** Who would go with a special fish, besides the rule that all have to be on the screen. */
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
          Number(pays[iFishType]?.[0]) < DRAGON_TAKES_BELOW // a range is no number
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

/** The others that go with a special fish; nobody goes with an ordinary one. */
function getAppendFishes(fish: Fish, { fishArray }: Pick<FishLayer, 'fishArray'>) {
  const goesAlong = companyOf(fish);
  if (!goesAlong) return [];
  return fishArray
    .map((node) => node.get(Fish)!)
    .filter((other) => other.fishData.iFishType !== fishTicket && !other.isFishOutScreen() && goesAlong(other))
    .map(itemOf);
}

/** Both requests name the same bullet: a special fish is asked for first, and the plain one then names nobody. */
export function reqCatch(bulletId: number, chairId: number, fish: Fish, sea: Pick<FishLayer, 'fishArray'>) {
  const special = fish.isSpecialLinkFish();
  if (special) {
    const catchFishItems = getAppendFishes(fish, sea);
    const request = { bulletId, chairId, specialCatchFishItem: itemOf(fish), catchFishItems };
    WebSocketUtil.sendGameMsg(ClientCmd.GAMESERVER_CATCH_SPE_FISH, request);
  }
  const catchFishItems = special ? [] : [itemOf(fish)];
  WebSocketUtil.sendGameMsg(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems });
}
