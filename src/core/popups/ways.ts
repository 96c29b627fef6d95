// How buttons lead to views.

import { ask } from '../net/requests';
import type { Askable } from '../net/roads';
import { PlayerData } from '../player/PlayerData';
import type { Answer, RequestFields } from '../proto/messages';
import { PopLayerManager } from './PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from './ViewConstantVals';

export type Way = () => void;

/** To a view that needs nothing. */
export const to =
  (view: ViewEntry<undefined>): Way =>
  () =>
    void PopLayerManager.popView(view);

/** The server is asked first, and the view comes with the answer. */
export const byAsking =
  <C extends Askable>(cmd: C, view: ViewEntry<Answer<C>>, fields?: RequestFields<C>): Way =>
  () =>
    void PopLayerManager.popView(view as ViewEntry<unknown>, ask(cmd, fields));

/** The pages of the mall: what each of them sells. */
export const MALL = { gold: 0, diamonds: 1 } as const;

/** The offer for the first purchase stands before the mall until it has been taken. */
export const toMall = (page?: number) =>
  void PopLayerManager.popView(PlayerData.getFirstCharge() ? views.ShopLayer : views.firstChargeLayer, page);
