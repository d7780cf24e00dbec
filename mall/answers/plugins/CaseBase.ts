import { caseApi, type CaseRow, type Sharer } from '@/routes/plugins/CaseBase/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { cardBook } from '../../stock/people/businessCards'
import { friends, people } from '../../stock/people/people'

sample('/plugins/CaseBase/index')
sample('/plugins/CaseBase/index', { pid: 77 })
sample('/plugins/CaseBase/detail', { id: 1, pid: 77 })
sample('/plugins/CaseBase/detail', { id: 4 })
sample('/plugins/CaseBase/list', { id: 1, pid: 102 })

const categories = [
  { id: 1, name: '企业礼品' },
  { id: 2, name: '空间布置' },
  { id: 3, name: '门店合作' },
]

const cases = [
  {
    title: '一份让客户留在桌上的新年礼：律所定制茶具 120 套',
    categoryId: 1,
    picture: 'teapot-clay',
    goods: '茶壶',
    text: [
      '客户想送一份不会被转手的礼物。我们先问了一句：收礼的人每天在哪里坐得最久？',
      '答案是办公桌。于是选了单人壶，配两只小杯，盒子里放一张手写的泡茶卡。',
      '三个月后回访，七成的收礼人还在用；律所第二年又订了 200 套。',
    ],
  },
  {
    title: '咖啡角搬进茶水间，员工少点了一半外卖',
    categoryId: 2,
    picture: 'mug-sand',
    goods: '马克杯',
    text: ['三平米，一张台面，四种杯子。', '先摆一周样品，再按大家真正用过的来订。'],
  },
  {
    title: '民宿八间房，怎样用一套器物住出同一种气味',
    categoryId: 2,
    picture: 'diffuser-mist',
    goods: '香薰',
    text: ['房间的布置可以不同，气味和手感要相同。', '香薰、毛巾和杯子统一，其余留给房东自己挑。'],
  },
  {
    title: '社区书店里的一面货架',
    categoryId: 3,
    picture: 'basket-sand',
    goods: '',
    text: ['书店出位置，我们出货，卖出以后再分账。', '第一个月只放十二件，卖掉哪件就补哪件。'],
  },
]

/** Where an author has no picture the mall's own stands in. */
function caseRow(index: number): CaseRow {
  const { title, picture } = cases[index] ?? refuse('案例不存在')
  const { nickname, avatar_url } = friends[index % friends.length] ?? friends[0]
  return {
    id: index + 1,
    title,
    pic_url: `/static/goods/${picture}-scene.svg`,
    user: nickname,
    ...(index !== 2 && { user_avatar_url: avatar_url }),
  }
}

const goodsOf = (index: number, visit: Visit) => {
  const keyword = cases[index]?.goods
  return keyword ? visit.of(catalogue).search({ keyword }) : []
}

function sharedBy(pid: number | undefined, visit: Visit): { share?: Sharer } {
  const sharer = visit.of(people).byId(Number(pid))
  if (!sharer) return {}
  const { user_id, nickname, avatar_url, mobile } = sharer
  const card = visit.of(cardBook).ownedBy(user_id)
  return {
    share: {
      user: { user_id, nickname, avatar_url, mobile },
      ...(card && { card: { ...card.record, id: card.id } }),
    },
  }
}

answer(caseApi.home, ({ pid }, visit) => ({
  title: '经典案例',
  cate: categories,
  customer_service: { is_show: 1 },
  ...sharedBy(pid, visit),
}))

answer(caseApi.list, ({ cate_id = 0, ...query }) => {
  const rows = cases.flatMap(({ categoryId }, index) =>
    !cate_id || categoryId === cate_id ? [caseRow(index)] : [],
  )
  return paged(rows, query)
})

answer(caseApi.detail, ({ id, pid }, visit) => {
  const index = id - 1
  return {
    ...caseRow(index),
    content: (cases[index]?.text ?? []).map((line) => `<p>${line}</p>`).join(''),
    created_at: timeText(visit.now - (index * 12 + 3) * dayMs),
    goods_num: goodsOf(index, visit).length,
    ...sharedBy(pid, visit),
  }
})

answer(caseApi.goods, ({ id, ...query }, visit) =>
  paged(
    goodsOf(id - 1, visit).map((goods) => ({ goods: goodsRow(goods, visit) })),
    query,
  ),
)
