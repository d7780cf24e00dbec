/*
 * Answers the pages on which a member applies to run a channel store and follows the subsidies
 * that it earns. Applications are kept by user in a slice of the mall's state: apply writes to it,
 * and the centre and the standing read the step back and translate it through states. Subsidies
 * are not stored but computed from the visitor's team orders.
 */
import {
  AuditStatus,
  channelStoreApi,
  type ChannelStoreApplication,
  type ConfiguredRow,
} from '@/routes/customAddons1/ChannelStoreSupplement/api'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer, slice } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { Applications } from '../../stock/people/applications'
import { demoPeople } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

const folder = '/customAddons1/ChannelStoreSupplement'
sample(`${folder}/index`, {}, { as: 'promoter' })
sample(`${folder}/apply`)
// Whose papers were refused.
sample(`${folder}/apply`, {}, { as: 'promoter' })

/**
 * Shared by the reward records and the sum for yesterday, so both use the same 6 per cent: 600
 * cents on an order of 10000.
 */
const subsidyOf = ({ cents }: TeamOrder) => perCent(cents, 6)
const subsidies = rewards(teamOrdersOf, subsidyOf)

/**
 * The state starts with one application, so that the promoter can see a refusal with its reason
 * and correct the form already filled in.
 */
const applications = slice((mall) => {
  const seeded = new Applications<ChannelStoreApplication & { id: number }>(() => true, mall)
  const { user_id, mobile } = demoPeople.promoter
  seeded.apply(user_id, {
    id: 1,
    id_card_front: '/static/addons/RealAuth/front_crad.png',
    id_card_back: '/static/addons/RealAuth/reverse_crad.png',
    business_license: '/static/certificate/business.svg',
    door_photo: '/static/store/启航茶铺.svg',
    regionAddress: '浙江省杭州市西湖区文三路478号',
    latitude: 30.2797,
    longitude: 120.1255,
    detail: '1 层 102 室',
    contact: '周启航',
    mobile,
    hours: '09:00~21:00',
  })
  // Follows the apply above, since it is that application which is refused.
  seeded.refuse(user_id, '营业执照照片不清晰，请重新上传')
  return seeded
})

/**
 * Sent along with the standing, so the page learns its text fields from the reply. The keys match
 * those of the seeded application.
 */
const formItems: ConfiguredRow[] = [
  { key: 'regionAddress', label: '经营地区', placeholder: '请选择经营地区', type: 'text' },
  { key: 'detail', label: '详细地址', placeholder: '请输入楼层和门牌号', type: 'text', maxlength: 50 },
  { key: 'contact', label: '联系人', placeholder: '请输入联系人姓名', type: 'text', maxlength: 10 },
  { key: 'mobile', label: '联系电话', placeholder: '请输入联系电话', type: 'tel', maxlength: 11 },
  { key: 'hours', label: '营业时间', placeholder: '请选择营业时间', type: 'time-range' },
]

/**
 * Translates the steps of the shared application stock into the numbers of this api. A step that
 * is added there needs an entry here.
 */
const states = {
  [ApplyStep.none]: AuditStatus.none,
  [ApplyStep.underReview]: AuditStatus.waiting,
  [ApplyStep.approved]: AuditStatus.passed,
  [ApplyStep.refused]: AuditStatus.rejected,
}

answer(channelStoreApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url, level_name } = visit.user
  const { settled, unsettled, total } = subsidies.sums(visit)
  // The day is counted back from now, not from midnight: at 15:00 it covers orders from after
  // 15:00 two days ago up to and including 15:00 one day ago.
  const yesterday = teamOrdersOf(visit).filter(
    ({ at }) => at > visit.now - 2 * dayMs && at <= visit.now - dayMs,
  )
  // Mind the names: frozen_price carries the unsettled sum, total_price the settled one, and
  // total_income both as reported by sums.
  return {
    user_id,
    nickname,
    avatar_url,
    level_name,
    check_status: states[visit.of(applications).of(user_id).step],
    frozen_price: unsettled,
    total_price: settled,
    yesterday_price: priceText(sumOf(yesterday, subsidyOf)),
    total_income: total,
  }
})

// The page asks for 1 to see unsettled and 2 to see settled subsidies. Ids are numbered before
// paging, so they run on from one page to the next.
answer(channelStoreApi.subsidies, ({ status, ...page }, visit) =>
  paged(
    subsidies.records(visit, status, { unsettled: 1, settled: 2 }).map((order, index) => ({
      id: index + 1,
      user_id: order.buyer.id,
      nickname: order.buyer.nickname,
      avatar_url: order.buyer.avatar_url,
      created_at: order.time,
      goods_name: order.goods_name,
      goods_price: order.price,
      change_num: order.amount,
      order_no: order.no,
      source_text: '渠道店订单补贴',
    })),
    page,
  ),
)

// Sends the form back with the state and the reason for a refusal, so the page can fill it in
// again.
answer(channelStoreApi.standing, (_, visit) => {
  const applied = visit.of(applications).of(visit.user.user_id)
  return {
    auditStatus: states[applied.step],
    remark: applied.refusedFor,
    is_manual_address: 0,
    formItems,
    application: applied.form,
  }
})

answer(channelStoreApi.apply, (application, visit) => {
  // The id is written after the spread, so it is 0 whatever the request brings along.
  visit.of(applications).apply(visit.user.user_id, { ...application, id: 0 })
  visit.msg = '提交成功'
  return null
})
