// What the bridge needs besides: the device's id, and the requests that settle a purchase.
import { getMachineId } from '../device';
import { callHost, type Operation } from './callHost';
import { HttpUtil } from './HttpUtil';

const FINISH: Operation = ['delGoogleOrder', 'delIAPPay:orderid:'];

/** Where a purchase is settled. */
interface Counter {
  readonly urlPix: string;
  readonly spreadid: number;
}

export type Fields = Readonly<Record<string, string | number>>;

/** Sorted by name. Receipts hold "+" and "=", and the game's parameters may hold anything: each value stays one value. */
const sortUrlParams = (fields: Fields) =>
  Object.keys(fields)
    .sort()
    .map((key) => `${key}=${encodeURIComponent(fields[key]!)}`)
    .join('&');

/** The answer's text, or null. */
const post = (address: string, fields: Fields) =>
  new Promise<string | null>((resolve) => HttpUtil.postRequest(address, sortUrlParams(fields), resolve));

/** Shows the store's proof to the pay service. */
const notify = ({ urlPix, spreadid }: Counter, fields: Fields) =>
  post(`${urlPix}/index.php/pay/notify/notify_${spreadid}`, fields);

export const Utils = {
  getMachineID: getMachineId,

  getOrder: ({ urlPix }: Counter, fields: Fields) => post(`${urlPix}/index.php/Pay/Getorder/index.php`, fields),
  gwGetOrder: notify,
  iosGetOrder: notify,

  /** The store may forget the purchase: the goods are there. Whatever its name says, it serves both stores. */
  delGoogleOrder: (userId: string, order: string) => void callHost(FINISH, userId, order),
};
