/** How the pages name the papers and the two kinds of application. */
export const texts = {
  license: '营业执照',
  idCardBack: '身份证国徽面',
  idCardFront: '身份证人像面',
  personal: '个人',
  company: '企业',
  papers: '资料',
}
