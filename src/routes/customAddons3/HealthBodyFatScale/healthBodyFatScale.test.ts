/*
 * Checks the body scale from the profile through the weighing to report, log and chart. Two tables
 * cover `weighedPerson` and `readMetric`; the rest walks through the app, where a demo scale
 * measures by itself after some seconds or reports what `tell` chooses. Much of it guards one
 * rule: a measurement is kept once, even when it is told twice, refused, or its reply gets lost.
 * `saved` counts the requests for that.
 */
import { expect, it, vi } from 'vitest'
import { openBluetoothAdapter } from '@/platform/bluetooth'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { readMetric } from './analysis'
import { healthBodyFatScaleApi, Sex } from './api'
import { weighedPerson } from './profile'

const folder = '/customAddons3/HealthBodyFatScale'

async function tell(app: OpenApp, status: string) {
  await app.tap('演示设备')
  await app.tap(`体脂秤：${status}`)
}

/** jsdom loads no pictures. */
function cutOut() {
  // The sizes are set before the event goes out, so whoever reads them on load gets 600 by 600
  // instead of 0.
  vi.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(600)
  vi.spyOn(HTMLImageElement.prototype, 'naturalHeight', 'get').mockReturnValue(600)
  document.querySelector('.cropper img')?.dispatchEvent(new Event('load'))
}

const saved = (app: OpenApp) => app.mall.callsOf(healthBodyFatScaleApi.toSaveLog)

// The maker counts a woman as 0 where the mall has 2, and wants metres with two decimals as text:
// 175 becomes "1.75". A birthday of "1990-1-5" is padded before its dashes go.
it.each([
  [
    { sex: Sex.woman, height: 175, birthday: '1990-01-05' },
    { sex: 0, height: '1.75', birthday: '19900105' },
  ],
  [
    { sex: Sex.man, height: '180', birthday: '1990-1-5' },
    { sex: 1, height: '1.80', birthday: '19900105' },
  ],
])('tells the maker’s kit of %j as %j', (person, told) => {
  expect(weighedPerson({ app_id: 'a', app_secret: 's' }, { ...person, user_id: 7 })).toEqual({
    appId: 'a',
    appSecret: 's',
    userId: '7',
    ...told,
  })
})

const bands = ['不足', '偏低', '标准', '良', '优'].map((value) => ({ value, color: '#000' }))
// Type 8 keeps only the first and last of the five bands. "优" is then 2 and the first band's word
// 1, whatever `stateCode` the server sent; "标准" lies between them and gets 0, no mark. Type 7
// keeps all bands and the server's 3.
it.each([
  [{ reportType: 8, state: '优', stateCode: 5 }, ['不足', '优'], 2],
  [{ reportType: 8, state: '不足', stateCode: 1 }, ['不足', '优'], 1],
  [{ reportType: 8, state: '标准', stateCode: 3 }, ['不足', '优'], 0],
  [{ reportType: 7, state: '标准', stateCode: 3 }, bands.map(({ value }) => value), 3],
])('marks a grade of %j among %j at %i', (item, words, place) => {
  // The name matters: a metric such as 肌肉重量 would have no `graded` at all.
  const { graded } = readMetric({ reportName: '蛋白质', colorRegion: bands, ...item })
  expect([graded?.colorRegion.map(({ value }) => value), graded?.stateCode]).toEqual([words, place])
})

