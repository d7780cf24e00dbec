import { expect, it, vi } from 'vitest'
import { mallConfig } from '@mall/stock/config'
import { Mall } from '@mall/index'
import { posters } from '@mall/stock/posters'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { frameApi, mallApi } from '@/utils/api'
import { goodsApi } from '@/utils/api/goods'
import { getExternalInnerUrl } from '@/utils/page/externalLinks'
import { getScene } from './entry'
import { $share, AppShare, sharePage, webPage } from '@/utils/sharing/share'

const goods = '/plugins/pages/goods/detail'
const stored = (key: string) => storedText(key).get()
it.each([
  ['a link', '/a?pid=77', '77'],
  ['a share', '/a?share_user_id=88', '88'],
  ['a shared link of the mall’s web pages', '/#/a?pid=77&mtaShareFlag=1', '77'],
  ['the person’s own link', '/a?pid=101', ''],
  ['no number', '/a?pid=-1', ''],
])('keeps the inviter whom %s names', async (_, address, inviter) => {
  const app = await openApp(address, { as: 'shopper' })
  expect([stored('pid'), stored('parentId')]).toEqual([inviter, inviter])
  await frameApi.userInfo()
  expect(app.mall.callsOf(frameApi.userInfo).at(-1)?.headers['x-parent-id']).toBe(inviter || '-1')
})

it('asks once what a poster stands for and keeps what it tells', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons = ['BusinessActivity', 'MiniMall']
  const scene = mall.of(posters).make({ goods_id: 3 }, 77)
  localStorage.setItem('invite_mobile', '13800000003')
  const app = await openApp(`${goods}?scene=${scene}`, { mall, freshPhone: false })
  expect(await getScene()).toMatchObject({ item_id: 3, pid: 77, marketing_type: 'mall' })
  expect(stored('invite_mobile')).toBe('')
  expect(mall.callsOf(mallApi.poster.posterCodeDetail)).toHaveLength(1)
  expect(
    ['pid', 'share_user_id', 'business_activity_id', 'business_activity_sign', 'miniMall_goods_id'].map(
      stored,
    ),
  ).toEqual(['77', '77', '3', '0', '3'])
  expect(mall.callsOf(goodsApi.setInviter).map(({ query }) => query)).toEqual([{ pid: 77, goods_id: 3 }])
  await app.open(goods, { proId: 3 })
  expect(await getScene()).toBe('no')
})

it('finds a poster again after the network was away, and none that the mall has forgotten', async () => {
  const mall = new Mall()
  const scene = mall.of(posters).make({ goods_id: 3 }, 77)
  mall.lose(mallApi.poster.posterCodeDetail)
  const app = await openApp(`${goods}?scene=${scene}`, { mall })
  expect(await getScene()).toMatchObject({ pid: 77 })
  await app.open(goods, { scene: 'forgotten' })
  expect(await getScene()).toBe('no')
})

it.each([
  ['the phone is connected again', async () => window.dispatchEvent(new Event('online'))],
  ['another page is opened', (app: OpenApp) => app.open('/pages/public/login')],
])('counts a poster for its sharer once %s', async (_, goOn) => {
  const mall = new Mall()
  const scene = mall.of(posters).make({ goods_id: 3 }, 77)
  mall.lose(mallApi.poster.posterCodeDetail)
  const app = await openApp(`/pages/index/index?scene=${scene}`, { mall })
  await app.wait(1000)
  expect(stored('pid')).toBe('')
  await goOn(app)
  await app.settle()
  expect([stored('pid'), stored('unreadScene')]).toEqual(['77', ''])
})

it('shows the goods of a poster after another try, when the network was away for longer', async () => {
  const app = await openApp('/pages/index/index', { mall: new Mall() })
  const scene = app.mall.of(posters).make({ goods_id: 3 }, 77)
  app.mall.lose(mallApi.poster.posterCodeDetail, 2)
  await app.open(goods, { scene })
  await app.wait(1000)
  expect(app.route).toBe(goods)
  await app.tap('重新加载')
  expect(app.text).toContain('正山小种')
})

