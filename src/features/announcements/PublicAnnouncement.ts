// The board: one side has a page for each running activity, the other one the announcements.

import { inOwnTime } from '#core/base/hours';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { isNew, markSeen } from '#core/redMarks/unread';
import { bring } from '#engine/bring';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ScrollView } from '#engine/scroll';
import type { Label } from '#engine/text/label';
import { type Tab, tabGroup } from '#ui';
import type { ActBase } from '../activities/ActBase';
import { ACTIVITY_MARKS } from '../activities/activityMarks';
import type { BoardTab } from './BoardTab';
import type { Announcement, Board } from './openBoard';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    PublicAnnouncement: Board;
  }
}

type Activity = Board['serverData']['LoginQueryActivity'][number];

/** Activities with this type or a higher one have windows of their own, and no page here. */
const ELSEWHERE = 200;

const { RP_NoticeUnread, RP_DAY_FIRST_ACT } = RedPointID;

/**
 * The board gets its data when it opens and fills both sides at once; the tabs then only switch
 * what is visible. The page of an activity is loaded when its tab is first opened, while the
 * announcements share one title and one text.
 */
export class PublicAnnouncement extends MyComponent {
  readonly activityBtn!: Tab;
  readonly announcementBtn!: Tab;

  readonly activityNode!: Node;
  readonly actTabPrefab!: Prefab<BoardTab>;
  readonly actBtnsLayout!: Node;
  /** Holds the pages of the activities, one above the other; one of them is visible. */
  readonly actNode!: Node;
  readonly noActivities!: Node;

  readonly announcementNode!: Node;
  readonly newsTabPrefab!: Prefab<BoardTab>;
  readonly btnsLayout!: Node;
  readonly titleLabel!: Label;
  readonly content!: Label;
  readonly scrollNode!: ScrollView;

  /** The pages that have been opened, by the id of the activity. They stay until the board closes. */
  private readonly nodeArr = new Map<number, Node>();

  /**
   * Fills both sides before choosing one. The choice counts only the activities left by the
   * filter: with types 103 and 200, just 103 gets a tab, and with 200 alone the board opens at the
   * announcements.
   */
  override onLoad() {
    super.onLoad();
    const { serverData, configData } = dataOf<Board>(this);
    const activities = serverData.LoginQueryActivity.filter(({ activityType }) => activityType < ELSEWHERE);
    this.showActivities(activities);
    this.showAnnouncements(configData);
    if (activities.length) this.activityBtnClick();
    else this.announcementBtnClick();
  }

  // ── its two sides ──

  activityBtnClick() {
    // Also runs from onLoad when the board opens on this side, not only on a tap.
    umCounter('A_ClickActivityNode', '新活动界面');
    this.turnTo(this.activityBtn, this.activityNode);
  }

  announcementBtnClick() {
    umCounter('A_ClickAnnouncementNode', '新公告界面');
    this.turnTo(this.announcementBtn, this.announcementNode);
  }

  /**
   * Makes one side active and the other inactive in the same pass, so the two are never shown
   * together.
   */
  private turnTo(button: Tab, side: Node) {
    button.isChecked = true;
    for (const one of [this.activityNode, this.announcementNode]) one.active = one === side;
  }

  // ── activities ──

  private showActivities(activities: readonly Activity[]) {
    this.noActivities.active = !activities.length;
    const tabs = activities.map((activity) => this.addActivityBtn(activity));
    tabGroup(tabs.map(({ button }) => button));
    // Tabs and activities have the same order, so the first tab belongs to the first activity. An
    // empty list leaves only the noActivities node to be seen.
    if (activities[0]) this.clickActBtn(activities[0], tabs[0]!);
  }

  private addActivityBtn(activity: Activity) {
    const { activityId, activityType, buttonName } = activity;
    const tab = this.actTabPrefab();
    const open = () => this.clickActBtn(activity, tab);
    // Types missing from ACTIVITY_MARKS give undefined here, and the tab then watches no red mark.
    tab.show(buttonName, isNew(RP_DAY_FIRST_ACT, activityId), open, ACTIVITY_MARKS[activityType]);
    this.actBtnsLayout.put(tab);
    return tab;
  }

  private clickActBtn(activity: Activity, { button, redDot }: BoardTab) {
    button.isChecked = true;
    redDot.active = false;
    markSeen(RP_DAY_FIRST_ACT, activity.activityId); // the page's request tells the server that it has been seen
    void this.showPage(activity);
  }

  /**
   * Shows the page of an activity, loading it only if its place is still empty. For type 103 the
   * path is hall/activity/act103/ActNode103.
   */
  private async showPage({ activityId, activityType }: Activity) {
    const place = this.nodeArr.get(activityId) ?? this.actNode.put(new Node());
    // The place is stored before the load begins, so a second tap finds the same node, and a page
    // that arrives late lands in its own place, hidden if another tab has been opened meanwhile.
    this.nodeArr.set(activityId, place);
    for (const other of this.nodeArr.values()) other.active = other === place;
    // A filled place needs no second load. If an earlier load brought nothing, the place is still
    // empty and the next tap tries again.
    if (place.children.length) return;
    const path = `hall/activity/act${activityType}/ActNode${activityType}`;
    await bring<ActBase>(path, place, {
      isWanted: () => !place.children.length, // if the tab is tapped twice while the page loads, it is added only once
      // The id has to be set before the page starts, since its refresh returns without asking the
      // server while actCurId is 0.
      prepare: (page) => void Object.assign(page, { actCurId: activityId, activityType }),
    });
  }

  // ── announcements ──

  private showAnnouncements(announcements: readonly Announcement[]) {
    const tabs = announcements.map((one) => {
      const tab = this.newsTabPrefab();
      // No mark is passed, so these tabs show only the dot for unread news.
      tab.show(one.theme, isNew(RP_NoticeUnread, one.id), () => this.read(one, tab));
      this.btnsLayout.put(tab);
      return tab;
    });
    tabGroup(tabs.map(({ button }) => button));
    const [first] = announcements;
    // Without announcements there is no tab to select, and the title and text stay as they were
    // built.
    if (!first) return;
    this.setContentInfo(first, tabs[0]!);
    this.cancelRedPoint(first);
  }

  private read(one: Announcement, tab: BoardTab) {
    // The dot has to be checked before setContentInfo, which turns it off; the other way round,
    // the announcement would never be marked as read.
    if (tab.redDot.active) this.cancelRedPoint(one);
    this.setContentInfo(one, tab);
  }

  private setContentInfo({ theme, content }: Announcement, { button, redDot }: BoardTab) {
    button.isChecked = true;
    redDot.active = false;
    this.titleLabel.text = theme;
    this.content.text = inOwnTime(content);
    // All announcements share one scroll view, so without this a new text would open at the
    // position where the last one was left.
    this.scrollNode.scrollTo(0);
  }

  private cancelRedPoint({ id }: Announcement) {
    // The server is told only if markSeen returns something truthy. The id goes along as a string,
    // since para tells which announcement is meant.
    if (markSeen(RP_NoticeUnread, id)) tell(ClientCmd.REDPOINT_CANCEL_SHOW, { id: RP_NoticeUnread, para: String(id) });
  }
}
