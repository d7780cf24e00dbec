import { certificateApi } from '@/routes/plugins3/Certificate/api'
import type { CertificateShare } from '@/utils/api/records/poster'
import { answer } from '../engine'
import { sample } from '../engine/samples'

sample('/plugins3/Certificate/index', {}, { title: '我的证书' })
sample('/plugins/poster/index', { goods_id: 1 }, { title: '商品海报' })

/** What the mall's staff have laid out on a paper of their choice. */
function design(paper: string, color: string): CertificateShare {
  const text = { is_show: 1, color: '#3a342c', font: 28 }
  return {
    frame: { width: 750, height: 1060 },
    bg_pic: { url: `/static/certificate/${paper}.svg`, width: 750, height: 1060 },
    head: { is_show: 1, size: 140, top: 290, left: 305 },
    name: { ...text, color, font: 44, top: 462, left: 130, max_left: 490 },
    user_level: { ...text, top: 530, left: 130, max_left: 490 },
    text: {
      ...text,
      top: 600,
      left: 130,
      max_left: 490,
      text: '感谢您一路相伴，把认真生活的样子分享给更多朋友，特发此证。',
    },
    number: { ...text, font: 22, top: 900, left: 130, max_left: 300 },
    mobile: { ...text, is_show: 0, top: 0, left: 0 },
    img: { is_show: 0, size: 80, top: 0, left: 0 },
    qr_code: { size: 150, top: 810, left: 480 },
  }
}

const designs = [
  { id: 1, content: JSON.stringify({ share: design('gold', '#8a6420') }) },
  { id: 2, content: JSON.stringify({ share: design('jade', '#215c4c') }) },
  { id: 3, content: JSON.stringify({ share: design('rose', '#8a3b39') }) },
]

answer(certificateApi.list, (_, { user }) => ({
  list: designs,
  qrcode_id: 17,
  user: { number: `QH${user.user_id}00`, level: user.level_name },
}))
answer(certificateApi.claim, () => null)
