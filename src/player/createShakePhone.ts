// Lets the phone vibrate, if the server and the player allow it.
import { platform } from '../engine/platform';
import { LoginManger } from './LoginManger';
import { PlayerData } from './PlayerData';

export function createShakePhone(seconds: number) {
  if (PlayerData.checkShakeOptionOpen() && LoginManger.checkShakeOpen) platform.vibrate(seconds * 1000);
}
