import { usualBirthday } from '@/components/wheels'
import { askForm } from '@/modules/form/askForm'
import { openBrowser } from '@/platform/browser'
import { askModal } from '@/platform/modal'
import { recordOf } from '@/utils/server/failure'
import { dayText } from '@/utils/values/dates'
import { cloudClinicApi, type CloudClinicUser, type Tester } from './api'

/** Has the mall look at who is tested, and opens the test, which lies outside the app. */
async function openTest(tester: Tester) {
  const { url } = await recordOf(cloudClinicApi.check(tester))
  openBrowser(url)
}

/** Asks first for what the mall doesn't know of who is tested. */
export async function startTest({ num, name, mobile, sex, birthday }: CloudClinicUser) {
  if (!num) return askModal({ content: '无检测次数', showCancel: false })
  const tester: Tester = {
    name: name || '',
    mobile: String(mobile || ''),
    sex: sex || 1,
    birthday: birthday || '',
  }
  if (name && mobile && birthday && sex) return openTest(tester)
  return askForm({
    title: '请完善检测人信息',
    submitText: '确定完善',
    values: tester,
    fields: [
      {
        name: 'name',
        kind: 'text',
        label: '姓名',
        placeholder: '请输入您的真实姓名',
        required: '姓名为必填项',
      },
      {
        name: 'mobile',
        kind: 'mobile',
        label: '手机号',
        placeholder: '请输入您的手机号',
        required: '手机号为必填项',
      },
      {
        name: 'sex',
        kind: 'radio',
        label: '性别',
        options: [
          { text: '男', value: 1 },
          { text: '女', value: 2 },
        ],
      },
      {
        name: 'birthday',
        kind: 'date',
        label: '生日',
        placeholder: '请选择您的生日',
        minDate: '1920-01-01',
        maxDate: dayText(new Date()),
        start: usualBirthday,
        required: '生日为必填项',
      },
    ],
    send: openTest,
  })
}
