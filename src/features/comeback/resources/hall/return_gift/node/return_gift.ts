/*
 * Builds the window with a column of tabs, the time left and an empty area for the page.
 * ComebackGift shows the tabs whose activities the server sends, and loads the chosen activity's
 * page into `actNode`.
 */
import { RedPointID as Red } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { column, floating, group, icon, LARGE, moving, panel, pill, tab, tabGroup, text } from '#ui';
import { ComebackGift } from '../../../../ComebackGift';

const side = (type: number, words: string, badge: Red) => {
  const toggle = tab(words, undefined, [126, 22]);
  toggle.node.name = `${type}`;
  toggle.node.put(redMark([badge])).at(56, 22);
  return toggle;
};

/**
 * The keys are activity types: ComebackGift looks tabs up by them and builds the page's path from
 * the same number, so 201 leads to ActNode201.
 */
export default prefab(ComebackGift, (it) => {
  const leftBtns = {
    201: side(201, 'comeback_tabLogin', Red.RP_OLDPLAYER_LEIDENG),
    202: side(202, 'comeback_tabTask', Red.RP_OLDPLAYER_PRITASK),
    203: side(203, 'comeback_tabSale', Red.RP_OLDPLAYER_ERZHE),
  };
  const tabs = Object.values(leftBtns);
  tabGroup(tabs);
  const leftTimeLabel = text('', 17, { style: 'gold', maxWidth: 131 });
  // The same size as the root of each of the three pages.
  const actNode = group([702, 470]);
  const node = panel(
    'comeback_title',
    LARGE,
    [
      column(12, tabs).at(-349, 110),
      moving(icon('octopusKing', 133).at(-349, -132), floating(6, 3)),
      pill([138, 54], { radius: 14 }).at(-349, -228),
      text('comeback_left', 14, { maxWidth: 124 }).at(-349, -215),
      leftTimeLabel.at(-349, -237),
      actNode.at(73, -16),
    ],
    () => it.closeBtnClick(),
  );
  return { node, leftBtns, leftTimeLabel, actNode };
});
