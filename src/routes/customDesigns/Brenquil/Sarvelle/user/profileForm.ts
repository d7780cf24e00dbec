/*
 * Converts a member's record into values that a form edits and back into a record to save, and
 * describes the form's fields for the member's level. `valuesOf` gives one value for each known
 * field, though a region or a list of cities is spread over several keys of the record.
 * `profileOf` converts the old record again to find what was edited, and passes only those fields
 * through `stored`. `valueOf` and `stored` therefore have to be changed together.
 */
import { idCardSamples } from '@/components/pictures/idCardSamples'
import RoundPictureField from '@/components/pictures/RoundPictureField.vue'
import type { RegionChoice } from '@/components/region/regions'
import { usualBirthday } from '@/components/wheels'
import type { AnyField } from '@/modules/form/fieldTypes'
import { useMall } from '@/utils/mall/mall'
import { dayText, handleTime } from '@/utils/values/dates'
import type { LevelConfig } from '../../store'
import CityField from '../../CityField.vue'
import type { MemberProfile, OptionMaps } from '../../members'
import { optionsOf } from '../../profileAnswers'
import { normalizeCityList, type WantedCity } from '../../profileCities'
import { missingText, profileFields, type ProfileField, type ProfileFieldName } from '../../profileFields'
import RangeField from '../../RangeField.vue'
import { photoSettings } from './photos'

type ProfileValues = Record<string, unknown>

const names = Object.keys(profileFields) as ProfileFieldName[]
const avatarSize = { width: 140, height: 140 }
const samples: Partial<Record<ProfileFieldName, string>> = {
  idcard_front: idCardSamples.portrait,
  idcard_back: idCardSamples.emblem,
}

/**
 * `part` picks the keys: with 'now', the province comes from `now_province` and
 * `now_province_name`. Without the name of a province or a city the answer is null, even when ids
 * are there.
 */
function regionOf(profile: MemberProfile, part: 'now' | 'home'): RegionChoice | null {
  const read = (name: string): unknown => Reflect.get(profile, `${part}_${name}`)
  const name = (level: string) => String(read(`${level}_name`) ?? '')
  // An id that is missing, 0 or not a number becomes empty text.
  const id = (level: string): number | '' => Number(read(level)) || ''
  const region = {
    province: name('province'),
    city: name('city'),
    district: name('district'),
    province_id: id('province'),
    city_id: id('city'),
    district_id: id('district'),
    detail: '',
  }
  return region.province || region.city ? region : null
}

function valueOf(profile: MemberProfile, name: ProfileFieldName) {
  // Only null and undefined are replaced, so an answer of 0 reaches the default case and becomes
  // '0'. For a date, 0 ends as empty text instead.
  const value = profile[name] ?? ''
  switch (profileFields[name].kind) {
    case 'region':
      return regionOf(profile, name === 'now_district' ? 'now' : 'home')
    case 'cities':
      return normalizeCityList(profile)
    case 'range':
    case 'pictures':
      return value || []
    case 'date':
      return value ? String(value) : ''
    default:
      return String(value)
  }
}

/** A profile as its form edits it, with whatever else the record holds. */
export const valuesOf = (profile: MemberProfile): ProfileValues => ({
  ...profile,
  ...Object.fromEntries(names.map((name) => [name, valueOf(profile, name)])),
})

/** By the calendar, whatever the month. */
export const ageBy = (birthday: string) =>
  Number(handleTime(new Date(), 'YYYY')) - Number(birthday.slice(0, 4))

function storedRegion(part: 'now' | 'home', region: RegionChoice | null) {
  // For a null region all six keys are written as empty text, which overwrites the old place.
  const { province = '', city = '', district = '', province_id, city_id, district_id } = region ?? {}
  const ids = { province: province_id, city: city_id, district: district_id }
  const texts = { province_name: province, city_name: city, district_name: district }
  return Object.fromEntries(
    Object.entries({ ...ids, ...texts }).map(([name, value]) => [`${part}_${name}`, value ?? '']),
  )
}

