import { defineApplication } from '@/modules/application/defineApplication'
import { addonCalls } from '@/utils/api/addons'
import type { DistributionInfo } from '@/utils/api/records/promotion'
import { accepted, logInFirst } from '@/utils/server/failure'

interface Programme {
  title?(info: Partial<DistributionInfo>): string | undefined
  /** The programme's calls; those of the plain one where it has none of its own. */
  calls?: Pick<typeof addonCalls.promotion.distribution, 'apply' | 'info'>
}

/** The form with which a member asks to join a distribution programme. */
export function defineDistributionApplication({
  title,
  calls = addonCalls.promotion.distribution,
}: Programme = {}) {
  return defineApplication({
    title: (info) => title?.(info) || '申请分销商',
    // Who isn't a member yet is refused the centre, with the agreement beside the refusal.
    load: async () => {
      const reply = await calls.info.reply()
      return (reply.code === logInFirst ? await accepted(reply) : reply.data) ?? {}
    },
    values: () => ({ name: '', mobile: '', remark: '' }),
    fields: () => [
      {
        name: 'name',
        kind: 'text',
        label: '姓名',
        placeholder: '请输入您的真实姓名',
        required: '请输入姓名',
      },
      {
        name: 'mobile',
        kind: 'mobile',
        label: '手机号',
        placeholder: '请输入您的手机号码',
        required: '请输入手机号',
      },
      { name: 'remark', kind: 'text', label: '备注', placeholder: '请输入备注' },
    ],
    agreement: { title: '分销协议', required: '请阅读并同意协议', text: ({ protocol }) => protocol },
    submitText: '确认提交',
    async send(application) {
      await calls.apply({ ...application }, { showLoading: true, showDone: true })
    },
  })
}
