import { prizeRow } from '@/modules/records/prizeRow'
import { filled, personOf, withUnit } from '@/modules/records/recordParts'
import type { Action, RecordLines } from '@/modules/records/types'
import { callPhone } from '@/platform/phoneCall'
import { handleTime } from '@/utils/values/dates'
import type { Client, ClientHead, Target, TeamBonus } from './calls'

/** Stands beside the name of who has reached their target. */
export const targetMark = ({ is_thaw, is_show_target }: Target) =>
  is_thaw === 1 && is_show_target === 1 ? '已达标' : ''

/** What an order of the team has brought. */
export const teamBonusRow = ({ buyuser, ...bonus }: TeamBonus) => ({
  ...prizeRow.client({ buyuser }, bonus, 'index'),
  lines: filled({
    商品名称: { text: bonus.goods_name, isBrief: true },
    订单金额: withUnit(bonus.money),
    分红金额: { text: withUnit(bonus.bonus_money), tone: 'good' },
    订单编号: bonus.order_no,
    下单时间: handleTime(bonus.created_at),
  } satisfies RecordLines),
})

/** What somebody has bought, as far as the mall tells. */
export const boughtFigures = ({ order_num, order_money }: Pick<Client, 'order_num' | 'order_money'>) =>
  [
    { title: '订单数量(个)', value: order_num },
    { title: '消费金额(元)', value: order_money },
  ].filter(({ value }) => value !== undefined && value !== null)

/** A client with what they have bought; `member` says whether they may be phoned. */
export function clientRow({ user, ...client }: Client, member: Pick<ClientHead, 'callPhone'>) {
  const { avatar_url, mobile } = user ?? {}
  const call: Action[] = mobile ? [{ name: '拨打电话', run: () => callPhone(mobile) }] : []
  return {
    person: personOf({ ...client, avatar_url }, `身份: ${client.level_name ?? ''}`, mobile),
    figures: boughtFigures(client),
    actions: member.callPhone === 1 ? call : [],
  }
}
