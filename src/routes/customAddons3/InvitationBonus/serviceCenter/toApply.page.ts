import { defineApplication } from '@/modules/application/defineApplication'
import { invitationBonusApi } from '../api'
import { centreFields, formOf, regionIdsOf, regionNamesOf } from './centreForm'
import { folder } from './folder'

export default defineApplication({
  title: '申请服务中心',
  pages: { form: `${folder}/toApply`, result: `${folder}/applyPending` },
  load: () => invitationBonusApi.getUserStatus(),
  values: ({ detail }) => formOf(detail ?? {}),
  fields: () => centreFields({ name: '服务中心名称不能为空', region: '请选择地址', towns: true }),
  async send(form) {
    const { region, ...centre } = form
    const names = regionNamesOf(form)
    await invitationBonusApi.applyForAudit(
      {
        ...centre,
        ...regionIdsOf(form),
        ...names,
        addressInfo: Object.values(names).join(' '),
        town: region?.town,
        town_id: region?.town_id,
        street_id: region?.town_id,
        community: '',
        community_id: '',
      },
      { showLoading: true },
    )
  },
})
