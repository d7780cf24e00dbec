import { mallApi } from '@/utils/api'
import { answer, refuse } from '../engine'
import { smsCodes } from '../stock/people/smsCodes'

// No message leaves this mall: whoever tries it reads the code in the reply's words.
answer(mallApi.user.smsCode, ({ mobile }, visit) => {
  if (!/^1\d{10}$/.test(String(mobile))) refuse('请输入正确的手机号')
  visit.msg = `演示验证码：${visit.of(smsCodes).send(String(mobile))}`
  return {}
})
