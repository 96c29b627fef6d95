// What may greet a player who comes into the hall, and in which order.
import { ITEM } from '../../../core/items/ids';
import { ask } from '../../../core/net/requests';
import { PlayerData } from '../../../core/player/PlayerData';
import { type ViewEntry, ViewConstantVals as views } from '../../../core/popups/ViewConstantVals';
import { to } from '../../../core/popups/ways';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { StateIdEnum as State } from '../../../core/proto/enums';
import { openBoard } from '../../../features/announcements/openBoard';
import { openInstallCode } from '../../../features/install/openInstallCode';
import { openDailyGiftLayer } from '../../../features/shop/openShops';
import { TAKE_DAILY_AWARD } from '../../../features/shop/settledPurchase';
import { openFromHall } from '../hallButtons';

export interface Greeting {
  /** Opens it, or asks the server for what opens it. */
  readonly greet: () => unknown;
  /** The next greeting comes when these have closed, one after the other. */
  readonly views: readonly [ViewEntry, ...ViewEntry[]];
  /** Tells the same, and need not come as well. */
  readonly twin?: State;
  /** Whether the server offers it at all. */
  readonly isOpen?: () => boolean;
}

/** The only one that no state of the server calls for: it comes where there is a code to install the game with. */
export const installCode: Greeting = { greet: openInstallCode, views: [views.InstallCodeLayer] };

const board: Greeting = { greet: openBoard, views: [views.PublicAnnouncement], isOpen: PlayerData.checkActivityOpen };

export const greetings: { readonly [state in State]?: Greeting } = {
  [State.State_NewPlayer]: { greet: to(views.StartGiftLayer), views: [views.StartGiftLayer, views.StartAwardLayer] },
  [State.State_MonthCardAward]: {
    greet: () => ask(ClientCmd.SPECIAL_ITEM_HANDLE, { itemId: ITEM.nobleCard, type: TAKE_DAILY_AWARD }),
    views: [views.nobleAwardLayer],
  },
  [State.State_OldPlayer_Return]: {
    greet: to(views.ComebackLetterLayer),
    views: [views.ComebackLetterLayer, views.ComebackGiftLayer],
    isOpen: PlayerData.checkComebackOpen,
  },
  [State.State_SevenDay_SignUp]: { greet: () => openFromHall('sevenGiftClick'), views: [views.SevenGiftLayer] },
  [State.State_Activity]: { ...board, twin: State.State_Announcement },
  [State.State_Announcement]: { ...board, twin: State.State_Activity },
  [State.State_DailyGift]: { greet: () => openDailyGiftLayer(), views: [views.DailyGiftLayer] },
};

const AT_THE_TABLE_FIRST = [State.State_MonthCardAward, State.State_OldPlayer_Return];
const ORDER = [
  ...AT_THE_TABLE_FIRST,
  State.State_SevenDay_SignUp,
  State.State_Activity,
  State.State_Announcement,
  State.State_DailyGift,
];

/**
 * What is due now, in order. A new player gets his gift and nothing else, since it leads him to a table; when he is back
 * from there, the first two can wait for another day.
 */
export function dueGreetings(fromFirstTable: boolean) {
  const isDue = (state: State) => PlayerData.getRedShowByKey(state);
  if (isDue(State.State_NewPlayer)) return [State.State_NewPlayer];
  return ORDER.filter((state) => isDue(state) && !(fromFirstTable && AT_THE_TABLE_FIRST.includes(state)));
}
