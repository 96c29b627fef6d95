/*
 * Builds the window of account settings: a column of tabs, and a picture and a form for each tab.
 * All three lists are made from PAGES, so an index means the same page in each of them, and a tab
 * passes its own to show.
 */
import { prefab } from '#engine/prefab';
import { column, emblem, panel, type Size, tab, tabGroup } from '#ui';
import { AccountSafetyCenter } from '../../../AccountSafetyCenter';
import { changeBind, changePassword, changeQuota, trustPhone } from './pages';

/** As high as the longest form. */
const SIZE: Size = [884, 430];

const PAGES = [
  ['safety_changeBind', 'phone', changeBind],
  ['safety_limit', 'coin', changeQuota],
  ['safety_loginPassword', 'key', changePassword],
  ['safety_trustDevice', 'shield', trustPhone],
] as const;

export default prefab(AccountSafetyCenter, (it) => {
  const tabs = PAGES.map(([words], i) => tab(words, () => it.show(i)));
  const pictures = PAGES.map(([, name]) => emblem(name).at(-300, -16));
  tabGroup(tabs);
  // All forms are created at once and lie on the same spot, as the pictures do on theirs, so the
  // component has to keep just one of each visible.
  const pages = PAGES.map(([, , create]) => create().node.at(84, -16));
  const items = [column(12, tabs).at(-349, 16), ...pictures, ...pages];
  return { node: panel('safety_title', SIZE, items, () => it.closeBtnClick()), tabs, pictures, pages };
});
