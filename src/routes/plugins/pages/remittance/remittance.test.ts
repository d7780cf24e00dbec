import { expect, it } from 'vitest'
import { openPage } from '@/platform/pages'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { huifuAccounts } from '@mall/stock/money/huifuAccounts'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { huifuSigningApi } from './api'

const signingPage = '/plugins/pages/remittance/index'

/** Types what is wrong or missing until nothing is, and answers what was said of it. */
async function mend(app: OpenApp, steps: [field: string, answer: string][]) {
  const said: string[] = []
  const before = app.mall.callsOf(huifuSigningApi.enterprisesAccount).length
  for (const [field, answer] of steps) {
    await app.tap('确认提交')
    said.push(document.querySelector('.van-toast__text')?.textContent ?? '')
    await app.wait(2500)
    if (answer === 'tap') {
      await app.tap(field)
      await app.tap('确认')
    } else await app.type(field, answer)
  }
  expect(app.mall.callsOf(huifuSigningApi.enterprisesAccount)).toHaveLength(before)
  return said
}

it('checks a company in the order of its fields, and opens its account with an end date of 0 for what holds for good', async () => {
  const mall = new Mall()
  mall.of(huifuAccounts).set(demoPeople.shopper.user_id, { sel_sign_type: ['1'] })
  const app = await openApp(signingPage, { as: 'shopper', mall })
  expect(app.has('个人')).toBe(false)

  const said = await mend(app, [
    ['请输入联系人姓名', '张San'],
    ['联系人姓名', '张三'],
    ['请输入手机号', '12345678901'],
    ['联系人手机号', '13800000009'],
    ['请输入企业用户名称', '杭州 小满'],
    ['企业用户名称', '杭州小满食品科技发展有限公司3店'],
    ['请输入统一社会信用代码', '91-33'],
    ['统一社会信用代码', '91330106MA2H00000X'],
    ['请选择证件有效期类型', 'tap'],
    ['请选择证件有效期(开始)', 'tap'],
    ['请选择注册地址', 'tap'],
    ['请输入法人姓名', 'Li'],
    ['法人姓名', '李四'],
    ['请输入法人身份证号码', '#'],
    ['法人身份证号码', '11010519491231002X'],
    ['请选择法人证件有效期类型', 'tap'],
    ['请选择法人证件有效期(开始)', 'tap'],
  ])
  expect(said).toEqual([
    '请输入联系人姓名',
    '联系人姓名只能输入中文',
    '请输入手机号',
    '请输入正确的手机号',
    '请输入企业用户名称',
    '企业用户名称只能输入数字、汉字',
    '请输入统一社会信用代码',
    '营业执照编号只能输入数字、字母',
    '请选择证件有效期类型',
    '请选择证件有效期起始日期',
    '请选择注册地址',
    '请输入法人姓名',
    '法人姓名只能输入中文',
    '请输入法人身份证号码',
    '法人身份证号码只能输入数字、字母',
    '请选择法人证件有效期类型',
    '请选择法人证件有效期起始日期',
  ])
  await app.tap('确认提交')
  expect(app.text).toContain('绑定成功')
  expect(app.text).toContain('编辑信息')
  expect(mall.callsOf(huifuSigningApi.enterprisesAccount)[0]?.query).toMatchObject({
    license_validity_type: '1',
    license_begin_date: '20270101',
    license_end_date: 0,
    reg_prov_name: '浙江省',
    reg_area_name: '杭州市',
  })
})

