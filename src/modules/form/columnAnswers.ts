/*
 * Turns what a column stores into the answers a form edits, and those back into what goes to the
 * server. `firstAnswers` picks a starting value by the column's kind, `answerOf` does the reverse
 * for the kinds whose answer has another shape than their stored value, and `importedAnswers`
 * gives values drawn from the person's own data. All three use the same flat record, keyed by
 * column id as text, where a branch has a second key beside its city.
 */
import type { RegionChoice } from '@/components/region/regions'
import type { FormColumn, FormUserInfo } from '@/utils/api/records/form'
import {
  areaAt,
  branchNameOf,
  branchOptions,
  ContentType,
  contentOf,
  kindOf,
  listOf,
  nameOf,
  now,
  textOf,
  type Answers,
} from './columns'

/**
 * A default day counts only while `is_show` is 1. Then `show_now_day` decides between today and
 * the fixed `date`.
 */
function firstDate({ extra_config: { is_show, show_now_day, date } = {} }: FormColumn) {
  if (Number(is_show) !== 1) return ''
  return Number(show_now_day) === 1 ? now().date : textOf(date)
}

/**
 * Gives positions in `chooseList`, not titles. Stored ticks and options marked `checked` are
 * united, in the order of the options: a value of [2, 0] with the fourth option checked gives [0,
 * 2, 3].
 */
function firstTicks({ value, chooseList = [] }: FormColumn) {
  const ticked = listOf(value).map(Number)
  return chooseList
    .map((_, position) => position)
    .filter((at) => chooseList[at]?.checked || ticked.includes(at))
}

function firstRegion({ value, tipsTitle = '' }: FormColumn): RegionChoice | null {
  // Three ids come first, then three names, the order in which `answerOf` writes them. `tipsTitle`
  // stands in for a province name that is absent.
  const [province_id, city_id, district_id, province = tipsTitle, city = '', district = ''] = listOf(value)
  if (!province_id) return null
  const ids = { province_id: Number(province_id), city_id: Number(city_id), district_id: Number(district_id) }
  return { ...ids, province: textOf(province), city: textOf(city), district: textOf(district), detail: '' }
}

function firstBranch(column: FormColumn): Answers {
  const [id, name, branch] = listOf(column.value)
  // The name is a second chance where the id matches no city: ['', '杭州', '旧店'] still finds 杭州. The
  // branch is then sought by its text within that city, and is empty if the city has none of that
  // name.
  const area = areaAt(column, String(id)) ?? column.areas?.find(({ area_name }) => name && area_name === name)
  const option = branchOptions(area).find(({ text }) => text === textOf(branch))
  return {
    [nameOf(column)]: area ? String(area.district_id) : '',
    [branchNameOf(column)]: option?.value ?? '',
  }
}

/** What the fields of a column begin with. */
export function firstAnswers(column: FormColumn): Answers {
  const { value, extra_config = {} } = column
  const name = nameOf(column)
  switch (kindOf(column)) {
    case 'checkbox':
      return { [name]: firstTicks(column) }
    case 'file':
      return { [name]: listOf(value).map(textOf).filter(Boolean) }
    case 'date':
      return { [name]: textOf(value) || firstDate(column) }
    case 'daterange':
    case 'time-range':
    case 'time-tool': {
      const { start_date, end_date } = extra_config
      // An end without a start gives no range, while a start alone stands without "~".
      return { [name]: textOf(value) || (start_date ? [start_date, end_date].filter(Boolean).join('~') : '') }
    }
    case 'region':
      return { [name]: firstRegion(column) }
    case 'city-branch':
      return firstBranch(column)
    default:
      return { [name]: textOf(value) }
  }
}

/** A column's answer as the server keeps it. */
export function answerOf(column: FormColumn, answers: Answers): unknown {
  const answer = answers[nameOf(column)]
  switch (kindOf(column)) {
    case 'region': {
      const region = answer as RegionChoice | null
      if (!region) return []
      const { province_id, city_id, district_id, province, city, district } = region
      return [province_id, city_id, district_id, province, city, district]
    }
    case 'city-branch': {
      const area = areaAt(column, answer)
      // Option values carry the city's id, so "1/总店" matches nothing once city 2 is chosen, and
      // the branch goes out as ''.
      const branch = branchOptions(area).find(({ value }) => value === answers[branchNameOf(column)])
      return area ? [area.district_id, area.area_name, branch?.text ?? ''] : []
    }
    default:
      return answer
  }
}

/** What the person's own data answers: name, mobile, address and region. */
export function importedAnswers(
  columns: readonly FormColumn[],
  { name, mobile, address }: FormUserInfo,
): Answers {
  // The address may come as an array, which counts as having none.
  const place = Array.isArray(address) ? undefined : address
  const addressText =
    place && [place.province, place.city, place.district, place.town, place.detail].filter(Boolean).join('')
  const texts: Record<number, string | undefined> = {
    [ContentType.name]: name,
    [ContentType.mobile]: mobile,
    [ContentType.address]: addressText,
  }
  const known = columns.map((column): [string, unknown] => {
    if (kindOf(column) === 'text') return [nameOf(column), texts[contentOf(column)]]
    return [nameOf(column), kindOf(column) === 'region' && place ? { ...place, detail: '' } : undefined]
  })
  // Columns without an answer get no key at all, so laying the result over existing answers
  // overwrites nothing with a blank.
  return Object.fromEntries(known.filter(([, answer]) => answer !== undefined && answer !== ''))
}
