import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { datingMembers } from '@mall/stock/dating/members'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { brenquilApi, datingApi } from '../api'
import { followButton } from './user/followButton'

const folder = '/customDesigns/Brenquil/Sarvelle'
const as = 'shopper'

it.each([
  [1, 0, false, '回关'],
  [1, 1, false, '互相关注'],
  [1, 1, true, undefined],
  [2, 0, true, '取消关注'],
  [2, 1, true, '互相关注'],
  [3, 1, false, '互相关注'],
  [3, 0, false, undefined],
] as const)(
  'list %i offers for a follow with is_mutual %i, locked %s: %s',
  (type, is_mutual, locked, text) => {
    expect(followButton(type, { is_mutual }, locked)?.text).toBe(text)
  },
)

it('follows back at once, asks before it unfollows, and counts anew', async () => {
  const app = await openApp(`${folder}/user/fans-follow?current=1`, { as })
  expect(app.mall.callsOf(datingApi.follows)[0]?.query).toMatchObject({ type: '2', page: '1' })
  await app.tap('粉丝数13')
  await app.tap('回关')
  expect([app.has('关注成功'), app.has('关注3'), app.has('互关2')]).toEqual([true, true, true])
  await app.tap('互相关注')
  await app.tap('再想想')
  expect(app.mall.callsOf(brenquilApi.userUnLike)).toHaveLength(0)
  await app.tap('互相关注')
  await app.tap('确定')
  expect([app.has('关注2'), app.has('互关1')]).toEqual([true, true])
})

it('shows in the list whom the member no longer follows, once they are back from that page', async () => {
  const app = await openApp(`${folder}/user/fans-follow?current=2`, { as })
  expect(app.has('互关1')).toBe(true)
  await app.tap('南风知意')
  await app.tap('已关注')
  await app.tap('确定')
  await app.back()
  expect([app.has('互关0'), app.has('互相关注')]).toEqual([true, false])
})

it('buys the level that a refused member page asks for', async () => {
  const app = await openApp(`${folder}/index`, { as })
  await app.open(`${folder}/personal/index`, { id: 206 })
  await app.tap('前往会员中心')
  await app.tap('挚爱会员')
  await app.tap('立即开通')
  expect(app.has('请先同意用户协议')).toBe(true)
  await app.tap('阅读并同意')
  await app.tap('我已阅读并同意(5)')
  await app.wait(5000)
  await app.tap('我已阅读并同意')
  await app.tap('立即开通')
  await app.tap('确定')
  expect([app.route, app.query]).toEqual(['/plugins/pages/goods/detail', { proId: '896', source: 'brenqui' }])
  await app.tap('立即购买')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await payFromBalance(app)
  while (app.route !== `${folder}/user/center`) await app.back()
  // The order's pages lie over the centre, and that over the member's page.
  expect([app.has('确定'), app.has('当前等级')]).toEqual([false, true])
  await app.back()
  expect([app.route, app.has('山野来信')]).toEqual([`${folder}/personal/index`, true])
})

it('leaves a member page that is refused, which offers no level to who has no profile', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  await app.open(`${folder}/personal/index`, { id: 206 })
  expect([app.has('前往'), app.has('前往会员中心')]).toEqual([true, false])
  await app.tap('关闭')
  expect(app.route).toBe(`${folder}/index`)
})

it('hides fans from who may not see them, and opens none', async () => {
  const mall = new Mall()
  mall.of(datingMembers).follow(201, 102)
  const app = await openApp(`${folder}/user/fans-follow`, { as: 'newcomer', mall })
  expect([app.find('南风知意').closest('.blurred') !== null, app.has('回关')]).toEqual([true, false])
  await app.tap('南风知意')
  expect(app.route).toBe(`${folder}/user/fans-follow`)
})

it('follows, blocks and writes to a member on their page', async () => {
  const app = await openApp(`${folder}/personal/index?id=207`, { as })
  await app.tap('关注')
  expect(app.has('对方设置了隐私保护，暂时无法关注')).toBe(true)
  await app.tap('确定')
  app.mall.loseReply(brenquilApi.userBlockUser)
  await app.tap('拉黑')
  await app.tap('确定')
  expect(app.has('移出黑名单')).toBe(true)
  await app.tap('聊天')
  expect(app.query).toEqual({ conversationID: 'C2C207' })
})