it('keeps a company that was looked up, locks who it is, and sends only what an edit changed', async () => {
  const app = await openApp(signingPage, { as: 'shopper' })
  await app.type('请输入真实姓名', '林小满')
  await app.tap('已有汇付账号')
  await app.type('请输入汇付ID', '404')
  await app.tap('确认提交')
  expect(app.text).toContain('没有查询到该账号的信息')
  await app.type('汇付ID', '66662')
  await app.tap('确认提交')

  expect(app.text).toContain('杭州小满食品有限公司')
  expect(app.has('个人')).toBe(false)
  await app.tap('确认提交')
  expect(app.mall.callsOf(huifuSigningApi.enterprisesAccount)[0]?.query).toMatchObject({
    huifu_id: '66662',
    legal_cert_end_date: '20390301',
  })

  await app.tap('编辑信息')
  expect(app.find('企业用户名称').closest('.van-field')?.querySelector('input')?.disabled).toBe(true)
  await app.type('详细地址', '')
  await app.tap('保存')
  expect(app.text).toContain('请输入详细地址')
  await app.tap('取消')
  expect(app.text).toContain('文三路 478 号')

  await app.tap('编辑信息')
  await app.type('详细地址', '文二路 1 号')
  app.mall.refuseNext(huifuSigningApi.editEnterprisesAccount, '地址有误')
  await app.tap('保存')
  expect(app.text).toContain('地址有误')
  await app.tap('保存')
  expect(app.text).toContain('保存成功')
  const sent = app.mall.callsOf(huifuSigningApi.editEnterprisesAccount)[1]?.query ?? {}
  expect(Object.keys(sent)).toHaveLength(12)
  expect(sent).toMatchObject({ license_end_date: '0', reg_detail: '文二路 1 号' })
  expect(app.text).toContain('编辑信息')
})

it('keeps the province and city of a company whose region has no district', async () => {
  answer(huifuSigningApi.getAccountInfo, () => ({
    enterprises: {
      id: 1,
      contact_mobile: '13800000001',
      license_validity_type: '1',
      license_begin_date: '20200101',
      legal_cert_validity_type: '1',
      legal_cert_begin_date: '20200101',
      reg_prov_id: 33,
      reg_area_id: 3301,
      reg_detail: '文三路 478 号',
    },
  }))
  const app = await openApp(signingPage, { as: 'shopper' })
  await app.tap('编辑信息')
  await app.tap('保存')
  const sent = app.mall.callsOf(huifuSigningApi.editEnterprisesAccount)[0]?.query
  expect(sent).toMatchObject({ reg_prov_id: 33, reg_area_id: 3301 })
  expect(sent).not.toHaveProperty('reg_district_id')
  expect(sent).not.toHaveProperty('contact_name')
})

it('signs one bank card to an account, and takes it off again', async () => {
  const app = await openApp(signingPage, { as: 'promoter' })
  await app.tap('删除')
  await app.tap('确定')
  await app.tap('添加银行卡')
  expect(app.text).toContain('330106199001010011')
  await app.type('请输入银行卡号', '6222021202048888')
  await app.tap('确认')
  expect(app.text).toContain('请选择开户地区')
  await app.tap('请选择开户地区', 1)
  await app.tap('确认')
  expect(app.text).toContain('浙江省 杭州市')
  await app.tap('确认')
  await app.tap('回到个人信息')
  expect(app.route).toBe(signingPage)
  expect(app.text).toContain('卡号：6222021202048888')
  expect(app.has('添加银行卡')).toBe(false)
})

it('finds a company’s bank by its name', async () => {
  const app = await openApp('/plugins/pages/remittance/bankCard?type=2', { as: 'promoter' })
  await app.type('请输入开户行名称', '江南')
  await app.tap('江南银行杭州分行')
  expect(app.has('江南银行宁波分行')).toBe(false)
  expect(app.text).toContain('江南银行杭州分行')
})

it('hands back as many pictures for a withdrawal as the mall takes', async () => {
  let handed: unknown
  const app = await openApp('/', { as: 'shopper' })
  openPage(
    '/plugins/pages/remittance/cashImage',
    { list: ['/a.png', '/b.png'] },
    { on: { update: (list) => (handed = list) } },
  )
  await app.settle()
  await addPicture(app, 'c.png', '上传图片')
  expect(app.has('上传图片')).toBe(false)
  await app.tap('确定')
  expect(handed).toEqual(['/a.png', '/b.png', expect.stringContaining('/static/upload/')])
})
