import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { pickedFile } from '@/platform/fileInput'
import { loadingText } from '@/platform/loading'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { addonApi } from './addonApi'
import { get, getRecord } from './contract'
import { failureText } from './failure'
import { onAppEvent } from '@/utils/page/eventHub'
import { request, uploadFile, verbs } from './request'
import { NoReply, useTransport, type WireCall } from './transport'

let sent: WireCall[]
let reply: unknown
let status: number

beforeEach(() => {
  setActivePinia(createPinia())
  sent = []
  reply = { code: 0, msg: '', data: null }
  status = 200
  useTransport(async (call) => {
    sent.push(call)
    return { status, text: typeof reply === 'string' ? reply : JSON.stringify(reply) }
  })
})

it.each([
  ['GET /api/v1/mall/config', () => verbs.get('v1/mall/config')],
  ['GET /api/v1/mall/config?a=1', () => verbs.get('/v1//mall/config', { a: 1 })],
  [
    'GET /api/v1/a?b=1&c=%E4%B8%AD%26%E6%96%87&e=%5B1%5D',
    () => request({ url: '/api//v1/a?b=1', data: { c: '中&文', d: undefined, e: [1] } }),
  ],
  [
    'POST https://mall.example/v1/a {"a":1}',
    () => request({ url: 'https://mall.example//v1/a', method: 'post', data: { a: 1 } }),
  ],
  ['DELETE /api/v1/a {}', () => verbs.delete('v1/a')],
  [
    'POST /api/v1/a form=%7B%22b%22%3A1%7D',
    () =>
      verbs.post(
        'v1/a',
        { form: { b: 1 } },
        { header: { contentType: 'application/x-www-form-urlencoded' } },
      ),
  ],
])('sends %s', async (wire, call) => {
  await call()
  expect(sent.map(({ method, url, body }) => [method, url, body].filter(Boolean).join(' '))).toEqual([wire])
})

it('tells the mall who calls', async () => {
  const addon = addonApi('coupon/v1', { list: get('list') })
  await addon.list()
  expect(sent[0]?.headers).toMatchObject({
    'x-mall-sign': '5',
    'x-access-token': '',
    'x-parent-id': '-1',
    'x-app-platform': 'h5',
    'x-access-kelmont-token': '',
  })
  storedText('sign').set('demo')
  storedText('parentId').set('77')
  storedText('kelmontToken').set('staff')
  useRootStore().setToken('shopper')
  await addon.list({}, { header: { 'x-more': '1' } })
  expect(Object.values(sent[1]?.headers ?? {})).toEqual(['demo', 'shopper', '77', 'h5', 'staff', '1'])
})

it('hands every reply on, each field as the one kind that it is, without empty ones', async () => {
  const api = addonApi('farm/v1', {
    numbers: ['radio'],
    texts: ['from_type'],
    list: get('list', { asSent: ['is_equal'], numbers: ['no'] }),
    trees: { texts: ['radio'], list: get('trees') },
  })
  const tree = {
    id: '7',
    radio: '1.50',
    from_type: 3,
    name: 2027,
    is_equal: '1',
    coupons: null,
    store_list: null,
  }
  const cats = { cat_ids: ['1', '4'], stock: { 12: '3' }, order_id: '12345678901234567890' }
  reply = { code: '-4', msg: '插件暂未开启', data: { list: [{ ...tree, ...cats, no: '007' }] } }
  const read = {
    id: 7,
    from_type: '3',
    name: '2027',
    cat_ids: [1, 4],
    stock: { 12: 3 },
    order_id: cats.order_id,
    store_list: [],
  }
  expect(await api.list.reply()).toEqual({
    code: -4,
    msg: '插件暂未开启',
    data: { list: [{ ...read, radio: 1.5, is_equal: '1', no: '007' }] },
  })
  expect(await api.trees.list.reply()).toMatchObject({
    data: { list: [{ ...read, radio: '1.50', is_equal: 1, no: '007' }] },
  })
})

it.each([null, []])('reads %j as an empty page of a list, but as no record', async (data) => {
  reply = { code: 0, msg: '', data }
  expect((await verbs.get('orders', { page: 1 })).data).toEqual({ list: [] })
  expect((await verbs.get('order', { id: 1 })).data).toEqual(data)
  reply = { code: 1, msg: '', data }
  expect((await verbs.get('orders', { page: 1 })).data).toEqual(data)
})

