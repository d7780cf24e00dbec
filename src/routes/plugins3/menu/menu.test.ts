/*
 * Checks that choosing a category on the menu page asks for its goods, and that 全部 lifts the
 * restriction.
 */
import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { openApp } from '@tests/kit'

it('shows the goods of the category that is chosen in the drawer, and all of them again', async () => {
  const app = await openApp('/plugins3/menu/index')
  // The category is looked up in the mall, so the test depends on no fixed name.
  const { list } = await mallApi.menu.goodsCate({ cate_id: 0 })
  const [category] = list
  for (const name of [category?.name ?? '', '全部']) {
    await app.tap('选择分类')
    await app.tap(name)
  }
  const asked = app.mall.callsOf(mallApi.goods.list).map(({ query }) => query.cate_id)
  // The first '' is the request on opening; 全部 sends '' again.
  expect(asked).toEqual(['', String(category?.id), ''])
})
