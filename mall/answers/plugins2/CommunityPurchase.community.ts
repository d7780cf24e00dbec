import { communityGoodsApi, leaderApi } from '@/routes/plugins2/CommunityPurchase/api'
import { EntryMode } from '@/utils/api/records/recruitment'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { categoryReply } from '../../stock/goods/categoryReply'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { leaderApplications } from '../../stock/shops/communityPoint'
import { smsCodes } from '../../stock/people/smsCodes'

sample('/plugins2/CommunityPurchase/index', {}, { title: '团长招募' })
sample('/plugins2/CommunityPurchase/agreement')
sample('/plugins2/CommunityPurchase/storeRecruit')
sample('/plugins2/CommunityPurchase/classify', {}, { title: '社区团购' })

answer(leaderApi.detail, (_, visit) => {
  const { step, form, refusedFor } = visit.of(leaderApplications).of(visit.user.user_id)
  return step ? { ...form, apply_status: step, check_remark: refusedFor } : null
})

answer(leaderApi.offer, () => ({
  recruit_content:
    '<img src="/static/banner/group.svg"><h3>把小区的自提点开在您家门口</h3><p>邻居下单，商城送到您这里；每核销一单，您都有一份佣金。</p>',
  mode: EntryMode.free,
  is_can_enter: 1,
  recruit_btn_text: '申请成为团长',
  dow_center_agreement:
    '<h3>社区团长服务协议</h3><p>1. 妥善保管邻居的包裹，凭核销码交付。</p><p>2. 佣金在订单核销后结算。</p>',
}))

answer(leaderApi.submit, (form, visit) => {
  visit.of(smsCodes).use(form.shop_mobile, form.vcode)
  visit.of(leaderApplications).apply(visit.user.user_id, form)
  visit.msg = '提交成功'
  return null
})

/** What neighbours order together: tea, and what there is to eat. */
const shelves = [1, 6]

answer(communityGoodsApi.categoryTree, (_, visit) =>
  visit
    .of(catalogue)
    .categoryTree(0)
    .filter(({ id }) => shelves.includes(id))
    .map(categoryReply),
)

answer(communityGoodsApi.list, ({ cate_id, ...page }, visit) => {
  const wanted = Number(cate_id) ? [Number(cate_id)] : shelves
  const found = wanted.flatMap((categoryId) => visit.of(catalogue).search({ categoryId }))
  return paged(
    found.map((goods) => goodsRow(goods, visit)),
    page,
  )
})
