import { Paint, rect, serif } from './paint'

const kinds: Record<string, { title: string; lines: string[] }> = {
  business: {
    title: '营业执照',
    lines: [
      '名　　称　青禾生活馆有限公司',
      '类　　型　有限责任公司',
      '住　　所　杭州市西湖区文三路 478 号',
      '经营范围　日用百货、预包装食品销售',
    ],
  },
  food: {
    title: '食品经营许可证',
    lines: [
      '经营者名称　青禾生活馆有限公司',
      '经营场所　　杭州市西湖区文三路 478 号',
      '主体业态　　食品销售经营者',
      '经营项目　　预包装食品销售',
    ],
  },
  dividend: {
    title: '股东分红协议',
    lines: [
      '甲　　方　青禾生活馆有限公司',
      '乙　　方　持股会员',
      '分红周期　每周结算一次',
      '到账时间　结算后三个工作日内',
    ],
  },
  contract: {
    title: '服务商合同',
    lines: [
      '甲　　方　青禾生活馆有限公司',
      '乙　　方　周启航',
      '合同期限　一年，期满可续签',
      '服务区域　浙江省杭州市',
    ],
  },
  license: {
    title: '营业执照',
    lines: [
      '名　　称　安和堂中医诊所',
      '类　　型　个体工商户',
      '经营场所　杭州市西湖区文二路 218 号',
      '经营范围　中医诊疗服务',
    ],
  },
  medical: {
    title: '医疗机构执业许可证',
    lines: [
      '机构名称　安和堂中医诊所',
      '地　　址　杭州市西湖区文二路 218 号',
      '诊疗科目　中医科',
      '法定代表　周启航',
    ],
  },
  transfer: {
    title: '银行转账回单',
    lines: ['付款人　　林小满', '收款人　　青禾生活商城', '用途　　　余额充值'],
  },
  payment: { title: '转账成功', lines: ['付款方式　微信', '当前状态　对方已收款'] },
  remittance: {
    title: '转账汇款',
    lines: [
      '收款户名　填写上面的户名',
      '收款账号　填写上面的账号',
      '汇款金额　与订单金额一致',
      '备　　注　填写上面的入账标识',
    ],
  },
}

const red = '#b8312b'
const star = '<path d="m0-20 5 14h15l-12 9 4 14-12-8-12 8 4-14-12-9h15Z"/>'
const seal = `<g transform="translate(470 318)" fill="none" stroke="${red}" stroke-width="3" opacity=".75"><circle r="42"/><g fill="${red}" stroke="none">${star}</g></g>`

const honours: Record<string, string> = { gold: '#b98a34', jade: '#2f7d68', rose: '#b0524f' }

/** The paper of a certificate for members, on which the mall writes whose it is. */
function honourPicture(tone: string) {
  const words = `<text x="375" y="190" font-size="64" letter-spacing="12">荣誉证书</text><text x="375" y="236" font-size="20" letter-spacing="6">CERTIFICATE OF HONOUR</text>`
  return new Paint().svg(
    rect(0, 0, 750, 1060, 0, '#fffdf7') +
      rect(28, 28, 694, 1004, 6, 'none', `stroke="${tone}" stroke-width="8"`) +
      rect(44, 44, 662, 972, 2, 'none', `stroke="${tone}" stroke-width="2"`) +
      `<g ${serif} fill="${tone}" text-anchor="middle">${words}<g transform="translate(375 98) scale(1.3)">${star}</g></g>`,
    750,
    1060,
  )
}

/** One of the licences that hang behind the shop's counter, or a member's certificate; nothing by another name. */
export function certificatePicture(name: string) {
  const honour = honours[name]
  if (honour) return honourPicture(honour)
  const kind = kinds[name]
  if (!kind) return undefined
  const lines = kind.lines.map(
    (words, at) => `<text x="84" y="${186 + at * 40}" font-size="19">${words}</text>`,
  )
  return new Paint().svg(
    rect(0, 0, 600, 420, 0, '#fbf7ec') +
      rect(20, 20, 560, 380, 4, 'none', 'stroke="#c39a4b" stroke-width="6"') +
      rect(32, 32, 536, 356, 2, 'none', 'stroke="#c39a4b" stroke-width="1.5"') +
      `<g ${serif} fill="#3a342c"><text x="300" y="112" font-size="40" letter-spacing="6" text-anchor="middle">${kind.title}</text>${lines.join('')}</g>` +
      seal,
    600,
    420,
  )
}

const idCardLines = ['姓名', '住址', '公民身份号码'].map(
  (words, at) => `<text x="28" y="${50 + at * 54}" font-size="15">${words}</text>`,
)

/** What the two sides of an ID card look like, for who is to upload them. */
export function idCardPicture(name: string) {
  const portrait = `${idCardLines.join('')}<circle cx="250" cy="72" r="24"/><path d="M206 142c0-50 88-50 88 0Z"/>`
  const emblem = `<g transform="translate(64 66) scale(.9)">${star}</g><text x="204" y="76" font-size="24" text-anchor="middle">居民身份证</text><text x="60" y="158" font-size="15">有效期限</text>`
  return new Paint().svg(
    rect(0, 0, 320, 200, 14, '#eaf3f8') +
      `<g fill="#7d9db0">${name.startsWith('front') ? portrait : emblem}</g>`,
    320,
    200,
  )
}
