/*
 * Runs the signing of a contract on a single route, which serves as both form and result. The last
 * application is loaded first, and `outcomeOf` decides whether its result is shown or the form. A
 * person starts without company fields; if the mall asks for them, `send` sets `isCompanyMissing`,
 * and `fields` adds `companyFields` for the next attempt.
 */
import { h, ref } from 'vue'
import { defineApplication, type Outcome } from '@/modules/application/defineApplication'
import type { FieldFor } from '@/modules/form/fieldTypes'
import { formatAddress } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { isInstallAddons } from '@/utils/mall/addons'
import { withQuery } from '@/utils/page/withQuery'
import { accepted, successText } from '@/utils/server/failure'
import { $form } from '@/utils/values/form'
import { SignStatus, solmarekApi, type Application, type Standing } from './api'
import SigningHead from './SigningHead.vue'

const route = '/plugins3/solmarek/signingProcess'

/**
 * Undefined means that there is no result to show, so the form appears. That covers a person who
 * has never applied as well as a status outside `SignStatus`.
 */
function outcomeOf({ sign_status, reason, mobile }: Standing): Outcome | undefined {
  switch (sign_status) {
    case SignStatus.rejected:
      return {
        look: 'failed',
        title: '您的签约未通过！',
        text: reason,
        buttons: [{ name: '重新申请', again: true }],
      }
    // The number is shown with its middle hidden, such as 138****0001.
    case SignStatus.contractSent:
      return {
        look: 'waiting',
        title: '合同将发送到您的手机',
        amount: $form.formatTel(mobile),
        text: '请注意查收！',
      }
    case SignStatus.passed:
      return { look: 'done', title: '您的申请已通过', buttons: [{ name: '知道了' }] }
    default:
      return undefined
  }
}

/**
 * Builds a check that answers with a message when the text is too long and with undefined when it
 * passes. With a limit of 20, 20 characters pass and 21 don't. `length` counts UTF-16 units, so a
 * rare character may count as two.
 */
const atMost = (limit: number, what: string) => (text: string) =>
  text.length > limit ? `${what}不能超过${limit}个字符` : undefined

/**
 * Both the length and the alphabet count: 91330106ma2h00000x has 18 characters but is refused for
 * its lower-case letters.
 */
const checkCreditCode = (code: string) =>
  /^[\dA-Z]{18}$/.test(code) ? undefined : '企业信用代码必须为18位，由数字或大写英文字母组成'

/**
 * Blank values for the whole form, so that a field which the last application lacks still starts
 * as a text.
 */
const none: Application = {
  name: '',
  mobile: '',
  code: '',
  company_name: '',
  company_credit_code: '',
  corporation: '',
  corporation_phone: '',
  business_license: '',
}

/**
 * `satisfies` checks the field names against `Application` while keeping the literal types of the
 * entries.
 */
const companyFields = [
  {
    name: 'company_name',
    kind: 'text',
    label: '企业名称',
    required: '请输入企业名称',
    check: atMost(20, '企业名称'),
  },
  {
    name: 'company_credit_code',
    kind: 'account',
    label: '企业信用代码',
    required: '请输入企业信用代码',
    check: checkCreditCode,
  },
  {
    name: 'corporation',
    kind: 'text',
    label: '企业法人',
    required: '请输入企业法人',
    check: atMost(20, '企业法人'),
  },
  {
    name: 'corporation_phone',
    kind: 'text',
    label: '法人联系方式',
    required: '请输入法人联系方式',
    check: atMost(30, '法人联系方式'),
  },
  { name: 'business_license', kind: 'picture', label: '营业执照', required: '请上传营业执照' },
] satisfies FieldFor<Application>[]

/** With a `sign_status` in its address the page asks anew, whatever became of the last application. */
export default withQuery({ sign_status: '' }, ({ sign_status }) => {
  /** The server has asked for the company's fields. */
  const isCompanyMissing = ref(false)

  return defineApplication({
    title: '电子签约',
    pages: { form: route, result: route, again: 'sign_status' },
    // Without the add-on nothing is requested, and the empty standing leads to a blank form.
    load: async (): Promise<Standing> =>
      isInstallAddons('Solmarek') ? solmarekApi.application({}, { showLoading: true }) : {},
    outcome: (standing) => (sign_status ? undefined : outcomeOf(standing)),
    panel: (standing) => h(SigningHead, { standing }),
    // The order matters: the last application overrides the blanks, and `code` comes last so that
    // an earlier verification code isn't filled in again.
    values: (standing) => ({ ...none, ...standing, code: '' }),
    // The company's fields appear either after a refusal during this visit or because the last
    // application was already a company's.
    fields: ({ mobile }, { is_open_company }) => [
      { name: 'name', kind: 'text', label: '真实姓名', required: '请输入真实姓名' },
      { name: 'mobile', kind: 'mobile', label: '手机号', required: '请输入手机号' },
      {
        name: 'code',
        kind: 'code',
        label: '验证码',
        required: '请输入验证码',
        button: { mobile, requestData: { sms_type: 'solmarek' } },
      },
      ...(isCompanyMissing.value || is_open_company === 1 ? companyFields : []),
    ],
    agreement: {
      title: '签约协议',
      required: '请同意协议后提交',
      opens: ({ agreement_id: id }) =>
        formatAddress({
          route: '/plugins/pages/privacyPolicy/privacyPolicy',
          query: { type: 'solmarek', id },
        }),
    },
    submitText: '确认提交',
    // Takes the raw reply because code 1 with `is_open_company` is a request for more, not a plain
    // failure. It returns false then, and the form stays open with the added fields.
    async send(application) {
      const reply = await solmarekApi.apply.reply(application, { showLoading: true })
      if (reply.code === 1 && reply.data?.is_open_company) {
        isCompanyMissing.value = true
        toast(reply.msg)
        return false
      }
      // Comes before the toast, so that the success text is shown only once the reply has been
      // accepted.
      await accepted(reply)
      toast(successText(reply))
      return undefined
    },
  })
})
