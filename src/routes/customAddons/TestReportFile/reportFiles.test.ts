import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { notPermitted, reportFileApi } from './api'

const page = '/customAddons/TestReportFile/index'

it('finds, opens, saves and shares the file of a row', async () => {
  const app = await openApp(page, { as: 'shopper' })
  await app.type('输入想要查询的文件', 'S20270109')
  await app.tap('搜索')
  const name = 'S20270109林小满 维生素检测.pdf'
  await app.tap(name)
  expect(phone.opened).toEqual([expect.stringContaining('test-report.html?no=S20270109')])

  await app.tap('分享')
  await app.tap('复制链接')
  const [, shared = ''] = phone.clipboard.split('#')
  const theirs = await openApp(shared, { as: 'newcomer' })
  expect(theirs.mall.callsOf(reportFileApi.files)).toEqual([])
  await theirs.tap('检测报告')
  expect(phone.opened[1]).toBe(phone.opened[0])
})

it('tells a failed search and keeps the rows, but shows none to who may no longer see them', async () => {
  const app = await openApp(page, { as: 'shopper' })
  await app.type('输入想要查询的文件', '还没有搜索')
  app.mall.refuseNext(reportFileApi.files, '系统繁忙')
  await app.reachBottom()
  expect(app.mall.callsOf(reportFileApi.files).at(-1)?.query).toMatchObject({ name: '', page: '2' })
  expect(app.text).toMatch(/S20270112.* 查询失败 系统繁忙/)
  await app.tap('确定')

  answer(reportFileApi.files, () => refuse('暂无权限', notPermitted, '请先送检'))
  await app.tap('点击重试')
  expect(app.text).toContain('暂无权限~ 请先送检 退出')
  expect(app.text).not.toContain('S20270112')
  await app.tap('退出')
  expect(app.route).toBe('/pages/user/index')
})

it('saves a file', async () => {
  answer(reportFileApi.files, () => ({ list: [{ file_name: '维生素检测', url: '/api/v1/S8.pdf' }] }))
  const app = await openApp(page, { as: 'shopper' })
  phone.mall = async () => 'report'
  await app.tap('下载')
  expect(app.text).toContain('下载成功～')
  expect(phone.saved).toEqual(['S8.pdf'])
})
