// What may lie over a scene beside its pop-ups: signs of loading, a page of the web, and a message box of its own.
import type { TipsLayer } from '../commonpopview/TipsLayer';
import { sineInOut } from '../engine/ease';
import { bus } from '../engine/events';
import { moveTo } from '../engine/motion';
import { Node } from '../engine/node';
import type { Prefab } from '../engine/prefab';
import { resources } from '../engine/resources';
import { HEIGHT, stage, WIDTH } from '../engine/stage';
import type { BgLayer } from './BgLayer';
import type { CommonWebView } from './CommonWebView';
import { CLOSE_LOAD_DATA, type LoadDataLayer } from './LoadDataLayer';
import { CLOSE_RES_LOAD, type ResLoadLayer } from './ResLoadLayer';
import { ViewConstantVals } from './ViewConstantVals';

export const BACKDROP = 'common/greyBGPrefab';
const TIPS = ViewConstantVals.TipsLayer_1;
const VEIL = 'common/loading2';
const PROGRESS = 'common/reswait';

/** They must be there when something else is not: whoever starts the game loads them first. */
export const ALWAYS_THERE = [BACKDROP, TIPS.path, VEIL, PROGRESS];

/** Seconds in which a web page slides in. */
const SLIDES = 0.5;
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

export const ResourceLoadUtil = {
  /** Tells how far a loading has come, until `closeResLoadLayer`. */
  openResLoadLayer() {
    const layer = resources.cached<Prefab<ResLoadLayer>>(PROGRESS)!();
    stage.scene?.find('Canvas')?.put(layer);
    return layer;
  },
  closeResLoadLayer: () => bus.emit(CLOSE_RES_LOAD),

  /** Asks for patience until `closeLoadLayer`, or for ten seconds. */
  openLoadLayer() {
    const { scene } = stage;
    const veil = scene?.find('loadLayerNode') ?? resources.cached<Prefab<LoadDataLayer>>(VEIL)!().node;
    veil.at(...MIDDLE, { name: 'loadLayerNode', z: 1, active: true });
    if (!veil.parent) scene?.put(veil);
  },
  closeLoadLayer: () => bus.emit(CLOSE_LOAD_DATA),

  async openWebView(url: string) {
    const content = stage.scene?.find('Canvas/content');
    const create = await resources.load<Prefab<CommonWebView>>('common/aggreement');
    if (!create || !content?.isValid) return;
    const page = content.put(create()).at(0, -HEIGHT);
    page.node.run(moveTo(SLIDES, 0, 0, sineInOut));
    page.setUrl(url);
  },

  /** Asks or tells something above all pop-ups. */
  openTips({ content = '', richStr, sureCallBack, cancelCallBack, closeTime }: TipsOptions) {
    const backdrop = resources.cached<Prefab<BgLayer>>(BACKDROP)!();
    const tips = resources.cached<Prefab<TipsLayer>>(TIPS.path)!();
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
