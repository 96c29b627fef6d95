// The relief for players who have run out of gold: one record for the whole game, kept up to date by the server.
import { dayOf } from '../base/days';
import { HandleMsgPack } from '../net/HandleMsgPack';
import { ClientCmd } from '../proto/ClientCmd';
import { ReliefState } from '../proto/enums';
import { PlayerData } from './PlayerData';

/** On one day. */
export const MOST_RELIEFS = 3;

const noRelief = () => ({
  uid: -1,
  state: ReliefState.State_NORMAL as number,
  /** Server time in milliseconds: from when to when the player has to wait. */
  begintime: 0,
  endtime: 0,
  /** Claims made today. */
  daytimes: 0,
});

type Relief = ReturnType<typeof noRelief>;
let relief: Relief | undefined;

/** Another account has reliefs of its own, and a new day brings new ones. Whoever is still waiting goes on waiting. */
function isOver({ uid, state, endtime }: Relief) {
  const isAnothers = uid >= 0 && uid !== PlayerData.userId;
  const wasTakenBefore = state === ReliefState.State_RERICH && dayOf(endtime) !== dayOf(PlayerData.getServerTime());
  return isAnothers || wasTakenBefore;
}

export const ReliefData = {
  instance: {
    get reliefFundInfo(): Relief {
      if (!relief || isOver(relief)) relief = noRelief();
      return relief;
    },
  },
};

export const ReliefMgr = {
  /** To be called before any screen registers, so that the record is renewed before screens are told. */
  init() {
    const dispatcher = HandleMsgPack.getHandleMsgPack();
    dispatcher.regCmd(ReliefMgr, ClientCmd.USER_LOGIN, ReliefMgr.resetReliefData);
    dispatcher.regCmd(ReliefMgr, ClientCmd.SYNC_RELIEFFUND_INFO, ({ uid, state, begintime, endtime, daytimes }) => {
      relief = { uid, state, begintime, endtime, daytimes };
    });
  },

  resetReliefData() {
    relief = undefined;
  },
};
