import { Capacitor } from '@capacitor/core'
import { openBrowser } from '@/platform/browser'
import { openPage } from '@/platform/pages'
import { phoneServices } from '@/platform/phoneServices'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'

// What the customer-service page was opened for, where its address doesn't say.
const kindEntry = storedText('kfType')
const linkEntry = storedText('kflink')
const mallLinkEntry = storedText('dshlink')

/** Opens the customer service at a link of its own, else at the mall's. */
export function openCustomerService(link?: string) {
  kindEntry.set(link ? '2' : '1')
  if (link) linkEntry.set(link)
  openPage('/plugins/pages/customerService/index', { link: link || mallLinkEntry.get() || undefined })
}

/** The address that the customer-service page shows: its own `link`, else the one of the last button, else the mall's. */
export function customerServiceAddress(link: string) {
  return link || (kindEntry.get() === '2' && linkEntry.get()) || mallLinkEntry.get()
}

/** Opens the chat of the company that sells the goods; in a browser its web page, at the tap itself. */
export async function openGoodsChat(url: string, enterpriseId: string) {
  if (!Capacitor.isNativePlatform()) return void openBrowser(url)
  try {
    await phoneServices.openCustomerChat({ url, enterpriseId })
  } catch (error) {
    console.info('customer chat not opened', error)
    toast('客服暂时无法使用，请稍后再试')
  }
}
