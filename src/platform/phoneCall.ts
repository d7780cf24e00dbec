import { Capacitor } from '@capacitor/core'
import { choose } from './choice'
import { copyText } from './clipboard'
import { toast } from './toast'

/**
 * Dials a number as people write it: "0571-8888 6666". A browser, which may have no phone, asks first; with the name of
 * who is called a phone does so too.
 */
export async function callPhone(written: string | number, who?: string) {
  const number = String(written).replace(/[^\d+,]/g, '')
  if (!number) return toast('电话号码有误')
  const isAsked = who !== undefined || !Capacitor.isNativePlatform()
  const choices = [
    { text: `呼叫 ${written}`, value: 'call' },
    { text: '复制号码', value: 'copy' },
  ]
  const action = isAsked ? await choose(choices, { title: who }) : 'call'
  if (action === 'call') location.href = `tel:${number}`
  if (action === 'copy') await copyText(number)
}
