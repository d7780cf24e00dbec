/*
 * Answers the search for other dating members. The caller's own profile is checked first, then the
 * others are narrowed by every wish, cut down to short rows and paged. A wish left empty narrows
 * nothing. Wishes and profile values are compared as text, so a number on one side still matches.
 */
import { brenquilApi } from '@/routes/customDesigns/Brenquil/api'
import type { MemberProfile } from '@/routes/customDesigns/Brenquil/members'
import { answer, refuse } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { ageOf, briefOf, datingMembers, placeOf } from '../../../stock/dating/members'

const folder = '/customDesigns/Brenquil/Sarvelle'
sample(`${folder}/user/userEntry`, { id: 101, isUser: 1 })
sample(`${folder}/user/myPhoto`)
sample(`${folder}/speedDating/index`)
sample(`${folder}/speedDating/preferenceSet`)

/** Of which any number may be wished for. */
const ticked = [
  'marriage',
  'income',
  'qualification',
  'housing',
  'car',
  'child',
  'blood_type',
  'zodiac',
  'job',
]

const teacher = '1'
const official = '5'

/** No wish comes as an empty text or list, and may come as a list of one empty text. */
const wishesOf = (wish: unknown) => [wish ?? ''].flat().map(String).filter(Boolean)
/**
 * Both ends count, so 20 to 30 takes in 30. An empty range lets everyone through, and a range with
 * a low end needs its high end too.
 */
const isWithin = (value: number, [low, high]: readonly unknown[]) =>
  low === undefined || (value >= Number(low) && value <= Number(high))

answer(brenquilApi.getPeopleList, ({ page, limit, height, age, sex, ...wishes }, visit) => {
  const members = visit.of(datingMembers)
  const refusal = members.refusalOf(members.own(visit), `${folder}/speedDating/index`)
  if (refusal) refuse(refusal)
  // Numbers above 0 are kept: '1,2' gives both, '-1' gives an empty list, which means no
  // narrowing.
  const sexes = sex.split(',').filter((one) => Number(one) > 0)
  const cities = wishesOf(wishes.city_id)
  // With establishment at '是' these two jobs are wanted; another text that is not empty asks for
  // everyone else.
  const hasPost = (profile: MemberProfile) => [teacher, official].includes(String(profile.job))
  const found = members.others(visit).filter((member) => {
    const { approved } = member
    return (
      isWithin(Number(approved.height), height) &&
      isWithin(ageOf(approved, visit.now) ?? 0, wishesOf(age)) &&
      (!sexes.length || sexes.includes(String(approved.sex))) &&
      (!cities.length || cities.includes(String(placeOf(member)?.city_id))) &&
      (!wishes.establishment || hasPost(approved) === (wishes.establishment === '是')) &&
      ticked.every((name) => {
        // One match is enough within a name, but every name must hold: two ticked values for
        // marriage and one for car need either of the two, and that car.
        const wanted = wishesOf(wishes[name])
        return !wanted.length || wanted.includes(String(Reflect.get(approved, name)))
      })
    )
  })
  // The index counts all members found, before paging, so the fourth, eighth and so on lack their
  // city whatever the page size.
  const rows = found.map((member, index) => ({
    ...briefOf(member),
    birthday_year: String(member.approved.birthday).slice(0, 4),
    job: member.approved.job,
    // Some keep it to themselves.
    ...(index % 4 !== 3 && { now_city_name: placeOf(member)?.city }),
    user_tab: member.tags,
    sign: member.sign,
  }))
  return paged(rows, { page, limit })
})
