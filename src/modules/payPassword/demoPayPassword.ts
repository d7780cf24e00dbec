/** With which the people of the demo mall begin. */
export const demoPayPassword = '123456'

/** Tells it to who tries the app with that mall. */
export const payPasswordHint = () =>
  __IS_DEMO__ ? `演示账号的支付密码是 ${demoPayPassword}，改过的除外` : ''