it('refuses a record that comes empty, and hands on the whole reply', async () => {
  const { order } = addonApi('ferry/v1', { order: getRecord('order') })
  await expect(order()).rejects.toThrow('暂无数据')
  expect(await order.reply()).toEqual(reply)
  reply = { code: 0, msg: '', data: { id: 7 } }
  expect(await order()).toEqual({ id: 7 })
})

const credit = { pay_money: '5.00' }

it.each([
  ['', {}, null, null],
  ['what stands beside the code', credit, credit, credit],
  ['the data alone', { data: { id: 1 }, ...credit }, { id: 1 }, { id: 1, ...credit }],
  ['nothing', { data: [], ...credit }, [], credit],
])('reads %s as what a reply says; what belongs beside its data comes along', async (_, said, data, both) => {
  reply = { code: 0, msg: '', ...said }
  expect((await verbs.get('credit')).data).toEqual(data)
  const api = addonApi('store/v1', { credit: get('credit', { beside: ['pay_money'] }) })
  expect(await api.credit()).toEqual(both)
})

it.each([
  ['HTTP', 404, {}],
  ['the body', 200, { status: 404 }],
])('takes no failure that %s tells of for a success', async (_, http, body) => {
  status = http
  reply = { code: 0, msg: '支付成功', data: null, ...body }
  expect(await verbs.post('pay')).toEqual({ code: -1, msg: '操作失败，请稍后重试', data: null })
})

it.each([
  [500, { code: 0, msg: '支付成功' }, '网络不给力，请稍后重试'],
  [200, { code: 0, status: 500, message: 'Internal Server Error' }, '网络不给力，请稍后重试'],
  [503, { code: 1, msg: '系统繁忙' }, '系统繁忙'],
])('takes status %i with %j for no answer: the work may have been done', async (http, body, words) => {
  status = http
  reply = body
  const failure: unknown = await verbs.post('pay').catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(NoReply)
  expect(failureText(failure)).toBe(words)
})

it.each([
  ['HTTP', 401, {}],
  ['the body', 200, { status: 401 }],
])('hears from %s that the session is refused, unless another has begun since', async (_, http, body) => {
  const refused = vi.fn()
  const stop = onAppEvent('sessionRefused', refused)
  status = http
  reply = { code: -1000, message: '请先登录', ...body }
  expect(await verbs.get('a')).toMatchObject({ code: -1000, msg: '请先登录' })
  expect(refused).toHaveBeenCalledTimes(1)
  const late = verbs.get('a')
  useRootStore().setToken('new')
  await late
  expect(refused).toHaveBeenCalledTimes(1)
  stop()
})

it('rejects without a reply that can be read, and takes the indicator away', async () => {
  reply = '<html>502 Bad Gateway</html>'
  const call = verbs.get('a', {}, { showLoading: true })
  expect(loadingText.value).toBe('加载中…')
  await expect(call).rejects.toBeInstanceOf(NoReply)
  expect(loadingText.value).toBeUndefined()
})

it('knows that a call has changed nothing for which the web server has a page of its own', async () => {
  status = 404
  reply = '<html>404 Not Found</html>'
  expect(await verbs.post('join')).toEqual({ code: -1, msg: '操作失败，请稍后重试', data: null })
  await expect(verbs.get('join')).rejects.toBeInstanceOf(NoReply)
})

it('uploads a picked file as a form, and fails with words to show', async () => {
  reply = { code: 0, msg: '', data: { url: '/static/a.png', id: 1 } }
  const upload = {
    url: '/api/upload',
    filePath: 'data:text/plain,hello',
    formData: { upload_type: 'images' },
  }
  expect((await uploadFile(upload)).data.url).toBe('/static/a.png')
  expect(sent[0]?.upload).toMatchObject({ field: 'file', fields: { upload_type: 'images' } })
  expect(await sent[0]?.upload?.file.text()).toBe('hello')
  expect(sent[0]?.upload?.name).toBe('text.plain')
  reply = ''
  await expect(uploadFile(upload)).rejects.toMatchObject({ msg: '上传失败，请稍后重试' })
})

it.each([
  ['截图', 'image/jpeg', 'picture.jpg'],
  ['IMG_1.HEIC', 'image/png', 'picture.png'],
  ['IMG_2.MOV', 'video/quicktime', 'video.mov'],
  ['record', 'video/webm;codecs=vp9', 'video.webm'],
  ['IMG_3.jpg', '', 'file.jpg'],
])('calls the file %s of type "%s" %s', async (own, type, name) => {
  const { path } = pickedFile(new File(['tea'], own, { type }), own)
  await uploadFile({ url: '/api/upload', filePath: path })
  expect(sent[0]?.upload?.name).toBe(name)
})
