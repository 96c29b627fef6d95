// Which offers there are before the login; until the server has told, there is none.
import { GlobalConfig } from '../base/GlobalConfig';
import { HttpUtil } from '../line/HttpUtil';
import { osName } from '../phone/device';
import { MySdk } from '../phone/MySdk';
import { LoginManager } from '../player/LoginManager';

export function requestLoginOpen(then?: (isInstallQRCodeOpen: boolean) => void) {
  const query = { platform: osName(), version: MySdk.ins.getControlVersion(), channel: GlobalConfig.channelId };
  HttpUtil.http('2008', query, ({ confTxt }: { confTxt: string }) => {
    const [code, service] = (JSON.parse(confTxt) as { loginBeforeOpen: string }).loginBeforeOpen;
    LoginManager.isInstallQRCodeOpen = code === '1';
    LoginManager.isOnlineServiceOpen = service === '1';
    then?.(LoginManager.isInstallQRCodeOpen);
  });
}
