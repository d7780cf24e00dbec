import { expect, it } from 'vitest'
import { addresses } from './addresses'
import { Mall } from '../../index'
import { demoPeople } from './people'
import { districtIn } from '../regions'

const { user_id } = demoPeople.shopper
const form = { name: '周启航', mobile: '13800000003', ...districtIn('上海市徐汇区'), detail: '衡山路 10 号' }

it('keeps one default address, whatever is saved or removed', () => {
  const book = new Mall().of(addresses)
  const defaults = () => book.records(user_id).filter((address) => address.is_default === 1)
  const added = book.save(user_id, { ...form, is_default: 1 })
  expect(defaults()).toEqual([added])
  book.save(user_id, { ...added, is_default: 0 })
  book.remove(user_id, added.id)
  expect(defaults()).toHaveLength(1)
})

it('refuses an address that nobody could deliver to, and the addresses of others', () => {
  const book = new Mall().of(addresses)
  const { id } = book.save(user_id, form)
  expect(() => book.save(user_id, { ...form, mobile: '138' })).toThrow('手机号码')
  expect(() => book.find(demoPeople.newcomer.user_id, id)).toThrow('地址不存在')
})
