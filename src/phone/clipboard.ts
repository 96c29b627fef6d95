// Copies a text, and says whether it has worked.
import { Language } from '../base/Language';
import { frame } from '../engine/frame';
import { platform } from '../engine/platform';
import { PopLayerManger } from '../popups/PopLayerManger';
import { MySdk } from './MySdk';

const NOTICE = 1.5;

export async function copyToClipBoard(text: string) {
  try {
    if (MySdk.ins.sdk) MySdk.ins.copyStr(text);
    else await platform.copy(text);
    PopLayerManger.popToast(Language.lang('copyClipboard1'), 'copy', 'done');
  } catch {
    PopLayerManger.popToast(Language.lang('copyClipboard2'), 'copy', 'fail');
  }
  frame.after(NOTICE, () => PopLayerManger.closeToast('copy'));
}
