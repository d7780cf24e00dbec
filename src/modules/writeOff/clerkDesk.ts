import { openPage } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { moneyText, dollarsSymbol } from '@/utils/values/money'
import type { RecordContent } from '@/modules/records/types'
import type { ClerkApi, ClerkLogRecord } from './api'

const amountOf = ({ order, detail = [] }: ClerkLogRecord) =>
  order?.goods_price
    ? { text: `共${detail.length}件 ${moneyText(order.goods_price, dollarsSymbol('store'))}` }
    : undefined

/** A finished write-off, as every log of clerks shows it. */
export function clerkItem(record: ClerkLogRecord): RecordContent {
  return {
    goods: record.detail?.map(({ cover_pic, ...line }) => ({ ...line, pic_url: cover_pic })),
    lines: {
      金额: amountOf(record),
      核销人: record.clerkUser?.nickname,
      核销时间: handleTime(record.created_at),
    },
  }
}

/** Codes and records open the same page, `detail`, which confirms the one and only shows the other. */
export function clerkDesk(api: ClerkApi, detail: string, type = '') {
  return {
    take: (clerk_code: string) => openPage(detail, { clerk_code, type }),
    list: api.log,
    key: ({ id }: ClerkLogRecord) => id,
    row: (record: ClerkLogRecord) => ({
      ...clerkItem(record),
      opens: `${detail}?id=${record.id}&type=${type}`,
    }),
  }
}
