import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import type { PickedLine } from '@/utils/api/records/quickPay'
import { onPage } from '@tests/onPage'
import { usePickedGoods, type PickedGoods } from './usePickedGoods'

const line = (goods_id: number): PickedLine => ({ goods_id, attr_id: goods_id * 100, num: 1 })

it('keeps goods that were picked while the shop was asked about the others', async () => {
  const replies: (() => void)[] = []
  const shelf = {
    picker: '',
    detail: () => Promise.reject(new Error('nobody asks')),
    async picked(asked: readonly PickedLine[]) {
      const found = asked.map(({ goods_id, attr_id: id }) => ({
        id,
        goods_id,
        goods_name: '龙井',
        cover_pic: '',
        attr: '',
        price: 1,
      }))
      await new Promise<void>((resolve) => replies.push(resolve))
      return found
    },
  }
  let goods: PickedGoods | undefined
  const Piece = defineComponent(() => {
    const picked = (goods = usePickedGoods(shelf))
    return () => picked.lines.length
  })
  const app = await onPage(() => h(Piece))
  void goods?.add(line(1))
  void goods?.add(line(2))
  for (const arrive of replies) arrive()
  await app.settle()
  expect(goods?.lines).toEqual([line(1), line(2)])
})
