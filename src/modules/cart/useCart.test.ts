import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import type { CartGroup, CartItem } from '@/utils/api/records/cart'
import { useRootStore } from '@/store/root'
import { onPage } from '@tests/onPage'
import { useCart, type CartState } from './useCart'
import { useCartCount } from './useCartCount'

const line: CartItem = {
  goods_id: 1,
  attr_id: 101,
  goods_name: '龙井',
  cover_pic: '',
  attr: '50g 罐装',
  price: '98.00',
  num: 1,
  is_on_sale: 1,
}

/** A cart whose lists arrive when they are let go, as they were when they were asked for. */
function slowCart() {
  let held = 1
  const lists: (() => void)[] = []
  return {
    lists,
    list: () => {
      const groups: CartGroup[] = [{ list: [{ ...line, num: held }] }]
      return new Promise<CartGroup[]>((resolve) => lists.push(() => resolve(groups)))
    },
    setCount: async ({ num }: CartItem) => void (held = num),
    remove: async () => {},
  }
}

it('keeps a new count when a list comes late that was asked for before', async () => {
  const api = slowCart()
  let cart: CartState | undefined
  const Piece = defineComponent(() => {
    const state = (cart = useCart(api))
    return () => `共${state.count}件`
  })
  const app = await onPage(() => h(Piece), { as: 'shopper' })
  api.lists[0]?.()
  await app.settle()
  void cart?.cart.load()
  cart?.setCount(line, 3)
  await app.settle()
  for (const arrive of api.lists) arrive()
  await app.settle()
  expect(app.text).toContain('共3件')
})

it('counts nothing for whoever has logged out', async () => {
  const Piece = defineComponent(() => {
    const { cartCount, count } = useCartCount(async () => [{ list: [line] }])
    return () => h('button', { onClick: count }, `共${cartCount.value}种`)
  })
  const app = await onPage(() => h(Piece), { as: 'shopper' })
  expect(app.text).toContain('共1种')
  useRootStore().signOut()
  await app.tap('共1种')
  expect(app.text).toContain('共0种')
})
