import { isVNode } from 'vue'
import { handleTime } from '@/utils/values/dates'
import { useRootStore } from '@/store/root'
import type { AssetLogRow } from '@/utils/api/records/assets'
import { balanceName, dollarsSymbol, keepDecimal, type Amount } from '@/utils/values/money'
import type { Figure, GoodsLine, LineValue, Person, RecordContent, RecordLines, Shown, Tone } from './types'

export interface Member {
  avatar_url?: string
  nickname?: string
  user_id?: number | string
  id?: number | string
}

/** A member as the server's records carry them, with words beside the name. Some write nobody as an empty list. */
export function personOf(member: Member, ...marks: Shown[]): Person
export function personOf(member: Member | null | undefined, ...marks: Shown[]): Person | undefined
export function personOf(member: Member | null | undefined, ...marks: Shown[]): Person | undefined {
  if (!member || Array.isArray(member)) return undefined
  const { avatar_url, nickname, user_id, id } = member
  return { avatar_url, nickname, id: user_id ?? id, marks }
}

/** A member in a line of a record: `memberLine(user, (name, id) => `${name}(${id})`)`. */
export const memberLine = (
  member: Member | null | undefined,
  words: (nickname: string, id: number | string) => string,
): LineValue =>
  member && !Array.isArray(member)
    ? { text: words(member.nickname ?? '', member.id ?? ''), avatar: member.avatar_url ?? '' }
    : undefined

/** Who is logged in. */
export function oneself(...marks: Shown[]) {
  return personOf(useRootStore().userInfo, ...marks) ?? {}
}

/** An order of somebody else that the member is paid for. */
export interface OrderedGoods {
  order_no?: string
  /** Who ordered. */
  user?: Member | null
  detail?: GoodsLine[] | null
}

/** The number of an order, who placed it, and its first goods; a tap shows all of them. */
export function orderedGoods({ order_no, user, detail }: OrderedGoods) {
  const goods = detail ?? []
  return {
    title: `订单编号：${order_no || '--'}`,
    person: personOf(user, '下单用户'),
    goods: goods.slice(0, 1).map(({ pic_url, goods_name }) => ({ pic_url, goods_name })),
    details: goods.length ? { title: '下单商品', goods } : undefined,
  }
}

const isMissing = (value: Shown) => value === undefined || value === null || value === ''

/** "+5.00" or "-5.00" by the record's direction. */
export function signed(
  changeType: string | undefined,
  amount: Shown,
  symbol = '',
): { text: string; tone?: Tone } {
  const isIncome = changeType === 'add'
  return { text: `${isIncome ? '+' : '-'}${symbol}${amount ?? 0}`, tone: isIncome ? 'good' : undefined }
}

/** An amount with the sign that it always has; none where the mall names no amount. */
export const withSign = (sign: '+' | '-', amount: Shown, tone?: Tone): RecordContent['amount'] =>
  isMissing(amount) ? undefined : { text: `${sign}${amount}`, tone }

/** A change that brings its own sign: "+5", "-5", "0". */
export function signedChange(change: Amount = 0): { text: string; tone?: Tone } {
  return Number(change) > 0 ? { text: `+${change}`, tone: 'good' } : { text: String(change) }
}

/** An amount or a count with its unit; nothing where there is none, so that its line stays away. */
export const withUnit = (value: Shown, unit = '元') => (isMissing(value) ? undefined : `${value}${unit}`)

/** A figure as the summaries of several programmes send it, with its unit. */
export interface AccountTile {
  text: string
  price?: Amount
  company?: string
}
export const accountFigure = ({ text, price = 0, company = '' }: AccountTile): Figure => ({
  title: text,
  value: `${price}${company}`,
})

/** What the summaries of several programmes tell of interest. */
export interface InterestTip {
  /** 1: the text is shown. */
  interest_setting?: number
  interest_setting_text?: string
}
export const interestTip = ({ interest_setting, interest_setting_text }: InterestTip) =>
  interest_setting === 1 ? interest_setting_text : undefined

/** A movement of an account that is known by its explanation alone. */
export const accountChange = ({
  created_at,
  change_type,
  change_num,
  desc = '',
}: AssetLogRow): RecordContent => ({
  title: `说明：${desc}`,
  time: created_at,
  amount: signed(change_type, change_num),
})

/** A movement of the balance, with what it held afterwards. */
export function balanceChange(row: AssetLogRow): RecordContent {
  return {
    title: row.desc,
    time: handleTime(row.created_at),
    amount: signed(row.change_type, keepDecimal(row.change_num), dollarsSymbol()),
    note: `账户${balanceName()}: ${dollarsSymbol()}${keepDecimal(row.current_num ?? 0)}`,
  }
}

const tones: Record<string, Tone> = { [-1]: 'bad', 0: 'waiting' }

/** The server's own word for a record's state, which it colours by number. */
export function wordedStatus({ status, status_type }: { status?: Shown; status_type?: number }) {
  return status ? { text: status, tone: tones[String(status_type)] } : undefined
}

/** Whether an income has been paid out; `waiting` says what else it is. */
export const settledStatus = (isSettled: boolean, waiting = '未结算'): { text: string; tone: Tone } =>
  isSettled ? { text: '已结算', tone: 'good' } : { text: waiting, tone: 'waiting' }

/** Lines whose empty and zero values are left out, as income records show them. */
export function filled(lines: RecordLines): RecordLines {
  const isFilled = (value: LineValue) => {
    const shown = value !== null && typeof value === 'object' && !isVNode(value) ? value.text : value
    return Boolean(shown) && Number(shown) !== 0
  }
  return Object.fromEntries(Object.entries(lines).filter(([, value]) => isFilled(value)))
}
