// Opens the window of the value packs, which pay out bit by bit.
import { ask } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export enum ValuePack {
  growth,
  investment,
}

/** The packs that the server offers, and the page that is shown first. */
export type ValuePacks = readonly [list: Answer<typeof ClientCmd.SUPER_PACK_LIST>, first: ValuePack];

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    valuePacksLayer: ValuePacks;
  }
}

export const openValuePacks = (first = ValuePack.growth) =>
  void PopLayerManager.popView(ViewConstantVals.valuePacksLayer, load(first));

async function load(first: ValuePack): Promise<ValuePacks | null | undefined> {
  const list = await ask(ClientCmd.SUPER_PACK_LIST);
  return list && [list, first];
}
