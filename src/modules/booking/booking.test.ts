import { describe, expect, it } from 'vitest'
import { h, ref } from 'vue'
import { Refusal } from '@/utils/server/failure'
import { onPage } from '@tests/onPage'
import { askAcceptance, askAppointment, type BookingAnswer } from '.'
import { appointmentText, bookableDays, comingDays, freeAppointment, type Appointment } from './bookableDays'
import RatingCard from './RatingCard.vue'
import { readRating, readStaffRating } from './ratings'

const slot = (time: string, is_reserve = 1) => ({ time, is_reserve })
const days = bookableDays([
  { date: '2027-01-01', week_day: '周五', is_reserve: 1, time_list: [slot('10:00', 0)] },
  {
    date: '2027-01-02',
    week_day: '周六',
    is_reserve: 1,
    time_list: [slot('09:00', 0), slot('09:30'), slot('10:00')],
  },
  { date: '2027-01-03', is_reserve: 0, time_list: [slot('09:00')] },
  { date: '2027-01-20', time_list: ['14:00'] },
])

it.each([
  ['nothing', {}, '2027-01-02 09:30'],
  ['a free time', { date: '2027-01-02', time: '10:00' }, '2027-01-02 10:00'],
  ['a time that is taken', { date: '2027-01-02', time: '09:00' }, '2027-01-02 09:30'],
  ['a full day', { date: '2027-01-01', time: '10:00' }, undefined],
  ['a closed day', { date: '2027-01-03' }, undefined],
  ['a day that is not offered', { date: '2027-02-01' }, undefined],
])('who wishes %s gets what is free', (_, wish, expected) => {
  const found = freeAppointment(days, wish)
  expect(found && `${found.date} ${found.time}`).toBe(expected)
})

it.each([
  ['14:05', '15:00', 540],
  ['23:00', undefined, 0],
])('at %s today begins at %s', (now, first, count) => {
  const [today, tomorrow, ...others] = comingDays(undefined, new Date(`2027-01-31T${now}:00`))
  expect([today?.times[0]?.time, today?.times.length]).toEqual([first, count])
  expect([tomorrow?.date, tomorrow?.times.length, others.length]).toEqual(['2027-02-01', 1440, 5])
})

it('names a day by its weekday for a week only', () => {
  const now = new Date('2027-01-01T14:05:00')
  const text = (date: string) => appointmentText({ date, week_day: '周五', time: '10:00' }, now)
  expect([text('2027-01-08'), text('2027-01-09')]).toEqual(['周五 10:00', '2027-01-09 10:00'])
})

describe('the choice of a time', () => {
  async function ask(offered = days, before = freeAppointment(offered)) {
    const answer = ref<Appointment>()
    const open = async () => void (answer.value = await askAppointment(offered, before))
    const app = await onPage(() => h('button', { onClick: open }, '预约'))
    await app.tap('预约')
    return { app, answer }
  }

  it('offers what is free of a day', async () => {
    const { app, answer } = await ask()
    await app.tap('09:00')
    await app.tap('周三')
    await app.tap('确定')
    expect(answer.value).toEqual({ date: '2027-01-20', week_day: '周三', time: '14:00' })
  })

  it.each([
    ['2027-01-02', '10:00', '10:00'],
    ['2027-01-02', '09:00', '09:30'],
    ['2027-01-03', '09:00', '09:30'],
  ])('begins with what was chosen before, %s %s, where it is still free', async (date, time, free) => {
    const { app, answer } = await ask(days, { date, week_day: '周六', time })
    await app.tap('确定')
    expect(answer.value).toMatchObject({ date: '2027-01-02', time: free })
  })

  it('shows a day of single minutes by the hour', async () => {
    const { app, answer } = await ask(comingDays(2, new Date('2027-01-01T23:10:00')))
    expect(app.text).not.toContain('18:20')
    await app.tap('18时')
    await app.tap('18:20')
    await app.tap('确定')
    expect(answer.value).toMatchObject({ date: '2027-01-02', time: '18:20' })
  })
})

it('refuses a booking only with a reason, which stays until the mall has taken it', async () => {
  const sent: BookingAnswer[] = []
  async function send(answer: BookingAnswer) {
    sent.push(answer)
    if (sent.length === 1) throw new Refusal({ code: 1, msg: '稍后再试', data: null })
  }
  const app = await onPage(() => h('button', { onClick: () => askAcceptance(send) }, '处理'))
  await app.tap('处理')
  await app.tap('拒单')
  expect(sent).toEqual([])
  await app.type('拒绝的话请输入拒绝原因', '当天已约满')
  await app.tap('拒单')
  await app.tap('拒单')
  expect(sent).toEqual(Array(2).fill({ isAccepted: false, reason: '当天已约满' }))
  await app.wait(500)
  expect(app.has('拒单')).toBe(false)
})

it.each([
  [
    'in one piece',
    readRating({
      id: 1,
      nickname: '晓雯',
      score: 5,
      content: '很准时',
      staff_score: 4.5,
      pic_url: ['/a.svg'],
    }),
    ['晓雯', '很准时', '技师: 4.5'],
  ],
  [
    'with author and words apart',
    readRating({
      id: 2,
      user: { nickname: '阿泽' },
      comment: { score: 4, content: '手法专业' },
      aging_score: 4,
    }),
    ['阿泽', '手法专业', '时效性: 4.0'],
  ],
])('shows a rating that comes %s', async (_, comment, words) => {
  const app = await onPage(() => h(RatingCard, { comment }))
  for (const word of words) expect(app.text).toContain(word)
})

it("takes the stars of a store's staff as their rating", () => {
  const row = { id: 3, staff_score: 3, service_score: 5, score: 5, comment: { content: '一般' } }
  expect(readStaffRating(row)).toMatchObject({ score: 3, content: '一般' })
  expect(readStaffRating(row)).not.toHaveProperty('service_score')
})
