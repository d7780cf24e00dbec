/*
 * Tests the goods on two levels: the `catalogue` slice directly, then the replies that the app
 * reads. The first group calls `Catalogue` through `mall.of(catalogue)`, and the second sends GET
 * requests through `ask` and `Mall.handle`. Each case builds its own `Mall`, so stock taken or
 * favourites set in one don't reach another. The expected names, numbers and prices come from the
 * seeded products, and a change to those can fail a case here.
 */
import { describe, expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { goodsApi } from '@/utils/api/goods'
import type { AttrGroup } from '@/utils/api/records/goods'
import type { AnyEndpoint, ApiReply, DataOf } from '@/utils/server/contract'
import { readFields } from '@/utils/server/fieldKinds'
import { Visit } from '../../engine'
import { catalogue } from './goods'
import { goodsRecord } from './goodsReplies'
import { Mall } from '../../index'
import { demoPeople, type DemoPerson } from '../people/people'

describe('the catalogue', () => {
  it('offers only coupons that count for the goods', () => {
    const mall = new Mall()
    const offered = (keyword: string) => {
      // The default runs when the search finds nothing, so a renamed goods fails with its keyword.
      const [goods = expect.fail(keyword)] = mall.of(catalogue).search({ keyword })
      return goodsRecord(goods, new Visit(mall, { headers: {} })).coupon_list?.map(({ name }) => name)
    }
    expect(offered('龙井')).toContain('茶饮满减券')
    expect(offered('阔腿裤')).toEqual(expect.not.arrayContaining(['茶饮满减券', '正山小种兑换券']))
  })

  it('prices every combination of specifications that the goods page offers', () => {
    const mall = new Mall()
    const visit = new Visit(mall, { headers: {} })
    for (const goods of mall.of(catalogue).all) {
      const { attr_groups, attr } = goodsRecord(goods, visit)
      const groups: AttrGroup[] = JSON.parse(attr_groups)
      // Starts from one empty sign, which a goods without groups keeps, as its single
      // specification has an empty `signId`. The last group varies fastest, as in `combinations`;
      // the comparison checks that order too.
      const chosen = groups.reduce<string[]>(
        (signs, { attr_list }) =>
          signs.flatMap((sign) =>
            attr_list.map(({ attr_id }) => (sign ? `${sign}:${attr_id}` : `${attr_id}`)),
          ),
        [''],
      )
      expect(attr.map(({ sign_id }) => sign_id)).toEqual(chosen)
    }
  })

  // "杯子" is searched as "杯", and the words may stand in any order. "白釉" is in the teapot's name,
  // but "茶饮" has to come from its subtitle or categories.
  it.each([
    [{ keyword: '马克杯' }, '手工拉坯马克杯'],
    [{ keyword: '杯子 马克' }, '手工拉坯马克杯'],
    [{ keyword: '茶饮 白釉' }, '月白釉侧把茶壶'],
    [{ categoryId: 1, sort: 'price' }, '冷萃蜜桃花果茶'],
    [{ categoryId: 1, sort: 'price', cheapestFirst: false }, '手作紫砂小品壶'],
    [{ sort: 'sales' }, '五常稻花香大米'],
  ] as const)('finds for %o first %s', (search, name) => {
    expect(new Mall().of(catalogue).search(search)[0]?.name).toBe(name)
  })

  it('has goods in every category, and none that is off sale', () => {
    const shop = new Mall().of(catalogue)
    // Compares the categories themselves, so a failure shows which ones are empty.
    expect(shop.categories.filter(({ id }) => !shop.search({ categoryId: id }).length)).toEqual([])
    expect(shop.search({ keyword: '青瓷小花插' })).toEqual([])
  })

  it('takes all lines of an order or none, and takes them back', () => {
    const shop = new Mall().of(catalogue)
    // These are the live specifications, so later reads of `stock` see what `take` and `putBack`
    // did.
    const [tea, mug] = [shop.sku(1), shop.sku(9)]
    const before = [tea.stock, mug.stock]
    const lines = [
      { goodsId: 1, attrId: tea.id, count: 2 },
      { goodsId: 9, attrId: 0, count: mug.stock },
    ]
    shop.take(lines)
    expect(mug.stock).toBe(0)
    // The tea line succeeds again before the mug fails, so `take` has to return those two: the
    // stock is down by 2, not 4.
    expect(() => shop.take(lines)).toThrow('手工拉坯马克杯库存不足')
    expect(tea.stock).toBe((before[0] ?? 0) - 2)
    shop.putBack(lines)
    expect([tea.stock, mug.stock]).toEqual(before)
  })
})

describe('the answers about goods', () => {
  const { goods } = mallApi

  /** Asks as the app does: a GET brings every field as text. */
  async function ask<Of extends AnyEndpoint>(
    endpoint: Of,
    query: Record<string, string>,
    mall = new Mall(),
    as?: DemoPerson,
  ) {
    const url = `${endpoint.url}?${new URLSearchParams(query)}`
    const headers: Record<string, string> = as ? { 'x-access-token': `demo-${demoPeople[as].user_id}` } : {}
    // The reply is parsed from text, so a field left out for being undefined is really absent.
    const reply: ApiReply<DataOf<Of>> = JSON.parse(await mall.handle({ method: 'GET', url, headers }))
    return readFields([reply.data], endpoint.kindOf)[0] as DataOf<Of>
  }

  // `sort_price` arrives as text, and "false" has to be read as false to put the dearest first.
  it.each([
    [{ sort_type: 'price', sort_price: 'false' }, '499.00'],
    [{ sort_type: 'price', sort_price: 'true' }, '29.90'],
    [{ keyword: '茶壶', page: '2', limit: '1' }, '188.00'],
  ])('for %o begin with the price %s', async (query, price) => {
    const { list } = await ask(goods.list, query)
    expect(Object.values(list)[0]?.price).toBe(price)
  })

  it('keep the favourites of each person', async () => {
    const mall = new Mall()
    // The list grows from the front: 9, then 3 and 9, then 3 alone once type 0 removes 9.
    await ask(goods.collect, { goods_id: '9', type: '1' }, mall, 'newcomer')
    await ask(goods.collect, { goods_id: '3', type: '1' }, mall, 'newcomer')
    await ask(goods.collect, { goods_id: '9', type: '0' }, mall, 'newcomer')
    const { list } = await ask(goodsApi.favourites, {}, mall, 'newcomer')
    expect(list.map(({ goods_id }) => goods_id)).toEqual([3])
    expect((await ask(goods.detail, { goods_id: '3' }, mall, 'newcomer')).is_collect).toBe(1)
    expect((await ask(goods.detail, { goods_id: '3' }, mall, 'promoter')).is_collect).toBe(0)
  })

  // From 168.00 the shopper pays 95%, the promoter 90% with 8% as income. The newcomer pays full
  // price, so `member_price` is left out.
  it.each([
    ['newcomer', undefined, undefined],
    ['shopper', '159.60', undefined],
    ['promoter', '151.20', '13.44'],
  ] as const)('show the %s the price and the income of their level', async (as, memberPrice, income) => {
    const { list } = await ask(goods.list, { keyword: '龙井' }, new Mall(), as)
    const [tea] = Object.values(list)
    expect([tea?.price, tea?.member_price, tea?.max_income]).toEqual(['168.00', memberPrice, income])
  })

  it('filter comments by how satisfied they are', async () => {
    // The limit of 50 keeps everything on one page: `toGoods` caps the number it passes to
    // `seedComments` at 28.
    const { comments, comment_count } = await ask(goods.commentsList, {
      goods_id: '35',
      type: '4',
      limit: '50',
    })
    const shown = comments?.list ?? []
    expect(shown.filter(({ score = 0 }) => score < 4)).toEqual([])
    expect(shown).toHaveLength(comment_count?.[1]?.count ?? 0)
  })
})
