// What the game finds under the page's name `MySdk`.
import type { BaseSdk } from './BaseSdk';
import { Constans } from './Constans';
import { SDKProduct } from './SDKProduct';

/** Passed on to the platform's class as they are. For all else, the game has answers of its own. */
const PASSED_ON = [
  'pay',
  'noticeUserId',
  'reportData',
  'gGoogleGoods',
  'rGoogleGoods',
  'updateRoleInfo',
  'getAccountFix',
  'getNickNameFix',
  'getSpreadId',
  'getLoginType',
  'getLoginUrl',
  'getServerType',
  'getWwwApiUrl',
  'getWwwPayUrl',
  'getLogoType',
  'getLogoUrl',
  'getControlVersion',
  'getMachineID',
  'getDIYPhotoPath',
  'getSelectPhotoPath',
  'getUpLoadFileOss',
  'getOSSToken',
  'openEmail',
] as const satisfies (keyof BaseSdk)[];

export function openFacade() {
  const sdk = SDKProduct.getSdk();
  const passedOn = PASSED_ON.map((name) => [name, (...values: unknown[]) => Reflect.apply(sdk[name], sdk, values)]);
  const askChannel = (channel: string, done: (id: string) => void) =>
    void sdk.getThirdSdkUid(Constans.SPERDID, channel).then(done);
  return {
    ...(Object.fromEntries(passedOn) as Pick<BaseSdk, (typeof PASSED_ON)[number]>),
    thirdLogin: askChannel,
    getThirdID: askChannel,
    test: (text: string) => alert(text),
  };
}
