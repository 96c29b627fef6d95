// The way to the board that activities and announcements share.
import { GlobalConfig } from '#core/base/GlobalConfig';
import { HttpUtil } from '#core/line/HttpUtil';
import { ask } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export interface Announcement {
  readonly id: number;
  readonly theme: string;
  readonly content: string;
}

export interface Board {
  readonly serverData: Answer<ClientCmd.ACTIVITY_LIST>;
  /** The announcements, in the order in which they are shown. */
  readonly configData: readonly Announcement[];
}

export const openBoard = () => void PopLayerManager.popView(ViewConstantVals.PublicAnnouncement, loadBoard());

/** Loads the activities and the announcements. If only the announcements fail, the board opens without them. */
async function loadBoard(): Promise<Board | null | undefined> {
  const serverData = await ask(ClientCmd.ACTIVITY_LIST);
  const { channelId: channel } = GlobalConfig;
  const news = await new Promise<unknown>((done) =>
    HttpUtil.http('loadSysAnnouncement', { channel }, done, () => done([])),
  );
  return serverData && { serverData, configData: announcementsIn(news) };
}

/** The announcements in a file that people write by hand: whatever has no title or text to show is left out. */
export function announcementsIn(news: unknown): Announcement[] {
  return (Array.isArray(news) ? news : []).flatMap((one) => {
    const { id, theme, content } = (one ?? {}) as Partial<Record<keyof Announcement, unknown>>;
    return theme && content ? { id: Number(id), theme: String(theme), content: String(content) } : [];
  });
}
