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
}

const red = '#b8312b'
const seal = `<g transform="translate(470 318)" fill="none" stroke="${red}" stroke-width="3" opacity=".75"><circle r="42"/><path d="m0-20 5 14h15l-12 9 4 14-12-8-12 8 4-14-12-9h15Z" fill="${red}" stroke="none"/></g>`

/** One of the licences that hang behind the shop's counter; nothing by another name. */
export function certificatePicture(name: string) {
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
