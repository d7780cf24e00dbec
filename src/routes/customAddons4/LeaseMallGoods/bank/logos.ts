import { static_img_url } from '@/utils/mall/mall'

/** What a bank's name contains, and the name of its picture. */
const logos = Object.entries({
  工商: 'icbc',
  农业: 'abc',
  建设: 'ccb',
  交通: 'bocom',
  邮政: 'psbc',
  邮储: 'psbc',
  招商: 'cmb',
  浦发: 'spdb',
  浦东: 'spdb',
  中信: 'citic',
  光大: 'ceb',
  民生: 'cmbc',
  兴业: 'cib',
  平安: 'pab',
  华夏: 'hxb',
  广发: 'cgb',
  中国银行: 'boc',
})

/** Below the static root; banks that aren't known share a picture. */
export function bankLogoPath(name = '') {
  const [, logo = 'bank'] = logos.find(([words]) => name.includes(words)) ?? []
  return `/addons/LeaseMallGoods/bank/${logo}.png`
}

export const bankImg = (name?: string) => static_img_url(bankLogoPath(name))
