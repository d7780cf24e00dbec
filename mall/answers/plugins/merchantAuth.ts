/*
 * Answers the merchant application page: one call gives the form with the member's stored
 * application, the other stores what was sent. Both use the `applications` map under the current
 * user's id, so sending again replaces the earlier application.
 */
import {
  AuditStatus,
  merchantAuthApi,
  type MerchantAuth,
  type MerchantData,
} from '@/routes/plugins/public/merchantAuth/api'
import { answer, slice } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins/public/merchantAuth/index', {}, { title: '商家认证' })

const applications = slice(() => new Map<number, MerchantData>())

const form_items: MerchantAuth['form_items'] = [
  { label: '店铺名称', model: 'store_name', type: 'text', placeholder: '请输入店铺名称', maxlength: 20 },
  { label: '联系人', model: 'contact', type: 'text', placeholder: '请输入联系人姓名', maxlength: 10 },
  { label: '联系电话', model: 'mobile', type: 'tel', placeholder: '请输入联系电话', maxlength: 11 },
  { label: '身份证号', model: 'id_number', type: 'idcard', placeholder: '请输入身份证号', maxlength: 18 },
  { label: '经营面积', model: 'area', type: 'digit', placeholder: '请输入经营面积' },
  { label: '经营类目', model: 'category', type: 'text', placeholder: '请输入经营类目', maxlength: 30 },
]

answer(merchantAuthApi.detail, (_, visit) => {
  const data = visit.of(applications).get(visit.user.user_id)
  // A stored application counts as waiting, and nothing here moves it to another state. Before the
  // first save the status is `none` and `data` is undefined, but the form fields are sent all the
  // same.
  return {
    audit_status: data ? AuditStatus.waiting : AuditStatus.none,
    progress: 0,
    only_store_info: 0,
    form_items,
    data,
    banner: ['/static/banner/partner-plain.svg'],
  }
})

answer(merchantAuthApi.save, (data, visit) => {
  visit.of(applications).set(visit.user.user_id, data)
  visit.msg = '提交成功'
  return null
})
