import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { mallApi } from '@/utils/api'
import { codeIn } from '@tests/accountSteps'
import { onPage } from '@tests/onPage'
import comVerificationCode from './comVerificationCode.vue'

function showButton(props: InstanceType<typeof comVerificationCode>['$props']) {
  return onPage(() => h(comVerificationCode, props))
}

it('sends one code a minute', async () => {
  const app = await showButton({ mobile: '13800000001', requestData: { sms_type: 'register' } })
  const sent = () => app.mall.callsOf(mallApi.user.smsCode)
  await app.doubleTap('获取验证码')
  expect(sent().map(({ query }) => query)).toEqual([
    { sms_type: 'register', mobile: '13800000001', area_code: '' },
  ])
  await app.wait(58_000)
  expect(app.text).toContain('2秒后重发')
  await app.tap('2秒后重发')
  expect(app.text).toContain('验证码已发送，请不要重复点击')
  expect(sent()).toHaveLength(1)
  await app.wait(2000)
  await app.tap('重新获取')
  expect(sent()).toHaveLength(2)
})

it('keeps nobody waiting longer because the phone’s clock was set back', async () => {
  const app = await showButton({ mobile: '13800000001' })
  await app.tap('获取验证码')
  vi.setSystemTime(Date.now() - 3_600_000)
  await app.wait(11_000)
  expect(app.text).toMatch(/(49|50)秒后重发/)
})

it('stays ready when the server refuses, and asks nothing without a mobile', async () => {
  const refused = await showButton({ mobile: '12' })
  await refused.tap('获取验证码')
  expect(refused.text).toContain('请输入正确的手机号')
  expect(refused.has('获取验证码')).toBe(true)

  const empty = await showButton({ mobile: '', requestData: { note: 'without a kind' } })
  await empty.tap('获取验证码')
  expect(empty.text).toContain('请输入手机号后在获取验证码')
  expect(empty.mall.callsOf(mallApi.user.smsCode)).toEqual([])
})

it('keeps the demo mall’s code in sight until it is typed', async () => {
  const typed = ref('')
  const app = await onPage(() => h(comVerificationCode, { mobile: '13800000001', typed: typed.value }))
  await app.tap('获取验证码')
  await app.wait(3000)
  const code = codeIn(app.text)
  typed.value = code.slice(0, 3)
  await app.settle()
  expect(codeIn(app.text)).toBe(code)
  typed.value = code
  await app.settle()
  expect([code.length, codeIn(app.text)]).toEqual([6, ''])
})
