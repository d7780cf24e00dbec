import { expect, it, vi } from 'vitest'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'

const codes: string[] = []
vi.mock('qrcode', () => ({ toString: async (text: string) => (codes.push(text), '<svg/>') }))

it('counts who buys by the code on the picture of some goods for the one who showed it', async () => {
  const app = await openApp('/plugins/pages/order/detail?id=3', { as: 'shopper' })
  await app.tap('晒单')
  const { searchParams } = new URL(codes.at(-1)?.replace('/#', '') ?? '')
  expect(Object.fromEntries(searchParams)).toMatchObject({
    proId: '3',
    pid: String(demoPeople.shopper.user_id),
    sign: expect.stringMatching(/./),
  })
})
