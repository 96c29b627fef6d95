// The way to what waits for a returning player.
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { byAsking } from '../popups/ways';
import { ClientCmd } from '../proto/ClientCmd';

export const openComeback = byAsking(ClientCmd.OLD_PLAYER_RETURN, ViewConstantVals.ComebackGiftLayer);
