import { expect, it } from 'vitest'
import type { StockGoods } from './api'
import { batchReductionHint, quantityProblem, reductionHint, replenishTotal } from './replenishment'

const goods: StockGoods = {
  goods_id: 1,
  goods_name: '龙井',
  cover_pic: '',
  replenish_price: '10.10',
  profit: '9.9',
  is_take_by_range: 1,
  replenish_price_list: [
    { start_num: '', end_num: 10, price: '9.00' },
    { start_num: 10, end_num: 50, price: '8.00' },
  ],
}

it.each([
  ['the first of two ranges that hold it', 10, {}, '90.00'],
  ['the next range', 11, {}, '88.00'],
  ['beyond all ranges', 60, {}, '606.00'],
  ['ranges that are off', 3, { is_take_by_range: 0 }, '30.30'],
  ['nothing typed', 0, {}, '0.00'],
])('prices a quantity: %s', (_, quantity, fields, total) => {
  expect(replenishTotal({ ...goods, ...fields }, quantity)).toBe(total)
})

const rule = {
  is_enable_rand_fee: 1,
  condition: [
    { total_price: 100, rand_max: 5 },
    { total_price: 500, rand_max: 30 },
  ],
}

it.each([
  ['99.99', '', ''],
  ['100.00', '最高减5元', ''],
  ['100.01', '最高减5元', '最高减5元'],
  ['600.00', '最高减30元', '最高减5元'],
])('promises for %s at most %j, and for a batch %j', (total, single, batch) => {
  expect(reductionHint(rule, total)).toBe(single)
  expect(batchReductionHint(rule, total)).toBe(batch)
  expect(reductionHint({ ...rule, is_enable_rand_fee: 0 }, total)).toBe('')
})

it.each([
  ['', 5, '数量不能为空'],
  ['3', 5, '该商品的补货数量最低为5件'],
  ['0', undefined, '该商品的补货数量最低为1件'],
  ['5', 5, undefined],
])('a quantity of %j with a minimum of %j: %j', (typed, min_replenish, problem) => {
  expect(quantityProblem({ min_replenish }, typed)).toBe(problem)
})
