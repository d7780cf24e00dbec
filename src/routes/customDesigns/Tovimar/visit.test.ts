/*
 * Plays one visit from end to end in a single app, switching between the patient's pages and four
 * staff accounts. Each stage needs what the one before left behind: the booking gives the code the
 * nurse scans, the doctor's prescription gives the order to pay, and that order gives the codes
 * for the pharmacist and the technician. The steps can't be reordered or run apart.
 */
import { expect, it } from 'vitest'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { pharmacyApi } from './api'

const patientSide = '/customDesigns/Tovimar/clientSide'
const staffSide = '/customDesigns/Tovimar/doctorSide'
const staff = {
  doctor: '13800000001',
  nurse: '13800000022',
  pharmacist: '13800000023',
  technician: '13800000025',
}

async function logIn(app: OpenApp, who: keyof typeof staff) {
  await app.open(`${staffSide}/login`)
  await app.type('机构账号', staff[who])
  await app.type('机构密码', 'demo1234')
  await app.tap('登录')
}

/** The code that the patient shows for the order in front. */
async function codeOf(app: OpenApp, button: string) {
  await app.tap(button, 0)
  // Without a code on the page this is an empty string, so a failure only shows later, in the scan
  // that uses it.
  const [, code = ''] = /报到核销码：(\d+)/.exec(app.text) ?? []
  // Leaves the code again, so that the caller goes on from the page it was on.
  await app.browserBack()
  return code
}

async function scan(app: OpenApp, code: string) {
  await app.tap('扫码核销')
  await app.type('请输入', code)
  await app.tap('确认')
}

async function typeInto(app: OpenApp, values: Record<string, string>) {
  for (const [field, text] of Object.entries(values)) await app.type(field, text)
}

it('leads a patient through the clinic, from the booking to the comment that is answered', async () => {
  const app = await openApp(`${patientSide}/register/index`, { as: 'shopper' })
  await app.tap('切换就诊人')
  await app.tap('林建国 13800000011')
  await app.tap('青禾中医诊所·华星时代广场店')
  await app.tap('中医科')
  await app.tap('2027-01-01（周五）下午')
  await app.tap('确定')
  await app.type('自我病情描述', '膝盖酸痛')
  await app.tap('提交挂号')
  await payFromBalance(app, '50.00')
  await app.tap('林建国')
  const registration = await codeOf(app, '报到核销码')

  await logIn(app, 'nurse')
  await scan(app, registration)
  await app.wait(800)

  await logIn(app, 'doctor')
  await app.tap('候诊患者')
  // Whoever comes last is seen last.
  expect(app.text).toMatch(/赵晚晴.*林建国/)
  await app.tap('开药', 3)
  expect(app.text).toContain('膝盖酸痛')
  await typeInto(app, {
    请输入主诉: '膝痛',
    请输入现病史: '三天',
    请输入诊断: '痹症',
    请输入医生建议: '保暖',
  })
  await app.tap('需要复诊', 1)
  await app.tap('添加处方')
  await app.tap('成药处方')
  await app.tap('确认')
  await app.tap('健脾丸 200丸')
  await app.tap('确定')
  await typeInto(app, { 请输入注意事项: '饭后服', 数量: '3' })
  await app.tap('添加处方')
  await app.tap('治疗项目')
  await app.tap('确认')
  await app.tap('针灸治疗')
  await app.tap('确定')
  await app.tap('请选择技师')
  await app.tap('高原')
  await app.tap('请选择时间')
  await app.tap('确认')
  await app.type('请输入治疗房间', '二楼')
  // Tapped twice on purpose, as are the later steps that write something: a hasty second tap must
  // do no harm.
  await app.doubleTap('提交处方')
  await app.wait(1000)
  // Once treated, the patient is gone from the list of those who wait.
  expect([app.route, app.has('林建国')]).toEqual([`${staffSide}/myPatient`, false])

  await app.open(`${patientSide}/visitOrderList`, { tabIndex: 1 })
  await app.tap('立即支付', 0)
  await app.tap('确认')
  await app.tap('立即支付')
  await payFromBalance(app, '208.40')
  await app.tap('药房自提')
  const medicine = await codeOf(app, '取货码')
  await app.tap('治疗服务')
  const treatment = await codeOf(app, '报到核销码')

  await logIn(app, 'pharmacist')
  await scan(app, medicine)
  // Three rounds of one click on each stepper in all open layers, which brings the medicine to the
  // 3 that were prescribed.
  for (let count = 0; count < 3; count += 1)
    app.screen.forEach((layer) => layer.querySelector<HTMLElement>('.van-stepper__plus')?.click())
  await app.settle()
  await app.doubleTap('确认核销')
  await app.wait(1000)
  // Exactly one call in spite of the double tap, with one order that holds one item, three times.
  expect(app.mall.callsOf(pharmacyApi.pickUp).map(({ query }) => JSON.stringify(query.order_list))).toEqual([
    expect.stringMatching(/^{"\d+":{"\d+":3}}$/),
  ])

  await logIn(app, 'technician')
  await scan(app, treatment)
  await app.doubleTap('开始服务')
  await app.wait(1000)
  await app.tap('确认')
  await app.doubleTap('结束服务')
  await app.wait(1000)

  await app.open(`${patientSide}/visitOrderList`, { tabIndex: 4 })
  await app.tap('去评价', 0)
  await app.type('请输入...', '手法真好')
  await app.tap('确认发布')
  await app.open(`${staffSide}/myComment`)
  await app.type('请输入...', '谢谢')
  await app.tap('确定')
  // The patient's comment and the notice of the reply have to be there together.
  expect([app.has('手法真好'), app.has('回复成功')]).toEqual([true, true])
})
