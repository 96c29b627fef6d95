// Gives the player a new picture, taken with the camera or from the album, which is uploaded to a store for pictures.

import { toFixed2 } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ask } from '#core/net/requests';
import { choosePhoto, storePhoto } from '#core/phone/browserPhoto';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { changeLogins } from '#core/session/history';
import { bus } from '#engine/events';
import { alive } from '#engine/owner';
import { platform } from '#engine/platform';

/** The address of the store to which a phone build uploads pictures. */
const ENDPOINT = import.meta.env.VITE_OSS_ENDPOINT ?? '';
/** The bucket in that store. */
const BUCKET = import.meta.env.VITE_OSS_BUCKET ?? '';
/** The address under which others load the pictures. */
const PUBLIC = import.meta.env.VITE_OSS_PUBLIC ?? '';

export function takePhotoAndUpload() {
  return MySdk.ins.sdk ? upload('getDIYPhotoPath') : uploadFromPage(true);
}

export function selectPhotoAndUpload() {
  return MySdk.ins.sdk ? upload('getSelectPhotoPath') : uploadFromPage(false);
}

function upload(pick: 'getDIYPhotoPath' | 'getSelectPhotoPath') {
  const now = new Date(PlayerData.getServerTime());
  const folder = `${platform.host?.files.writable ?? '/'}userHeadIcon/`;
  const file = `${PlayerData.userId}_${Math.round(now.getTime() / 1000)}.png`;
  const day = [now.getFullYear(), now.getMonth() + 1, now.getDate()].map(toFixed2).join('');
  const fileName = `${day}/${toFixed2(now.getHours())}/${file}`;
  const { ifWanted } = LoginManager.login; // who logs in meanwhile keeps his own picture
  MySdk.ins[pick](folder, file, () => {
    MySdk.ins.getUpLoadFileOss(
      { filePath: folder + file, fileName, endpoint: ENDPOINT, bucketName: BUCKET },
      (content) => void ask(ClientCmd.LOGIN_UPLOAD_TOKEN, { content }), // the login manager hands the token on
      () => {},
      ifWanted(() => wear(PUBLIC + fileName)),
      () => console.warn('The picture cannot be uploaded'),
    );
  });
}

/** In a browser without the phone app around it, the picture goes to the game server, which keeps it. */
async function uploadFromPage(camera: boolean) {
  const { login } = LoginManager; // who logs in meanwhile keeps his own picture
  const photo = await alive(choosePhoto(camera), login);
  if (!photo) return;
  const address = await alive(storePhoto(photo), login);
  if (address) await wear(address);
  else tellPlayer(Language.lang('common_serverError'));
}

/** Tells the server and every screen which picture the player has now. */
async function wear(address: string) {
  const answer = await ask(ClientCmd.UPDATE_USER_FACEICON, { faceIconUrl: address });
  if (!answer) return;
  GameUtil.instance.mUserInfo.faceIconUrl = answer.faceIconUrl;
  changeLogins(({ userId }) => userId === String(PlayerData.userId), { faceIcon: answer.faceIconUrl });
  bus.emit(ConstantVals.REFRESH_HEAD_ICON);
  PopLayerManager.closeView(ViewConstantVals.ChoosePhotoLayer);
}
