import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { ProofKind, realProofApi } from './api'
import { pages, resultOf } from './proof'

/** Opened for an upgrade, it also takes the company of somebody who has only proven who they are themselves. */
export default withQuery({ enterprise_upgrade: 0 }, ({ enterprise_upgrade }) =>
  defineApplication({
    title: '企业认证',
    pages: { form: pages.company, result: pages.result },
    load: () => realProofApi.proof(),
    outcome: (proof) =>
      enterprise_upgrade === 1 && proof.auth_type !== ProofKind.company ? undefined : resultOf(proof),
    values: ({ company_name = '', credit_code = '', legal_name = '', legal_id_card = '' }) => ({
      company_name,
      credit_code,
      legal_name,
      legal_id_card,
      license_pic: '',
    }),
    fields: () => [
      { name: 'company_name', kind: 'text', label: '企业名称', required: '请输入企业名称' },
      {
        name: 'credit_code',
        kind: 'account',
        label: '统一社会信用代码',
        required: '请输入统一社会信用代码',
        check: (code) => (/^[\dA-Z]{18}$/i.test(code) ? undefined : '请输入正确的统一社会信用代码'),
      },
      { name: 'legal_name', kind: 'text', label: '法人姓名', required: '请输入法人姓名' },
      { name: 'legal_id_card', kind: 'idCard', label: '法人身份证号', required: '请输入法人身份证号' },
      { name: 'license_pic', kind: 'picture', label: '营业执照', required: '请上传营业执照' },
    ],
    async send(company) {
      const credit_code = company.credit_code.toUpperCase()
      await realProofApi.proveCompany({ ...company, credit_code }, { showLoading: true })
    },
  }),
)
