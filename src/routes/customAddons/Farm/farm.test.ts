import { expect, it } from 'vitest'
import { pageStack } from '@/platform/pages'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { farms } from '@mall/stock/campaigns/farms'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { farmApi } from './api'
import { isAnswered, subjectSelect } from './questions'
import { signDayText } from './tasks'

const folder = '/customAddons/Farm'
const home = `${folder}/index`
const { tree, friend, combine, questionnaire } = farmApi
const { shopper, newcomer, promoter } = demoPeople

it('gives the tree its sunshine once, and tells of each new level before it loads the tree anew', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('关闭')
  await app.doubleTap('收集200阳光')
  expect(app.mall.callsOf(tree.collect)).toHaveLength(1)
  expect(app.text).not.toContain('恭喜果树升级啦！')
  await app.wait(2000)
  expect(app.text).toMatch(/恭喜果树升级啦！ 1级 2级/)
  await app.tap('确认')
  await app.wait(500)
  expect(app.text).toMatch(/恭喜果树升级啦！ 2级 3级/)
  expect(app.mall.callsOf(tree.check)).toHaveLength(1)
  await app.tap('确认')
  expect(app.mall.callsOf(tree.check)).toHaveLength(2)
  expect(app.text).toMatch(/已完成 20% ，继续加油 3级/)
  // Nothing is left to give.
  await app.tap('赚阳光')
  expect(app.text).toContain('做任务赚阳光')
  expect(app.mall.callsOf(tree.collect)).toHaveLength(1)
})

it('plants a tree together with who shares it', async () => {
  const { mall } = await openApp(`${folder}/press_combine`, { as: 'promoter' })
  const [content] = pageStack().top?.call('share') ?? []
  const link = (await content)?.route ?? ''
  expect(await content).toMatchObject({ title: '周启航邀请你合种果树' })
  const [shared] = mall.of(farms).treesOf(promoter.user_id)
  shared?.planters.forEach((planter) => (planter.sunshine = 20))

  const app = await openApp(link, { mall })
  await app.tap('去登录')
  await logIn(app, newcomer.mobile)
  // A tree of one's own can wait.
  expect(app.has('高山油茶树')).toBe(false)
  await app.tap('同意合种')
  await app.tap('关闭')
  await app.reload()
  expect(app.mall.callsOf(combine.do)).toHaveLength(1)
  expect(app.text).not.toContain('邀请你合种果树')
  for (const as of ['newcomer', 'promoter'] as const) {
    const members = await openApp(`${folder}/combine_member_list`, { as, mall })
    expect(members.text).toMatch(/周启航.*新朋友/)
  }
})

it('leads who declines to plant together to the user centre', async () => {
  const app = await openApp(`${home}?user_tree_id=1`, { as: 'newcomer' })
  await app.tap('婉拒')
  expect(app.route).toBe('/pages/user/index')
  expect(pageStack().open).toHaveLength(1)
})

it('makes friends once for each link, and asks who has no tree for one', async () => {
  const app = await openApp(`${home}?share_user_id=${shopper.user_id}`, { as: 'newcomer' })
  expect(app.mall.callsOf(friend.bind).map(({ query }) => query)).toEqual([{ friend_user_id: 101 }])
  expect(app.mall.callsOf(tree.info)).toHaveLength(0)
  await app.tap('高山油茶树')
  app.mall.loseReply(tree.plant)
  await app.tap('确定')
  expect(app.text).toContain('1级')
  expect(app.mall.callsOf(friend.bind)).toHaveLength(1)
})

it('only looks at a friend’s farm', async () => {
  const app = await openApp(`${folder}/friend_forest`, { as: 'shopper' })
  expect(app.text).toMatch(/24人 好友总数 8次 近期访问/)
  expect(app.text).toContain('暂无种植果树')
  await app.tap('访问主页')
  expect(app.text).toContain('南风知意农场')
  expect(app.text).not.toMatch(/阳光|问卷/)
  expect(app.mall.callsOf(tree.check)).toHaveLength(0)
  await app.back()
  expect(app.text).toContain('近期访问ta1次')
})

it('orders the ripe fruit by the specification that the server names, and nothing without it', async () => {
  const mall = new Mall()
  const [present] = mall.of(farms).treesOf(shopper.user_id)
  present?.planters.forEach((planter) => (planter.sunshine = 200))
  mall.refuseNext(tree.fruit, '水果正在采摘')

  const app = await openApp(home, { as: 'shopper', mall })
  await app.tap('去兑换')
  await app.tap('立即兑换')
  expect(app.route).toBe(`${folder}/conversion_list`)
  expect(app.text).toContain('水果正在采摘')
  await app.tap('立即兑换')
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ num: 1, user_tree_id: present?.id })
  expect(app.text).toContain('赣南脐橙')
  await app.tap('提交订单')
  await app.wait(2000)
  await app.open(`${folder}/conversion_list`)
  expect(app.has('立即兑换')).toBe(false)
  await app.open(home)
  expect(app.has('水果成熟了，快去兑换吧')).toBe(false)
  await app.tap('选择果树')
  expect(app.text).toContain('选择我的果树')
})

