import { openPage } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { moneyText, dollarsSymbol } from '@/utils/values/money'
import type { RecordContent } from '@/modules/records/types'
import type { ClerkApi, ClerkLogRecord } from './api'

const piecesIn = ({ detail = [] }: ClerkLogRecord) => detail.reduce((sum, { num }) => sum + (num || 1), 0)

/** A finished write-off, as every log of clerks shows it, with how many things were handed over. */
export function clerkItem(record: ClerkLogRecord, count = piecesIn(record)): RecordContent {
  const { goods_price } = record.order ?? {}
  const price = goods_price && moneyText(goods_price, dollarsSymbol('store'))
  return {
    goods: record.detail?.map(({ cover_pic, ...line }) => ({ ...line, pic_url: cover_pic })),
    lines: {
      金额: price ? `共${count}件 ${price}` : undefined,
      核销人: record.clerkUser?.nickname,
      核销时间: handleTime(record.created_at),
    },
  }
}

/** Codes and records open the same page, `detail`, which confirms the one and only shows the other. */
export function clerkDesk(api: ClerkApi, detail: string, type = '') {
  return {
    take(clerk_code: string, clear: () => void) {
      openPage(detail, { clerk_code, type }, { on: { codeFound: clear } })
      return 'stays'
    },
    list: api.log,
    key: ({ id }: ClerkLogRecord) => id,
    row: (record: ClerkLogRecord) => ({
      ...clerkItem(record),
      opens: `${detail}?id=${record.id}&type=${type}`,
    }),
  }
}
