// Lets the phone vibrate, if the server and the player allow it.
import { platform } from '#engine/platform';
import { LoginManager } from './LoginManager';
import { PlayerData } from './PlayerData';

export function createShakePhone(seconds: number) {
  if (PlayerData.checkShakeOptionOpen() && LoginManager.checkShakeOpen) platform.vibrate(seconds * 1000);
}
