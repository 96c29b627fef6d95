// How buttons lead to views. A view that nobody has made yet stays quiet: its button comes to life as soon as there is a
// prefab at the view's path.
import { resources } from '../engine/resources';
import { tell } from '../net/requests';
import type { Askable } from '../net/roads';
import { PlayerData } from '../player/PlayerData';
import { GameUtil } from '../session/GameUtil';
import { PopLayerManger } from './PopLayerManger';
import { ViewConstantVals, type ViewEntry } from './ViewConstantVals';

export type Way = () => void;

/** What a tap does, and how it is counted. */
export type Feature = readonly [way: Way | undefined, event?: string, label?: string];

export const isMade = ({ path }: ViewEntry) => resources.has(path);

export const to =
  (view: ViewEntry, open: Way = () => void PopLayerManger.popView(view)): Way =>
  () =>
    isMade(view) && open();

/** Whoever hears the answer opens the view. */
export const byAsking = <C extends Askable>(cmd: C, view: ViewEntry) => to(view, () => tell(cmd));

/** The offer for the first purchase stands before the mall until it has been taken. */
export function toMall(page?: number) {
  const view = PlayerData.getFirstCharge() ? ViewConstantVals.ShopLayer : ViewConstantVals.shouchongLayer;
  if (isMade(view)) PopLayerManger.popView(view, page);
}

/** Does what a tap does. */
export function follow([way, event, label = '']: Feature) {
  if (event) GameUtil.instance.umCounter(event, label);
  way?.();
}
