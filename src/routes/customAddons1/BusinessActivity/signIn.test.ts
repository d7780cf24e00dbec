import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openingActivity } from '@mall/stock/posters'
import { openApp } from '@tests/kit'

it('signs a guest in to the activity whose poster they scanned once they have logged in', async () => {
  const mall = new Mall()
  const guest = await openApp(`/pages/index/index?scene=${openingActivity.scene}`, { mall })
  await guest.open('/pages/user/index')
  expect(guest.text).not.toContain('签到成功')
  const member = await openApp('/pages/user/index', { as: 'shopper', mall, freshPhone: false })
  expect(member.text).toContain('签到成功')
})

it('says nothing of an activity where the poster was one of a goods', async () => {
  localStorage.setItem('business_activity_id', '9')
  const app = await openApp('/pages/user/index', { freshPhone: false })
  expect(app.text).not.toMatch(/签到|请先登录/)
})
