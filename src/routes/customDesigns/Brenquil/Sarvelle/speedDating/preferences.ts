import type { PeopleSearch } from '../../api'
import type { OptionKey } from '../../members'
import type { WantedCity } from '../../profileCities'

/** What speed dating asks for, by the names at the mall; an empty list or text is no wish. */
export interface Preferences {
  age: number[]
  /** "160~175" */
  height: string
  sex?: OptionKey[] | ''
  [preference: string]: unknown
}

/** Before anybody has set preferences. */
export const anybody: Preferences = { height: '', sex: '', age: [18, 99] }

/** The fields of which several answers may be ticked. */
export const tickedFields = [
  ...(['sex', 'marriage', 'income', 'qualification', 'housing', 'car'] as const),
  ...(['child', 'blood_type', 'zodiac', 'job'] as const),
]
type Ticked = Record<(typeof tickedFields)[number], OptionKey[]>

interface PreferenceValues extends Ticked {
  age: number[]
  height: OptionKey[]
  cities: WantedCity[]
  establishment: string
}

const nothingTicked = () => Object.fromEntries(tickedFields.map((name): [string, OptionKey[]] => [name, []]))

/** Nobody's wishes are kept: the form begins empty. */
export const noPreferences = (): PreferenceValues => ({
  ...(nothingTicked() as Ticked),
  age: [],
  height: [],
  cities: [],
  establishment: '',
})

/** What the form hands back. */
export const preferencesOf = ({
  height,
  sex,
  job,
  cities,
  establishment,
  ...answers
}: PreferenceValues): Preferences => ({
  id: 0,
  ...answers,
  height: height.join('~'),
  job: job.length ? job : '',
  ...(sex.length > 0 && { sex }),
  ...(cities.length > 0 && { city_id: cities.map(({ cityId }) => cityId) }),
  ...(establishment && { establishment }),
  filterType: 'preference',
})

const isNoWish = (value: unknown) => Array.isArray(value) && value.join() === ''

/** The preferences as the list of people takes them. */
export function searchOf({ height, sex, ...others }: Preferences) {
  const wishes = Object.entries(others).map(([name, value]) => [name, isNoWish(value) ? '' : value])
  return {
    ...(Object.fromEntries(wishes) as Pick<PeopleSearch, 'age'>),
    height: height ? height.split('~') : [],
    sex: sex ? sex.join() : '',
  }
}
