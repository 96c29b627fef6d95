/*
 * Lays out a small settings panel with two labelled switches, which report their changes to the
 * component and are returned under the names of its fields.
 */
import { prefab } from '#engine/prefab';
import { column, group, panel, rowGround, switcher, text } from '#ui';
import { SetUpLayer } from '../../SetUpLayer';

const ROW = [420, 60] as const;

export default prefab(SetUpLayer, (settings) => {
  const scrollNewsToggle = switcher((on) => settings.scrollNewsToggleEvent(on));
  const delegateToggle = switcher((on) => settings.delegateToggleEvent(on));
  // Each key is the text of its row, and the order of the keys is the order of the rows.
  const rows = Object.entries({ settings_goodNews: scrollNewsToggle, settings_delegate: delegateToggle }).map(
    ([words, one]) =>
      group(
        ROW,
        rowGround(ROW),
        text(words, 20, { style: 'ink', align: 0, maxWidth: 250 }).at(-186, 0),
        one.at(150, 0),
      ),
  );
  return {
    node: panel('settings_title', [490, 270], [column(10, rows).at(0, -14)], () => settings.closeBtnClick()),
    scrollNewsToggle,
    delegateToggle,
  };
});
