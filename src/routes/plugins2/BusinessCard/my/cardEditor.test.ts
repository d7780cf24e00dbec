import { expect, it, vi } from 'vitest'
import { businessCardApi } from '@/editions/businessCards/api'
import type { CardRecord, CardTemplate } from '@/editions/businessCards/records'
import { firstProblem } from '@/modules/form/useForm'
import type { AnyField } from '@/modules/form/fieldTypes'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import { cardFields } from './cardFields'
import { cardFormOf, cardRequestOf } from './cardForm'

const folder = '/plugins2/BusinessCard'
const editor = `${folder}/my/edit`

const template: CardTemplate = {
  sign: '欢迎',
  company: '青禾',
  lat: 30,
  images: ['a.png'],
  video_url: 'a.mp4',
  default_department_id: 21,
  department: [
    { id: 21, name: '市场部' },
    { id: 2, name: '门店部', departmentPosition: [{ id: 21, name: '店长' }] },
  ],
  collect_wechat: 1,
  collect_info: 1,
  is_required: 1,
  identity_tags: [{ id: 9, name: '销售' }],
}

const whole: CardRecord = {
  id: 5,
  department_id: 1,
  position_id: 11,
  department_name: '市场部',
  mobile: '13800000001',
  nickname: '林小满',
  lat: 30,
  wechat_code: 'code.png',
  sex: 1,
  zodiac: 5,
  active_city: '浙江省/杭州市',
  industry: [{ name: '零售' }],
  identity_tags: [{ name: '销售' }],
}

it('begins a new card with what the organisation presets, and keeps what a saved one has', () => {
  expect(cardFormOf(template)).toMatchObject({
    id: '',
    position: { department_id: 2, position_id: 21, text: '门店部/店长' },
    company: '青禾',
    video: 'a.mp4',
    images: ['a.png'],
    phone_key_text: '座机',
    sign: '欢迎',
  })
  expect(cardFormOf(template, whole)).toMatchObject({
    id: 5,
    position: { department_id: 1, position_id: 11, text: '市场部 / ' },
    company: '',
    video: '',
    images: [],
    sign: '欢迎',
  })
  const request = cardRequestOf(cardFormOf(template, whole), '')
  expect(request).toMatchObject({
    active_city: '浙江省/杭州市',
    province_id: '',
    city_id: '',
    delete_tag: [],
  })
})

it.each<[Partial<CardRecord>, string | undefined]>([
  [{ department_id: 0, mobile: '' }, '请选择部门'],
  [{ mobile: '123', nickname: '' }, '请输入正确手机号码'],
  [{ nickname: '', lat: 0 }, '请输入姓名'],
  [{ lat: undefined, wechat_code: '' }, '请选择地址'],
  [{ wechat_code: '', sex: undefined }, '请上传微信二维码'],
  [{ sex: undefined, zodiac: '' }, '请选择性别'],
  [{ zodiac: '', active_city: '' }, '请选择生肖'],
  [{ active_city: '', industry: [] }, '请选择活跃的城市'],
  [{ industry: [], identity_tags: [] }, '请选择从事过的行业'],
  [{ identity_tags: [] }, '请选择身份'],
  [{ education_id: undefined, marry_status: undefined }, undefined],
])('a card with %j is saved only after: %s', (lacks, words) => {
  const own = { ...template, default_department_id: 0 }
  const fields = cardFields(own, whole).filter(Boolean) as AnyField[]
  expect(firstProblem(fields, cardFormOf(own, { ...whole, ...lacks }))).toBe(words)
})

