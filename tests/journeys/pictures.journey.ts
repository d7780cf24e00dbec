import { expect, it } from 'vitest'
import { openPhone, type Phone } from './kit'

interface Drawing {
  width: number
  height: number
  type: 'image/jpeg' | 'image/png'
  /** One sees through its corner. */
  hasHole?: boolean
}

/** A picture of soft grain, so that its file is as large as a photo's. */
async function draw(phone: Phone, drawing: Drawing) {
  const address = await phone.page.evaluate(({ width, height, type, hasHole }) => {
    const [canvas, grain] = [document.createElement('canvas'), document.createElement('canvas')]
    Object.assign(canvas, { width, height })
    Object.assign(grain, { width: 128, height: 128 })
    const noise = new Uint8ClampedArray(crypto.getRandomValues(new Uint8Array(128 * 128 * 4)))
    for (let alpha = 3; alpha < noise.length; alpha += 4) noise[alpha] = 255
    grain.getContext('2d')?.putImageData(new ImageData(noise, 128, 128), 0, 0)
    const context = canvas.getContext('2d')
    if (context) context.fillStyle = context.createPattern(grain, 'repeat') ?? ''
    context?.scale(4.3, 4.3)
    context?.fillRect(0, 0, width, 700)
    if (hasHole) context?.clearRect(0, 0, 9, 9)
    return canvas.toDataURL(type)
  }, drawing)
  return Buffer.from(address.split(',')[1] ?? '', 'base64')
}

/** A camera held upright stores its picture lying, with a note to turn it: EXIF's orientation 6. */
function turned(photo: Buffer) {
  const note = 'ffe1 0022 457869660000 4d4d002a00000008 0001 0112 0003 00000001 00060000 00000000'
  return Buffer.concat([
    photo.subarray(0, 2),
    Buffer.from(note.replaceAll(' ', ''), 'hex'),
    photo.subarray(2),
  ])
}

interface ChosenFile {
  name: string
  mimeType: string
  buffer: Buffer
}

async function choose(phone: Phone, button: string, ...files: ChosenFile[]) {
  const chooser = phone.page.waitForEvent('filechooser')
  await phone.tap(button)
  await (await chooser).setFiles(files)
}

const sizeOf = (phone: Phone, address: string) =>
  phone.page.evaluate(async (src) => {
    const picture = new Image()
    picture.src = src
    await picture.decode()
    return [picture.naturalWidth, picture.naturalHeight]
  }, address)

it('sends a photo upright, a long screenshot readable, and none that can’t be opened', async () => {
  const route = '/plugins/pages/refund/index?order_detail_id=300&shipping_status=1'
  const phone = await openPhone(route, { as: 'shopper' })
  await phone.tap('请选择原因')
  await phone.tap('确认')
  await phone.type('请输入退货原因', '罐子压坏了')
  const photo = turned(await draw(phone, { width: 4000, height: 3000, type: 'image/jpeg' }))
  const screenshot = await draw(phone, { width: 1080, height: 20_000, type: 'image/png' })

  await choose(
    phone,
    '选择图片',
    { name: 'IMG_1', mimeType: 'image/jpeg', buffer: photo },
    { name: '截图.png', mimeType: 'image/png', buffer: screenshot },
  )
  await phone.find('提交').click()
  await phone.sees('还有内容没有上传完成')
  await phone.page.getByText('上传中').last().waitFor({ state: 'detached' })

  await choose(
    phone,
    '选择图片',
    { name: 'empty.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(0) },
    { name: 'damaged.jpg', mimeType: 'image/jpeg', buffer: photo.subarray(0, 100) },
  )
  await phone.sees('图片无法打开，请换一张')
  const sending = phone.page.waitForRequest((request) => 'pic_list' in (request.postDataJSON() ?? {}))
  await phone.tap('提交')
  const { pic_list } = (await sending).postDataJSON() as { pic_list: string }
  const sent = JSON.parse(pic_list) as string[]
  expect(await Promise.all(sent.map((address) => sizeOf(phone, address)))).toEqual([
    [1440, 1920],
    [929, 17_213],
  ])
})

it.each([
  ['one can see through stays so', true, 'image/png'],
  ['fills its square becomes a photo', false, 'image/jpeg'],
])('a big logo that %s on a label', async (_, hasHole, type) => {
  const phone = await openPhone('/customAddons4/CustomPro/toCustom?id=1&is_new=1', { as: 'shopper' })
  const buffer = await draw(phone, { width: 1500, height: 1500, type: 'image/png', hasHole })
  const storing = phone.page.waitForResponse('**/upload')
  await choose(phone, '上传图片', { name: 'logo.png', mimeType: 'image/png', buffer })
  const { data } = (await (await storing).json()) as { data: { url: string } }
  expect((await phone.page.request.get(data.url)).headers()['content-type']).toBe(type)
})
