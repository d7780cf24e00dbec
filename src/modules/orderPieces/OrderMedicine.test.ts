import { expect, it } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import OrderMedicine from './OrderMedicine.vue'

const lin = { id: 1, name: '林小满', sex: 2, age: 30, id_card: '', mobile: '' }
it.each([
  [lin, '林小满 女 30岁'],
  [{}, '添加用药人'],
  [[], '添加用药人'],
  [undefined, '添加用药人'],
])('reads %j as “%s”', async (told, words) => {
  const app = await onPage(() => h(OrderMedicine, { MedicationPersonnelINfo: told as typeof lin }))
  expect(app.text).toContain(words)
})
