import { describe, expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople, type DemoPerson } from '@mall/stock/people/people'
import { posters } from '@mall/stock/posters'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture, chooseFiles } from '@tests/phone'
import { ListKind, miniMallApi } from './api'
import { bidApi } from './bidApi'
import { miniMallFormApi } from './formApi'
import { marketCard } from './goodsGrid'
import { miniMallOrderApi } from './orderApi'

const folder = '/plugins2/MiniMall'
const open = (page: string, as: DemoPerson = 'shopper', mall = new Mall()) =>
  openApp(`${folder}/${page}`, { as, mall })

it('takes goods from one member to another, each seeing their own side, and keeps what the buyer says', async () => {
  let app = await open('goods/goodsList?tabIndex=1')
  const { mall } = app
  await app.tap('发布')
  await addPicture(app)
  await app.type('商品名称', '竹编小篮')
  await app.tap('购物商品')
  await app.type('价格', '100')
  await app.doubleTap('发布')
  expect(mall.callsOf(miniMallApi.release)).toHaveLength(1)
  await app.wait(2000)
  expect([app.route, app.has('竹编小篮')]).toEqual([`${folder}/goods/goodsList`, true])

  app = await open('goods/goodsList?tabIndex=1', 'promoter', mall)
  await app.tap('竹编小篮')
  await app.tap('立即购买')
  await app.tap('立即购买')
  expect([app.query?.key, app.has('林小满')]).toEqual(['MiniMall', true])
  await app.tap('提交订单')
  await payFromBalance(app, '100.00')
  expect([app.route, app.has('竹编小篮')]).toEqual([`${folder}/order/sellerOrder`, true])
  await app.open(`${folder}/order/buyerOrderList`)
  expect(app.has('竹编小篮')).toBe(false)

  app = await open('order/buyerOrderList?tabIndex=2', 'shopper', mall)
  await app.tap('竹编小篮')
  await app.tap('发货')
  await app.tap('物流公司')
  await app.tap('确认')
  await app.type('请填写物流单号', 'SF20270101')
  await app.tap('确认发货')
  await app.wait(2000)
  expect([app.has('待收货'), app.has('查看物流'), app.has('修改')]).toEqual([true, true, false])
  await app.open(`${folder}/order/sellerOrder`)
  expect(app.has('竹编小篮')).toBe(false)

  app = await open('order/sellerOrder?tabIndex=3', 'promoter', mall)
  await app.tap('确认收货')
  await app.tap('确定')
  await app.tap('待评价')
  await app.tap('去评论')
  await app.type('商品满足你的期待吗？说说你的使用心得,分享给想买的他们吧!', '编得很密')
  await app.tap('确认发布')
  await app.open(`${folder}/goods/goodsDetail`, { goods_id: goodsIdOf(mall) })
  expect(app.text).toContain('编得很密')
  await app.open(`${folder}/goods/goodsComment`, { goods_id: goodsIdOf(mall) })
  expect([app.has('全部(1)'), app.has('编得很密'), app.has('更多')]).toEqual([true, true, false])
})

it('puts goods up once, whether the call or only its reply gets lost', async () => {
  const app = await open('goods/releaseGoods')
  await addPicture(app)
  await app.type('商品名称', '竹编小篮')
  await app.type('价格', '100')
  app.mall.lose(miniMallApi.release)
  await app.tap('发布')
  expect(app.has('发布成功')).toBe(false)
  app.mall.loseReply(miniMallApi.release)
  await app.tap('发布')
  await app.tap('发布')
  expect(app.has('发布成功')).toBe(true)
  await app.open(`${folder}/goods/myGoodsList`)
  expect(app.text.match(/竹编小篮/g)).toHaveLength(1)
})

it('saves goods that cost a form, not money', async () => {
  const formGoods = 905
  const app = await openApp(`${folder}/goods/releaseGoods?id=${formGoods}`, { as: 'promoter' })
  expect(app.has('购物商品')).toBe(false)
  await app.type('商品名称', '旧书')
  await app.tap('保存')
  // A colleague's price or stock stays.
  expect(app.mall.callsOf(miniMallApi.release)[0]?.query).toEqual({ id: formGoods, goods_name: '旧书' })
})

/** The goods that was looked at last. */
const goodsIdOf = (mall: Mall) => Number(mall.callsOf(miniMallApi.detail).at(-1)?.query.goods_id)

describe('a card', () => {
  const goods = {
    id: 1,
    goods_no: 'A1',
    goods_name: '碗',
    cover_pic: '',
    price: '12.00',
    goods_type: 1,
    is_sale: 1,
    is_collect: 0,
    collect_num: 3,
    is_on_sale: 1,
    stock: 1,
    updated_at: '',
  }
  it.each([
    [ListKind.shared, {}, '共享', ['普通商品', '商品编号:A1']],
    [ListKind.shared, { is_sale: 0, goods_type: 2 }, '非卖品', ['祝福虚拟商品', '商品编号:A1']],
    [
      ListKind.shopping,
      { province: '浙江省', city: '杭州市' },
      undefined,
      ['购物商品', '浙江省-杭州市', '商品编号:A1'],
    ],
    [ListKind.form, { city: '杭州市' }, undefined, ['商品编号:A1']],
  ])('of kind %s with %o is marked %s and says %j', (kind, fields, badge, notes) => {
    expect(marketCard({ ...goods, ...fields }, kind)).toMatchObject({ badge, notes })
  })
})

