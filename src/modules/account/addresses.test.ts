import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { openPage, useHanded } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { addressApi } from '@/routes/plugins/pages/settings/addressApi'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { acceptedName, withoutEmoji } from './addresses'

it.each([
  ['张三', '张', '张三'],
  ['张三😀', '张三', '张三'],
  ['张三😀', '', '张三'],
  ['李👨‍👩‍👧四', '', '李四'],
])('the name %s typed after "%s" becomes %s', (typed, before, name) => {
  expect(acceptedName(typed, before)).toBe(name)
})

it('takes emojis out of a street address and leaves all else', () => {
  expect(withoutEmoji('A座🏠 3-201#☎️')).toBe('A座 3-201#')
})

/** Opens an address page and writes down what it answers. */
function opener(route: string) {
  const page = defineComponent(() => {
    const heard = ref<string[]>([])
    const handed = useHanded('address_id', 0)
    const hear = (name: string) => (answer: { id: number; name?: string }) =>
      void heard.value.push(`${name}:${answer.name ?? typeof answer.id}`)
    const on = {
      setAddressId: hear('setAddressId'),
      getAddressData: hear('getAddressData'),
      getAddressInfo: hear('getAddressInfo'),
    }
    return () => [
      h('button', { onClick: () => openPage(route, {}, { on }) }, '选择'),
      `${heard.value.join()} ${typeof handed.value}${handed.value > 0}`,
    ]
  })
  return openApp('/order', {
    as: 'shopper',
    pages: { '/order': async () => ({ default: page }) },
  })
}

it.each([
  ['', '/order', 'getAddressData:林建国 numberfalse'],
  ['?type=address', '/order', 'setAddressId:number numberfalse'],
  ['?type=address&class=CloudStock', '/order', 'setAddressId:number numbertrue'],
  ['?type=setting', '/plugins/pages/settings/address', ''],
])('an address tapped in the list%s leads to %s', async (query, route, heard) => {
  const app = await opener(`/plugins/pages/settings/address${query}`)
  await app.tap('选择')
  await app.tap('林建国')
  expect(app.route).toBe(route)
  expect(app.text).toContain(heard)
})

it('writes a pasted address down, answers with it, and deletes it again', async () => {
  const app = await opener('/plugins/pages/settings/edit-address?id=0')
  await app.tap('选择')
  await app.tap('保存收货地址')
  expect(app.text).toContain('请输入收货人姓名')
  await app.tap('输入或粘贴地址，可自动识别')
  const box =
    '输入或粘贴地址文本，自动识别收货人姓名、电话和地址。例如：张三 13800000000 浙江省杭州市西湖区文三路1号'
  await app.type(box, '收货人：王五，电话139 0000 0005，地址：浙江省杭州市 西湖区文三路 9 号')
  await app.tap('识别')
  await app.doubleTap('保存收货地址')
  expect(app.mall.callsOf(addressApi.save)).toHaveLength(1)
  expect(app.mall.callsOf(addressApi.save)[0]?.query).toMatchObject({
    mobile: '13900000005',
    city: '杭州市',
    detail: '文三路9号',
  })
  await app.wait(1000)
  expect(app.text).toContain('getAddressInfo:王五')

  await app.open('/plugins/pages/settings/address', { type: 'setting' })
  expect(app.text).toContain('王五')
  // The newest stands below the default.
  await app.tap('编辑地址', 1)
  await app.tap('删除收货地址')
  expect(app.text).toContain('确定要删除该地址吗？')
  await app.tap('确定')
  await app.wait(1000)
  expect(app.text).toContain('林建国')
  expect(app.text).not.toContain('王五')
})

it('takes no digit too many into a full mobile, and one of Hong Kong without its code', async () => {
  const app = await openApp('/plugins/pages/settings/edit-address')
  await app.type('请输入手机号码', '13800000012')
  await app.type('请输入手机号码', '138900000012')
  expect(app.text).toContain('13800000012')
  await app.type('请输入手机号码', '+852 6123 4567')
  expect(app.text).toContain(' 61234567 ')
})

it('is done with an address that the mall has saved without naming its number', async () => {
  answer(addressApi.save, () => null)
  const app = await openApp('/plugins/pages/settings/address', { as: 'shopper' })
  await app.tap('编辑地址')
  await app.tap('保存收货地址')
  expect(app.text).toContain('操作成功')
  await app.wait(1000)
  expect(app.route).toBe('/plugins/pages/settings/address')
})

it('offers another try for an address that didn’t load, not an empty form', async () => {
  const app = await openApp('/plugins/pages/settings/address', { as: 'shopper' })
  app.mall.lose(mallApi.user.addressDetail)
  await app.tap('编辑地址')
  expect(app.has('保存收货地址')).toBe(false)
  await app.tap('重新加载')
  expect(app.text).toContain('青禾公寓 2 幢 1203 室')
})
