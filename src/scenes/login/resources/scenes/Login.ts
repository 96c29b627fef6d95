// The first screen: the logo over a reef, the ways in, and small buttons in the corners.

import { E_language } from '#core/base/Language';
import { I18nRichText } from '#core/i18n/localized';
import { webPanel } from '#core/popups/WebPanel';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SafeArea } from '#engine/safeArea';
import { HotUpdateControl } from '#features/updates/HotUpdateControl';
import { button, checkBox, column, group, onField, pill, pinned, pressable, row, sea, text, waitingSign } from '#ui';
import { LoginScene } from '../../LoginScene';
import { languagePill, sideWay, wayIn } from '../../loginPieces';
import { logo } from '../../logo';
import { reefLife } from '../../reef';

const LANGUAGES = [
  ['login_zh', E_language.zh],
  ['login_zh_tw', E_language.zh_tw],
  ['login_en', E_language.en],
] as const;

export default prefab(LoginScene, (login) => {
  // newcomers have three buttons, the player who was here last has two
  const oneTap = wayIn('yellow', 'login_guest', 'portrait5', () => login.fastLogin());
  const account = wayIn('blue', 'login_account', 'key', () => login.nickLoginClick());
  const register = wayIn('green', 'login_register', 'notepad', () => login.registerClick());
  const firstNode = row(22, [
    oneTap.node.place({ name: 'button_fastLogin' }),
    account.node.place({ name: 'button_acc' }),
    register.node.place({ name: 'button_register' }),
  ]);
  const nickLabel = text('', 22, { style: 'white', maxWidth: 220 });
  const accountNode = column(10, [
    group([260, 40], pill([260, 40]), nickLabel),
    row(22, [
      wayIn('yellow', 'login_start', 'warheadGold', () => login.startGameClick(), 290).node.place({
        name: 'button_start',
      }),
      wayIn('blue', 'login_switch', 'portrait5', () => login.switchBtnClick()).node.place({ name: 'button_changeAcc' }),
    ]),
  ]);

  const toggleButton = checkBox('', (isChecked) => login.radioButtonClicked(isChecked));
  const agreement = text('login_agree', 17, { rich: true, maxWidth: 520 });
  const consent = row(18, [
    toggleButton.node.place({ name: 'toggle' }),
    pressable(agreement, () => login.showAgreement()).node.place({ name: 'button_agreement' }),
  ]);

  const hotHideNode = new Node().add(firstNode.at(0, -84), accountNode.at(0, -62), onField(consent, 42).at(0, -168));
  const hotNode = group([300, 90], waitingSign(56).at(0, 20), text('fileCheckVer', 20, { style: 'white' }).at(0, -32));

  // at this size, the names of the languages are written in a font that has the letters of all of them
  const langMenu = column(
    8,
    LANGUAGES.map(([words, language]) => button('blue', words, () => login.btnChoseLang(language), [156, 60, 17])),
  ).place({ active: false });
  const btnLang = languagePill(() => login.btnLangMenu()).node.place({ name: 'button_lan' });
  const quit = sideWay('door', 'login_quit', () => login.exitBtnClick());
  const help = sideWay('headphones', 'login_service', () => login.connectService());
  const find = sideWay('key', 'login_find', () => login.findClick());
  const sideWays = row(12, [
    quit.place({ name: 'button_quit' }),
    help.place({ name: 'button_help' }),
    find.place({ name: 'button_find' }),
  ]);
  const version = text('', 14, { style: 'white', align: 1 });
  const versionWords = version.addComponent(new I18nRichText('login_version', ['']));
  const channelLabel = text('', 12, { align: 0 }).place({ opacity: 120 });

  const corners = new Node().add(
    pinned(sideWays, { left: 16, top: 14 }),
    pinned(btnLang, { right: 16, top: 14 }),
    pinned(langMenu, { right: 16, top: 68 }),
    pinned(version, { right: 14, bottom: 8 }),
    pinned(channelLabel, { left: 14, bottom: 8 }),
  );
  corners.addComponent(new SafeArea());

  const canvas = new Node().add(
    sea('lagoon'),
    reefLife(),
    logo().at(0, 152),
    hotNode.at(0, -84),
    hotHideNode,
    corners,
    new Node().place({ name: 'content' }),
    webPanel(),
  );
  canvas.addComponent(
    new HotUpdateControl({ login, hotNode, hotHideNode, toggleButton, version: versionWords, channelLabel }),
  );
  const ownWays = [account.node, register.node, find];
  return {
    node: canvas,
    firstNode,
    accountNode,
    nickLabel,
    oneTapLabel: oneTap.label,
    ownWays,
    btnLang,
    langMenu,
    hotNode,
    hotHideNode,
    toggleButton,
  };
});
