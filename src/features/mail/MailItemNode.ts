// A mail in the list: its kind, its title and its age, and whether it is unread or has something attached.

import { ConstantVals } from '#core/base/ConstantVals';
import { PlayerData } from '#core/player/PlayerData';
import { MailItems } from '#core/proto/enums';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { type CustomBtn, setWords } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { ageOf, cutTitle, letterOf, type Mail } from './letters';

interface Rows {
  readonly mails: readonly Mail[];
  readonly chosen: number;
}

/** The longest title, counted in Latin letters. */
const TITLE = 16;
const KINDS = ['mailTypeSF1', 'mailTypeSF2', 'mailTypeSF3'];

export class MailItemNode extends Component implements ListItem<Rows> {
  readonly itemBg!: CustomBtn;
  /** The row while another mail is open, and while this one is. */
  readonly normalNode!: Node;
  readonly selectedNode!: Node;
  /** Four pictures: unread and read, and both with something attached. */
  readonly mailStatus!: readonly Node[];
  readonly redNode!: Node;
  readonly mailTitle!: Label;
  readonly leftTime!: Label;
  readonly mailType!: Label;
  readonly mailTypeBg!: Sprite;
  /** The colours of the kinds of mail. */
  readonly mailTypeColours!: readonly number[];
  itemID = 0;

  updateItem(_slot: number, row: number, { mails, chosen }: Rows) {
    const mail = mails[row];
    this.node.active = !!mail;
    if (!mail) return;
    const letter = letterOf(mail);
    const isChosen = row === chosen;
    this.selectedNode.active = isChosen;
    this.normalNode.active = this.itemBg.interactable = !isChosen;
    this.mailTitle.text = cutTitle(letter.title, TITLE);
    this.leftTime.text = ageOf(mail.sendTime, PlayerData.getServerTime());
    const waits = !!letter.accessory && mail.isItemReceived === MailItems.wait;
    const status = (waits ? 2 : 0) + (mail.isRead ? 1 : 0);
    this.mailStatus.forEach((picture, i) => {
      picture.active = i === status;
    });
    this.redNode.active = !mail.isRead && !isChosen;
    const kind = mail.mailType - 1;
    this.mailTypeBg.active = this.mailType.active = kind in KINDS;
    if (kind in KINDS) setWords(this.mailType, KINDS[kind]!);
    this.mailTypeBg.tint = this.mailTypeColours[kind] ?? 0xffffff;
  }

  click() {
    bus.emit(ConstantVals.MAIL_BTN_CLICK, this.itemID);
  }
}
