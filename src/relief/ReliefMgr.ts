// The relief for players who have run out of gold: one record for the whole game, kept up to date by the server.
import { HandleMsgPack } from '../net/HandleMsgPack';
import { ClientCmd } from '../proto/ClientCmd';
import { ReliefState } from '../proto/enums';

const noRelief = () => ({
  uid: -1,
  state: ReliefState.State_NORMAL as number,
  /** Server time in milliseconds: from when to when the player has to wait. */
  begintime: 0,
  endtime: 0,
  /** Claims made today. */
  daytimes: 0,
});

export const ReliefData = { instance: { reliefFundInfo: noRelief() } };

export const ReliefMgr = {
  /** Before any screen: so that theirs find the record already renewed. */
  init() {
    const dispatcher = HandleMsgPack.getHandleMsgPack();
    dispatcher.regCmd(ReliefMgr, ClientCmd.USER_LOGIN, ReliefMgr.resetReliefData);
    dispatcher.regCmd(ReliefMgr, ClientCmd.SYNC_RELIEFFUND_INFO, ({ uid, state, begintime, endtime, daytimes }) => {
      ReliefData.instance.reliefFundInfo = { uid, state, begintime, endtime, daytimes };
    });
  },

  resetReliefData() {
    ReliefData.instance.reliefFundInfo = noRelief();
  },
};
