const messages = [
  ['the permission value is offline verifying', '微信权限验证中，请稍后重试'],
  ['launch:fail appid is invalid', '云闪付小程序ID无效，请联系客服'],
  ['launch:fail path is invalid', '支付路径无效，请返回重新发起支付'],
  ['launch:fail:user deny', '您已拒绝唤起云闪付，请重新尝试'],
] as const

/** What WeChat's words for a mini program that didn't open mean. */
export function launchFailure(errMsg = '') {
  return messages.find(([words]) => errMsg.includes(words))?.[1] ?? `支付唤起失败：${errMsg}`
}
