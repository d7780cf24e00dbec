import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { staffCommentApi } from '../api'

it('answers a comment once, and keeps what was typed when that fails', async () => {
  const app = await openApp('/customDesigns/Tovimar/doctorSide/myComment', { staff: 'tovimar-1' })
  const sent = () => app.mall.callsOf(staffCommentApi.reply).map(({ query }) => query?.reply_content)
  await app.tap('确定')
  expect(sent()).toEqual([])
  await app.type('请输入...', '谢谢您的认可')
  app.mall.refuseNext(staffCommentApi.reply, '系统繁忙')
  await app.tap('确定')
  expect(app.has('系统繁忙')).toBe(true)
  await app.tap('确定')
  await app.tap('确定')
  expect(sent()).toEqual(['谢谢您的认可', '谢谢您的认可'])
  await app.wait(1000)
  const [answered] = document.querySelectorAll('textarea')
  expect([answered?.value, answered?.readOnly, app.has('确定')]).toEqual(['谢谢您的认可', true, false])
})
