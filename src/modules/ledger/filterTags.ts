import { chooseDateRange } from '@/components/calendar'
import { chooseMonth, chooseOnWheels } from '@/components/wheels'
import { periodOf, periodText, rangeOf, rangeText } from './period'
import type { AnyFilter } from './types'
import { optionKey, optionOf, type Narrowed } from './useFilters'

/** A button among the filters; without `tap` it only tells. */
interface Tag {
  text: string
  isSet?: boolean
  tap?: () => unknown
  /** It opens a choice. */
  opens?: boolean
  clear?: () => void
}

/** More options than this are chosen on a wheel. */
const tagLimit = 4

interface Options {
  options: readonly { name: string }[]
  /** The place of the chosen one; -1 when there is none. */
  chosen: number
  choose: (place: number) => void
  title: string
  /** With one all options are on the wheel. */
  placeholder?: string
}

function optionTags({ options, chosen, choose, title, placeholder }: Options): Tag[] {
  if (!placeholder && options.length <= tagLimit) {
    return options.map(({ name }, place) => ({
      text: name,
      isSet: place === chosen,
      tap: () => choose(place),
    }))
  }
  const turnWheel = async () => {
    const wheel = options.map(({ name }, value) => ({ text: name, value }))
    const [option] = (await chooseOnWheels(wheel, { title, selected: [Math.max(chosen, 0)] })) ?? []
    if (option) choose(option.value)
  }
  return [{ text: options[chosen]?.name ?? (placeholder || title), opens: true, tap: turnWheel }]
}

type Period = Extract<AnyFilter, { kind: 'period' }>

function periodTags(filter: Period, value: string, set: (text: string) => void): Tag[] {
  const { own, options, minDate, maxDate } = filter
  const { option, chosen, days } = periodOf(filter, value)
  const place = option ? options.indexOf(option) : undefined
  const openCalendar = async () => {
    const range = await chooseDateRange(own ? chosen : days, { title: '筛选时间', minDate, maxDate })
    if (range) set(periodText(own ? undefined : place, range))
  }
  const tags = optionTags({
    options,
    chosen: place ?? -1,
    choose: (to) => set(periodText(to)),
    title: '选择时间',
  })
  const text = rangeText(days)
  if (own) {
    const isOwn = Boolean(chosen.startDate)
    const calendar = { text: isOwn ? text : own, isSet: isOwn, tap: openCalendar }
    return [...tags, calendar, ...(isOwn || !text ? [] : [{ text }])]
  }
  const calendar = { text: text || '开始日期 至 结束日期', opens: true, tap: openCalendar }
  return [...tags, text ? { ...calendar, isSet: true, clear: () => set('') } : calendar]
}

/** What stands for the filter at a place, other than a search field. */
export function tagsOf(narrowed: Narrowed, place: number): Tag[] {
  const filter = narrowed.filters[place]
  const value = narrowed.valueOf(place) ?? ''
  const set = (text: string) => narrowed.set(place, text)

  const moment = (text: string, ask: () => Promise<string | undefined>): Tag => ({
    text,
    isSet: Boolean(value),
    opens: true,
    async tap() {
      const answer = await ask()
      if (answer !== undefined) set(answer)
    },
    clear: value ? () => set('') : undefined,
  })

  switch (filter?.kind) {
    case 'period':
      return periodTags(filter, value, set)
    case 'choice': {
      const { options, title, placeholder } = filter
      const option = value || !placeholder ? optionOf(filter, value) : undefined
      const choose = (to: number) => options[to] && set(optionKey(options[to]))
      return optionTags({
        options,
        chosen: option ? options.indexOf(option) : -1,
        choose,
        title,
        placeholder,
      })
    }
    case 'range': {
      const ask = async () => {
        const range = await chooseDateRange(rangeOf(value), { title: '筛选时间' })
        return range && rangeText(range)
      }
      return [moment(value || (filter.placeholder ?? '筛选时间'), ask)]
    }
    case 'month': {
      const { label, minDate, maxDate } = filter
      return [moment(label?.(value) ?? (value || '全部月份'), () => chooseMonth(value, { minDate, maxDate }))]
    }
    case 'clear':
      return [{ text: filter.name, tap: narrowed.clear }]
    default:
      return []
  }
}
