import { it } from 'vitest'
import { openPhone } from './kit'

const clinic = '/customDesigns/Tovimar'

it('brings who registers to the list of their doctor', async () => {
  const phone = await openPhone(`${clinic}/clientSide/register/index`, { as: 'shopper' })
  await phone.tap('华星时代广场')
  await phone.tap('切换就诊人')
  await phone.tap('新增就诊人')
  await phone.type('姓名', '林小果')
  await phone.type('手机号码', '13800000012')
  await phone.type('年龄', '5')
  await phone.type('身份证号', '320102202106014321')
  await phone.tap('请选择性别')
  await phone.tap('女')
  await phone.tap('确认')
  await phone.tap('确认提交')
  await phone.sees('当前就诊人：林小果')
  await phone.tap('青禾中医诊所·华星时代广场店')
  await phone.tap('中医科')
  await phone.tap(/上午/)
  await phone.tap('确定')
  await phone.tap('提交挂号')
  await phone.tap('余额支付')
  await phone.tap('确认支付 ￥50.00')
  await phone.page.keyboard.type('123456')
  await phone.sees('待报到')

  const doctor = await openPhone(`${clinic}/doctorSide/index`, { staff: 'tovimar-1', beside: phone })
  await doctor.tap('全部患者')
  await doctor.sees('林小果')
})
