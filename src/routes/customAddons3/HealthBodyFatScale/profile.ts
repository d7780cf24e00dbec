import { askModal } from '@/platform/modal'
import { dayText } from '@/utils/values/dates'
import { Sex, type BodyProfileRecord, type BodyScaleConfig } from './api'

export const profileForm = '/customAddons3/HealthBodyFatScale/person/info'

/** Until the mall has told, somebody counts as known. */
export const isKnown = (person?: BodyProfileRecord | null) =>
  person === undefined || Boolean(person?.user_name)

/** Answers whether somebody wants to fill in their profile, without which nobody is weighed. */
export const askForProfile = () =>
  askModal({ title: '', content: '为给您提供准确的身体分析服务，请完善您的资料', confirmText: '确认' })

export const isHeight = (height: unknown) => Number(height) > 0 && Number.isFinite(Number(height))

type Measurable = BodyProfileRecord & { sex: number }
/** Has somebody told all that the scale's maker reckons with? */
export const isMeasurable = (person: BodyProfileRecord): person is Measurable =>
  isHeight(person.height) && Boolean(person.sex && person.birthday)

/** Somebody as the scale's maker wants it. */
export const weighedPerson = (
  { app_id = '', app_secret = '' }: BodyScaleConfig,
  { user_id, sex, height, birthday }: Measurable,
) => ({
  appId: app_id,
  appSecret: app_secret,
  userId: String(user_id ?? ''),
  sex: sex === Sex.woman ? 0 : sex,
  height: (Number(height) / 100).toFixed(2),
  birthday: dayText(birthday).replaceAll('-', ''),
})
