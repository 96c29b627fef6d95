/*
 * Builds a window of three pages over a veil: the offer of a new version, the progress of its
 * download, and a page that leads to a download by hand. The buttons hold no logic and just call
 * the layer's methods. Returned beside the node are the parts that change while the window is
 * open.
 */
import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { bar, box, button, group, text, veil } from '#ui';
import { PackageUpdateLayer } from '../../PackageUpdateLayer';

/** Covers the screen of any device. */
const COVER = [4000, 2400] as const;
const MESSAGE = { wrap: 440 } as const;

export default prefab(PackageUpdateLayer, (layer) => {
  const page = (...items: Item[]) => box('update_title', items);
  const byHand = () => layer.onClickManualUpdate();
  const close = () => layer.onClickClose();

  const passUpdateBtn = button('blue', 'update_later', close, 'large').node.at(-116, -94);
  // Shares its spot with `passUpdateBtn` and starts inactive: with both active, one would cover
  // the other.
  const byHandBtn = button('blue', 'update_manual', byHand, 'large').node.at(-116, -94, { active: false });
  const goToUpdateBtn = button('yellow', 'update_now', () => layer.onClickConfirm(), 'large').node.at(116, -94);

  const offerLabel = text('checkNewVer', 24, MESSAGE).at(0, 28);

  const progress = bar([420, 28], 0, undefined, 'gold').at(0, 42);
  const percentLabel = text('0%', 24, { style: 'white' }).at(-50, 72);
  const speedLabel = text('', 18, { style: 'white', align: 0 }).at(0, 76);
  const patience = text('checkVerTips', 17, { wrap: 490 }).at(0, -4);

  const manualCloseBtn = button('blue', 'update_later', close, 'large').node.at(-116, -94);
  const goBtn = button('yellow', 'update_goDownload', byHand, 'large').node.at(116, -94);

  // The pages lie on top of each other and none is hidden here, so whoever holds `statusList` has
  // to pick the one that shows.
  const statusList = [
    page(offerLabel, passUpdateBtn, byHandBtn, goToUpdateBtn),
    page(progress, percentLabel, speedLabel, patience, button('blue', 'update_manual', byHand, 'large').at(0, -94)),
    page(text('loadNewVer', 22, { ...MESSAGE, rich: true }).at(0, 28), manualCloseBtn, goBtn),
  ];
  return {
    node: group(COVER, veil(), ...statusList).place({ z: 2 }),
    statusList,
    offerLabel,
    goToUpdateBtn,
    passUpdateBtn,
    byHandBtn,
    manualCloseBtn,
    progress,
    percentLabel,
    speedLabel,
  };
});
