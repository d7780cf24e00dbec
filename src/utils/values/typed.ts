/** What stays of what is typed, pasted or filled in by the phone where only a number or the like is wanted. */

/**
 * The whole and the decimals. Keyboards have "。" and "," where the point is. A comma is one behind a 0 and before at most
 * two digits, else it parts thousands.
 */
function partsOf(text: string) {
  const pointed = text.normalize('NFKC').replaceAll('。', '.')
  const plain = pointed.replace(/^(\D*0),|,(?=\d{0,2}\D*$)/, '$1.')
  const [whole = '', decimals] = plain.replace(/[^\d.]/g, '').split('.')
  return { whole, decimals }
}

/** "1,234.5元" gives "1234.5", and ".5" "0.5". */
export function typedNumber(text: string) {
  const { whole, decimals } = partsOf(text)
  return decimals === undefined ? whole : `${whole || 0}.${decimals}`
}

/** With at most two decimals: "00.515元" gives "0.51". */
export function typedAmount(text: string) {
  const number = typedNumber(text).replace(/^0+(?=\d)/, '')
  return number.replace(/(\.\d\d).+/, '$1')
}

/** A whole number, a code or a card's number: "6222 0012-3456" gives "622200123456", "12.50" only "12". */
export const typedDigits = (text: string) => partsOf(text).whole

/**
 * Phones fill in "+86 138 0000 0001". Eleven digits; a landline with its area code has one more. Where `held` is a full
 * mobile, a digit too many isn't taken: it would push out the last one.
 */
export function typedMobile(text: string, held = '') {
  const number = text.normalize('NFKC').replace(/[^\d+]/g, '')
  const digits = number.replace(/^(?:\+|00)852(?=\d{8}$)/, '').replaceAll('+', '')
  const isHeldWithout = (at: number) => digits.slice(0, at) + digits.slice(at + 1) === held
  if (/^1\d{10}$/.test(held) && [...digits].some((_, at) => isHeldWithout(at))) return held
  return digits.replace(/^(?:00)?86(?=1\d{10})/, '').replace(/^(?!(?:00)?861)(0\d{11}|\d{11}).*/, '$1')
}

export function typedIdCard(text: string) {
  const number = text.normalize('NFKC').replace(/[^\dx]/gi, '')
  return number.toUpperCase().slice(0, 18)
}

/** What may have letters, such as a passport's number, or an account that is a mobile or an e-mail address. */
export function typedAccount(text: string) {
  // Numbers copied from a phone's contacts stand between marks that nobody sees.
  const account = text.normalize('NFKC').replace(/[\s\p{Cf}]/gu, '')
  return account.replace(/^\+86(?=1\d{10}$)/, '')
}

/** A mobile without its "+86", blanks and dashes; any other text as it is. */
export function plainMobile(text: string) {
  const number = typedAccount(text.replaceAll('-', ''))
  return /^1\d{10}$/.test(number) ? number : text
}

/** Words to look for. People are found by their mobile, however it was pasted. */
export const typedSearch = (text: string) => plainMobile(text).trim()
