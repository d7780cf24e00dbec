import { handleTime, readDate, type Moment } from '@/utils/values/dates'
import type { PickedData } from '../picked'

/** Rows, rows with a line that says how the sale goes, or two in a row. */
export const CampaignLook = { rows: 1, strip: 2, grid: 3 } as const
export type CampaignLook = (typeof CampaignLook)[keyof typeof CampaignLook]

export interface CampaignData<Goods extends object> extends PickedData<Goods> {
  typeIndex?: number | string
}

export function lookOf({ typeIndex }: { typeIndex?: number | string }): CampaignLook {
  return Object.values(CampaignLook).find((look) => look === Number(typeIndex)) ?? CampaignLook.rows
}

export function periodText(start: Moment | undefined, end: Moment | undefined) {
  const [from, to] = [start, end].map((moment) => handleTime(moment, 'MM-DD HH:mm'))
  return from || to ? `活动时间：${from} - ${to}` : ''
}

/** Staff pick goods once; their sales end without them. */
export function isOver(end: Moment | undefined, now = Date.now()) {
  return Boolean(end) && readDate(end ?? 0).getTime() < now
}
