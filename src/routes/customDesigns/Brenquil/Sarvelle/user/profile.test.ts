/*
 * Checks a member's own data, from the helpers that name cities and answers to the form and the
 * album that save them. `valuesOf` and `profileOf` turn a profile into form values and back; the
 * tests of the pages then read from `saved` what actually reached the mall. Several hold back or
 * refuse a call, to see that nothing typed or uploaded is lost and that saves don't overtake each
 * other.
 */
import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { datingMembers } from '@mall/stock/dating/members'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture, chooseFiles } from '@tests/phone'
import { mallApi } from '@/utils/api'
import { brenquilApi, datingApi } from '../../api'
import type { MemberProfile } from '../../members'
import { answerText } from '../../profileAnswers'
import { formatCityLabel, normalizeCityList } from '../../profileCities'
import { formFields, profileOf, valuesOf } from './profileForm'

const folder = '/customDesigns/Brenquil/Sarvelle'
const openForm = () => openApp(`${folder}/user/userEntry`, { as: 'shopper' })

const rowOf = (app: OpenApp, label: string) => app.find(label).closest<HTMLElement>('.van-cell')
/** Takes what the wheels stand on. */
async function choose(app: OpenApp, label: string) {
  // Some rows open by their chosen text and others by an input, so both are tried. The waits let
  // the sheet open before it is confirmed, and close before the next row is tapped.
  const row = rowOf(app, label)
  const opener = row?.querySelector<HTMLElement>('.chosen') ?? row?.querySelector('input')
  opener?.click()
  await app.wait(300)
  await app.tap('确认')
  await app.wait(300)
}
/**
 * Each profile sent so far, oldest first, so a test sees the number of saves as well as their
 * contents.
 */
const saved = (app: OpenApp) =>
  app.mall.callsOf(datingApi.saveProfile).map(({ query }) => query as MemberProfile)

// Cities come in several shapes. A bare number is turned into text, a `name` wins over a label
// that is a number, and province and city are joined by a space, with no stray space when the
// province is missing.
it.each([
  ['苏州市', '苏州市'],
  [undefined, ''],
  [20200, '20200'],
  [{ label: 5, name: '苏州市' }, '苏州市'],
  [{ reg_prov_name: '江苏省', reg_area_name: '苏州市' }, '江苏省 苏州市'],
  [{ reg_area_name: '苏州市' }, '苏州市'],
  [{ cityName: '苏州市' }, '苏州市'],
])('a city kept as %j is called %s', (city, label) => {
  expect(formatCityLabel(city)).toBe(label)
})

// Ids and names are matched by position: of the ids 1 and 2 with a single name, the second city is
// called '2'. Without ids, an object keeps its own `cityId`, and a plain name serves as both label
// and id.
it.each([
  [
    { domicile_require: [1, 2], domicile_require_name: ['苏州市'] },
    [
      ['苏州市', 1],
      ['2', 2],
    ],
  ],
  [{ domicile_require: [1], domicile_require_name: [] }, [['1', 1]]],
  [
    { domicile_require_name: [{ label: '苏州市', cityId: 7 }, '南京市'] },
    [
      ['苏州市', 7],
      ['南京市', '南京市'],
    ],
  ],
  [{}, []],
])('the cities of %j', (profile, cities) => {
  expect(normalizeCityList(profile).map(({ label, cityId }) => [label, cityId])).toEqual(cities)
})

it('tells answers as others read them', () => {
  const profile = {
    min_income: 2,
    age_range: ['25', '32'],
    is_want_child: 0,
    height: '171',
    job: 99,
    home_province_name: '江苏省',
    home_city_name: '苏州市',
  }
  const told = (['min_income', 'age_range', 'is_want_child', 'height', 'job', 'home_district'] as const).map(
    (name) => answerText(name, profile, { income: { 2: '1万-2万' } }),
  )
  // The 0 for wanting children is an answer, not a gap, while job 99 has no option and gives an
  // empty text. The income is looked up in the options passed in, where 2 is 1万-2万.
  expect(told).toEqual(['1万-2万', '25~32岁', '不想要', '171cm', '', '江苏省苏州市'])
})

