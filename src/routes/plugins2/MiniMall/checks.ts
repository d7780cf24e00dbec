/** The check of an amount that somebody sets. */
export const checkAmount = (typed: string) =>
  /^\d+(\.\d{1,2})?$/.test(typed) && Number(typed) > 0 ? undefined : '请输入正确的金额'
