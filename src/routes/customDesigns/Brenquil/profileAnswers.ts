import type { Option } from '@/modules/form/fieldTypes'
import { optionsFrom } from '@/modules/form/optionsFrom'
import { createData, type NumberRange } from './createData'
import type { MemberProfile, OptionKey, OptionMaps } from './members'
import { normalizeCityList } from './profileCities'
import { profileFields, type ProfileFieldName } from './profileFields'

/** Where the mall sends no answers for them. */
const usualOptions: OptionMaps = { sex: { 1: '男', 2: '女' }, is_want_child: { 1: '想要', 0: '不想要' } }

/** What a field offers to choose from, by the maps that the mall sends. */
export function optionsOf(name: ProfileFieldName, maps: OptionMaps): Option[] {
  const { numbers, like = name } = profileFields[name]
  const texts = numbers ? createData(numbers) : (maps[name] ?? maps[like] ?? usualOptions[name] ?? {})
  return optionsFrom(texts)
}

/** "25~32岁" */
export const rangeText = (range: readonly OptionKey[], { unit }: Pick<NumberRange, 'unit'>) =>
  range.length ? `${range.join('~')}${unit}` : ''

/** An answer as others read it: "本科", "25~32岁", "江苏省苏州市"; empty where there is none, and for pictures. */
export function answerText(
  name: ProfileFieldName,
  record: Omit<MemberProfile, 'img' | 'sex'>,
  maps: OptionMaps,
) {
  const { kind, numbers } = profileFields[name]
  const answer: unknown = Reflect.get(record, name)
  const part = name === 'home_district' ? 'home' : 'now'
  switch (kind) {
    case 'choice':
      return optionsOf(name, maps).find(({ value }) => value === String(answer))?.text ?? ''
    case 'range':
      return numbers && Array.isArray(answer) ? rangeText(answer, numbers) : ''
    case 'cities':
      return normalizeCityList(record)
        .map(({ label }) => label)
        .join('、')
    case 'region':
      return ['province', 'city', 'district']
        .map((level) => Reflect.get(record, `${part}_${level}_name`) ?? '')
        .join('')
    case 'avatar':
    case 'picture':
    case 'pictures':
      return ''
    default:
      return String(answer || '')
  }
}
