import {
  cardMaterialApi,
  type CardMaterial,
  type CardMaterialDetail,
} from '@/editions/businessCards/material/api'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { outsidePage } from '../../../stock/outsidePages'

for (const folder of ['/plugins2/BusinessCard', '/plugins2/Card']) {
  sample(`${folder}/material`, folder.endsWith('BusinessCard') ? { menu_id: 3 } : {})
  sample(`${folder}/search`, { from: 'material-list', currentTab: 1 })
  for (const id of [1, 2, 3]) sample(`${folder}/materialDetail`, { id })
}

const categories = ['初次拜访', '产品讲解', '企业礼品', '门店接待', '售后维护', '节日营销'].map(
  (name, index) => ({
    id: index + 1,
    name,
  }),
)
const types = ['文章', '视频', '文件']

const manual = outsidePage(
  'sales-manual',
  '企业礼品手册',
  '<h2>企业礼品手册</h2><p>一、先问送给谁、什么场合、多少份。</p><p>二、按预算给出两到三套搭配。</p><p>三、确认刻字、包装和送达日期。</p>',
)

interface Seed {
  title: string
  intro: string
  category: number
  type: number
  cover: string
  text?: string[]
}

const seeds: Seed[] = [
  {
    title: '第一次见客户，先聊这三件事',
    intro: '不急着介绍产品：家里几口人、平时谁做饭、最近想添什么。',
    category: 1,
    type: 0,
    cover: 'plant-sage-scene',
    text: [
      '客户愿意多说，才知道该推荐什么。进门后先问三件事：家里几口人，平时谁做饭，最近想添什么。',
      '记下答案，再从展架上拿一件最贴近的东西给对方看。只拿一件，多了反而难选。',
      '临走前留一张名片，约好下次联系的时间。',
    ],
  },
  {
    title: '一壶茶的时间，讲清楚龙井好在哪',
    intro: '三分钟示范视频，适合发给想买茶、又怕买错的客户。',
    category: 2,
    type: 1,
    cover: 'teapot-cream-scene',
    text: ['先看叶形，再闻干茶，最后看汤色。视频里的每一步都可以在店里照着做。'],
  },
  {
    title: '企业礼品手册（2027 春）',
    intro: '按预算分好的礼盒搭配，附刻字和包装说明，可直接转给采购。',
    category: 3,
    type: 2,
    cover: 'giftbox-berry-scene',
  },
  {
    title: '客户说“再看看”，怎么接',
    intro: '三句话把话题接下去，不催也不冷场。',
    category: 4,
    type: 0,
    cover: 'mug-mist-scene',
  },
  {
    title: '铸铁锅开锅与保养',
    intro: '售后发给客户，少跑一趟门店。',
    category: 5,
    type: 1,
    cover: 'casserole-berry-scene',
  },
  {
    title: '春茶上新：朋友圈文案与排期',
    intro: '提前一周开始预热，每天发什么都写好了。',
    category: 6,
    type: 0,
    cover: 'tin-jade-scene',
  },
  {
    title: '餐桌布置的四种配色',
    intro: '给正在装修的客户看，顺带推荐成套餐具。',
    category: 2,
    type: 0,
    cover: 'plate-cream-scene',
  },
  {
    title: '会议茶歇报价单模板',
    intro: '改一下人数和日期就能发出去。',
    category: 3,
    type: 2,
    cover: 'fruit-amber-scene',
  },
  {
    title: '门店接待流程',
    intro: '从进门问好到送客出门，新同事先看这一篇。',
    category: 4,
    type: 2,
    cover: 'notebook-ink-scene',
  },
  {
    title: '中秋礼盒怎么选',
    intro: '送长辈、送同事、送客户，各有一套搭配。',
    category: 6,
    type: 0,
    cover: 'giftbox-amber-scene',
  },
  {
    title: '买了以后的第七天，问一句好不好用',
    intro: '一条消息，换来下一次上门。',
    category: 5,
    type: 0,
    cover: 'pan-charcoal-scene',
  },
  {
    title: '带客户逛仓库：二十分钟路线',
    intro: '看得见的备货，比说十句有用。',
    category: 1,
    type: 1,
    cover: 'basket-sand-scene',
  },
]

interface Figures {
  view_times: number
  view_seconds: number
  share_times: number
}

/** The last one hasn't been opened by anybody. */
const library = slice(
  () =>
    new Map<number, Figures>(
      seeds
        .slice(0, -1)
        .map((_, index) => [
          index + 1,
          { view_times: 12_860 >> index, view_seconds: 386_400 >> index, share_times: 940 >> index },
        ]),
    ),
)

function figuresOf(id: number, visit: Visit) {
  const known = visit.of(library)
  const figures = known.get(id) ?? { view_times: 0, view_seconds: 0, share_times: 0 }
  known.set(id, figures)
  return figures
}

const materials = seeds.map(({ title, intro, category, type, cover }, index) => ({
  id: index + 1,
  category,
  ext_type_name: types[type],
  cover_img: `/static/goods/${cover}.svg`,
  title,
  intro,
}))

function rowOf(material: (typeof materials)[number], visit: Visit): CardMaterial {
  const { id, ext_type_name, cover_img, title, intro } = material
  const figures = visit.of(library).get(id)
  const statistics = figures && { ...figures, view_times: String(figures.view_times) }
  return { id, ext_type_name, cover_img, title, intro, ...(statistics && { statistics }) }
}

const find = (id: number) => materials.find((material) => material.id === id) ?? refuse('内容不存在')

answer(cardMaterialApi.filters, () => ({ ext_type_list: types, tabsList: categories }))

answer(cardMaterialApi.list, ({ category_id, ext_type, keyword = '', ...page }, visit) => {
  const found = materials.filter(
    ({ category, ext_type_name, title, intro }) =>
      (!category_id || category === category_id) &&
      (!ext_type || ext_type_name === ext_type) &&
      `${title}\n${intro}`.includes(keyword),
  )
  return paged(
    found.map((material) => rowOf(material, visit)),
    page,
  )
})

answer(cardMaterialApi.detail, ({ id }, visit): CardMaterialDetail => {
  const material = find(id)
  figuresOf(material.id, visit).view_times += 1
  const { text = [material.intro] } = seeds[material.id - 1] ?? {}
  return {
    ...rowOf(material, visit),
    ...(material.ext_type_name !== '文件' && { content: text.map((line) => `<p>${line}</p>`).join('') }),
    ...(material.ext_type_name === '视频' && { video_url: '/static/video/teahouse.mp4' }),
    ...(material.ext_type_name === '文件' && {
      file_url: manual(visit, { id: String(material.id) }),
      file_name: `${material.title}.pdf`,
    }),
  }
})

answer(cardMaterialApi.countReading, ({ id, seconds }, visit) => {
  figuresOf(find(id).id, visit).view_seconds += seconds
  return null
})

answer(cardMaterialApi.countShare, ({ id }, visit) => {
  const figures = figuresOf(find(id).id, visit)
  figures.share_times += 1
  return { ...figures }
})
