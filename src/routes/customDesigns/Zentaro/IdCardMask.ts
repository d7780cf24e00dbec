/** An identity card's number as all pages of the clinic show it: 320***********4321, however long it is. */
export function IdCardMask(number: string | number | null | undefined) {
  const text = String(number ?? '')
  return text ? text.replace(/(\w{3})\w*(\w{4})/, `$1${'*'.repeat(11)}$2`) : '未知'
}
