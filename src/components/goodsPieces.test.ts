/*
 * Checks goodsCard as a plain function, and the banner and list components mounted on a page. The
 * card cases lay a few fields over one shared row, tea. The component cases tap or redraw and then
 * read the page's text, its route, or the calls that reached the simulated mall. Those calls are
 * what shows whether a redraw asked the server again.
 */
import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { goodsApi } from '@/utils/api/goods'
import { onPage } from '@tests/onPage'
import { goodsCard } from './goodsCard'
import krGoodsBanner from './krGoodsBanner.vue'
import krGoodsList from './krGoodsList.vue'

const tea = { id: 3, goods_name: '红茶', cover_pic: '', price: '98.00', sales_num: 12, stock: 5 }

// Only the fields named in the second column are compared. A list price equal to the price is
// dropped: 98 > 98 is false, so listPrice is undefined.
it.each([
  [{ max_income: '7.84' }, { gain: '最高赚￥7.84', isSoldOut: false }],
  [{ max_income: 0 }, { gain: undefined }],
  [{ stock: 0 }, { isSoldOut: true }],
  [{ status: 0 }, { isSoldOut: true }],
  [{ original_price: '98.00' }, { listPrice: undefined }],
  [{ sales_num: 12, is_show_sales: false }, { notes: [] }],
])('a goods with %j is shown with %j', async (fields, shown) => {
  await onPage(() => 'a page')
  expect(goodsCard({ ...tea, ...fields })).toMatchObject(shown)
})

it('counts the film among the pictures', async () => {
  // Pictures come as bare addresses or as objects with pic_url, and both count: three pictures and
  // one film make "1/4".
  const bannar_pic = ['/a.png', { pic_url: '/b.png' }, '/c.png']
  const app = await onPage(() => h(krGoodsBanner, { bannar_pic, video_url: '/a.mp4', mode: 'num' }))
  expect(app.text).toContain('1/4')
})

it('shows the cover of a goods without further pictures', async () => {
  await onPage(() => h(krGoodsBanner, { bannar_pic: [], cover_pic: '/cover.png' }))
  expect(document.querySelector('.banner img')?.getAttribute('src')).toBe('/cover.png')
})

it.each([
  [{}, '/plugins/pages/goods/detail', { proId: '3' }],
  [
    { url: '/plugins2/Store/store/storeDetail', store_id: 7 },
    '/plugins2/Store/store/storeDetail',
    { goods_id: '3', store_id: '7' },
  ],
])('leads from a row to its page with %j', async (props, route, query) => {
  // With stock 0 the row must still open its page. The default page takes the id as proId, a given
  // url takes it as goods_id.
  const app = await onPage(() => h(krGoodsList<typeof tea>, { list: [{ ...tea, stock: 0 }], ...props }))
  await app.tap('红茶')
  expect([app.route, app.query]).toEqual([route, query])
})

it('asks again for other goods, not for each drawing of the page', async () => {
  const draws = ref(1)
  const type = ref('comment')
  const app = await onPage(() => [
    `drawn ${draws.value}`,
    h(krGoodsList, { requestUrl: goodsApi.recommended.url, params: { type: type.value } }),
  ])
  // The redraw builds a new params object with the same content, so comparing params by identity
  // would send a second "comment" request here.
  draws.value += 1
  await app.settle()
  type.value = 'cart'
  await app.settle()
  expect(app.mall.callsOf(goodsApi.recommended).map(({ query }) => query.type)).toEqual(['comment', 'cart'])
})

it('asks an address for its goods, and says nothing where none come', async () => {
  const replies: number[] = []
  const suggestions = () =>
    h(krGoodsList, {
      title: '猜你喜欢',
      requestUrl: goodsApi.recommended.url,
      params: { type: 'comment' },
      onResponent: ({ code }: { code: number }) => replies.push(code),
    })
  const app = await onPage(suggestions)
  expect(app.text).toContain('猜你喜欢')
  expect(app.mall.callsOf(goodsApi.recommended)[0]?.query).toEqual({ type: 'comment' })

  // The refusal waits in this mall, so the second page has to be given the same one. Both pages
  // push into replies: 0 from the first answer, 1 from the refused one.
  app.mall.refuseNext(goodsApi.recommended, '系统繁忙')
  const again = await onPage(suggestions, { mall: app.mall })
  expect(again.text.trim()).toBe('')
  expect(replies).toEqual([0, 1])
})
