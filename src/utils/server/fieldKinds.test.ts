import { expect, it } from 'vitest'
import { fieldKinds, readFields } from './fieldKinds'

it('makes no flag true that a server sends as 0', () => {
  const flags = { is_new: 0, isSign: '0', equity_exchange_enabled: 0, required: 0, income_hidden: '0' }
  expect(Object.values(readFields(flags, fieldKinds())).some(Boolean)).toBe(false)
})

it.each([
  ['0102', '0102'],
  ['12E4', '12E4'],
  ['0.50', 0.5],
  ['0', 0],
])('keeps the id %j as it names something', (card_id, read) => {
  expect(readFields({ card_id }, fieldKinds())).toEqual({ card_id: read })
})

it('reads what servers write in place of 1, 0 and 59.7', () => {
  const sent = { is_new: true, has_code: false, price: 59.699999999999996, val: '-1.4210854715202004e-14' }
  expect(readFields(sent, fieldKinds())).toEqual({ is_new: 1, has_code: 0, price: '59.7', val: 0 })
})

it('leaves all as it was sent that a record which goes back has besides', () => {
  const kindOf = fieldKinds(
    { numbers: ['sex'], texts: ['nick_name'], asSent: 'others' },
    { texts: ['score'] },
  )
  const profile = { sex: '1', nick_name: 7, level_no: 3, score: 5, card_id: '3', is_new: true, shop: null }
  expect(readFields({ ...profile }, kindOf)).toEqual({ ...profile, sex: 1, nick_name: '7' })
})

it('takes an empty list for no record where one is called a list', () => {
  const lists = { goods_list: [], chapter_list: null, sku_list: null, tag_list: '' }
  const kindOf = fieldKinds({ singles: ['goods_list', 'chapter_list'] })
  expect(readFields(lists, kindOf)).toEqual({ sku_list: [], tag_list: [] })
})
