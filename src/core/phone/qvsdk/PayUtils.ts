// Settles what was paid in the phone's store: the pay service sees the store's proof and credits the goods, and only then may
// the store forget the purchase. Until then it offers it again at every login, so that none is lost.
import type { Done } from './BaseSdk';
import { Constans } from './Constans';
import { type Fields, Utils } from './Utils';

interface Purchase {
  readonly userid: string | number;
  readonly price: string | number;
  readonly payItem: string;
  /** The game's own words about the order, passed on as they are. */
  readonly otherOrderParams: string;
  readonly spreadid: number;
  /** Root of the pay service. */
  readonly urlPix: string;
}

interface Order extends Purchase {
  /** Ends the game's wait, with a text if the player has to know something. */
  readonly callback?: Done;
  /** What the stores call the product. */
  readonly storeIds?: readonly string[];
}

interface Reply {
  status?: string;
  orderid?: string;
  msg?: string;
}

/** Of this build, for purchases that the store offers again. */
const OWN = { spreadid: Constans.SPERDID, urlPix: Constans.WWWPAYURL };

export class PayUtils {
  private static only?: PayUtils;
  /** The player buys one thing at a time. */
  private order?: Order;
  private isAwaited = false;

  static get I() {
    PayUtils.only ??= new PayUtils();
    return PayUtils.only;
  }

  setOrder(order: Order) {
    this.order = { ...order, spreadid: order.spreadid || OWN.spreadid, urlPix: order.urlPix || OWN.urlPix };
    this.isAwaited = true;
  }

  /** The order has come to its end, whatever that is. */
  end(message?: string, order = this.order) {
    if (order === this.order) this.isAwaited = false;
    order?.callback?.(message);
  }

  /** Google: paid just now. */
  async sendOrder(text: string) {
    const { order } = this;
    const [data = '', signature = ''] = fieldsOf(text);
    const { orderId, productId } = jsonOf<{ orderId?: string; productId?: string }>(data);
    // late news of an earlier order: the store will offer it again, with its own buyer and goods
    if (!order || (productId && !order.storeIds?.includes(productId))) return;
    const reply = await settle(order, google(order, data, signature));
    this.end(reply?.msg, order);
    if (isAccepted(reply)) Utils.delGoogleOrder(String(order.userid), orderId ?? '');
  }

  /** Google: paid before, but never settled. The player reads a refusal, unless he waits for something else just now. */
  async rSendOrder(text: string) {
    const [userid = '', price = '', payItem = '', data = '', signature = '', otherOrderParams = ''] = fieldsOf(text);
    const purchase = { userid, price, payItem, otherOrderParams, ...OWN };
    const reply = await settle(purchase, google(purchase, data, signature));
    const refusal = refusalOf(reply);
    const isBusy = this.isAwaited && this.order?.payItem !== payItem;
    if (refusal !== undefined && !isBusy) this.end(refusal);
    if (isAccepted(reply)) Utils.delGoogleOrder(userid, jsonOf<{ orderId?: string }>(data).orderId ?? '');
  }

  /** Apple: paid just now or before. */
  async sendOrderIos(text: string) {
    const [receipt = '', transaction = '', userid, price, payItem, otherOrderParams] = fieldsOf(text);
    // without a name on it, it can only belong to the last order, even if an older purchase has ended the wait for that
    if (!(userid && payItem) && !this.order) return;
    const { order } = this;
    const isAwaited = !payItem || (this.isAwaited && payItem === order?.payItem);
    const purchase = {
      userid: userid || order?.userid || '',
      price: price || order?.price || '',
      payItem: payItem || order?.payItem || '',
      otherOrderParams: otherOrderParams || order?.otherOrderParams || '',
      spreadid: order?.spreadid ?? OWN.spreadid,
      urlPix: order?.urlPix ?? OWN.urlPix,
    };
    const reply = await settle(purchase, (orderid, fields) =>
      Utils.iosGetOrder(purchase, { ...fields, orderid, receipt, spreadid: purchase.spreadid }),
    );
    if (isAwaited) this.end(refusalOf(reply), order);
    if (isAccepted(reply)) Utils.delGoogleOrder(String(purchase.userid), transaction);
  }
}

const google = (purchase: Purchase, data: string, signature: string) => (orderid: string, fields: Fields) =>
  Utils.gwGetOrder(purchase, {
    ...fields,
    developerPayload: orderid,
    INAPP_PURCHASE_DATA: data,
    INAPP_DATA_SIGNATURE: signature,
  });

/** First an order, then the proof for it. Without an answer that can be read, nothing. */
async function settle(
  purchase: Purchase,
  prove: (orderid: string, fields: Fields) => Promise<string | null>,
): Promise<Reply | undefined> {
  const { userid, price, payItem, otherOrderParams } = purchase;
  const fields = { userid, paymoney: price, payItem, parmsExt: otherOrderParams };
  const { status, orderid } = jsonOf<Reply>(await Utils.getOrder(purchase, fields));
  console.info('The order:', status);
  if (!orderid || status === 'fail') return undefined;
  const reply = jsonOf<Reply>(await prove(orderid, fields));
  console.info('The purchase:', reply.status);
  return reply.status ? reply : undefined;
}

const isAccepted = (reply?: Reply) => !!reply && reply.status !== 'fail';

/** What the player reads when the service says no. */
const refusalOf = (reply?: Reply) => (reply?.status === 'fail' ? (reply.msg ?? '') : undefined);

/** Parts between "|"; one within quotes belongs to the JSON around it. */
const fieldsOf = (text: string) =>
  (text.match(/(?:"(?:\\.|[^"\\])*"|[^|])*(?:\||$)/g) ?? []).map((part) => part.replace(/\|$/, ''));

function jsonOf<T extends object>(text: string | null): Partial<T> {
  try {
    return JSON.parse(text ?? '') ?? {};
  } catch {
    return {};
  }
}
