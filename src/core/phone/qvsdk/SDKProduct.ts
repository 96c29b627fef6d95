// Which class speaks to the app around the game.
import type { BaseSdk } from './BaseSdk';
import { QVAndroid } from './QVAndroid';

export const SDKProduct = { getSdk: (): BaseSdk => new QVAndroid() };