it('keeps whom a member has blocked out of lists, chats and gifts', async () => {
  const app = await openApp(`${folder}/index`, { as })
  await app.tap('周启航')
  await app.tap('拉黑')
  await app.tap('确定')
  await app.back()
  expect([app.has('南风知意'), app.has('周启航')]).toEqual([true, false])
  await app.tap('动态广场')
  expect([app.has('南风知意'), app.has('周启航')]).toEqual([true, false])

  const blocked = await openApp('/customDesigns/IM/IMKit/components/IMChat/index?conversationID=C2C101', {
    as: 'promoter',
    mall: app.mall,
  })
  await blocked.type('请输入消息', '在吗？')
  await blocked.tap('发送')
  expect(blocked.has('对方暂不接收您的消息')).toBe(true)
  await blocked.open('/customDesigns/IM/IMKit/components/IMChat/payment/index?id=2&to_user_id=101')
  expect(blocked.has('对方拒绝接收您的礼物')).toBe(true)
})

it('reports a post with reasons, a picture and words, asked for in this order', async () => {
  const app = await openApp(`${folder}/personal/report?id=201&cid=3`, { as })
  const problem = async () => {
    await app.tap('提交')
    return document.querySelector('.van-toast__text')?.textContent
  }
  expect(await problem()).toBe('请选择举报内容')
  await app.tap('疑似诈骗')
  await app.tap('虚假资料')
  expect(await problem()).toBe('请上传至少一张图片')
  await app.type('请输入理由', '  ')
  await addPicture(app, 'chat.png', '上传图片')
  expect(await problem()).toBe('请填写举报理由')
  await app.type('请输入理由', ' 让我转账 ')
  app.mall.lose(brenquilApi.sendReport)
  expect(await problem()).toBe('提交失败，请重试')
  expect(await problem()).toBe('举报提交成功')
  expect(app.mall.callsOf(brenquilApi.sendReport).at(-1)?.query).toEqual({
    user_id: 201,
    report_id: '1,4',
    reason: ' 让我转账 ',
    photo: [expect.any(String)],
    cid: 3,
  })
})

it('leads from a right of a higher level to the centre, and tells of one without a link', async () => {
  const app = await openApp(`${folder}/user/index`, { as })
  await app.tap('红娘牵线')
  expect(app.has('暂无链接')).toBe(true)
  await app.tap('情侣墙')
  await app.tap('前往会员中心')
  expect(app.route).toBe(`${folder}/user/center`)
})

it('asks for the profile each time, and opens customer service to everybody', async () => {
  const app = await openApp(`${folder}/user/index`, { as: 'newcomer' })
  const prompt = '您的交友资料还不完整，请先完善'
  await app.tap('关闭')
  await app.tap('粉丝数')
  expect([app.route, app.has('请先完善您的交友资料，再使用该功能')]).toEqual([`${folder}/user/index`, true])
  await app.tap('关闭')
  await app.tap('客服')
  expect([app.route, app.has(prompt)]).toEqual([`${folder}/user/my-service`, false])
  await app.back()
  expect(app.has(prompt)).toBe(true)
})

it('keeps adverts away by a right of the level', async () => {
  const app = await openApp(`${folder}/user/index`, { as })
  await app.tap('广告设置')
  app.find('屏蔽广告').closest('.van-cell')?.querySelector<HTMLElement>('.van-switch')?.click()
  await app.tap('确定')
  expect([app.mall.callsOf(brenquilApi.userBlockAds)[0]?.query, app.has('已屏蔽')]).toEqual([
    { is_block_ads: 1 },
    true,
  ])
})

it('answers questions, and shows the code of a person once in a row', async () => {
  const app = await openApp(`${folder}/user/my-service`, { as })
  const codes = () => app.screen[0]?.querySelectorAll('img.code').length
  await app.tap('若未解决您的问题，请联系客服')
  await app.tap('若未解决您的问题，请联系客服')
  expect(codes()).toBe(1)
  await app.tap('3.如何注销交友资料？')
  expect(app.has('暂无相关解答，请联系客服')).toBe(true)
  await app.tap('若未解决您的问题，请联系客服', 1)
  expect(codes()).toBe(2)
})

it('takes the agreement of one level for that of no other', async () => {
  const app = await openApp(`${folder}/user/center`, { as })
  await app.open(`${folder}/user/my-service`)
  const release = app.mall.hold(datingApi.profile)
  await app.back()
  await app.tap('阅读并同意')
  answer(datingApi.profile, () => ({ user_id: 101, level: 3 }))
  release()
  await app.wait(5000)
  await app.tap('我已阅读并同意')
  await app.tap('立即开通')
  expect(app.has('请先同意用户协议')).toBe(true)
})
