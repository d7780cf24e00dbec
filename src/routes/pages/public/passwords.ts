const passwordRuleText = '密码必须是6-11位字母和数字组合(不能纯数字)'

/** 6 to 11 letters and digits, at least one of each. */
export function checkPassword(password: string) {
  return /^(?=.*\d)(?=.*[a-z])[a-z\d]{6,11}$/i.test(password) ? undefined : passwordRuleText
}

/** A password of one's own choice, with its rule below it until it is followed. */
export function passwordField(placeholder: string, password: string) {
  return {
    name: 'password',
    kind: 'newPassword',
    placeholder,
    required: '请输入密码',
    check: checkPassword,
    note: checkPassword(password) ?? '',
  } as const
}
