// Opens the window with the QR code that installs the game.
import { HttpUtil } from '#core/line/HttpUtil';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** The address to install from. */
    InstallCodeLayer: string;
  }
}

const askAddress = () =>
  new Promise<string | null>((done) =>
    HttpUtil.http(
      ClientCmd.GET_GAME_DOWNLOAD_URL,
      {},
      ({ url }: { url?: string }) => done(url ?? null),
      () => done(null),
    ),
  );

export const openInstallCode = () => void PopLayerManager.popView(ViewConstantVals.InstallCodeLayer, askAddress());
