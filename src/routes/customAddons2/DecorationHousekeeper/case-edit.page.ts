import { h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { sendOnce } from '@/utils/server/sendOnce'
import { withQuery } from '@/utils/page/withQuery'
import { housekeeperApi, type CaseRecord, type Picture } from './api'
import PictureRecords from './PictureRecords.vue'

const CasePictures = (field: { modelValue: Picture[] }) =>
  h(PictureRecords, { ...field, uploadedText: () => '上传成功' })

export default withQuery({ agent_id: 0, id: 0 }, ({ agent_id, id }) => {
  const page = usePage()
  const save = (work: CaseRecord) => housekeeperApi.saveCase(work, { showLoading: true })
  const findAdded = async ({ introduce, images }: CaseRecord) => {
    const { list = [] } = await housekeeperApi.cases({ page: 1, limit: 10, agent_id })
    const picturesOf = (work: Pick<CaseRecord, 'images'>) => work.images?.map(({ pic_url }) => pic_url).join()
    return list.find((work) => work.introduce === introduce && picturesOf(work) === picturesOf({ images }))
  }
  const addCase = sendOnce(save, findAdded, (work, added) => save({ ...work, id: added.id }))
  return defineApplication({
    title: '编辑案例',
    load: async (): Promise<CaseRecord> =>
      id ? housekeeperApi.case({ id, agent_id }) : { id: '', agent_id },
    values: (work) => ({ introduce: '', images: [] as Picture[], ...work }),
    fields: () => [
      { name: 'introduce', kind: 'textarea', label: '案例介绍', placeholder: '请输入案例介绍...' },
      { name: 'images', kind: 'own', label: '案例图片', component: CasePictures },
    ],
    submitText: '保存',
    async send(work) {
      await (id ? save : addCase)(work)
      toast('修改成功')
      page.moveOnLater(2000, () => page.redirect('./case-list', { agent_id: work.agent_id }))
      return false
    },
  })
})
