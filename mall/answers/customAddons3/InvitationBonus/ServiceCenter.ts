import { AuditStatus, invitationBonusApi } from '@/routes/customAddons3/InvitationBonus/api'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { readCents } from '../../../engine/format'
import { bindings, centreApplications, complaints } from '../../../stock/people/centreMembers'
import { people } from '../../../stock/people/people'
import { regions } from '../../../stock/regions'
import {
  centreWallet,
  ownCentre,
  rewardIncome,
  serviceCentres,
  type ServiceCentre,
} from '../../../stock/shops/serviceCentres'

const folder = '/customAddons3/InvitationBonus'
sample(`${folder}/serviceCenter/index`, {}, { title: '申请服务中心' })
sample(`${folder}/serviceCenter/index`, {}, { as: 'newcomer' })
sample(`${folder}/serviceCenter/toApply`)
sample(`${folder}/serviceCenter/applyPending`)
sample(`${folder}/serviceCenter/applyPending`, {}, { as: 'promoter' })
sample(`${folder}/serviceCenter/list`, {}, { title: '服务中心' })
sample(`${folder}/serviceCenter/list`, {}, { as: 'newcomer' })
sample(`${folder}/serviceCenter/bindingRecord`)
sample(`${folder}/serviceCenter/detail`, {}, { as: 'promoter' })
sample(`${folder}/serviceCenter/toComplaint`, { id: 1 })
sample(`${folder}/withdraw/edit`, { from: 2 }, { as: 'promoter' })

answer(invitationBonusApi.getUserStatus, (_, visit) => {
  const { user_id, level } = visit.user
  const centre = ownCentre(visit)
  if (centre) {
    const { ownerId: _, num: __, ...detail } = centre
    return { audit_status: AuditStatus.approved, is_audit: 1, detail }
  }
  if (level < 2) return { dialog_status: 1 }
  const { step, form, refusedFor } = visit.of(centreApplications).of(user_id)
  switch (step) {
    case ApplyStep.none:
      return { is_jump_audit: 1 }
    case ApplyStep.refused:
      return { audit_status: AuditStatus.refused, is_audit: 1, detail: { ...form, desc: refusedFor } }
    default:
      return { audit_status: AuditStatus.waiting, is_audit: 1 }
  }
})

answer(invitationBonusApi.applyForAudit, (form, visit) => {
  if (ownCentre(visit)) refuse('您已是服务中心')
  visit.of(centreApplications).apply(visit.user.user_id, form)
  return null
})

answer(invitationBonusApi.editServiceCenterDetail, (form, visit) => {
  const { id, ...fields } = form
  const centre = ownCentre(visit)
  if (centre?.id !== id) refuse('服务中心不存在')
  const nameOf = (region: number | '') => regions.find((one) => one.id === region)?.name
  Object.assign(centre, fields, {
    province_name: nameOf(fields.province_id),
    city_name: nameOf(fields.city_id) ?? refuse('请选择服务中心地址'),
    // Some cities have no districts.
    area_name: nameOf(fields.area_id),
  })
  return null
})

// --- whom it looks after ---
const rowOf = (centre: ServiceCentre, visit: Visit) => {
  const owner = visit.of(people).known(centre.ownerId)
  const { id, name, province_name, city_name, area_name, address, nickname, mobile } = centre
  return {
    id,
    name,
    province_name,
    city_name,
    area_name,
    address,
    user: {
      id: centre.ownerId,
      nickname: owner?.nickname ?? nickname,
      avatar_url: owner?.avatar_url,
      mobile,
    },
  }
}
const findCentre = (id: unknown, visit: Visit) =>
  visit.of(serviceCentres).find((centre) => centre.id === Number(id)) ?? refuse('服务中心不存在')

answer(
  invitationBonusApi.getServiceCenterList,
  ({ keyword = '', province_id, city_id, area_id, ...page }, visit) => {
    const isIn = (centre: ServiceCentre) =>
      (!province_id || centre.province_id === province_id) &&
      (!city_id || centre.city_id === city_id) &&
      (!area_id || centre.area_id === area_id)
    const found = visit.of(serviceCentres).filter((centre) => isIn(centre) && centre.name.includes(keyword))
    const bound = visit.of(bindings).centreOf(visit.user.user_id)
    return {
      ...paged(
        found.map((centre) => rowOf(centre, visit)),
        page,
      ),
      user_bind: bound ? rowOf(findCentre(bound, visit), visit) : null,
    }
  },
)

answer(invitationBonusApi.bindServiceCenter, ({ center_id }, visit) => {
  const isFirst = !visit.of(bindings).centreOf(visit.user.user_id)
  visit.of(bindings).ask(visit.user.user_id, findCentre(center_id, visit).id)
  visit.msg = isFirst ? '绑定成功' : '已提交，请等待审核'
  return null
})

answer(invitationBonusApi.getBindAuditLog, (page, visit) => {
  const kept = visit.of(bindings)
  const rows = kept.of(visit.user.user_id).map((binding) => {
    const { id: _, user, ...serviceCenter } = rowOf(findCentre(binding.centreId, visit), visit)
    return {
      status: binding.isRefused ? -1 : kept.isWaiting(binding) ? 0 : 1,
      created_at: Math.floor(binding.at / 1000),
      afterUser: user,
      serviceCenter,
    }
  })
  return paged(rows, page)
})

answer(invitationBonusApi.toComplaint, ({ desc, img }, visit) => {
  if (!desc.trim()) refuse('请输入投诉内容')
  visit.of(complaints).unshift({ userId: visit.user.user_id, at: visit.now, desc, img })
  return null
})

answer(invitationBonusApi.getComplaintList, (page, visit) =>
  paged(
    visit
      .of(complaints)
      .filter(({ userId }) => userId === visit.user.user_id)
      .map(({ desc, img, at }) => ({ desc, img, created_at: Math.floor(at / 1000) })),
    page,
  ),
)

answer(invitationBonusApi.toWithdraw, ({ price, bank_account, pic_list }, visit) => {
  if (!ownCentre(visit)) refuse('您还不是服务中心')
  if (!bank_account) refuse('请添加银行卡')
  if (!pic_list.length) refuse('请上传图片')
  const cents = readCents(price)
  if (!(cents > 0)) refuse('请输入正确的金额')
  visit
    .of(centreWallet)
    .debit(visit.user.user_id, rewardIncome, cents, '提现到银行卡', { kind: 'withdrawal' })
  visit.msg = '提现申请已提交'
  return null
})
