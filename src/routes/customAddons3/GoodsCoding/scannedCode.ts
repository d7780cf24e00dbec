import { decodeText } from '@/platform/decodeText'
import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { goodsCodingApi } from './api'

type CodeParams = Partial<Record<string, string>>

function splitCode(text: string): CodeParams {
  const [product_code_id, sign] = text.split(',').map((part) => part.trim())
  return { ...(product_code_id && { product_code_id }), ...(sign && { sign }) }
}

/** What a scanned text says: a bare code, perhaps with its sign, or the link that is printed on a product. */
export function getUrlParams(text = ''): CodeParams {
  const decoded = decodeText(text)
  const [, query] = /\?([^#]*)/.exec(decoded) ?? []
  if (query === undefined) return /^\d+(,\s*\S+)?$/.test(decoded.trim()) ? splitCode(decoded) : {}
  const pairs = query.split('&').map((piece) => {
    const [key = '', ...value] = piece.split('=')
    return [key, value.join('=')] as const
  })
  const params: CodeParams = Object.fromEntries(pairs.filter(([key]) => key))
  const { product_code_id, sign, gdc = '' } = params
  return product_code_id ? params : { ...params, ...splitCode(gdc), ...(sign && { sign }) }
}

/** Hands on the code of a scanned text, once the person has said that it is to be bound, and bound anew if it already is. */
export async function askToBind(text: string, bind: (codes: string[]) => void) {
  const { product_code_id } = getUrlParams(text)
  let codes = product_code_id ? [product_code_id] : []
  const page = pageInFront()
  try {
    const { code, msg, data } = await goodsCodingApi.istoPostScan.reply({ product_code_ids: codes })
    if (page.hasLeft()) return
    for (const bound of code === 1 ? Object.keys(data ?? {}) : []) {
      const content = `${msg ?? ''} 确认重新赋码？`
      if (!(await askModal({ title: '确定是否赋码', content }))) codes = codes.filter((id) => id !== bound)
    }
    if (codes.length && (await askModal({ title: '确认赋码', content: '请确认是否赋码' }))) bind(codes)
  } catch (failure) {
    reportFailure(failure)
  }
}
