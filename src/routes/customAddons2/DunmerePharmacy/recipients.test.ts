/*
 * Checks how the people who take medicine are added, edited, removed and listed, and what the page
 * that opened the list hears of it. `order` mounts a small page of its own that opens the list
 * with a listener and prints what it is told. The other tests open the edit page or the list
 * directly and set the mall's answers with `answer`.
 */
import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { medicationApi } from '@/modules/checkout/medicationApi'
import { openPage } from '@/platform/pages'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { recipientApi } from './api'

const list = '/customAddons2/DunmerePharmacy/MedicationPersonnel/list'

/** An order that asks who takes the medicine. */
async function order() {
  // Prints each message as operation and name, such as "select 林小圆"; without a name only "delete"
  // is left. Several messages would be joined by commas.
  const page = defineComponent(() => {
    const heard = ref<string[]>([])
    const on = {
      selectMedicationPersonnel: (told: { operate: string; name?: string }) =>
        void heard.value.push(`${told.operate} ${told.name ?? ''}`.trim()),
    }
    return () => [h('button', { onClick: () => openPage(list, {}, { on }) }, '用药人'), heard.value.join()]
  })
  const app = await openApp('/order', { as: 'shopper', pages: { '/order': async () => ({ default: page }) } })
  await app.tap('用药人')
  return app
}

it('answers an order with somebody who was added on the way', async () => {
  const app = await order()
  await app.tap('新增用药人')
  await app.type('真实姓名', '林小圆')
  await app.tap('女')
  await app.type('年龄', '8')
  // Typed with a small x, which has to reach the mall as a capital one.
  await app.type('身份证号', '32010220181105432x')
  await app.type('手机号码', '13800000001')
  await app.tap('请选择')
  await app.tap('有', 0)
  await app.tap('确定')
  await app.type('过往病史详情', '哮喘')
  // She has none after all.
  await app.tap('过往病史')
  await app.tap('无', 0)
  await app.tap('确定')
  expect(app.has('过往病史详情')).toBe(false)
  // The first save fails, so the form must stay open with its entries for another try.
  app.mall.lose(recipientApi.save)
  await app.tap('保存并添加')
  expect(app.text).toContain('网络不给力')
  await app.doubleTap('保存并添加')
  // Skips the lost call. The double tap may add just one more, so nothing is left for `again`.
  const [, sent, ...again] = app.mall.callsOf(recipientApi.save)
  expect(again).toEqual([])
  // The detail 哮喘 was typed before the answer became 无, so it is sent as empty text, which clears
  // it.
  expect(sent?.query).toMatchObject({ sex: 2, id_card: '32010220181105432X', sickness_detail: '' })
  // As long as saving waits before it leads back to the list.
  await app.wait(1000)
  expect(app.route).toBe(list)

  await app.tap('林小圆, 8岁, 女')
  expect(app.route).toBe('/order')
  expect(app.text).toContain('select 林小圆')
})

it.each([
  ['no answers', undefined, undefined],
  ['numbers', { is_allergy_history: 1 as never }, { is_allergy_history: '1' }],
])('keeps an allergy that nobody has changed when the mall sends %s', async (_, history, sent) => {
  // The detail is there although its question is unanswered or answered with a number; neither may
  // wipe it when only the age changes.
  answer(recipientApi.recipient, () => ({
    id: 2,
    name: '林小满',
    sex: 2,
    age: 34,
    id_card: '320102199205184321',
    mobile: '13800000001',
    allergy_history_detail: '青霉素',
    history,
  }))
  const app = await openApp(`${list.replace('list', 'edit')}?id=2`, { as: 'shopper' })
  await app.type('年龄', '35')
  await app.tap('保存并添加')
  const [call] = app.mall.callsOf(recipientApi.save)
  expect(call?.query).toMatchObject({ age: '35', allergy_history_detail: '青霉素' })
  // Without answers no `history` is sent at all, while the number 1 goes out as '1'.
  expect(call?.query.history).toEqual(sent)
  // The mall sent no such detail, so saving mustn't invent an empty one.
  expect(call?.query).not.toHaveProperty('sickness_detail')
})

it('tells the order of a removed person, and keeps one whom the mall won’t remove', async () => {
  const app = await order()
  await app.tap('删除')
  expect(app.text).toContain('确定要删除该用药人吗？')
  await app.tap('取消')
  expect(app.mall.callsOf(recipientApi.remove)).toEqual([])
  await app.tap('删除')
  await app.tap('删除')
  expect(app.text).toContain('删除成功')
  expect(app.text).not.toContain('林建国')

  // From here on the mall refuses, so the next person must stay in the list.
  answer(recipientApi.remove, () => refuse('该用药人有未完成的处方'))
  await app.tap('删除')
  await app.tap('删除')
  expect(app.text).toContain('该用药人有未完成的处方')
  expect(app.text).toContain('林小满')
  await app.back()
  // The space after "delete" matters: had the refused removal been told too, the text would read
  // "delete,delete" and not match.
  expect(app.text).toMatch(/用药人 delete /)
})

it('reads a sex that comes as text, and shows none that it doesn’t know', async () => {
  answer(medicationApi.recipients, () => {
    const person = { age: 40, id_card: '', mobile: '' }
    const list = [
      { ...person, id: 1, name: '甲', sex: '1' as never },
      { ...person, id: 2, name: '乙', sex: 0 },
    ]
    return { list }
  })
  const app = await openApp(list, { as: 'shopper' })
  // The list compares sexes strictly, so '1' must have become a number before it is looked up.
  expect(app.text).toContain('甲, 40岁, 男')
  // 0 matches no sex, so the line ends after the age, without a comma.
  expect(app.text).toMatch(/乙, 40岁 /)
})
