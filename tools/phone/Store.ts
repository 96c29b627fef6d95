// The store of the stand-in phone. It charges nothing, but otherwise behaves as stores do: what was paid stays on its books
// until the game says that the goods are there, and is offered again until then.
import type { Storage } from '#engine/platform';

/** How a purchase may end for the player, and what may go wrong between store and game. */
export type End = 'pay' | 'twice' | 'lost' | 'refuse';

export interface Sale {
  orderId: string;
  productId: string;
  userId: string;
  price: string;
  payItem: string;
  extra: string;
  /** The store's own, once it has been asked for with the buyer's login. */
  seal?: string;
}

export interface StoreSurroundings {
  readonly system: 'Android' | 'iOS';
  readonly storage: Storage;
  /** The store's own seal on what it has sold. */
  seal(data: string): Promise<string | undefined>;
  /** Asks the player. */
  choose(sale: Sale): Promise<End>;
  /** Calls the game back. */
  answer(name: string, text: string): void;
}

const BOOKS = 'phoneStore';
/** Stores write what they like into their proofs. */
const ODD = 'a|b"c+d=e&f%g';

export class Store {
  constructor(private readonly around: StoreSurroundings) {}

  get unfinished(): Sale[] {
    return JSON.parse(this.around.storage.getItem(BOOKS) ?? '[]');
  }

  private keep(sales: readonly Sale[]) {
    this.around.storage.setItem(BOOKS, JSON.stringify(sales));
  }

  async buy(sale: Sale) {
    const end = await this.around.choose(sale);
    if (end === 'refuse') return this.around.answer('googlePayFail', 'declined');
    this.keep([...this.unfinished, sale]);
    await this.sign(sale);
    if (end === 'lost') return;
    this.offer(sale, false);
    if (end === 'twice') this.offer(sale, false);
  }

  /** For whomever a purchase was made: its goods go to him. */
  async replay() {
    for (const sale of this.unfinished) {
      await this.sign(sale);
      this.offer(sale, true);
    }
  }

  finish(order: string) {
    this.keep(this.unfinished.filter(({ orderId }) => orderId !== order));
  }

  private async sign(sale: Sale) {
    sale.seal ??= await this.around.seal(dataOf(sale));
    this.keep(this.unfinished.map((one) => (one.orderId === sale.orderId ? sale : one)));
  }

  private offer(sale: Sale, isReplay: boolean) {
    const { system, answer } = this.around;
    const { orderId, userId, price, payItem, extra, seal } = sale;
    const data = dataOf(sale);
    if (!seal) return; // nobody can be reached: next time
    const own = isReplay ? [userId, price, payItem, extra] : ['', '', '', ''];
    if (system === 'iOS') answer('iosSucess', [`${btoa(data)}.${seal}`, orderId, ...own].join('|'));
    else if (isReplay) answer('rGoogleSucess', [userId, price, payItem, data, seal, extra].join('|'));
    else answer('googleSucess', [data, seal].join('|'));
  }
}

const dataOf = ({ orderId, productId, userId }: Sale) =>
  JSON.stringify({ orderId, productId, userId: Number(userId), token: ODD });
