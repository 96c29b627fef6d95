// Asks the server which features are offered before the login. Until it has answered, there are none.
import { GlobalConfig } from '#core/base/GlobalConfig';
import { HttpUtil } from '#core/line/HttpUtil';
import { osName } from '#core/phone/device';
import { MySdk } from '#core/phone/MySdk';
import { LoginManager } from '#core/player/LoginManager';
import { ClientCmd } from '#core/proto/ClientCmd';

export function requestLoginOpen(then?: (isInstallQRCodeOpen: boolean) => void) {
  const query = { platform: osName(), version: MySdk.ins.getControlVersion(), channel: GlobalConfig.channelId };
  HttpUtil.http(ClientCmd.LOGIN_BEFORE_OPEN, query, ({ confTxt }: { confTxt: string }) => {
    // a digit for each feature: 1 if it is offered
    const { loginBeforeOpen: digits } = JSON.parse(confTxt) as { loginBeforeOpen: string };
    LoginManager.isInstallQRCodeOpen = digits[0] === '1';
    LoginManager.isOnlineServiceOpen = digits[1] === '1';
    then?.(LoginManager.isInstallQRCodeOpen);
  });
}
