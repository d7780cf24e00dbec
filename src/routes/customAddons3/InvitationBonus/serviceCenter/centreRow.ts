import { memberLine } from '@/modules/records/recordParts'
import type { RecordContent, Tone } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { AuditStatus, type BindAuditRow, type InvitationMember, type ServiceCentreRow } from '../api'
import { memberHead } from '../memberAssets'

type Place = Pick<ServiceCentreRow, 'province_name' | 'city_name' | 'area_name' | 'address'>

export const addressOf = ({ province_name, city_name, area_name, address }: Place) =>
  [province_name, city_name, area_name, address].map((part) => part || '--').join('')

const mobileOf = (member: InvitationMember) => member.mobile || '--'

export function centreRow({ user, name, ...place }: ServiceCentreRow): RecordContent {
  return {
    ...(user && memberHead(user)),
    lines: {
      联系方式: user ? mobileOf(user) : '',
      服务中心名称: name || '--',
      服务中心地址: addressOf(place),
    },
  }
}

const states: Record<number, { text: string; tone: Tone }> = {
  [AuditStatus.refused]: { text: '驳回', tone: 'bad' },
  [AuditStatus.waiting]: { text: '待审核', tone: 'waiting' },
  [AuditStatus.approved]: { text: '已绑定', tone: 'good' },
}

/** Somebody's wish to be looked after by a centre. */
export function bindingRow({ status, created_at, afterUser, user, ...row }: BindAuditRow): RecordContent {
  const centre = row.serviceCenter ?? row
  return {
    title: handleTime(created_at),
    status: states[status],
    lines: {
      运营用户: memberLine(afterUser, (name, id) => `${name || '--'}(ID${id || '--'})`) ?? '--',
      联系方式: [user, afterUser].flatMap((member) => (member ? [mobileOf(member)] : [])).join(' '),
      服务中心名称: centre.name || '--',
      服务中心地址: addressOf(centre),
    },
  }
}
