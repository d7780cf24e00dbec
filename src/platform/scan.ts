import { Capacitor } from '@capacitor/core'
import { openDialog } from './dialogs'
import { askModal } from './modal'
import { openPermissionSettings } from './permission'
import { toast } from './toast'

const cancelled = 'OS-PLUG-BARC-0006'
const cameraDenied = 'OS-PLUG-BARC-0007'

async function scanWithCamera() {
  const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } =
    await import('@capacitor/barcode-scanner')
  const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({
    hint: CapacitorBarcodeScannerTypeHint.ALL,
  })
  return ScanResult
}

/** Reads a QR code or bar code with the camera; nothing when the person came back without one. */
export async function scanCode(): Promise<string | undefined> {
  if (!Capacitor.isNativePlatform()) {
    const { default: ScanField } = await import('./ScanField.vue')
    return openDialog<string>(ScanField)
  }
  try {
    return await scanWithCamera()
  } catch (error) {
    const { code } = error as { code?: string }
    if (code === cameraDenied) {
      const content = '需要使用相机扫码，请先在设置中允许使用相机'
      if (await askModal({ content, confirmText: '去设置' })) await openPermissionSettings()
    } else if (code !== cancelled) {
      console.error(error)
      toast('扫码失败，请重试')
    }
    return undefined
  }
}
