import { defineComponent, h } from 'vue'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type {
  PickedLine,
  QuickPayGoods,
  QuickPayOrder,
  QuickPayPreview,
  QuickPayShop,
  QuickPayTrade,
} from '@/utils/api/records/quickPay'
import QuickPayPage from './QuickPayPage.vue'

/** Where people pay a shop an amount that they type in. */
export interface QuickPay {
  /** What the page's address gives. */
  start: { money: string; remark: string }
  /** Nothing for an address that names no shop. */
  shop?: () => Promise<QuickPayShop>
  preview: (order: QuickPayOrder) => Promise<QuickPayPreview>
  create: (order: QuickPayOrder) => Promise<QuickPayTrade>
  /** Gives up a trade that nobody has paid. */
  close: (trade: { trade_id: number }) => Promise<unknown>
  /** Unless the mall names another. */
  resultPage: string
  /** Where goods can be named with an amount. */
  goods?: QuickPayShelf
  /** The shop is a physical store, with a currency of its own. */
  isStore?: boolean
}

/** The goods that can be named with an amount. */
export interface QuickPayShelf {
  /** The page on which one is chosen. */
  picker: string
  /** With what can be chosen of it. */
  detail: (goods: { id: number }) => Promise<GoodsRecord>
  /** What the shop still sells of what was picked. */
  picked: (lines: readonly PickedLine[]) => Promise<QuickPayGoods[]>
}

export function defineQuickPay(pay: QuickPay) {
  return defineComponent({ name: 'QuickPayPage', render: () => h(QuickPayPage, { pay }) })
}