it('asks a newcomer for a profile, weighs them, and shows the report', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect(app.has('上称前请录入个人资料')).toBe(true)
  await app.tap('上秤')
  await app.tap('确认')
  await app.tap('保存')
  expect(app.has('请上传头像')).toBe(true)
  await addPicture(app, 'me.png', '更换头像')
  cutOut()
  await app.tap('确定')
  await app.wait(500)
  await app.type('微信昵称', '阿树')
  await app.type('姓名', '林树')
  // A lone point is no number, so `isHeight` turns it down although the field isn't empty.
  await app.type('身高(cm)', '.')
  await app.tap('生日')
  await app.tap('确认')
  await app.tap('性别')
  await app.tap('确认')
  await app.tap('省份')
  await app.tap('确认')
  await app.tap('保存')
  expect(app.has('请输入正确的身高')).toBe(true)
  await app.type('身高(cm)', '175')
  await app.tap('保存')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/index`)
  expect(app.has('暂无数据')).toBe(true)

  await app.tap('上秤')
  expect(app.has('请上秤...')).toBe(true)
  // The kit tells the measurement twice.
  await app.wait(7000)
  // The second telling comes while the first is being sent or after it has arrived, and `hear`
  // ignores it in both cases.
  expect(saved(app)).toHaveLength(1)
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('62.4', 1)
  // A weighing with a fat value opens the full report; one without leads to `weigh/info`.
  expect(app.route).toBe(`${folder}/home/info`)
  await app.tap('脂肪率')
  expect(app.has('少吃油炸食品和甜点。')).toBe(true)
  await app.tap('肌肉重量')
  // Muscle weight is among the ungraded metrics, so its row has no advice to unfold.
  expect(app.has('力量训练有助于保持肌肉。')).toBe(false)
})

it('weighs nobody whose sex the mall doesn’t know', async () => {
  // The name makes this person count as known, so it is the missing sex alone that `isMeasurable`
  // rejects.
  answer(healthBodyFatScaleApi.getUserCenter, () => ({
    user_name: '林树',
    height: 175,
    birthday: '1990-01-05',
  }))
  const app = await openApp(`${folder}/weigh/index`, { as: 'shopper' })
  await app.tap('确认')
  expect(app.route).toBe(`${folder}/person/info`)
})

it('takes the next measurement when one was refused, and none while it is being sent', async () => {
  const app = await openApp(`${folder}/weigh/index`, { as: 'shopper' })
  app.mall.refuseNext(healthBodyFatScaleApi.toSaveLog, '系统繁忙')
  await tell(app, '测量完成')
  expect(app.has('系统繁忙')).toBe(true)
  const release = app.mall.hold(healthBodyFatScaleApi.toSaveLog)
  await tell(app, '测量完成')
  // Told while the one before is still held back, this measurement must not cause a request.
  await tell(app, '测量完成')
  release()
  await app.settle()
  expect(app.has('数据提交成功')).toBe(true)
  // One was refused and one held; the third telling adds none.
  expect(saved(app)).toHaveLength(2)
})

it('keeps a measurement once whose reply got lost', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('上秤')
  // The mall keeps the measurement but the page never hears so. A newest log id that differs from
  // the one read before the weighing shows that it arrived, and it isn't sent again.
  app.mall.loseReply(healthBodyFatScaleApi.toSaveLog)
  await app.wait(8000)
  expect([app.route, saved(app).length]).toEqual([`${folder}/index`, 1])
})

it('keeps it once also when the phone had no connection for a while', async () => {
  const app = await openApp(`${folder}/weigh/index`, { as: 'shopper' })
  // Lets the page read the newest id first; otherwise the loss set up below would hit that
  // reading.
  await app.wait(100)
  app.mall.loseReply(healthBodyFatScaleApi.toSaveLog)
  // The check for arrival fails as well, and an unknown id doesn't count as arrived. The next
  // telling must still end in success without a second request.
  app.mall.lose(healthBodyFatScaleApi.getLogList)
  await tell(app, '测量完成')
  await tell(app, '测量完成')
  expect([app.has('数据提交成功'), saved(app).length]).toEqual([true, 1])
})

it('weighs again after a time-out or when Bluetooth was off, and leaves with who doesn’t want that', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('上秤')
  await tell(app, '连接超时')
  await app.tap('确认')
  expect(app.has('请上秤...')).toBe(true)
  await tell(app, '测量异常')
  expect(app.has('本次测量异常，请检查录入信息是否正常')).toBe(true)
  // An abnormal measurement only brings a notice and ends the indicator; unlike a time-out, it
  // asks nothing.
  expect(app.has('请上秤...')).toBe(false)
  await tell(app, '连接超时')
  await app.tap('取消')
  expect(app.route).toBe(`${folder}/index`)

  await openBluetoothAdapter()
  await app.tap('演示设备')
  await app.tap('关闭手机蓝牙')
  await app.tap('上秤')
  // The question about Bluetooth comes a second after the failed start.
  await app.wait(1000)
  expect(app.has('您的蓝牙未开启,请先开启蓝牙后,点击确定重新连接设备')).toBe(true)
  await app.tap('取消')
  expect(app.route).toBe(`${folder}/index`)
})

it('ends the indicator with the page', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('上秤')
  // The indicator follows the notice a second later. Leaving within that second has to cancel it,
  // or it would appear on the page behind.
  await tell(app, '正在测量')
  await app.back()
  await app.wait(3000)
  expect(app.has('正在测量，请站稳...')).toBe(false)
  expect(saved(app)).toEqual([])
})

it('says when the mall has no access to the scale’s maker', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  const { scaleSettings } = await import('@mall/answers/customAddons3/HealthBodyFatScale')
  delete app.mall.of(scaleSettings).app_secret
  await app.tap('上秤')
  expect(app.has('请先在后台配置app_id和app_secret')).toBe(true)
  // Longer than the demo scale takes to measure, so a link opened in spite of the message would
  // show up as a request.
  await app.wait(8000)
  expect(saved(app)).toEqual([])
})

it('deletes a weighing without fat in its row or on its page', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('62.9')
  expect(app.route).toBe(`${folder}/weigh/info`)
  app.mall.refuseNext(healthBodyFatScaleApi.toDeleteLog, '系统繁忙')
  await app.tap('删除本条数据')
  await app.back()
  // The first attempt, on the weighing's own page, was refused; this one is made in its row. Two
  // quick taps must send one request, which makes two in all.
  await app.doubleTap('删除本条数据')
  expect(app.route).toBe(`${folder}/index`)
  await app.wait(1000)
  expect(app.has('62.9')).toBe(false)
  expect(app.mall.callsOf(healthBodyFatScaleApi.toDeleteLog)).toHaveLength(2)
})

it('draws the chosen days, and metric and unit without asking again', async () => {
  const app = await openApp(`${folder}/weigh/chart`, { as: 'shopper' })
  await app.tap('最近7天')
  await app.tap('脂肪')
  expect(app.has('脂肪(%)')).toBe(true)
  await app.tap('KG')
  await app.tap('肌肉')
  expect(app.has('肌肉(KG)')).toBe(true)
  await app.tap('体重')
  expect(app.has('体重(KG)')).toBe(true)
  await app.tap('清除')
  // The requests are the opening, the last seven days with both ends included, and the clearing.
  // Changing metric or unit adds none, as one answer holds all the series.
  expect(app.mall.callsOf(healthBodyFatScaleApi.getStatistics).map(({ query }) => query)).toEqual([
    {},
    { datetime: '2026-12-26,2027-01-01' },
    {},
  ])
})

it('draws nothing for who has never been weighed', async () => {
  answer(healthBodyFatScaleApi.getStatistics, () => null)
  const app = await openApp(`${folder}/weigh/chart`, { as: 'newcomer' })
  expect(app.text).toContain('体重(KG) 暂无数据')
})

it('sends back what a profile has beyond the form, also without the list of provinces', async () => {
  const app = await openApp(`${folder}/person/index`, { as: 'shopper' })
  // Without the provinces the form can't show the person's own by name, yet its id must go back
  // unchanged.
  app.mall.refuseNext(mallApi.user.addressInfo, '系统繁忙')
  await app.tap('个人资料')
  await app.type('微信昵称', '小满')
  await app.tap('保存')
  expect(app.mall.callsOf(healthBodyFatScaleApi.editUserInfo)[0]?.query).toMatchObject({
    id: 1,
    nick_name: '小满',
    province: expect.any(Number),
  })
  await app.wait(1000)
  expect(app.has('小满')).toBe(true)
})
