import { handleTime } from '@/filters'
import type { LineValue, Person, RecordContent, RecordLines, Shown, Tone } from './types'

interface Member {
  avatar_url?: string
  nickname?: string
  user_id?: number | string
  id?: number | string
}

/** The record's field by name, or its field with how it is written. */
type Field<Row> = (keyof Row & string) | { key: keyof Row & string; dataFormat: (value: never) => Shown }

/** Labels to fields, as income pages describe their rows. */
export type LabelMap<Row> = Record<string, Field<Row>>

/** The lines of a label map; a field without a value has none. */
export function labelled<Row extends object>(row: Row, labels: LabelMap<Row>): RecordLines {
  const lines = Object.entries(labels).map(([label, field]): [string, LineValue] => {
    if (typeof field === 'string') return [label, (row[field] as Shown) || undefined]
    return [label, field.dataFormat(row[field.key] as never) || undefined]
  })
  return Object.fromEntries(lines)
}

export function personOf(member: Member | null | undefined, ...marks: Shown[]): Person | undefined {
  if (!member) return undefined
  const { avatar_url, nickname, user_id, id } = member
  return { avatar_url, nickname, id: user_id ?? id, marks: marks.filter(Boolean) }
}

const tones: Record<number, Tone> = { [-1]: 'over', 0: 'waiting', 1: 'good' }

/** "+ 5.00" or "- 5.00" by the record's direction. */
export function signed(changeType: string | undefined, amount: Shown, symbol = ''): { text: string; tone: Tone } {
  const isIncome = changeType === 'add'
  return { text: `${isIncome ? '+' : '-'}${symbol}${amount ?? 0}`, tone: isIncome ? 'good' : 'waiting' }
}

interface TimedRow extends Member {
  created_at?: string | number
  level?: Shown
  status?: Shown
  status_type?: number
}

/** The rows by which income, commission and bonus pages show their records, by what stands above the lines. */
export const recordRows = {
  /** Lines alone, or below a member. */
  plain: <Row extends object>(row: Row, labels: LabelMap<Row>, member?: Member): RecordContent => ({
    person: personOf(member),
    lines: labelled(row, labels),
  }),

  /** Beside the member, what the amount is taken from. */
  settlementCaption: <Row extends object>(row: Row, labels: LabelMap<Row>, member: Member, amounts?: number) => ({
    person: personOf(member),
    status: { text: amounts === 3 ? '分红池金额' : '结算金额' },
    lines: labelled(row, labels),
  }),

  /** The record's own member, its time under a label, and the server's word for its state. */
  timedStatus: <Row extends TimedRow>(row: Row, labels: LabelMap<Row>, timeText = ''): RecordContent => ({
    person: personOf(row),
    status: row.status ? { text: row.status, tone: tones[row.status_type ?? 1] } : undefined,
    lines: { ...(timeText && { [timeText]: handleTime(row.created_at) }), ...labelled(row, labels) },
  }),

  /** As `timedStatus`, with the member's place in a ranking. */
  ranking: <Row extends TimedRow>(row: Row, labels: LabelMap<Row>, placeText = '排位'): RecordContent => ({
    person: personOf(row),
    status: row.status ? { text: row.status, tone: tones[row.status_type ?? 1] } : undefined,
    lines: { [placeText]: row.level, ...labelled(row, labels) },
  }),

  /** As `timedStatus`, with a settlement text that the page words. */
  settlementText: <Row extends TimedRow>(
    row: Row,
    labels: LabelMap<Row>,
    { settlement, timeText = '' }: { settlement: string; timeText?: string },
  ): RecordContent => ({
    person: personOf(row),
    status: { text: settlement },
    lines: { ...(timeText && { [timeText]: handleTime(row.created_at) }), ...labelled(row, labels) },
  }),

  /** What one member has brought in altogether. */
  totalIncome: (member: Member | undefined, total: Shown): RecordContent => ({
    person: { nickname: '未设置昵称', ...personOf(member) },
    lines: { 总收入: `${total ?? 0} 元` },
  }),

  /** A movement of an account. */
  capitalChange: <Row extends { capital_type_text?: Shown; change_type?: string; change_num?: Shown }>(
    row: Row,
    labels: LabelMap<Row>,
  ): RecordContent => ({
    title: row.capital_type_text ?? '',
    amount: signed(row.change_type, row.change_num),
    lines: labelled(row, labels),
  }),

  /** A customer, with what the page says of them under the name. */
  client: <Row extends object>(row: Row, labels: LabelMap<Row>, member: Member, ...marks: Shown[]): RecordContent => ({
    person: personOf(member, ...marks),
    lines: labelled(row, labels),
  }),

  /** A member's record that is settled, waits or is void. */
  settledStatus: <Row extends object>(
    row: Row,
    labels: LabelMap<Row>,
    member: Member & { status?: number },
    ...marks: Shown[]
  ): RecordContent => {
    const status = { 0: { text: '未结算', tone: 'waiting' }, 1: { text: '已结算', tone: 'good' } } as const
    return {
      person: personOf(member, ...marks),
      status: status[Number(member.status) as 0 | 1] ?? { text: '无效', tone: 'over' },
      lines: labelled(row, labels),
    }
  },
}
