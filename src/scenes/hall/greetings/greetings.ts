// The windows that may greet a player in the hall, and their order.
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { to } from '#core/popups/ways';
import { StateIdEnum as State } from '#core/proto/enums';
import { openBoard } from '#features/announcements/openBoard';
import { openDailyGiftLayer } from '#features/giftPacks/daily/openDailyGiftLayer';
import { openInstallCode } from '#features/install/openInstallCode';
import { takeDailyAward } from '#features/shop/nobleAward';
import { openFromHall } from '../hallButtons';

export interface Greeting {
  /** Opens the window, or asks the server for something that opens it. */
  readonly greet: () => unknown;
  /** The windows to wait for, one after the other, before the next greeting comes. */
  readonly views: readonly [ViewEntry, ...ViewEntry[]];
  /** Another greeting that shows the same window, so that only one of them is needed. */
  readonly twin?: State;
  /** Whether the server offers the feature at all. */
  readonly isOpen?: () => boolean;
}

/** The QR code for phones. The server doesn't name it as a state: it is due wherever the game can be installed. */
export const INSTALL_CODE = 100;

const board: Greeting = { greet: openBoard, views: [views.PublicAnnouncement], isOpen: PlayerData.checkActivityOpen };

export const greetings: Readonly<Record<number, Greeting | undefined>> = {
  [State.State_NewPlayer]: { greet: to(views.StartGiftLayer), views: [views.StartGiftLayer, views.StartAwardLayer] },
  [State.State_MonthCardAward]: {
    greet: takeDailyAward,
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
  [INSTALL_CODE]: {
    greet: openInstallCode,
    views: [views.InstallCodeLayer],
    isOpen: () => LoginManager.isInstallQRCodeOpen,
  },
};

/** Greetings that a newcomer, who has just left his first table, is spared. */
const NOT_FOR_NEWCOMERS = [State.State_MonthCardAward, State.State_OldPlayer_Return];
/** The greetings of all other players, in the order in which they come. */
const ORDER = [
  ...NOT_FOR_NEWCOMERS,
  State.State_SevenDay_SignUp,
  State.State_Activity,
  State.State_Announcement,
  State.State_DailyGift,
  INSTALL_CODE,
];

/**
 * The greetings that are due now, in order. A new player gets only his starting gift, which leads him to a table. When he comes
 * back from there, some of the others are left for another day.
 */
export function dueGreetings(fromFirstTable: boolean) {
  const isDue = (state: number) => PlayerData.getRedShowByKey(state);
  if (isDue(State.State_NewPlayer)) return [State.State_NewPlayer];
  return ORDER.filter((state) => isDue(state) && !(fromFirstTable && NOT_FOR_NEWCOMERS.includes(state)));
}
