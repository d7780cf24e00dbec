import type { Poster } from '@/utils/sharing/poster'

interface Shown {
  mainImg: string
  title: string
  /** The QR code's picture. */
  codeImg: string
}

/** The poster with which a member invites others to an event. */
export const posterData = ({ mainImg, title, codeImg }: Shown): Poster => ({
  width: 300,
  height: 420,
  items: [
    { url: mainImg, x: 0, y: 0, w: 300, h: 300 },
    { text: title, x: 16, y: 318, fontSize: 15, bold: true, maxW: 172, maxLines: 3 },
    { text: '长按识别二维码，一起报名', x: 16, y: 392, fontSize: 10, color: '#8a9099' },
    { url: codeImg, x: 200, y: 316, w: 84, h: 84 },
  ],
})
