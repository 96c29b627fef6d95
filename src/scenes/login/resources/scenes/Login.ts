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

/** Newcomers have three buttons, the player who was here last has two. */
function waysIn(login: LoginScene) {
  const oneTap = wayIn('yellow', 'login_guest', 'portrait5', () => login.fastLogin());
  const account = wayIn('blue', 'login_account', 'key', () => login.nickLoginClick()).node;
  const register = wayIn('green', 'login_register', 'notepad', () => login.registerClick()).node;
  const firstNode = row(22, [
    oneTap.node.place({ name: 'button_fastLogin' }),
    account.place({ name: 'button_acc' }),
    register.place({ name: 'button_register' }),
  ]);
  const nickLabel = text('', 22, { style: 'white', maxWidth: 220 });
  const start = wayIn('yellow', 'login_start', 'warheadGold', () => login.startGameClick(), 290).node;
  const change = wayIn('blue', 'login_switch', 'portrait5', () => login.switchBtnClick()).node;
  const accountNode = column(10, [
    group([260, 40], pill([260, 40]), nickLabel),
    row(22, [start.place({ name: 'button_start' }), change.place({ name: 'button_changeAcc' })]),
  ]);
  return { account, register, parts: { firstNode, accountNode, nickLabel, oneTapLabel: oneTap.label } };
}

/** The box to tick, and the agreement. */
function consent(login: LoginScene) {
  const toggleButton = checkBox('', (isChecked) => login.radioButtonClicked(isChecked));
  const agreement = text('login_agree', 17, { rich: true, maxWidth: 520 });
  const line = row(18, [
    toggleButton.node.place({ name: 'toggle' }),
    pressable(agreement, () => login.showAgreement()).node.place({ name: 'button_agreement' }),
  ]);
  return { node: onField(line, 42), toggleButton };
}

/** The small buttons, the languages, and the version. */
function corners(login: LoginScene) {
  // at this size, the names of the languages are written in a font that has the letters of all of them
  const langMenu = column(
    8,
    LANGUAGES.map(([words, language]) => button('blue', words, () => login.btnChoseLang(language), [156, 60, 17])),
  ).place({ active: false });
  const btnLang = languagePill(() => login.btnLangMenu()).node.place({ name: 'button_lan' });
  const quit = sideWay('door', 'login_quit', () => login.exitBtnClick());
  const help = sideWay('headphones', 'login_service', () => login.connectService());
  const find = sideWay('key', 'login_find', () => login.nickLoginClick());
  const sideWays = row(12, [
    quit.place({ name: 'button_quit' }),
    help.place({ name: 'button_help' }),
    find.place({ name: 'button_find' }),
  ]);
  const versionLabel = text('', 14, { style: 'white', align: 1 });
  const version = versionLabel.addComponent(new I18nRichText('login_version', ['']));
  const channelLabel = text('', 12, { align: 0 }).place({ opacity: 120 });
  const node = new Node().add(
    pinned(sideWays, { left: 16, top: 14 }),
    pinned(btnLang, { right: 16, top: 14 }),
    pinned(langMenu, { right: 16, top: 68 }),
    pinned(versionLabel, { right: 14, bottom: 8 }),
    pinned(channelLabel, { left: 14, bottom: 8 }),
  );
  node.addComponent(new SafeArea());
  return { node, find, version, channelLabel, parts: { btnLang, langMenu } };
}

export default prefab(LoginScene, (login) => {
  const ways = waysIn(login);
  const { firstNode, accountNode } = ways.parts;
  const { node: agreement, toggleButton } = consent(login);
  const around = corners(login);
  const hotHideNode = new Node().add(firstNode.at(0, -84), accountNode.at(0, -62), agreement.at(0, -168));
  const hotNode = group([300, 90], waitingSign(56).at(0, 20), text('fileCheckVer', 20, { style: 'white' }).at(0, -32));
  const node = new Node().add(
    sea('lagoon'),
    reefLife(),
    logo().at(0, 152),
    hotNode.at(0, -84),
    hotHideNode,
    around.node,
    new Node().place({ name: 'content' }),
    webPanel(),
  );
  const { version, channelLabel } = around;
  node.addComponent(new HotUpdateControl({ login, hotNode, hotHideNode, toggleButton, version, channelLabel }));
  const ownWays = [ways.account, ways.register, around.find];
  return { node, ...ways.parts, ownWays, ...around.parts, hotNode, hotHideNode, toggleButton };
});
