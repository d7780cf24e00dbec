/*
 * Follows the wishes for speed dating from the form to the request. The table checks
 * `preferencesOf` and `searchOf` on their own; the tests after it use the page, where saving,
 * pulling down or blocking somebody asks the mall for people again.
 */
import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { brenquilApi } from '../../api'
import { anybody, noPreferences, preferencesOf, searchOf } from './preferences'

const folder = '/customDesigns/Brenquil/Sarvelle'

// In the last case the heights 160 and 175 become '160~175' for the form's answer and then the
// texts '160' and '175' for the list. An income with nothing but a blank answer counts as no wish
// and is sent as ''. Sex 0 survives as '0', because the length of the list is tested and not its
// value.
it.each([
  ['no preferences yet', anybody, { height: [], sex: '', age: [18, 99] }],
  [
    'an empty form',
    preferencesOf(noPreferences()),
    { id: 0, age: '', height: [], marriage: '', job: '', sex: '', filterType: 'preference' },
  ],
  [
    'wishes',
    preferencesOf({
      ...noPreferences(),
      age: [25, 32],
      height: [160, 175],
      marriage: ['1', '3'],
      income: [''],
      sex: [0],
      establishment: '是',
      cities: [{ label: '江苏省 苏州市', cityId: 20_200 }],
    }),
    {
      age: [25, 32],
      height: ['160', '175'],
      marriage: ['1', '3'],
      income: '',
      sex: '0',
      establishment: '是',
      city_id: [20_200],
    },
  ],
])('%s are sent as %j', (_, preferences, sent) => {
  // Names only part of what is sent; further fields don't fail the case.
  expect(searchOf(preferences)).toMatchObject(sent)
})

const asked = (app: OpenApp) => app.mall.callsOf(brenquilApi.getPeopleList).map(({ query }) => query)
const answerOf = (app: OpenApp, label: string) =>
  app.find(label).closest('.van-cell')?.querySelector<HTMLElement>('.chosen')

it('asks for people anew with the preferences that were saved', async () => {
  const app = await openApp(`${folder}/speedDating/index`, { as: 'shopper' })
  // The first request goes out with the defaults of `anybody`, before any form was seen.
  expect(asked(app)).toEqual([
    { page: 1, limit: 10, longitude: '', latitude: '', height: [], sex: '', age: [18, 99] },
  ])
  await app.tap('偏好设置')
  answerOf(app, '婚姻情况')?.click()
  await app.wait(300)
  await app.tap('离异')
  await app.tap('确认')
  await app.wait(300)
  answerOf(app, '性别')?.click()
  await app.wait(300)
  await app.tap('男')
  await app.tap('女')
  await app.tap('确认')
  await app.wait(300)
  // Ticking both sexes folds into the one answer 不限, which is sent below as '0'.
  expect(answerOf(app, '性别')?.textContent).toBe('不限')
  await app.tap('保存')
  expect(app.route).toBe(`${folder}/speedDating/index`)
  expect(asked(app)).toHaveLength(2)
  // Marriage stays a list while sex is joined to a text, and the untouched age replaces the
  // default 18 to 99 with ''.
  expect(asked(app)[1]).toMatchObject({
    page: 1,
    marriage: ['2'],
    sex: '0',
    age: '',
    filterType: 'preference',
  })
})

it('leads who is refused to the membership centre', async () => {
  const app = await openApp(`${folder}/speedDating/index`, { as: 'promoter' })
  await app.tap('偏好设置')
  expect(app.has('心动会员及以上等级才能使用该功能')).toBe(true)
  await app.tap('关闭')
  // Must precede the pull, which sets off the request that is to be refused.
  app.mall.refuseNext(brenquilApi.getPeopleList, '今日推荐次数已用完')
  await app.pullDown()
  expect(app.text).toContain('今日推荐次数已用完')
  await app.tap('前往会员中心')
  expect(app.route).toBe(`${folder}/user/center`)
})

it('goes back to the home, and opens the page of somebody', async () => {
  const app = await openApp(`${folder}/speedDating/index`, { as: 'shopper' })
  await app.tap('看ta主页')
  expect([app.route, Number(app.query?.id) > 0]).toEqual([`${folder}/personal/index`, true])
  await app.back()
  await app.tap('返回')
  expect(app.route).toBe(`${folder}/index`)
})

it('tells of a member who was blocked, not of the list that is refreshed below', async () => {
  const app = await openApp(`${folder}/speedDating/index`, { as: 'shopper' })
  await app.tap('看ta主页')
  await app.tap('拉黑')
  await app.tap('确定')
  // Blocking refreshes the list underneath as well; its message must not take the place of the one
  // about the member.
  expect([app.has('已拉黑'), app.has('已为您刷新推荐列表')]).toEqual([true, false])
})
