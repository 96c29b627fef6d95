// The red marks of the board's activities, by their type. The server lights one while there is something to claim, and the game
// shows it on the activity's tab.
import { RedPointID } from '#core/proto/RedPointID';

export const ACTIVITY_MARKS: Readonly<Record<number, RedPointID>> = {
  101: RedPointID.RP_BUG_Activity,
  102: RedPointID.RP_GZH_Activity,
  103: RedPointID.RP_JSDR_Activity,
  104: RedPointID.RP_SLBX_Activity,
  110: RedPointID.RP_ACT_SETDAY_SCORE,
  111: RedPointID.RP_ACT_DAILY_SCORE,
  112: RedPointID.RP_ACT_SETDAY_RECHARGE,
  113: RedPointID.RP_ACT_DAILY_RECHARGE,
};
