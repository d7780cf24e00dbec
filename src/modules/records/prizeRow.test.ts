import { expect, it } from 'vitest'
import { prizeRow } from './prizeRow'

const buyer = { avatar_url: '/buyer.png', nickname: '阿树', user_id: 7 }
const record = {
  ...buyer,
  created_at: '2027-01-01 08:00:00',
  status: '待结算',
  status_type: 0,
  level: 3,
  settlement_type: 2,
  user: { avatar_url: '/friend.png' },
  buyuser: { avatar_url: '/own.png' },
}

it.each([
  ['no person without one', prizeRow.plain(), { person: undefined }],
  ['a dividend pool', prizeRow.captioned(buyer, 3), { status: { text: '分红池金额' } }],
  ['the time', prizeRow.timed(record, '下单时间'), { time: '下单时间：2027-01-01 08:00:00' }],
  ['no time without its label', prizeRow.timed(record), { time: undefined }],
  ['a rank', prizeRow.ranked(record, '排位'), { time: '排位：3', status: { tone: 'waiting' } }],
  ['words of its own', prizeRow.typed(record, { 2: '按月结算' }), { status: { text: '按月结算' } }],
  ['a total', prizeRow.total(record, '9.90'), { person: { nickname: '未设置昵称', id: 7 } }],
  ['a change', prizeRow.change({ change_type: 'sub', change_num: 5 }), { amount: { text: '-5' } }],
  ['a settled one', prizeRow.settled({ ...buyer, status: 1 }), { status: { text: '已结算' } }],
  ['a void one', prizeRow.settled({ ...buyer, status: 4 }), { status: { text: '无效' } }],
  ['who bought', prizeRow.client(record, buyer, 'index'), { person: { avatar_url: '/own.png', id: 7 } }],
  ['a customer', prizeRow.client(record, buyer), { person: { avatar_url: '/friend.png' } }],
])('heads an income record with %s', (_, head, shown) => {
  expect(head).toMatchObject(shown)
})
