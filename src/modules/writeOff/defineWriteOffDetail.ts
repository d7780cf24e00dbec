import { defineComponent, h, type VNode } from 'vue'
import type { ApiReply } from '@/utils/server/contract'
import type { askToHandOut } from '../orders/afterSales'
import type { OrderContent } from '../orders/types'
import WriteOffDetail from './WriteOffDetail.vue'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** The code that was typed before stands for something. */
    codeFound: undefined
  }
}

export interface Confirmation {
  send(): Promise<ApiReply>
  /** The page that follows the reply; without one the clerk stays with the order as it is by now. */
  next(isDone: boolean): string | undefined
  /** What is handed over: the clerk is asked first while its buyer wants the money back. */
  lines?: Awaited<Parameters<typeof askToHandOut>[0]>['detail']
  /** How much is written off, beside the button. */
  total?: { name: string; text: string }
  /** What is handed over has still to be chosen. */
  disabled?: boolean
}

export interface WriteOffDetailOptions<Order> {
  title?: string
  load(): Promise<Order>
  order(order: Order): OrderContent | VNode
  /** How it is written off; nothing where there is nothing to confirm. */
  confirm(order: Order): Confirmation | undefined
}

/** What a code stands for, with the button that writes it off; or a write-off of the past. */
export function defineWriteOffDetail<Order extends { id: number | string }>(
  detail: WriteOffDetailOptions<Order>,
) {
  return defineComponent({ name: 'WriteOffDetail', render: () => h(WriteOffDetail, { detail }) })
}
