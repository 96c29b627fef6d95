// The way to the code that brings the game onto a phone.
import { HttpUtil } from '../line/HttpUtil';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    /** The address to install from. */
    InstallCodeLayer: string;
  }
}

const askAddress = () =>
  new Promise<string | null>((done) =>
    HttpUtil.http(
      '2009',
      {},
      ({ url }: { url?: string }) => done(url ?? null),
      () => done(null),
    ),
  );

export const openInstallCode = () => void PopLayerManager.popView(ViewConstantVals.InstallCodeLayer, askAddress());
