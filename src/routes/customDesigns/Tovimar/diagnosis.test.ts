import { defineComponent, h } from 'vue'
import { expect, it } from 'vitest'
import type { PageList } from '@/utils/api/records/page'
import { openApp } from '@tests/kit'
import { historyOf } from './diagnosis'
import { Pages } from './pages'
import prescribeMedicine from './prescribeMedicine.vue'
import type { TeamMember } from './records/clinics'
import type { Diagnosis } from './records/prescriptions'

const present = [{ key: 10, value: '低热' }]
it.each([
  ['a list', present, present],
  ['a list whose keys are text', [{ key: '10', value: '低热' }] as never, present],
  ['the same as JSON', JSON.stringify(present), present],
  ['the present illness alone', '低热', present],
  ['nothing', '', []],
])('reads a history that comes as %s', (_, current_medical_history, history) => {
  expect(historyOf({ current_medical_history })).toEqual(history)
})

const record: Diagnosis = {
  created_at: 1_798_765_205,
  chief_complaint: '咳嗽',
  medical_history: '感冒',
  current_medical_history: JSON.stringify([...present, { key: 30, value: '青霉素' }]),
  precautions: '',
  is_revisit: 1,
  next_visit_time: '2027-01-08 09:30:00',
  content: [
    {
      type: 'western',
      prescription_name: '成药处方1',
      total_price: '32.5',
      medicine_list: [
        {
          id: 2,
          goods_name: '藿香正气液',
          price: '32.5',
          num: 1,
          use_method: '',
          expire_warn_batches: [{ batch_no: 'HX1', days: 18 }],
        },
      ],
    },
  ],
}
const earlier = { ...record, created_at: 1_798_000_000, is_revisit: 0, chief_complaint: '失眠', content: [] }

const show = (props: InstanceType<typeof prescribeMedicine>['$props']) =>
  openApp('/record', {
    pages: { '/record': async () => ({ default: defineComponent(() => () => h(prescribeMedicine, props)) }) },
  })

it('shows staff a diagnosis by its time, each kind of history, and medicine that must be used soon', async () => {
  const app = await show({ diagnosisAll: [record, earlier], methods: ['口服'] })
  expect(app.text).toMatch(/咳嗽.*低热.*2027-01-08 09:30:00.*18天后过期/)
  // A line without a method has none, not the first.
  expect(app.text).not.toContain('口服')
  await app.tap('现病史')
  await app.tap('过敏史')
  await app.tap('确认')
  expect(app.text).toContain('过敏史 青霉素')
  await app.tap('藿香正气液')
  expect(app.text).toContain('HX1 (18天后过期)')
})

it('shows what is there of a prescription, and that something is missing', async () => {
  const content = [
    { type: 'western', prescription_name: '成药处方1' },
    { type: 'project', medicine_list: [{}] },
  ]
  const app = await show({ diagnosisAll: JSON.parse(JSON.stringify({ ...record, content })) })
  expect(app.text).toMatch(/成药处方1 -- --.*-- x--/)
})

it('tells patients nothing of packs that must be used soon', async () => {
  const app = await show({ diagnosisAll: record, is_expire_warn: false })
  expect(app.text).toContain('藿香正气液')
  expect(app.text).not.toContain('过期')
})

it('leafs through one list at a time: a late page of the former one doesn’t show', async () => {
  const replies: ((reply: PageList<TeamMember>) => void)[] = []
  const team = new Pages<TeamMember>(() => new Promise((resolve) => replies.push(resolve)), 5)
  const member = (account: string) => ({ list: [{ tech: { account } }], page_count: 2 })
  const first = team.start()
  replies[0]?.(member('宋知远'))
  await first
  const late = team.nextPage()
  const other = team.start()
  expect([team.page, team.rows]).toEqual([1, []])
  replies[2]?.(member('叶清和'))
  replies[1]?.(member('何静'))
  await Promise.all([late, other])
  expect(team.rows).toEqual(member('叶清和').list)
  expect(team.lastPage()).toBeUndefined()
})
