// What the first three win in a match of eight, wherever it is shown.

import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

export type MatchOfEight = Answer<ClientCmd.GAME_MATCH_INFO>;

export interface PrizePlace {
  readonly icon: Sprite;
  readonly count: Label;
}

/** The prize of a rank, from 1 on. If it holds several things, the first of them. */
export const eightPrize = (match: MatchOfEight | null | undefined, rank: number) =>
  match?.gameMatchRankAwardInfos[rank - 1]?.awards[0];

export function showEightPrizes(places: readonly PrizePlace[], match: MatchOfEight | null | undefined) {
  places.forEach(({ icon, count }, i) => {
    const prize = eightPrize(match, i + 1);
    icon.active = !!prize;
    count.text = prize ? `x${prize.count}` : '';
    if (prize) icon.picture = PackManager.loadPropSpriteFrame(prize.id);
  });
}