function stored(name: ProfileFieldName, value: unknown): MemberProfile {
  switch (profileFields[name].kind) {
    case 'region':
      return storedRegion(name === 'now_district' ? 'now' : 'home', value as RegionChoice | null)
    case 'cities': {
      const cities = value as WantedCity[]
      return {
        domicile_require: cities.map(({ cityId }) => cityId),
        domicile_require_name: cities.map(({ label }) => label),
      }
    }
    case 'date':
      // '1995-06-18' gives 32 at any time in 2027. Without a birthday `age` is undefined but still
      // a key, so it replaces the old age in `profileOf`.
      return { birthday: String(value), age: value ? ageBy(String(value)) : undefined }
    default:
      return { [name]: value }
  }
}

/** The whole record with what was changed; the rest goes back as it came. */
export function profileOf(values: ProfileValues, profile: MemberProfile): MemberProfile {
  // The converted record is compared, not the raw one: a stored number 170 that the form holds as
  // '170' isn't a change, and goes back as a number.
  const before = valuesOf(profile)
  // Regions are built anew on each conversion, so comparing references would always find a change.
  // In the JSON text, the order of keys and items counts.
  const changed = names.filter((name) => JSON.stringify(values[name]) !== JSON.stringify(before[name]))
  const changes = changed.map((name) => stored(name, values[name]))
  const mobile = values.mobile ? { mobile: String(values.mobile) } : {}
  // Later objects win, so a filled `mobile` goes in as text even when unchanged. `profile` itself
  // isn't altered.
  return Object.assign({}, profile, ...changes, mobile)
}

function kindOf(name: ProfileFieldName, { kind, label, numbers }: ProfileField, maps: OptionMaps) {
  switch (kind) {
    case 'choice':
      return { kind: 'select', options: optionsOf(name, maps) } as const
    case 'date':
      return { kind, minDate: '1900-01-01', maxDate: dayText(new Date()), start: usualBirthday } as const
    case 'range':
      return { kind: 'own', component: RangeField, props: { title: label, numbers } } as const
    case 'cities':
      return { kind: 'own', component: CityField, props: { refusesTwice: true } } as const
    case 'avatar': {
      const props = { label: '更换头像', instead: useMall().default_avatar, crop: avatarSize }
      return {
        kind: 'own',
        component: RoundPictureField,
        props: { ...props, style: 'margin: 4px 0' },
      } as const
    }
    case 'picture':
      return { kind, text: photoSettings.text, sample: samples[name] } as const
    case 'pictures':
      return { kind, ...photoSettings } as const
    default:
      return { kind } as const
  }
}

/**
 * In the order in which they are checked: first what the member's level requires. What the member may no longer change
 * is locked, and isn't required.
 */
export function formFields(level: LevelConfig, maps: OptionMaps): AnyField[] {
  const { required_field = [], editable_fields = [], uneditable_fields = [] } = level
  // A name in both lists stays editable.
  const isLocked = (name: string) => uneditable_fields.includes(name) && !editable_fields.includes(name)
  const required = required_field.filter((name) => !isLocked(name))
  const isKnown = (name: string): name is ProfileFieldName => name in profileFields
  // The set keeps a repeated name at its first position. If `sex` and `job` are required but `sex`
  // is locked, `job` comes first and `sex` waits for its turn in `names`, without a required text.
  return [...new Set([...required, ...names])].map((name) => {
    // The mall may ask for what this form doesn't know yet.
    if (!isKnown(name)) return { name, kind: 'own', required: '请完善必填信息' }
    const field = profileFields[name]
    return {
      name,
      label: field.label,
      disabled: isLocked(name),
      required: required.includes(name) ? missingText(field) : undefined,
      ...kindOf(name, field, maps),
    }
  })
}
