import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { agentApi, credentialsOf } from './api'

const folder = '/customAddons2/Agent'

it('keeps the proof of a cycle, submits it, and shows in the centre that it is looked at', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  const { submit } = credentialsOf(0)
  await app.tap('上传凭证')
  await app.tap('提交')
  expect(app.text).toContain('请上传合同凭证')
  await addPicture(app, 'office.png', '上传图片')
  await app.tap('提交')
  expect(app.text).toContain('请至少上传一张办公图片')

  const upload = app.mall.hold(mallApi.default.upload)
  await addPicture(app, 'office.png', '上传图片')
  await app.tap('提交')
  expect(app.mall.callsOf(submit)).toEqual([])
  upload()
  await app.settle()
  await app.tap('保存')
  expect(app.text).toContain('保存成功')
  await app.wait(1500)
  expect(app.text).toContain('待上传凭证')

  await app.tap('上传凭证')
  expect(app.text).toContain('上传办公图片(1/3)')
  await app.tap('提交')
  await app.wait(1500)
  expect(app.mall.callsOf(submit).map(({ query }) => query)).toMatchObject([
    { cycle_id: 52, is_save: 1 },
    { cycle_id: 52, is_save: 0 },
  ])
  expect([app.route, app.has('待上传凭证')]).toEqual([`${folder}/index`, false])
  expect(app.mall.callsOf(agentApi.getAgentData)).toHaveLength(1)
})

it('takes pictures where the mall has none yet', async () => {
  answer(agentApi.getCredentials, () => ({ pic_num: 2, is_need_contract: 0 }))
  const app = await openApp(`${folder}/uploadCredentials?cycle_id=52&type=upload`, { as: 'promoter' })
  expect(app.text).not.toContain('上传合同凭证')
  await addPicture(app, 'office.png', '上传图片')
  const { submit } = credentialsOf(0)
  app.mall.loseReply(submit)
  await app.tap('提交')
  // The pictures stay for another try, though the page has looked what has arrived.
  await app.tap('提交')
  await app.tap('再次提交')
  const sent = { contract_pic: [], office_pic: [expect.any(String)], is_save: 0 }
  expect(app.mall.callsOf(submit).map(({ query }) => query)).toMatchObject([sent, sent])
})

it('only shows pictures that were handed in', async () => {
  const app = await openApp(`${folder}/uploadCredentials?cycle_id=49&type=view`, { as: 'promoter' })
  for (const words of ['上传图片', '删除图片', '保存', '提交']) expect(app.has(words)).toBe(false)
})

it('sends whoever is no provider back', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(`${folder}/index`)
  expect(app.text).toContain('您还不是服务商')
  await app.wait(1500)
  expect(app.route).toBe('/pages/user/index')
})

it('names the provider on the pages behind, where a layer keeps the dates that were asked for', async () => {
  const mall = new Mall()
  answer(agentApi.getAgentData, () => ({ id: 7, nickname: '山&水=#1', ratio: 37.5 }))
  const app = await openApp(`${folder}/index`, { as: 'promoter', mall })
  expect(app.text).toContain('38%')
  await app.tap('查看服务商')
  expect(app.text).toContain('山&水=#1')
  await app.tap('选择起始时间 - 选择结束时间')
  for (const step of ['1', '1', '确定']) await app.tap(step)
  await app.tap('二层服务商')
  const asked = mall.callsOf(agentApi.getAgentList).map(({ query }) => query)
  expect(asked[0]).toEqual({ page: '1', deep: 'all', date: '' })
  expect(asked.at(-1)).toEqual({ page: '1', deep: '2', date: '2027-01-01,2027-01-01' })
})
