// Lets the phone vibrate, if the server and the player allow it. A page in a browser never does.
import { platform } from '#engine/platform';
import { LoginManager } from './LoginManager';
import { PlayerData } from './PlayerData';

export function createShakePhone(seconds: number) {
  const isAllowed = PlayerData.checkShakeOptionOpen() && LoginManager.checkShakeOpen;
  if (platform.host && isAllowed) platform.vibrate(seconds * 1000);
}
