// The way to the board that activities and announcements share.
import { GlobalConfig } from '../base/GlobalConfig';
import { HttpUtil } from '../net/HttpUtil';
import { ask } from '../net/requests';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';

export const openBoard = () => void PopLayerManger.popView(ViewConstantVals.PublicAnnouncement, loadBoard());

/** Activities without announcements are better than no board. */
async function loadBoard() {
  const serverData = await ask(ClientCmd.ACTIVITY_LIST);
  const { channelId: channel } = GlobalConfig;
  const configData = await new Promise<unknown>((done) =>
    HttpUtil.http('loadSysAnnouncement', { channel }, done, () => done([])),
  );
  return serverData && { serverData, configData };
}
