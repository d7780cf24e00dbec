import { expect, it } from 'vitest'
import { signOut } from '@/utils/session/session'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { housekeeperApi as api } from './api'

const folder = '/customAddons2/DecorationHousekeeper'

it('applies for a city in its own order, without the region of another identity, and is a housekeeper once the mall agrees', async () => {
  const app = await openApp(`${folder}/my`, { as: 'newcomer' })
  expect(app.mall.callsOf(api.myInfo).map(({ query }) => query)).toEqual([{ id: '' }])
  expect([app.has('切换身份'), app.has('修改资料')]).toEqual([false, false])
  await app.tap('申请加盟')

  const missing = async (words: string) => {
    await app.tap('提交')
    expect(app.text).toContain(words)
  }
  await missing('请上传头像')
  await addPicture(app, 'me.png')
  await missing('请输入姓名')
  await app.type('姓名', '宁波服务中心')
  await missing('请输入手机号')
  await app.type('手机号', '0574-88886666 转 8')
  await missing('请选择申请类型')
  await app.tap('申请类型')
  await app.tap('确认')
  await missing('请选择申请身份')
  await app.tap('区代')
  await app.tap('申请区域')
  await app.tap('西湖区')
  await app.tap('确认')
  expect(app.text).toContain('该区域已有装修管家，请选择其他区域')

  await app.tap('市代')
  expect(app.text).not.toContain('该区域已有装修管家')
  await missing('请选择申请区域')
  await app.tap('申请区域')
  expect(app.has('海曙区')).toBe(false)
  await app.tap('宁波市')
  await app.tap('确认')
  await missing('请上传封面展示图')
  await addPicture(app, 'cover.png', '上传图片')
  await app.tap('添加案例')
  await app.type('请输入案例介绍...', '老房翻新')
  await addPicture(app, 'centre.png', '0/9')
  await addPicture(app, 'work.png', '0/9')
  await app.doubleTap('提交')
  const picture = { id: expect.any(Number), pic_url: expect.stringContaining('/static/upload/') }
  const sent = app.mall.callsOf(api.apply).map(({ query }) => query)
  expect(sent).toEqual([
    {
      avatar_url: expect.stringContaining('/static/upload/'),
      name: '宁波服务中心',
      mobile: '0574-88886666 转 8',
      category_id: 1,
      identity: '1',
      area: [10_000, 10_200],
      self_introduce: '',
      cover_image: expect.stringContaining('/static/upload/'),
      detail_background: [picture],
      case: [{ introduce: '老房翻新', images: [picture] }],
    },
  ])
  expect(app.text).toContain('管理员正在审核中，请耐心等待')

  await app.wait(60_000)
  await app.tap('确认')
  expect(app.route).toBe(`${folder}/my`)
  expect(app.text).toMatch(/宁波服务中心 .*市级装修管家 .*修改资料/)
})

it('asks who is several things as which they are here, and forgets it with the login', async () => {
  const app = await openApp(`${folder}/my`, { as: 'promoter' })
  expect(app.route).toBe(`${folder}/role-select`)
  await app.tap('区级装修管家')
  expect(app.text).toMatch(/青禾装修西湖服务中心 .*区级装修管家 .*切换身份/)
  await app.tap('修改资料')
  await app.tap('装修师傅')
  expect(app.query).toEqual({ id: '3', identity: '3' })

  await app.open(`${folder}/my`)
  expect(app.text).toContain('青禾装修西湖服务中心')
  expect(localStorage.getItem('role_id')).toBe('2')
  signOut()
  expect(localStorage.getItem('role_id')).toBeNull()
})

it.each([
  [1, ['区县代理', '我的区域师傅', '封面展示图']],
  [2, ['所属上级', '我的区域师傅', '封面展示图']],
  [3, ['所属上级']],
])('shows on the profile of identity %i: %j', async (identity, shown) => {
  const app = await openApp(`${folder}/profile-edit?id=${identity}&identity=${identity}`, { as: 'promoter' })
  const all = ['所属上级', '区县代理', '我的区域师傅', '封面展示图']
  expect(all.filter((words) => app.has(words))).toEqual(shown)
})

