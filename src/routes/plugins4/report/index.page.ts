import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { reportApi, type Report } from './api'

/** Reports what somebody has written; `from` says where it stands: "goods" for a comment. */
export default withQuery({ id: 0, from: 'goods' }, ({ id, from }) =>
  defineApplication({
    title: '举报',
    load: () => reportApi.reasons({ from }),
    values: (): Report => ({ reason_id: 0, content: '', images: [] }),
    fields: (_, { list }) => [
      {
        name: 'reason_id',
        kind: 'radio',
        label: '举报原因',
        options: list.map(({ id: value, name: text }) => ({ value, text })),
        required: '请选择举报原因',
      },
      { name: 'content', kind: 'textarea', label: '补充说明', placeholder: '选填', maxlength: 200 },
      { name: 'images', kind: 'pictures', label: '图片凭证', limit: 6 },
    ],
    async send(report) {
      await reportApi.submit({ ...report, id, from }, { showDone: true })
    },
  }),
)