it('leaves the codes of an add-on’s own page to that page', async () => {
  const app = await openApp('/customAddons3/Queue/index?scene=7')
  expect(app.mall.callsOf(mallApi.poster.posterCodeDetail)).toEqual([])
})

const shared = 'http://127.0.0.1:5173/#/a?pid=101&id=5&sign=5&share_type=1&mtaShareFlag=1'

it('shares the present page in the name of whoever shares it', async () => {
  const app = await openApp('/a?id=5&pid=77&scene=', { as: 'shopper' })
  void sharePage()
  await app.settle()
  await app.tap('复制链接')
  expect(phone.clipboard).toBe(shared)
})

it('tells the menu of WeChat’s browser what to send, and the person where that is', async () => {
  const app = await openApp('/a', { as: 'shopper' })
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('MicroMessenger')
  const offer = vi.fn<(content: { success: () => void }) => void>(({ success }) => success())
  vi.stubGlobal('wx', {
    config: () => {},
    ready: (listener: () => void) => listener(),
    error: () => {},
    updateAppMessageShareData: offer,
  })
  void sharePage({ title: '茶', description: '明前新茶', route: '/a?id=5' })
  await app.settle()
  expect(offer.mock.calls[0]?.[0]).toMatchObject({ title: '茶', desc: '明前新茶', link: shared })
  expect(app.text).toContain('点击右上角进行分享')
  vi.unstubAllGlobals()
})

it('hands each kind of share what the chat app needs for it', async () => {
  await openApp('/a', { as: 'shopper' })
  const data = {
    share_title: '茶',
    share_pic: 'tea.png',
    share_url: '/a?id=5',
    summary: '好茶',
    mediaUrl: 'tea.mp3',
  }
  const weixin = { provider: 'weixin', title: '茶', scene: 'WXSceneSession' }
  const kind = (type: number) => new AppShare().handleParams({ ...data, type })
  expect(kind(0)).toEqual({ ...weixin, type: 0, href: shared, imageUrl: 'tea.png' })
  expect(kind(1)).toEqual({ ...weixin, type: 1, summary: '好茶' })
  expect(kind(3)).toEqual({ ...weixin, type: 3, mediaUrl: 'tea.mp3' })
  expect(kind(5)).toMatchObject({ imageUrl: 'tea.png', miniProgram: { path: shared.split('#')[1], type: 0 } })
  expect(kind(5).href).toBeUndefined()
  const elsewhere = new AppShare().handleParams({ ...data, type: 5, miniProgramPath: '/b?id=5' })
  expect(elsewhere.miniProgram).toMatchObject({ path: '/b?id=5', webUrl: shared })
})

it('shares whole addresses also where the mall names no web pages', async () => {
  await openApp('/a')
  useRootStore().setMallConfig({})
  expect(webPage('/a?id=5')).toBe(`${location.origin}/#/a?id=5`)
})

it('shares the mall where a page says nothing of itself', async () => {
  await openApp('/a?id=5')
  const { share } = useRootStore().mallConfig
  expect($share.initShareUrl()).toEqual({
    title: share?.share_title,
    picture: share?.share_pic,
    description: share?.share_desc,
    route: '/a?id=5',
  })
})

it.each([
  ['https://mall.example.com/#/plugins/pages/goods/detail?proId=7', '/plugins/pages/goods/detail?proId=7'],
  ['https%3A%2F%2Fmall.example.com%2F%23%2Fplugins%2Fpages%2Fgoods%2Fdetail%3FproId%3D7', `${goods}?proId=7`],
  ['/plugins/pages/goods/detail?proId=7#top', `${goods}?proId=7`],
  ['https://mall.example.com/#/pages/index/index', ''],
  ['https://example.com/100%', ''],
  ['', ''],
])('the link %j means the page %j', (link, page) => {
  expect(getExternalInnerUrl(link)).toBe(page)
})
