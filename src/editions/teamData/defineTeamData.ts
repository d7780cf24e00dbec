import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import PersonLine from '@/modules/records/PersonLine.vue'
import { personOf, withUnit } from '@/modules/records/recordParts'
import type { AnyLedgerList } from '@/modules/ledger/types'
import type { Action, Figure, RecordContent, Shown } from '@/modules/records/types'
import type { DateRange } from '@/components/calendar'
import { askModal } from '@/platform/modal'
import type { CallOptions } from '@/utils/server/contract'
import { handleTime } from '@/utils/values/dates'
import { $form } from '@/utils/values/form'
import { noAmount } from '@/utils/values/money'
import type {
  RangeKey,
  TeamFigures,
  TeamList,
  TeamMember,
  TeamMemberRow,
  TeamOrderList,
  TeamOrderRow,
  TeamQuery,
  TeamSummary,
  TotalKey,
} from './records'
import TeamPanels from './TeamPanels.vue'

type Labels<Key extends string> = Record<Key, string>

interface TeamTexts {
  title: string
  /** What the filter says while no days are chosen. */
  days: string
  totals: Labels<TotalKey>
  range: Labels<RangeKey>
}

interface TeamData<Info extends TeamSummary> {
  info(query: object, options?: CallOptions): Promise<Info>
  /** The lists wait for the summary. */
  infoFirst?: true
  texts(info: Partial<Info>): TeamTexts
  /** What stands beside the member's name, before the mobile. */
  marks?(info: Partial<Info>): Shown[]
  /** The button behind which the member finds who has brought them to the mall. */
  superior(info: Partial<Info>): Omit<Action, 'run'> | undefined
  tabs(info: Partial<Info>): { name: string; own: AnyLedgerList }[]
}

/** Without figures none of them is known. */
export function figuresOf<Key extends string>(
  labels: Labels<Key>,
  figures: TeamFigures<NoInfer<Key>> | undefined,
  colour?: string,
): Figure[] {
  return (Object.keys(labels) as Key[]).map((key) => ({
    title: labels[key],
    value: figures ? figures[key] || 0 : noAmount,
    colour: figures?.[`is_show_${key}_color`] ? colour : undefined,
  }))
}

/** With what stands for a name and a number that are missing. */
const named = (member: TeamMember | null | undefined, id: string) => ({
  ...member,
  nickname: member?.nickname || '平台',
  id: member?.id || id,
})

const maskedMobile = ({ mobile }: TeamMember) => `手机号：${$form.formatTel(mobile) || '--'}`

/** Somebody of the team, with their mobile where the mall tells of them at all. */
export function teamPerson(member: TeamMember = {}, level?: Shown, mobile = maskedMobile(member)) {
  const { mobile: number, created_at } = member
  return personOf(named(member, '0'), level, number || created_at ? mobile : undefined)
}

function showSuperior(superior: TeamMember | null | undefined) {
  const member = named(superior, '--')
  const person = personOf(member, member.level_name, maskedMobile(member))
  return askModal({
    title: '',
    content: () => h(PersonLine, { person }),
    confirmText: '确认',
    showCancel: false,
  })
}

type Call<Data> = (query: TeamQuery, options?: CallOptions) => Promise<Data>

export function teamList<Row>(
  list: Call<TeamList<Row>>,
  row: (row: Row, data: TeamList<Row>, info: Partial<TeamSummary>) => RecordContent,
) {
  return ledgerList({ query: { startDate: '', endDate: '' }, list, row })
}

const memberLabels = { total_order_num: '订单数量', total_product_amount: '销售金额' }

/** What each member of the team has brought. */
export const teamMembers = (list: Call<TeamList<TeamMemberRow>>, levelOf?: (member: TeamMember) => Shown) =>
  teamList(list, (member, _, { reduce_color }) => ({
    person: teamPerson(member, levelOf?.(member)),
    figures: figuresOf(memberLabels, member, reduce_color),
  }))

/** The orders of the team. */
export const teamOrders = (call: Call<TeamOrderList | null>) =>
  teamList(
    async (query, options): Promise<TeamList<TeamOrderRow>> => {
      const { order_list, statistics_data } = (await call(query, options)) ?? {}
      return { ...order_list, ...(statistics_data && { other_data: statistics_data }) }
    },
    ({ user = {}, ...order }) => ({
      person: { ...teamPerson(user, user.level_name), nickname: user.nickname, id: user.id ?? '' },
      lines: {
        订单编号: order.order_no,
        产品金额: withUnit(order.original_goods_price),
        订单业绩: withUnit(order.goods_price),
        商品运费: withUnit(order.shipping_money),
        支付时间: handleTime(order.pay_time),
        下单时间: handleTime(order.created_at),
      },
    }),
  )

/** How large a member's team is, what it has bought, and what of that falls into some days. */
export function defineTeamData<Info extends TeamSummary>(team: TeamData<Info>) {
  return defineLedger<object, TeamList<unknown>, Info>({
    title: (info) => team.texts(info).title,
    info: team.info,
    infoFirst: team.infoFirst,
    whenOff: 'notice',
    head(info) {
      const { user = {}, p_user } = info
      const superior = team.superior(info)
      return {
        person: personOf(named(user, '用户id'), ...(team.marks?.(info) ?? []), maskedMobile(user)),
        buttons: superior && [{ ...superior, needs: 'info' as const, run: () => showSuperior(p_user) }],
      }
    },
    panel(info, { other_data }, isCurrent) {
      const { totals, range: labels } = team.texts(info)
      return h(TeamPanels, {
        panels: [
          figuresOf(totals, info.total_data, info.reduce_color),
          figuresOf(labels, isCurrent ? other_data : undefined, info.reduce_color),
        ],
      })
    },
    tabs(info) {
      const { days: placeholder } = team.texts(info)
      const filters = [{ kind: 'range', placeholder, query: (days: DateRange) => ({ ...days }) }] as const
      return team.tabs(info).map(({ name, own }) => ({ name, own: { ...own, filters } }))
    },
    keepsFilters: true,
  })
}
