// The names under which the phone's app answers: it calls them on the page, with a text.
import type { Reply } from './BaseSdk';
import { PayUtils } from './PayUtils';

interface AppCallbacks {
  javaToJs: Reply;
  googlePayFail: Reply;
  googlePayResult: Reply;
  googleSucess: Reply;
  rGoogleSucess: Reply;
  iosSucess: Reply;
  /** The path of the photo that was asked for last, or "fail". */
  takePhotoSaveResult: Reply | null;
  setTakePhotoCallback: () => Promise<string>;
  callGoogleGoods: Reply;
  getOsstoken: Reply;
  UploadOnloading: Reply;
  UploadOnSuccess: Reply;
  UploadOnFail: Reply;
}

export const callbacks = globalThis as unknown as AppCallbacks;

const notBought = (what: string) => (text: string) => {
  console.info(what, text);
  PayUtils.I.end();
};

export function installCallbacks() {
  Object.assign(callbacks, {
    javaToJs: (text) => console.info('Google Pay:', text),
    googlePayFail: notBought('Google Pay Fail:'),
    googlePayResult: notBought('Google Pay Result:'),
    googleSucess: (text) => PayUtils.I.sendOrder(text),
    rGoogleSucess: (text) => PayUtils.I.rSendOrder(text),
    iosSucess: (text) => PayUtils.I.sendOrderIos(text),
    takePhotoSaveResult: null,
    setTakePhotoCallback: () =>
      new Promise((resolve) => {
        callbacks.takePhotoSaveResult = resolve;
      }),
  } satisfies Partial<AppCallbacks>);
}