it('follows goods from their card, which stays closed, and lists them', async () => {
  const app = await open('goods/goodsList?tabIndex=1')
  expect(app.text).toContain('￥ 25 .00')
  await app.tap('关注')
  expect(app.route).toBe(`${folder}/goods/goodsList`)
  expect(app.mall.callsOf(miniMallApi.follow)[0]?.query).toEqual({ goods_id: 906, is_collect: 1 })
  await app.tap('我的关注')
  expect(app.has('读过的设计书 五本')).toBe(true)
  await app.tap('取消关注')
  expect(app.mall.callsOf(miniMallApi.follow).at(-1)?.query).toMatchObject({ is_collect: 0 })
})

it('opens the goods of a scanned poster', async () => {
  const mall = new Mall()
  const scene = mall.of(posters).make({ goods_id: 903 }, demoPeople.promoter.user_id)
  const app = await open(`goods/goodsDetail?scene=${scene}`, 'shopper', mall)
  expect(app.text).toContain('露营灯 九成新')
  await app.open(`${folder}/goods/goodsDetail`, { scene: 'expired' })
  expect(app.text).toContain('商品不存在')
  expect(app.text).not.toContain('露营灯')
})

it('takes goods off the shelf and puts them back where they stand', async () => {
  const app = await open('goods/myGoodsList?tabIndex=1')
  await app.tap('下架')
  expect(app.text).toContain('状态: 下架中')
  await app.tap('上架')
  expect(app.text).not.toContain('状态: 下架中')
  answer(miniMallApi.putOnSale, () => null)
  await app.tap('下架')
  expect(app.text).toContain('状态: 下架中')
})

it('lets sellers change the address and, before it is paid, the price', async () => {
  const app = await open('order/buyerOrderList?tabIndex=1')
  await app.tap('修改')
  await app.tap('修改价格')
  await app.type('订单金额', '50')
  await app.tap('确定')
  expect(app.text).toContain('￥50.00')
  await app.tap('待发货')
  await app.tap('修改')
  expect(app.has('修改价格')).toBe(false)
  await app.type('详细地址', '新村 1 号')
  await app.tap('确定')
  // The buyer may have changed the rest meanwhile.
  const [change] = app.mall.callsOf(miniMallOrderApi.changeAddress)
  expect(change?.query).toEqual({ order_id: expect.any(Number), address: '新村 1 号' })
})

it('sends goods also where the mall lists no carriers', async () => {
  answer(miniMallOrderApi.carriers, () => [])
  const app = await open('deliverGoods')
  await app.type('物流公司', '邻里快递')
  await app.type('请填写物流单号', '1')
  await app.tap('确认发货')
  const [parcel] = app.mall.callsOf(miniMallOrderApi.send)
  expect(parcel?.query).toMatchObject({ express: '邻里快递' })
})

it('follows a refund on the market’s own page', async () => {
  const app = await open('order/OrderDetail?id=952')
  await app.tap('退换')
  expect(app.route).toBe(`${folder}/refund/refundSubmit`)
  await app.tap('申请原因')
  await app.tap('确认')
  await app.type('申请说明', '灯不亮')
  await app.tap('提交')
  expect([app.route, app.has('待商家处理')]).toEqual([`${folder}/refund/refundetail`, true])
})

it('sells shared goods at a price that was offered and accepted', async () => {
  const app = await open('goods/myBidList')
  await app.tap('去下单')
  expect(app.text).toContain('￥110.00')
  await app.tap('提交订单')
  await payFromBalance(app, '110.00')
  await app.open(`${folder}/goods/myBidList`)
  expect([app.has('已下单'), app.has('去下单')]).toEqual([true, false])
  await app.tap('收到的出价')
  await app.tap('同意')
  await app.tap('确定')
  expect(app.has('已同意')).toBe(true)
})

it('makes a bid once whose reply gets lost', async () => {
  const app = await open('goods/myBidList?goods_id=901')
  await app.type('请输入出价', '66')
  app.mall.loseReply(bidApi.make)
  await app.tap('出价')
  await app.tap('出价')
  expect(app.text.match(/￥66\.00/g)).toHaveLength(1)
})

it('keeps the texts of a reward form apart, waits for its video, and shows what was sent', async () => {
  const app = await open('newForm?goods_id=905')
  await app.type('改造心得', '慢慢来')
  await app.tap('提交发布')
  expect(app.text).toContain('请填写你改造了什么')
  await app.type('你改造了什么', '旧椅子')
  const upload = app.mall.hold(mallApi.default.upload)
  await app.tap('上传视频')
  chooseFiles(new File(['film'], 'film.mp4', { type: 'video/mp4' }))
  await app.settle()
  await app.tap('提交发布')
  expect(app.text).toContain('还有内容没有上传完成')
  upload()
  await app.settle()
  await app.tap('提交发布')
  expect(app.text).toContain('提交成功，获得70积分')
  expect(app.mall.callsOf(miniMallFormApi.submit)[0]?.query.fields).toEqual([
    { id: 1, value: '旧椅子' },
    { id: 2, value: '慢慢来' },
    { id: 3, value: '' },
    { id: 4, value: expect.stringContaining('/static/upload/') },
    { id: 5, value: 1 },
  ])
  expect(app.text).toContain('林小满')
})