it('takes a photo as it was cut last, and shows the changed card in its owner’s centre', async () => {
  vi.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(600)
  vi.spyOn(HTMLImageElement.prototype, 'naturalHeight', 'get').mockReturnValue(600)
  const app = await openApp(`${folder}/my`, { as: 'promoter' })
  await app.tap('编辑')
  // Who thinks better of one picture gets the next for the other.
  await app.tap('更换视频封面')
  expect(app.query).toMatchObject({ destWidth: '370', destHeight: '260', rectWidth: '370', fileType: 'jpg' })
  chooseFiles()
  await app.back()
  await app.tap('更换头像')
  expect(app.route).toBe(`${folder}/my/crop`)
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  document.querySelector('.cropper img')?.dispatchEvent(new Event('load'))
  await app.tap('确定')
  expect(app.route).toBe(editor)
  await app.type('姓名', '周远航')
  await app.doubleTap('保存')
  expect(app.text).toContain('保存成功')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/my`)
  expect(app.text).toContain('周远航')
  const [saved, ...more] = app.mall.callsOf(businessCardApi.save)
  expect(more).toEqual([])
  expect(saved?.query).toMatchObject({
    avatar_url: expect.stringContaining('upload'),
    video_cover_pic: '/static/goods/teapot-clay-scene.svg',
    department_id: 1,
  })
})

it('leaves video and covers of members to the organisation, and moves nobody who mayn’t', async () => {
  answer(businessCardApi.cardInfo, () => ({
    ...whole,
    user_role: 3,
    video: 'a.mp4',
    video_cover_pic: 'a.png',
  }))
  const app = await openApp(`${editor}?id=5`, { as: 'shopper' })
  for (const control of ['删除视频', '更换视频封面', '更换分享封面', '市场部 /']) {
    await app.tap(control)
    expect(app.text).toContain('你没有修改权限！')
    await app.wait(3000)
    expect(app.text).not.toContain('你没有修改权限！')
  }
  await app.tap('更换头像')
  expect(app.route).toBe(`${folder}/my/crop`)
})

it('adds to the resources that a card has, replaces the identity, and takes three industries', async () => {
  const app = await openApp(`${editor}?id=3`, { as: 'promoter' })
  const [industry, identity, supply] = [0, 1, 2]
  const choose = async (picker: number, ...names: string[]) => {
    await app.tap('选择', picker)
    for (const name of names) await app.tap(name)
    await app.tap('确定')
    await app.wait(500)
  }
  await choose(industry, '餐饮', '家居', '教育')
  expect(app.text).toContain('最多只能选择三个')
  await choose(identity, '创始人', '合伙人')
  await choose(supply, '门店渠道')
  await app.tap('删除茶艺培训')
  app.mall.refuseNext(businessCardApi.deleteLabel, '稍后再试')
  await app.tap('删除企业礼品')
  await app.tap('保存')
  const labels = (...names: string[]) => names.map((name) => expect.objectContaining({ name }))
  expect(app.mall.callsOf(businessCardApi.save)[0]?.query).toMatchObject({
    industry: labels('零售', '餐饮', '家居'),
    identity_tags: labels('创始人'),
    supply_resources: labels('企业礼品', '门店渠道'),
  })
})

it('takes each label of the owner’s own once', async () => {
  const app = await openApp(`${editor}?id=3`, { as: 'promoter' })
  await app.tap('添加')
  await app.tap('确定')
  expect(app.text).toContain('输入不可以为空')
  await app.type('请输入标签', '茶艺')
  await app.tap('确定')
  expect(app.text).toContain('不能输入相同的标签')
  await app.type('请输入标签', '插花')
  await app.tap('确定')
  await app.wait(500)
  expect(app.has('删除插花')).toBe(true)
})

it('makes one card of a first one whose reply got lost', async () => {
  answer(businessCardApi.template, () => ({ ...template, collect_wechat: 0, is_required: 0 }))
  const app = await openApp(editor, { as: 'newcomer' })
  await app.type('手机号码', '13800000002')
  await app.type('姓名', '新朋友')
  app.mall.loseReply(businessCardApi.save)
  await app.tap('保存')
  expect(app.text).toContain('保存成功')
  expect(app.mall.callsOf(businessCardApi.save)).toHaveLength(1)
  await app.wait(1000)
  // Alone on the phone it leads to the centre.
  expect(app.route).toBe(`${folder}/my`)
  expect(app.text).toContain('新朋友')
})

it('leaves its owner where the organisation has moved them meanwhile', async () => {
  const app = await openApp(`${editor}?id=3`, { as: 'promoter' })
  const card = await businessCardApi.cardInfo({ card_id: 3, type: 'edit' })
  answer(businessCardApi.cardInfo, () => ({ ...card, department_id: 2, position_id: 21 }))
  await app.type('姓名', '周老师')
  await app.tap('保存')
  const [sent] = app.mall.callsOf(businessCardApi.save)
  expect(sent?.query).toMatchObject({ id: 3, nickname: '周老师', department_id: 2, position_id: 21 })
})

it('overwrites no card of somebody who logs in only to save a new one', async () => {
  answer(businessCardApi.template, () => ({ ...template, collect_wechat: 0, collect_info: 0 }))
  const app = await openApp(editor)
  await app.type('请输入手机号码', whole.mobile ?? '')
  await app.type('请输入姓名', '新名片')
  await app.tap('保存')
  await logIn(app, demoPeople.shopper.mobile)
  await app.tap('保存')
  expect(app.mall.callsOf(businessCardApi.save).map(({ query }) => query.id)).toEqual(['', ''])
})

it('sends where somebody works, lives and can be found as they have picked it', async () => {
  const app = await openApp(`${editor}?id=3`, { as: 'promoter' })
  for (const chosen of ['市场部 / 市场经理', '浙江省/杭州市']) {
    await app.tap(chosen)
    await app.tap('确认')
    await app.wait(500)
  }
  await app.tap('在地图上选择')
  await app.tap('武林广场')
  await app.wait(500)
  await app.tap('保存')
  const sent = app.mall.callsOf(businessCardApi.save)[0]?.query
  expect(sent).toMatchObject({
    department_id: 1,
    position_id: 11,
    address: expect.stringMatching(/^浙江省杭州市/),
  })
  expect(sent?.active_city).toMatch(/^.+\/.+$/)
  expect([sent?.province_id, sent?.city_id, sent?.lat]).toEqual(Array(3).fill(expect.any(Number)))
})
