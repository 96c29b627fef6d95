/*
 * Builds the window's node tree and returns its parts under the names that PublicAnnouncement
 * works with. Two large tabs at the head switch between activities and written announcements, and
 * each side has its own scrolling column of smaller tabs. Both columns start empty: the two tab
 * prefabs returned with them are the templates for their entries. The two sides lie on the same
 * spot and neither is hidden here, so the component has to decide which one shows. Clicks on the
 * head tabs and on the close button go straight to its methods.
 */
import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { column, group, LARGE, markDot, nothingYet, panel, rowGround, scroll, tab, tabGroup, text } from '#ui';
import { BoardTab } from '../../../BoardTab';
import { PublicAnnouncement } from '../../../PublicAnnouncement';

/** The height of a tab: eight fill the column. */
const TAB = 52;

/**
 * Gives a prefab, not a node: each instance gets its own button and marks. The button starts
 * without words or a click handler, so both have to be set for each entry.
 */
const sideTab = (width: number) =>
  prefab(BoardTab, () => {
    const button = tab('', undefined, [width, 21, TAB]);
    const [redDotNew, redDot] = [redMark([]), markDot()]; // in one place: either says that there is something to see
    // For a width of 126 the marks sit at x = 63 - 8 = 55 and y = 26 - 6 = 20, just inside the
    // corner.
    for (const mark of [redDotNew, redDot]) mark.at(width / 2 - 8, TAB / 2 - 6);
    return { node: group([width, TAB], button, redDotNew, redDot), button, redDot, redDotNew };
  });

/** The column of tabs. */
function sideTabs() {
  const tabs = column(6);
  tabs.padding = 15; // room for the marks, which reach beyond the tabs
  return tabs;
}

/** The tab for one side of the board. Both tabs stand where other windows have their titles. */
const side = (words: string, marks: readonly RedPointID[], onClick: () => void) => {
  const toggle = tab(words, onClick, [190, 30]);
  toggle.node.put(redMark(marks)).at(86, 22);
  return toggle;
};

const PAPER = [612, 448] as const;
const WORDS = PAPER[0] - 56;

export default prefab(PublicAnnouncement, (it) => {
  const { RP_New_Activity, RP_DAY_FIRST_ACT } = RedPointID;
  const activityBtn = side('activity_title', [RP_New_Activity, RP_DAY_FIRST_ACT], () => it.activityBtnClick());
  const announcementBtn = side('activity_notice', [RedPointID.RP_NoticeUnread], () => it.announcementBtnClick());
  tabGroup([activityBtn, announcementBtn]);

  const [actBtnsLayout, btnsLayout] = [sideTabs(), sideTabs()];
  // The column of 148 and this area of 702 fill 850 of the 852 in width, so widening one means
  // narrowing the other.
  const actNode = group([702, 470]);
  const noActivities = nothingYet('calendar', 'activity_empty');
  const activityNode = group(
    [852, 488],
    scroll([148, 488], actBtnsLayout).at(-349, 0),
    actNode.at(73, 0),
    noActivities,
  );

  const titleLabel = text('', 26, { style: 'ink', maxWidth: WORDS });
  const content = text('', 18, { style: 'ink', align: 0, wrap: WORDS });
  // The letter is 448 - 96 = 352 high and its centre lies 30 below the paper's, so its upper edge
  // is at 146, below the title at 188.
  const letter = scroll([WORDS, PAPER[1] - 96], content);
  const announcementNode = group(
    [852, 488],
    scroll([220, 488], btnsLayout).at(-314, 0),
    group(PAPER, rowGround(PAPER, 'open'), titleLabel.at(0, PAPER[1] / 2 - 36), letter.at(0, -30)).at(112, 0),
  );

  const node = panel(
    '',
    LARGE,
    [
      activityNode.at(0, -16),
      announcementNode.at(0, -16),
      activityBtn.node.at(-104, 274),
      announcementBtn.node.at(104, 274),
    ],
    () => it.closeBtnClick(),
  );
  return {
    node,
    activityBtn,
    announcementBtn,
    activityNode,
    actTabPrefab: sideTab(126),
    actBtnsLayout,
    actNode,
    noActivities,
    announcementNode,
    newsTabPrefab: sideTab(196),
    btnsLayout,
    titleLabel,
    content,
    scrollNode: letter.scroller,
  };
});
