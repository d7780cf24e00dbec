import { it } from 'vitest'
import { codeIn } from '../accountSteps'
import { openPhone } from './kit'

it('asks a first buyer for login, address and pay password on the way, and leads back to the same order', async () => {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3&pid=77')
  await phone.tap('立即购买')

  await phone.tap('密码登录')
  await phone.type('请输入您的手机号', '13800000002')
  await phone.type('请输入您的密码', 'demo1234')
  await phone.tap('阅读并同意')
  await phone.tap('登录', 1)

  await phone.tap('200g 罐装')
  await phone.tap('立即购买')
  await phone.type('选填，请先和商家协商一致', '请放门口')

  await phone.tap('请先添加地址')
  await phone.type('请输入收货人姓名', '王五')
  await phone.type('请输入手机号码', '13900000005')
  await phone.tap('请选择城市')
  await phone.tap('确认')
  await phone.type('请输入详细的收货地址', '文三路 9 号')
  await phone.tap('保存收货地址')

  await phone.sees('王五 13900000005')
  await phone.tap('提交订单')
  await phone.tap('余额支付')
  await phone.tap('确认支付 ￥178.00')

  await phone.tap('去设置')
  await phone.tap('获取验证码')
  await phone.sees('演示验证码')
  await phone.type('请输入验证码', codeIn(await phone.text()))
  await phone.type('输入6位数支付密码', '654321')
  await phone.type('输入6位数支付密码', '654321', 1)
  await phone.tap('确认提交')

  await phone.tap('确认支付 ￥178.00')
  await phone.page.keyboard.type('654321')
  await phone.sees('我的订单')
  await phone.tap('正山小种 松烟香')
  await phone.sees('请放门口')
  await phone.sees('待发货')

  const inviter = await openPhone('/plugins/public/promotion/client', { as: 'promoter', beside: phone })
  await inviter.sees('新朋友')
})
