import { contentMatrixApi } from '@/routes/customAddons/ContentMatrix/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'

sample('/customAddons/ContentMatrix/index')

const categories = [
  { id: 1, name: '好物种草' },
  { id: 2, name: '门店日常' },
  { id: 3, name: '知识科普' },
]

const seeds: [title: string, cover: string, category: number, text?: string][] = [
  [
    '一壶好茶的第一泡',
    'tea',
    3,
    '很多人第一泡就倒掉，其实绿茶的香气都在这一泡里。\n水温 80 度，沿着杯壁慢慢注水。\n\n#喝茶 #绿茶 #日常',
  ],
  [
    '早晨七点的湖滨店',
    'workshop',
    2,
    '开门前的半小时，擦杯子，烧水，摆花。\n今天也等你来坐坐。\n\n#小店日常',
  ],
  [
    '这只铸铁锅，一家三代都在用',
    'kitchen',
    1,
    '奶奶用它炖肉，妈妈用它煎饼，我用它烤面包。\n好东西不怕用。\n\n#厨房好物 #铸铁锅',
  ],
  ['小户型餐桌，四招变大', 'home', 3],
  ['水果怎么放才不坏', 'fruit', 3, '香蕉挂起来，草莓先别洗，苹果离别人远一点。\n\n#生活小妙招'],
  ['送长辈的茶具，看这三点', 'tea', 1, '轻、好握、好洗。\n其他的都可以商量。\n\n#送礼'],
  ['打包一份企业礼盒要几步', 'group', 2, '选品、刻字、垫纸、系带，最后手写一张卡片。\n\n#企业礼品'],
]

/** Several of each, so that there is more than one page. */
const contents = [1, 2].flatMap((part) =>
  seeds.map(([title, cover, category, content], index) => ({
    category,
    content: {
      id: (part - 1) * seeds.length + index + 1,
      title: part === 1 ? title : `${title}（${part}）`,
      cover_pic: `/static/banner/${cover}-tall.svg`,
      // One has only its text so far, another only its video.
      ...(index !== 4 && { media_url: `/static/video/teahouse.mp4?part=${part}-${index}` }),
      ...(content && { content }),
    },
  })),
)

answer(contentMatrixApi.getCateList, () => categories)

answer(contentMatrixApi.getList, ({ tid, keyword, ...page }) => {
  const found = contents.filter(
    ({ category, content }) =>
      (!tid || category === tid) && `${content.title}\n${content.content ?? ''}`.includes(keyword),
  )
  return paged(
    found.map(({ content }) => content),
    page,
  )
})
