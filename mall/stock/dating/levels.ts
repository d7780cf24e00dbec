/** What members of each level are and may do; one rises by buying a gift pack. */
export const datingLevels = {
  1: { name: '初见会员', colour: '#333333', frame: '' },
  2: { name: '心动会员', colour: '#c2410c', frame: '/static/Brenquil/frame-2.svg' },
  3: { name: '挚爱会员', colour: '#be185d', frame: '/static/Brenquil/frame-3.svg' },
} as const
export type DatingLevel = keyof typeof datingLevels

/** The rights as the app asks for them. */
export const rightsOf = (level: DatingLevel) => ({
  // It locks who follows one, odd as it reads.
  is_can_see_user_follow: Number(level === 1),
  is_can_user_last_login: Number(level > 1),
  is_block_advertisement: Number(level > 1),
})

const folder = '/customDesigns/Brenquil/Sarvelle'

/** The level from which somebody may use a page or do something; the first, where it isn't named. */
const neededLevels: Record<string, DatingLevel | undefined> = {
  [`${folder}/speedDating/preferenceSet`]: 2,
  '/couple/submit': 3,
}
export const neededLevel = (type: string) => neededLevels[type] ?? 1

/** What stays open to who hasn't told anything about themselves yet. */
export const openToAll = ['userEntry', 'myPhoto', 'center'].map((page) => `${folder}/user/${page}`)
