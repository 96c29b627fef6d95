// Copies a text, and says whether it has worked.

import { platform } from '#engine/platform';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { MySdk } from './MySdk';

export async function copyToClipBoard(text: string) {
  try {
    // not every app has an operation for it
    if (MySdk.ins.sdk?.getClipboardData) MySdk.ins.copyStr(text);
    else await platform.copy(text);
    notices.sayBriefly(Language.lang('copyClipboard1'), 'done');
  } catch {
    notices.sayBriefly(Language.lang('copyClipboard2'), 'fail');
  }
}
