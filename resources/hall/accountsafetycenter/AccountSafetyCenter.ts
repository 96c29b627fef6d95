/*
 * Builds the account safety window, with a column of tabs on the left and the four pages on one
 * spot beside it. A tab calls `show` with its index, and AccountSafetyCenter receives tabs and
 * pages as arrays.
 */
import { AccountSafetyCenter } from '../../../src/account/AccountSafetyCenter';
import { ToggleGroup } from '../../../src/engine/button';
import { prefab } from '../../../src/engine/prefab';
import { column, LARGE, panel, tab } from '../../../src/ui';
import { changeBind, changePassword, changeQuota, trustPhone } from './pages';

export default prefab(AccountSafetyCenter, (it) => {
  // The order has to match that of the pages below: index 1, for example, is safety_limit here and
  // changeQuota there.
  const words = ['safety_changeBind', 'safety_limit', 'safety_loginPassword', 'safety_trustDevice'];
  const tabs = words.map((word, i) => tab(word, () => it.show(i)));
  new ToggleGroup(tabs);
  const pages = [changeBind, changeQuota, changePassword, trustPhone].map((create) => create().node.at(72, -16));
  const node = panel('safety_title', LARGE, [column(12, tabs).at(-349, 79), ...pages], () => it.closeBtnClick());
  return { node, tabs, pages };
});
