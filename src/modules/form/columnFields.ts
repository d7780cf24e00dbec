/*
 * Translates a column from the server into the fields that a form draws and checks. `fieldsOf`
 * chooses by the column's kind and puts the message for a missing answer into `required`, which is
 * undefined where the column may stay empty. The current answers matter just for a city with
 * branches, whose second select depends on the first, so its fields must be worked out again when
 * the city changes. Field names come from `nameOf` and `branchNameOf`, the same keys that the
 * answers use.
 */
import type { FormColumn } from '@/utils/api/records/form'
import {
  areaAt,
  branchNameOf,
  branchOptions,
  ContentType,
  contentOf,
  kindOf,
  nameOf,
  now,
  type Answers,
} from './columns'
import type { AnyField, Option } from './fieldTypes'

/**
 * The title itself is the value, so the server receives the words of the chosen option.
 */
const titles = ({ chooseList = [] }: FormColumn): Option[] =>
  chooseList.map(({ title }) => ({ text: title, value: title }))
/**
 * The value is the place in the list, counted from 0, which is what `firstTicks` in
 * columnAnswers.ts yields; the two must agree for stored ticks to show.
 */
const positions = ({ chooseList = [] }: FormColumn): Option[] =>
  chooseList.map(({ title }, value) => ({ text: title, value }))

/**
 * Gives a heading, if the column has a title, and two selects. City ids become text because
 * `areaAt` compares them with the answer strictly, as text. The heading's name ends in "/title" to
 * stay apart from the keys of both answers.
 */
function branchFields(column: FormColumn, answers: Answers): AnyField[] {
  const { title, areas = [], city_label, branch_label } = column
  // `required` on the column makes the city due but not the branch, which has `branch_required` of
  // its own.
  const cityIsDue = column.required || column.city_required
  // Empty while no known city is chosen, which also disables the branch select.
  const branches = branchOptions(areaAt(column, answers[nameOf(column)]))
  const heading: AnyField[] = title ? [{ kind: 'heading', name: `${column.id}/title`, label: title }] : []
  return [
    ...heading,
    {
      kind: 'select',
      name: nameOf(column),
      label: city_label || '城市',
      required: cityIsDue ? city_label || '请选择城市' : undefined,
      options: areas.map(({ district_id, area_name }) => ({ text: area_name, value: String(district_id) })),
    },
    {
      kind: 'select',
      name: branchNameOf(column),
      label: branch_label || '网点',
      required: column.branch_required ? branch_label || '请选择网点' : undefined,
      options: branches,
      disabled: branches.length === 0,
    },
  ]
}

/** Where a column says what a person is told who leaves it out: `help_text` in decorated pages, `tips` in templates. */
export type WordsField = 'help_text' | 'tips'

/** The fields that a column is edited with; none for a kind that this app doesn't know. */
export function fieldsOf(column: FormColumn, answers: Answers, wordsField: WordsField): AnyField[] {
  const { type, title: label, tips, extra_config = {} } = column
  const words = column[wordsField]
  // An empty text falls back to the usual words, so a due field never has an empty message. Kinds
  // that pass '' use the usual words in every case.
  const due = (text: string | undefined, usual: string) => (column.required ? text || usual : undefined)
  const common = { name: nameOf(column), label, placeholder: tips || undefined }

  switch (kindOf(column)) {
    case 'text': {
      const required = due(words, '请输入文本')
      // Just a text column whose content type is mobile goes on to the rest of this case.
      if (contentOf(column) !== ContentType.mobile) return [{ ...common, kind: 'text', required }]
      // Templates take landlines too, decorated pages anything.
      const check = (number: string) =>
        /^\d{8,11}$/.test(number) ? undefined : tips || '请输入8至11位手机号'
      // The check looks at the raw `type`, since `kindOf` maps "single-link-text" and "text" to
      // one kind. For a required template column 1380000 is refused with 7 digits and 05718888
      // passes with 8.
      return [
        {
          ...common,
          kind: 'mobile',
          required,
          check: required && type === 'single-link-text' ? check : undefined,
        },
      ]
    }
    case 'textarea':
      return [{ ...common, kind: 'textarea', required: due(words, '请输入文本') }]
    case 'idcard':
      return [
        {
          ...common,
          kind: 'idCard',
          placeholder: '请输入身份证号码',
          required: due(words, '请输入身份证号'),
        },
      ]
    case 'radio':
      return [{ ...common, kind: 'radio', options: titles(column), required: due('', '请选择') }]
    case 'select':
      return [
        {
          ...common,
          kind: 'select',
          placeholder: '请选择',
          options: titles(column),
          required: due('', '请选择'),
        },
      ]
    case 'checkbox':
      return [{ ...common, kind: 'checks', options: positions(column), required: due('', '请选择') }]
    case 'file':
      // A `total` of 0, or one that is no number, sets no limit.
      return [
        {
          ...common,
          kind: 'pictures',
          limit: Number(column.total) || undefined,
          required: due('', '请上传图片'),
        },
      ]
    case 'date':
      return [{ ...common, kind: 'date', placeholder: '请选择', required: due(words, '请选择日期') }]
    case 'time-tool': {
      // The current time is a hint here and no answer: a required field still counts as empty
      // until a time is picked.
      const placeholder = Number(extra_config.show_now_start) === 1 ? now().time : '请选择时间'
      return [{ ...common, kind: 'time', placeholder, required: due(words, '请选择时间') }]
    }
    case 'daterange': {
      // With `date_type` 2 the column takes a single day instead of a range.
      const kind = Number(extra_config.date_type) === 2 ? 'date' : 'dateRange'
      return [{ ...common, kind, placeholder: '请选择', required: due(column.startTitle, '请选择日期范围') }]
    }
    case 'time-range':
      return [
        {
          ...common,
          kind: 'timeRange',
          placeholder: '请选择',
          required: due(column.startTitle, '请选择时间范围'),
        },
      ]
    case 'region': {
      const placeholder = column.name?.join('') || '请选择地区'
      return [{ ...common, kind: 'region', placeholder, required: due('', '请选择地区') }]
    }
    case 'city-branch':
      return branchFields(column, answers)
    default:
      // Without a field nothing is checked either, so a required column of an unknown kind doesn't
      // hold up the form.
      return []
  }
}
