// What the profile says of a player who has been away for long: it opens the button of his gifts in the hall.
import { StorageKeys } from '#core/base/StorageKeys';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { platform } from '#engine/platform';

export function noteComeback({ redPointResp }: Answer<ClientCmd.USER_PROFILE_DISPLAY>) {
  if (!redPointResp) return;
  const flag = redPointResp.redpoints.find(({ type }) => type === 'RD_IsOldPlayerSystem');
  PlayerData.decode({ returnGiftTime: flag ? secondsLeft(flag.ext) : 0 });
}

/** A new return brings its letter. */
function secondsLeft(ext: string) {
  let comeback: { countdownTime?: unknown; status?: unknown } | null;
  try {
    comeback = JSON.parse(ext);
  } catch {
    return 0;
  }
  if (String(comeback?.status) === '0') platform.storage.setItem(StorageKeys.IS_LETTER_OPENED, '0');
  return Number.parseInt(String(comeback?.countdownTime), 10) || 0;
}
