// What the profile says of the lucky star's offer: its button stands in the hall while there is time left.
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export function noteLuckyStar({ redPointResp }: Answer<ClientCmd.USER_PROFILE_DISPLAY>) {
  if (!redPointResp) return;
  const secondsLeft = redPointResp.redpoints.find(({ type }) => type === 'RD_IsLuckyStarPack')?.ext ?? '';
  PlayerData.decode({ luckyTime: Number.parseInt(secondsLeft, 10) || 0 });
}
