import { expect, it } from 'vitest'
import { mallConfig } from '@mall/stock/config'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { inviterApi } from './entry.Gravenel'

it('keeps who has invited the person until the mall has bound them', async () => {
  answer(inviterApi.bind, () => null)
  const mall = new Mall()
  mall.of(mallConfig).addons = ['Gravenel']
  mall.refuseNext(inviterApi.bind, '请先登录', { code: -1000 })
  const app = await openApp('/pages/index/index?gravenelId=77', { mall })
  expect(['gravenel_pid', 'pid'].map((key) => localStorage.getItem(key))).toEqual(['77', '77'])
  await app.open('/pages/public/login')
  await logIn(app, '13800000001')
  await openApp('/pages/index/index?visit=later', { as: 'shopper', mall, freshPhone: false })
  expect(mall.callsOf(inviterApi.bind).map(({ query }) => query)).toEqual([{ pid: '77' }, { pid: '77' }])
  expect(localStorage.getItem('gravenel_pid')).toBeNull()
})
