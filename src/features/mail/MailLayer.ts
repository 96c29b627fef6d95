// The mail box: the list of mails, the one that is open, and the button that claims what is attached to it.

import { dateOf } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { closeOwnView } from '#core/popups/BgLayer';
import { askPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import { MailItems } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import { newsOf } from '#core/redMarks/unread';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ScrollView } from '#engine/scroll';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import { attachments, cutTitle, letterOf, type Mail } from './letters';
import type { MailItemNode } from './MailItemNode';

type Mails = Answer<ClientCmd.USER_EMAIL_INFO>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** The mails. If missing, the window asks the server for them. */
    MailLayer: Mails | undefined;
  }
}
declare module '#engine/events' {
  interface Payloads {
    /** The player has tapped a mail, with its index in the list. */
    MAIL_BTN_CLICK: [index: number];
  }
}

/** The longest title above an open mail, counted in Latin letters. */
const TITLE = 20;
/** The most mails in a box; the server deletes those beyond. */
const MOST = 99;
/** The height of the text; attached items stand below. */
const TEXT = { alone: 280, aboveItems: 185 } as const;
const INDENT = ' '.repeat(6);

export class MailLayer extends MyComponent {
  readonly haveMailNode!: Node;
  readonly emptyNode!: Node;
  readonly countLabel!: Label;
  readonly mailList!: ListViewCtrl<MailItemNode>;

  // the open mail
  readonly titleLabel!: Label;
  readonly headLabel!: Label;
  readonly bodyLabel!: Label;
  readonly senderLabel!: Label;
  readonly timeLabel!: Label;
  readonly letterPane!: ScrollView;
  /** The sender and the time, below the text. */
  readonly signature!: Node;
  readonly attachmentNode!: Node;
  readonly attachmentRow!: Node;
  readonly attachmentPrefab!: Prefab<PropPrefab>;
  readonly deleteBtn!: WordButton;
  readonly claimBtn!: WordButton;

  private mails: Mail[] = [];
  private chosen = 0;

  startFinish() {
    this.regEvent(ConstantVals.MAIL_BTN_CLICK, this.choose);
    const mails = dataOf<Mails | undefined>(this);
    if (mails) this.show(mails);
    else void this.reload();
  }

  private async reload() {
    const mails = await this.ask(ClientCmd.USER_EMAIL_INFO, undefined, { anew: true });
    if (mails) this.show(mails);
  }

  private show({ item }: Mails) {
    this.mails = item.map((mail) => ({ ...mail })); // a copy, since opening a mail marks it as read here
    this.haveMailNode.active = item.length > 0;
    this.emptyNode.active = !item.length;
    this.checkRedPoint();
    if (!item.length) return;
    this.countLabel.text = `${item.length}/${MOST}`;
    this.mailList.reloadData({ totalCount: item.length, refreshData: { mails: this.mails, chosen: 0 } });
    bus.emit(ConstantVals.MAIL_BTN_CLICK, 0);
  }

  private choose(index: number) {
    const mail = this.mails[index];
    if (!mail) return;
    this.chosen = index;
    this.refreshRows();
    this.showLetter(mail);
    void this.report(mail);
  }

  private refreshRows() {
    this.mailList.updateData({ refreshData: { mails: this.mails, chosen: this.chosen } });
  }

  /** Marks a mail as read as soon as the server has confirmed it, even if the player has opened another one by then. */
  private async report(mail: Mail) {
    if (!(await this.ask(ClientCmd.READ_USER_EMAIL, { userEmailId: mail.userEmailId }, { quiet: true }))) return;
    mail.isRead = 1;
    this.refreshRows();
    this.checkRedPoint();
  }

  private showLetter(mail: Mail) {
    const letter = letterOf(mail);
    const waits = mail.isItemReceived === MailItems.wait;
    this.titleLabel.text = cutTitle(letter.title, TITLE);
    this.headLabel.text = letter.head;
    this.bodyLabel.text = INDENT + letter.txt;
    this.senderLabel.text = letter.sender;
    this.timeLabel.text = dateOf(mail.sendTime);
    const { node: pane } = this.letterPane;
    pane.height = waits ? TEXT.aboveItems : TEXT.alone;
    this.signature.y = pane.y - pane.height;
    this.letterPane.scrollTo(0);
    this.deleteBtn.node.active = !waits;
    this.claimBtn.node.active = this.attachmentNode.active = waits;
    this.attachmentRow.clear();
    if (!waits) return;
    for (const { itemId, count } of attachments(letter)) {
      const cell = this.attachmentPrefab().show(itemId, count);
      if (PlayerData.checkFishScore(itemId)) cell.count.text = `x${cell.count.text}`;
      this.attachmentRow.put(cell);
    }
  }

  /** A letter that has come meanwhile is not in this list yet, and keeps the red mark lit. */
  private checkRedPoint() {
    const known = new Set(this.mails.map(({ userEmailId }) => userEmailId));
    const isNews = newsOf(RedPointID.RP_Email)?.some((id) => !known.has(id));
    if (!isNews && this.mails.every(({ isRead }) => isRead)) clearRedMark(RedPointID.RP_Email);
  }

  // ── buttons ──

  claimClick() {
    void this.claim(this.mails.slice(this.chosen, this.chosen + 1));
  }

  claimAllClick() {
    void this.claim(this.mails.filter(({ isItemReceived }) => isItemReceived === MailItems.wait));
  }

  deleteClick() {
    void this.remove(this.mails.slice(this.chosen, this.chosen + 1));
  }

  deleteAllClick() {
    const isEmpty = (mail: Mail) => !letterOf(mail).accessory || mail.isItemReceived === MailItems.taken;
    const remove = () => void this.remove(this.mails.filter(isEmpty));
    askPlayer(Language.lang('mail_delete_all'), ['mail_deleteAll', remove]);
  }

  override closeBtnClick() {
    closeOwnView(this, undefined, true);
  }

  private async claim(mails: readonly Mail[]) {
    if (!mails.length) return;
    const done = ({ awards }: Answer<ClientCmd.GET_USER_EMAIL_ACCESSORY>) => {
      popCongratulationsLayer(awards);
      if (this.isValid) void this.reload();
    };
    await this.ask(ClientCmd.GET_USER_EMAIL_ACCESSORY, { userEmailId: idsOf(mails) }, { done });
  }

  private async remove(mails: readonly Mail[]) {
    if (mails.length && (await this.ask(ClientCmd.DEL_USER_EMAIL, { userEmailId: idsOf(mails) }))) void this.reload();
  }
}

const idsOf = (mails: readonly Mail[]) => mails.map(({ userEmailId }) => userEmailId).join(',');
