// The view stack: opens every pop-up above its backdrop, and closes it by its name.

import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame, guarded } from '#engine/frame';
import { call, delay, fadeOut, hide, scaleTo, sequence } from '#engine/motion';
import { isOutdated } from '#engine/newBuild';
import { Node } from '#engine/node';
import { warnOnce } from '#engine/picture';
import type { Prefab } from '#engine/prefab';
import { probedViews } from '#engine/probe';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { contentNode, notices, TOAST } from '../base/notices';
import { AudioManager } from '../sound/AudioManager';
import { type BgLayer, closing, showGameMenu } from './BgLayer';
import { allGone, BgLayerClose, cancelLate } from './BgLayerClose';
import { PopDataLayer } from './PopDataLayer';
import { ALWAYS_THERE, BACKDROP, ResourceLoadUtil } from './ResourceLoadUtil';
import { amountsOf, type CongratulationsData } from './rewards';
import { ViewConstantVals, type ViewEntry } from './ViewConstantVals';

declare module '#engine/events' {
  interface Payloads {
    /** A guide to a room that has just opened may come first. Whoever takes the event runs `next` afterwards. */
    TRIGGER_JUMP_SCENE: [next?: ((params?: unknown) => void) | null, params?: unknown];
    RESOURCE_LOADING_SHOW_REFRESH: [];
    AUTO_GETREWARDS: [];
  }
}

const REWARD = ViewConstantVals.CongratulationsLayer.name;

/** Opacity of the backdrop where it is not the usual one: a question lets more of its screen be seen. */
const SHADES: Record<string, number> = { [ViewConstantVals.TipsLayer_1.name]: 160 };

/** What a component on the root of a view may have: called once the view has opened. */
interface Opened {
  startFinish?(): void;
}

/** The data for a view, or a promise of them. Only a view whose type allows it may be opened without. */
type Handed<Data> = Data | Promise<Data | null | undefined>;
type More = [parent?: Node | null, opacity?: number, tag?: string];
type Opening<Data> = undefined extends Data ? [data?: Handed<Data>, ...More] : [data: Handed<Data>, ...More];

/** Whether there is a prefab for it. */
export const isMade = ({ path }: ViewEntry) => resources.has(path);

/** Where banners come: at a table, the open menu lies above them. */
const bannerNode = () => stage.scene?.find('Canvas/banners') ?? contentNode();

type TaskBanner = Component & { setData(tasks: readonly unknown[]): void };

class PopLayers {
  /** Spare: the game asks the notices themselves. */
  readonly _toastMap = notices._toastMap;
  readonly popToast = notices.popToast.bind(notices);
  readonly closeToast = notices.closeToast.bind(notices);
  readonly checkMask = notices.checkMask.bind(notices);
  /** The notice of those who ask which pop-ups greet the player: it goes when one comes. */
  readonly POPVIEWLOGIC = 'popLogic';
  /** Rewards that wait until the one on the screen has been taken. */
  private readonly rewards: { data: CongratulationsData; place: Node }[] = [];

  /** Brings what must work even when nothing can be loaded any more. */
  init() {
    probedViews.names = openViews;
    return resources.loadAll([TOAST, ...ALWAYS_THERE]);
  }

  /**
   * Opens a view, once: its place is there at once, itself as soon as it has loaded. Its components read `data` with
   * `dataOf`; where the data still have to come, the view comes with them, and not at all when they are null. `opacity`
   * is that of the backdrop. A view with a `tag` closes only when the tag is given, too. One that nobody has made yet
   * stays quiet, but for a line in the console: its buttons come to life with its prefab.
   */
  popView<Data>(entry: ViewEntry<Data>, ...[data, parent, opacity, tag = '']: Opening<Data>): Node | undefined {
    const place = parent ?? contentNode();
    if (!isMade(entry)) warnOnce(`${entry.name} does not open: there is no prefab at ${entry.path}`);
    if (!place?.isValid || !isMade(entry)) return undefined;
    const reward = entry.name === REWARD ? (data as CongratulationsData) : undefined;
    if (reward && place.find(REWARD)) bus.emit(ConstantVals.AUTO_GETREWARDS); // the open one turns its page
    if (place.find(entry.name)) {
      if (reward) this.rewards.push({ data: reward, place });
      if (entry.name !== ViewConstantVals.TipsLayer_1.name) return undefined;
    }

    const holder = new Node().place({ name: entry.name, z: entry === ViewConstantVals.GuideNewRoom ? 1 : 0 });
    holder.addComponent(new BgLayerClose(entry.name, reward && (() => this.endReward(reward, place))));
    place.put(holder);
    void this.load(holder, entry, data, opacity, tag);
    showGameMenu(false);
    return holder;
  }

  /** Settles when no such view is open or on its way any more: closed, refused, failed, or gone with its scene. */
  gone = ({ name }: ViewEntry) => allGone(name);
  /** Waits no longer for such a view; an open one stays. */
  cancelLate = ({ name }: ViewEntry) => cancelLate(name);

  /** Closes every open view of that name and tag, wherever it is; one that is still loading does not come any more. */
  closeView(entry: ViewEntry, afterClose?: (() => void) | null, immediate = false, tag = '') {
    bus.emit(closing(entry.name + tag), afterClose, immediate);
  }

  /** The backdrop of an open view; nothing while the view is still loading. */
  getPopView(entry: ViewEntry, parent = contentNode()) {
    return parent?.find(`${entry.name}/${entry.name}`);
  }

  /** Whether a view is open or on its way. */
  isPopLayerExists(entry: ViewEntry) {
    return !!contentNode()?.find(entry.name);
  }

