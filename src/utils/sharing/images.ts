import { mallApi } from '@/utils/api'

/** Has the mall fetch pictures and send them back as text, by the given keys; a single address gets the key "0". */
export function imageToBase64(pictures: readonly { key: string; value: string }[] | string) {
  const byKey =
    typeof pictures === 'string'
      ? { 0: pictures }
      : Object.fromEntries(pictures.map(({ key, value }) => [key, value]))
  return mallApi.default.getImgBase64(
    { form: JSON.stringify(byKey) },
    { showLoading: true, header: { contentType: 'application/x-www-form-urlencoded' } },
  )
}