it('tells of ripe fruit once for each visit, not after each task', async () => {
  const app = await openApp(home, { as: 'promoter' })
  await app.tap('取消')
  await app.tap('关闭')
  await app.tap('做任务')
  await app.tap('未签到')
  expect(app.has('已签到')).toBe(true)
  expect(app.has('水果成熟啦！')).toBe(false)
  await app.tap('阳光明细')
  await app.back()
  expect(app.has('水果成熟啦！')).toBe(true)
})

it.each([
  ['an empty record', () => answer(questionnaire.info, () => [] as never)],
  ['a refusal', (mall: Mall) => mall.refuseNext(questionnaire.info, '问卷不存在')],
])(
  'says nothing of questions that the farm doesn’t have, told by %s, unless they are asked for',
  async (_, tell) => {
    const mall = new Mall()
    tell(mall)
    const app = await openApp(home, { as: 'shopper', mall })
    expect(app.text).not.toMatch(/暂无|不存在|问卷/)
    answer(questionnaire.info, () => null)
    await app.tap('做任务')
    await app.tap('去完成', 3)
    expect(app.has('暂无问卷')).toBe(true)
  },
)

it('asks its questions no more today where that is wished, unless the task is chosen', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('今日内不再出现')
  await app.reload()
  expect(app.text).not.toContain('问卷调查')
  await app.tap('做任务')
  await app.tap('去完成', 3)
  expect(app.text).toContain('您家多久买一次水果？')
  await app.tap('下一题')
  expect(app.text).toContain('请先回答问题')
  await app.tap('A: 每天')
  await app.tap('下一题')
  await app.tap('B: 苹果')
  await app.tap('C: 草莓')
  await app.tap('下一题')
  await app.type('请输入您的回答', '柚子')
  await app.tap('领取鼓励奖 30')
  expect(app.text).toContain('科普知识')
  const [{ query } = { query: {} }] = app.mall.callsOf(questionnaire.answer)
  expect(JSON.stringify(query)).toMatch(/苹果","checked":true.*草莓","checked":true.*柚子/)
  await app.tap('关闭')
  // With what the day's first order has brought.
  expect(app.text).toContain('收集330阳光')
})

it('pays for signing in and for looking at goods, once a day', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('关闭')
  await app.tap('做任务')
  await app.doubleTap('未签到')
  expect(app.has('已签到')).toBe(true)
  expect(app.mall.callsOf(farmApi.sign.signIn)).toHaveLength(1)
  await app.tap('去完成')
  expect(app.route).toBe(`${folder}/goods_list`)
  await app.wait(5000)
  expect(app.text).toContain('还差10秒获得20阳光')
  await app.wait(10_000)
  expect(app.text).toContain('已获得20阳光')
  await app.open(`${folder}/sunshine_list`)
  expect(app.text).toMatch(/浏览商品.*\+20.*每日签到.*\+40/)
})

it.each([
  [{ is_today: 1, is_sign_in: 0 }, '待领取'],
  [{ is_today: 1, is_sign_in: 1 }, '已领取'],
  [{ is_today: 0, is_sign_in: 1 }, '已领取'],
  [{ is_today: 0, is_sign_in: 0 }, '第4天'],
])('says of a day with %o: %s', (day, text) => {
  expect(signDayText({ index: 4, sunshine: 10, ...day })).toBe(text)
})

it('hands its questions in as the farm has written them', async () => {
  const options = [false, true].map((checked, at) => ({ index: 'AB'.charAt(at), name: '脐橙', checked }))
  const list = [{ id: 1, title: '您喜欢哪些水果？', type: 2, options }]
  answer(questionnaire.info, () => ({ list, sunshine: 30 }))
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('领取鼓励奖 30')
  expect(app.mall.callsOf(questionnaire.answer).map(({ query }) => query)).toEqual([{ list }])
})

it.each([
  ['1', true],
  ['0', false],
])('counts an option that the farm sends as %j for an answer: %s', (checked, isOne) => {
  const options = [{ index: 'A', name: '每天', checked }]
  expect(isAnswered({ id: 1, title: '', type: 1, options })).toBe(isOne)
})

it.each([
  [1, [0, 1], [false, true]],
  [2, [0, 1], [true, true]],
  [2, [0, 0], [false, false]],
])('keeps of the answers to a question of kind %i, tapped in the order %j: %j', (type, taps, kept) => {
  const options = ['A', 'B'].map((index) => ({ index, name: index }))
  const question = { id: 1, title: '', type, options }
  for (const tap of taps) subjectSelect(question, question.options[tap] ?? { index: '', name: '' })
  expect(question.options.map((option) => 'checked' in option && option.checked === true)).toEqual(kept)
})
