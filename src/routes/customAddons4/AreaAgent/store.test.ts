import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useAreaStore } from './store'

it('merges the fields of the region application', () => {
  setActivePinia(createPinia())
  const area = useAreaStore()
  area.setDataForm({ dataForm: { province_id: 33, town_id: 9 }, identity: '市代理', select_checked: 1 })
  area.setDataForm({ dataForm: { realname: '林小满', mobile: '13800000001', level: 2 } })
  expect(area.dataForm).toMatchObject({ province_id: 33, town_id: 9, realname: '林小满' })
  expect([area.identity, area.select_checked]).toEqual(['', false])
  area.clearDataForm()
  expect(area.dataForm).toMatchObject({ province_id: '', town_id: 0, realname: '' })
})
