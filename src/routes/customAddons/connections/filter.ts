import { optionsFrom } from '@/modules/form/optionsFrom'
import type { NetworkingConfig, NetworkingFilter } from './api'

/** A filter while it is chosen: codes as text. */
type Choices = Record<keyof NetworkingFilter, string>

export const nothingChosen: Choices = {
  level_status: '',
  distance: '',
  sex: '',
  marry_status: '',
  zodiac: '',
  identity_tags: '',
  industry: '',
}

interface ChoiceGroup {
  name: keyof Choices
  title: string
  options: { text: string; value: string }[]
  several?: boolean
}

/** Their codes count from 1. */
const coded = (...texts: string[]) => texts.map((text, index) => ({ text, value: String(index + 1) }))
const named = (labels: NetworkingConfig['industry'] = []) =>
  labels.map(({ id, name }) => ({ text: name, value: String(id) }))

/** What members are found by; the mall names the signs, circles and industries. */
export function choiceGroups({ zodiac, identity_tags, industry }: NetworkingConfig): ChoiceGroup[] {
  const groups: ChoiceGroup[] = [
    { name: 'level_status', title: '是否有会员等级', options: coded('否', '是') },
    { name: 'distance', title: '距离', options: coded('近', '远') },
    { name: 'sex', title: '性别', options: coded('男', '女') },
    { name: 'marry_status', title: '婚姻状况', options: coded('已婚', '未婚', '保密') },
    { name: 'zodiac', title: '生肖', options: optionsFrom(zodiac), several: true },
    { name: 'identity_tags', title: '人群', options: named(identity_tags), several: true },
    { name: 'industry', title: '行业', options: named(industry), several: true },
  ]
  return groups.filter(({ options }) => options.length)
}

const codeOf = (choice: string) => (choice ? Number(choice) : '')

export const filterOf = (choices: Choices): NetworkingFilter => ({
  ...choices,
  level_status: codeOf(choices.level_status),
  distance: codeOf(choices.distance),
  sex: codeOf(choices.sex),
  marry_status: codeOf(choices.marry_status),
})