  /**
   * Opens a large view that brings its own ground. Meanwhile the player sees how far the loading has come; who cancels
   * it does not get the view any more.
   * Spare: nothing uses it at present.
   */
  async popBagView(entry: ViewEntry, data?: unknown) {
    if (!isMade(entry)) return;
    const wait = ResourceLoadUtil.openResLoadLayer();
    await resources.loadAll([entry.path], (done, total) =>
      wait?.setTips(Language.lang('loading_progress', '', [done, total])),
    );
    const create = resources.cached<Prefab>(entry.path);
    if (!create) return this.reportMissing(entry);
    const content = contentNode();
    if (!content || wait?.isValid === false) return;
    ResourceLoadUtil.closeResLoadLayer();
    const { node } = create();
    node.addComponent(new PopDataLayer(data));
    content.put(node.place({ name: entry.name }));
    const cover = node.find('layout')?.place({ active: true });
    cover?.run(sequence(fadeOut(0.5), hide()));
  }

  /** Tells of finished growth tasks on a banner at the table, which closes by itself. */
  async showGrowthTasksGame(tasks: readonly unknown[]) {
    const { name, path } = ViewConstantVals.growthTasksGame;
    const place = bannerNode();
    if (!place) return;
    const isWanted = () => !place.find(name);
    const banner = await bring<TaskBanner>(path, place, { name, z: -1, isWanted }); // below whatever window is open: there it waits
    banner?.setData(tasks);
  }

  /** The name of the view that lies above all others. */
  topView() {
    return contentNode()?.children.findLast((child) => child.get(BgLayerClose))?.name;
  }

  /** Whether any view is open or on its way; banners don't count. */
  isAnyOpen() {
    return !!contentNode()?.children.some((child) => child.get(BgLayerClose));
  }

  isGrowthTasksGameExists() {
    return bannerNode()?.find(ViewConstantVals.growthTasksGame.name);
  }

  private async load(holder: Node, entry: ViewEntry, data: unknown, opacity: number | undefined, tag: string) {
    const cancelled = holder.get(BgLayerClose)!.ended; // then nobody waits for the data any more
    notices.popToast(Language.lang('popLayer_load'), 'resLoad');
    const createBackdrop = await resources.load<Prefab<BgLayer>>(BACKDROP);
    const createView = await resources.load<Prefab>(entry.path);
    const handed = await Promise.race([data, cancelled]).catch(console.error);
    for (const key of ['resLoad', this.POPVIEWLOGIC]) notices.closeToast(key);
    const isRefused = data instanceof Promise && (handed ?? null) === null;
    const isWanted = holder.isValid && !isRefused;
    let view: Node | undefined;
    if (isWanted) guarded(() => (view = createView?.().node));
    if (createBackdrop && view) {
      const backdrop = createBackdrop();
      backdrop.viewName = entry.name + tag;
      this.show(entry, view, backdrop, handed, opacity);
      holder.put(backdrop);
      return;
    }
    if (isWanted) {
      this.reportMissing(entry);
      void this.offerReload();
    }
    // cancelled, gone with its scene, or not to be had: nothing may stay behind
    holder.destroy();
    showGameMenu(true);
  }

  /**
   * A view has not come. A browser may remember that a script has failed: only another page asks for it again. For a new build,
   * the page comes back by itself.
   */
  private async offerReload() {
    if (await isOutdated()) notices.sayBriefly(Language.lang('new_build'), 'fail');
    else ResourceLoadUtil.openResLoadLayer()?.notifyRefresh();
  }

  private reportMissing({ name, path }: ViewEntry) {
    console.warn('资源找不到', name, path);
    bus.emit(ConstantVals.RESOURCE_LOADING_SHOW_REFRESH);
  }

  private show(entry: ViewEntry, view: Node, backdrop: BgLayer, data: unknown, opacity?: number) {
    backdrop.touchDownSide = !!entry.touchDownSide;
    if (opacity !== undefined) backdrop.bg.opacity = opacity;
    backdrop.node.place({ name: entry.name, z: 10 });
    backdrop.node.put(view.place({ name: entry.name, z: 9 }));
    view.addComponent(new PopDataLayer(data));

    const opened = () => {
      backdrop.setOpacityFadeTo(opacity ?? SHADES[entry.name]);
      if (!entry.isHideBubble) backdrop.showBubbles(view);
      if (!entry.isHidePopAudio) AudioManager.instance.playEffect(AudioManager.POP_VIEW);
      for (const component of [...view.components]) guarded(() => (component as Opened).startFinish?.());
    };
    const grows = entry.runAction !== false;
    if (grows) view.scale = 0.95;
    view.run(sequence(...(grows ? [scaleTo(0.06, 1)] : []), delay(0.016), call(opened)));
  }

  /** However a reward ends, even if it could not be shown: balances show it, and whoever waits for it goes on. */
  private endReward(data: CongratulationsData, place: Node) {
    const [, sure, , , released] = data;
    if (!released) bus.emit(ConstantVals.RESERVE_ITEM_SUB, amountsOf(data));
    if (place.isValid && !bus.offer(ConstantVals.TRIGGER_JUMP_SCENE, sure)) sure?.(); // a room that has just opened comes first
    frame.after(0, () => this.nextReward());
  }

  private nextReward() {
    const [next] = this.rewards;
    if (!next || (next.place.isValid && next.place.find(REWARD))) return; // another one has come first
    this.rewards.shift();
    if (next.place.isValid) this.popView(ViewConstantVals.CongratulationsLayer, next.data, next.place);
    else this.endReward(next.data, next.place);
  }
}

export const PopLayerManager = new PopLayers();

function openViews() {
  const names: string[] = [];
  stage.world.walk((node) => {
    if (node.name && node.get(BgLayerClose)) names.push(node.name);
  });
  return names;
}