it('sends back what nobody touched as it came, and no answers that were never given', () => {
  const profile = { birthday: 0, marriage: 2, now_district: 7, domicile_require: [5], fans_count: 3 }
  const values = valuesOf(profile)
  // Holds for zeros, for a region known only by its id, and for `fans_count`, which nobody
  // answers. Fields the form left empty must not appear in the result.
  expect(profileOf(values, profile)).toEqual(profile)
  Object.assign(values, { child: '1', domicile_require: [] })
  // Clearing the cities also clears their names; otherwise old names would stay beside an empty
  // list.
  expect(profileOf(values, profile)).toEqual({
    ...profile,
    child: '1',
    domicile_require: [],
    domicile_require_name: [],
  })
})

it('asks first for what the level requires, in its order, without what is locked', async () => {
  await openApp('/pages/index/index')
  const level = {
    required_field: ['pet', 'sex', 'video', 'car'],
    uneditable_fields: ['sex', 'car'],
    editable_fields: ['car'],
  }
  const fields = formFields(level, {})
  // The order is that of `required_field`. Sex drops out because it is locked, while car stays: it
  // is in both lists, and the editable one wins.
  expect(fields.filter(({ required }) => required).map(({ name, required }) => [name, required])).toEqual([
    ['pet', '请选择养宠物吗'],
    ['video', '请完善必填信息'],
    ['car', '请选择购车情况'],
  ])
  expect(fields.filter(({ disabled }) => disabled).map(({ name }) => name)).toEqual(['sex'])
})

it('lets a newcomer into speed dating once they have told about themselves', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  await app.wait(500)
  await app.tap('速配专区')
  await app.tap('前往')
  expect(app.route).toBe(`${folder}/user/userEntry`)
  await app.tap('提交')
  // The first missing answer stops the form, and nothing is sent.
  expect([app.has('请选择性别'), saved(app)]).toEqual([true, []])

  await app.tap('更换头像')
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  // No picture is really decoded here, so its size is feigned and its `load` event sent by hand;
  // the cropper can then be confirmed.
  vi.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(600)
  vi.spyOn(HTMLImageElement.prototype, 'naturalHeight', 'get').mockReturnValue(600)
  document.querySelector('.cropper img')?.dispatchEvent(new Event('load'))
  await app.tap('确定')
  await app.wait(500)
  for (const label of ['性别', '婚姻情况', '身高', '学历', '职业', '月薪', '是否想要孩子', '年龄范围'])
    await choose(app, label)
  for (const label of ['所在地区', '户籍地区']) await choose(app, label)
  rowOf(app, '出生日期')?.querySelector('input')?.click()
  await app.wait(300)
  await app.tap('2027')
  await app.wait(500)
  await app.tap('确认')
  // This birth date is refused on confirming, and the picker is opened a second time for one that
  // is accepted.
  expect(app.has('请选择正确的出生日期')).toBe(true)
  rowOf(app, '出生日期')?.querySelector('input')?.click()
  await app.wait(300)
  await app.tap('1995')
  await app.wait(500)
  await app.tap('确认')
  await app.wait(500)
  // Chosen twice on purpose: the wheels stand on the same city again, the second choice is turned
  // down, and the save below holds 10100 once.
  await choose(app, '户籍要求')
  await choose(app, '户籍要求')
  expect(app.has('该城市已选择')).toBe(true)
  rowOf(app, '生活照片')?.querySelector<HTMLElement>('.add')?.click()
  await app.settle()
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  await app.tap('提交')
  // Mostly the entries on which the wheels first stood, such as height '140'. `age` was never
  // asked for as such, and the region's name goes along with its ids.
  expect(saved(app)).toMatchObject([
    {
      sex: '1',
      height: '140',
      is_want_child: '0',
      age: 32,
      age_range: [18, 19],
      now_province: 10_000,
      now_city: 10_100,
      now_district: 10_101,
      now_district_name: '西湖区',
      domicile_require: [10_100],
      domicile_require_name: ['浙江省 杭州市'],
    },
  ])
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('速配专区')
  await app.wait(2000)
  // The same tap that was refused at the start now goes through.
  expect([app.route, app.has('已为您刷新推荐列表')]).toEqual([`${folder}/speedDating/index`, true])
})

it('locks what was proven, and shows what is still under review', async () => {
  const app = await openForm()
  expect(app.text).toContain('青禾设计工作室')
  for (const label of ['性别', '身份证号码'])
    expect(rowOf(app, label)?.querySelector('input')?.disabled).toBe(true)
  await app.tap('提交')
  // Locked answers are still sent with the rest, though their inputs are disabled.
  expect(saved(app)).toMatchObject([{ sex: 2, employer: '青禾设计工作室', idcard: '330106199205180028' }])
})

