import { handleTime } from '@/utils/values/dates'
import { personOf, settledStatus, signed, wordedStatus, type Member } from './recordParts'
import type { RecordContent, Shown } from './types'

/** What the income records of the mall's programmes have in common. */
interface PrizeRow extends Member {
  created_at?: number | string
  /** The state in the server's words, with the number that colours it. */
  status?: string
  status_type?: number
  level?: Shown
  settlement_type?: number
  user?: Member | null
  buyuser?: Member | null
  capital_type_text?: string
  change_type?: string
  change_num?: Shown
}

const settledStatuses: Record<number, RecordContent['status']> = {
  0: settledStatus(false),
  1: settledStatus(true),
}
const voidStatus: RecordContent['status'] = { text: '无效', tone: 'over' }

/** A line such as "下单时间：…" under the record; without its label there is none. */
const labelled = (label: string | undefined, text: Shown) => (label ? `${label}：${text ?? ''}` : undefined)

/**
 * How income records are headed, by the name of each way. The page adds its lines:
 * `row: (income) => ({ ...prizeRow.timed(income, '下单时间'), lines: filled({ 订单编号: income.order_no }) })`.
 */
export const prizeRow = {
  /** Without a person there are only the lines. */
  plain: (member?: Member) => ({ person: personOf(member) }),
  /** Says what is paid: 3 amounts come from a dividend pool. */
  captioned: (member: Member, amounts?: number) => ({
    person: personOf(member),
    status: { text: amounts === 3 ? '分红池金额' : '结算金额', tone: 'over' as const },
  }),
  timed: (record: PrizeRow, timeText?: string) => ({
    person: personOf(record),
    status: wordedStatus(record),
    time: labelled(timeText, handleTime(record.created_at)),
  }),
  ranked: (record: PrizeRow, levelText?: string) => ({
    person: personOf(record),
    status: wordedStatus(record),
    time: labelled(levelText, record.level),
  }),
  /** The add-on has its own words for each `settlement_type`. */
  typed: (record: PrizeRow, words: Record<number, string>, timeText?: string) => ({
    person: personOf(record),
    status: { text: words[record.settlement_type ?? -1] },
    time: labelled(timeText, handleTime(record.created_at)),
  }),
  total: (record: PrizeRow, total: Shown) => ({
    person: personOf({
      ...record.user,
      nickname: record.user?.nickname || '未设置昵称',
      user_id: record.user_id,
    }),
    status: wordedStatus(record),
    lines: { 总收入: `${total ?? 0} 元` },
  }),
  change: (record: PrizeRow) => ({
    title: record.capital_type_text,
    amount: signed(record.change_type, record.change_num),
  }),
  settled: (member: Member & { status?: number }) => ({
    person: personOf(member),
    status: settledStatuses[member.status ?? -1] ?? voidStatus,
  }),
  /** A customer: on the centre's own list the picture is that of who bought. */
  client: (record: PrizeRow, member: Member & { status?: number }, from?: 'index') => ({
    ...prizeRow.settled(member),
    person: personOf({
      ...member,
      avatar_url: (from === 'index' ? record.buyuser : record.user)?.avatar_url,
    }),
  }),
}
