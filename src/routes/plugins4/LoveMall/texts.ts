import { computed, defineComponent, h, type Component } from 'vue'
import { usePage } from '@/platform/pages'
import { useLoad } from '@/utils/server/useLoad'
import { loveMallApiMap, type PointType, type UserEquity } from './api'
import MissingNames from './MissingNames.vue'

/** The six kinds of points: the name that the mall gives each, and where a member's account holds it. */
export const pointKinds = [
  { type: 1, text: 'green_point_name', field: 'green_points_mount' },
  { type: 2, text: 'ecological_point_name', field: 'ecological_points' },
  { type: 3, text: 'allowance_voucher_name', field: 'allowance_points' },
  { type: 4, text: 'tong_securities_name', field: 'tong_securities' },
  { type: 5, text: 'public_welfare_vouchers_name', field: 'public_welfare_points' },
  { type: 6, text: 'equity_fund_name', field: 'sharehold_points' },
] as const satisfies readonly { type: PointType; text: string; field: keyof UserEquity }[]

type TextKey = (typeof pointKinds)[number]['text']
export type TextObj = Record<TextKey, string>

/** Until the mall's names have come, and for those that it leaves out. */
const noTexts = Object.fromEntries(pointKinds.map(({ text }) => [text, ''])) as TextObj

async function reqChageText(): Promise<TextObj> {
  const entries = (await loveMallApiMap.chageText()) ?? []
  const named = entries.map(({ config_name, config_value = '' }) => [config_name, config_value])
  return { ...noTexts, ...Object.fromEntries(named) }
}

/** What the mall calls its points; a mall that doesn't say leaves them without names, not its pages closed. */
export function useTexts() {
  const texts = useLoad(reqChageText)
  usePage().overlay(MissingNames, { texts })
  return computed(() => texts.data ?? noTexts)
}

/** The name of a kind; empty for a number that is none. */
export function pointName(type: number | undefined, texts: Partial<TextObj>) {
  const kind = pointKinds.find((one) => one.type === type)
  return (kind && texts[kind.text]) ?? ''
}

/** A page that waits for no names: it opens without them, and shows them as soon as they have come. */
export const withTexts = (define: (texts: () => TextObj) => Component) =>
  defineComponent(() => {
    const texts = useTexts()
    const page = define(() => texts.value)
    return () => h(page)
  })