it('saves a profile whole, with the mobile as text, and never one that didn’t load', async () => {
  const route = `${folder}/profile-edit?id=1&identity=1`
  const app = await openApp(`${folder}/role-select`, { as: 'promoter' })
  app.mall.lose(api.profile)
  await app.open(route)
  expect(app.has('确认修改')).toBe(false)
  await app.tap('重新加载')
  await app.tap('删除图片', 1)
  await app.tap('确认修改')
  expect(app.text).toContain('请上传封面展示图')
  await addPicture(app, 'cover.png', '上传图片')
  await app.tap('确认修改')
  const [sent] = app.mall.callsOf(api.saveProfile).map(({ query }) => query)
  expect(sent).toMatchObject({
    id: 1,
    mobile: '13600000000',
    category: { id: 1 },
    detail_background: { length: 3 },
  })
  await app.back()
  expect(app.route).toBe(`${folder}/my`)
})

it('opens a profile also where the mall writes null for no pictures', async () => {
  answer(api.profile, () => ({ id: 1, detail_background: null as never }))
  const app = await openApp(`${folder}/profile-edit?id=1&identity=1`, { as: 'promoter' })
  expect(app.text).toContain('0/9')
})

it('adds a case with the ids of its pictures, edits it in place of the list, and deletes it', async () => {
  const app = await openApp(`${folder}/my`, { as: 'shopper' })
  await app.tap('案例')
  await app.tap('添加案例')
  await app.type('案例介绍', '阳台改书房')
  await addPicture(app, 'work.png', '0/9')
  expect(app.text).toMatch(/1\/9 .*上传成功/)
  app.mall.loseReply(api.saveCase)
  await app.doubleTap('保存')
  await app.wait(2000)
  expect(app.mall.callsOf(api.saveCase).map(({ query }) => query)).toEqual([
    {
      id: '',
      agent_id: 4,
      introduce: '阳台改书房',
      images: [{ id: expect.any(Number), pic_url: expect.stringContaining('/static/upload/') }],
    },
  ])
  expect([app.route, app.query]).toEqual([`${folder}/case-list`, { agent_id: '4' }])

  app.mall.lose(api.case)
  await app.tap('编辑')
  expect([app.query?.type, app.has('保存')]).toEqual(['edit', false])
  await app.back()
  expect(app.route).toBe(`${folder}/my`)
  await app.tap('案例')
  await app.tap('删除')
  await app.tap('确定')
  expect(app.has('阳台改书房')).toBe(false)
})

it('narrows the housekeepers by identity and region, and forgets all of it at once', async () => {
  const app = await openApp(`${folder}/housekeeper-list`)
  const asked = () => app.mall.callsOf(api.agents).at(-1)?.query
  await app.tap('区域')
  expect(app.has('西湖区')).toBe(true)
  await app.tap('取消')
  await app.type('请输入', '青禾')
  await app.tap('代理身份')
  await app.tap('市代')
  await app.tap('确认')
  await app.tap('区域')
  expect(app.has('西湖区')).toBe(false)
  await app.tap('确认')
  expect(asked()).toMatchObject({ type: 1, name: '青禾', identity: 1, area: [10_000, 10_100], page: 1 })
  expect(app.has('青禾装修杭州服务中心')).toBe(true)
  await app.tap('清空')
  expect(asked()).toEqual({ type: 1, area: [], name: '', category_id: '', page: 1, limit: 10 })
})

it('tells how long somebody stays on a page, also when they leave it', async () => {
  const app = await openApp(`${folder}/master-list`)
  await app.open(`${folder}/master-detail?id=3`)
  const told = () =>
    app.mall.callsOf(api.stayOnPage).flatMap(({ query }) => (query.key === 'DECORATOR_DETAIL' ? [query] : []))
  await app.wait(20_000)
  await app.back()
  await app.wait(20_000)
  const visit = { key: 'DECORATOR_DETAIL', detail_id: 3, id: expect.any(Number) }
  expect(told()).toEqual([1, 1, 0].map((is_open) => ({ ...visit, is_open })))
  expect(told()[0]?.id).toBeGreaterThan(0)
})