it('opens a locked region to nobody', async () => {
  answer(brenquilApi.getUserLevelConfig, () => ({ uneditable_fields: ['now_district', 'domicile_require'] }))
  const app = await openForm()
  rowOf(app, '所在地区')?.querySelector('input')?.click()
  rowOf(app, '户籍要求')?.querySelector<HTMLElement>('.chosen')?.click()
  await app.wait(300)
  // Neither picker may open; checking one alone would miss the other.
  expect(app.has('选择地区') || app.has('选择城市')).toBe(false)
})

it('keeps the form when the mall refuses it, or does not tell what the level asks for', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  // Set before the form opens, as the form asks for the level's rules on opening.
  app.mall.refuseNext(brenquilApi.getUserLevelConfig, '等级配置维护中')
  await app.open(`${folder}/user/userEntry`)
  expect(app.has('等级配置维护中')).toBe(true)
  await app.type('昵称', '小满')
  app.mall.refuseNext(datingApi.saveProfile, '昵称已被使用')
  await app.tap('提交')
  // After the refused save the member is still on the form, with the new nickname in place.
  expect([app.route, app.has('昵称已被使用'), app.text.includes('小满')]).toEqual([
    `${folder}/user/userEntry`,
    true,
    true,
  ])
})

it('keeps photos in the album that are still under review', async () => {
  const mall = new Mall()
  // Photos under review are kept apart from the accepted ones. A save sends the whole list, so one
  // that left out '/new.png' would drop it.
  mall.of(datingMembers).find(101).pending = { img: ['/new.png'] }
  const app = await openApp(`${folder}/user/myPhoto`, { as: 'shopper', mall })
  await addPicture(app, 'one.png', '上传图片')
  expect(saved(app).map(({ img }) => img)).toEqual([['/new.png', expect.any(String)]])
})

it('calls no level free that is sold in packs', async () => {
  const setting = [{ goods_ids: 1 }]
  answer(datingApi.levels, () => [
    { level: 11, price: '0.00' },
    { level: 12, price: '0.00', setting },
    { level: 13, price: '9.90', setting },
  ])
  const app = await openApp(`${folder}/user/center`, { as: 'shopper' })
  // Levels 11 and 12 both cost 0.00, but 12 has packs and so gets no 免费. Two matches for three
  // levels show it.
  expect(app.text.match(/免费|￥9\.90起/g)).toEqual(['免费', '￥9.90起'])
})

it('saves photos that arrive after the member has left the album', async () => {
  const app = await openApp(`${folder}/user/index`, { as: 'shopper' })
  await app.open(`${folder}/user/myPhoto`)
  // Held until the member has gone back, so that the upload ends with the album already closed.
  const arrive = app.mall.hold(mallApi.default.upload)
  await addPicture(app, 'one.png', '上传图片')
  await app.back()
  expect(saved(app)).toEqual([])
  arrive()
  await app.settle()
  // One save with four photos: the three that were there and the late one.
  expect(saved(app).map(({ img }) => img?.length)).toEqual([4])
})

it('saves each change of the album in turn, the newest last', async () => {
  const app = await openApp(`${folder}/user/myPhoto`, { as: 'shopper' })
  const release = app.mall.hold(datingApi.saveProfile)
  await addPicture(app, 'one.png', '上传图片')
  await addPicture(app, 'two.png', '上传图片')
  // The second photo is added, yet its save waits until the first is answered. Sent at once, the
  // two could arrive in the wrong order and lose a photo.
  expect(saved(app)).toHaveLength(1)
  release()
  await app.settle()
  // The second save builds on the first: four photos, then five.
  expect(saved(app).map(({ img }) => img?.length)).toEqual([4, 5])
  await app.tap('删除图片')
  await app.tap('取消')
  await app.tap('删除图片')
  expect(app.has('确定要删除这张照片吗？')).toBe(true)
  await app.tap('确定')
  // The cancelled removal sent nothing; the confirmed one brings five photos back to four.
  expect(saved(app).map(({ img }) => img?.length)).toEqual([4, 5, 4])
  // The employer still under review must outlast the saves of photos.
  expect((await datingApi.profile({ is_cover_pending_audit: 1 })).employer).toBe('青禾设计工作室')
})
