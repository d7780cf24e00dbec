import type { GroupMember } from '@/editions/groupBuy/api'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface RebateActivity {
  id: number
  activity_name: string
  activity_pic: string
  group_price: Amount
  /** People in a group. */
  group_size: number
}

/** The goods at its price for groups, with the activity that sells it. */
interface RebateGoods extends GoodsRecord {
  activity_name: string
  activity_desc: string
  group_price: Amount
  /** HTML of the agreement that buyers accept. */
  promote_code_agree?: string
  /** 1: the person has accepted it. */
  is_agreed: number
  /** What buyers have to confirm. */
  group_check_content?: string
}

interface RebateGroup {
  groupData?: Partial<Omit<RebateActivity, 'group_size'> & { surplus_size: number }>
  open_group_id: number
  order_status: number
  group_user_list?: GroupMember[]
  /** The mall's own code that leads to the group. */
  qrcode_img?: string
}

interface JoinedActivity {
  order_id: number
  order_status: number
  order_status_text: string
  activity_name: string
  activity_pic: string
  group_price: Amount
  created_at: string
}

interface Award {
  id: number
  goods_name: string
  cover_pic: string
  activity_name: string
  /** 1: it has been redeemed. */
  is_receive: number
}

interface Question {
  id: number
  title: string
  options: { id: number; text: string }[]
}

export const rebateApi = coreApi('group-buy-rebate/v1', {
  activities: get<PageQuery, PageList<RebateActivity>>('activity/list'),
  activity: getRecord<{ active_id: number }, RebateGoods>('activity/detail'),
  agree: post<{ active_id: number }, null>('activity/agree'),
  joined: get<PageQuery, PageList<JoinedActivity>>('activity/joined'),
  group: getRecord<{ order_id: number }, RebateGroup>('order/group'),
  awards: get<PageQuery, PageList<Award>>('draw/list'),
  previewAward: post<SubmitRequest, OrderPreview>('draw/preview'),
  redeem: post<SubmitRequest, CreatedOrder>('draw/redeem'),
  /** Nothing for who has answered. */
  question: get<{}, Question | null>('question/index'),
  /** Says whether it was right, and why. */
  answer: post<{ id: number; option_id: number }, { tips: string }>('question/answer'),
})
