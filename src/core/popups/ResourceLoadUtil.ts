// What may lie over a scene beside its pop-ups: two signs of loading, and a message box above everything.

import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import type { BgLayer } from './BgLayer';
import { CLOSE_LOAD_DATA, type LoadDataLayer } from './LoadDataLayer';
import { CLOSE_RES_LOAD, type ResLoadLayer } from './ResLoadLayer';
import type { TipsLayer } from './TipsLayer';
import { ViewConstantVals } from './ViewConstantVals';

declare module '#engine/events' {
  interface Payloads {
    closeLoadDataLayer: [];
    closeResLoadLayer: [];
  }
}

export const BACKDROP = 'common/greyBGPrefab';
const TIPS = ViewConstantVals.TipsLayer_1;
/** Takes the touches while something is on its way. */
const VEIL = 'common/loading2';
/** Tells how far a download is. */
const PROGRESS = 'common/reswait';

/** They must be there when something else is not: whoever starts the game loads them first. */
export const ALWAYS_THERE = [BACKDROP, TIPS.path, VEIL, PROGRESS];

const MIDDLE = [WIDTH / 2, HEIGHT / 2] as const;

export interface TipsOptions {
  content?: string;
  /** A text with marks, in place of `content`. */
  richStr?: string;
  sureCallBack?: () => void;
  /** Without it, there is only the sure button. */
  cancelCallBack?: () => void;
  /** Seconds after which the box closes by itself. */
  closeTime?: number;
}

/** Nothing when not even the start of the game could load it. */
const make = <C extends Component>(path: string) => resources.cached<Prefab<C>>(path)?.();

export const ResourceLoadUtil = {
  /** Tells how far a loading has come, until `closeResLoadLayer`. */
  openResLoadLayer() {
    const layer = make<ResLoadLayer>(PROGRESS);
    return layer && stage.scene?.find('Canvas')?.put(layer);
  },
  closeResLoadLayer: () => bus.emit(CLOSE_RES_LOAD),

  /** Asks for patience until `closeLoadLayer`, or for ten seconds. */
  openLoadLayer() {
    const { scene } = stage;
    const veil = scene?.find('loadLayerNode') ?? make<LoadDataLayer>(VEIL)?.node;
    if (!scene || !veil) return;
    if (!veil.parent) scene.put(veil).at(...MIDDLE, { name: 'loadLayerNode', z: 1 });
    veil.active = true;
  },
  closeLoadLayer: () => bus.emit(CLOSE_LOAD_DATA),

  /** Asks or tells something above all pop-ups. Spare: nothing uses it at present. */
  openTips({ content = '', richStr, sureCallBack, cancelCallBack, closeTime }: TipsOptions) {
    const backdrop = make<BgLayer>(BACKDROP);
    const tips = make<TipsLayer>(TIPS.path);
    if (!backdrop || !tips) return;
    backdrop.viewName = TIPS.name;
    backdrop.node.place({ name: TIPS.name }).put(tips.node.place({ name: TIPS.name }));
    stage.scene?.put(new Node().add(backdrop).at(...MIDDLE, { z: 1 }));
    backdrop.setOpacityFadeTo();
    if (richStr) tips.setRichContent(richStr);
    else tips.setContent(content);
    if (!cancelCallBack) tips.showSureOnly();
    Object.assign(tips, { sureCallBack, cancelCallBack });
    if (closeTime) tips.setCloseTime(closeTime);
  },
};
