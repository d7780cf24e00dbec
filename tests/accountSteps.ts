import type { OpenApp } from './kit'

/** The code that the demo mall has answered. */
export function codeIn(text: string) {
  return /演示验证码：(\d{6})/.exec(text)?.[1] ?? ''
}

/** Asks for a code and types what the demo mall has answered. */
export async function typeCode(app: OpenApp, field = '验证码') {
  await app.tap('获取验证码')
  await app.type(field, codeIn(app.text))
}

/** On the login page, by password. */
export async function logIn(app: OpenApp, mobile: string, password = 'demo1234') {
  await app.tap('密码登录')
  await app.type('请输入您的手机号', mobile)
  await app.type('请输入您的密码', password)
  await app.tap('阅读并同意')
  await app.tap('登录', 1)
}
